using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Ragdolls;

/// <summary>
/// The physical twin of an animated bone: an object of the same name with a body, a collider and a joint.
/// </summary>
public sealed class RagdollBone : Component
{
    /// <summary>Per second. A little friction in the joints brings a limp figure to rest.</summary>
    private const float JointFriction = 4;
    private const float MuscleDamping = 0.6f;

    private Rigidbody? _body;
    private SixAxisJoint? _joint;
    private Vector3 _restOffset;
    private Quaternion _restRotation;
    private float _load;
    private bool _isDriven;

    // The pose it last showed while limp: in the world for the root, and a local rotation for the others.
    private Vector3 _limpPosition;
    private Quaternion _limpRotation;
    private float _blendLeft;
    private float _blendTime;

    public Transform Animated
    {
        get => field ?? throw new InvalidOperationException($"{this} has no animated bone.");
        set;
    }

    /// <summary>Null for the root.</summary>
    public RagdollBone? Parent { get; set; }

    public string Name => SceneObject.Name;
    public Rigidbody Body => _body ??= Require<Rigidbody>();

    /// <summary>Whether the mixer's state leaves it to physics.</summary>
    public bool IsLimp { get; private set; }

    /// <summary>Whether its pose overrides the animated bone's.</summary>
    internal bool IsShown => IsLimp || _blendLeft > 0;

    /// <summary>Notes the pose it was built in, and the inertia that its joint has to turn.</summary>
    internal void Measure(RagdollBone[] bones)
    {
        _joint = Get<SixAxisJoint>();
        if (Parent is null)
            return;
        var toParent = Parent.Transform.Rotation.Inverted;
        (_restOffset, _restRotation) = (
            toParent * (Transform.Position - Parent.Transform.Position),
            toParent * Transform.Rotation
        );
        _load = bones
            .Where(bone => bone.Animated.IsWithin(Animated))
            .Sum(bone =>
                bone.Body.InertiaTensor.MaxComponent
                + bone.Body.Mass * Vector3.DistanceSquared(bone.Body.WorldCentreOfMass, Transform.Position)
            );
    }

    internal void Enter(RagdollState state, float blendTime)
    {
        var isLimp = !state.IsKinematic(this);
        if (isLimp && !IsLimp)
            NoteLimpPose();
        if (IsLimp || blendTime <= 0)
            _blendLeft = _blendTime = blendTime;
        (IsLimp, _isDriven) = (isLimp, isLimp && state.Muscle > 0);
        Body.IsKinematic = !isLimp;
        Body.DetectsCollisions = !state.IsParked;
        _joint?.SlerpDrive = new JointDrive(
            _load * state.Muscle * state.Muscle,
            _load * MathF.Max(2 * MuscleDamping * state.Muscle, JointFriction)
        );
        if (isLimp)
            Body.WakeUp();
    }

    internal void AimMuscle()
    {
        // A joint's target is its parent as seen from its own body.
        if (_isDriven && Parent is not null)
            _joint?.TargetRotation = Animated.Rotation.Inverted * Parent.Animated.Rotation * _restRotation;
    }

    /// <summary>
    /// Only the root takes its body's position, so the skin holds together even if a joint is wrenched.
    /// </summary>
    internal void Show(float weight, float seconds)
    {
        if (IsLimp)
        {
            Animated.Rotation = Quaternion.SlerpClamped(Animated.Rotation, Transform.Rotation, weight);
            if (Parent is null)
                Animated.Position = Vector3.Lerp(Animated.Position, Transform.Position, weight);
            NoteLimpPose();
            return;
        }

        _blendLeft -= seconds;
        var share = Scalar.SmoothStep(0, 1, _blendLeft / _blendTime);
        if (Parent is null)
            Animated.SetPose(
                Vector3.Lerp(Animated.Position, _limpPosition, share),
                Quaternion.SlerpClamped(Animated.Rotation, _limpRotation, share)
            );
        else
            Animated.LocalRotation = Quaternion.SlerpClamped(Animated.LocalRotation, _limpRotation, share);
    }

    internal void Follow() => Transform.SetPose(Animated.Position, Animated.Rotation);

    internal void Teleport()
    {
        (Body.Position, Body.Rotation) = (Animated.Position, Animated.Rotation);
        Body.Velocity = Body.AngularVelocity = Vector3.Zero;
    }

    internal void Straighten()
    {
        if (Parent?.Transform is { } parent)
            Transform.SetPose(parent.Position + parent.Rotation * _restOffset, parent.Rotation * _restRotation);
    }

    private void NoteLimpPose() =>
        (_limpPosition, _limpRotation) = (
            Animated.Position,
            Parent is null ? Animated.Rotation : Animated.LocalRotation
        );
}
