/*
 * Turns the modelled bird into two kinds of prop: one that flies between two perches, and one that
 * is stuck in a drainpipe. Both give the bird a body and a grip, animate it with the same states,
 * and collect markers, colliders and points for a game component that does the rest. Perched
 * serves the garage and the street pigeon alike and differs only in the logic passed in. The roost
 * or the pipe is the root that is returned, and the bird is a part of it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Pigeons;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// Pigeons face +Z on their origin, and have a second perch that faces back. Creep up from behind to catch one.
/// </summary>
public static partial class Pigeons
{
    /// <summary>
    /// The base colour of body, tail, wings and loose feathers; the darker and lighter shades are
    /// derived from it.
    /// </summary>
    private static readonly Colour Grey = Colour.Hex(0x9FA8C0);

    /// <param name="otherPerch">From the origin; more than a metre and a half away.</param>
    public static Prop GaragePigeon(Vector3? otherPerch = null) => Perched(new PigeonLogic(), otherPerch);

    /// <summary>
    /// The curve eases from 0 to 1, so the flight starts and ends gently.
    /// </summary>
    public static Prop StreetPigeon(Vector3? otherPerch = null) =>
        Perched(new PigeonStreetLogic { _flyCurve = Curve.EaseInOut(0, 0, 1, 1) }, otherPerch);

    /// <summary>
    /// A drainpipe, its back at z = 0, with a pigeon stuck in its spout. Pulled out, it flies to the top, and what lay
    /// there pops out.
    /// </summary>
    public static Prop InADrainpipe()
    {
        // Bore is a radius: the pipe's axis is at z = -Bore, which brings its back to z = 0.
        const float Height = 1.5f,
            Bore = 0.075f;
        // The end of the tube, the ring, the dark disc and the socket all use this point, so the
        // bird stays in the opening if it moves.
        var spout = new Vector3(0, 0.2f, -0.3f);
        var paint = Palette.Forest.Glossy();
        var pipe = Prop.Named("Drainpipe")
            .Looks(
                new Model()
                    .Solid(Cylinder(Bore, Height - 0.4f).At(0, 0.4f, -Bore), paint)
                    .Add(
                        Tube([(0, 0.42f, -Bore), (0, 0.3f, -0.09f), (0, 0.215f, -0.18f), (0, spout.Y, spout.Z)], Bore),
                        paint
                    )
                    .Add(Torus(Bore, 0.012f).Facing().At(spout), paint)
                    .Add(Disc(Bore).Facing().At(spout + Vector3.Back * 0.002f), Palette.Ink)
                    .Add(Cone(Bore, 0.16f, 0.12f).At(0, Height - 0.1f, -Bore - 0.03f), paint)
                    .Add(Torus(Bore, 0.012f).At(0, 0.85f, -Bore).Row(2, y: 0.7f), Palette.Steel.Glossy())
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Metal);

        // Unturned, the bird faces +Z, into the pipe, and its tail sticks out. The grip is
        // therefore behind it, at z = -0.1.
        var bird = Bird(pipe)
            .Body(mass: 0.6f, material: SurfaceMaterial.Fabric)
            .Grabbable(grip: new(0, 0.07f, -0.1f), isClasped: true);
        var neck = bird.Point("Neck", new(0, 0.165f, 0.02f));
        // Puts the neck, not the bird's origin, at the spout: (0, 0.2, -0.3) - (0, 0.165, 0.02) =
        // (0, 0.035, -0.32). Plain subtraction is enough because the bird is neither turned nor
        // scaled against the pipe.
        bird.AsSpringPlug(SpringSocket.SocketType.Pigeon, neck).Transform.LocalPosition = spout - neck.LocalPosition;
        var socket = pipe.AddSpringSocket(SpringSocket.SocketType.Pigeon, spout, Quaternion.Identity, bird);

        var blockage = Meats.Fish().Under(pipe, new(0, Height - 0.04f, -Bore), turn: 90);
        // The list is fixed by ToArray before the next line turns these colliders into triggers.
        // It holds just those that were solid, so the thrower is not handed the fish's own
        // triggers.
        var colliders = blockage.SceneObject.GetAll<Collider>().Where(collider => !collider.IsTrigger).ToArray();
        Array.ForEach(colliders, collider => collider.IsTrigger = true);
        // Kinematic, so that the fish neither falls down the pipe nor is pushed about before it is
        // thrown.
        blockage.Rigidbody.IsKinematic = true;
        // The body's state is set by hand here, so the activity controllers of the fish and the
        // bird are told to leave it alone.
        blockage.Get<ObjectActivityController>().NeedToManipulatePhysicsBody = false;
        bird.Get<ObjectActivityController>().NeedToManipulatePhysicsBody = false;

        // The perch is above the funnel and turned by 180 degrees, so the bird ends up facing away
        // from the wall. The collider and marker passed here are the bird's own.
        return pipe.With(
            new SpringSocketThrower
            {
                Socket = socket,
                RigidbodyToThrow = blockage.Rigidbody,
                Colliders = colliders,
                Speed = 4,
                Torque = new(9, 0, 0),
                _pigeonMarker = bird.Marker,
                _pigeonColliders = [bird.Get<BoxCollider>()],
                _pigeonAnimator = bird.Animated(AddStates),
                _flyTarget = pipe.Point("Perch", new(0, Height + 0.06f, -Bore - 0.03f), Quaternion.Euler(0, 180, 0)),
            }
        );
    }

    /// <summary>
    /// Takes a fresh logic object and fills it in step by step, so one instance must not be passed
    /// for two birds.
    /// </summary>
    private static Prop Perched(Pigeon logic, Vector3? otherPerch)
    {
        var roost = Prop.Named("Pigeon's perches");
        var bird = Bird(roost);
        // Finds the body, the part that Bird makes with a morph. The null check is waived, so the
        // bird must keep such a part.
        logic._renderer = bird.SceneObject.GetInChildren<SkinnedMeshRenderer>()!;
        bird.Body(mass: 0.6f, material: SurfaceMaterial.Fabric)
            .Grabbable(grip: new(0, 0.07f, 0.07f), isClasped: true)
            .Mouthful(Vector3.Up * 0.17f)
            .Tagged<PigeonTag>();

        // Held tail first, so that it can be aimed.
        bird.Get<GrabbableObject>().GrabPoint.LocalRotation = Quaternion.Euler(0, 180, 0);
        // A free body would drop from a perch that has no ground under it.
        bird.Rigidbody.IsKinematic = true;
        bird.Get<ObjectActivityController>().NeedToManipulatePhysicsBody = false;

        // The pool hangs on the roost and not on the bird; otherwise the droppings would be
        // carried along in flight. It holds three.
        var droppings = roost.Holder("Droppings");
        logic._poopPool = droppings.SceneObject.Add(
            new PigeonPoopPool { _poops = [Dropping(droppings), Dropping(droppings), Dropping(droppings)] }
        );
        (logic._surfaceMarker, logic._rb, logic._colliders) = (
            bird.Marker,
            [bird.Rigidbody],
            [bird.Get<BoxCollider>()]
        );
        // Belongs to the bird, so the watched area of 1.2 m goes with it from perch to perch.
        logic._area = bird.Surroundings("Watch", default, radius: 1.2f);
        logic._animator = bird.Animated(AddStates);
        // Both perches belong to the roost and stay put while the bird flies. Without a second one
        // given, it is 2.5 m to the side.
        logic._initialPoint = roost.Point("First perch");
        logic._targetPoint = roost.Point("Second perch", otherPerch ?? new(2.5f, 0, 0), Quaternion.Euler(0, 180, 0));
        // Behind the bird and turned by 180 degrees, so its forward direction points away from the
        // tail.
        logic._shootingPoint = bird.Point("Vent", new(0, 0.09f, -0.15f), Quaternion.Euler(-12, 180, 0));
        // Reads the position of the shooting point, so it has to come after the line that sets it.
        logic._particleSystem = bird.Burst(
                "Feathers",
                ParticleLook.Chip,
                Grey,
                count: 8,
                speed: 0.9f,
                size: 0.03f,
                gravity: 0.1f
            )
            .At(logic._shootingPoint.LocalPosition);
        (logic._flySpeed, logic._shootThreshold) = (1.4f, 0.7f);
        // The logic is attached once its references are filled in, so it does not start work with
        // empty ones. CycleOffsetSetter goes with the offset of the idle state in AddStates.
        bird.With(logic).Tagged<CycleOffsetSetter>();
        return roost;
    }

    /// <summary>
    /// Nearly white, because Bird's vertex colours supply the grey, the flush and the pale belly.
    /// Bird also multiplies the body's texture coordinates by 11 and 7, which sets how small the
    /// feathers come out. Each feather is a darker shape under a slightly smaller pale one, which
    /// leaves a rim.
    /// </summary>
    private static Finish Plumage =>
        Patterns.Repeating(
            nameof(Plumage),
            1,
            page =>
                page.Fill(Colour.White.Darker(0.07f))
                    .Overlapping(
                        height: 25,
                        feather =>
                            feather
                                .Path("M-26 -12 V12 Q-22 34 0 38 Q22 34 26 12 V-12 Z", Colour.White.Darker(0.2f))
                                .Path("M-25 -12 V10 Q-21 30 0 34 Q21 30 25 10 V-12 Z", Colour.White.Darker(0.03f))
                                .Line(0, 8, 0, 31, Colour.White.Darker(0.12f), 1.5f)
                    ),
            pixels: 128
        ) with
        {
            Repeat = 0,
        };

    private static Poop Dropping(Prop pool)
    {
        // The collider and the body sit on the holder, and the look is a part below it, so the
        // look can change size without changing the collision.
        var dropping = pool.Holder("Dropping")
            .With(new SphereCollider { Radius = 0.018f })
            .With(new Rigidbody { Mass = 0.1f, AngularDrag = 20 });
        var look = dropping.Part(
            "Look",
            new Model()
                .Add(Blob(4, 3.4f, 4.6f, sides: 8).Lumpy(), Palette.China)
                .Add(Sphere(1, sides: 6).At(y: 1.2f), Palette.Sage)
                .Floating()
        );
        // The look is modelled about 4 units wide and starts at nothing. Poop gets its transform
        // as the scale root; a scale near 0.009 would match the collider's 0.036 m.
        look.Transform.LocalScale = Vector3.Zero;
        look.Renderer.SharedMaterial = Materials.Get("Dropping", Materials.Glossy.Clone);
        // Starts hidden, as the droppings are made together with the roost, before the bird has
        // any use for them.
        dropping.Tagged<PoopTag>().OnLayer(GameLayers.Dynamic).Hidden();
        return dropping.SceneObject.Add(new Poop { _scaleRoot = look.Transform, _renderer = look.Renderer });
    }
}
