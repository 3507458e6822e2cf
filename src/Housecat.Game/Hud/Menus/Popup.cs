using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;

namespace Housecat.Game.Hud.Menus;

/// <summary>A card with buttons, which an animator brings in and takes out.</summary>
public abstract class Popup : Behaviour, ICard
{
    /// <summary>The animator's bool.</summary>
    public const string ShowingParameter = "Showing";

    /// <summary>Seconds.</summary>
    private const float SwitchOffDelay = 0.5f;

    internal CardStage _stage;
    internal Button closeButton;

    private Routine? _switchOff;

    /// <summary>It may still be waiting for another card to go.</summary>
    public bool IsShowing => _stage.Has(this);

    public void Hide()
    {
        if (!IsShowing)
            return;

        _stage.Dismiss(this);
        OnClosed();
    }

    public virtual void Appear()
    {
        _switchOff?.Stop();
        SceneObject.SetActive(true);
        Get<MenuKeys>()?.Enabled = true;
        Require<Animator>().SetBool(ShowingParameter, true);
    }

    public virtual void Disappear()
    {
        Require<Animator>().SetBool(ShowingParameter, false);
        Get<MenuKeys>()?.Enabled = false;
        _switchOff = After(Wait.RealSeconds(SwitchOffDelay), () => SceneObject.SetActive(false));
    }

    protected override void OnWake() => SceneObject.SetActive(IsShowing);

    protected override void OnEnable() => closeButton.Clicked += Hide;

    protected override void OnDisable() => closeButton.Clicked -= Hide;

    /// <summary>The player has had enough of it.</summary>
    protected virtual void OnClosed() { }
}
