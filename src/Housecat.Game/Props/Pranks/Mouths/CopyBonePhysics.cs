/*
 * Makes a physical joint follow an animated bone and then copies the joint's real pose back onto
 * that bone. Each Mix reads the bone's animated rotation, turns its change since OnWake into three
 * drive targets, and ends with UpdateTransform. Because Mix overwrites the bone it reads, it has
 * to run after the animator has posed it. The animator's update mode therefore picks the caller:
 * OnLateFrame for frames, or the routine from OnStart for physics steps.
 */
using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Pranks.Mouths;

/// <summary>
/// Drives a jointed body towards an animated bone, and shows the result on that bone, so that knocks move it.
/// </summary>
public sealed class CopyBonePhysics : Behaviour
{
    /// <summary>Degrees added to the opening.</summary>
    public float DriveXTarget;

    internal Animator _animator;
    internal Transform _animBone;
    internal Transform _animBoneParent;
    internal Transform _physBone;
    internal Transform _physBoneParent;
    internal ArticulationBody _articulationBody;

    private Quaternion _animBoneInitRotation;

    [Uncalled]
    public Transform AnimBone => _animBone;
    public ArticulationBody ArticulationBody => _articulationBody;

    /// <summary>Euler degrees added to what is shown.</summary>
    public Vector3 RotationOffset { get; set; }

    public Vector3 Scale { get; set; } = Vector3.One;

    private Quaternion AnimatedRotation => _animBoneParent.Rotation.Inverted * _animBone.Rotation;

    /// <summary>
    /// Brings each angle into the half turn either side of zero, so that 350 becomes -10 and the
    /// drive takes the short way round.
    /// </summary>
    public static Vector3 ConvertTo180(Vector3 angles) =>
        new(Scalar.DeltaAngle(0, angles.X), Scalar.DeltaAngle(0, angles.Y), Scalar.DeltaAngle(0, angles.Z));

    public void SetJointType(ArticulationJointType type) => _articulationBody.JointType = type;

    public void SetDriveTarget(Axis drive, float value) => _articulationBody.SetDriveTarget(drive, value);

    public void Mix()
    {
        // Measured from the pose at waking: an unmoved bone gives 0 on each axis, and with
        // DriveXTarget at 20 the X drive then aims at 20.
        var angles = ConvertTo180((AnimatedRotation * _animBoneInitRotation.Inverted).EulerAngles);
        SetDriveTarget(Axis.X, angles.X + DriveXTarget);
        SetDriveTarget(Axis.Y, angles.Y);
        SetDriveTarget(Axis.Z, angles.Z);
        UpdateTransform();
    }

    public void UpdateTransform()
    {
        // The joint's pose is taken relative to its own parent and replayed under the animated
        // parent, so the two sets of bones need not be in the same place.
        _animBone.SetPose(
            _animBoneParent.TransformPoint(_physBoneParent.InverseTransformPoint(_physBone.Position)),
            _animBoneParent.Rotation
                * _physBoneParent.Rotation.Inverted
                * _physBone.Rotation
                * Quaternion.Euler(RotationOffset)
        );
        _animBone.LocalScale = Scale;
    }

    /// <summary>
    /// This is the zero of the drive angles, so the bone must wake in the pose that matches the
    /// joint's rest.
    /// </summary>
    protected override void OnWake() => _animBoneInitRotation = AnimatedRotation;

    protected override void OnStart() => StartRoutine(MixAfterEachStep());

    protected override void OnLateFrame()
    {
        if (_animator.UpdateMode == AnimationUpdate.Frame)
            Mix();
    }

    private IEnumerator<Wait> MixAfterEachStep()
    {
        // Ends once the mode is no longer PhysicsStep, which keeps Mix from running twice for an
        // animator updated by frame.
        while (_animator.UpdateMode == AnimationUpdate.PhysicsStep)
        {
            yield return Wait.PhysicsStep;
            Mix();
        }
    }
}
