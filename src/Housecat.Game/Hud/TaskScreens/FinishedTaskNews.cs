using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Sound;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>
/// Greets each task that ends with a fanfare, and says of those that got no card that they are done, one after another.
/// </summary>
public sealed class FinishedTaskNews : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float ReadingTime = 3f;

    internal CardStage _stage;
    internal TaskInfoPanel _panel;
    internal TaskCompleteOfferLogic _cards;

    private readonly Queue<QuestTask> _untold = [];
    private QuestSystem _questSystem;
    private AudioEventSystem _audioEventSystem;
    private Routine? _telling;

    public void Construct(QuestSystem questSystem, AudioEventSystem audioEventSystem) =>
        (_questSystem, _audioEventSystem) = (questSystem, audioEventSystem);

    protected override void OnEnable() => _questSystem.OnTaskDone += Tell;

    protected override void OnDisable() => _questSystem.OnTaskDone -= Tell;

    private void Tell(QuestTask task)
    {
        // Nobody was asked for it, nor gets anything that he could spend: it is a step of another task.
        if (task is { IsStoryTask: false, MoneyAward: 0 })
            return;

        // One is enough for tasks that end together.
        if (!Audio.IsPlaying(_audioEventSystem.MissionComplete))
            _audioEventSystem.PlayOnHead(_audioEventSystem.MissionComplete, volume: 1f);
        if (_cards.Shows(task))
            return;

        _untold.Enqueue(task);
        if (_telling is not { IsDone: false })
            _telling = StartRoutine(TellAll());
    }

    private IEnumerator<Wait> TellAll()
    {
        while (_untold.TryDequeue(out var task))
        {
            _panel.Fill(task);
            _stage.Ask(_panel, CardRank.News, ReadingTime);
            yield return Wait.While(() => _stage.Has(_panel));
            yield return Wait.Seconds(TaskInfoPanel.FadeTime);
        }
    }
}
