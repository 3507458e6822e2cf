/*
 * Holds event names equal to their own identifiers, so renaming a constant changes its string.
 */
namespace Housecat.Game.Characters.Granny;

/// <summary>The events of Granny's clips.</summary>
public static class GrannyAnimationEvents
{
    public const string OnRemoteButtonPressed = nameof(OnRemoteButtonPressed);
    public const string OnPukeParticles = nameof(OnPukeParticles);
}
