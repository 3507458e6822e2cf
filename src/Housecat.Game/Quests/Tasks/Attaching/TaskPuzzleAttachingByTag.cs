using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Jigsaws;

namespace Housecat.Game.Quests.Tasks.Attaching;

/// <summary>Ends when a piece of one row of a puzzle is seated; if cycled, once for every piece.</summary>
public sealed class TaskPuzzleAttachingByTag : QuestTask
{
    internal Type[] _puzzleTags = [];

    /// <summary>The row.</summary>
    internal int rawIndex;

    private List<ArticulationAttacher> _needToAttachKeys = [];

    /// <summary>For the award, which runs as the task ends.</summary>
    public IPuzzleTag? LastAttachedPuzzle { get; private set; }

    public override void Init()
    {
        base.Init();
        _needToAttachKeys = SceneLookups
            .Tagged<ArticulationAttacher>(_puzzleTags)
            .FindAll(piece => piece.Get<IPuzzleTag>()?.Raw == rawIndex);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnArticulationAttacherAttached += CheckAttach;

    protected override void DeactivateTask() =>
        _environmentEventCollector.OnArticulationAttacherAttached -= CheckAttach;

    private void CheckAttach(ArticulationAttacher key)
    {
        if (!_needToAttachKeys.Remove(key))
            return;

        LastAttachedPuzzle = key.Get<IPuzzleTag>();
        ActionTaskEnd();
    }
}
