/*
 * Builds a hose nozzle and a hair spray, and can tie the nozzle to a hose. The nozzle comes
 * wrapped in a holder that also carries its splash, and that holder is what callers receive. The
 * hose step is separate: it takes the holder, finds the Hydrant below it and slings a rope from
 * the coil to the nozzle's back end. HoseEnd and the hose radius are shared by the nozzle's model
 * and the rope, so that the two meet.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.Props.Pranks.Hair;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Painting;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things that spray away from the viewer while they are squeezed.</summary>
public static class Sprayers
{
    /// <summary>A fire hose's radius where a paw holds it.</summary>
    private const float Hose = 0.019f;

    /// <summary>Where it begins to turn freely: inside the paw, which hides the bend.</summary>
    private static readonly Vector3 HoseEnd = new(-0.005f, 0.034f, -0.185f);

    /// <summary>A fire hose's nozzle. It also runs by itself once the knob on top has been turned.</summary>
    public static Prop HoseNozzle()
    {
        // Height of the line that the barrel, the brass mouth and the water share. The mouth ends
        // at 0.05 + 0.14 = 0.19 along Z, and the jet starts 1 cm in front of it.
        const float Axis = 0.045f;
        // The splash has to appear where the water lands, so it is a sibling of the nozzle under
        // this holder and isn't carried about by the paw.
        var set = Prop.Named("Hose nozzle and its splash");
        // The linen stub ends in a ball of the hose's own radius, which rounds off the joint at
        // whatever angle the rope leaves it. The grip is about 2 cm from that joint, so the paw
        // covers it.
        var nozzle = Prop.Named("Hose nozzle")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.042f, 0.16f, 0.01f).Turned(x: 90).At(0, Axis, -0.1f), Palette.Tomato)
                    .Add(
                        Lathe([
                                (0.046f, 0),
                                (0.046f, 0.02f),
                                (0.034f, 0.03f),
                                (0.018f, 0.12f),
                                (0.024f, 0.125f),
                                (0.024f, 0.14f),
                                (0, 0.135f),
                            ])
                            .Turned(x: 90)
                            .At(0, Axis, 0.05f),
                        Palette.Brass
                    )
                    .Add(Cylinder(0.027f, 0.035f, sides: 12).Turned(x: 90).At(0, Axis, -0.125f), Palette.Brass)
                    .Add(Tube([new(0, Axis, -0.11f), new(0, 0.042f, -0.15f), HoseEnd], Hose), Palette.Linen)
                    .Add(Sphere(Hose, sides: 8).At(HoseEnd), Palette.Linen)
                    .Solid(Block(0.06f, 0.06f, 0.3f).At(y: 0.003f))
                    .Glossy()
            )
            .JointedBody(mass: 2, InteractionObject.Can, SurfaceMaterial.Metal)
            .Grabbable(grip: new(-0.02f, 0.04f, -0.2f))
            .Under(set);
        // Its transform becomes the Hydrant's Rotor. The Stator is a point on the nozzle, so it
        // stays still relative to the nozzle while the knob turns.
        var knob = nozzle
            .Knob("Valve", ControlLooks.Knob(Palette.SafetyYellow, radius: 0.024f), new(0, 0.087f, 0.02f))
            .GoesRound();
        var splash = set.Holder("Splash").Tagged<DistanceCheckAgent>();
        nozzle.With(
            new Hydrant
            {
                SurfaceMarker = nozzle.Marker,
                Rotor = knob.Transform,
                Stator = nozzle.Point("Stator", rotation: Quaternion.Euler(0, 90, 0)),
                _hitLayer = Pouring.Wettable,
                _maxHitForce = 25,
                _liquidFlow = nozzle.AddJet(
                    new(0, Axis, 0.2f),
                    LiquidMaterials.Water,
                    speed: 13,
                    radius: 0.036f,
                    frames: 60
                ),
                _waterHitCenter = splash.SceneObject.Add(
                    new WaterHitCenter
                    {
                        checkZone = AreaZoneType.Garbage,
                        smokeFx = splash.Plume(
                            "Steam",
                            ParticleLook.Puff,
                            Palette.China.WithAlpha(0.7f),
                            default,
                            rate: 25,
                            speed: 0.9f,
                            size: 0.25f,
                            life: 1,
                            width: 0.2f
                        ),
                    }
                ),
            }
        );
        // The holder, not the nozzle, so code that wants the Hydrant must search the children, as
        // WithHoseFrom does.
        return set;
    }

    /// <summary>Ties a nozzle to the end of its hose, which runs out of a coil as far as the nozzle is taken.</summary>
    /// <param name="coil">In the nozzle's own space.</param>
    public static Prop WithHoseFrom(this Prop nozzle, Vector3 coil)
    {
        // There must be a Hydrant on the prop or below it; without one the next line throws. The
        // coil's end is fixed to the prop passed in, so it stays behind when the nozzle is carried
        // off.
        var (from, squirt) = (nozzle.Point("Hose's end", coil), nozzle.SceneObject.GetInChildren<Hydrant>()!);
        // Placed on the Hydrant's own object rather than the holder, so that this end travels with
        // the nozzle. HoseEnd is measured in that object's space.
        var tail = new Prop(squirt.SceneObject).Point("Tail", HoseEnd);
        var hose = nozzle.SlingRope(from, tail, Hose, Palette.Linen);
        (hose.simulation.resolution, hose.simulation.energyLoss) = (48, 0.12f);
        // The mask ignores every layer but the scenery. The rope drapes over the world but doesn't
        // push bodies or collide with itself.
        hose.collisions = new()
        {
            enabled = true,
            influenceRigidbodies = false,
            selfCollision = false,
            stride = 1,
            collisionMargin = 0.005f,
            ignoreLayers = ~GameLayers.Scenery,
        };
        // Knows both ends of the hose, which is what it needs to tell how far the nozzle has been
        // taken from the coil.
        var payout = hose.SceneObject.Add(new HosePayout { _coil = from, _nozzle = tail });
        // Put at the front, ahead of the rope's existing preprocessors, which the spread keeps in
        // their order.
        hose.ropePreProcessors = [payout, .. hose.ropePreProcessors];
        return nozzle;
    }

    /// <summary>Grows hair on a character who has a hair mask.</summary>
    public static Prop HairSpray()
    {
        // The top of the silver dome: 0.138 + 0.027. The button, both its positions and the mist
        // are measured from here.
        var top = Vector3.Up * 0.165f;
        // The band and the star are each 0.6 mm further out than the layer beneath, at 0.03,
        // 0.0306 and 0.0312, so that the surfaces don't flicker through each other.
        var can = Prop.Named("Hair spray")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.03f, 0.14f, 0.005f, sides: 16), Palette.Pink)
                    .Add(Cylinder(0.0306f, 0.06f, sides: 16).At(y: 0.04f), Palette.Plum)
                    .Add(Print(Contours.Star(0.02f, 0.009f), 0.0312f, sides: 16).At(y: 0.07f), Palette.Lemon)
                    .Add(Dome(0.027f).At(y: 0.138f), Palette.Silver)
                    .Glossy()
            );
        // A part of its own, because the trigger moves it without the can. It sinks 7 mm between
        // two points that belong to the can and so don't move with it.
        var button = can.Part(
            "Nozzle",
            new Model().Add(Cylinder(0.01f, 0.018f, 0.003f), Palette.China.Glossy()).Floating(),
            top
        );
        // Its transform is also the fire point, so the spray is aimed from where the mist is seen
        // to leave. At speed 2 for 0.6 seconds a puff travels about 1.2 m, a little short of the
        // 1.6 m at which the spray still works.
        var mist = can.Plume(
            "Mist",
            ParticleLook.Puff,
            Palette.Lavender.WithAlpha(0.45f),
            top + Vector3.Up * 0.01f,
            rate: 70,
            speed: 2,
            size: 0.09f,
            life: 0.6f,
            rotation: Quaternion.Euler(-8, 0, 0)
        );
        // The painter is limited to hair. HairSpray isn't handed it, in contrast to the clipper's
        // brush, so the two are linked only by being on the same can.
        can.Body(mass: 0.5f, InteractionObject.Can, SurfaceMaterial.Metal)
            .Grabbable()
            .With(new WorldspacePainter { Category = PaintableCategory.Hair, brushSize = 0.09f });
        // Scenery is among the hit layers as well as characters, so a wall can be what the spray
        // meets first.
        return can.With(
            new HairSpray
            {
                _hitLayer = GameLayers.Scenery.With(GameLayers.Character),
                _fireDistance = 1.6f,
                sprayFx = [mist.Throttled()],
                _surfaceMarker = can.Marker,
                _trigger = new LerpableTransform
                {
                    _transform = button.Transform,
                    _from = can.Point("Nozzle up", top),
                    _to = can.Point("Nozzle down", top + Vector3.Down * 0.007f),
                },
                _firePoint = mist.Transform,
            }
        );
    }
}
