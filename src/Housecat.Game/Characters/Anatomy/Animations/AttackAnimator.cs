/*
 * Drives the attack clip through a motion time that it counts up itself. TriggerAttack starts the
 * count, OnFrame advances it and ends the swing past 1, and CancelAttack ends it sooner, as
 * AttackOnCatIK does when the cat escapes. Construct has to come first, since the other methods
 * work through the modules it stores.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Voices;

namespace Housecat.Game.Characters.Anatomy.Animations;

/// <summary>Plays an actor's swing by hand, so that it can be broken off at any moment.</summary>
public sealed class AttackAnimator : Behaviour
{
    /// <summary>Swings a second.</summary>
    [SetByContent]
    internal float _attackAnimationSpeed = 0.75f;

    private ActorAnimator _actorAnimator;
    private AudioPlayerCharacter _audioPlayerCharacter;
    private ActorRagdoll _ragdoll;
    private float _attackMotionTime;

    public bool IsAttacking { get; private set; }

    /// <summary>How strongly the clip wants the hand on its target just now.</summary>
    public float HitWeight => _actorAnimator.Animator.GetFloat(SharedAnimations.AttackOnCatWeight);

    public void Construct(
        ActorAnimator actorAnimator,
        AudioPlayerCharacter audioPlayerCharacter,
        ActorRagdoll ragdoll
    ) => (_actorAnimator, _audioPlayerCharacter, _ragdoll) = (actorAnimator, audioPlayerCharacter, ragdoll);

    public void TriggerAttack()
    {
        IsAttacking = true;
        // ChangeTo ignores a state that was already asked for, so in a second swing straight after
        // the first, only this reset starts the motion over.
        SetMotionTime(0);
        _audioPlayerCharacter.PlayWeaponSound(_audioPlayerCharacter.HitWooshSound, _ragdoll.Rig.HandRight);
        _actorAnimator.ChangeTo(SharedAnimations.Attack, SharedAnimatorLayers.Base, 1, ActorAnimator.UsualFade);
        Log.Info("Attack");
    }

    public void CancelAttack()
    {
        IsAttacking = false;
        SetMotionTime(0);
    }

    protected override void OnFrame()
    {
        if (!IsAttacking)
            return;
        // At 0.75 swings a second, a swing takes 1 / 0.75, about 1.33 s.
        SetMotionTime(_attackMotionTime + Time.DeltaTime * _attackAnimationSpeed);
        if (_attackMotionTime > 1)
            CancelAttack();
    }

    private void SetMotionTime(float time)
    {
        // Kept unclamped, because OnFrame waits for it to pass 1.
        _attackMotionTime = time;
        _actorAnimator.Animator.SetFloat(SharedAnimations.AttackMotionTime, Scalar.Clamp01(time));
    }
}
