using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Engine.Animation.Gaits;

/// <summary>Builds the blend tree in which a figure stands, walks, runs and turns.</summary>
public static class GaitTree
{
    private const float GentleTurn = 0.2f;
    private const float SharpTurn = 0.8f;

    /// <summary>
    /// The part of its speed that a figure keeps in its sharpest turn, so that it can't circle its goal.
    /// </summary>
    private const float SharpTurnSpeed = 0.35f;

    /// <param name="speed">The parameter that stands at 0, walks at 0.5 and runs at 1.</param>
    /// <param name="turn">
    /// The parameter that turns left when positive, and sharpest at ±0.8; at no speed, on the spot.
    /// </param>
    /// <param name="turnRate">Degrees a second in the sharpest turn.</param>
    public static BlendTree Steered(NameHash speed, NameHash turn, Gait walk, Gait run, float turnRate = 170) =>
        BlendTree.Along(
            speed,
            (0, Turning("Turn", turn, walk.OnTheSpot(), walk.Standing(), turnRate)),
            (0.5f, Turning("Walk", turn, walk, walk, turnRate)),
            (1, Turning("Run", turn, run, run, turnRate * 1.4f))
        );

    private static BlendTree Turning(string name, NameHash turn, Gait gait, Gait straight, float turnRate)
    {
        return BlendTree.Along(
            turn,
            Bent(-SharpTurn),
            Bent(-GentleTurn),
            (0, straight.ToClip(name)),
            Bent(GentleTurn),
            Bent(SharpTurn)
        );

        (float, Motion) Bent(float amount)
        {
            var velocity = gait.Velocity * (MathF.Abs(amount) == SharpTurn ? SharpTurnSpeed : 1);
            return (
                amount,
                (gait with { TurnRate = -turnRate * amount / SharpTurn, Velocity = velocity }).ToClip(name)
            );
        }
    }
}
