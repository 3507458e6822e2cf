using SkiaSharp;

namespace Housecat.Engine.Graphics.Text;

/// <summary>One character's shape in the face that has it.</summary>
/// <param name="Advance">How far the pen moves on, in ems.</param>
internal sealed record Glyph(SKFont Face, ushort Index, float Advance)
{
    /// <summary>The character, if it is one of <see cref="DrawnCharacters"/>, which no face is asked for.</summary>
    public int? Drawn { get; init; }

    /// <summary>Null or empty without ink.</summary>
    public SKPath? ToPath() => Drawn is { } character ? DrawnCharacters.Outline(character) : Face.GetGlyphPath(Index);
}
