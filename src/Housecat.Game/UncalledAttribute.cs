namespace Housecat.Game;

/// <summary>
/// Nothing in this game calls or reads it, though a test may. It is there only so that its class offers all that such a
/// thing can do, so start elsewhere. <c>./dev.sh check</c> keeps the marks true.
/// </summary>
public sealed class UncalledAttribute : Attribute;
