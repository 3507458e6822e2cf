using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Quests.Tasks.Attaching;

/// <summary>Some keys must be seated and others pulled out. Undoing a move that counted counts back.</summary>
public abstract class KeyMovingTask<TKind> : QuestTask
    where TKind : Attacher
{
    /// <summary>Shows a ghost in the lock while the cat holds a key that is to be seated.</summary>
    internal bool _showHologram;

    private readonly List<TKind> _needToAttachKeys = [];
    private readonly List<TKind> _needToDetachKeys = [];
    private readonly List<TKind> _attachedKeys = [];
    private readonly List<TKind> _detachedKeys = [];
    private readonly GrabHolograms _holograms = new();

    public override void Init()
    {
        base.Init();
        _needToAttachKeys.AddRange(FindKeysToAttach().Distinct());
        _needToDetachKeys.AddRange(FindKeysToDetach().Distinct());
        _holograms.Track(_showHologram ? _needToAttachKeys : []);
    }

    public override void EraseData()
    {
        base.EraseData();
        _needToAttachKeys.Clear();
        _needToDetachKeys.Clear();
        _attachedKeys.Clear();
        _detachedKeys.Clear();
    }

    /// <summary>With a count of 0 it ends only when every key is where it should be.</summary>
    public void CheckTask()
    {
        if (_needToAttachKeys.Count == 0 && _needToDetachKeys.Count == 0)
            End();
        if (SubTaskCount != 0 && SubTaskCompletedCount >= SubTaskCount)
            End();
    }

    /// <summary>Neither a key that is where it should be, nor a lock that has one.</summary>
    public override bool IsMissing(SceneObject hinted)
    {
        if (!hinted.TryGet<TKind>(out var attacher))
            return true;
        return attacher.IsKey
            ? !_attachedKeys.Contains(attacher) && !_detachedKeys.Contains(attacher)
            : _needToDetachKeys.Count > 0 || !attacher.IsOccupied;
    }

    protected abstract IEnumerable<TKind> FindKeysToAttach();

    protected abstract IEnumerable<TKind> FindKeysToDetach();

    protected override void ActivateTask() => _holograms.Listen();

    protected override void DeactivateTask() => _holograms.StopListening();

    protected void CheckAttach(TKind key) =>
        Count(key, _needToAttachKeys, _attachedKeys, _detachedKeys, _needToDetachKeys);

    protected void CheckDetach(TKind key) =>
        Count(key, _needToDetachKeys, _detachedKeys, _attachedKeys, _needToAttachKeys);

    private void Count(
        TKind key,
        List<TKind> wanted,
        List<TKind> done,
        List<TKind> doneOtherWay,
        List<TKind> wantedOtherWay
    )
    {
        if (wanted.Remove(key))
        {
            done.Add(key);
            ActionSubTaskIncrement();
        }
        else if (doneOtherWay.Remove(key))
        {
            wantedOtherWay.Add(key);
            ActionSubTaskDecrement();
        }
        else
        {
            return;
        }

        CheckTask();
    }

    private void End()
    {
        ActionTaskEnd();
        _holograms.DeactivateHolograms();
    }
}
