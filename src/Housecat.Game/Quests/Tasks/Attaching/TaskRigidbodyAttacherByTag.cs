/*
 * Feeds the events of rigid keys to the counting in KeyMovingTask and can start that count afresh
 * on each visit.
 */
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Quests.Tasks.Attaching;

/// <summary>Tagged rigid keys must be seated or pulled out.</summary>
public sealed class TaskRigidbodyAttacherByTag : KeyMovingTask<RigidbodyAttacher>
{
    internal Type[] _needToAttachKeysTags = [];
    internal Type[] _needToDetachKeysTags = [];

    /// <summary>For keys that no scene point puts back: the count starts again with the scene.</summary>
    internal bool _resetSubtaskCountOnReload;

    public override void EraseData()
    {
        base.EraseData();
        ResetCount();
    }

    protected override IEnumerable<RigidbodyAttacher> FindKeysToAttach() =>
        SceneLookups.Tagged<RigidbodyAttacher>(_needToAttachKeysTags);

    protected override IEnumerable<RigidbodyAttacher> FindKeysToDetach() =>
        SceneLookups.Tagged<RigidbodyAttacher>(_needToDetachKeysTags);

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnRigidbodyAttacherAttached += CheckAttach;
        _environmentEventCollector.OnRigidbodyAttacherDeAttached += CheckDetach;
        base.ActivateTask();
        // Repeated here although EraseData does it too, so a count restored in between is dropped
        // as well.
        ResetCount();
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnRigidbodyAttacherAttached -= CheckAttach;
        _environmentEventCollector.OnRigidbodyAttacherDeAttached -= CheckDetach;
        base.DeactivateTask();
    }

    /// <summary>
    /// The base class refills its key lists on each set-up. With 2 of 3 keys counted before
    /// leaving, a kept count would end the task after one more key; from 0 it takes all three
    /// again.
    /// </summary>
    private void ResetCount()
    {
        if (_resetSubtaskCountOnReload)
            SubTaskCompletedCount = 0;
    }
}
