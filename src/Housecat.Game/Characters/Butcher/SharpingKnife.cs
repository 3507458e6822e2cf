/*
 * Runs the knife chore in two clips, a long sharpening and a short finish. Prepare shows both
 * props and subscribes to the animator's events; TidyUp reverses this. The strokes are heard
 * through OnReceiveAnimatorEvent, not through Work, and the two share _audibleFrom, the time
 * before which strokes are silent.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Sound;

namespace Housecat.Game.Characters.Butcher;

/// <summary>Strops his knife on the steel, groaning, and admires the edge.</summary>
public sealed class SharpingKnife : AbsorbingChore
{
    internal int sharpingKnifeState;
    internal int sharpedKnifeState;

    // Seconds.
    internal float _duration;
    internal float _completeDuration;
    internal float delayToPlaySound = 1.5f;

    /// <summary>He faces along its forward axis.</summary>
    internal Transform _direction;

    private AudioEventSystem _audioEventSystem;
    private float _audibleFrom;

    protected override int DoingState => sharpingKnifeState;
    protected override int DoneState => sharpedKnifeState;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void Prepare()
    {
        base.Prepare();
        Module<KnifeWeapon>().Show();
        Module<KnifeSharperWeapon>().Show();
        Animator.OnReceivedEvent += OnReceiveAnimatorEvent;
        // Counted from here, so the turn uses some of it up: with the default 1.5, a turn of 1
        // second leaves half a second of silent strokes.
        _audibleFrom = Time.Now + delayToPlaySound;
    }

    protected override IEnumerator<Wait> Work()
    {
        yield return TurnAlong(_direction.Forward);
        Play(ButcherAnimations.SharpingKnife);
        yield return Pause(_duration);

        // No time reaches infinity, so strokes are mute from here on and do not sound over the
        // finishing line.
        _audibleFrom = float.PositiveInfinity;
        Play(ButcherAnimations.SharpingKnifeComplete);
        Say(Voice.FourthActionSound);
        yield return Pause(_completeDuration);
    }

    protected override void TidyUp()
    {
        // Without this the handler would go on answering knife events after the chore, and a
        // second run would subscribe it twice.
        Animator.OnReceivedEvent -= OnReceiveAnimatorEvent;
        Module<KnifeWeapon>().Hide();
        Module<KnifeSharperWeapon>().Hide();
        base.TidyUp();
    }

    private void OnReceiveAnimatorEvent(string animationEvent)
    {
        if (animationEvent != ButcherAnimationEvents.OnKnifeSharped || Time.Now < _audibleFrom)
            return;

        // One stroke makes two sounds: his groan, and the blade's at his right hand.
        Say(Voice.SeventhActionSound);
        _audioEventSystem.PlayOnObject(Voice.ThirdActionSound, Ragdoll.Rig.HandRight.SceneObject);
    }
}
