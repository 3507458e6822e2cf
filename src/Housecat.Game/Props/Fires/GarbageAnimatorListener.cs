/*
 * Plays the wood crash at the fireplace's sound centre when the animator on its own object sends
 * the one event it knows, so that the sound keeps time with the clip.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Fires;

/// <summary>Sounds the collapse of the burning heap, at the event of the animator beside it.</summary>
public sealed class GarbageAnimatorListener : Behaviour
{
    /// <summary>
    /// Must equal the value the clip sends, case included, or nothing sounds.
    /// </summary>
    public const string WoodFall = "WoodFall";

    internal Fireplace fireplace;

    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void SendAnimationEvent(string value)
    {
        if (value == WoodFall)
            _audioEventSystem.PlayOnObject(_audioEventSystem.WoodCrash, fireplace.FireSoundCenter.SceneObject);
    }

    protected override void OnWake() => Require<Animator>().OnClipEvent += SendAnimationEvent;
}
