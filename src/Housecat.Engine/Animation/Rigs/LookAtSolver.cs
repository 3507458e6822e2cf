using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>
/// Turns the spine, the head and the eyes of the figure under it towards a target. They all look along +Z.
/// </summary>
public sealed class LookAtSolver : PoseSolver
{
    /// <summary>
    /// Degrees short of straight behind over which the look lets go, so the head never snaps between shoulders.
    /// </summary>
    private const float BlindAngle = 40;

    /// <summary>People turn at the waist more readily than they bow.</summary>
    private const float SpinePitchShare = 0.4f;

    private Transform[] _spine = [];
    private Transform[] _head = [];
    private Transform[] _eyes = [];

    public Transform? Target { get; set; }
    public float BodyWeight { get; set; } = 0.3f;
    public float HeadWeight { get; set; } = 0.9f;
    public float EyesWeight { get; set; } = 1;

    /// <summary>The furthest that each part turns, in degrees.</summary>
    public float BodyLimit { get; set; } = 60;
    public float HeadLimit { get; set; } = 60;
    public float EyesLimit { get; set; } = 30;

    internal override SolverStage Stage => SolverStage.Head;

    protected override void OnWake()
    {
        _spine = FindBones(HumanBone.Spine, HumanBone.Chest);
        _head = FindBones(HumanBone.Neck, HumanBone.Head);
        _eyes = FindBones(HumanBone.LeftEye, HumanBone.RightEye);
    }

    private protected override void Solve(float weight)
    {
        if (Target is null || _head.Length == 0)
            return;
        var (target, head) = (Target.Position, _head[^1]);
        weight *= Scalar.InverseLerp(180, 180 - BlindAngle, MathF.Abs(Bearing(target - head.Position).Y));

        Aim(_spine, head, target, BodyLimit, weight * BodyWeight, SpinePitchShare);
        Aim(_head, head, target, HeadLimit, weight * HeadWeight, 1);
        for (var i = 0; i < _eyes.Length; i++)
            Aim(_eyes.AsSpan(i, 1), _eyes[i], target, EyesLimit, weight * EyesWeight, 1);
    }

    /// <summary>
    /// Shares among the bones the yaw and pitch that point the viewer at the target, so that nothing rolls.
    /// </summary>
    private void Aim(
        ReadOnlySpan<Transform> bones,
        Transform viewer,
        Vector3 target,
        float limit,
        float weight,
        float pitchShare
    )
    {
        var (from, to) = (Bearing(viewer.Forward), Bearing(target - viewer.Position));
        var wanted = Vector2.ClampMagnitude(
            new Vector2((to.X - from.X) * pitchShare, Scalar.DeltaAngle(from.Y, to.Y)),
            limit
        );
        var each = wanted * Scalar.Clamp01(weight) / bones.Length;
        foreach (var bone in bones)
        {
            var pitch = Quaternion.AngleAxis(each.X, Vector3.Cross(Transform.Up, viewer.Forward));
            Turn(bone, Quaternion.AngleAxis(each.Y, Transform.Up) * pitch, 1);
        }
    }

    /// <summary>Degrees down and to the right of where the figure faces.</summary>
    private Vector2 Bearing(Vector3 direction)
    {
        var local = Transform.InverseTransformDirection(direction);
        return new Vector2(MathF.Atan2(-local.Y, local.XZ.Length()), MathF.Atan2(local.X, local.Z)) * Scalar.RadToDeg;
    }
}
