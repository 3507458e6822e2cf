using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Parts that many pieces of furniture share.</summary>
public static class Fittings
{
    public static Shape TurnedLeg(float height, float radius = 0.035f)
    {
        (float Radius, float Y)[] profile =
        [
            (0.5f, 0),
            (0.72f, 0.035f),
            (0.5f, 0.08f),
            (0.83f, 0.4f),
            (0.96f, 0.54f),
            (0.92f, 0.61f),
            (0.66f, 0.68f),
            (0.65f, 0.71f),
            (1, 0.75f),
            (1, 1),
        ];
        // At its true size, since a bend that is gentle there would be a crease in a squat one.
        return Lathe(Array.ConvertAll(profile, point => (point.Radius * radius, point.Y * height)), sides: 12);
    }

    public static Shape BunFoot(float height = 0.08f) =>
        Lathe([(0.34f, 0), (0.53f, 0.2f), (0.58f, 0.5f), (0.5f, 0.8f), (0.34f, 1)], sides: 12).Scaled(height);

    /// <summary>Sticks out towards the viewer from the origin.</summary>
    public static Shape Knob(float radius = 0.018f) =>
        Lathe([(0.5f, 0), (0.42f, 0.5f), (0.95f, 0.95f), (1, 1.3f), (0.7f, 1.66f), (0, 1.82f)], sides: 12)
            .Scaled(radius)
            .Facing();

    /// <summary>A level bow that sticks out towards the viewer from the origin.</summary>
    public static Shape Handle(float length = 0.12f, float radius = 0.007f) =>
        Tube(
            [
                (-length / 2, 0, 0),
                (-length * 0.4f, 0, -radius * 4),
                (length * 0.4f, 0, -radius * 4),
                (length / 2, 0, 0),
            ],
            radius,
            steps: 1
        );

    /// <summary>Stands on the origin with its back at z = 0.</summary>
    /// <param name="knobSide">-1 for a knob on the left, 1 on the right.</param>
    public static Model PanelledDoor(float width, float height, Finish paint, int knobSide = 1) =>
        new Model()
            .Add(Box(width, height, 0.022f, round: 0.008f).At(z: -0.011f), paint)
            .Add(Card(width - 0.11f, height - 0.11f).At(0, height / 2, -0.023f), paint.Darker(0.2f))
            .Add(Box(width - 0.135f, height - 0.135f, 0.02f).At(0, 0.0675f, -0.022f), paint)
            .Add(Knob().At(knobSide * (width / 2 - 0.03f), height * 0.65f, -0.022f), Palette.Brass);

    /// <summary>Stands on the origin with its back at z = 0.</summary>
    public static Model DrawerFront(float width, float height, Finish paint) =>
        new Model()
            .Add(Box(width, height, 0.024f, round: 0.01f).At(z: -0.012f), paint)
            .Add(Knob().At(0, height / 2, -0.024f).Row(width > 0.6f ? 2 : 1, x: width / 2), Palette.Brass);

    /// <summary>A framed panel on both flanks of a cupboard that stands on the origin, flush with them.</summary>
    public static Model Flanks(float width, float height, float depth, Finish paint) =>
        new Model()
            .Add(Flank(width / 2 + 0.001f, height - 0.12f, depth - 0.12f), paint.Darker(0.2f))
            .Add(Flank(width / 2 + 0.002f, height - 0.145f, depth - 0.145f), paint);

    private static Shape Flank(float x, float height, float depth) => Card(depth, height).Turned(y: -90).At(x).Paired();

    /// <summary>A lace mat that lies on the origin.</summary>
    public static Model Doily(float radius = 0.14f) =>
        new Model().Add(
            Patch(radius * 2, radius * 2).At(y: 0.0015f),
            Materials.CutOut(Sketch.Paint(nameof(Doily), 384, 384, DrawLace))
        );

    private static void DrawLace(Sketch page)
    {
        var (thread, shade) = (Palette.China, Palette.China.Darker(0.13f));
        page.Circle(50, 50, 40, thread)
            .Around(50, 50, 20, scallop => scallop.Circle(0, -41, 7.6f, thread))
            .Around(50, 50, 20, scallop => scallop.Circle(0, -41.5f, 5, shade, outline: 0.7f));
        // Holes show what lies under it.
        page.Cut(holes =>
            holes
                .Around(50, 50, 20, hole => hole.Circle(0, -42, 2.2f, Colour.White))
                .Around(50, 50, 40, hole => hole.Oval(0, -31.5f, 1.2f, 2.6f, Colour.White))
                .Around(50, 50, 10, hole => hole.Path("M0 -25.5 Q4 -19 0 -13.5 Q-4 -19 0 -25.5 Z", Colour.White))
        );
        page.Circle(50, 50, 35.5f, shade, outline: 0.8f)
            .Circle(50, 50, 27.6f, shade, outline: 0.8f)
            .Around(50, 50, 10, petal => petal.Path("M0 -26.6 Q5.2 -19 0 -12.4 Q-5.2 -19 0 -26.6 Z", shade, 0.7f))
            .Circle(50, 50, 8, shade, outline: 0.8f)
            .Around(50, 50, 8, petal => petal.Oval(0, -4, 1.3f, 2.6f, shade, outline: 0.6f))
            .Scatter(700, 1, stitch => stitch.Line(-0.5f, 0, 0.5f, 0, shade.WithAlpha(0.35f), 0.25f));
    }
}
