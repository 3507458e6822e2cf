/*
 * Supplies SnowCover with snowballs out of an array, and has each one initialise itself before
 * GetSnowBall hands it over.
 */
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Snow;

public sealed class SnowballPool : RingPool<SnowBall>
{
    internal SnowBall[] snowBalls;

    protected override SnowBall[] Items => snowBalls;

    [Uncalled]
    public void BackChainToPoolPosition(SnowBall ball) => PutBack(ball);

    public SnowBall GetSnowBall()
    {
        var ball = Take();
        ball.InitializeFromPool();
        return ball;
    }
}
