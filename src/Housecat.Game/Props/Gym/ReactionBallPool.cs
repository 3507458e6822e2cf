using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Gym;

/// <summary>Hands its balls out in turn, whether or not they are still in play.</summary>
public sealed class ReactionBallPool : Component
{
    internal ReactionBallLogic[] _balls = [];

    private int _handedOut;

    public ReactionBallLogic GetBall() => _balls[_handedOut++ % _balls.Length];

    /// <summary>Ends the play, so that the score stays the one that counted.</summary>
    public void PutAway()
    {
        foreach (var ball in _balls)
            ball.Deactivate();
    }
}
