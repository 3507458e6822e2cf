using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Markers;

namespace Housecat.Game.Cat.PawWalking;

/// <summary>The way from one paw to the other's walking parts.</summary>
public sealed class OppositePawLink : Component
{
    internal SceneObject _oppositePaw;

    public MovementLikeIceCube? Movement => _oppositePaw.Get<MovementLikeIceCube>();

    public Climb? Climb => _oppositePaw.Get<Climb>();

    public StepClimb? StepClimb => _oppositePaw.Get<StepClimb>();
}
