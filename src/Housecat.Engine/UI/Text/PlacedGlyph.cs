using Housecat.Engine.Graphics.Text;
using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Text;

/// <summary>A glyph in a block of text whose top-left corner is the origin.</summary>
/// <param name="Pen">Its place on the baseline, with the line flush left.</param>
/// <param name="LineWidth">The width of its line, for aligning it.</param>
internal readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Pen, float Size, Colour? Colour, float LineWidth);
