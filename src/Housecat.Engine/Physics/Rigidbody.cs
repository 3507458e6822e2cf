using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Housecat.Engine.Scenes;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics;

/// <summary>
/// A body that falls and collides, or, while kinematic, goes where it is put and pushes others aside.
/// </summary>
public sealed class Rigidbody : PhysicsBody
{
    /// <summary>
    /// A kinematic body whose transform moves or turns further in one step has jumped, and flings nothing.
    /// </summary>
    private const float LongestGlide = 0.1f * Units.PerMetre;
    private const float WidestGlideDegrees = 20f;

    private Frame? _destination;
    private bool _transformFollows;

    public bool IsKinematic
    {
        get;
        set
        {
            field = value;
            ApplyMotion();
            ApplyFrozenAxes();
        }
    }

    public FrozenAxes FrozenAxes
    {
        get;
        set
        {
            field = value;
            ApplyFrozenAxes();
        }
    }

    /// <summary>The transform's. Setting it teleports the body, and queries see that at once.</summary>
    [NotCloned]
    public Vector3 Position
    {
        get => Transform.Position;
        set => Teleport(value, Transform.Rotation);
    }

    [NotCloned]
    public Quaternion Rotation
    {
        get => Transform.Rotation;
        set => Teleport(Transform.Position, value);
    }

    private protected override MotionType Motion => IsKinematic ? MotionType.Kinematic : MotionType.Dynamic;

    /// <summary>
    /// A kinematic body travels there during the next step, carrying and pushing others; any other jumps now.
    /// </summary>
    public void MovePosition(Vector3 position)
    {
        if (IsKinematic && Native is not null)
            GlideTo((_destination ?? Frame.Of(Transform)) with { Position = position * Units.PerMetre }, true);
        else
            Position = position;
    }

    public void MoveRotation(Quaternion rotation)
    {
        if (IsKinematic && Native is not null)
            GlideTo((_destination ?? Frame.Of(Transform)) with { Rotation = rotation.Normalized }, true);
        else
            Rotation = rotation;
    }

    internal override void BeginStep()
    {
        base.BeginStep();
        if (_destination is not { } destination)
            return;

        var (from, to) = (Native!.Frame, CentreAt(destination));
        Native!.Velocity = KeptLinear = (to.Position - from.Position) / Simulation.StepSeconds;
        Native.AngularVelocity = KeptAngular =
            RotationVector.Of(to.Rotation * from.Rotation.Inverted) / Simulation.StepSeconds;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ApplyFrozenAxes();
    }

    private protected override void OnTransformWritten(bool forStep)
    {
        var (from, to) = (SolverFrame, Frame.Of(Transform));
        var glides =
            forStep
            && IsKinematic
            && _destination is null
            && Vector3.Distance(from.Position, to.Position) < LongestGlide
            && Quaternion.Angle(from.Rotation, to.Rotation) < WidestGlideDegrees;
        if (!glides)
            Teleport();
        else if (NoteTransform() && !to.IsCloseTo(from))
            GlideTo(to, transformFollows: false);
    }

    private protected override void WriteBack()
    {
        if (!IsKinematic)
        {
            base.WriteBack();
        }
        else if (_destination is { } destination)
        {
            // The steps have brought it there but for rounding.
            var (position, rotation) = CentreAt(destination);
            (Native!.Data.Position, Native.Data.Orientation) = (position, rotation);
            Native.Linear = Native.Angular = Vector3.Zero;
            if (_transformFollows)
                WriteTransform(destination);
            _destination = null;
        }
        else
        {
            StopMoving();
        }
    }

    private protected override void DropQueued()
    {
        base.DropQueued();
        _destination = null;
    }

    private void GlideTo(Frame destination, bool transformFollows)
    {
        if (!destination.IsFinite)
            throw new ArgumentException($"{this} cannot be moved to {destination}.");

        (_destination, _transformFollows) = (destination, transformFollows);
        Stir();
    }

    private void Teleport(Vector3 position, Quaternion rotation)
    {
        Transform.SetPose(position, rotation);
        _destination = null;
        if (Native is not null)
            Teleport();
    }

    /// <summary>A kinematic body has to reach its destination whatever is frozen.</summary>
    private void ApplyFrozenAxes() =>
        Native?.AllowedMotion = IsKinematic ? MotionAxes.All : MotionAxes.All & ~(MotionAxes)FrozenAxes;
}
