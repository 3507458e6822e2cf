using Housecat.Engine.Maths;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>One leg of a <see cref="FootPlanter"/>.</summary>
public sealed class PlantedFoot
{
    /// <summary>In leg lengths: how far the animation may stray from a glued foot, at a range of one.</summary>
    private const float RangeUnit = 0.2f;

    /// <summary>In leg lengths: how near the floor the animation must bring a foot to plant it.</summary>
    private const float ContactHeight = 0.012f;
    private const float StepHeight = 0.07f;

    /// <summary>Seconds in which a lifted foot rejoins the animation, at a fade speed of one.</summary>
    private const float ReleaseTime = 0.08f;

    /// <summary>Per second, at a drag of one.</summary>
    private const float DragRate = 4;

    private readonly FootPlanter _planter;
    private readonly float _restHeight;
    private readonly float _length;
    private Vector3 _anchor;
    private float _anchorYaw;
    private Vector3 _offset;
    private float _yawOffset;
    private float _step;

    internal PlantedFoot(FootPlanter planter, LimbChain limb)
    {
        (_planter, Limb, _length, GlueDrag) = (planter, limb, limb.Length, planter.GlueDrag);
        _restHeight = HeightOf(limb.End.Position);
    }

    /// <summary>Multiplies the planter's glue range for this leg.</summary>
    public float GlueRangeMultiplier { get; set; } = 1;

    /// <summary>0 holds the foot still; 1 lets it slide after the animation.</summary>
    public float GlueDrag { get; set; }
    public bool IsGlued { get; private set; }

    internal LimbChain Limb { get; }
    internal bool IsStepping { get; private set; }

    internal void Release() => (IsGlued, IsStepping, _offset, _yawOffset) = (false, false, default, 0);

    internal void Solve(float weight, float seconds, bool mayGlue, bool mayStep)
    {
        var (animated, rotation) = (Limb.End.Position, Limb.End.Rotation);
        var across = rotation * Vector3.Right;
        var yaw = MathF.Atan2(-across.Z, across.X) * Scalar.RadToDeg;
        var isDown = mayGlue && HeightOf(animated) < _restHeight + ContactHeight * _length;

        if (!isDown)
            Rejoin(seconds);
        else if (IsStepping)
            Step(seconds, animated, yaw);
        else
            Hold(seconds, animated, yaw, mayStep);

        var left = IsStepping ? 1 - Scalar.SmoothStep(0, 1, _step) : 1;
        var yawLeft = IsStepping ? 1 - _planter.FootYawCurve.Evaluate(_step) : 1;
        var lift = IsStepping ? MathF.Sin(_step * MathF.PI) * StepHeight * _length : 0;
        // Blended joint angles can dip a foot into the floor.
        lift += mayGlue ? MathF.Max(_restHeight - HeightOf(animated), 0) : 0;
        var turned = Scalar.Clamp(_yawOffset * yawLeft, -_planter.FootYawLimit, _planter.FootYawLimit);
        Limb.Reach(
            WithinStretch(animated + _offset * left + Vector3.Up * lift, animated),
            weight,
            Quaternion.AngleAxis(turned, Vector3.Up) * rotation,
            weight
        );
    }

    private void Hold(float seconds, Vector3 animated, float yaw, bool mayStep)
    {
        if (!IsGlued)
            (IsGlued, _anchor, _anchorYaw) = (true, animated + _offset, yaw + _yawOffset);
        var drag = GlueDrag * DragRate * seconds;
        _anchor = Vector3.LerpClamped(_anchor, animated, drag);
        _anchorYaw = Scalar.LerpAngle(_anchorYaw, yaw, drag);
        (_offset, _yawOffset) = ((_anchor - animated).WithY(0), Scalar.DeltaAngle(yaw, _anchorYaw));

        var strain = _offset.Length() / (_planter.GlueRange * GlueRangeMultiplier * RangeUnit * _length);
        if (_offset.Length() > _length)
            Release(); // The figure was teleported.
        else if (mayStep && (strain > 1 || MathF.Abs(_yawOffset) > _planter.UnglueAngle))
            (IsGlued, IsStepping, _step) = (false, true, 0);
    }

    private void Step(float seconds, Vector3 animated, float yaw)
    {
        _step += seconds / MathF.Max(_planter.StepDuration, seconds + float.Epsilon);
        (_offset, _yawOffset) = ((_anchor - animated).WithY(0), Scalar.DeltaAngle(yaw, _anchorYaw));
        if (_step >= 1 || _offset.Length() > _length)
            Release();
    }

    private void Rejoin(float seconds)
    {
        var left = IsStepping ? 1 - Scalar.SmoothStep(0, 1, _step) : 1;
        left *= MathF.Exp(-seconds * _planter.GlueFadeSpeed / ReleaseTime);
        (IsGlued, IsStepping, _offset, _yawOffset) = (false, false, _offset * left, _yawOffset * left);
    }

    /// <summary>A leg that would overstretch lifts its heel before it drags its foot.</summary>
    private Vector3 WithinStretch(Vector3 point, Vector3 animated)
    {
        var hip = Limb.Upper.Position;
        var longest = MathF.Max(_length * MathF.Min(_planter.StretchLimit, 1), Vector3.Distance(hip, animated));
        var drop = MathF.Sqrt(MathF.Max(longest * longest - (point - hip).XZ.LengthSquared(), 0));
        return point.WithY(MathF.Max(point.Y, hip.Y - drop));
    }

    private float HeightOf(Vector3 point) => Vector3.Dot(point - _planter.Transform.Position, _planter.Transform.Up);
}
