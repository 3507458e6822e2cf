/*
 * Holds the event names that the mechanic's clips send; each string equals its constant's name, so
 * renaming a constant changes the text that listeners such as PropCue compare.
 */
namespace Housecat.Game.Characters.Mechanic;

/// <summary>The events of the mechanic's clips.</summary>
public static class MechanicAnimationEvents
{
    public const string BookOut = nameof(BookOut);
    public const string BookIn = nameof(BookIn);
    public const string BottleOut = nameof(BottleOut);
    public const string BottleIn = nameof(BottleIn);
    public const string ThrowKey = nameof(ThrowKey);
}
