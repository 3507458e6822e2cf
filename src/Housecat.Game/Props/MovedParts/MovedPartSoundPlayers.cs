/*
 * Supplies the loops that AudioPlayerMoveableObject plays, looked up in the injected audio system
 * each time a movement starts.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Props.MovedParts;

public sealed class AudioPlayerBigMovingObject : AudioPlayerMoveableObject
{
    protected override SoundEvent SoundNameLoop => _audioEventSystem.MovingPlatformLoop;
}

public sealed class AudioPlayerSmallMovingObject : AudioPlayerMoveableObject
{
    protected override SoundEvent SoundNameLoop => _audioEventSystem.CookLoop;
}
