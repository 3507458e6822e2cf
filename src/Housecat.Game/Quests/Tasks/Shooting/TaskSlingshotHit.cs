/*
 * Hands the scene object of whatever collider a slingshot hits to the base class's Scan, and names
 * the wanted targets through Tags. The slingshot and projectile themselves are not checked.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Props.Slingshots;

namespace Housecat.Game.Quests.Tasks.Shooting;

/// <summary>Counts slingshot hits on the tagged colliders.</summary>
public sealed class TaskSlingshotHit : ListScanTask
{
    internal Type[] _types = [];

    protected override Type[] Tags => _types;

    protected override void ActivateTask() => _environmentEventCollector.OnSlingshotHit += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnSlingshotHit -= Check;

    private void Check(Slingshot slingshot, SlingshotProjectile projectile, RaycastHit hit) =>
        Scan(hit.Collider.SceneObject);
}
