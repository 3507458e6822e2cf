using SkiaSharp;

namespace Housecat.Engine.Graphics.Text;

/// <summary>
/// Chinese characters that few systems have a font for, written with a round pen that goes with the default font. Add
/// what a sign needs.
/// </summary>
internal static class DrawnCharacters
{
    /// <summary>In ems.</summary>
    public const float Advance = 1f;

    // Of a hundredth of the size of a character.
    private const float Baseline = 86f;
    private const float Pen = 9f;

    /// <summary>The strokes, on a square of 100 units, with Y down.</summary>
    private static readonly Dictionary<int, string> Strokes = new()
    {
        ['得'] =
            "M30 7 L9 27 M32 29 L7 56 M21 46 V94 M46 9 H86 V41 H46 Z M46 25 H86 M39 53 H94 M35 68 H96 "
            + "M76 55 V88 Q76 95 63 94 M48 78 L56 87",
        ['分'] = "M38 8 Q32 34 6 50 M62 8 Q68 34 94 50 M24 52 H78 Q77 80 71 89 Q66 95 54 91 M47 52 Q44 80 18 94",
        ['时'] = "M10 16 H38 V78 H10 Z M10 47 H38 M47 32 H95 M77 9 V85 Q77 94 62 91 M55 49 L63 63",
        ['间'] = "M17 7 L26 17 M13 26 V94 M38 13 H88 V84 Q88 94 76 91 M35 34 H67 V77 H35 Z M35 55 H67",
        ['开'] = "M16 18 H84 M7 50 H93 M34 18 V50 Q33 78 12 93 M66 18 V93",
        ['关'] = "M32 7 L41 21 M68 7 L59 21 M17 29 H83 M7 53 H93 M50 29 V53 Q44 79 10 93 M52 56 Q61 80 92 93",
        ['打'] = "M7 29 H43 M26 8 V83 Q26 94 12 90 M7 64 L43 51 M48 18 H95 M72 18 V84 Q72 94 57 90",
    };

    public static bool Has(int character) => Strokes.ContainsKey(character);

    /// <summary>As a face would give it at <see cref="Font.FaceSize"/>.</summary>
    public static SKPath Outline(int character)
    {
        const float Scale = Font.FaceSize / 100f;
        using var strokes = SKPath.ParseSvgPathData(Strokes[character]);
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = Pen,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        var ink = pen.GetFillPath(strokes);
        ink.Transform(SKMatrix.CreateTranslation(0, -Baseline).PostConcat(SKMatrix.CreateScale(Scale, Scale)));
        return ink;
    }
}
