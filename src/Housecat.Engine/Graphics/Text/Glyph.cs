using SkiaSharp;

namespace Housecat.Engine.Graphics.Text;

/// <summary>One character's shape in the face that has it.</summary>
/// <param name="Advance">How far the pen moves on, in ems.</param>
internal sealed record Glyph(SKFont Face, ushort Index, float Advance);
