using Housecat.Engine.Maths;

namespace Housecat.Engine.UI;

/// <summary>A soft copy behind letters or a card.</summary>
public readonly record struct Shadow(Colour Colour, Vector2 Offset, float Blur);
