using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Animations;

/// <summary>Bends the swinging arm towards the cat, and decides whether the blow lands.</summary>
public sealed class AttackOnCatIK : Behaviour
{
    /// <summary>Metres above the feet from which the reach is measured: a cat's head.</summary>
    public const float ReachOriginHeight = 0.35f;

    private const float BodyShare = 0.2f;
    private const float ArmShare = 0.9f;

    /// <summary>Per second.</summary>
    private const float RangeRate = 7;

    /// <summary>
    /// The weight from which the cat can't knock the actor over, and that from which it can't escape.
    /// </summary>
    private const float GuardedWeight = 0.5f;
    private const float CommittedWeight = 0.95f;

    /// <summary>How squarely the target must lie ahead, as a cosine: right at the head, and clear of it.</summary>
    private const float NearAlignment = 0.9f;
    private const float FarAlignment = 0.5f;
    private const float ClearOfHead = 0.25f;

    internal ChainSolver canIK;

    /// <summary>Per second. At 1 the blow counts after 1.6 s, so the swing must last longer.</summary>
    internal float attackAnimationSpeed = 1;

    /// <summary>The heights of a target between which the reach changes.</summary>
    internal Vector2 maxHeightDistance;

    /// <summary>Metres of reach at those two heights.</summary>
    internal Vector2 maxAttackRadius;

    internal bool useCircleClamp = true;
    internal bool useSimpleMaxRadiusCalculation;
    internal float hitTriggerMinWeight = 0.8f;

    private ActorRagdoll _ragdoll;
    private ActorAnimator _animator;
    private ActorIK _actorIK;
    private ActorAI _brain;
    private Transform _ikTarget;
    private Transform? _currentIKTarget;
    private float _targetWeight;
    private float _canAttackWeight;

    private event Action? OnHittedTarget;

    public float Weight { get; set; }
    public float GlobalWeight { get; set; } = 1;
    public bool LastAttackWasSuccessful { get; set; }

    private Transform Root => _ragdoll.Rig.MovingBody.Transform;

    /// <summary>Towards the point by the level part of the radius, at the point's height.</summary>
    public static Vector3 ClampPointInCircle(Vector3 center, float radius, Vector3 point) =>
        (center + (point - center).Normalized * radius).WithY(point.Y);

    public void Construct(ActorRagdoll ragdoll, ActorAnimator animator, ActorIK actorIK, ActorAI brain) =>
        (_ragdoll, _animator, _actorIK, _brain) = (ragdoll, animator, actorIK, brain);

    public void SetTarget(Transform target) => (_currentIKTarget, _canAttackWeight, _targetWeight) = (target, 1, 1);

    public void FreeAttackTarget()
    {
        if (_currentIKTarget is not null)
            _ragdoll.SetCollisionWithPlayer(true);
        (_currentIKTarget, _targetWeight) = (null, 0);
    }

    public void ResetIK() => Pull(0);

    /// <summary>The listener runs once, when the next blow lands.</summary>
    public void AddHitEvent(Action listener) => OnHittedTarget += listener;

    public void ResetHitEvents() => OnHittedTarget = null;

    public float GetMaxAttackRadius(Vector3 targetPosition) =>
        useSimpleMaxRadiusCalculation
            ? maxAttackRadius.X
            : Scalar.Lerp(
                maxAttackRadius.X,
                maxAttackRadius.Y,
                Scalar.InverseLerp(maxHeightDistance.X, maxHeightDistance.Y, targetPosition.Y)
            );

    public bool IsInAttackRange(Vector3 target) =>
        IsInAttackRange(Root.Position + Vector3.Up * ReachOriginHeight, target);

    public bool IsInAttackRange(Vector3 from, Vector3 target) =>
        Vector3.Distance(from, target) <= GetMaxAttackRadius(target);

    protected override void OnStart() =>
        canIK.Target = _ikTarget = new SceneObject("Attack IK Target", SceneObject).Transform;

    protected override void OnLateFrame()
    {
        if (Time.DeltaTime == 0)
            return;
        // On the swing's own clock, so that the blow counts at the same point of it at any frame rate.
        if (_currentIKTarget is { SceneObject.IsDestroyed: false } target)
            Reach(target.Position, Time.DeltaTime);
        else
            Relax(Time.DeltaTime);
    }

    /// <summary>
    /// Else a missed swing would leave the arm reaching, and the next would land before it was swung.
    /// </summary>
    private void Relax(float step)
    {
        Weight = Scalar.MoveTowards(Weight, 0, RangeRate * step);
        Pull(Scalar.MoveTowards(canIK.Weight / ArmShare, 0, RangeRate * step));
    }

    private void Reach(Vector3 target, float step)
    {
        var radius = GetMaxAttackRadius(target);
        var isInRange = Ground.Distance(Root.Position, target) <= radius;
        _canAttackWeight = Scalar.Lerp(_canAttackWeight, isInRange ? 1 : 0, RangeRate * step);

        _ikTarget.Position = useCircleClamp ? ClampPointInCircle(Root.Position, radius, target) : target;
        _actorIK.IK?.RightHand.Position = _ikTarget.Position;
        Pull(_animator.AttackAnimator.HitWeight * _canAttackWeight * GlobalWeight * Weight);

        Weight = Scalar.Lerp(Weight, _targetWeight, attackAnimationSpeed * step);
        var hasEscaped = Weight < CommittedWeight && !(isInRange && IsAhead(target));
        if (hasEscaped || (_brain.IsHeld && !LastAttackWasSuccessful))
            Cancel();
        else if (Weight > hitTriggerMinWeight)
            Land();
        else if (Weight > GuardedWeight)
            _ragdoll.SetCollisionWithPlayer(false);
    }

    private void Pull(float weight)
    {
        _actorIK.IK?.RightHand.PositionWeight = weight * BodyShare;
        canIK.Weight = weight * ArmShare;
    }

    private bool IsAhead(Vector3 target)
    {
        var clearance = Ground.Distance(target, _ragdoll.Rig.Head.Position) / ClearOfHead;
        var alignment = Vector3.Dot(
            (target - Root.Position).ToXZPlane().Normalized,
            Root.Forward.ToXZPlane().Normalized
        );
        return alignment > Scalar.Lerp(NearAlignment, FarAlignment, clearance);
    }

    private void Cancel()
    {
        _ragdoll.SetCollisionWithPlayer(true);
        _animator.AttackAnimator.CancelAttack();
        (LastAttackWasSuccessful, _targetWeight) = (false, 0);
    }

    private void Land()
    {
        _ragdoll.SetCollisionWithPlayer(true);
        LastAttackWasSuccessful = true;
        var listeners = OnHittedTarget;
        ResetHitEvents();
        listeners?.Invoke();
    }
}
