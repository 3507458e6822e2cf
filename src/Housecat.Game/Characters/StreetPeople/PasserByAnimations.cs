using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.StreetPeople;

/// <summary>What all passers-by do when the street is not as quiet as they like it.</summary>
public static class PasserByAnimations
{
    /// <summary>The layer that these play on.</summary>
    public const string Fright = nameof(Fright);

    public static readonly int Recoil = Animator.Hash(nameof(Recoil));
    public static readonly int Panic = Animator.Hash(nameof(Panic));
}
