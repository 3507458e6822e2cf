/*
 * Adds small pictures to Sketch as extension methods that return the page, so they can be chained
 * with its own shapes. Flower works its sizes out from the radius; the others are written round
 * (0, 0) as if the radius were 10, and At moves them to the point and scales them by radius /
 * Drawn, so that a radius of 5 halves every coordinate. Leaf does the same with its length, and
 * starts at the point instead of being centred on it. Y grows downwards, and later shapes cover
 * earlier ones, so details such as eyes come last.
 */
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

/// <summary>
/// Small drawings that turn up everywhere. Each is centred on a point and reaches about its radius from it.
/// </summary>
public static class Motifs
{
    /// <summary>The radius at which the paths below are written.</summary>
    private const float Drawn = 10;

    /// <summary>
    /// At a radius of 10 the petals are circles of 4.4 set 5.8 out, so they reach 10.2 and overlap
    /// their neighbours. They leave a gap of 1.4 round the point, which the heart, 3 in radius and
    /// drawn last, closes. Without a colour of its own the heart is Mustard.
    /// </summary>
    public static Sketch Flower(
        this Sketch page,
        float x,
        float y,
        float radius,
        Colour petals,
        Colour? heart = null
    ) =>
        page.Around(x, y, 5, petal => petal.Circle(0, -radius * 0.58f, radius * 0.44f, petals))
            .Circle(x, y, radius * 0.3f, heart ?? Palette.Mustard);

    /// <summary>Grows from the point, upwards unless turned.</summary>
    public static Sketch Leaf(this Sketch page, float x, float y, float length, Colour colour, float turn = 0) =>
        page.At(x, y, leaf => leaf.Path("M0 0 Q-5 -5 0 -10 Q5 -5 0 0", colour), turn, length / Drawn);

    /// <summary>Of an orange, a lemon or a lime.</summary>
    public static Sketch Slice(this Sketch page, float x, float y, float radius, Colour rind) =>
        page.At(
            x,
            y,
            slice =>
                slice
                    .Circle(0, 0, 10, rind)
                    .Circle(0, 0, 8.9f, Palette.Cream)
                    .Around(0, 0, 8, piece => piece.Path("M0 -1 L-2.6 -6.6 Q0 -9.4 2.6 -6.6 Z", rind.Lighter(0.12f)))
                    .Around(0, 0, 8, shine => shine.Path("M-0.7 -4.4 L-1.3 -6.4", Palette.China.WithAlpha(0.6f), 0.6f)),
            scale: radius / Drawn
        );

    /// <summary>
    /// The darker sliver down the right side gives the berry its roundness. The seeds are strokes
    /// 0.8 long in a single path, and the ring of five leaves goes on last, to cover the top edge
    /// of the fruit.
    /// </summary>
    public static Sketch Strawberry(this Sketch page, float x, float y, float radius) =>
        page.At(
            x,
            y,
            berry =>
                berry
                    .Path("M0 10 C-7 6 -12 -4 -6 -6 Q0 -8 6 -6 C12 -4 7 6 0 10", Palette.Tomato)
                    .Path("M6 -5 C11 -3 7 5 1 9 Q6 2 6 -5", Palette.Tomato.Darker(0.15f))
                    .Path("M-4 -1 v0.8 M0 -2.4 v0.8 M4 -1 v0.8 M-2.6 3 v0.8 M2 3 v0.8 M0 6.4 v0.8", Palette.Lemon, 1)
                    .Around(0, -6, 5, leaf => leaf.Path("M0 0 Q-2.4 -2.4 0 -5 Q2.4 -2.4 0 0", Palette.Leaf)),
            scale: radius / Drawn
        );

    /// <summary>
    /// The control points lie as far out as 17, but a curve only leans towards them: the sides
    /// reach about 9, so the heart keeps within its radius.
    /// </summary>
    public static Sketch Heart(this Sketch page, float x, float y, float radius, Colour colour) =>
        page.At(x, y, heart => heart.Path("M0 9 C-17 -2 -6 -14 0 -5 C6 -14 17 -2 0 9", colour), scale: radius / Drawn);

    /// <summary>
    /// The toes mirror each other about x = 0, the inner pair 4.5 higher than the outer. The
    /// outermost edge is at 7.5 + 2.2 = 9.7, just inside the radius of 10.
    /// </summary>
    public static Sketch Paw(this Sketch page, float x, float y, float radius, Colour colour) =>
        page.At(
            x,
            y,
            paw =>
                paw.Path("M0 -1 C4 -1 9 7 4 9 Q0 7.5 -4 9 C-9 7 -4 -1 0 -1", colour)
                    .Oval(-7.5f, -1.5f, 2.2f, 2.9f, colour)
                    .Oval(-2.9f, -6, 2.3f, 3.2f, colour)
                    .Oval(2.9f, -6, 2.3f, 3.2f, colour)
                    .Oval(7.5f, -1.5f, 2.2f, 2.9f, colour),
            scale: radius / Drawn
        );

    /// <summary>
    /// It faces left, with its nose at -10 and its tail at 10. Body and tail are one outline, so
    /// there is no joint between them; the second path is only a stroke, for the gill.
    /// </summary>
    public static Sketch Fish(this Sketch page, float x, float y, float radius, Colour colour) =>
        page.At(
            x,
            y,
            fish =>
                fish.Path("M-10 0 Q-3 -9 5 -1 L10 -5 Q8 0 10 5 L5 1 Q-3 9 -10 0", colour)
                    .Path("M-4 -3 Q-2 0 -4 3", colour.Darker(), outline: 0.6f)
                    .Circle(-6.3f, -0.8f, 0.8f, Palette.Ink),
            scale: radius / Drawn
        );

    /// <summary>
    /// The ears are one shape across the head, whose lower part the oval of the face then hides, so
    /// the face has to follow them. The pale muzzle likewise comes before the nose and mouth. The
    /// whiskers reach 12 and the ears 11, so leave a fifth more room at the sides than the radius
    /// says.
    /// </summary>
    public static Sketch CatFace(this Sketch page, float x, float y, float radius, Colour fur) =>
        page.At(
            x,
            y,
            cat =>
                cat.Path("M-9 -1 L-8.5 -11 L-2 -6.5 L2 -6.5 L8.5 -11 L9 -1 Z", fur)
                    .Path("M-7.6 -4 L-7.4 -8.8 L-4 -6.2 Z M7.6 -4 L7.4 -8.8 L4 -6.2 Z", Palette.Pink)
                    .Oval(0, 0.5f, 10, 7.8f, fur)
                    .Path("M0 -7 V-4 M-2.2 -6.6 V-4.6 M2.2 -6.6 V-4.6", fur.Darker(), outline: 0.9f)
                    .Oval(0, 3.8f, 4.4f, 3.2f, Palette.China)
                    .Oval(-4.2f, -0.4f, 1.2f, 1.7f, Palette.Ink)
                    .Oval(4.2f, -0.4f, 1.2f, 1.7f, Palette.Ink)
                    .Path("M-1.3 1.6 H1.3 L0 3.2 Z", Palette.Berry)
                    .Path(
                        "M-2.4 4.2 Q-1 5.6 0 3.2 Q1 5.6 2.4 4.2 M6 2 L12 1 M6 3.6 L12 4.6 M-6 2 L-12 1 M-6 3.6 L-12 4.6",
                        Palette.Ink,
                        0.4f
                    ),
            scale: radius / Drawn
        );

    /// <summary>
    /// The box gives the flat underside at y = 4. Both circles end above that, at 2.8 and 3, so
    /// they swell only the top.
    /// </summary>
    public static Sketch Cloud(this Sketch page, float x, float y, float radius) =>
        page.At(
            x,
            y,
            cloud =>
                cloud
                    .Box(-10, -1, 20, 5, Palette.China, round: 2.5f)
                    .Circle(-3.5f, -1, 3.8f, Palette.China)
                    .Circle(2, -2, 5, Palette.China),
            scale: radius / Drawn
        );

    /// <summary>The point is the middle of its crown.</summary>
    public static Sketch Tree(this Sketch page, float x, float y, float radius, Colour leaves) =>
        page.At(
            x,
            y,
            tree =>
                tree.Path("M-1.2 0 H1.2 L2 20 H-2 Z", Palette.Walnut)
                    .Around(0, 0, 7, crown => crown.Circle(0, 6, 4.2f, leaves.Darker(0.15f)))
                    .Around(-0.8f, -1.2f, 6, crown => crown.Circle(0, 4.2f, 4.4f, leaves))
                    .Around(-2.5f, -4, 3, crown => crown.Circle(0, 1.6f, 2, leaves.Lighter(0.18f))),
            scale: radius / Drawn
        );

    /// <summary>It swims to the right.</summary>
    public static Sketch Duck(this Sketch page, float x, float y, float radius, Colour feathers) =>
        page.At(
            x,
            y,
            duck =>
                duck.Path(
                        "M-11.5 -4 Q-9 -1.5 -5.5 -1.8 Q-1 -2.2 2.4 -1.2 L8.6 -4 Q10.4 0 8.8 3.6 Q6 8 -1.5 8 Q-10.5 7.5 -11.5 -4",
                        feathers
                    )
                    .Circle(5.6f, -6, 3.9f, feathers)
                    .Path("M-8 1.4 Q-3 -1.4 3.4 1.2 Q1.6 5.6 -3 5.2 Q-6.6 4.8 -8 1.4", feathers.Darker(0.14f))
                    .Path("M-5.4 3.2 Q-3.4 4.4 -1.6 4 M-3.4 1.8 Q-1.4 3 0.8 2.6", feathers, 0.5f)
                    .Path("M8.8 -7.6 Q12 -7.4 13.4 -5.4 Q11 -3.9 8.6 -4.4 Q9.8 -6 8.8 -7.6", Palette.Orange)
                    .Path("M9.3 -5.9 Q11.2 -5.3 12.8 -5.5", Palette.Orange.Darker(0.3f), 0.35f)
                    .Circle(6.6f, -7, 0.95f, Palette.Ink)
                    .Circle(6.9f, -7.3f, 0.3f, Palette.China),
            scale: radius / Drawn
        );
}
