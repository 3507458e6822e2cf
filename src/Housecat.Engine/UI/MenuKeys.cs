using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI;

/// <summary>
/// Lets keys work the card it stands on: the arrows choose one of its buttons and sliders, Enter or E presses a button,
/// the sideways arrows move a slider, and Escape presses the button that closes the card, unless that lies over the
/// play. There Enter alone works, and only closes it, for as long as nothing frees the pointer. Of several open cards
/// the one in front has the keys.
/// </summary>
public sealed class MenuKeys : Behaviour
{
    /// <summary>Seconds of real time for which a new card is deaf, as the player may be hammering a key.</summary>
    private const float DeafTime = 0.4f;

    /// <summary>How far a key moves a slider.</summary>
    private const float Nudge = 0.05f;

    private static readonly Outline Mark = new(Colour.Hex(0x3B2F4A), 3);
    private static readonly Key[] EnterKeys = [Key.Enter, Key.KeypadEnter];
    private static readonly Key[] PressKeys = [.. EnterKeys, Key.E];

    private Widget? _chosen;
    private Outline _usualOutline;
    private float _deafUntil;
    private bool _isLeaving;
    private bool _cameInPlay;
    private int _order;

    /// <summary>The player has gone on to another choice.</summary>
    public event Action? OnStep;

    /// <summary>
    /// Chosen when the card opens: whatever does no harm. While it can't be used nothing is, until an arrow chooses.
    /// </summary>
    public Button? First { get; init; }

    /// <summary>Pressed by Escape, as soon as it can be, and by Enter while the player is still at play.</summary>
    public Button? Close { get; init; }

    /// <summary>The card comes up in the middle of the play, where Escape is for pausing.</summary>
    public bool IsOverPlay { get; init; }

    /// <summary>Names Enter on a card over the play, and shows only while Enter closes that.</summary>
    public SceneObject? EnterSign { get; init; }

    /// <summary>These take the sideways arrows, for a card that turns pages.</summary>
    public (Button Left, Button Right)? Pages { get; init; }

    private bool IsInFront => Runtime.State<OpenCards>().Cards is [.., var front] && front == this;

    /// <summary>Whether Escape closes a card other than this one.</summary>
    public static bool IsEscapeTaken(Runtime runtime, MenuKeys? except) =>
        runtime.State<OpenCards>().Cards is [.., { Close: not null, IsOverPlay: false } front] && front != except;

    /// <summary>Whether Enter closes a card that lies over the play, and so does nothing else.</summary>
    public static bool IsEnterTaken(Runtime runtime) =>
        runtime.State<OpenCards>().Cards is [.., { IsOverPlay: true, _cameInPlay: true, Close.IsUsable: true }];

    protected override void OnEnable()
    {
        _order = GetInParent<Canvas>()?.Order ?? 0;
        var cards = Runtime.State<OpenCards>().Cards;
        cards.Insert(cards.FindLastIndex(card => card._order <= _order) + 1, this);
        _deafUntil = Time.RealTime + DeafTime;
        _isLeaving = _cameInPlay = false;
        Choose(null);
    }

    protected override void OnDisable()
    {
        Runtime.State<OpenCards>().Cards.Remove(this);
        Choose(null);
    }

    protected override void OnFrame()
    {
        // A card on its way in doesn't free the pointer, and the player is still at play. Where the pointer is free without
        // it, as in a close-up, Enter is for what the player works on.
        if (!Input.IsDialogOpen)
            (_deafUntil, _cameInPlay) = (Time.RealTime + DeafTime, Input.IsPointerCaptured);
        EnterSign?.SetActive(_cameInPlay);
        if (!IsInFront)
            return;

        // The Enter that was meant for it may come just as it takes the pointer.
        var isDeaf = Time.RealTime < _deafUntil;
        _isLeaving |=
            (!IsOverPlay && Input.WasPressed(Key.Escape)) || (_cameInPlay && isDeaf && Input.WasAnyPressed(EnterKeys));
        if (_isLeaving && Close is { IsUsable: true })
        {
            _isLeaving = false;
            Close.Click();
        }
        else if (!isDeaf)
        {
            HandleChoice();
        }
    }

    private void HandleChoice()
    {
        if (_chosen is not { IsUsable: true })
            Choose(First is { IsUsable: false } ? null : First ?? Choices().FirstOrDefault());

        var (sideways, upright) = (Pressed(Key.LeftArrow, Key.RightArrow), Pressed(Key.UpArrow, Key.DownArrow));
        if (Input.WasAnyPressed(PressKeys))
            (_chosen as Button)?.Click();
        else if (sideways != 0 && _chosen is Slider slider)
            slider.Value += sideways * Nudge;
        else if (sideways != 0 && Pages is { } pages)
            (sideways < 0 ? pages.Left : pages.Right).Click();
        else if (sideways + upright is var step and not 0)
            Step(step);
    }

    private int Pressed(Key back, Key forth) =>
        Input.WasPressed(back) ? -1
        : Input.WasPressed(forth) ? 1
        : 0;

    private List<Widget> Choices() =>
        [
            .. GetAllInChildren<Widget>()
                .Where(widget =>
                    widget is Button or Slider && widget.IsUsable && widget != Pages?.Left && widget != Pages?.Right
                ),
        ];

    private void Step(int by)
    {
        var choices = Choices();
        if (choices.Count == 0)
            return;

        Choose(choices[(choices.IndexOf(_chosen!) + by + choices.Count) % choices.Count]);
        OnStep?.Invoke();
    }

    private void Choose(Widget? widget)
    {
        _chosen?.TargetGraphic?.Outline = _usualOutline;
        _chosen = widget;
        _usualOutline = widget?.TargetGraphic?.Outline ?? default;
        widget?.TargetGraphic?.Outline = Mark;
    }

    private sealed class OpenCards
    {
        /// <summary>From the back to the front.</summary>
        public List<MenuKeys> Cards { get; } = [];
    }
}
