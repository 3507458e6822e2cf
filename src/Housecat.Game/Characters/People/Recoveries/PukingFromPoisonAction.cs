/*
 * Plays the sickness as a sound, a short delay and then an animation on the head layer, with
 * movement and IK held off meanwhile. The particles wait for an event of that animation, so their
 * handler is attached before it starts. Completion undoes all this, even if the action was cut
 * short, and records on the blackboard that she was poisoned.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Granny;
using Housecat.Game.Props.Pranks.Mouths;

namespace Housecat.Game.Characters.People.Recoveries;

/// <summary>Brings up what she should not have eaten.</summary>
public sealed class PukingFromPoisonAction : CharacterAction
{
    // Seconds.
    internal float _soundAnimationDelay = 0.2f;

    [SetByContent]
    internal float _pukeDuration = 1f;

    internal bool idleAnimationOnBegin;
    internal int _wasPoisonedState;

    /// <summary>Null until this run has taken the permission to move away.</summary>
    private bool? _couldMove;

    /// <summary>
    /// Shows nothing yet: it only waits for the animation's event, and OnPukeParticles then does
    /// the showing.
    /// </summary>
    public void PlayPukeParticles() => Animator.OnReceivedEvent += OnPukeParticles;

    protected override void OnActionBegin()
    {
        _couldMove = null;
        if (idleAnimationOnBegin)
            Play(SharedAnimations.Idle);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Say(Voice.VomitSound);
        yield return Pause(_soundAnimationDelay);
        PlayPukeParticles();
        Play(SharedAnimations.Puke, SharedAnimatorLayers.Head);
        IK.SetGlobalWeight(0f);
        // Must be read before the next line overwrites it, as completion puts this value back.
        _couldMove = Mover.CanMove;
        Mover.CanMove = false;
        yield return Pause(_pukeDuration);
    }

    protected override void OnCompleteAction(bool success)
    {
        Animator.OnReceivedEvent -= OnPukeParticles;
        // If the action ends during the sound delay, nothing was saved and the present permission
        // is left as it is.
        Mover.CanMove = _couldMove ?? Mover.CanMove;
        // The reset goes first because it writes false to the sensor's poisoned state. Should both
        // ids name the same state, the true below has to come last.
        Module<PoisonedSensor>().ResetSensor();
        Blackboard.SetValue(_wasPoisonedState, true);
        FadeOut(SharedAnimations.Puke, SharedAnimatorLayers.Head);
        RestoreIK();
    }

    private void OnPukeParticles(string animationEvent)
    {
        if (animationEvent != GrannyAnimationEvents.OnPukeParticles)
            return;

        // Detaches at the first matching event, so that one call gives one burst.
        Animator.OnReceivedEvent -= OnPukeParticles;
        Module<ActorMouthOpener>().PlayPukeParticles();
    }
}
