/*
 * Passes enum values to the Animator by name, so a member's spelling must match a parameter there,
 * and renaming one breaks the link. DefaultAnimationTrigger fires IdleAnimation at start, and
 * again when a caller wants the resting state back.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Octopuses;

/// <summary>Drives the animator beside it, whose parameters are named after these values.</summary>
public sealed class OctopusAnimator : Behaviour
{
    public enum AnimationTrigger
    {
        None = -1,
        Vent = 0,
        Kitchen = 1,
        Fridge = 2,
        Run = 3,
        ImmediateUnfreeze = 4,
    }

    public enum AnimationBool
    {
        freezed = 0,
    }

    public enum AnimationFloat
    {
        grab = 0,
    }

    /// <summary>
    /// Unset, it is 0, which is Vent; None has to be assigned for no trigger at start.
    /// </summary>
    public AnimationTrigger IdleAnimation { get; set; }

    /// <summary>
    /// Looked up on first use, so callers need not wait for a wake step.
    /// </summary>
    private Animator Animator => field ??= Require<Animator>();

    public void SetAnimationTrigger(AnimationTrigger trigger)
    {
        if (trigger != AnimationTrigger.None)
            Animator.SetTrigger(Enum.GetName(trigger)!);
    }

    public void SetAnimationBool(AnimationBool which, bool state) => Animator.SetBool(Enum.GetName(which)!, state);

    public void SetAnimationFloat(AnimationFloat which, float value) => Animator.SetFloat(Enum.GetName(which)!, value);

    public void DefaultAnimationTrigger() => SetAnimationTrigger(IdleAnimation);

    protected override void OnStart() => DefaultAnimationTrigger();
}
