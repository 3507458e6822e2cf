using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Slingshots;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Quests.Tasks.Shooting;

/// <summary>Counts slingshot hits on the tagged colliders.</summary>
public sealed class TaskSlingshotHit : ListScanTask
{
    internal Type[] _types = [];

    private List<SceneObject> _targets = [];

    public override void Init()
    {
        base.Init();
        _targets = Utilities.FindObjectsByTag(_types, includeInactive: true);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnSlingshotHit += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnSlingshotHit -= Check;

    private void Check(Slingshot slingshot, SlingshotProjectile projectile, RaycastHit hit) =>
        Scan(_targets, hit.Collider.SceneObject);
}
