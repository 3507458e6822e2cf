/*
 * Chooses the sounds that the attacher and controller audio players use for their on and off
 * states. Each property reads _audioEventSystem whenever it is asked, so that field must be set
 * before the base class asks for a sound.
 */
using Housecat.Engine.Audio;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Unused.Spare;

public sealed class AudioPlayerOctopusPartAttacher : AudioPlayerAttacher
{
    /// <summary>
    /// Joining and parting share one sound here, as they do for the snow and wet attachers.
    /// </summary>
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.OctopusPartConnect;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.OctopusPartConnect;
}

public sealed class AudioPlayerSnowPartAttacher : AudioPlayerAttacher
{
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.SnowballFall;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.SnowballFall;
}

public sealed class AudioPlayerWetAttacher : AudioPlayerAttacher
{
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.FishTake;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.FishTake;
}

/// <summary>
/// Unlike the attachers, a key has separate sounds for going down and coming up.
/// </summary>
public sealed class AudioPlayerKeyboardButton : AudioPlayerPhysicController
{
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.KeyboardButtonPush;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.KeyboardButtonRelease;
}
