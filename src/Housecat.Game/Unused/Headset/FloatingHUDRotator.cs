/*
 * Turns the display about the vertical axis in the late phase of the frame. AttachmentType is
 * looked at first: under CommonParent the display turns smoothly and RotationMode is not read,
 * while under World the mode picks the way of turning. The smooth modes share _targetRotation, the
 * heading being eased towards, and leave in _currentAngle the gap that FreezeOnLastAngle goes on
 * using.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Turns a floating display after the head.</summary>
public sealed class FloatingHUDRotator : Behaviour
{
    // Per second.
    private const float QuickTurn = 2f;
    private const float SlowTurn = 1f;

    public RotationMode RotationMode;
    public AttachmentType AttachmentType;

    internal Transform _target;

    /// <summary>Degrees that the head may turn away before the display follows.</summary>
    internal float _clampAngle = 30f;

    private Quaternion _targetRotation = Quaternion.Identity;
    private float _currentAngle;

    protected override void OnLateFrame()
    {
        if (AttachmentType == AttachmentType.CommonParent)
            TurnSmoothly(QuickTurn);
        else if (AttachmentType == AttachmentType.World)
            TurnInWorld();
    }

    private void TurnInWorld()
    {
        switch (RotationMode)
        {
            case RotationMode.ClampedSmooth:
                TurnSmoothly(QuickTurn);
                break;
            case RotationMode.SnappedSmooth:
                TurnSmoothly(SlowTurn);
                break;
            case RotationMode.InFrontOfTarget:
                // Stores the heading as well, so that a later smooth mode starts from it and not
                // from an old target.
                Transform.Rotation = _targetRotation = YawOfTarget();
                break;
            case RotationMode.FreezeOnLastAngle:
                // The gap is not measured in this mode, so it stays as TurnSmoothly last left it:
                // a head yaw of 90 with a gap of 20 gives 70.
                Transform.Rotation = YawOfTarget(less: _currentAngle);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(RotationMode), RotationMode, null);
        }
    }

    private void TurnSmoothly(float speed)
    {
        // Both directions are flattened first, so nodding does not count towards the gap.
        _currentAngle = Vector3.Angle(Transform.Forward.WithY(0f), _target.Forward.WithY(0f));
        // At a gap of 30 degrees the target stays, and at 31 it becomes the head's yaw. Once the
        // gap is small again, the display still eases to the last heading stored.
        if (_currentAngle > _clampAngle)
            _targetRotation = YawOfTarget();
        Transform.Rotation = Quaternion.Lerp(
            Transform.Rotation,
            _targetRotation,
            Scalar.Clamp01(Time.DeltaTime * speed)
        );
    }

    private Quaternion YawOfTarget(float less = 0f) => Quaternion.Euler(0f, _target.EulerAngles.Y - less, 0f);
}

/// <summary>How a floating display follows the head.</summary>
public enum RotationMode
{
    ClampedSmooth = 0,
    SnappedSmooth = 1,
    InFrontOfTarget = 2,
    FreezeOnLastAngle = 3,
}

/// <summary>What a floating display hangs from.</summary>
public enum AttachmentType
{
    World = 0,
    CommonParent = 1,
}
