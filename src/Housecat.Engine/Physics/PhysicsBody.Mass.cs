using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Housecat.Engine.Scenes;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics;

public abstract partial class PhysicsBody
{
    private const float LeastMass = 1e-4f;

    /// <summary>A body without a solid collider turns like a ball of this radius.</summary>
    private const float BareRadius = 0.1f * Units.PerMetre;

    /// <summary>
    /// The share of its other moments that a needle is given about its length, to keep it from whirring.
    /// </summary>
    private const float NeedleMoment = 0.005f;

    private const float RaisedMassSeconds = 0.25f;

    private bool _isUnweighed;
    private Vector3 _centre;
    private Vector3 _moments = Vector3.One;
    private Quaternion _axes = Quaternion.Identity;
    private JSymmetricMatrix _inverseInertia = JSymmetricMatrix.Identity;
    private float _massFactor = 1f;
    private float _raisedMassLeft;

    /// <summary>Kilograms.</summary>
    public float Mass
    {
        get;
        set => ChangeMass(ref field, MathF.Max(value, LeastMass));
    } = 1f;

    public bool HasAutomaticCentreOfMass
    {
        get;
        set => ChangeMass(ref field, value);
    } = true;

    public bool HasAutomaticInertia
    {
        get;
        set => ChangeMass(ref field, value);
    } = true;

    /// <summary>
    /// Metres from the transform, along its axes but not scaled by it. Setting it ends the automatic one.
    /// </summary>
    [NotCloned]
    public Vector3 CentreOfMass
    {
        get => Weighed()._centre / Units.PerMetre;
        set
        {
            (_centre, HasAutomaticCentreOfMass) = (value * Units.PerMetre, false);
            MarkUnweighed();
        }
    }

    public Vector3 WorldCentreOfMass => Transform.Position + Transform.Rotation * CentreOfMass;

    /// <summary>The principal moments in kg m². Setting them ends the automatic ones; a zero never turns.</summary>
    [NotCloned]
    public Vector3 InertiaTensor
    {
        get => Weighed()._moments / Units.PerSquareMetre;
        set
        {
            (Weighed()._moments, HasAutomaticInertia) = (value * Units.PerSquareMetre, false);
            MarkUnweighed();
        }
    }

    /// <summary>Takes the principal axes into the transform's space.</summary>
    [NotCloned]
    public Quaternion InertiaTensorRotation
    {
        get => Weighed()._axes;
        set
        {
            (Weighed()._axes, HasAutomaticInertia) = (value, false);
            MarkUnweighed();
        }
    }

    /// <summary>The origin of the solver's body, relative to the transform.</summary>
    internal Vector3 SolverCentre { get; private set; }

    internal float SolverMass => Mass * _massFactor;

    /// <summary>How far its colliders reach from the centre of mass.</summary>
    internal float Reach { get; private set; }

    /// <summary>The solver turns it as if its mass were spread at least this far from every axis.</summary>
    private protected virtual float LeastGyrationRadius => 0.003f * Units.PerMetre;

    public void ResetCentreOfMass() => HasAutomaticCentreOfMass = true;

    public void ResetInertiaTensor() => HasAutomaticInertia = true;

    internal void MarkUnweighed()
    {
        if (_isUnweighed || Native is null)
            return;

        _isUnweighed = true;
        Simulation.Scene.UnweighedBodies.Add(this);
    }

    internal void Weigh()
    {
        _isUnweighed = false;
        if (Native is null)
            return;

        var shape = SumOfSolids();
        if (HasAutomaticCentreOfMass)
            _centre = shape.Centre;
        if (HasAutomaticInertia)
            (_moments, _axes) = Tensor.Diagonalise(shape.InertiaAboutCentre() * (Mass / shape.Volume));

        var least = MathF.Max(Mass * LeastGyrationRadius * LeastGyrationRadius, _moments.MaxComponent * NeedleMoment);
        var inverse = Vector3.One / Vector3.Max(_moments, new(least));
        if (!HasAutomaticInertia)
            inverse = Vector3.ConditionalSelect(Vector3.Equals(_moments, Vector3.Zero), Vector3.Zero, inverse);
        _inverseInertia = Tensor.Turned(JSymmetricMatrix.CreateScale(inverse), _axes);

        ApplyMass();
        if (IsDynamic)
            MoveSolverCentre();
        MeasureReach();
        ApplySleepThreshold();
    }

    /// <summary>Lends it mass for a moment; see <see cref="Contacts.MassBalance"/>.</summary>
    internal virtual void RaiseSolverMass(float mass)
    {
        if (mass < SolverMass || !IsDynamic)
            return;

        _raisedMassLeft = RaisedMassSeconds;
        SetMassFactor(mass / Mass);
    }

    protected internal override void OnClonedFrom(Component original, Cloner cloner)
    {
        var body = (PhysicsBody)original;
        (_centre, _moments, _axes) = (body._centre, body._moments, body._axes);
    }

    private void FadeRaisedMass(float seconds)
    {
        if (_massFactor == 1f || (_raisedMassLeft -= seconds) > 0f)
            return;

        // The solver would start from the impulses that held up the greater mass.
        SetMassFactor(1f);
        foreach (var contact in Native!.Contacts)
            contact.Handle.Data.ResetImpulses();
        foreach (var constraint in Native.Constraints)
            constraint.ResetWarmStart();
    }

    private void SetMassFactor(float factor)
    {
        if (_massFactor == factor)
            return;

        _massFactor = factor;
        ApplyMass();
    }

    private void ApplyMass() =>
        Native!.SetMassInertia(_inverseInertia * (1f / _massFactor), 1f / SolverMass, setAsInverse: true);

    private MassShape SumOfSolids()
    {
        var sum = default(MassShape);
        foreach (var collider in Colliders)
            if (collider is { IsTrigger: false, Solid: { } solid })
                sum += MassShape.Of(solid);
        return sum.Volume > 0f ? sum : MassShape.Of(Convex.Sphere(Vector3.Zero, BareRadius));
    }

    private void MoveSolverCentre()
    {
        if (Vector3.DistanceSquared(_centre, SolverCentre) < 1e-8f)
            return;

        var frame = SolverFrame;
        SolverCentre = _centre;
        foreach (var collider in Colliders)
            collider.Refit();
        Native!.MoveTo(CentreAt(frame));
    }

    private void MeasureReach()
    {
        Reach = 0f;
        foreach (var collider in Colliders)
            if (collider is { IsTrigger: false, Solid: { } solid } && solid.BoundsIn(Frame.Identity) is var bounds)
                Reach = MathF.Max(Reach, (Vector3.Abs(bounds.Centre - _centre) + bounds.Extents).Length());
    }

    private PhysicsBody Weighed()
    {
        if (Native is not null)
            Simulation.Scene.ApplyChanges();
        return this;
    }

    private void ChangeMass<T>(ref T setting, T value)
        where T : IEquatable<T>
    {
        if (setting.Equals(value))
            return;

        // Switching an automatic value off keeps it, so it has to be up to date first.
        if (value is false)
            Weighed();
        setting = value;
        MarkUnweighed();
        WakeUp();
    }
}
