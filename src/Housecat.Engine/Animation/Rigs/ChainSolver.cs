using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>Brings the tip of a chain of any length to a target, by cyclic coordinate descent.</summary>
public sealed class ChainSolver : PoseSolver
{
    private const int MostRounds = 24;

    /// <summary>Metres.</summary>
    private const float Tolerance = 0.002f;

    /// <summary>From the root to the tip, such as shoulder, elbow, hand and the end of what it holds.</summary>
    public Transform[] Bones { get; set; } = [];
    public Transform? Target { get; set; }

    /// <summary>Whether the tip also takes on the target's turn.</summary>
    public bool IsTipTurned { get; set; }

    internal override SolverStage Stage => SolverStage.Chains;

    private protected override void Solve(float weight)
    {
        if (Target is null || Bones.Length < 2)
            return;
        var tip = Bones[^1];
        var goal = Vector3.Lerp(tip.Position, Target.Position, weight);
        for (var round = 0; round < MostRounds && Vector3.Distance(tip.Position, goal) > Tolerance; round++)
        {
            // Root first: the whole arm swings before the wrist curls.
            foreach (var bone in Bones.AsSpan(..^1))
                Turn(bone, Quaternion.FromTo(tip.Position - bone.Position, goal - bone.Position), 1);
        }

        if (IsTipTurned)
            Turn(tip, Target.Rotation * Quaternion.Inverse(tip.Rotation), weight);
    }
}
