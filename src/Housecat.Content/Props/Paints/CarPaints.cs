/*
 * Builds two hand-held tools that colour a surface: a brush with a tip that gives way, and a can
 * that sprays when its cap is pressed. Each method makes the looks and the body first, since the
 * painter, the tip and the nozzle are added to that prop, and attaches last the logic that is
 * handed all of them. A single colour value feeds both the model and the painter, so the tool
 * shows the colour that it leaves behind.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What a car is painted with. They work away from the cat, along +Z.</summary>
public static class CarPaints
{
    /// <summary>Always wet, with the car's colour unless another is given.</summary>
    public static Prop CarBrush(Colour? colour = null)
    {
        // Resolved once and used twice, for the bristles and for the painter below. A null colour
        // falls back to the bodywork's own paint.
        var paint = colour ?? CarBodywork.Paint;
        var brush = Prop.Named("Car brush")
            .Looks(
                new Model()
                    .Add(Rod(new(0, 0.016f, -0.18f), new(0, 0.016f, -0.03f), 0.014f), Palette.Honey)
                    .Add(Box(0.11f, 0.032f, 0.05f, 0.008f).At(z: -0.02f), Palette.Silver)
                    .Add(Blob(0.12f, 0.03f, 0.1f, squareness: 0.6f).At(0, 0.016f, 0.04f), paint)
                    .Solid(Block(0.09f, 0.032f, 0.27f).At(z: -0.05f))
                    .Glossy()
            )
            .Body(0.5f)
            .Grabbable(grip: new(0, 0, -0.13f));
        // The mask of the logic names only scenery and characters, while the tip from YieldingTip
        // gives way to PaintTools.Surfaces, which takes in props too. A change to one mask doesn't
        // reach the other.
        return brush.With(
            new CarBrushLogic
            {
                _painter = PaintTools.AddPainter(brush, paint, size: 0.09f),
                _tip = PaintTools.YieldingTip(brush, from: -0.32f, to: 0.16f),
                _radius = 0.03f,
                _layerMask = GameLayers.Scenery | GameLayers.Characters,
            }
        );
    }

    /// <summary>Sprays while it is squeezed.</summary>
    public static Prop SprayPaint(Colour? colour = null)
    {
        // The coloured sleeve is 1 mm wider than the silver can, and the cream band 0.5 mm wider
        // again (0.036, 0.037, 0.0375), so that no two surfaces coincide and flicker.
        var paint = colour ?? CarBodywork.Paint;
        var can = Prop.Named("Spray paint")
            .Looks(
                new Model()
                    .Solid(Lathe([(0, 0), (0.036f, 0), (0.036f, 0.13f), (0.015f, 0.155f), (0, 0.155f)]), Palette.Silver)
                    .Add(Cylinder(0.037f, 0.1f).At(y: 0.015f), paint)
                    .Add(Cylinder(0.0375f, 0.025f).At(y: 0.055f), Palette.Cream)
                    .Glossy()
            )
            .JointedBody(mass: 0.6f, material: SurfaceMaterial.Metal)
            .Grabbable();
        // Just above the cap, which sits at 0.157. It serves both as the tip that the logic is
        // given and as the place the puffs come from, so moving it moves the two together.
        var nozzle = can.Point("Nozzle", new(0, 0.165f, 0.015f));
        nozzle.SceneObject.Add<StableGrabLayerTag>();
        nozzle.SceneObject.Add(new ParticleRenderer(ParticleLook.Puff));
        // The puffs are tuned to the reach of the paint: at 1.8 to 2.4 m/s for 0.35 s they travel
        // 0.63 to 0.84 m, just short of _maxDist at 0.9. Change speed, lifetime and distance
        // together. They don't play on enable, so the logic has to start them, and in world space
        // they stay behind when the can moves.
        return can.With(
            new SprayLogic
            {
                _launchButton = can.BareButton(
                        "Cap",
                        ControlLooks.Button(Palette.China, radius: 0.011f),
                        new(0, 0.157f, 0),
                        depth: 0.006f
                    )
                    .Get<ButtonLinear>(),
                _painter = PaintTools.AddPainter(can, paint, size: 0.14f),
                _sprayFX = nozzle.SceneObject.Add(
                    new ParticleSystem
                    {
                        PlaysOnEnable = false,
                        Space = ParticleSpace.World,
                        Shape = EmitterShape.Cone(9),
                        RateOverTime = 70,
                        StartColour = paint.WithAlpha(0.5f),
                        StartSpeed = (1.8f, 2.4f),
                        StartSize = (0.05f, 0.09f),
                        StartLifetime = 0.35f,
                        SizeOverLife = Curve.Linear(0, 0.2f, 1, 1),
                    }
                ),
                _tip01 = nozzle,
                _radius = 0.04f,
                _maxDist = 0.9f,
                _layerMask = GameLayers.Scenery | GameLayers.Characters,
            }
        );
    }
}
