using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>
/// Bends an arm or a leg so that its end meets a target. It runs before the late hooks, so they see where the paw is.
/// </summary>
public sealed class TwoBoneConstraint : PoseSolver
{
    public Transform? Upper { get; set; }
    public Transform? Lower { get; set; }
    public Transform? Tip { get; set; }
    public Transform? Target { get; set; }

    /// <summary>A point that the middle joint turns towards; without one it stays on its animated side.</summary>
    public Transform? Hint { get; set; }

    /// <summary>Where the middle joint goes when the limb is straight, in the upper bone's space.</summary>
    public Vector3 Bend { get; set; } = Vector3.Back;

    public float PositionWeight { get; set; } = 1;
    public float RotationWeight { get; set; } = 1;

    /// <summary>Stretches or shortens both bones.</summary>
    public float LengthMultiplier { get; set; } = 1;

    /// <summary>The bones keep their length, and the upper one comes along instead, as a shoulder does.</summary>
    public bool IsRigid { get; set; }

    internal override SolverStage Stage => SolverStage.WithClips;

    private protected override void Solve(float weight)
    {
        if (Upper is null || Lower is null || Tip is null || Target is not { SceneObject.IsDestroyed: false })
            return;
        var limb = Borrow(new LimbChain(Upper, Lower, Tip, Bend));
        var (position, rotation) = (Target.Position, Target.Rotation);
        var stretch = Scalar.Lerp(1, MathF.Max(LengthMultiplier, 0), weight);
        if (IsRigid)
            Upper.Position = Vector3.MoveTowards(Upper.Position, position, limb.Length * (stretch - 1));
        else
        {
            Lower.LocalPosition *= stretch;
            Tip.LocalPosition *= stretch;
        }
        limb.Reach(position, PositionWeight * weight, rotation, RotationWeight * weight);
        if (Hint is not null)
            SwivelTowards(limb, Hint.Position, weight);
    }

    private static void SwivelTowards(LimbChain limb, Vector3 hint, float weight)
    {
        var (root, endRotation) = (limb.Upper.Position, limb.End.Rotation);
        var axis = limb.End.Position - root;
        var degrees = Vector3.SignedAngle(
            Vector3.ProjectOnPlane(limb.Lower.Position - root, axis),
            Vector3.ProjectOnPlane(hint - root, axis),
            axis
        );
        limb.Upper.Rotation = Quaternion.AngleAxis(degrees * weight, axis) * limb.Upper.Rotation;
        limb.End.Rotation = endRotation;
    }
}
