using Housecat.Engine.Maths;

namespace Housecat.Engine.UI;

/// <summary>A line around letters, up to an eighth of an em wide, or just inside the edge of a card.</summary>
public readonly record struct Outline(Colour Colour, float Width);
