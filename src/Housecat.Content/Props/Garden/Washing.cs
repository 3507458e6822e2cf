/*
 * Builds a washing line with three sheets, and juice stains that fit over them as a separate prop.
 * Line and Stains both read Sheets and shape their cloth with Hanging, so a stain follows the
 * folds of the sheet beneath it; a change to either reaches both props. The stains are painted in
 * near-white by DrawStains and DrawSplat, and get their colour from the material.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Granny's sheets, out to dry.</summary>
public static class Washing
{
    private const float Height = 1.6f;

    /// <summary>Metres that the sheets' folds reach out at their hems.</summary>
    private const float FoldDepth = 0.055f;

    /// <summary>
    /// X is the middle of a sheet, and Drop is measured down from the line, so the hems hang at
    /// 0.35, 0.5 and 0.8 m. The places don't scale with the line's length: the first sheet reaches
    /// to -1.55, so a line shorter than 3.1 m would leave it sticking out past the post.
    /// </summary>
    private static (float X, float Width, float Drop)[] Sheets =>
        [(-1, 1.1f, 1.25f), (0.15f, 0.9f, 1.1f), (1.1f, 0.7f, 0.8f)];

    /// <summary>Its sheets hang low enough to be squirted, and to be climbed.</summary>
    public static Prop Line(float length = 3.6f)
    {
        var post = Patterns.Wood(Palette.Sage);
        var look = new Model()
            .Solid(Block(0.07f, Height + 0.1f, 0.07f).Row(2, x: length), post)
            .Add(Block(0.05f, 0.05f, 0.5f).Row(2, x: length).At(y: Height), post)
            .Add(Block(length, 0.012f, 0.012f).At(y: Height), Palette.China)
            .Add(Block(0.015f, 0.07f, 0.03f).Row(9, x: 0.36f).At(y: Height - 0.03f), Palette.Tomato);
        // Matched to Sheets by index, so a sheet added there needs a cloth here, or the loop runs
        // off the array.
        Finish[] cloths =
        [
            Patterns.Floral(Palette.China, Palette.Berry),
            Patterns.Stripes(Palette.China, Palette.SkyBlue),
            Palette.Butter,
        ];
        // Front and back are separate surfaces, because a fold that is dark on one side is light
        // on the other: at a depth of 0.055 the front is darkened by 0.26 and the back by 0. What
        // the cat meets is a flat slab, without the folds.
        foreach (var (i, (x, width, drop)) in Sheets.Index())
            look.Add(Hanging(width, drop).At(x, Height), cloths[i], at => Shade(at.Z))
                .Add(Hanging(width, drop, isBack: true).At(x, Height), cloths[i], at => Shade(-at.Z))
                .Solid(Block(width, drop, 0.04f).At(x, Height - drop));
        return Prop.Named("Washing line").Looks(look).Fixed(SurfaceMaterial.Fabric).Climbable();

        // Of a fold, by how far it falls back.
        static Colour Shade(float depth) => Colour.White.Darker(0.13f + 0.13f * Math.Clamp(depth / FoldDepth, -1, 1));
    }

    /// <summary>Goes on the same spot as a <see cref="Line"/>, and shows from both sides.</summary>
    /// <param name="juice">Of stains that come without a water gun, as after a load.</param>
    public static Prop Stains(Colour juice)
    {
        const float Thickness = 0.003f;
        // The colour is set on a clone, so the material that CutOut returned keeps its own.
        var wet = Materials.CutOut(Sketch.Paint(nameof(Stains), 512, 512, DrawStains)).Clone();
        wet.Colour = juice;
        var look = new Model().Floating();
        foreach (var (x, width, drop) in Sheets)
        {
            // The two copies lie 3 mm to either side of the cloth; in its very plane they would
            // flicker against it.
            look.Add(Hanging(width, drop).TwoSided().At(x, Height).Row(2, z: 2 * Thickness), wet);
        }
        return Prop.Named("Juice stains").Looks(look).With(new JuiceStains());
    }

    private static Shape Hanging(float width, float drop, bool isBack = false) =>
        Sheet(
            28,
            3,
            (u, v) =>
            {
                // Running the grid the other way turns its faces round, while the folds stay where
                // they are.
                var across = isBack ? 1 - u : u;
                var fold = 0.75f * MathF.Sin(across * 13) + 0.25f * MathF.Sin(across * 29 + 1);
                // v is 1 at the line and 0 at the hem. The cloth is flat where it is pegged and
                // folds deepen downwards, up to FoldDepth, as the two waves add up to 1 at most.
                return new((across - 0.5f) * width, (v - 1) * drop, fold * (1 - v) * FoldDepth);
            }
        );

    /// <summary>For a whole sheet. White takes the colour of the juice.</summary>
    private static void DrawStains(Sketch page)
    {
        foreach (var (x, y, size) in ((float, float, float)[])[(40, 34, 15), (74, 20, 8), (19, 62, 6), (66, 58, 5)])
            page.At(x, y, splat => DrawSplat(splat, size));
    }

    /// <summary>
    /// The largest splat, of size 15 at height 34, can drip 36 down to 70, so it stays on the page;
    /// check this when you move or enlarge one.
    /// </summary>
    private static void DrawSplat(Sketch page, float size)
    {
        var (juice, wet) = (Colour.White.Darker(0.1f), Colour.White);
        for (var run = -2; run <= 2; run++)
        {
            var (x, end) = (run * size * 0.3f, size * page.Random.Range(1.1f, 2.4f));
            page.Line(x, 0, x, end, juice, size * 0.13f).Circle(x, end, size * 0.1f, juice);
        }
        for (var i = 0; i < 11; i++)
        {
            // Eleven steps of 0.5712 make a full turn. The lumps reach at least 0.55 + 0.2 = 0.75
            // of the size, so they show past the body, whose radius is 0.72.
            var (sin, cos) = MathF.SinCos(i * 0.5712f);
            var reach = size * page.Random.Range(0.55f, 0.8f);
            page.Circle(sin * reach, cos * reach, size * page.Random.Range(0.2f, 0.36f), juice);
            var flung = size * page.Random.Range(1.15f, 1.75f);
            page.Circle(sin * flung, cos * flung, size * page.Random.Range(0.05f, 0.12f), juice);
        }
        page.Circle(0, 0, size * 0.72f, juice)
            .Oval(-size * 0.28f, -size * 0.34f, size * 0.26f, size * 0.13f, wet)
            .Circle(size * 0.14f, -size * 0.44f, size * 0.06f, wet);
    }
}
