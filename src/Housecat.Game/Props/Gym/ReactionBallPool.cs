using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Gym;

/// <summary>Hands its balls out in turn, whether or not they are still in play.</summary>
public sealed class ReactionBallPool : Component
{
    internal ReactionBallLogic[] _balls = [];

    private int _handedOut;

    public ReactionBallLogic GetBall() => _balls[_handedOut++ % _balls.Length];
}
