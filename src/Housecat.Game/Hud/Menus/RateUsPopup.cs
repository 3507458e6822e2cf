using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Notes;
using Housecat.Publisher;

namespace Housecat.Game.Hud.Menus;

/// <summary>Asks for a rating, in passing. Any answer, closing included, is remembered; playing on is none.</summary>
public sealed class RateUsPopup : Popup
{
    /// <summary>The stored setting that is 1 once it has been answered.</summary>
    public const string AnsweredKey = "WasRewardShowed";

    /// <summary>Seconds.</summary>
    private const float ThanksTime = 3f;

    internal Button[] rateButtons = [];
    internal string _thanks = "";

    /// <summary>It comes after the praise, and again after whatever else comes up.</summary>
    public void Show()
    {
        if (!IsShowing)
            _stage.Ask(this, CardRank.Question);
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

    protected override void OnClosed()
    {
        Settings.SetInt(AnsweredKey, 1);
        Settings.Flush();
    }

    private void Rate()
    {
        // Stored first: the store's dialog may take the player out of the game for good.
        Hide();
        Corvenna.ShowRatePopup();
        Scene.Find<InfoPanelHUD>()?.Tell(_thanks, seconds: ThanksTime);
    }
}
