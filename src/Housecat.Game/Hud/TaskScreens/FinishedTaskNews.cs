using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Sound;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>Greets each task that ends with a fanfare, and says of those that got no card that they are done, one after another.</summary>
public sealed class FinishedTaskNews : Behaviour
{
    // Seconds.
    private const float ShowTime = 3f;
    private const float Pause = 0.4f;

    internal TaskInfoPanel _panel;
    internal TaskCompleteOfferLogic _cards;

    private readonly Queue<QuestTask> _untold = [];
    private QuestSystem _questSystem;
    private AudioEventSystem _audioEventSystem;
    private Routine? _telling;

    private Fader? Fader => field ??= Scene.Find<Fader>();

    public void Construct(QuestSystem questSystem, AudioEventSystem audioEventSystem) =>
        (_questSystem, _audioEventSystem) = (questSystem, audioEventSystem);

    protected override void OnEnable() => _questSystem.OnTaskDone += Tell;

    protected override void OnDisable() => _questSystem.OnTaskDone -= Tell;

    private void Tell(QuestTask task)
    {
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
            yield return Wait.Until(() => Fader is not { IsCovering: true });
            _panel.Fill(task);
            _panel.Appear();
            yield return Wait.Seconds(ShowTime);
            _panel.Disappear();
            yield return Wait.Seconds(Pause);
        }
    }
}
