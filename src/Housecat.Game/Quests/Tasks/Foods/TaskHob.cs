/*
 * Moves each tagged hob between two lists, unlit and lit, as the collector reports it on or off,
 * and raises or lowers the subtask count with it. The task ends once the count reaches
 * SubTaskCount.
 */
using Housecat.Game.Props.Cookers;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Wants a number of tagged gas hobs alight at once.</summary>
public sealed class TaskHob : QuestTask
{
    internal Type[] _hobsTags = [];

    private readonly List<Hob> _enabledHobs = [];
    /// <summary>
    /// Holds only the tagged hobs not yet counted as lit; a hob is in this list or in _enabledHobs,
    /// not both.
    /// </summary>
    private List<Hob> _hobs = [];

    public override void Init()
    {
        base.Init();
        _hobs = SceneLookups.Tagged<Hob>(_hobsTags);
        _enabledHobs.Clear();
    }

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnHobOn += CheckEnableHob;
        _environmentEventCollector.OnHobOff += CheckDisableHob;
        // FindAll gives a separate list, which matters because CheckEnableHob removes from _hobs
        // during the loop.
        foreach (var hob in _hobs.FindAll(hob => hob.IsLit))
            CheckEnableHob(hob);
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnHobOn -= CheckEnableHob;
        _environmentEventCollector.OnHobOff -= CheckDisableHob;
    }

    private void CheckEnableHob(Hob hob)
    {
        // Remove fails for an untagged hob and for one already counted, so a repeated event can't
        // count twice.
        if (!_hobs.Remove(hob))
            return;
        _enabledHobs.Add(hob);
        ActionSubTaskIncrement();
        Log.Info($"Detection of enabling {hob.SceneObject.Name}");
        CheckTask();
    }

    private void CheckDisableHob(Hob hob)
    {
        if (!_enabledHobs.Remove(hob))
            return;
        _hobs.Add(hob);
        // Putting out one of two lit hobs takes the count from 2 to 1, so it must be lit again.
        ActionSubTaskDecrement();
        CheckTask();
    }

    private void CheckTask()
    {
        if (SubTaskCompletedCount < SubTaskCount)
            return;
        Log.Info($"Task completed because of SubTaskCount: {SubTaskCount}. {SceneObject.GetObjectPath()}");
        ActionTaskEnd();
    }
}
