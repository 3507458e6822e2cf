/*
 * Builds the tools that a cat mends and paints a car with, a new prop at each call and with
 * nothing kept between calls. A chain typically lays out the model, then the body and the grip,
 * and ends in a tag or a logic component that makes the tool work. Where that logic needs a piece
 * of the tool itself, such as a trigger, a blade or a nozzle, the prop goes into a local first, so
 * that the piece can be made on it and handed over. Both screw tools end in Screwing, which reads
 * the grip and so has to come after Grabbable.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Interaction.Grabbing;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Interaction.Tags;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Saws;
using Housecat.Game.Props.Sponges;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The garage's tools. They work away from the cat, along +Z.</summary>
public static class HandTools
{
    /// <summary>Metres across the space round a tip in which a screw is turned.</summary>
    private const float ScrewReach = 0.26f;

    // Metres from the line of sight to the paw, both across and down, and from the paw to where a tip meets that line.
    private const float PawAside = 0.12f;
    /// <summary>
    /// Together with PawAside this sets how far a screw tool is turned inwards: 0.12 aside over 0.3
    /// ahead is about 22 degrees. A longer distance makes the angle flatter.
    /// </summary>
    private const float WorkingDistance = 0.3f;

    /// <summary>Thrown at the dent.</summary>
    public static Prop PanelHammer() =>
        Prop.Named("Panel hammer")
            .Looks(
                new Model()
                    .Solid(Rod(new(0, 0.015f, 0), new(0, 0.24f, 0), 0.016f, 0.012f), Palette.Honey)
                    .Add(Cylinder(0.019f, 0.09f, 0.008f), Palette.Tomato)
                    .Solid(Cylinder(0.034f, 0.13f, 0.01f).Centred().Facing().At(y: 0.25f), Palette.Steel)
                    .Add(Sphere(0.03f).At(0, 0.25f, -0.07f), Palette.Steel)
                    .Glossy()
            )
            .Body(1, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0.1f, 0))
            .Mouthful()
            .Tagged<HammerLogic>();

    /// <summary>Its origin is in its handle.</summary>
    public static Prop HandSaw() =>
        Prop.Named("Hand saw")
            .Looks(
                new Model()
                    .Add(Torus(0.045f, 0.015f).Turned(z: 90), Palette.Tomato)
                    .Add(
                        Extrusion([(0.04f, -0.05f), (0.42f, -0.03f), (0.42f, 0.015f), (0.04f, 0.05f)], 0.005f)
                            .Turned(y: -90),
                        Palette.Silver
                    )
                    .Add(
                        Block(0.004f, 0.016f, 0.016f)
                            .Centred()
                            .Turned(x: 45)
                            .Row(16, y: 0.0012f, z: 0.023f)
                            .At(0, -0.04f, 0.235f),
                        Palette.Steel
                    )
                    .Glossy()
                    .Floating()
            )
            .AsKey()
            .Mouthful(bite: Vector3.Zero)
            .Tagged<SawTag>();

    /// <summary>For the wheel's bolts. It starts by itself at one, and a squeeze revs it.</summary>
    public static Prop ScrewGun()
    {
        // Kept in a local because the trigger and the chuck are made on it before the driver that
        // refers to both. Like the spray can, which has a button too, it has a jointed body, where
        // the tools without a button have a plain one.
        var gun = Prop.Named("Screw gun")
            .Looks(
                new Model()
                    .Solid(Box(0.08f, 0.04f, 0.11f, 0.012f), Palette.Charcoal)
                    .Solid(Box(0.038f, 0.09f, 0.045f).At(0, 0.03f, -0.02f), Palette.Slate)
                    .Solid(Blob(0.065f, 0.07f, 0.16f, squareness: 0.5f).At(y: 0.14f), Palette.Orange)
                    .Add(Block(0.067f, 0.03f, 0.005f).At(0, 0.125f, -0.03f).Row(3, z: 0.013f), Palette.Charcoal)
                    .Glossy()
            )
            .JointedBody(mass: 1.2f, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0.07f, -0.02f))
            .Tagged<ScrewGunTag>();
        // A model of its own, since it becomes the part that the driver spins while the housing
        // stays still. The turn of 90 degrees lays it along +Z, the way the tool works. With six
        // sides its spin can be seen, where a round one would look still.
        var chuck = new Model()
            .Add(Cone(0.026f, 0.04f, 0.016f, sides: 6).Turned(x: 90), Palette.Charcoal)
            .Add(Cylinder(0.014f, 0.1f, sides: 6).Turned(x: 90), Palette.Silver);
        // A turn of 90 degrees about X points the button's own up along +Z, so it is pressed back
        // into the front of the handle.
        var trigger = gun.BareButton(
            "Trigger",
            ControlLooks.Button(Palette.Tomato, radius: 0.012f),
            new(0, 0.088f, 0.005f),
            Quaternion.Euler(90, 0, 0),
            depth: 0.006f
        );
        // The height has to equal the chuck's Y of 0.14, or the space in which screws are found
        // would not lie on the axis of the bit. The chuck starts at Z 0.075, just inside the
        // rounded housing that ends at about 0.08, so no gap shows between them.
        return gun.Screwing(
            ScrewType.WheelBolt,
            height: 0.14f,
            new ScrewDriver
            {
                _launchButton = trigger.Get<ButtonLinear>(),
                _drillHead = gun.Part("Chuck", chuck.Glossy().Floating(), new(0, 0.14f, 0.075f)).Transform,
                _maxRotationSpeed = 1100,
                _IsIdleSound = true,
            }
        );
    }

    /// <summary>For the glove box. It starts by itself at a screw.</summary>
    public static Prop Screwdriver() =>
        Prop.Named("Screwdriver")
            .Looks(
                new Model()
                    .Add(Rod(new(0, 0.02f, -0.09f), new(0, 0.02f, 0), 0.02f, 0.016f), Palette.SafetyYellow)
                    .Add(Torus(0.018f, 0.004f).Facing().At(0, 0.02f, -0.045f).Row(3, z: 0.02f), Palette.Charcoal)
                    .Add(Rod(new(0, 0.02f, 0), new(0, 0.02f, 0.14f), 0.005f), Palette.Silver)
                    .Add(Block(0.015f, 0.004f, 0.025f).At(0, 0.018f, 0.145f), Palette.Silver)
                    .Solid(Block(0.04f, 0.04f, 0.26f).At(z: 0.025f))
                    .Glossy()
            )
            .Body(0.5f, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0.02f, -0.05f))
            .Mouthful()
            .Tagged<ScrewdriverTag>()
            .Screwing(
                ScrewType.GloveBoxScrew,
                height: 0.02f,
                new ScrewDriver { _maxRotationSpeed = 500, _screwingSpeed = 0.7f }
            );

    /// <summary>Runs while a paw holds it. A carried thing touches nothing, so it cuts what the claws drag it into.</summary>
    public static Prop CircularSaw()
    {
        // The blade is only added further down, as a part that can spin. The colourless solid
        // block holds its place in the tool's fixed shape: it runs from Z -0.06 to 0.12, just as
        // far as the blade does.
        var saw = Prop.Named("Circular saw")
            .Looks(
                new Model()
                    .Solid(Box(0.15f, 0.012f, 0.24f, 0.004f), Palette.Steel)
                    .Solid(Cylinder(0.05f, 0.1f, 0.015f).Turned(z: -90).At(-0.03f, 0.07f), Palette.Leaf)
                    .Add(
                        Extrusion(Contours.Arc(0.1f, 0, 130, steps: 8), 0.03f, 0.004f).Turned(y: 90).At(-0.05f, 0.1f),
                        Palette.SafetyYellow
                    )
                    .Add(
                        Tube(
                            [
                                (0.02f, 0.08f, -0.09f),
                                (0.02f, 0.17f, -0.07f),
                                (0.02f, 0.17f, 0.02f),
                                (0.02f, 0.1f, 0.04f),
                            ],
                            0.013f
                        ),
                        Palette.Charcoal
                    )
                    .Solid(Block(0.02f, 0.17f, 0.18f).At(-0.05f, 0.015f, 0.03f))
                    .Glossy()
            )
            .Body(1.5f, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0.02f, 0.15f, -0.05f));
        // The radius fits the housing. With its centre 0.1 up, the lowest tooth is at 0.01, within
        // the 0.012 of the sole plate; with the centre at Z 0.03, the foremost is at 0.12, level
        // with the plate's front edge. The yellow guard has a radius of 0.1 and so clears the
        // teeth by 0.01.
        var blade = new Model().Add(
            Extrusion(Contours.Star(0.09f, 0.076f, points: 16), 0.004f).Turned(y: 90),
            Palette.Silver.Glossy()
        );
        // Mind that _saw is the blade part and not the whole tool, because it is what turns; the
        // surface marker is that of the whole tool.
        return saw.With(
            new CircularSawLogic
            {
                _saw = saw.Part("Blade", blade.Floating(), new(-0.05f, 0.1f, 0.03f)).Transform,
                _surfaceMarker = saw.Marker,
                _targetSpeed = 20,
            }
        );
    }

    /// <summary>Always wet, with the car's colour unless another is given.</summary>
    public static Prop CarBrush(Colour? colour = null)
    {
        // Null means the colour of the car's body. The result goes both to the bristles and to the
        // painter, so that the brush shows what it paints.
        var paint = colour ?? CarBodywork.Paint;
        // The handle runs towards -Z and the bristles towards +Z. One colourless block from Z
        // -0.185 to 0.085 is the solid shape for both, so a change to the length of either needs a
        // change there too.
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
        // The painter and the tip are made on the finished brush, which is why this is not one
        // chain. The tip's range, from -0.32 to 0.16, begins behind the handle and ends 0.07
        // beyond the bristles.
        return brush.With(
            new CarBrushLogic
            {
                _painter = PaintTools.AddPainter(brush, paint, size: 0.09f),
                _tip = PaintTools.YieldingTip(brush, from: -0.32f, to: 0.16f),
                _radius = 0.03f,
                _layerMask = GameLayers.Scenery,
            }
        );
    }

    /// <summary>Sprays while it is squeezed.</summary>
    public static Prop SprayPaint(Colour? colour = null)
    {
        // Used three times, for the band round the can, the painter and the puffs, so that these
        // can't disagree. Null means the colour of the car's body.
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
        // Just above the cap, which sits at 0.157, and a little to the front. The logic gets this
        // same point as its tip, so the puffs are seen to come from where the paint does.
        var nozzle = can.Point("Nozzle", new(0, 0.165f, 0.015f));
        nozzle.SceneObject.Add<StableGrabLayerTag>();
        // The renderer goes on the same object as the particle system that is added to it below.
        nozzle.SceneObject.Add(new ParticleRenderer(ParticleLook.Puff));
        // The puffs don't start by themselves, so the logic has to play them. They live for 0.35
        // seconds at 1.8 to 2.4 metres a second, which takes them 0.63 to 0.84 metres, just short
        // of the 0.9 that the paint reaches: change these together. In world space, puffs already
        // in the air don't swing along with the can.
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
                _layerMask = GameLayers.Scenery,
            }
        );
    }

    /// <summary>Wipes paint off, and glides while a paw is on it.</summary>
    public static Prop CarSponge() =>
        PaintTools
            .Sponge()
            .With(sponge =>
                sponge.With(
                    new SpongeLogic
                    {
                        _colliders = sponge.SceneObject.GetAllInChildren<Collider>(includeInactive: true),
                        _defaultPhysicMat = new(),
                        _onGrabPhysicMat = new() { DynamicFriction = 0.1f, StaticFriction = 0.1f },
                        _surfaceMarkers = [sponge.Marker],
                    }
                )
            );

    /// <summary>
    /// Makes a tool turn screws of one type. Height is that of the tool's working axis above its
    /// origin. It changes the driver it is given and attaches it to the tool, so each tool needs a
    /// driver of its own.
    /// </summary>
    private static Prop Screwing(this Prop tool, ScrewType type, float height, ScrewDriver driver)
    {
        // Set here and not by the callers, so that it holds for both tools; a trigger comes on top
        // of it.
        driver._activateAutomatically = true;

        // The paw is low and to the right, so the tool is angled to bring its tip to where the cat aims.
        var grip = tool.Get<GrabbableObject>().GrabPoint;
        // From the paw to where the tip should be. An axis that is already above the grip needs
        // less of a rise: for the screw gun it is 0.12 - (0.14 - 0.07) = 0.05, and for the
        // screwdriver, held on its axis, the full 0.12.
        var way = new Vector3(-PawAside, PawAside - (height - grip.LocalPosition.Y), WorkingDistance);
        // Inverted because this turns the grab point and not the tool. Once the grab point is
        // lined up with the paw, the tool itself has the opposite turn, and its +Z runs along the
        // way.
        grip.LocalRotation = Quaternion.Inverse(Quaternion.LookRotation(way));

        // At the height of the working axis, so that the tip moves along the line of the bit.
        var tip = PaintTools.YieldingTip(tool, from: -0.25f, to: 0.3f, height);
        // The scale is the sphere's diameter, so a screw is found within 0.13 metres of the tip.
        // Whatever else is put under the tip shrinks with it.
        tip.LocalScale = new(ScrewReach);
        tip.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
        tip.SceneObject.Add(
            new ScrewArea
            {
                _isActiveOnStart = true,
                _screwDriver = driver,
                _compatibleScrewType = type,
            }
        );
        // The very driver that the screw area refers to, so the area and the tool act on one
        // object.
        return tool.With(driver);
    }
}
