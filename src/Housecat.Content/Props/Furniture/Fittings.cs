using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Parts that many pieces of furniture share.</summary>
public static class Fittings
{
    /// <summary>Metres, of doors and the fronts of drawers.</summary>
    private const float Thickness = 0.022f;

    /// <summary>How far what lies flat on a board stands out from it, so that the two don't flicker.</summary>
    private const float Film = 0.001f;

    /// <summary>From the edge over the frame into a groove, and up onto the panel.</summary>
    private static readonly (float Out, float Forward)[] DoorProfile =
    [
        (0, 0),
        (0, Thickness - 0.004f),
        (-0.004f, Thickness),
        (-0.052f, Thickness),
        (-0.058f, Thickness - 0.013f),
        (-0.066f, Thickness - 0.014f),
        (-0.092f, Thickness - 0.003f),
    ];

    private static readonly (float Out, float Forward)[] DrawerProfile =
    [
        (0, 0),
        (0, Thickness - 0.01f),
        (-0.01f, Thickness - 0.007f),
        (-0.014f, Thickness),
    ];

    public static Shape TurnedLeg(float height, float radius = 0.035f)
    {
        (float Radius, float Y)[] profile =
        [
            (0.5f, 0),
            (0.68f, 0.018f),
            (0.7f, 0.034f),
            (0.52f, 0.085f),
            (0.72f, 0.3f),
            (0.88f, 0.43f),
            (0.95f, 0.495f),
            (0.97f, 0.54f),
            (0.95f, 0.58f),
            (0.87f, 0.622f),
            (0.7f, 0.668f),
            (0.64f, 0.695f),
            (0.66f, 0.715f),
            (0.78f, 0.734f),
            (1, 0.75f),
            (1, 1),
        ];
        // At its true size, since a bend that is gentle there would be a crease in a squat one.
        return Lathe(Array.ConvertAll(profile, point => (point.Radius * radius, point.Y * height)));
    }

    public static Shape BunFoot(float height = 0.08f) =>
        Lathe([(0.34f, 0), (0.53f, 0.2f), (0.58f, 0.5f), (0.5f, 0.8f), (0.34f, 1)], sides: 12).Scaled(height);

    /// <summary>A ball on a neck, which sticks out towards the viewer from the origin.</summary>
    public static Shape Knob(float radius = 0.018f)
    {
        const float Neck = 0.6f;
        var middle = new Vector3(0, 1.1f, 0);
        return Lathe([(0.5f, 0), (0.45f, 0.45f), (0.87f, 0.75f), (1, 1.15f), (0.78f, 1.66f), (0, 1.98f)], sides: 14)
            .Shaded((at, normal) => at.Y > Neck ? (at - middle).Normalized : normal)
            .Scaled(radius)
            .Facing();
    }

    /// <summary>Two rows about the origin, along the upper and the lower edge of a plate.</summary>
    public static Shape Rivets(int count, float pitch, float apart, float radius = 0.009f, int sides = 10) =>
        Dome(radius, sides).Scaled(1, 0.5f, 1).Facing().Row(count, x: pitch).Row(2, y: apart);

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
    /// <param name="knobSide">-1 for a knob on the left, 1 on the right. It hangs on the other.</param>
    public static Model PanelledDoor(float width, float height, Colour paint, int knobSide = 1)
    {
        const float Hinge = 0.055f;
        var knob = new Vector3(knobSide * (width / 2 - 0.03f), height * 0.65f, -Thickness);
        return Front(width, height, paint, DoorProfile, isUpright: true)
            .Add(Disc(0.022f, sides: 16).Facing().At(knob + Vector3.Back * Film), Patterns.PolishedBrass.Darker(0.12f))
            .Add(Knob().At(knob), Patterns.PolishedBrass)
            .Add(
                Cylinder(0.006f, Hinge, sides: 6)
                    .Row(2, y: height * 0.74f)
                    .At(-knobSide * (width / 2 + 0.003f), (height - Hinge) / 2, -Thickness + 0.003f),
                Palette.Brass
            );
    }

    /// <summary>Stands on the origin with its back at z = 0.</summary>
    public static Model DrawerFront(float width, float height, Colour paint)
    {
        var knobs = width > 0.6f ? 2 : 1;
        var model = Front(width, height, paint, DrawerProfile, isUpright: false);
        for (var i = 0; i < knobs; i++)
        {
            var knob = new Vector3((i - (knobs - 1) / 2f) * width / 2, height / 2, -Thickness);
            model
                .Add(
                    Disc(0.022f, sides: 16).Facing().At(knob + Vector3.Back * Film),
                    Patterns.PolishedBrass.Darker(0.12f)
                )
                .Add(Knob().At(knob), Patterns.PolishedBrass);
        }
        return model;
    }

    /// <summary>A framed panel on both flanks of a cupboard that stands on the origin.</summary>
    public static Model Flanks(float width, float height, float depth, Finish paint)
    {
        var (tall, deep) = (height - 0.12f, depth - 0.12f);
        return new Model()
            .Add(OnFlanks(Card(deep, tall), width / 2 + Film), paint.Lengthwise())
            .Add(
                OnFlanks(Moulding(deep, tall, [(0.004f, 0), (0, 0.008f), (-0.009f, 0.007f), (-0.018f, 0)]), width / 2),
                paint
            );
    }

    private static Shape OnFlanks(Shape panel, float x) => panel.Turned(y: -90).At(x).Paired();

    /// <summary>
    /// A board with its frame and panel cut out of one piece, before the dark slit that it leaves round itself.
    /// </summary>
    /// <param name="isUpright">The panel's grain is.</param>
    private static Model Front(
        float width,
        float height,
        Colour paint,
        (float Out, float Forward)[] profile,
        bool isUpright
    )
    {
        const float Slit = 0.005f;
        var wood = Patterns.Wood(paint);
        var (grain, laid) = (1 / wood.Repeat, wood with { Repeat = 0 });
        var (inset, raised) = profile[^1];
        var panel = new Vector2(width + 2 * inset, height + 2 * inset);
        return new Model()
            .Add(Card(width + 2 * Slit, height + 2 * Slit).At(0, height / 2, -Film), paint.Darker(0.45f))
            .Add(
                Moulding(width, height, profile).Mapped(uv => uv * grain).At(y: height / 2),
                laid,
                // Dust and shadow gather in what is cut in.
                at => Colour.White.Darker(0.42f * Scalar.InverseLerp(Thickness - 0.002f, Thickness - 0.014f, -at.Z))
            )
            .Add(
                Card(panel.X, panel.Y)
                    .Mapped(uv => isUpright ? new Vector2(uv.Y * panel.Y, uv.X * panel.X) * grain : uv * panel * grain)
                    .At(0, height / 2, -raised),
                laid
            );
    }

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
