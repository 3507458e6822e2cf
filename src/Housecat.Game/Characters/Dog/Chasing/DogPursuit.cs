using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Dog.Chasing;

/// <summary>Goes after something as far as the chain allows.</summary>
public abstract class DogPursuit : DogAction
{
    /// <summary>A share of the reach: the dog never stands exactly on the point it heads for.</summary>
    private const float SurelyInReach = 0.75f;

    /// <summary>Where the chain is fixed.</summary>
    internal Transform _chainOrigin;

    /// <summary>The least cosine between the dog's forward and the way to its target, for a bite or a sniff.</summary>
    internal float _attackDot = 0.8f;

    protected abstract Transform Target { get; }

    /// <summary>Metres within which the target can be had.</summary>
    protected abstract float Reach { get; }

    /// <summary>The least cosine between the chain and the way to the target, for the dog to strain at it.</summary>
    protected abstract float ChainDot { get; }

    protected bool IsTargetClose => IsCloseToPoint(Body.Position, Target.Position, Reach);

    protected bool CanGetNoNearer => IsAtSafePoint(Target.Position, Reach) && (IsTargetClose || IsTargetOutOfReach);

    /// <summary>
    /// Up on something in its yard; or beyond it, and straight ahead: until then the dog follows at the end of its chain.
    /// </summary>
    protected bool IsTargetOutOfReach =>
        Locator.IsPointInsideGraph(Target.Position) ? !IsTargetLow : CheckDotFromChain();

    /// <summary>
    /// The ground distance falls below the reach a step or two before the true one does, and that is no reason to stop.
    /// </summary>
    private bool IsTargetLow =>
        IsCloseToPoint(Locator.GetClosestSafePoint(Target.Position), Target.Position, Reach * SurelyInReach);

    private Vector3 ToTarget => (Target.Position - Body.Position).Normalized;

    public static bool IsCloseToPoint(Vector3 from, Vector3 to, float distance) =>
        Vector3.Distance(from, to) < distance;

    /// <summary>Seen from above: however steeply it has to raise its muzzle, it can turn no further.</summary>
    public bool CheckInAttackRange() => IsTargetClose && Ground.Alignment(Body.Forward, ToTarget) > _attackDot;

    public bool CheckDotFromChain() =>
        Vector3.Dot((Body.Position - _chainOrigin.Position).Normalized, ToTarget) > ChainDot;
}
