using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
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
                .Add(Toes().At(0.025f, 0.004f, 0.008f).Paired(), Palette.Coral)
                .Add(Tail(), Grey.Darker(0.22f), at => Colour.White.Darker(at.Z < -0.165f ? 0.45f : 0))
                .Solid(Block(0.11f, 0.2f, 0.18f))
        );
        bird.Morphing(
            "Body",
            new Model().Add(
                Blob(0.12f, 0.115f, 0.19f, sides: 16)
                    .Mapped(uv => uv * new Vector2(11, 7))
                    .Turned(x: -15)
                    .At(y: 0.095f),
                Plumage,
                // Pale below, and flushed at the breast.
                at => Colour.Lerp(Colour.Lerp(Grey, Colour.Hex(0xC9B4C6), at.Z * 9), Palette.China, 0.9f - at.Y * 12)
            ),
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
                .Add(
                    Lathe(
                            [
                                (0.028f, -0.035f),
                                (0.033f, -0.012f),
                                (0.03f, 0.014f),
                                (0.0255f, 0.038f),
                                (0.0285f, 0.056f),
                                (0.0295f, 0.07f),
                                (0.024f, 0.088f),
                                (0.012f, 0.097f),
                                (0, 0.099f),
                            ],
                            sides: 16
                        )
                        .Warped(at => at + Vector3.Forward * (at.Y > 0.04f ? 0.005f : 0)),
                    NeckAt
                )
                .Add(
                    Lathe([(0.0088f, 0), (0.0075f, 0.01f), (0.004f, 0.021f), (0, 0.026f)], sides: 8)
                        .Turned(x: 100)
                        .At(0, 0.066f, 0.03f),
                    Palette.Charcoal.Lighter(0.15f)
                )
                .Add(Blob(0.016f, 0.009f, 0.014f, sides: 8).At(0, 0.0725f, 0.037f), Palette.China)
                .Add(Eye(0.0088f).At(0.0262f, 0.075f, 0.0145f).Paired(), Palette.Orange)
                .Add(Eye(0.0056f).At(0.0285f, 0.0752f, 0.0155f).Paired(), Palette.Ink)
                .Add(Eye(0.0018f, sides: 6).At(0.0315f, 0.0775f, 0.0172f).Paired(), Palette.China)
                .Floating(),
            new(0, 0.135f, 0.06f)
        );
        bird.Part("LeftWing", new Model().Add(Wing(), WingFeathers).Floating(), new(-0.058f, 0.125f, 0.035f));
        bird.Part(
            "RightWing",
            new Model().Add(Wing().Scaled(-1, 1, 1), WingFeathers).Floating(),
            new(0.058f, 0.125f, 0.035f)
        );
    }

    /// <summary>Flat against the side of the head.</summary>
    private static Shape Eye(float radius, int sides = 10) => Sphere(radius, sides).Scaled(0.45f, 1, 1).Turned(y: -18);

    /// <summary>Grey, and green and violet round the neck, as the light takes it.</summary>
    private static Colour NeckAt(Vector3 at) =>
        at.Y > 0.045f
            ? Colour.Lerp(Palette.Teal.Darker(0.1f), Palette.Slate.Lighter(0.2f), (at.Y - 0.045f) / 0.012f)
            : Colour.Lerp(Colour.Hex(0x8A6BAA), Palette.Teal, (at.Y + 0.02f) / 0.045f);

    private static Shape Toes() =>
        Rod(default, new(0, 0, 0.026f), 0.0045f, 0.003f, sides: 5)
            .Copied(
                Matrix4x4.Identity,
                Matrix4x4.CreateRotationY(0.6f),
                Matrix4x4.CreateRotationY(-0.6f),
                Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateScale(1, 1, 0.7f)
            );

    private static Shape Tail()
    {
        var feather = Slab(
            [(0.007f, 0), (0.012f, -0.085f), (0.008f, -0.1f), (-0.008f, -0.1f), (-0.012f, -0.085f), (-0.007f, 0)],
            0.003f
        );
        return feather.Copied([
            .. Enumerable
                .Range(-2, 5)
                .Select(i =>
                    Matrix4x4.TRS(
                        new(i * 0.006f, 0.103f - 0.0025f * Math.Abs(i), -0.075f),
                        Quaternion.Euler(12, i * -7, 0),
                        Vector3.One
                    )
                ),
        ]);
    }

    /// <summary>Folded: from the shoulder it points backwards, and lies round the body.</summary>
    private static Shape Wing() =>
        Sheet(
                8,
                3,
                (u, v) =>
                {
                    var low = -0.032f - 0.038f * MathF.Sin(MathF.PI * MathF.Min(1, u * 1.1f)) + 0.012f * u;
                    var high = 0.012f - 0.012f * u * u;
                    return new(
                        0.042f * u * u - 0.013f * MathF.Sin(MathF.PI * v) * (1 - 0.5f * u),
                        Scalar.Lerp(low, high, v),
                        0.026f - 0.19f * u
                    );
                }
            )
            .TwoSided();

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

    /// <summary>From the shoulder at the left to the tip: small feathers over two dark bars over the long ones that it flies with.</summary>
    private static Texture WingFeathers =>
        Sketch.Paint(
            nameof(WingFeathers),
            256,
            128,
            page =>
            {
                page.Fill(Grey.Darker(0.35f));
                Row(x: 42, length: 58, count: 8, Grey.Darker(0.32f), tip: Palette.Charcoal);
                Row(x: 30, length: 40, count: 8, Grey.Darker(0.05f), tip: Palette.Charcoal);
                Row(x: 18, length: 34, count: 8, Grey.Darker(0.02f), tip: Palette.Charcoal);
                Row(x: 12, length: 25, count: 9, Grey.Lighter(0.08f), tip: null);
                Row(x: 2, length: 23, count: 9, Grey, tip: null);
                Row(x: -10, length: 24, count: 10, Grey.Lighter(0.1f), tip: null);

                void Row(float x, float length, int count, Colour colour, Colour? tip)
                {
                    for (var i = count - 1; i >= 0; i--)
                    {
                        var half = 50f / count * 0.62f;
                        page.At(
                            x - i * 0.8f,
                            (i + 0.5f) * 50 / count,
                            feather =>
                            {
                                feather
                                    .Path(Vane(length, half), colour.Darker(0.3f))
                                    .Path(Vane(length - 0.9f, half - 0.5f), colour);
                                if (tip is { } dark)
                                    feather.Path(
                                        $"M{length - 8} {-half + 0.5f} H{length - half} Q{length - 1} {-half * 0.6f} {length - 1} 0 Q{length - 1} {half * 0.6f} {length - half} {half - 0.5f} H{length - 8} Z",
                                        dark
                                    );
                                feather.Line(0, 0, length - 2, 0, colour.Darker(0.25f), 0.4f);
                            }
                        );
                    }
                }

                static string Vane(float length, float half) =>
                    $"M0 {-half} H{length - half} Q{length} {-half * 0.7f} {length} 0 Q{length} {half * 0.7f} {length - half} {half} H0 Z";
            }
        );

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
