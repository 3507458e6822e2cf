using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Shopkeeping;

/// <summary>
/// Ends when any food snaps onto the cutting spot. The tagged one shows its ghost there while it is held.
/// </summary>
public sealed class TaskShowcaseFoodInSpot : QuestTask
{
    internal Type _surfaceTypeTags;

    private GrabState? _hold;

    public override void Init()
    {
        base.Init();
        var marker = SceneLookups.FirstTagged<SurfaceMarker>(_surfaceTypeTags);
        _hold = marker?.Get<Hologram>() is { } hologram ? new(marker, hologram) : null;
    }

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnShowcaseFoodMagneted += End;
        _hold?.Listen();
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnShowcaseFoodMagneted -= End;
        _hold?.StopListening();
        _hold?.Hologram.Deactivate();
    }

    private void End(SurfaceMarker food) => ActionTaskEnd();
}
