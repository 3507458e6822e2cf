using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Notes;
using Housecat.Publisher;

namespace Housecat.Game.Hud.Menus;

/// <summary>Asks for a rating. Any answer, closing included, is remembered; playing on is none.</summary>
public sealed class RateUsPopup : Popup
{
    /// <summary>The stored setting that is 1 once it has been answered.</summary>
    public const string AnsweredKey = "WasRewardShowed";

    private const string Thanks = "Thank you! That was worth a purr.";

    /// <summary>Seconds.</summary>
    private const float ThanksTime = 3f;

    /// <summary>In the units of the interface. No hand goes straight to a button.</summary>
    private const float LongestDetour = 50f;

    internal Button[] rateButtons = [];
    internal UiElement _card;

    private Vector2? _pointer;
    private float _detour;

    /// <summary>Whatever comes up next ends it.</summary>
    public void Show()
    {
        if (!IsShowing)
            _stage.Ask(this, CardRank.Question);
    }

    /// <summary>Takes the question back, to be asked again.</summary>
    public void Withdraw() => _stage.Dismiss(this);

    public override void Appear()
    {
        base.Appear();
        (_pointer, _detour) = (null, 0f);
        LendPointer();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        foreach (var button in rateButtons)
            button.Clicked += Rate;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        foreach (var button in rateButtons)
            button.ClearListeners();
    }

    protected override void OnFrame()
    {
        if (!Input.IsPointerCaptured && Input.MouseDelta != Vector2.Zero && IsLookingRound())
            Withdraw();
    }

    protected override void OnPassedOver() => Withdraw();

    protected override void OnClosed()
    {
        Settings.SetInt(AnsweredKey, 1);
        Settings.Flush();
    }

    /// <summary>
    /// Whoever wants to answer goes straight to the card; whoever wants to turn goes anywhere else, or past it.
    /// </summary>
    private bool IsLookingRound()
    {
        var (last, now) = (_pointer, Transform.InverseTransformPoint(new Vector3(Input.MousePosition, 0f)).AsVector2());
        _pointer = now;
        if (last is { } before && DistanceToCard(now) is > 0f and var distance)
            _detour += Vector2.Distance(before, now) + distance - DistanceToCard(before);
        return _detour > LongestDetour;
    }

    private float DistanceToCard(Vector2 point)
    {
        var centre = Transform.InverseTransformPoint(new Vector3(_card.Panel.ScreenCentre, 0f)).AsVector2();
        var away = Vector2.Abs(point - centre) - _card.Panel.Size / 2f;
        return Vector2.Max(away, Vector2.Zero).Length();
    }

    private void Rate()
    {
        // Stored first: the store's dialog may take the player out of the game for good.
        Hide();
        Corvenna.ShowRatePopup();
        Scene.Find<InfoPanelHUD>()?.Tell(Thanks, seconds: ThanksTime);
    }
}
