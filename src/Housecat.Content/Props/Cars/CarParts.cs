using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Cat.Grabbing;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// What comes off the car and goes back on, and the things that hold it. Wheels are centred and face -Z.
/// </summary>
internal static class CarParts
{
    public const float WheelRadius = 0.26f;

    public const string TyreOutline = "Tyre's outline";
    private const float RimRadius = 0.16f;

    public static Vector3 WheelSize => new(WheelRadius * 2, WheelRadius * 2, 0.16f);

    /// <summary>With its tyre flat.</summary>
    public static Prop Wheel()
    {
        var wheel = Prop.Named("Spare wheel")
            .Looks(Rim().Floating())
            .AsKey(mass: 2)
            .Tagged<WheelTag>()
            .Tagged<TireTag>();
        var box = wheel.SceneObject.GetInChildren<BoxCollider>()!;
        (box.Centre, box.Size) = (default, new(0.44f, 0.44f, 0.14f));

        // Carried by the edge of its tyre, it leaves the middle of the view clear.
        wheel.Get<GrabbableObject>().GrabPoint.LocalPosition = new(-0.21f, 0.08f, -0.07f);
        var tyre = Tyre().Floating();
        wheel.Morphing("Tyre", tyre, ("Flat", Deflated)).SetBlendShapeWeight(0, BlendShape.FullWeight);

        // Only plain meshes are outlined, so an unseen one stands in for the tyre.
        wheel.Point(TyreOutline).SceneObject.Add(new MeshRenderer(tyre.ToMesh(), tyre.Materials) { Enabled = false });
        return wheel;
    }

    public static Model FullWheel() => Rim().Add(Tyre()).Solid(Block(0.4f, 0.44f, WheelSize.Z).Centred()).Floating();

    public static Prop NumberPlate() =>
        Prop.Named("Number plate")
            .Looks(
                new Model()
                    .Add(Box(0.36f, 0.13f, 0.025f, 0.008f).Centred(), Palette.Silver.Glossy())
                    .Add(
                        Card(0.34f, 0.11f).At(z: -0.0135f),
                        Pictures.Sign("MEOW 9", Palette.Ink, Palette.Lemon, aspect: 3)
                    )
                    .Floating()
            )
            .AsKey()
            .Mouthful()
            .Tagged<LoosePlateTag>();

    public static Model PlateBracket() =>
        new Model().Add(Box(0.26f, 0.05f, 0.02f, 0.006f).Centred().At(z: 0.02f), Palette.Charcoal).Floating();

    public static Prop WingMirror() =>
        Prop.Named("Wing mirror")
            .Looks(
                new Model()
                    .Add(Tube([(0, 0, 0), (0.02f, 0.06f, 0), (0.07f, 0.1f, 0.01f)], 0.012f), Palette.Silver)
                    .Add(Blob(0.16f, 0.11f, 0.06f, squareness: 0.3f).At(0.1f, 0.13f, 0.01f), CarBodywork.Paint)
                    .Add(Blob(0.135f, 0.088f, 0.02f, squareness: 0.3f).At(0.1f, 0.13f, -0.015f), Palette.Frost)
                    .Glossy()
                    .Floating()
            )
            .AsKey()
            .Mouthful()
            .Tagged<LooseMirrorTag>();

    public static Model MirrorFoot() =>
        new Model().Add(Cone(0.035f, 0.05f, 0.02f).At(y: -0.045f), Palette.Silver.Glossy()).Floating();

    public static Model BrakeDrum() =>
        new Model()
            .Solid(Cylinder(0.12f, 0.07f, 0.01f).Facing().At(z: 0.05f), Palette.Copper)
            .Add(Cylinder(0.03f, 0.18f, 0.006f).Facing().At(z: 0.12f), Palette.Steel)
            .Glossy()
            .Floating();

    public static Model Jack() =>
        new Model()
            .Add(Box(0.22f, 0.025f, 0.16f), Palette.Charcoal)
            .Add(Cylinder(0.055f, 0.13f, 0.012f).At(y: 0.02f), Palette.Tomato)
            .Add(Cylinder(0.022f, 0.1f).At(y: 0.14f), Palette.Silver)
            .Add(Cylinder(0.05f, 0.02f, 0.005f).At(y: 0.235f), Palette.Charcoal)
            .Add(Rod(new(0.05f, 0.05f, 0), new(0.3f, 0.16f, -0.15f), 0.01f), Palette.Tomato)
            .Glossy();

    public static Model Engine() =>
        new Model()
            .Add(Box(0.55f, 0.26f, 0.42f, 0.04f), Palette.Slate)
            .Add(Box(0.5f, 0.09f, 0.13f, 0.03f).At(y: 0.24f).Row(2, z: 0.26f), Palette.Tomato)
            .Add(Cylinder(0.11f, 0.06f, 0.015f).At(y: 0.32f), Palette.Silver)
            .Add(
                Tube([(0, 0.2f, 0.2f), (0, 0.17f, 0.27f), (0, 0.04f, 0.26f)], 0.022f, steps: 2, sides: 5)
                    .Row(4, x: 0.11f)
                    .Around(2),
                Palette.Copper
            )
            .Add(Cylinder(0.09f, 0.04f, 0.008f).Turned(z: -90).At(0.27f, 0.13f), Palette.Charcoal)
            .Glossy()
            .Floating();

    /// <summary>Points up from its pivot.</summary>
    public static Model Needle(float length) =>
        new Model()
            .Add(Rod(default, Vector3.Up * length, 0.004f, 0.002f), Palette.Tomato)
            .Add(Sphere(0.007f), Palette.Ink)
            .Floating();

    /// <summary>Covers the handle of the saw that is in it, so that using the handle pushes the slide.</summary>
    public static Model SawClamp() =>
        new Model()
            .Add(Box(0.07f, 0.03f, 0.16f).At(y: -0.085f), Palette.Slate)
            .Add(Box(0.012f, 0.08f, 0.1f, 0.005f).At(0.028f, -0.07f).Paired(), Palette.SafetyYellow)
            .Solid(Block(0.09f, 0.18f, 0.2f).Centred())
            .Glossy();

    public static Model PumpStand() =>
        new Model()
            .Solid(Box(0.4f, 0.04f, 0.34f), Patterns.Enamel(Palette.Slate))
            .Add(Cylinder(0.013f, 0.012f, 0.003f, sides: 6).At(y: 0.038f).AtCorners(0.165f, 0.135f), Palette.Silver)
            .Solid(Box(0.08f, 0.42f, 0.06f).At(z: 0.1f), Patterns.Enamel(Palette.SafetyYellow))
            .Add(Box(0.085f, 0.035f, 0.065f, 0.006f).Row(3, y: 0.09f).At(0, 0.15f, 0.1f), Palette.Charcoal)
            .Solid(Box(0.22f, 0.09f, 0.36f, 0.02f).At(0.48f, z: -0.04f), Patterns.Enamel(Palette.Slate))
            .Add(Box(0.17f, 0.008f, 0.1f, 0.003f).At(0.48f, 0.088f, -0.13f), Palette.Charcoal)
            .Solid(Cylinder(0.08f, 0.36f, 0.03f, sides: 28).At(0.48f, 0.09f, 0.07f), Patterns.Enamel(Palette.Cobalt))
            .Add(Cylinder(0.0815f, 0.07f, sides: 28).At(0.48f, 0.24f, 0.07f), Palette.Cream)
            .Add(Torus(0.081f, 0.006f, sides: 28).Row(2, y: 0.28f).At(0.48f, 0.27f, 0.07f), Palette.Silver)
            .Add(
                Tube(
                    [
                        (0.54f, 0.335f, 0.1f),
                        (0.596f, 0.348f, 0.1f),
                        (0.63f, 0.308f, 0.1f),
                        (0.63f, 0.212f, 0.1f),
                        (0.596f, 0.172f, 0.1f),
                        (0.54f, 0.182f, 0.1f),
                    ],
                    0.01f,
                    sides: 8
                ),
                Palette.Silver
            )
            .Add(Cylinder(0.075f, 0.04f, 0.008f).Facing().At(0.48f, 0.52f, 0.07f), Palette.Brass)
            .Add(Disc(0.064f).Facing().At(0.48f, 0.52f, 0.028f), Palette.China)
            .Add(Block(0.004f, 0.003f, 0.012f).At(z: 0.052f).Around(8).Facing().At(0.48f, 0.52f, 0.028f), Palette.Ink)
            .Add(
                Tube([(0.42f, 0.16f, 0.08f), (0.3f, 0.05f, 0.12f), (0.14f, 0.1f, 0.12f), (0.04f, 0.3f, 0.1f)], 0.012f),
                Palette.Tomato
            )
            .Glossy();

    private static Model Rim() =>
        new Model()
            .Add(Cylinder(RimRadius, 0.15f, sides: 32).Centred().Facing(), Palette.Cream.Darker(0.16f))
            .Add(Cylinder(RimRadius * 0.86f, 0.153f, sides: 32).Centred().Facing(), Palette.Cream)
            .Add(Blob(0.12f, 0.12f, 0.06f, sides: 18).At(z: -0.075f), Patterns.Chrome)
            .Add(Disc(0.022f, sides: 14).At(0, 0.0775f, 0.11f).Around(3).Facing(), Palette.Charcoal)
            .Glossy();

    private static Model Tyre() =>
        new Model().Add(
            Lathe(
                    [
                        (0.14f, -0.05f),
                        (0.185f, -0.083f),
                        (0.2f, -0.084f),
                        (0.24f, -0.068f),
                        (WheelRadius, -0.03f),
                        (WheelRadius, 0.03f),
                        (0.24f, 0.068f),
                        (0.19f, 0.084f),
                        (0.14f, 0.05f),
                    ],
                    sides: 32
                )
                .Facing(),
            // Scuffed where it bulges, and black where it rolls.
            at =>
                Palette.Charcoal.Lighter(
                    0.11f
                        * Scalar.InverseLerp(WheelRadius, 0.2f, at.XY.Length())
                        * Scalar.InverseLerp(0.06f, 0.08f, MathF.Abs(at.Z))
                )
        );

    /// <summary>
    /// Its sides fold in, while the tread keeps the round shape that the highlight runs along. It still grips the rim.
    /// </summary>
    private static Vector3 Deflated(Vector3 point)
    {
        var loose = Scalar.InverseLerp(0.19f, 0.24f, point.XY.Length());
        var (shrunk, fold) = (1 - 0.14f * loose, MathF.Sin(MathF.Atan2(point.Y, point.X) * 7));
        return new(point.X * shrunk, point.Y * shrunk, point.Z * (1 - loose * (0.4f - 0.22f * fold)));
    }
}
