/*
 * Variants of AudioPlayerMoveableObject that differ only in the loop they name, read from the
 * inherited audio event system; a new kind of moving part needs just another override.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Mechanisms.Sounds;

public sealed class AudioPlayerBigMovingObject : AudioPlayerMoveableObject
{
    protected override SoundEvent SoundNameLoop => _audioEventSystem.MovingPlatformLoop;
}

public sealed class AudioPlayerEngineChains : AudioPlayerMoveableObject
{
    protected override SoundEvent SoundNameLoop => _audioEventSystem.RollerChainLoop;
}

public sealed class AudioPlayerSmallMovingObject : AudioPlayerMoveableObject
{
    protected override SoundEvent SoundNameLoop => _audioEventSystem.CookLoop;
}
