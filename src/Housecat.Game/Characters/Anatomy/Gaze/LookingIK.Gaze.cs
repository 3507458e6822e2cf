/*
 * Each late frame, the looking state picks a point: one swung round the actor towards a target, or
 * one wandering ahead of the head. That point passes through a blend from _previousRawTarget, is
 * projected to a fixed distance from the head, and is then followed by _mainTarget, which the
 * solver aims at. The solver's weights ease separately from the angles to the target. The public
 * setters only change the state and the stored points; the movement happens here.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Gaze;

// Moving the solver's target and weights from frame to frame.
public sealed partial class LookingIK
{
    private const float BodyShare = 0.5f;

    /// <summary>The cosine either side of square over which the body joins in a look.</summary>
    private const float FacingBand = 0.1f;

    /// <summary>The cosine of the sharpest bend in the path that the gaze goes round early.</summary>
    private const float GentleBend = 0.3f;

    /// <summary>How far the wandering gaze rises, as a part of how far it drops.</summary>
    private const float UpwardShare = 0.1f;

    // Rates, per second.
    private const float WeightRate = 5;
    private const float GlanceRate = 6;
    private const float AlignmentRate = 6;
    private const float RetargetRate = 4;
    private const float SnapRate = 10;

    private float _bodyWeight = BodyShare;
    private float _angularDamping;
    private float _alongTarget;
    private float _eyeInterpolation;
    private float _nextIdlePointAt;
    private Vector3 _idlePoint;
    private Vector3? _smoothedIdlePoint;
    private Vector3? _lastForward;

    private IdleEyeSettings Eyes => _eyeSettings ?? regularIdleEyeSettings;
    private Transform Root => _ragdoll.Rig.MovingBody.Transform;
    private Vector3 Head => _ragdoll.Rig.Head.Position;
    private Vector3 Ahead => Root.Forward.ToXZPlane().Normalized;

    protected override void OnLateFrame()
    {
        // Without a target the blend power below jumps to 1 whatever the frame time, so a paused
        // frame would use up a blend.
        if (Time.DeltaTime == 0)
            return;

        var point = HasTarget ? SwingToTarget() : Wander();
        UpdateWeights();

        // The power is used before it grows, so a restarted blend spends one frame at the old
        // point. With a target and frames of 0.02 s it then runs 0, 0.08, 0.154; without one it is
        // 1 on the next frame.
        _currentRawTarget = Vector3.LerpClamped(_previousRawTarget, point, _interpolationPower);
        _interpolationPower = Scalar.Lerp(_interpolationPower, 1, HasTarget ? Share(RetargetRate) : 1);

        var speed = (HasTarget ? masterLookingSpeedOnTargetedLook : masterLookingSpeed) * (_mover.IsRunning ? 2 : 1);
        // Only the direction counts: a target 10 m away is still aimed at from 2 m.
        var projected = Head + (_currentRawTarget - Head).Normalized * maxProjectionDistance;
        _mainTarget.Position = Vector3.Lerp(_mainTarget.Position, projected, Share(speed));
    }

    /// <summary>
    /// The clamp makes a long frame land on the goal and not beyond it: a rate of 5 gives 0.1 at
    /// 0.02 s, and 1 at 0.5 s.
    /// </summary>
    private float Share(float rate) => Scalar.Clamp01(rate * Time.DeltaTime);

    private void UpdateWeights()
    {
        var (facing, alignment) = (1f, 1f);
        if (HasTarget)
        {
            var toTarget = (_rawLookAtPosition - Root.Position).Normalized;
            // A target square to the walking direction gives 0.5, and a cosine of 0.1 gives 1.
            facing = Scalar.InverseLerp(-FacingBand, FacingBand, Vector3.Dot(toTarget, _mover.TargetDirection));
            if (!IgnoreLookDirection)
                alignment = Vector3.Dot(Ahead, (_rawLookAtPosition - Head).ToXZPlane().Normalized);
        }

        _bodyWeight = Scalar.Lerp(_bodyWeight, BodyShare * BodyWeightMultiplier, Share(settingsInterpolationSpeed));
        _angularDamping = Scalar.Lerp(_angularDamping, facing, Share(WeightRate));
        lookAtIK.BodyWeight = _angularDamping * _bodyWeight;

        // By default a cosine of -0.6 gives 0, -0.3 gives 0.5, and 0 or more gives 1. A NaN is
        // skipped, since once blended in it would stay in _alongTarget.
        var remap = Eyes.eyeAnglesRemap;
        if (alignment.RemapClamped(remap.X, remap.Y, remap.Z, remap.W) is var strength and not float.NaN)
            _alongTarget = Scalar.Lerp(_alongTarget, strength, Share(AlignmentRate));
        LookAtWeight = Scalar.Lerp(LookAtWeight, GlobalWeight * _alongTarget, Share(WeightRate));
    }

    /// <summary>Round the actor, never through it.</summary>
    private Vector3 SwingToTarget()
    {
        // If the followed object is gone, the last known position stays the target.
        if (ActiveLookTransform is { SceneObject.IsDestroyed: false } followed)
            _rawLookAtPosition = followed.Position;
        return _lookTarget = Utilities.LerpAroundPointXZ(
            _lookTarget,
            _rawLookAtPosition + _lookOffset,
            Root.Position,
            Share(lookTargetChangeSpeed)
        );
    }

    private Vector3 Wander()
    {
        var isGlancing = CurrentLookingState == LookingState.TargetedMovingLooking;
        if (Time.Now > _nextIdlePointAt)
        {
            // By default a point holds for 1.5 to 3.5 s and lies from 0.5 m below to 0.05 m above
            // the line of sight.
            _nextIdlePointAt = Time.Now + Eyes.pointLookingDuration.RandomBetween();
            var (across, down) = (Eyes.eyeMovingRect.X, Eyes.eyeMovingRect.Y);
            _idlePoint = isGlancing
                ? Vector3.Zero
                : new Vector3(
                    Utilities.RandomBetween(-across, across),
                    Utilities.RandomBetween(-down, UpwardShare * down),
                    0
                );
        }
        if (isGlancing)
            _idlePoint = Vector3.Lerp(_idlePoint, Vector3.Zero, Share(SnapRate));

        var share = Share(isGlancing ? GlanceRate : Eyes.eyeTargetChangeSpeed);
        var direction = WantedDirection();
        // After a reset to null the direction starts at the wanted one, with no turn from an old
        // heading.
        _lastForward = direction = Vector3.Slerp(_lastForward ?? direction, direction, share);

        // _idlePoint is relative to the gaze, across and up, so it must be turned into world space
        // before it is added to the head.
        var idlePoint = Quaternion.LookRotation(direction) * _idlePoint;
        _smoothedIdlePoint = idlePoint = Vector3.Lerp(_smoothedIdlePoint ?? idlePoint, idlePoint, share);
        // FreeLookAtTarget sets this to 0, so the gaze leaves a released target slowly and follows
        // more tightly as it nears 1.
        _eyeInterpolation = Scalar.Lerp(_eyeInterpolation, 1, Share(1));
        return _eyeTarget = Vector3.Lerp(
            _eyeTarget,
            Head + direction * Eyes.distanceFromHead + idlePoint + GlobalOffset,
            _eyeInterpolation
        );
    }

    private Vector3 WantedDirection()
    {
        if (CurrentLookingState == LookingState.TargetedMovingLooking)
        {
            var glance = (_glanceTarget - Head).Normalized;
            // By default a cosine of -0.05 turns the gaze halfway to the glance. The flattened
            // glance isn't normalised again, so a steep one scores nearer 0.
            var range = Eyes.targetedMovementAngle;
            return Vector3.Slerp(
                Ahead,
                glance,
                Scalar.InverseLerp(range.X, range.Y, Vector3.Dot(Ahead, glance.ToXZPlane()))
            );
        }

        var onward = _mover.NextTargetDirection.ToXZPlane();
        return CurrentLookingState == LookingState.PathAlignedLooking && Vector3.Dot(Ahead, onward) > GentleBend
            ? Vector3.Slerp(Ahead, onward, Share(SnapRate))
            : Ahead;
    }
}
