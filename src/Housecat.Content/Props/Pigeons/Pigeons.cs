using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.StateMachines;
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

/// <summary>Pigeons face +Z on their origin, and have a second perch that faces back. Creep up from behind to catch one.</summary>
public static class Pigeons
{
    private static readonly Colour Grey = Colour.Hex(0x9FA8C0);

    /// <param name="otherPerch">From the origin; more than a metre and a half away.</param>
    public static Prop GaragePigeon(Vector3? otherPerch = null) => Perched(new PigeonLogic(), otherPerch);

    public static Prop StreetPigeon(Vector3? otherPerch = null) =>
        Perched(new PigeonStreetLogic { _flyCurve = Curve.EaseInOut(0, 0, 1, 1) }, otherPerch);

    /// <summary>A drainpipe, its back at z = 0, with a pigeon stuck in its spout. Pulled out, it flies to the top, and what lay there pops out.</summary>
    public static Prop InADrainpipe(Prop? blockage = null)
    {
        const float Height = 1.5f,
            Bore = 0.075f;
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

        var bird = Bird(pipe).Body(mass: 0.6f, material: SurfaceMaterial.Fabric).Grabbable(grip: new(0, 0.07f, -0.1f));
        var neck = bird.Point("Neck", new(0, 0.165f, 0.02f));
        bird.AsSpringPlug(SpringSocket.SocketType.Pigeon, neck).Transform.LocalPosition = spout - neck.LocalPosition;
        var socket = pipe.AddSpringSocket(SpringSocket.SocketType.Pigeon, spout, Quaternion.Identity, bird);

        blockage = (blockage ?? Meats.Fish()).Under(pipe, new(0, Height - 0.04f, -Bore), turn: 90);
        var colliders = blockage.SceneObject.GetAll<Collider>().Where(collider => !collider.IsTrigger).ToArray();
        Array.ForEach(colliders, collider => collider.IsTrigger = true);
        blockage.Rigidbody.IsKinematic = true;
        blockage.Get<ObjectActivityController>().NeedToManipulatePhysicsBody = false;
        bird.Get<ObjectActivityController>().NeedToManipulatePhysicsBody = false;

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

    private static Prop Perched(Pigeon logic, Vector3? otherPerch)
    {
        var roost = Prop.Named("Pigeon's perches");
        var bird = Bird(roost);
        logic._renderer = bird.SceneObject.GetInChildren<SkinnedMeshRenderer>()!;
        bird.Body(mass: 0.6f, material: SurfaceMaterial.Fabric)
            .Grabbable(grip: new(0, 0.07f, 0.07f))
            .Mouthful(Vector3.Up * 0.17f)
            .Tagged<PigeonTag>();

        // Held tail first, so that it can be aimed.
        bird.Get<GrabbableObject>().GrabPoint.LocalRotation = Quaternion.Euler(0, 180, 0);
        bird.Rigidbody.IsKinematic = true;
        bird.Get<ObjectActivityController>().NeedToManipulatePhysicsBody = false;

        var droppings = roost.Holder("Droppings");
        logic._poopPool = droppings.SceneObject.Add(
            new PigeonPoopPool { _poops = [Dropping(droppings), Dropping(droppings), Dropping(droppings)] }
        );
        (logic._surfaceMarker, logic._rb, logic._colliders) = (
            bird.Marker,
            [bird.Rigidbody],
            [bird.Get<BoxCollider>()]
        );
        logic._area = bird.Surroundings("Watch", default, radius: 1.2f);
        logic._animator = bird.Animated(AddStates);
        logic._initialPoint = roost.Point("First perch");
        logic._targetPoint = roost.Point("Second perch", otherPerch ?? new(2.5f, 0, 0), Quaternion.Euler(0, 180, 0));
        logic._shootingPoint = bird.Point("Vent", new(0, 0.09f, -0.15f), Quaternion.Euler(-12, 180, 0));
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
        bird.With(logic).Tagged<CycleOffsetSetter>();
        return roost;
    }

    private static Prop Bird(Prop roost)
    {
        var bird = roost.Part(
            "Pigeon",
            new Model()
                .Add(Rod(new(0.025f, 0, 0.01f), new(0.025f, 0.05f, 0), 0.004f).Paired(), Palette.Coral)
                .Add(
                    Slab([(0, -0.01f), (0.016f, 0.03f), (-0.016f, 0.03f)], 0.005f).At(0.025f, 0, 0.005f).Paired(),
                    Palette.Coral
                )
                .Add(Blob(0.07f, 0.016f, 0.12f).Turned(x: 12).At(0, 0.105f, -0.125f), Palette.Slate)
                .Solid(Block(0.11f, 0.2f, 0.18f))
        );
        bird.Morphing(
            "Body",
            new Model().Add(Blob(0.12f, 0.115f, 0.19f).Turned(x: -15).At(y: 0.095f), Grey),
            ("Swell", point => point + (point - Vector3.Up * 0.095f) * new Vector3(1.2f, 1, 0.3f))
        );
        AddHeadAndWings(bird);
        return bird;
    }

    private static void AddHeadAndWings(Prop bird)
    {
        bird.Part(
            "Head",
            new Model()
                .Add(Blob(0.062f, 0.09f, 0.066f).At(y: 0.02f), Palette.Teal)
                .Add(Sphere(0.033f).At(0, 0.066f, 0.008f), Palette.Slate.Lighter(0.15f))
                .Add(Cone(0.009f, 0.028f).Turned(x: 100).At(0, 0.063f, 0.036f), Palette.Mustard)
                .Add(Sphere(0.01f).At(0.024f, 0.074f, 0.021f).Paired(), Palette.Orange)
                .Add(Sphere(0.0055f).At(0.03f, 0.075f, 0.025f).Paired(), Palette.Ink)
                .Floating(),
            new(0, 0.135f, 0.06f)
        );
        var wing = new Model()
            .Add(Blob(0.02f, 0.075f, 0.17f).At(0, -0.025f, -0.06f), Grey.Darker(0.12f))
            .Add(Blob(0.023f, 0.056f, 0.012f, sides: 8).Row(2, z: 0.026f).At(0, -0.025f, -0.085f), Palette.Charcoal)
            .Floating();
        bird.Part("LeftWing", wing, new(-0.058f, 0.125f, 0.035f));
        bird.Part("RightWing", wing, new(0.058f, 0.125f, 0.035f));
    }

    private static void AddStates(AnimatorLayer layer)
    {
        var peck = Pose.Rest.Turn("Head", x: 65).Move("Head", y: -0.02f, z: 0.02f);
        var idling = new ClipBuilder("Idle")
            .Key(0, Pose.Rest)
            .Hold(0.6f)
            .Then(0.15f, Pose.Rest.Turn("Head", y: 35))
            .Hold(0.7f)
            .Then(0.15f, Pose.Rest.Turn("Head", y: -30))
            .Hold(0.6f)
            .Alternate(2, 0.14f, peck, Pose.Rest)
            .Loop(3.4f);
        var (up, down) = (Spread(55), Spread(-35));
        var idle = layer.State(idling).Tagged(PigeonStreetLogic.IdleTag).OffsetFrom(CycleOffsetSetter.Parameter);
        layer.State(new ClipBuilder("TakeOff").Key(0, up).Then(0.1f, down).Loop(0.2f));
        layer
            .State(new ClipBuilder("Land").Key(0, up).Alternate(4, 0.12f, down, up).Then(0.2f, Pose.Rest).Once())
            .To(idle);

        // A folded wing points backwards: it is swung out to the side, laid flat, and then raised.
        static Pose Spread(float lift) => Pose.Rest.Turn("LeftWing", lift, 85, -70).Turn("RightWing", lift, -85, 70);
    }

    private static Poop Dropping(Prop pool)
    {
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
        look.Transform.LocalScale = Vector3.Zero;
        look.Renderer.SharedMaterial = Materials.Get("Dropping", Materials.Glossy.Clone);
        dropping.Tagged<PoopTag>().OnLayer(GameLayers.Dynamic).Hidden();
        return dropping.SceneObject.Add(new Poop { _scaleRoot = look.Transform, _renderer = look.Renderer });
    }
}
