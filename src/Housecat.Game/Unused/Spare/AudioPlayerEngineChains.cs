/*
 * Supplies the roller chain loop as the looping sound of a moveable object's audio player.
 */
using Housecat.Engine.Audio;
using Housecat.Game.Props.MovedParts;

namespace Housecat.Game.Unused.Spare;

public sealed class AudioPlayerEngineChains : AudioPlayerMoveableObject
{
    protected override SoundEvent SoundNameLoop => _audioEventSystem.RollerChainLoop;
}
