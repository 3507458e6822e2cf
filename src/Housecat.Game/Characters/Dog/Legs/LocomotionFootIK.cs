using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.Dog.Legs;

/// <summary>
/// Pins each paw where it landed for as long as the clips say that it bears weight. It needs a layer with an IK pass.
/// </summary>
public sealed class LocomotionFootIK : ActorModule
{
    /// <summary>
    /// The clips key the paws' loads on it: the front ones as position x and y, the hind ones as degrees about x and y.
    /// </summary>
    internal Transform _locomotionWeigths;

    // Degrees.
    internal Vector3 _frontRotationOffset = new(-90f, 180f, 0f);
    internal Vector3 _backRotationOffset = new(-90f, 0f, 0f);

    internal bool _affectRotation;
    internal bool _affectToeRotation;

    /// <summary>The load from which a paw is planted.</summary>
    internal float _weightThreshold = 0.99f;

    /// <summary>Per second.</summary>
    [SetByContent]
    internal float _weightLerpSpeed = 10f;

    private readonly PinnedLeg[] _legs =
    [
        new(LimbGoal.LeftHand, HumanBone.LeftHand, toeCoef: 1f),
        new(LimbGoal.RightHand, HumanBone.RightHand, toeCoef: 1f),
        new(LimbGoal.LeftFoot, HumanBone.LeftFoot, toeCoef: 0.5f),
        new(LimbGoal.RightFoot, HumanBone.RightFoot, toeCoef: 0.5f),
    ];

    private ActorAnimator _actorAnimator;
    private ActorRagdoll _actorRagdoll;

    /// <summary>Left then right, front legs first.</summary>
    public ReadOnlySpan<PinnedLeg> Legs => _legs;

    [Uncalled]
    public Transform LocomotionWeigths => _locomotionWeigths;

    [Uncalled]
    public float WeightThreshold => _weightThreshold;

    /// <summary>Lets the paws go wherever the animation takes them.</summary>
    public bool IsForceIgnore { get; set; }

    private Animator Animator => _actorAnimator.Animator;

    public void Construct(ActorAnimator actorAnimator, ActorRagdoll actorRagdoll) =>
        (_actorAnimator, _actorRagdoll) = (actorAnimator, actorRagdoll);

    public bool IsPlanted(PinnedLeg leg) => LoadOf(leg) >= _weightThreshold;

    public void UpdateIKAll(bool isForceIgnore)
    {
        foreach (var leg in _legs)
            if (leg.On)
                UpdateIK(leg, isForceIgnore);
    }

    public void UpdateToeAll(bool isForceIgnore)
    {
        foreach (var leg in _legs)
            if (leg.ToeCorrection is { } toe)
                UpdateToe(leg, toe, isForceIgnore);
    }

    protected override void OnStart()
    {
        UpdateIKAll(isForceIgnore: true);
        UpdateToeAll(isForceIgnore: true);
        Animator.OnIkPass += OnIkPass;
        _actorRagdoll.OnFall += OnFall;
        _actorRagdoll.OnStandUp += OnStandUp;
    }

    protected override void OnDestroy()
    {
        Animator.OnIkPass -= OnIkPass;
        _actorRagdoll.OnFall -= OnFall;
        _actorRagdoll.OnStandUp -= OnStandUp;
    }

    protected override void OnAfterPhysicsStep() => UpdateToeAll(IsForceIgnore);

    private void OnIkPass(int layer) => UpdateIKAll(IsForceIgnore);

    private void OnFall() => IsForceIgnore = true;

    private void OnStandUp() => IsForceIgnore = false;

    // An angle a hair below zero reads back as nearly 360, which would plant a paw in mid-air.
    private float LoadOf(PinnedLeg leg) =>
        leg.Goal switch
        {
            LimbGoal.LeftHand => _locomotionWeigths.LocalPosition.X,
            LimbGoal.RightHand => _locomotionWeigths.LocalPosition.Y,
            LimbGoal.LeftFoot => Scalar.DeltaAngle(0f, _locomotionWeigths.LocalEulerAngles.X),
            _ => Scalar.DeltaAngle(0f, _locomotionWeigths.LocalEulerAngles.Y),
        };

    private void UpdateIK(PinnedLeg leg, bool isForceIgnore)
    {
        var bone = Animator.Bone(leg.Bone);
        var offset = Quaternion.Euler(leg.IsFront ? _frontRotationOffset : _backRotationOffset);
        Track(ref leg.Paw, leg, bone.Position, bone.Rotation * offset, isForceIgnore);
        var goal = Animator.Goal(leg.Goal);
        (goal.Position, goal.PositionWeight) = (leg.Paw.Position, 1f);
        if (_affectRotation)
            (goal.Rotation, goal.RotationWeight) = (leg.Paw.Rotation, 1f);
    }

    private void UpdateToe(PinnedLeg leg, BoneCorrection toe, bool isForceIgnore)
    {
        toe.Undo();
        var (position, rotation) = (toe.Bone.Position, toe.Bone.Rotation);
        Track(ref leg.Toe, leg, position, rotation, isForceIgnore);
        toe.Apply(
            Vector3.LerpClamped(position, leg.Toe.Position, leg.ToeCoef),
            _affectToeRotation ? Quaternion.SlerpClamped(rotation, leg.Toe.Rotation, leg.ToeCoef) : rotation
        );
    }

    private void Track(ref PinnedPose pin, PinnedLeg leg, Vector3 position, Quaternion rotation, bool isForceIgnore)
    {
        pin.EaseFollowing(LoadOf(leg), Time.FixedDeltaTime * _weightLerpSpeed);
        if (isForceIgnore)
            pin.Snap(position, rotation);
        else if (!IsPlanted(leg))
            pin.Follow(position, rotation);
    }
}
