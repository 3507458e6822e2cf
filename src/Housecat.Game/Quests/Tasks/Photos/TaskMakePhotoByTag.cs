/*
 * Init looks up the tagged colliders for this visit, and each camera shot is then compared with
 * them. One matching ray hit is enough; a shot with no hits leaves the task running.
 */
using Housecat.Engine.Physics;

namespace Housecat.Game.Quests.Tasks.Photos;

/// <summary>Ends with a photo of any tagged thing. Only a thing's first collider counts.</summary>
public sealed class TaskMakePhotoByTag : QuestTask
{
    internal Type[] _needToShootTags = [];

    private List<Collider> _colliders = [];

    public override void Init()
    {
        base.Init();
        // Inactive things are looked up too, so one that is switched on later in the visit can
        // still be photographed.
        _colliders = SceneLookups.Tagged<Collider>(_needToShootTags, includeInactive: true);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnInstantCameraShot += CheckShot;

    protected override void DeactivateTask() => _environmentEventCollector.OnInstantCameraShot -= CheckShot;

    private void CheckShot(RaycastHit[] hits) => EndIf(hits.Any(hit => _colliders.Contains(hit.Collider)));
}
