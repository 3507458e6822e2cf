using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Startup;

public sealed class GrannyHouseSceneController : SceneController
{
    private QuestSystem _questSystem;

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    /// <summary>A developer's shortcut: with the watch open, ends its first task.</summary>
    [Uncalled]
    public void FinishMission()
    {
        if (Scene.Find<IStoryWatch>() is { IsTaskMenuOpen: true })
            _questSystem.DebugFinishTask();
    }
}
