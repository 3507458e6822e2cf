using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Attaching;

namespace Housecat.Game.Quests.Awards;

/// <summary>
/// Marks the piece that its task has just seen seated in the state of that row's scene point, and saves.
/// </summary>
public sealed class AwardPuzzleChangeScenePointState : TaskAward
{
    internal ScenePoint _scenePoint;

    private TaskPuzzleAttachingByTag? taskPuzzleAttaching;

    public override void Init(QuestTask? task) => taskPuzzleAttaching = task as TaskPuzzleAttachingByTag;

    public override void GetAward()
    {
        if (
            taskPuzzleAttaching?.LastAttachedPuzzle is { } piece
            && $"{_scenePoint.StateIndex:D8}"[piece.Coloumn] == '0'
        )
            _scenePoint.ChangeState(_scenePoint.StateIndex + piece.MaskValue);
    }
}
