using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>Carries its object along with another as if it were that one's child, but unscaled.</summary>
public sealed class ParentConstraint : PoseSolver
{
    public Transform? Source { get; set; }

    /// <summary>Metres along the source's axes.</summary>
    public Vector3 PositionOffset { get; set; }

    /// <summary>Euler degrees.</summary>
    public Vector3 RotationOffset { get; set; }

    internal override SolverStage Stage => SolverStage.Attachments;

    private protected override bool ObeysRig => false;

    private protected override void Solve(float weight)
    {
        if (Source is not { SceneObject.IsDestroyed: false })
            return;
        Transform.SetPose(
            Vector3.Lerp(Transform.Position, Source.Position + Source.Rotation * PositionOffset, weight),
            Quaternion.SlerpClamped(Transform.Rotation, Source.Rotation * Quaternion.Euler(RotationOffset), weight)
        );
    }
}
