using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>A short ray along its object's forward direction, cast in every physics step.</summary>
[ExecutionOrder(CatOrder.Sensors)]
public sealed class RayGroundChecker : Behaviour
{
    internal LayerMask checkMask;
    internal float rayDistance = 0.1f;

    private readonly List<RaycastHit> hits = [];

    /// <summary>Nearest first.</summary>
    public IReadOnlyList<RaycastHit> Hits => hits;

    public bool IsHitting => hits.Count > 0;

    protected override void OnPhysicsStep() =>
        Physics.RaycastAll(Transform.Position, Transform.Forward, hits, rayDistance, checkMask, QueryTriggers.Ignore);
}
