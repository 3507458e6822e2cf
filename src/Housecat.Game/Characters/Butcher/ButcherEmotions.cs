using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.Butcher;

/// <summary>The states that only the butcher's face has.</summary>
public static class ButcherEmotions
{
    public static readonly int Sweeting = Animator.Hash(nameof(Sweeting));
}
