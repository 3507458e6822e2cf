/*
 * Drives the dog's animator from two plain fields, which are written to its direction and speed
 * parameters every frame, while LeftLeg and RightLeg fade to the leg states on request.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Unused.Authoring;

/// <summary>A bench for the dog's gaits: it works the animator beside it by hand.</summary>
public sealed class DogTestLocomotion : Behaviour
{
    internal float _side;
    internal float _movement;

    /// <summary>
    /// Looked up at first use and kept, so the frame loop doesn't search for it again.
    /// </summary>
    private Animator Animator => field ??= Require<Animator>();

    public void LeftLeg() => Animator.CrossFade(MovementAnimator.LeftLegState, ActorAnimator.UsualFade);

    public void RightLeg() => Animator.CrossFade(MovementAnimator.RightLegState, ActorAnimator.UsualFade);

    protected override void OnFrame()
    {
        Animator.SetFloat(MovementAnimator.DirectionParameter, _side);
        Animator.SetFloat(MovementAnimator.SpeedParameter, _movement);
    }
}
