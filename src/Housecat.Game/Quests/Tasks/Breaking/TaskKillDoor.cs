/*
 * Init looks up the first door with the tag, and activation makes it hittable and subscribes to
 * door kills.
 */
using Housecat.Game.Props.Doors;

namespace Housecat.Game.Quests.Tasks.Breaking;

/// <summary>Lets a tagged door be battered, and ends when it is down.</summary>
public sealed class TaskKillDoor : QuestTask
{
    internal Type _doorTag;

    private KillableDoor? killableDoor;

    public override void Init()
    {
        base.Init();
        killableDoor = SceneLookups.FirstTagged<KillableDoor>(_doorTag);
    }

    protected override void ActivateTask()
    {
        killableDoor?.CanBeHitted = true;
        _environmentEventCollector.OnKillableDoorKilled += CheckDoor;
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnKillableDoorKilled -= CheckDoor;

    /// <summary>
    /// Kills of other doors reach this handler too, so the reference comparison keeps them from
    /// ending the task.
    /// </summary>
    private void CheckDoor(KillableDoor door) => EndIf(door == killableDoor);
}
