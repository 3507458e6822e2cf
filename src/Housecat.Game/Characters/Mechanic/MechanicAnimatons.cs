/*
 * Hashes the names of the animator states once, so that the mechanic's actions can pass plain
 * integers to Play. Where the hash comes from nameof, the field and the state must bear the same
 * name, and renaming the field alone breaks the match.
 */
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.Mechanic;

/// <summary>The states of the mechanic's animator.</summary>
public static class MechanicAnimatons
{
    public static readonly int LookAtPosters = Animator.Hash(nameof(LookAtPosters));
    public static readonly int Drink = Animator.Hash(nameof(Drink));
    public static readonly int CarPartRepaired = Animator.Hash(nameof(CarPartRepaired));
    public static readonly int CarDestroyed = Animator.Hash(nameof(CarDestroyed));
    /// <summary>
    /// The state's name differs from the field's here, so the literal is what has to match the
    /// animator.
    /// </summary>
    public static readonly int LookAtCar = Animator.Hash("BookAndCar");
    public static readonly int Throw = Animator.Hash(nameof(Throw));
    /// <summary>
    /// State names with spaces can't come from nameof, so they are spelled out.
    /// </summary>
    public static readonly int Sit = Animator.Hash("Mechanic Sit");
    public static readonly int StayToSit = Animator.Hash("Mechanic Stay To Sit");
    public static readonly int SitToStay = Animator.Hash("Mechanic Sit To Stay");
    public static readonly int Swipe = Animator.Hash(nameof(Swipe));
    public static readonly int LookAtCrate = Animator.Hash(nameof(LookAtCrate));
    public static readonly int BeatNailStart = Animator.Hash("Beat Nail Start");
    public static readonly int BeatNail = Animator.Hash("Beat Nail");
    public static readonly int BeatNailMiss = Animator.Hash("Beat Nail Miss");
    public static readonly int BeatNailEnd = Animator.Hash("Beat Nail End");
}
