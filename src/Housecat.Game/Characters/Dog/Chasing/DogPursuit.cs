using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Dog.Chasing;

/// <summary>Goes after something as far as the chain allows.</summary>
public abstract class DogPursuit : DogAction
{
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
    /// Too high up; or beyond the yard, and straight ahead: until then the dog follows at the end of its chain.
    /// </summary>
    protected bool IsTargetOutOfReach =>
        IsTargetHigh || (!Locator.IsPointInsideGraph(Target.Position) && CheckDotFromChain());

    /// <summary>However the dog turns, it won't face it.</summary>
    protected bool IsTargetHigh => ToTarget.XZ.Length() <= _attackDot;

    private Vector3 ToTarget => (Target.Position - Body.Position).Normalized;

    public static bool IsCloseToPoint(Vector3 from, Vector3 to, float distance) =>
        Vector3.Distance(from, to) < distance;

    public bool CheckInAttackRange() => IsTargetClose && Vector3.Dot(Body.Forward, ToTarget) > _attackDot;

    public bool CheckDotFromChain() =>
        Vector3.Dot((Body.Position - _chainOrigin.Position).Normalized, ToTarget) > ChainDot;
}
