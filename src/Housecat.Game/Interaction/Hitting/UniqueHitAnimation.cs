using Housecat.Engine.Scenes;

namespace Housecat.Game.Interaction.Hitting;

public enum UniqueHitAnimationType
{
    Knife = 0,
    FishFood = 1,
}

/// <summary>Marks a tool that the cat swings in a way of its own.</summary>
public abstract class UniqueHitAnimation(UniqueHitAnimationType animationType) : Component
{
    internal UniqueHitAnimationType _animationType = animationType;

    /// <summary>Without it, a swipe with this tool barely pushes things.</summary>
    internal bool physicForceOnHit;

    public UniqueHitAnimationType AnimationType => _animationType;

    public bool PhysicForceOnHit => physicForceOnHit;
}
