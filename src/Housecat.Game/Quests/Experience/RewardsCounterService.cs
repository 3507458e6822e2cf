/*
 * Holds the level and experience in memory, between the stored record and the display. Entering a
 * scene reloads them from SaveLoadProgressService and reports them through OnRewardsSet after a
 * short delay. AddExperience changes them, raises one of the two change events and asks for a
 * save, which comes back into SaveRewards through OnProgressSave. Construct must therefore run
 * before OnInitialize, and OnInitialize before the first save, or that record goes out without
 * these values.
 */
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Progress;

namespace Housecat.Game.Quests.Experience;

/// <summary>Counts the cat's experience and level.</summary>
public sealed class RewardsCounterService : SceneBoundService
{
    private const int LevelExperienceStep = 125;
    private const int FirstLevel = 1;

    /// <summary>Seconds after a load, when the display is listening.</summary>
    private const float ReportDelay = 0.5f;

    private SaveLoadProgressService _saveLoadProgressService;

    public delegate void RewardsSet(int levelExperience, int level, int targetLevelExperience, int money);

    public delegate void LevelChanged(int levelExperience, int level, int targetLevelExperience);

    public event RewardsSet? OnRewardsSet;

    /// <summary>Gives the experience within the level. Not raised when the level changes.</summary>
    public event Action<int>? OnExperienceChanged;

    public event LevelChanged? OnLevelChanged;

    public int CurrentLevel { get; private set; } = FirstLevel;

    /// <summary>Within the current level.</summary>
    public int CurrentLevelExperience { get; private set; }

    /// <summary>
    /// The running total: unlike CurrentLevelExperience, it isn't reduced when a level is gained.
    /// </summary>
    public int CurrentCollectedExperience { get; private set; }

    /// <summary>
    /// Always none: <see cref="OnRewardsSet"/> has a place for money, but that is counted in <c>Quests/Money</c>.
    /// </summary>
    public int CurrentMoneyCount => 0;

    /// <summary>
    /// Grows with the level: 125 at level 1, 250 at level 2, 375 at level 3.
    /// </summary>
    private int TargetLevelExperience => LevelExperienceStep * CurrentLevel;

    public void Construct(SaveLoadProgressService saveLoadProgressService) =>
        _saveLoadProgressService = saveLoadProgressService;

    public override void OnInitialize()
    {
        base.OnInitialize();
        _saveLoadProgressService.OnProgressSave += SaveRewards;
    }

    /// <summary>Gains one level at most; a larger surplus waits for the next award.</summary>
    public void AddExperience(int experience)
    {
        // Zero passes, and can still gain a level if an earlier surplus is waiting.
        if (experience < 0)
            return;

        CurrentLevelExperience += experience;
        CurrentCollectedExperience += experience;
        if (CurrentLevelExperience < TargetLevelExperience)
        {
            OnExperienceChanged?.Invoke(CurrentLevelExperience);
        }
        else
        {
            // Subtract before raising the level, because the target is worked out from
            // CurrentLevel. At level 1 with 100, an award of 400 makes 500; 500 - 125 leaves 375
            // at level 2, whose target is 250, so the event reports 375 of 250.
            CurrentLevelExperience -= TargetLevelExperience;
            CurrentLevel++;
            OnLevelChanged?.Invoke(CurrentLevelExperience, CurrentLevel, TargetLevelExperience);
        }

        // Comes last because SaveRewards copies the properties as they stand during this call.
        _saveLoadProgressService.SaveProgress();
    }

    public void GetCurrentRewards(out int levelExperience, out int level, out int targetLevelExperience) =>
        (levelExperience, level, targetLevelExperience) = (CurrentLevelExperience, CurrentLevel, TargetLevelExperience);

    public void SaveRewards(SaveObject record)
    {
        record.CurrentLevel = CurrentLevel;
        record.CurrentCollectedExperience = CurrentCollectedExperience;
        record.CurrentLevelExperience = CurrentLevelExperience;
    }

    protected override void EnterScene() => TryLoadRewardsProgress();

    protected override void LeaveScene() { }

    private void TryLoadRewardsProgress()
    {
        var record = _saveLoadProgressService.LoadProgress() ?? new SaveObject();
        // A new record has level 0, which would make the target 0 and let any award gain a level.
        CurrentLevel = Math.Max(FirstLevel, record.CurrentLevel);
        CurrentLevelExperience = record.CurrentLevelExperience;
        CurrentCollectedExperience = record.CurrentCollectedExperience;
        // The values are read when the delay ends, so experience gained meanwhile is included.
        After(
            ReportDelay,
            () => OnRewardsSet?.Invoke(CurrentLevelExperience, CurrentLevel, TargetLevelExperience, CurrentMoneyCount)
        );
    }
}
