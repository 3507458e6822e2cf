/*
 * Ends when a completed set of slots bears the wanted name. The tag plays no part in that: it only
 * finds the set whose ghosts are hidden at set-up and shown when the task starts.
 */
using Housecat.Game.Props.Attachers.Slots;

namespace Housecat.Game.Quests.Tasks.Attaching;

/// <summary>Ends when every slot of the set with that name is filled.</summary>
public sealed class TaskAttachSlots : QuestTask
{
    internal string ObjectName = "Slots Name";
    internal Type? _slotsTag;

    /// <summary>Keeps the tagged set's ghosts hidden until the task starts.</summary>
    internal bool hologramOnTaskStarted;

    private AttachSlots? attachSlots;

    public override void Init()
    {
        base.Init();
        // Stays null without a tag, and the hologram steps are then skipped while the task itself
        // still works.
        attachSlots = _slotsTag is null ? null : SceneLookups.FirstTagged<AttachSlots>(_slotsTag);
        if (hologramOnTaskStarted)
            attachSlots?.ChangeHologramState(false);
    }

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnAttachSlotsComplete += Check;
        if (hologramOnTaskStarted)
            attachSlots?.ChangeHologramState(true);
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnAttachSlotsComplete -= Check;

    private void Check(AttachSlots slots)
    {
        // Sets with other names also raise this event. Case is ignored.
        if (!slots.SceneObject.Name.Equals(ObjectName, StringComparison.OrdinalIgnoreCase))
            return;

        ActionSubTaskIncrement();
        ActionTaskEnd();
    }
}
