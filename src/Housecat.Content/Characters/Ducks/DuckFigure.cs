/*
 * Models the duck from simple shapes in two pieces. Trunk gives a rigid body measured from the
 * hips, while Limbs gives one skinned mesh for head, neck, wings, tail and feet, which follow the
 * joints in Bones. Limbs runs Build twice, with the beak shut and open, and stores the second
 * result as the blend shape Gape. Feathered and bare parts share one white texture, tinted from a
 * Plumage or the palette; bare parts sample a single plain spot of it.
 */
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Ducks;

/// <summary>A plump duck with a big head and bigger feet. It faces +Z.</summary>
internal static class DuckFigure
{
    public const string RightWing = nameof(RightWing);
    public const string Tail = nameof(Tail);

    /// <summary>The blend shape that opens the beak.</summary>
    public const string Gape = nameof(Gape);

    /// <summary>
    /// Joints are measured from the ground, not from their parents: the leg rod runs from the foot
    /// joint at 0.09 down to 0.008. Parts placed through Bones[...] follow a joint that is moved
    /// here, but the bottom of the neck (0.17) and the collar (0.212) are fixed heights.
    /// </summary>
    public static Skeleton Bones { get; } =
        Skeleton
            .Empty.With(Hips, null, new(0, 0.13f, 0))
            .With(Head, Hips, new(0, 0.27f, 0.09f))
            .With(Tail, Hips, new(0, 0.15f, -0.1f))
            .WithPair(RightWing, Hips, new(0.08f, 0.18f, 0.04f))
            .WithPair(RightFoot, Hips, new(0.045f, 0.09f, 0));

    /// <summary>About the hips. It never bends, so it can carry the outline.</summary>
    public static Model Trunk(Plumage plumage) =>
        new Model()
            .Add(Feathered(Blob(0.19f, 0.27f, 0.155f, sides: 16).Turned(x: 90), 10, 8), InFeathers(plumage.Body))
            .Add(
                Feathered(Blob(0.155f, 0.15f, 0.15f, sides: 14), 8, 5).At(0, 0.008f, 0.072f),
                InFeathers(plumage.Breast)
            )
            .Floating();

    /// <summary>White, so that each part has a colour of its own.</summary>
    public static Material Feathers =>
        Materials.Textured(Sketch.Paint(nameof(Feathers), 256, 256, DrawFeathers, TextureWrap.Repeat));

    /// <summary>
    /// A blend shape stores how far each vertex moves, so both builds need the same vertices in the
    /// same order. They have them because gape changes just the tilt of the two bills, not the
    /// parts or their numbers of sides.
    /// </summary>
    public static Mesh Limbs(Plumage plumage) =>
        Build(plumage, gape: 0).ToMesh("Duck", (Gape, Build(plumage, gape: 1)));

    private static SkinnedModel Build(Plumage plumage, float gape)
    {
        var duck = new SkinnedModel(Bones);
        var (wing, leg) = (Bones[RightWing], Bones[RightFoot]);
        var web = Slab(
            [(0, -0.015f), (0.036f, 0.06f), (0.014f, 0.056f), (0, 0.072f), (-0.014f, 0.056f), (-0.036f, 0.06f)],
            0.01f
        );
        AddHead(duck, plumage, gape);
        // The wing sits behind and below its joint, so turning the bone swings it from the
        // shoulder instead of spinning it about its middle.
        return duck.AddBoth(
                Feathered(Blob(0.04f, 0.19f, 0.1f, sides: 18).Turned(x: 90), 8, 7)
                    .Turned(x: 12, y: 6, z: 18)
                    .At(wing + new Vector3(0.008f, -0.028f, -0.065f)),
                plumage.Wing,
                RightWing
            )
            .Add(
                Feathered(Cone(0.06f, 0.11f, 0.008f, sides: 12), 5, 2)
                    .Scaled(1, 1, 0.7f)
                    .Turned(x: -52)
                    .At(Bones[Tail]),
                plumage.Body,
                Tail
            )
            .AddBoth(Bare(Rod(leg, leg.WithY(0.008f), 0.009f, sides: 6)), Palette.Orange, RightFoot)
            .AddBoth(Bare(web).Turned(y: 14).At(leg.WithY(0)), Palette.Orange, RightFoot);
    }

    private static void AddHead(SkinnedModel duck, Plumage plumage, float gape)
    {
        var head = Bones[Head];
        var (middle, hinge) = (head + new Vector3(0, 0.02f, 0.005f), head + new Vector3(0, 0.002f, 0.045f));
        // The weights pass from the hips at 0.18 to the head at its joint, 0.27, so the neck bends
        // when the head moves and its foot stays in the trunk. The collar takes the same weights
        // and so keeps to the neck.
        var neck = duck.ByHeight((Hips, 0.18f), (Head, head.Y));
        duck.Add(Feathered(Rod(head.WithY(0.17f), head, 0.04f, 0.034f, sides: 12), 5, -3), plumage.Head, neck)
            .Add(Bare(Torus(0.037f, 0.007f, sides: 12)).At(head.WithY(0.212f)), Palette.China, neck)
            .Add(Feathered(Blob(0.122f, 0.118f, 0.125f, sides: 16), 16, 10).At(middle), plumage.Head, Head)
            .Add(
                Bare(Cone(0.012f, 0.035f, sides: 6)).Turned(x: -25).Row(2, z: 0.016f).At(middle + Vector3.Up * 0.05f),
                plumage.Head,
                Head
            )
            .AddBoth(
                Bare(Blob(0.024f, 0.031f, 0.024f, sides: 12)).At(middle + new Vector3(0.036f, 0.016f, 0.04f)),
                Palette.Ink,
                Head
            )
            .AddBoth(
                Bare(Sphere(0.0045f, sides: 6)).At(middle + new Vector3(0.041f, 0.023f, 0.048f)),
                Colour.White,
                Head
            )
            .Add(Bill(0.068f, 0.026f, tilt: 6 - 22 * gape), plumage.Beak, Head)
            .Add(Bill(0.056f, 0.016f, tilt: 20 + 26 * gape), plumage.Beak.Darker(0.15f), Head);

        // The order matters: the blob is pushed 0.034 forward, tilted about the origin, and then
        // set on the hinge, so that it swings like a jaw. From shut to open the upper bill goes
        // from 6 to -16 degrees and the lower from 20 to 46.
        Shape Bill(float width, float thickness, float tilt) =>
            Bare(Blob(width, thickness, width * 1.5f, squareness: 0.25f, sides: 14))
                .At(z: 0.034f)
                .Turned(x: tilt)
                .At(hinge);
    }

    /// <summary>So many feathers across the shape's texture, and rows of them along it.</summary>
    private static Shape Feathered(Shape shape, int across, int along) =>
        shape.Mapped(uv => uv * new Vector2(across, along) / 2);

    /// <summary>Takes all its texture from the middle of a feather, where that is plain.</summary>
    private static Shape Bare(Shape shape) => shape.Mapped(_ => new Vector2(0.5f, 0.42f));

    private static Finish InFeathers(Colour colour) => new(Feathers, colour);

    /// <summary>
    /// Later paths cover earlier ones. The darker outline reaches 56 and the white one 51, which
    /// leaves a rim at the tip. A feather is 86 tall against a height of 50, so neighbours overlap.
    /// </summary>
    private static void DrawFeathers(Sketch page) =>
        page.Fill(Colour.White.Darker(0.12f))
            .Overlapping(
                height: 50,
                feather =>
                    feather
                        .Path(
                            "M-25 -30 L-25 22 C-25 44 -9 54 0 56 C9 54 25 44 25 22 L25 -30 Z",
                            Colour.White.Darker(0.17f)
                        )
                        .Path("M-24 -30 L-24 18 C-24 39 -9 49 0 51 C9 49 24 39 24 18 L24 -30 Z", Colour.White)
                        .Path(
                            "M0 2 L-15 14 M0 2 L15 14 M0 12 L-17 25 M0 12 L17 25 M0 22 L-14 34 M0 22 L14 34 M0 32 L-8 41 M0 32 L8 41",
                            Colour.White.Darker(0.06f),
                            1.1f
                        )
                        .Path("M0 0 L0 42", Colour.White.Darker(0.12f), 1.6f)
            );
}
