using Housecat.Engine.Routines;
using Housecat.Engine.UI;
using Housecat.Publisher;

namespace Housecat.Game.Hud.Menus;

/// <summary>Asks for a rating. Any answer, closing included, is remembered.</summary>
public sealed class RateUsPopup : Popup
{
    /// <summary>The stored setting that is 1 once it has been answered.</summary>
    public const string AnsweredKey = "WasRewardShowed";

    /// <summary>Seconds. Nobody asked for the question, and a player who only looks at something is still at play.</summary>
    private const float LongRest = 3f;

    internal Button[] rateButtons = [];

    private Routine? _patience;
    private bool _isWithdrawn;

    /// <param name="patience">Seconds for which the player goes on at least with what the question follows.</param>
    public void Show(float patience = 0f)
    {
        if (IsShowing)
            return;

        Open(freesPointer: patience == 0f);
        if (patience > 0f)
            _patience = After(patience, () => FreePointerAtRest(LongRest));
    }

    /// <summary>Takes the question back, to be asked again.</summary>
    public void Withdraw()
    {
        _isWithdrawn = true;
        Hide();
        _isWithdrawn = false;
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

    protected override void OnHidden()
    {
        _patience?.Stop();
        if (_isWithdrawn)
            return;
        Settings.SetInt(AnsweredKey, 1);
        Settings.Flush();
    }

    private void Rate()
    {
        // Stored first: the store's dialog may take the player out of the game for good.
        Hide();
        Corvenna.ShowRatePopup();
    }
}
