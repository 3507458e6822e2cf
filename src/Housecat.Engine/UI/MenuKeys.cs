using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI;

/// <summary>
/// Lets keys work the card it stands on: the arrows choose one of its buttons, Enter or E presses that, and Escape
/// presses the one that closes the card. Of several open cards the newest has the keys.
/// </summary>
public sealed class MenuKeys : Behaviour
{
    /// <summary>Seconds of real time for which a new card is deaf, as the player may be hammering a key.</summary>
    private const float DeafTime = 0.4f;

    private static readonly Outline Mark = new(Colour.Hex(0x3B2F4A), 3);
    private static readonly Key[] PressKeys = [Key.Enter, Key.KeypadEnter, Key.E];

    private Button? _chosen;
    private Outline _usualOutline;
    private float _deafUntil;

    /// <summary>Chosen when the card opens: whatever does no harm.</summary>
    public Button? First { get; init; }

    /// <summary>Pressed by Escape.</summary>
    public Button? Close { get; init; }

    /// <summary>These take the sideways arrows, for a card that turns pages.</summary>
    public (Button Left, Button Right)? Pages { get; init; }

    /// <summary>Whether its keys are the ones that count.</summary>
    public bool IsNewest => Runtime.State<OpenCards>().Cards is [.., var newest] && newest == this;

    /// <summary>Whether Escape belongs to a card other than this one.</summary>
    public static bool IsEscapeTaken(Runtime runtime, MenuKeys? except) =>
        runtime.Input.IsDialogOpen
        && runtime.State<OpenCards>().Cards is [.., { Close: not null } newest]
        && newest != except;

    protected override void OnEnable()
    {
        Runtime.State<OpenCards>().Cards.Add(this);
        _deafUntil = Time.RealTime + DeafTime;
        Choose(null);
    }

    protected override void OnDisable()
    {
        Runtime.State<OpenCards>().Cards.Remove(this);
        Choose(null);
    }

    protected override void OnFrame()
    {
        // A card on its way in or out doesn't free the pointer, and the player is still at play.
        if (!Input.IsDialogOpen)
            _deafUntil = Time.RealTime + DeafTime;
        if (!IsNewest || Time.RealTime < _deafUntil)
            return;

        if (_chosen is not { IsUsable: true })
            Choose(First is { IsUsable: true } ? First : Buttons().FirstOrDefault());

        if (Input.WasPressed(Key.Escape))
            Close?.Click();
        else if (Array.Exists(PressKeys, key => Input.WasPressed(key)))
            _chosen?.Click();
        else if (Input.WasPressed(Key.LeftArrow) && Pages is { } back)
            back.Left.Click();
        else if (Input.WasPressed(Key.RightArrow) && Pages is { } on)
            on.Right.Click();
        else if (Input.WasPressed(Key.LeftArrow) || Input.WasPressed(Key.UpArrow))
            Step(-1);
        else if (Input.WasPressed(Key.RightArrow) || Input.WasPressed(Key.DownArrow))
            Step(+1);
    }

    private List<Button> Buttons() =>
        [
            .. GetAllInChildren<Button>()
                .Where(button => button.IsUsable && button != Pages?.Left && button != Pages?.Right),
        ];

    private void Step(int by)
    {
        var buttons = Buttons();
        if (buttons.Count > 0)
            Choose(buttons[(buttons.IndexOf(_chosen!) + by + buttons.Count) % buttons.Count]);
    }

    private void Choose(Button? button)
    {
        _chosen?.TargetGraphic?.Outline = _usualOutline;
        _chosen = button;
        _usualOutline = button?.TargetGraphic?.Outline ?? default;
        button?.TargetGraphic?.Outline = Mark;
    }

    private sealed class OpenCards
    {
        public List<MenuKeys> Cards { get; } = [];
    }
}
