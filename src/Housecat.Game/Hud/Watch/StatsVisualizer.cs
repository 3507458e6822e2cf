/*
 * Keeps the latest level, experience and money in fields as events arrive, and lets routines bring
 * the labels and the bar up to them later. A gain of experience is stored at once but shown by
 * ShowGain, which on a new level also fills, celebrates and empties the bar. Money doesn't wait
 * for the menu: a single CountUp routine steps the label towards the total. Construct has to run
 * before the object is enabled, as OnEnable subscribes to the services.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.Quests.Experience;
using Housecat.Game.Sound;

namespace Housecat.Game.Hud.Watch;

/// <summary>
/// Shows level, experience and money. Gains of experience wait for the menu, so keep its own object active.
/// </summary>
public sealed class StatsVisualizer : Behaviour
{
    // Seconds.
    private const float GainDelay = 1f;
    private const float FillTime = 0.5f;
    private const float CountUpDelay = 0.5f;
    private const float CountUpTime = 0.5f;
    private const float FishPunchTime = 0.2f;
    private const float NewsFadeTime = 0.2f;
    private const float NewsTime = 2f;

    internal Label _levelText;

    /// <summary>Says among the stars what they are for.</summary>
    internal Label _levelNews;
    internal UiGroup _levelNewsGroup;
    internal Label _experienceText;
    internal Label _moneyText;
    internal Image _expBar;
    internal Image _fishIcon;
    internal ParticleSystem _pff;
    internal TaskWatch _catWatch;

    private RewardsCounterService _rewardsCounterService;
    private AudioEventSystem _audioEventSystem;
    private ITransactionRepoService _transactionRepoService;
    private int _targetExp;
    private int _currentExp;
    private int _currentLevel;
    private int _currentMoney;
    /// <summary>
    /// The number in the label, which lags behind the current total while a count runs.
    /// </summary>
    private int _shownMoney;
    private Routine? _countUp;

    /// <summary>
    /// From 0 to 1: 30 of 120 gives 0.25. A target of zero gives an empty bar instead of a division
    /// by zero, and experience beyond the target a full one.
    /// </summary>
    private float Fill => _targetExp == 0 ? 0f : Scalar.Clamp01((float)_currentExp / _targetExp);

    public void Construct(
        RewardsCounterService rewardsCounterService,
        AudioEventSystem audioEventSystem,
        ITransactionRepoService transactionRepoService
    )
    {
        _rewardsCounterService = rewardsCounterService;
        _audioEventSystem = audioEventSystem;
        _transactionRepoService = transactionRepoService;
        // An experience event brings no level or target, so those have to be known before the
        // first one.
        rewardsCounterService.GetCurrentRewards(out _currentExp, out _currentLevel, out _targetExp);
    }

    protected override void OnEnable()
    {
        _rewardsCounterService.OnRewardsSet += SetRewards;
        _rewardsCounterService.OnLevelChanged += ChangeLevel;
        _rewardsCounterService.OnExperienceChanged += ChangeExperience;
        _transactionRepoService.OnMoneyUpdated += ChangeMoney;
    }

    /// <summary>
    /// Silent, so the label starts at the total instead of counting up to it from zero.
    /// </summary>
    protected override void OnStart() => ChangeMoney(_transactionRepoService.CalculateMoney(), isSilent: true);

    protected override void OnDisable()
    {
        _rewardsCounterService.OnRewardsSet -= SetRewards;
        _rewardsCounterService.OnLevelChanged -= ChangeLevel;
        _rewardsCounterService.OnExperienceChanged -= ChangeExperience;
        _transactionRepoService.OnMoneyUpdated -= ChangeMoney;
    }

    /// <summary>
    /// Writes everything at once, without waiting for the menu or animating.
    /// </summary>
    private void SetRewards(int exp, int level, int newTargetExp, int money)
    {
        (_currentExp, _currentLevel, _targetExp) = (exp, level, newTargetExp);
        ShowExperienceText();
        _expBar.FillAmount = Fill;
        _levelText.Text = $"{level}";
    }

    /// <summary>
    /// The level's label keeps the old number until CelebrateLevel, though the field is already
    /// new.
    /// </summary>
    private void ChangeLevel(int exp, int level, int newTargetExp)
    {
        (_currentExp, _currentLevel, _targetExp) = (exp, level, newTargetExp);
        Log.Info($"{exp}, {level}, {newTargetExp}");
        StartRoutine(ShowGain(isLevelUp: true));
    }

    private void ChangeExperience(int exp)
    {
        _currentExp = exp;
        StartRoutine(ShowGain(isLevelUp: false));
    }

    /// <summary>
    /// Reads the fields when it shows them, not when the gain came, so gains that waited together
    /// all show the latest figures.
    /// </summary>
    private IEnumerator<Wait> ShowGain(bool isLevelUp)
    {
        yield return Wait.Until(() => _catWatch.IsTaskMenuOpen);
        yield return Wait.Seconds(GainDelay);
        ShowExperienceText();
        _experienceText.Punch();
        yield return Wait.Seconds(Punches.Duration);

        if (isLevelUp)
        {
            // Going from 90/100 to 20/150, the bar runs from 0.9 to 1, is emptied by
            // CelebrateLevel, and then fills to about 0.13. Without this detour it would seem to
            // shrink.
            FillBarTo(1f);
            yield return Wait.Seconds(FillTime);
            CelebrateLevel();
        }
        FillBarTo(Fill);
    }

    private void CelebrateLevel()
    {
        _levelText.Text = $"{_currentLevel}";
        _levelText.Punch();
        _pff.Play();
        _levelNews.Text = $"Level {_currentLevel}!";
        Tweens
            .Sequence()
            .For(this)
            .Insert(0f, _levelNewsGroup.TweenAlpha(1f, NewsFadeTime))
            .Insert(NewsTime, _levelNewsGroup.TweenAlpha(0f, NewsFadeTime));
        _audioEventSystem.PlayOnObject(_audioEventSystem.LevelUp, SceneObject);
        // Set at once, so that the fill that follows in ShowGain starts from empty.
        _expBar.FillAmount = 0f;
    }

    private void FillBarTo(float fill)
    {
        // An earlier fill that is still running would pull the bar towards another amount.
        Tweens.Kill(_expBar);
        _expBar.TweenFill(fill, FillTime);
    }

    private void ShowExperienceText() => _experienceText.Text = $"{_currentExp}/{_targetExp}xp";

    private void ChangeMoney(int money, bool isSilent)
    {
        _currentMoney = money;
        // A silent change also ends a running count, as the label then equals the total and the
        // loop stops. Otherwise a count starts only if none is running; one that is picks up the
        // new total by itself.
        if (isSilent)
            ShowMoney(money);
        else if (money > _shownMoney && _countUp is not { IsDone: false })
            _countUp = StartRoutine(CountUp());
    }

    /// <summary>There is only ever one, and it runs towards the total as that is at each step.</summary>
    private IEnumerator<Wait> CountUp()
    {
        yield return Wait.Frame;
        yield return Wait.Seconds(CountUpDelay);
        _audioEventSystem.PlayOnObject(_audioEventSystem.XpUp, SceneObject);

        // Fixed for the whole count, as the pace comes from the full gain and not from what is
        // left.
        var from = _shownMoney;
        while (_shownMoney < _currentMoney)
        {
            ShowMoney(_shownMoney + 1);
            _fishIcon.Punch(FishPunchTime);
            // From 100 to 110 each step takes 0.05 s, half a second in all. If the total becomes
            // 120 on the way, the steps shorten to 0.025 s.
            yield return Wait.Seconds(CountUpTime / Math.Max(1, _currentMoney - from));
        }
    }

    /// <summary>
    /// Sets the field and the text together, as CountUp takes its next number from the field.
    /// </summary>
    private void ShowMoney(int money) => _moneyText.Text = $"{_shownMoney = money}";
}
