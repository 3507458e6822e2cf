using Housecat.Game.Props.Doors;

namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when the big watch on the wall starts to open.</summary>
public sealed class TaskOpenWatch : QuestTask
{
    private BigWatch? _bigWatch;

    public override void Init()
    {
        base.Init();
        _bigWatch = Scene.Find<BigWatch>();
    }

    protected override void ActivateTask() => _bigWatch?.OnWatchStartOpen += ActionTaskEnd;

    protected override void DeactivateTask() => _bigWatch?.OnWatchStartOpen -= ActionTaskEnd;
}
