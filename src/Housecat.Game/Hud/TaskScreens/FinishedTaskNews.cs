using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Transitions;
using Housecat.Game.Offers;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>Says of each task that ended, and got no card of its own, that it is done. One after another.</summary>
public sealed class FinishedTaskNews : Behaviour
{
    // Seconds.
    private const float ShowTime = 3f;
    private const float Pause = 0.4f;

    internal TaskInfoPanel _panel;
    internal TaskCompleteOfferLogic _cards;

    private readonly Queue<QuestTask> _untold = [];
    private QuestSystem _questSystem;
    private Routine? _telling;

    private Fader? Fader => field ??= Scene.Find<Fader>();

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    protected override void OnEnable() => _questSystem.OnTaskDone += Tell;

    protected override void OnDisable() => _questSystem.OnTaskDone -= Tell;

    private void Tell(QuestTask task)
    {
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
            yield return Wait.Until(() => Fader is not { IsCovering: true });
            _panel.Fill(task);
            _panel.Appear();
            yield return Wait.Seconds(ShowTime);
            _panel.Disappear();
            yield return Wait.Seconds(Pause);
        }
    }
}
