using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Text;

/// <summary>A character with what the tags around it ask for.</summary>
/// <param name="Rise">How far it stands above the baseline.</param>
/// <param name="Colour">Null for the label's own colour.</param>
internal readonly record struct StyledCharacter(int CodePoint, float Size, float Rise, Colour? Colour);
