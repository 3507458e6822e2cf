/*
 * Picks the sounds for four kinds of control by filling in the two properties that their shared
 * base class declares, one for each state. The classes keep no state of their own: each property
 * reads its event from _audioEventSystem whenever it is asked.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Props.Controls;

public sealed class AudioPlayerBigButton : AudioPlayerPhysicController
{
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.RadioButtonPush;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.RadioButtonRelease;
}

public sealed class AudioPlayerCashMachineLever : AudioPlayerPhysicController
{
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.ToasterEnd;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.ToasterStart;
}

public sealed class AudioPlayerLever : AudioPlayerPhysicController
{
    /// <summary>
    /// Both states share one event, so on and off sound alike.
    /// </summary>
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.MoleGameButtonPush;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.MoleGameButtonPush;
}

public sealed class AudioPlayerSmallButton : AudioPlayerPhysicController
{
    protected override SoundEvent SoundNameStateOn => _audioEventSystem.MouseButtonPush;
    protected override SoundEvent SoundNameStateOff => _audioEventSystem.MouseButtonRelease;
}
