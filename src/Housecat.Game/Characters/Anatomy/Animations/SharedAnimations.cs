/*
 * Hashes the names once, when the type is first used, so that callers can pass the animator ready
 * integers instead of strings. Most hashes come from the field's own name, which ties each such
 * field to the spelling used in the animator.
 */
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.Anatomy.Animations;

/// <summary>The states, parameters and tags that actors have in common.</summary>
public static class SharedAnimations
{
    /// <summary>How far a fist is shaken downwards, from 0 to 1.</summary>
    public const string Stoop = nameof(Stoop);

    /// <summary>
    /// Renaming a field that is hashed through nameof changes its hash, so the animator's name
    /// would have to change with it.
    /// </summary>
    public static readonly int Idle = Animator.Hash(nameof(Idle));
    public static readonly int Knockout = Animator.Hash(nameof(Knockout));
    public static readonly int MovementSpeed = Animator.Hash(nameof(MovementSpeed));
    public static readonly int MovementState = Animator.Hash(nameof(MovementState));
    public static readonly int WaveToCat = Animator.Hash(nameof(WaveToCat));
    public static readonly int ThreatCat = Animator.Hash(nameof(ThreatCat));
    public static readonly int Chewing = Animator.Hash(nameof(Chewing));
    public static readonly int Puke = Animator.Hash(nameof(Puke));
    public static readonly int Attack = Animator.Hash(nameof(Attack));
    public static readonly int AttackMotionTime = Animator.Hash(nameof(AttackMotionTime));
    /// <summary>
    /// Spelled out because the hashed text differs from the field's name; nameof would give another
    /// hash.
    /// </summary>
    public static readonly int AttackOnCatWeight = Animator.Hash("_attackOnCatWeight");
    public static readonly int CanInHand = Animator.Hash(nameof(CanInHand));
    public static readonly int FreeForInteractionTag = Animator.Hash("FreeForInteraction");
}
