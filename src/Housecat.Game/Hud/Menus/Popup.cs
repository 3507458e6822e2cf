using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Input;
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

    /// <summary>With these the player goes on, and has seen enough of the card.</summary>
    private static readonly Key[] PlayKeys = [Key.W, Key.A, Key.S, Key.D, Key.Space, Key.Tab];

    internal CardStage _stage;
    internal Button closeButton;

    private Routine? _switchOff;
    private Routine? _waiting;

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
        _waiting?.Stop();
        Input.StopFreeingPointerFor(this);
        _switchOff = After(Wait.RealSeconds(SwitchOffDelay), () => SceneObject.SetActive(false));
    }

    protected override void OnWake() => SceneObject.SetActive(IsShowing);

    protected override void OnEnable() => closeButton.Clicked += Hide;

    protected override void OnDisable()
    {
        closeButton.Clicked -= Hide;
        Input.StopFreeingPointerFor(this);
    }

    /// <summary>The player has had enough of it.</summary>
    protected virtual void OnClosed() { }

    /// <summary>The player goes on without an answer.</summary>
    protected virtual void OnPassedOver() => Hide();

    /// <summary>Frees the pointer for as long as the player stays with the card.</summary>
    protected void LendPointer()
    {
        Input.FreePointerFor(this);
        AwaitPlay();
    }

    /// <summary>The card goes when the player goes on.</summary>
    protected void AwaitPlay() => _waiting = StartRoutine(PassOverOnPlay());

    private IEnumerator<Wait> PassOverOnPlay()
    {
        yield return Wait.Until(() => Time.TimeScale > 0f && Input.WasAnyPressed(PlayKeys));
        OnPassedOver();
    }
}
