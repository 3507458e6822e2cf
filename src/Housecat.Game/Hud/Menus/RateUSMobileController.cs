using Housecat.Engine.Scenes;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Hud.Menus;

/// <summary>
/// Asks for a rating after every story task that the player did, once he knows the game, until he has answered. It
/// waits until he rests and nothing else goes on, and steps back as soon as something does.
/// </summary>
public sealed class RateUSMobileController : Behaviour
{
    /// <summary>Seconds without a key or the mouse at work, and without anything else going on.</summary>
    private const float RestTime = 5f;

    /// <summary>Seconds since the last task was done, after which the player is in the middle of another.</summary>
    private const float AfterTask = 30f;

    /// <summary>Story tasks done before a player can tell whether he is having fun.</summary>
    [SetByContent]
    internal int _tasksToKnowTheGame = 1;

    internal RateUsPopup _rateUsPopup;
    internal CardStage _stage;

    private QuestSystem _questSystem;
    private ActorsContainer? _actors;
    private IPastime[] _pastimes = [];
    private bool _isDue;
    private float _peacefulFrom;
    private float _doneAt;

    /// <summary>Whoever has something in the paw has plans for it, even if he only waits for them to work.</summary>
    private bool IsSomethingGoingOn =>
        ObjectGrabInteractor.IsInProcess
        || _actors is { IsCatLeftAlone: false }
        || _questSystem.CurrentActivePhase is not { IsTransmissionShown: true, IsPhaseCompleted: false }
        || Array.Exists(_pastimes, static pastime => pastime.IsGoingOn);

    /// <summary>Only the last message of all is still to be followed, or not even that.</summary>
    private bool IsFinale => _questSystem.AllQuestPhases.Count(phase => !phase.IsPhaseCompleted) <= 1;

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    public void RateUs()
    {
        if (Settings.GetInt(RateUsPopup.AnsweredKey, 0) < 1)
            _rateUsPopup.Show();
    }

    protected override void OnEnable() => _questSystem.OnStoryTaskCompleted += FollowTasks;

    protected override void OnStart() =>
        (_actors, _pastimes) = (Scene.Find<ActorsContainer>(), [.. Scene.FindAll<IPastime>()]);

    protected override void OnFrame()
    {
        if (_rateUsPopup.IsShowing)
        {
            if (!IsSomethingGoingOn)
                return;
            _rateUsPopup.Withdraw();
            _isDue = true;
        }
        if (!_isDue || Time.Now - _doneAt > AfterTask)
            return;

        if (!_stage.IsEmpty || IsSomethingGoingOn)
            _peacefulFrom = Time.Now;
        else if (MathF.Min(Input.IdleTime, Time.Now - _peacefulFrom) >= RestTime)
        {
            _isDue = false;
            RateUs();
        }
    }

    protected override void OnDisable() => _questSystem.OnStoryTaskCompleted -= FollowTasks;

    private void FollowTasks()
    {
        _peacefulFrom = _doneAt = Time.Now;
        _isDue =
            !IsFinale
            && (
                _isDue
                || (
                    _questSystem.FinishedStoryTasks.LastOrDefault() is { TookEffort: true }
                    && _questSystem.AllStoryTasks.Count(task => task.IsCompleted) > _tasksToKnowTheGame
                )
            );
    }
}
