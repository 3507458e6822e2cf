/*
 * Filters water gun hits by the mug on the gun before the base class's Scan sees the object that
 * was hit. Init finds the accepted mugs by tag for each visit, while the targets are named through
 * Tags.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.WaterGuns;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.Tasks.Shooting;

/// <summary>Counts the physics steps in which a water gun with a tagged mug hits a tagged target.</summary>
public sealed class TaskWatergunHit : ListScanTask
{
    internal Type[] _targetTypes = [];
    internal Type[] _magTypes = [];
    internal bool _IsJuiceRequired;

    private List<SceneObject> _mags = [];

    protected override Type[] Tags => _targetTypes;

    public override void Init()
    {
        base.Init();
        // Inactive mugs are included, so one that appears later in the visit is accepted too.
        _mags = Utilities.FindObjectsByTag(_magTypes, includeInactive: true);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnWaterGunHit += CheckHit;

    protected override void DeactivateTask() => _environmentEventCollector.OnWaterGunHit -= CheckHit;

    private void CheckHit(WaterGun gun, RaycastHit hit)
    {
        // A gun without a mug fails the first test. With _IsJuiceRequired set only juice passes;
        // with it unset, water and juice both do.
        if (gun.WaterMag is { } mug && _mags.Contains(mug.SceneObject) && (mug.IsJuice || !_IsJuiceRequired))
            Scan(hit.Collider.SceneObject);
    }
}
