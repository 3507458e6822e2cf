/*
 * Assembles the burner from a fixed bottle and what hangs on it: a valve to wind, a jar over the
 * burner head and a flame between the two. GasCylinderLogic comes last and ties them together,
 * since it is handed the valve's reel, the jar's Breakable and the flame's particles, which must
 * exist by then. Heights are measured from the bottle's foot and depend on one another, so moving
 * the burner head means moving the flame, the arms and the jar as well.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Fires;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Gas to turn up too far.</summary>
public static class GasCylinders
{
    /// <summary>A camping burner under a jar, which bursts when the valve is more than half open.</summary>
    public static Prop GasCylinder()
    {
        // Far enough before the jar for whoever turns it to see that burst.
        var valveAt = new Vector3(0, 0.39f, -0.36f);
        // Two plain blocks stand in for the round bottle and its neck when things touch it. The
        // cream band is 1.5 mm wider than the 0.15 wall, or the two surfaces would flicker through
        // each other.
        var cylinder = Prop.Named("Gas cylinder")
            .Looks(
                new Model()
                    .Solid(Block(0.28f, 0.26f, 0.28f))
                    .Solid(Block(0.06f, 0.44f, 0.06f))
                    .Add(
                        Lathe(
                            [
                                (0, 0),
                                (0.13f, 0),
                                (0.144f, 0.008f),
                                (0.15f, 0.03f),
                                (0.15f, 0.22f),
                                (0.142f, 0.262f),
                                (0.112f, 0.305f),
                                (0.06f, 0.332f),
                                (0.03f, 0.34f),
                                (0, 0.34f),
                            ],
                            sides: 28
                        ),
                        Palette.Tomato
                    )
                    .Add(Cylinder(0.1515f, 0.06f, sides: 28).At(y: 0.1f), Palette.Cream)
                    .Add(Cylinder(0.025f, 0.1f).At(y: 0.33f), Palette.Brass)
                    .Add(Rod(valveAt with { Z = 0 }, valveAt, 0.012f), Palette.Brass)
                    .Add(Cylinder(0.05f, 0.02f, 0.006f).At(y: 0.43f), Palette.Charcoal)
                    .Add(
                        Tube([(0.03f, 0.42f, 0), (0.1f, 0.46f, 0), (0.1f, 0.55f, 0), (0.03f, 0.555f, 0)], 0.006f)
                            .Around(4),
                        Palette.Steel
                    )
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
        var valve = cylinder.Reel(
            "Gas valve",
            ControlLooks.Crank(Palette.Cobalt, radius: 0.05f),
            valveAt,
            Links.OnFront,
            taps: 2
        );
        // Reel has already put its components on the valve, so these settings adjust them and must
        // follow that call.
        valve.Get<ReelController>()._blockOnComplete = false;
        valve.Get<RotatorInteractable>().revertAfterLongInteract = true;

        // It must be able to turn a little past shut, or it would never read as quite closed.
        var stem = valve.Get<ArticulationBody>();
        // Copying the drive with one change keeps whatever else Reel set in it.
        stem.XDrive = stem.XDrive with { LowerLimit = -6 };
        // A part of its own, so that it can shatter while the bottle stays whole. The arms end at
        // 0.555 and are 0.006 thick in radius, so their tops are at 0.561 and the jar's foot at
        // 0.56 rests on them.
        var jar = cylinder
            .Part(
                "Jar",
                new Model()
                    .Add(Cylinder(0.055f, 0.12f, 0.015f), Palette.Orange)
                    .Add(Cylinder(0.045f, 0.025f, 0.005f).At(y: 0.115f), Palette.Silver)
                    .Glossy()
                    .Floating(),
                new(0, 0.56f, 0)
            )
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Static, SurfaceMaterial = SurfaceMaterial.Glass })
            .Breaks(into: 5, inside: Palette.Orange, wall: 0.004f);
        // Breaks has just added this. Knocks are ruled out as a cause, which leaves the bursting
        // to the logic that holds the same component below.
        var burst = jar.Get<Breakable>();
        // Hard enough that no piece stays on the bottle, in the flame.
        (burst._canBeBrokenFromCollision, burst._explosionForce) = (false, 3.5f);
        // The burner head starts at 0.43 and is 0.02 high, so the flame leaves from its top.
        var flame = cylinder.Point("Flame", new(0, 0.45f, 0), Emitters.Upwards).SceneObject;
        flame.Add(new ParticleRenderer(ParticleLook.Glow) { Streak = 0.16f });
        // The flame stays out until something plays it. At 130 a second, living 0.4 seconds each,
        // about 52 particles are alive at once, and they shrink to nothing as they turn from blue
        // to orange.
        return cylinder.With(
            new GasCylinderLogic
            {
                _reelController = valve.Get<ReelController>(),
                _gasBreakable = jar.Get<Breakable>(),
                _fireFX = flame.Add(
                    new ParticleSystem
                    {
                        PlaysOnEnable = false,
                        Shape = EmitterShape.Cone(9, 0.1f),
                        RateOverTime = 130,
                        ColourOverLife = new Gradient(
                            (0, Palette.Cobalt),
                            (0.4f, Palette.SkyBlue),
                            (0.65f, Palette.Lemon),
                            (1, Palette.Orange)
                        ),
                        StartSpeed = (3.5f, 6),
                        StartSize = (0.16f, 0.3f),
                        StartLifetime = 0.4f,
                        SizeOverLife = Curve.Linear(0, 1, 1, 0),
                    }
                ),
            }
        );
    }
}
