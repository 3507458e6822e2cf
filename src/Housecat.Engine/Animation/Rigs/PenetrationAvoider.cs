using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>
/// Draws back a hand of the figure under it that would go into a wall or a table. Things that can move are left to be
/// pushed.
/// </summary>
public sealed class PenetrationAvoider : PoseSolver
{
    private readonly List<RaycastHit> _hits = new(8);
    private LimbChain[] _arms = [];

    public LayerMask Obstacles { get; set; } = LayerMask.All;

    /// <summary>Metres kept between the wrist and the obstacle.</summary>
    public float Clearance { get; set; } = 0.08f;

    internal override SolverStage Stage => SolverStage.Obstacles;

    protected override void OnWake() =>
        _arms = [
            .. new[] { LimbGoal.LeftHand, LimbGoal.RightHand }
                .Select(hand => LimbChain.Find(SceneObject, Limb.Of(hand)))
                .OfType<LimbChain>(),
        ];

    private protected override void Solve(float weight)
    {
        foreach (var arm in _arms)
        {
            var (shoulder, hand) = (arm.Upper.Position, arm.End.Position);
            var (direction, reach) = ((hand - shoulder).Normalized, Vector3.Distance(shoulder, hand));
            var free = reach;
            Physics.RaycastAll(shoulder, direction, _hits, reach + Clearance, Obstacles, QueryTriggers.Ignore);
            foreach (var hit in _hits)
            {
                if (hit.Body is null)
                    free = MathF.Min(free, MathF.Max(hit.Distance - Clearance, Clearance));
            }
            if (free < reach)
                Borrow(arm).Reach(Vector3.Lerp(hand, shoulder + direction * free, weight));
        }
    }
}
