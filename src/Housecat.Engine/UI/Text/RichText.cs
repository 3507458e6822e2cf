using System.Globalization;
using System.Text;
using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Text;

/// <summary>
/// Reads the tags <c>color=#RRGGBB[AA]</c>, <c>size=N</c>, <c>size=N%</c> and <c>sup</c>, which nest. Anything else in
/// angle brackets is ordinary text.
/// </summary>
internal sealed class RichText
{
    private const float SuperscriptScale = 0.5f;
    private const float SuperscriptRise = 0.45f;

    private readonly Stack<Colour> _colours = new();
    private readonly Stack<float> _sizes = new();
    private float _baseSize;
    private bool _isSuperscript;

    public void Parse(ReadOnlySpan<char> text, float size, bool readsTags, List<StyledCharacter> characters)
    {
        characters.Clear();
        _colours.Clear();
        _sizes.Clear();
        _baseSize = size;
        _isSuperscript = false;

        while (!text.IsEmpty)
        {
            if (readsTags && text[0] == '<' && text.IndexOf('>') is > 0 and var end && TryApply(text[1..end]))
            {
                text = text[(end + 1)..];
                continue;
            }

            Rune.DecodeFromUtf16(text, out var rune, out var length);
            text = text[length..];
            if (rune.Value is '\n' or '\t' || !Rune.IsControl(rune))
                characters.Add(Style(rune.Value));
        }
    }

    private StyledCharacter Style(int codePoint)
    {
        var size = _sizes.TryPeek(out var tagged) ? tagged : _baseSize;
        Colour? colour = _colours.Count > 0 ? _colours.Peek() : null;
        return _isSuperscript
            ? new StyledCharacter(codePoint, size * SuperscriptScale, _baseSize * SuperscriptRise, colour)
            : new StyledCharacter(codePoint, size, 0, colour);
    }

    private bool TryApply(ReadOnlySpan<char> tag)
    {
        if (tag is "sup" or "/sup")
            _isSuperscript = tag is "sup";
        else if (tag is "/color")
            _colours.TryPop(out _);
        else if (tag is "/size")
            _sizes.TryPop(out _);
        else if (tag.StartsWith("color=#"))
            return TryPushColour(tag["color=#".Length..]);
        else if (tag.StartsWith("size="))
            return TryPushSize(tag["size=".Length..]);
        else
            return false;
        return true;
    }

    private bool TryPushColour(ReadOnlySpan<char> hex)
    {
        if (!Colour.TryParseHex(hex, out var colour))
            return false;

        _colours.Push(colour);
        return true;
    }

    private bool TryPushSize(ReadOnlySpan<char> value)
    {
        var isShare = value.EndsWith('%');
        var digits = isShare ? value[..^1] : value;
        if (
            !float.TryParse(digits, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var size)
            || !float.IsFinite(size)
        )
            return false;

        _sizes.Push(isShare ? _baseSize * size / 100 : size);
        return true;
    }
}
