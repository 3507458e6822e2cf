/*
 * Picks the pair of sounds for each kind of lock, while the base class listens to the lock and
 * plays them at the key: the first as it is seated, the second as it is released. The sounds are
 * looked up afresh at each event, so the injected audio system is not needed before then.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Props.Attachers;

public sealed class AudioPlayerElectroPlugAttacher : AudioPlayerAttacher
{
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.MoleGameButtonPush;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.MoleGameButtonRelease;
}

public sealed class AudioPlayerKeyAttacher : AudioPlayerAttacher
{
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.RadioButtonPush;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.RadioButtonRelease;
}

public sealed class AudioPlayerKitchenApplianceAttacher : AudioPlayerAttacher
{
    /// <summary>
    /// Going in and coming out sound the same here.
    /// </summary>
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.ChiefKnifeAttach;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.ChiefKnifeAttach;
}

public sealed class AudioPlayerOctopusCashAttacher : AudioPlayerAttacher
{
    /// <summary>
    /// The same pair as AudioPlayerKeyAttacher, so a change to either sound event is heard at both.
    /// </summary>
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.RadioButtonPush;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.RadioButtonRelease;
}

public sealed class AudioPlayerPuzzleAttacher : AudioPlayerAttacher
{
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.GasButtonPush;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.GasButtonRelease;
}

public sealed class AudioPlayerWheelAttacher : AudioPlayerAttacher
{
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.TireInflatorAttachWheel;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.MicrowaveDoorButtonRelease;
}
