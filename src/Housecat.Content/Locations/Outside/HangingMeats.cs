/*
 * Paints the butcher's wares as one flat picture. Goods hands Draw to Sketch.Paint, and Draw works
 * from back to front: the rail, the strings of sausages, the joints, the salamis and then the
 * parsley, so later things cover earlier ones. Links, Salami and Joint each draw their own hooks
 * and hang from Rail, while Link is the single sausage that both Links and Salami are made of.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Locations.Outside;

/// <summary>What hangs in the butcher's window, and under it the parsley that is laid along the glass.</summary>
internal static class HangingMeats
{
    /// <summary>Where the rail is, in hundredths of the picture's width.</summary>
    private const float Rail = 2.2f;

    /// <summary>
    /// At 1024 by 422 the page is 100 units wide and about 41.2 high, with y growing downwards.
    /// </summary>
    public static ImageTexture Goods => Sketch.Paint(nameof(Goods), 1024, 422, Draw);

    private static void Draw(Sketch page)
    {
        var (cured, smoked, fresh) = (Palette.OxBlood.Lighter(0.1f), Palette.Brick, Palette.Coral.Darker(0.06f));
        for (var y = 0f; y < 1; y += 0.5f)
            page.Line(0, Rail + y, 100, Rail + y, y == 0 ? Palette.Steel : Palette.Slate, 0.7f);
        foreach (var x in (float[])[7, 39, 71])
            Links(page, x, 5.2f, 21, fresh);
        foreach (var x in (float[])[18.5f, 50.5f, 94])
            Joint(page, x, smoked);
        // The remainder varies the lengths without chance: x 26 gives 13 + 2 * 3 = 19, and x 87
        // gives 13. Moving a salami can therefore change its length too.
        foreach (var x in (float[])[26, 29.6f, 58.5f, 62, 83.5f, 87])
            Salami(page, x, 13 + x % 3 * 3, cured);

        // Goes from top to bottom, so that lower leaves overlap the ones behind. The share of
        // light green is capped by i / 260, which keeps the back rows dark.
        for (var i = 0; i < 260; i++)
        {
            var (x, y) = (page.Random.Value * 100, 36.6f + i / 260f * 5);
            var green = Colour.Lerp(Palette.Forest, Palette.Leaf.Lighter(0.1f), page.Random.Value * i / 260);
            page.At(
                x,
                y,
                leaf =>
                    leaf.Around(0, 0, 5, lobe => lobe.Circle(0, -0.75f, 0.62f, green))
                        .Circle(0, 0, 0.3f, green.Darker()),
                turn: page.Random.Value * 90
            );
        }
    }

    /// <summary>
    /// An S that crosses the rail and ends 3 below it, where the goods begin. Invariant formatting
    /// matters, since a decimal comma would break the path.
    /// </summary>
    private static void Hook(Sketch page, float x) =>
        page.Path(
            FormattableString.Invariant($"M{x - 0.8f} {Rail} Q{x} {Rail - 1.6f} {x + 0.8f} {Rail} T{x} {Rail + 3}"),
            Palette.Silver,
            0.4f
        );

    /// <summary>A string of sausages, slung between two hooks.</summary>
    private static void Links(Sketch page, float x, float reach, float drop, Colour skin)
    {
        const float Length = 5.6f;
        Hook(page, x - reach);
        Hook(page, x + reach);
        // Starting with half a length puts the middle of the first sausage half a sausage down the
        // string.
        var (left, previous) = (Length / 2, new Vector2(-reach, Rail + 2.5f));
        // Walks the curve in small steps and sets a sausage each time a full Length has been
        // covered. The fourth power gives steep sides and a flat bottom, drop below the ends.
        // Sausages are 5.8 long against a Length of 5.6, so they just touch.
        for (var t = -1f; t <= 1; t += 0.01f)
        {
            var point = new Vector2(reach * t, Rail + 2.5f + drop * (1 - t * t * t * t));
            var step = point - previous;
            (left, previous) = (left - step.Length(), point);
            if (left > 0)
                continue;
            left = Length;
            // A sausage is drawn upright, so a step straight down gives 0 degrees and a step to
            // the right gives -90.
            page.At(
                x + point.X,
                point.Y,
                link => Link(link, 1.55f, 2.9f, skin),
                MathF.Atan2(-step.X, step.Y) * Scalar.RadToDeg
            );
        }
    }

    private static void Salami(Sketch page, float x, float length, Colour skin)
    {
        Hook(page, x);
        // Centred half its length below the hook's end, so its top meets the hook whatever the
        // length.
        page.At(x, Rail + 3 + length / 2, link => Link(link, 1.5f, length / 2, skin));
        for (var y = 1.5f; y < length; y += 2)
            page.Line(x - 1.4f, Rail + 3 + y, x + 1.4f, Rail + 3.5f + y, Palette.Cream.WithAlpha(0.7f), 0.22f);
    }

    private static void Joint(Sketch page, float x, Colour rind)
    {
        // Begins at the top, where it hangs, and runs 21 down, so placing or scaling it keeps it
        // on the hook.
        const string Shape = "M0 0 C2.2 1 5 6 5.2 12 C5.4 18 3 21 0 21 C-3 21 -5.4 18 -5.2 12 C-5 6 -2.2 1 0 0 Z";
        Hook(page, x);
        page.At(
            x,
            Rail + 2,
            joint =>
            {
                // The same outline three times, darker to lighter and each smaller than the last,
                // gives a dark rim and a rounded look. The strings come after, or the rind would
                // cover them.
                joint
                    .Path(Shape, rind.Darker(0.28f))
                    .At(-0.5f, -0.1f, body => body.Path(Shape, rind), scale: 0.93f)
                    .At(-1, 1, body => body.Path(Shape, rind.Lighter(0.14f)), scale: 0.7f)
                    .Oval(-2.2f, 8, 0.8f, 2.8f, Colour.White.WithAlpha(0.35f));
                // Five strings fan out from the knot, bulge sideways and draw in again to between
                // -2.4 and 2.4 at the foot.
                for (var i = -2; i <= 2; i++)
                    joint.Path(
                        FormattableString.Invariant($"M0 0.5 Q{i * 2.6f} 10 {i * 1.2f} 20.6"),
                        Palette.Cream.WithAlpha(0.8f),
                        0.24f
                    );
                for (var y = 6; y < 20; y += 4)
                    joint.Path($"M-4.6 {y} Q0 {y + 2} 4.6 {y}", Palette.Cream.WithAlpha(0.8f), 0.24f);
            }
        );
    }

    /// <summary>
    /// The sizes are half the width and half the length. Each oval is smaller, lighter and further
    /// up to the left than the one beneath, so the light seems to come from there; drawn in another
    /// order, the dark one would hide the rest.
    /// </summary>
    private static void Link(Sketch link, float wide, float half, Colour skin) =>
        link.Oval(0, 0, wide, half, skin.Darker(0.3f))
            .Oval(-wide * 0.12f, -half * 0.04f, wide * 0.84f, half * 0.93f, skin)
            .Oval(-wide * 0.25f, -half * 0.1f, wide * 0.5f, half * 0.72f, skin.Lighter(0.13f))
            .Oval(-wide * 0.42f, -half * 0.25f, wide * 0.14f, half * 0.34f, Colour.White.WithAlpha(0.5f));
}
