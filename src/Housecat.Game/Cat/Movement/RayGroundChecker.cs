using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>A short ray along its object's forward direction, cast in every physics step.</summary>
[ExecutionOrder(CatFrame.Sensors)]
public sealed class RayGroundChecker : Behaviour
{
    internal LayerMask checkMask;

    [SetByContent]
    internal float rayDistance = 0.1f;

    private readonly List<RaycastHit> hits = [];

    /// <summary>Nearest first.</summary>
    public IReadOnlyList<RaycastHit> Hits => hits;

    public bool IsHitting => hits.Count > 0;

    protected override void OnPhysicsStep() =>
        Physics.RaycastAll(Transform.Position, Transform.Forward, hits, rayDistance, checkMask, QueryTriggers.Ignore);
}

/// <summary>The rays below its object, taken together.</summary>
public sealed class RayGroundCheckersContainer : Component
{
    public RayGroundChecker[] RayGroundCheckers { get; private set; } = [];

    public bool IsAnyChecked => Array.Exists(RayGroundCheckers, static ray => ray.IsHitting);

    /// <summary>Zero when no ray hits.</summary>
    public Vector3 CalculateAvarageNormal()
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var ray in RayGroundCheckers)
            if (ray.IsHitting)
                (sum, count) = (sum + ray.Hits[0].Normal, count + 1);
        return sum / Math.Max(count, 1);
    }

    protected override void OnWake() => RayGroundCheckers = GetAllInChildren<RayGroundChecker>();
}
