using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Text;

namespace Housecat.Engine.UI.Text;

/// <summary>
/// Breaks styled text into lines and places its glyphs. It keeps its buffers from one text to the next.
/// </summary>
internal sealed class TextLayout(Font font)
{
    private const int SpacesInTab = 4;
    private const int FirstIdeograph = 0x2E80;

    /// <summary>A line measured to fit exactly must not break over a rounding error.</summary>
    private const float WidthTolerance = 1.0001f;

    private readonly RichText _richText = new();
    private readonly List<StyledCharacter> _characters = [];
    private readonly List<PlacedGlyph> _glyphs = [];

    /// <summary>The glyphs of the text arranged last; blanks have none.</summary>
    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(_glyphs);

    /// <summary>Arranges the text and returns the size of the block.</summary>
    public Vector2 Arrange(string text, float size, float maxWidth, bool readsTags = true)
    {
        _richText.Parse(text, size, readsTags, _characters);
        _glyphs.Clear();

        var block = Vector2.Zero;
        ReadOnlySpan<StyledCharacter> rest = CollectionsMarshal.AsSpan(_characters);
        while (!rest.IsEmpty)
        {
            var length = CountFitting(rest, maxWidth * WidthTolerance);
            var line = PlaceLine(rest[..length], top: -block.Y);
            block = new Vector2(MathF.Max(block.X, line.X), block.Y + line.Y);
            rest = rest[length..];
        }

        return block;
    }

    private static bool IsBlank(int codePoint) => codePoint is ' ' or '\t' or '\n';

    private static bool MayBreakAfter(int codePoint) => IsBlank(codePoint) || codePoint is '-' or >= FirstIdeograph;

    private int CountFitting(ReadOnlySpan<StyledCharacter> characters, float maxWidth)
    {
        var width = 0f;
        var lastBreak = 0;
        for (var i = 0; i < characters.Length; i++)
        {
            var codePoint = characters[i].CodePoint;
            if (codePoint == '\n')
                return i + 1;

            width += Advance(characters[i]);
            if (width > maxWidth && i > 0 && !IsBlank(codePoint))
                return lastBreak > 0 ? lastBreak : i;
            if (MayBreakAfter(codePoint))
                lastBreak = i + 1;
        }

        return characters.Length;
    }

    private Vector2 PlaceLine(ReadOnlySpan<StyledCharacter> line, float top)
    {
        float pen = 0,
            width = 0,
            ascent = 0,
            descent = 0;
        foreach (var character in line)
        {
            pen += Advance(character);
            width = IsBlank(character.CodePoint) ? width : pen;
            ascent = MathF.Max(ascent, character.Size * Font.Ascent + character.Rise);
            descent = MathF.Max(descent, character.Size * Font.Descent);
        }

        pen = 0;
        foreach (var character in line)
        {
            if (!IsBlank(character.CodePoint))
            {
                var position = new Vector2(pen, top - ascent + character.Rise);
                _glyphs.Add(
                    new PlacedGlyph(
                        font.GetGlyph(character.CodePoint),
                        position,
                        character.Size,
                        character.Colour,
                        width
                    )
                );
            }

            pen += Advance(character);
        }

        return new Vector2(width, ascent + descent);
    }

    private float Advance(in StyledCharacter character) =>
        character.Size
        * character.CodePoint switch
        {
            '\n' => 0,
            '\t' => font.GetGlyph(' ').Advance * SpacesInTab,
            var other => font.GetGlyph(other).Advance,
        };
}
