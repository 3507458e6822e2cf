/*
 * Shows one category of wares at a time, chosen by a group of buttons, and keeps a money counter
 * up to date. Reports come in through SwitchCategory: a press goes to Choose, a release to
 * PutAway. Five buttons fill the shelves after a short wait in the Show routine; the pack button
 * instead turns the closet into a box through both animators. Construct must come before OnEnable,
 * which subscribes to the money service.
 */
using System.Globalization;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Wardrobe;

/// <summary>
/// The wardrobe's closet. Its buttons choose what its shelves hold, or turn it into the box of packs.
/// </summary>
public sealed class Closet : Behaviour
{
    /// <summary>
    /// Both animators need states with these two names, as each is told to play the same one.
    /// </summary>
    public const string ToBoxState = "ClosetToBox";
    public const string ToClosetState = "BoxToCloset";

    // Seconds.
    private const float OpeningDelay = 1f;
    private const float UnboxingTime = 0.5f;
    private const float ClearingTime = 0.1f;
    private const float FillingTime = 0.3f;

    public ButtonLinear PackButton;
    public ButtonLinear HatButton;
    public ButtonLinear GlassesButton;
    public ButtonLinear FurButton;
    public ButtonLinear WatchButton;
    public ButtonLinear ClawsButton;
    public PackCategory BundlesCategory;
    public StuffCategory HatCategory;
    public StuffCategory GlassesCategory;
    public StuffCategory FurCategory;
    public StuffCategory WatchCategory;
    public StuffCategory ClawsCategory;

    internal Animator _closetAnimator;
    internal Animator _ropeAnimator;
    internal Label _fishCounter;

    private ITransactionRepoService _transactionRepoService;
    private AudioEventSystem _audioEventSystem;
    private Dictionary<PhysicController, StuffCategory> _categories = [];
    /// <summary>
    /// The last button chosen, kept so that Show knows whether the closet has to turn back from a
    /// box first.
    /// </summary>
    private PhysicController _previousButton;
    private Routine? _showing;
    private bool _isBox;

    public Stuff[] FittingRoomStuff { get; private set; } = [];

    /// <summary>A category is still on its way in.</summary>
    [Uncalled]
    public bool IsSwitchBlocked { get; private set; }

    /// <summary>
    /// PackButton is added by hand because its category is of another type and is not in the
    /// dictionary. Before OnWake fills that dictionary, this would yield the pack button alone.
    /// </summary>
    private IEnumerable<PhysicController> Buttons => _categories.Keys.Append(PackButton);

    public void Construct(ITransactionRepoService transactionRepoService, AudioEventSystem audioEventSystem) =>
        (_transactionRepoService, _audioEventSystem) = (transactionRepoService, audioEventSystem);

    /// <summary>
    /// States other than 0 and 1 are ignored.
    /// </summary>
    public void SwitchCategory(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1)
            Choose(button);
        else if (state == 0)
            PutAway(button);
    }

    protected override void OnWake()
    {
        FittingRoomStuff = GetAllInChildren<Stuff>();
        _previousButton = HatButton;
        _categories = new()
        {
            [HatButton] = HatCategory,
            [GlassesButton] = GlassesCategory,
            [FurButton] = FurCategory,
            [WatchButton] = WatchCategory,
            [ClawsButton] = ClawsCategory,
        };
        After(OpeningDelay, OpenAtHats);
    }

    protected override void OnStart() => ShowMoney(_transactionRepoService.CalculateMoney(), isSilent: true);

    protected override void OnEnable()
    {
        _transactionRepoService.OnMoneyUpdated += ShowMoney;
        foreach (var button in Buttons)
            button.OnStateChanged += SwitchCategory;
    }

    protected override void OnDisable()
    {
        _transactionRepoService.OnMoneyUpdated -= ShowMoney;
        foreach (var button in Buttons)
            button.OnStateChanged -= SwitchCategory;
    }

    /// <summary>
    /// The isSilent argument only makes the signature fit the event; the counter changes the same
    /// way for both. The invariant culture keeps the text independent of the player's locale.
    /// </summary>
    private void ShowMoney(int money, bool isSilent) =>
        _fishCounter.Text = money.ToString(CultureInfo.InvariantCulture);

    private void OpenAtHats()
    {
        // Clears the other categories first, packs included. The hats are not shown here directly:
        // that is left to the press, which takes the usual way through SwitchCategory.
        foreach (var button in Buttons.Where(button => button != HatButton))
            PutAway(button);
        HatButton.SetButtonPress();
    }

    private void Choose(PhysicController button)
    {
        // A category still waiting to appear is called off, or it would fill the shelves after the
        // new choice. A stopped routine never reaches its own last line, so the flag is cleared
        // for it here.
        _showing?.Stop();
        IsSwitchBlocked = false;
        _transactionRepoService.RevertEquippedStuff();
        if (button == PackButton)
        {
            TurnInto(isBox: true);
            BundlesCategory.Show();
        }
        else if (_categories.TryGetValue(button, out var category))
            _showing = StartRoutine(Show(category));

        _audioEventSystem.PlayOnObject(_audioEventSystem.MenuButton, _previousButton.SceneObject);
        _previousButton = button;
    }

    private void PutAway(PhysicController button)
    {
        // Finds nothing for the pack button, whose category is hidden at the end instead.
        _categories.GetValueOrDefault(button)?.Hide();
        if (button != PackButton)
            return;
        TurnInto(isBox: false);
        BundlesCategory.Hide();
    }

    /// <summary>
    /// Every press in the group reports all the other buttons as released, whether they were down or not.
    /// </summary>
    private void TurnInto(bool isBox)
    {
        // Without this check, going from hats to glasses would replay the box-to-closet animation,
        // since the pack button reports a release then too.
        if (isBox == _isBox)
            return;
        _isBox = isBox;
        _closetAnimator.Play(isBox ? ToBoxState : ToClosetState);
        _ropeAnimator.Play(isBox ? ToBoxState : ToClosetState);
    }

    private IEnumerator<Wait> Show(StuffCategory category)
    {
        IsSwitchBlocked = true;
        // Needs _previousButton to be still the button that was left. After the packs it waits 0.5
        // s for the box to turn back, otherwise 0.1 s, so the flag stays up for 0.8 or 0.4 s in
        // all.
        yield return Wait.Seconds(_previousButton == PackButton ? UnboxingTime : ClearingTime);
        category.Show();
        yield return Wait.Seconds(FillingTime);
        IsSwitchBlocked = false;
    }
}
