using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics.Constraints;

// Every row is made independent of the locked rows before it, so one pass solves a hinge or a slide exactly, as if it
// were a single coordinate.
internal sealed partial class JointSolver
{
    /// <summary>
    /// A joint between two moving bodies may be one of a chain, which a few iterations cannot solve. If such joints
    /// were wholly rigid, what is left unsolved would grow from step to step until the chain thrashed about.
    /// </summary>
    private const float ChainFirmness = 0.97f;

    /// <summary>The share of its shortfall that the stiffest drive in a chain makes up in one substep.</summary>
    private const float ChainDriveCorrection = 0.1f;

    /// <summary>How fast at most an error is taken out, or a moved limit pushes.</summary>
    private const float FastestLinearCorrection = 4f * Units.PerMetre;
    private const float FastestAngularCorrection = 25f;

    /// <summary>A row that keeps less than this of its give says nothing that the locked rows have not.</summary>
    private const float Redundant = 1e-6f;

    /// <summary>The radius at which friction resists turning, as a share of the body's reach.</summary>
    private const float BearingShare = 0.1f;

    private readonly JointRow[] _rows = new JointRow[AxisCount];
    private readonly float[] _impulses = new float[AxisCount];
    private int _rowCount;
    private int _lockedCount;
    private float _seconds;
    private bool _isInChain;
    private Vector3 _armB;
    private float _bearingImpulse;
    private int _loadStep;
    private float _loadSeconds;
    private Vector3 _linearLoad;
    private Vector3 _angularLoad;

    /// <summary>The share of the joint's error that one substep takes out.</summary>
    private float Correction => _isInChain ? 0.2f : 0.5f;

    public void ForgetImpulses() => Array.Clear(_impulses);

    public void Prepare(float seconds)
    {
        var (a, b) = (A.InWorld, B.InWorld);
        var relative = b.RelativeTo(a);
        var pose = Measure(relative);
        Span<Vector3> directions =
        [
            Vector3.UnitX,
            Vector3.UnitY,
            Vector3.UnitZ,
            Vector3.UnitX,
            Vector3.UnitY,
            Vector3.UnitZ,
        ];
        var turnsFreely =
            _axes is [.., { Motion: AxisMotion.Free }, { Motion: AxisMotion.Free }, { Motion: AxisMotion.Free }];
        if (TargetRotation is null || !turnsFreely)
            pose.GetRateAxes(directions[3..]);

        _isInChain = BodyA.IsDynamic && BodyB.IsDynamic && Give is (> 0f, > 0f);
        (_seconds, _rowCount, _lockedCount, _armB) = (seconds, 0, 0, b.Position - BodyB.Centre);
        for (var axis = AxisCount - 1; axis >= 0; axis--)
            if (_axes[axis].IsLocked)
                AddLockedRow(RowAlong(axis, a.Rotation * directions[axis], b.Position), pose[axis]);

        var turn = TargetRotation is { } target ? RotationVector.Of(target * relative.Rotation.Inverted) : default;
        for (var axis = 0; axis < AxisCount; axis++)
        {
            ref readonly var settings = ref _axes[axis];
            if (settings.IsLocked || (settings.Motion == AxisMotion.Free && !settings.IsDriven && Friction == 0f))
                continue;

            var shortfall =
                axis >= 3 && TargetRotation is not null
                    ? Vector3.Dot(directions[axis], turn)
                    : settings.Target - pose[axis];
            AddMovingRow(RowAlong(axis, a.Rotation * directions[axis], b.Position), pose[axis], shortfall);
        }

        WarmStart();
        _simulation!.NoteSolved(this);
    }

    public void Iterate()
    {
        var (a, b) = (BodyA, BodyB);
        var velocities = Velocities.Of(a, b);
        foreach (ref readonly var row in _rows.AsSpan(0, _rowCount))
            row.Solve(ref velocities, ref _impulses[row.Axis], _isInChain ? ChainFirmness : 1f);
        velocities.WriteTo(a, b);
    }

    /// <summary>Once the bodies have moved, takes back the speed that only served to correct them.</summary>
    public void Relax()
    {
        foreach (ref var row in _rows.AsSpan(0, _rowCount))
            (row.LeastSpeed, row.GreatestSpeed) = _axes[row.Axis].IsLocked
                ? (0f, 0f)
                : (MathF.Min(row.LeastSpeed, 0f), MathF.Max(row.GreatestSpeed, 0f));
        Iterate();
        AddUpLoad();
    }

    private static float FastestCorrection(int axis) => axis < 3 ? FastestLinearCorrection : FastestAngularCorrection;

    private static bool LeadsIntoChain(RigidBody body) => body.IsDynamic && body.Constraints.Count > 1;

    /// <summary>
    /// Damps a drive that is too stiff for the step, and keeps it no firmer than the rest of a chain.
    /// </summary>
    private static void Soften(ref JointRow row, float springResistance)
    {
        var stiffness = MathF.Min(1f, row.Resistance * row.Give);
        row.Resistance = MathF.Max(row.Resistance, springResistance * stiffness / ChainDriveCorrection);
        var most = ChainFirmness / (1f - ChainFirmness) / row.Give;
        if (row.Resistance > most)
            (row.Thrust, row.Resistance) = (row.Thrust * most / row.Resistance, most);
    }

    private JointRow RowAlong(int axis, Vector3 direction, Vector3 anchor)
    {
        var (a, b) = (BodyA, BodyB);
        var (linear, angularA, angularB) = (Vector3.Zero, direction, direction);
        if (axis < 3)
            (linear, angularA, angularB) = (
                direction,
                Vector3.Cross(anchor - a.Centre, direction),
                Vector3.Cross(anchor - b.Centre, direction)
            );

        return new()
        {
            Axis = axis,
            Gauge = new(-linear, -angularA, linear, angularB),
            Response = new(
                a.LinearResponse(linear) * -Give.A,
                a.AngularResponse(angularA) * -Give.A,
                b.LinearResponse(linear) * Give.B,
                b.AngularResponse(angularB) * Give.B
            ),
        };
    }

    /// <summary>
    /// Returns false if nothing is left of the row. <paramref name="implied"/> is its speed by the locked rows' doing.
    /// </summary>
    private bool MakeIndependent(ref JointRow row, out float implied)
    {
        var give = row.Gauge.Dot(row.Response);
        implied = 0f;
        foreach (ref readonly var locked in _rows.AsSpan(0, _lockedCount))
            implied += row.MakeIndependentOf(locked) * locked.LeastSpeed;
        row.Give = row.Gauge.Dot(row.Response);
        row.Mass = 1f / row.Give;
        return row.Give > give * Redundant && row.Give > 1e-12f;
    }

    private void AddLockedRow(JointRow row, float error)
    {
        if (!MakeIndependent(ref row, out var implied))
            return;

        var fastest = FastestCorrection(row.Axis);
        row.LeastSpeed = row.GreatestSpeed = Math.Clamp(-error * Correction / _seconds, -fastest, fastest) - implied;
        _rows[_rowCount++] = row;
        _lockedCount++;
    }

    private void AddMovingRow(JointRow row, float position, float shortfall)
    {
        if (!MakeIndependent(ref row, out _))
            return;

        ref readonly var axis = ref _axes[row.Axis];
        var scale = axis.IgnoresMass ? _seconds / row.Give : _seconds;
        row.Thrust = (axis.Stiffness * shortfall + axis.Damping * axis.TargetVelocity) * scale;
        row.Resistance = (MathF.Max(axis.Stiffness, 0f) * _seconds + axis.Damping) * scale;
        if (_isInChain || LeadsIntoChain(BodyA) || LeadsIntoChain(BodyB))
            Soften(ref row, axis.Stiffness * _seconds * scale);
        row.MaxDrive = MathF.Max(axis.MaxForce, 0f) * _seconds;
        row.Friction =
            MathF.Max(Friction, 0f) * _bearingImpulse * (row.Axis < 3 ? 1f : BearingShare * B.Body?.Reach ?? 0f);
        row.GreatestSpeed = row.Axis < 3 ? MaxSpeed.Linear : MaxSpeed.Angular;
        row.LeastSpeed = -row.GreatestSpeed;
        if (axis.Motion == AxisMotion.Limited)
        {
            var (lower, upper) = (MathF.Min(axis.Lower, axis.Upper), MathF.Max(axis.Lower, axis.Upper));
            row.LeastSpeed = MathF.Max(row.LeastSpeed, -SpeedWithin(position - lower, row.Axis));
            row.GreatestSpeed = MathF.Min(row.GreatestSpeed, SpeedWithin(upper - position, row.Axis));
        }

        // A slow motor moves less than a sleeper may.
        if (axis is { TargetVelocity: not 0f, Damping: > 0f, MaxForce: > 0f })
            BodyB.SetActivationState(true);
        _rows[_rowCount++] = row;
    }

    /// <summary>
    /// The speed that just uses up the room before a limit, or that leads back if there is less than none.
    /// </summary>
    private float SpeedWithin(float room, int axis) =>
        room >= 0f ? room / _seconds : MathF.Max(room * Correction / _seconds, -FastestCorrection(axis));

    private void WarmStart()
    {
        var velocities = Velocities.Of(BodyA, BodyB);
        Span<float> kept = stackalloc float[AxisCount];
        foreach (ref readonly var row in _rows.AsSpan(0, _rowCount))
            velocities.Add(row.Response, kept[row.Axis] = _impulses[row.Axis]);
        kept.CopyTo(_impulses);
        velocities.WriteTo(BodyA, BodyB);
    }

    private void AddUpLoad()
    {
        if (_loadStep != _simulation!.StepNumber || _loadSeconds == 0f)
            (_loadStep, _loadSeconds, _linearLoad, _angularLoad) = (_simulation.StepNumber, 0f, default, default);

        var (linear, angular, borne) = (Vector3.Zero, Vector3.Zero, Vector3.Zero);
        for (var i = 0; i < _rowCount; i++)
        {
            linear += _rows[i].Gauge.LinearB * _impulses[_rows[i].Axis];
            angular += _rows[i].Gauge.AngularB * _impulses[_rows[i].Axis];
            if (i < _lockedCount)
                borne = linear;
        }

        _bearingImpulse = borne.Length();
        _linearLoad += linear;
        _angularLoad += angular - Vector3.Cross(_armB, linear);
        _loadSeconds += _seconds;
    }
}
