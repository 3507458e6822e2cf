/*
 * Hashes the state names once for the smoker's actions to play. Each hash is taken from the
 * field's own name, so renaming a field makes it stand for another state.
 */
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.StreetPeople.Smoker;

/// <summary>The states of the smoker's animator.</summary>
public static class SmokerAnimations
{
    public static readonly int Idle = Animator.Hash(nameof(Idle));
    public static readonly int ShakeOff = Animator.Hash(nameof(ShakeOff));
    public static readonly int Smoke = Animator.Hash(nameof(Smoke));
    public static readonly int LookAround = Animator.Hash(nameof(LookAround));
}
