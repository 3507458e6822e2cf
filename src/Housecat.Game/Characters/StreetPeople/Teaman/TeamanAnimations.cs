using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.StreetPeople.Teaman;

/// <summary>The states of the tea man's animator.</summary>
public static class TeamanAnimations
{
    public static readonly int SitIdle = Animator.Hash(nameof(SitIdle));
    public static readonly int SitDrink = Animator.Hash(nameof(SitDrink));
}
