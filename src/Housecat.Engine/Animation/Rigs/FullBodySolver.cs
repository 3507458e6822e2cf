/*
 * Works out where each weighted hand should go, bends the spine until the arms can reach, then
 * bends the arms themselves. Solve fixes both destinations first, because leaning carries the
 * hands along and would shift a point blended from their animated positions. It then alternates
 * the two hands over several rounds, since each lean moves the other shoulder too, and places the
 * hands only once the spine is done.
 */
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>
/// Puts the hands of the figure under it on their effectors, leaning the spine for what an arm alone can't reach.
/// </summary>
public sealed class FullBodySolver : PoseSolver
{
    private const int LeanRounds = 4;

    /// <summary>The part of its length at which an arm starts to pull the body.</summary>
    private const float ComfortableReach = 0.96f;

    private Transform[] _spine = [];
    private LimbChain? _leftArm;
    private LimbChain? _rightArm;

    public IkGoal LeftHand { get; } = new();
    public IkGoal RightHand { get; } = new();

    /// <summary>The furthest that a hand bends each spine bone, in degrees.</summary>
    public float LeanLimit { get; set; } = 32;

    internal override SolverStage Stage => SolverStage.Body;

    protected override void OnWake()
    {
        _spine = FindBones(HumanBone.Spine, HumanBone.Chest);
        _leftArm = LimbChain.Find(SceneObject, Limb.Of(LimbGoal.LeftHand));
        _rightArm = LimbChain.Find(SceneObject, Limb.Of(LimbGoal.RightHand));
    }

    private protected override void Solve(float weight)
    {
        var left = Destination(_leftArm, LeftHand, weight);
        var right = Destination(_rightArm, RightHand, weight);
        for (var round = 0; round < LeanRounds; round++)
        {
            Lean(left);
            Lean(right);
        }
        Place(left, LeftHand, weight);
        Place(right, RightHand, weight);
    }

    /// <summary>
    /// Null when the arm's bones are missing or both weights are zero. With only a rotation weight,
    /// the point is the animated position, so the hand stays there while the other one leans the
    /// body.
    /// </summary>
    private static (LimbChain Arm, Vector3 Point)? Destination(LimbChain? limb, IkGoal goal, float weight) =>
        limb is { } arm && (goal.PositionWeight > 0 || goal.RotationWeight > 0)
            ? (arm, Vector3.LerpClamped(arm.End.Position, goal.Position, goal.PositionWeight * weight))
            : null;

    private void Lean((LimbChain Arm, Vector3 Point)? destination)
    {
        if (destination is not var (arm, point))
            return;
        foreach (var bone in _spine)
        {
            var shoulder = arm.Upper.Position;
            // An arm that the animation already stretches further sets its own threshold. For a
            // bent arm 0.6 long it is 0.576, so a point 0.7 away leaves a shortfall of 0.124.
            var comfortable = MathF.Max(arm.Length * ComfortableReach, Vector3.Distance(shoulder, arm.End.Position));
            var shortfall = Vector3.Distance(shoulder, point) - comfortable;
            if (shortfall <= 0)
                return;
            var pulled = Vector3.MoveTowards(shoulder, point, shortfall);
            var turn = Quaternion.FromTo(shoulder - bone.Position, pulled - bone.Position);
            // One hand turns a bone by at most 32 / 4 = 8 degrees a round.
            Turn(bone, Quaternion.RotateTowards(Quaternion.Identity, turn, LeanLimit / LeanRounds), 1);
        }
    }

    private void Place((LimbChain Arm, Vector3 Point)? destination, IkGoal goal, float weight)
    {
        if (destination is not var (arm, point))
            return;
        Borrow(arm).Reach(point);
        // Set after the reach, which turns the hand along with the arm.
        arm.End.Rotation = Quaternion.SlerpClamped(arm.End.Rotation, goal.Rotation, goal.RotationWeight * weight);
    }
}
