using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>
/// Jerks the trunk of the figure under it away from a blow, with the arms in the air, and lets them swing back.
/// </summary>
public sealed class JoltSolver : PoseSolver
{
    // Seconds.
    private const float Duration = 0.9f;
    private const float SwingTime = 0.75f;

    /// <summary>Per second.</summary>
    private const float Damping = 5;

    // Degrees, of which the damping leaves less than a half.
    private const float Lean = 50;
    private const float ArmLift = 80;

    /// <summary>It only shakes its shoulders, and keeps its forelegs on the ground.</summary>
    public bool IsFourLegged { get; init; }

    private Transform[] _spine = [];
    private Transform[] _arms = [];
    private float _struckAt = float.NegativeInfinity;
    private Vector3 _way;

    internal override SolverStage Stage => SolverStage.Body;

    /// <param name="way">In the world, of the blow. Its height doesn't matter.</param>
    public void Jolt(Vector3 way) =>
        (_struckAt, _way) = (Runtime.Time.Now, Transform.InverseTransformDirection(way).WithY(0).Normalized);

    protected override void OnWake()
    {
        _spine = FindBones(HumanBone.Spine, HumanBone.Chest);
        _arms = IsFourLegged ? [] : FindBones(HumanBone.LeftUpperArm, HumanBone.RightUpperArm);
    }

    private protected override void Solve(float weight)
    {
        var elapsed = Runtime.Time.Now - _struckAt;
        if (elapsed > Duration)
            return;

        var swing = weight * MathF.Exp(-Damping * elapsed) * MathF.Sin(MathF.Tau * elapsed / SwingTime);
        var axis = Vector3.Cross(Transform.Up, Transform.TransformDirection(_way));
        foreach (var bone in _spine)
            Turn(bone, Quaternion.AngleAxis(swing * Lean, axis), 1f / _spine.Length);
        for (var i = 0; i < _arms.Length; i++)
            Turn(
                _arms[i],
                Quaternion.AngleAxis(MathF.Max(swing, 0) * (i == 0 ? -ArmLift : ArmLift), Transform.Forward),
                1
            );
    }
}
