using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>The way from one paw to the other's walking parts.</summary>
public sealed class OppositePawLink : Component
{
    internal SceneObject _oppositePaw;

    public MovementLikeIceCube? Movement => _oppositePaw.Get<MovementLikeIceCube>();

    public Climb? Climb => _oppositePaw.Get<Climb>();

    public StepClimb? StepClimb => _oppositePaw.Get<StepClimb>();
}
