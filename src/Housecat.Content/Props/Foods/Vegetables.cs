/*
 * Builds five raw vegetables as props from procedural shapes measured in metres. A public method
 * describes its model and colours and hands them to Make, which passes them to Foodstuffs and then
 * adds the cooked look, the blender's juice and the cut faces. Some shapes start out plain and are
 * bent point by point by a warp, so the numbers in a warp belong to the size of the shape it is
 * given. The potato also carries a second model, the heap of chips that replaces it when fried.
 * Nothing here is random, so a vegetable comes out the same at every call.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Greengroceries, for cutting, cooking and blending. No cat would eat them raw.</summary>
public static class Vegetables
{
    /// <summary>
    /// Seven tenths of the way from the skin's red to coral, with seeds in the grain. Tomato passes
    /// it as its inside, so it colours both the cooked look and the cut faces.
    /// </summary>
    internal static readonly Colour TomatoFlesh = Colour
        .Lerp(Palette.Tomato, Palette.Coral, 0.7f)
        .Grained(FoodGrain.Seeds);

    /// <summary>
    /// The arc from -90 to 90 degrees gives a ball of radius 1, which Furrowed shrinks to about 55
    /// mm. The sepals sit at 0.084 m, just over the shoulder, which Furrowed leaves at about 0.083
    /// m; change its heights and they need moving too.
    /// </summary>
    public static Prop Tomato() =>
        Make(
            "Tomato",
            FoodType.Tomato,
            Palette.Tomato,
            TomatoFlesh,
            slices: 3,
            new Model()
                .Add(Lathe([.. Contours.Arc(1, -90, 90, 10)], sides: 22).Warped(Furrowed), Palette.Tomato.Cookable())
                .Add(Sheet(1, 2, Sepal).TwoSided().Around(5).At(y: 0.084f), Palette.Leaf.Darker(0.1f).Cookable())
                .Add(Tube([(0, 0.08f, 0), (0.006f, 0.102f, 0)], 0.0042f, sides: 5), Palette.Forest.Cookable())
        );

    /// <summary>A slice's upper side, on which the seeds lie as where a knife went through a whole one.</summary>
    internal static Shape TomatoCut(float radius) =>
        Disc(radius, sides: 28)
            .MappedFromAbove()
            .Mapped(uv => new Vector2(0, 0.044f) + (uv - new Vector2(0.5f)) * new Vector2(0.102f, 0.089f));

    /// <summary>From a ball of 1 m. Five soft furrows run down from the dent that its stalk grows in.</summary>
    private static Vector3 Furrowed(Vector3 at)
    {
        // Distance from the upright axis: 0 at the poles and 1 at the equator of the unit ball.
        var reach = at.XZ.Length();
        // The cosine runs through five waves in one turn. Its depth grows with reach and is full
        // from 0.625 outwards, so the furrows fade out at the poles, where the angle means
        // nothing. At the equator the radius swings between 0.975 and 1.025 of its size.
        var rib = 1 + 0.025f * MathF.Min(reach * 1.6f, 1) * MathF.Cos(5 * MathF.Atan2(at.Z, at.X));
        // Plumper than a ball, and flat below, or it would roll off its board.
        var wide = 0.055f * rib / MathF.Pow(MathF.Max(reach, 0.01f), 0.2f);
        // 11 mm deep on the axis, about 1.2 mm at a reach of 0.5 and next to nothing at the
        // equator, so no step shows where the lower half drops the dent.
        var dent = at.Y > 0 ? 0.011f * MathF.Exp(-reach * reach * 9) : 0;
        // The lower clamp flattens the base: 0.0437 - 0.951 * 0.046 is about 0, which puts it on
        // the board. The top comes to 0.0437 + 0.046 - 0.011 = 0.0787 m. In the width, the floor
        // of 0.01 under reach prevents a division by zero on the axis.
        return new(at.X * wide, 0.0437f + MathF.Max(at.Y, -0.951f) * 0.046f - dent, at.Z * wide);
    }

    /// <summary>Out over the shoulder, with its tip turned up.</summary>
    private static Vector3 Sepal(float u, float v) =>
        new((u - 0.5f) * 0.016f * (1.05f - v), 0.007f * float.SinPi(v * 1.1f) + 0.006f * v * v, v * 0.038f);

    /// <summary>A fryer makes chips of it.</summary>
    public static Prop Potato()
    {
        // Kept in a local because the fried look takes its mesh and its materials from the same
        // model, and the two have to match.
        var chips = Chips();
        return Make(
                "Potato",
                FoodType.Potato,
                Palette.Butter,
                Palette.Butter,
                slices: 3,
                new Model()
                    .Add(Blob(0.13f, 0.07f, 0.085f, sides: 24).Warped(Kidney).Standing(), Palette.Cardboard.Cookable())
                    .Add(Eyes(), Palette.Cardboard.Darker(0.4f).Cookable())
            )
            .With(new FriedLook { _mesh = chips.ToMesh(), _materials = chips.Materials });
    }

    /// <summary>One end thicker than the other, and bent round a hollow.</summary>
    private static Vector3 Kidney(Vector3 at)
    {
        // 0.065 is half the blob's length of 0.13 m, so this runs from -1 to 1. Change both
        // together.
        var along = at.X / 0.065f;
        // 1.1 at the negative end and 0.9 at the positive one, which makes the negative end the
        // thick one.
        var girth = 1 - 0.1f * along;
        // The square pushes both ends 11 mm along Z and leaves the middle in place, which makes
        // the hollow.
        return new(at.X, at.Y * girth + 0.003f * MathF.Sin(along * 2.4f + 1), at.Z * girth + 0.011f * along * along);
    }

    /// <summary>The dimples that a potato sprouts from.</summary>
    private static Shape Eyes()
    {
        // Points on the finished potato, set by hand. They don't follow Kidney or the size of the
        // blob, so a change to either leaves them floating or buried.
        Vector3[] places =
        [
            new(0.02f, 0.063f, 0.002f),
            new(-0.03f, 0.062f, 0.012f),
            new(0.026f, 0.045f, -0.027f),
            new(-0.014f, 0.038f, -0.041f),
        ];
        // A sphere of size 1 lets the scale in each matrix give the dimple's size in metres,
        // flattest in Y.
        return Sphere(1, sides: 8)
            .Copied(
                Array.ConvertAll(
                    places,
                    place => Matrix4x4.TRS(place, Quaternion.Identity, new Vector3(0.0055f, 0.0028f, 0.0036f))
                )
            );
    }

    /// <summary>
    /// The axis drops from 0.027 to 0.01 m as the radius shrinks from 0.027 to 0.008, so the
    /// underside stays within 2 mm of the board. The leaves are splayed round an upright axis, then
    /// tipped over to point out of the thick end.
    /// </summary>
    public static Prop Carrot() =>
        Make(
            "Carrot",
            FoodType.Carrot,
            Palette.Orange,
            Palette.Orange.Lighter(),
            slices: 4,
            new Model()
                .Add(
                    Rod(new(0.06f, 0.027f, 0), new(-0.11f, 0.01f, 0), 0.027f, 0.008f, sides: 16),
                    Palette.Orange.Cookable()
                )
                .Add(
                    Rod(Vector3.Zero, new(0.018f, 0.06f, 0), 0.004f, 0.008f, sides: 6)
                        .Around(3)
                        .Turned(z: -90)
                        .At(0.08f, 0.028f),
                    Palette.Leaf.Cookable()
                )
        );

    /// <summary>
    /// The axis is as high as the radius, so it rests on the board, and it curves sideways only.
    /// Its green comes from the height: pale at the bottom and fully dark at 1 / 22, about 0.045 m.
    /// </summary>
    public static Prop Cucumber() =>
        Make(
            "Cucumber",
            FoodType.Cucumber,
            Palette.SpringGreen,
            Palette.Mint.Lighter(),
            slices: 4,
            new Model()
                .Add(
                    Tube([(-0.09f, 0.025f, 0.012f), (0, 0.025f, -0.008f), (0.09f, 0.025f, 0.012f)], 0.025f),
                    Colour.White.Cookable(),
                    at => Colour.Lerp(Palette.SpringGreen, Palette.Forest, at.Y * 22)
                )
                .Add(Sphere(0.008f, sides: 6).At(0.115f, 0.025f, 0.018f), Palette.Lemon.Cookable())
        );

    /// <summary>
    /// Turned 6 degrees further than flat, which lowers the narrow end: a point 0.05 m up the
    /// profile sinks by about 5 mm and brings the thin neck nearer the board. The cap takes the
    /// same angle to stay in line.
    /// </summary>
    public static Prop Eggplant() =>
        Make(
            "Aubergine",
            FoodType.Eggplant,
            Palette.Plum,
            Palette.Cream,
            slices: 4,
            new Model()
                .Add(
                    Lathe(
                            [
                                (0, -0.092f),
                                (0.02f, -0.088f),
                                (0.035f, -0.073f),
                                (0.042f, -0.048f),
                                (0.04f, -0.018f),
                                (0.032f, 0.018f),
                                (0.027f, 0.05f),
                                (0.02f, 0.068f),
                                (0, 0.072f),
                            ],
                            sides: 18
                        )
                        .Turned(z: -96)
                        .At(y: 0.039f),
                    Palette.Plum.Darker(0.3f).Cookable()
                )
                .Add(Cone(0.029f, 0.028f, 0.008f, sides: 10).Turned(z: -96).At(0.056f, 0.033f), Palette.Leaf.Cookable())
                .Add(Rod(new(0.078f, 0.031f, 0), new(0.104f, 0.038f, 0), 0.006f), Palette.Leaf.Cookable())
        );

    /// <summary>
    /// The path sinks from 0.019 to 0.006 m as the tube thins, so that it lies along the board.
    /// </summary>
    public static Prop Chili() =>
        Make(
            "Chilli",
            FoodType.Chili,
            Palette.Tomato,
            Palette.Orange,
            slices: 2,
            new Model()
                .Add(
                    Tube(
                        [(0.05f, 0.019f, 0), (0, 0.017f, -0.012f), (-0.045f, 0.011f, 0), (-0.07f, 0.006f, 0.028f)],
                        0.019f,
                        0.004f,
                        sides: 14
                    ),
                    Palette.Tomato.Darker(0.1f).Cookable()
                )
                .Add(
                    Tube([(0.06f, 0.019f, 0.002f), (0.082f, 0.022f, 0.01f), (0.092f, 0.034f, 0.004f)], 0.012f, 0.003f),
                    Palette.Leaf.Cookable()
                )
        );

    /// <summary>
    /// The inside serves twice, for the cooked look and for the cut faces, while the juice is what
    /// a blender gets.
    /// </summary>
    private static Prop Make(
        string name,
        FoodType type,
        Colour juice,
        Colour inside,
        int slices,
        Model model,
        InteractionObject kind = InteractionObject.Vegetable
    ) => Foodstuffs.Make(name, type, model, kind).EatenCooked(inside).Blends(juice).Cuts(slices, inside);

    /// <summary>A heap, every which way, as large as the potato that they were.</summary>
    private static Model Chips()
    {
        const int Count = 18;
        const int PerLayer = 6;
        var heap = new Model();
        for (var i = 0; i < Count; i++)
        {
            // Whole division gives layers 0 to 2. The place runs from -2.5 to 2.5, and dividing by
            // 2f keeps that half, without which the row would sit off centre.
            var (layer, place) = (i / PerLayer, i % PerLayer - (PerLayer - 1) / 2f);
            // Remainders of i scatter the chips. For i = 8, layer 1 and place -0.5: it is 0.095 m
            // long, turned by -14 and 2 degrees, and lies at (0.004, 0.020, -0.006). The spacing
            // narrows from 16 to 12 to 8 mm, so the heap tapers upwards.
            heap.Add(
                Box(0.095f - i % 4 * 0.009f, 0.011f, 0.011f, 0.002f)
                    .Turned(y: i * 47 % 60 - 30, z: i * 29 % 20 - 10)
                    .At(i * 13 % 9 * 0.004f - 0.016f, 0.008f + layer * 0.012f, place * (0.016f - layer * 0.004f)),
                Colour.Lerp(Palette.Butter, Palette.Honey, i % 4 / 4f)
            );
        }
        return heap;
    }
}
