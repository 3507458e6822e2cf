/*
 * Lends snowballs in turn from a fixed array.
 */
using Housecat.Game.Household.Pools;

namespace Housecat.Game.Household.Snow;

public sealed class SnowballPool : RingPool<SnowBall>
{
    internal SnowBall[] snowBalls;

    protected override SnowBall[] Elements => snowBalls;

    public SnowBall GetSnowBall()
    {
        var ball = Take();
        // Take comes first, so the ball is already active and parented here.
        ball.InitializeFromPool();
        return ball;
    }
}
