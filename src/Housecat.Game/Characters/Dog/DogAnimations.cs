/*
 * Hashes the state names once, when the type is initialised, so that actions can hand Play an int
 * instead of a string.
 */
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.Dog;

/// <summary>The states of the dog's base layer.</summary>
public static class DogAnimations
{
    /// <summary>
    /// The hash comes from the field's own name, so renaming a field alters it and no longer
    /// matches the state in the animator.
    /// </summary>
    public static readonly int Idle = Animator.Hash(nameof(Idle));
    public static readonly int BeesAttack = Animator.Hash(nameof(BeesAttack));
    public static readonly int ShakingOff = Animator.Hash(nameof(ShakingOff));
    public static readonly int Sniff = Animator.Hash(nameof(Sniff));
    public static readonly int StayToSit = Animator.Hash(nameof(StayToSit));
    public static readonly int Sit = Animator.Hash(nameof(Sit));
    public static readonly int SitToStay = Animator.Hash(nameof(SitToStay));
    public static readonly int BarkStart = Animator.Hash(nameof(BarkStart));
    public static readonly int Barking = Animator.Hash(nameof(Barking));
    public static readonly int BarkStop = Animator.Hash(nameof(BarkStop));
}
