using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Input;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Hud.Menus;

/// <summary>A card that an animator brings in and takes out. The pointer is free while it shows.</summary>
public abstract class Popup : Behaviour
{
    /// <summary>The animator's bool.</summary>
    public const string ShowingParameter = "Showing";

    // Seconds.
    private const float SwitchOffDelay = 0.5f;
    private const float RestTime = 0.5f;

    /// <summary>With these the player goes on, and has seen enough of the card.</summary>
    private static readonly Key[] PlayKeys = [Key.W, Key.A, Key.S, Key.D, Key.Space, Key.Tab];

    internal Button closeButton;

    private Routine? _switchOff;
    private Routine? _rest;

    private ActorsContainer? Actors => field ??= Scene.Find<ActorsContainer>();

    public bool IsShowing { get; private set; }

    public void Hide()
    {
        if (!IsShowing)
            return;

        IsShowing = false;
        Require<Animator>().SetBool(ShowingParameter, false);
        Get<MenuKeys>()?.Enabled = false;
        _rest?.Stop();
        Input.StopFreeingPointerFor(this);
        _switchOff = After(Wait.RealSeconds(SwitchOffDelay), () => SceneObject.SetActive(false));
        OnHidden();
    }

    protected override void OnWake() => SceneObject.SetActive(IsShowing);

    protected override void OnEnable() => closeButton.Clicked += Hide;

    protected override void OnDisable()
    {
        closeButton.Clicked -= Hide;
        Input.StopFreeingPointerFor(this);
    }

    protected virtual void OnHidden() { }

    /// <param name="freesPointer">Otherwise the player goes on playing, until <see cref="FreePointerAtRest"/>.</param>
    protected void Open(bool freesPointer = true)
    {
        IsShowing = true;
        _switchOff?.Stop();
        SceneObject.SetActive(true);
        Get<MenuKeys>()?.Enabled = true;
        Require<Animator>().SetBool(ShowingParameter, true);
        if (freesPointer)
            Input.FreePointerFor(this);
    }

    /// <summary>
    /// Waits for a moment without a key or the mouse at work, as the cat may be in mid-leap, and for whoever runs after it.
    /// </summary>
    /// <param name="restTime">Seconds.</param>
    protected void FreePointerAtRest(float restTime = RestTime) => _rest = StartRoutine(LendPointer(restTime));

    private IEnumerator<Wait> LendPointer(float restTime)
    {
        yield return Wait.Until(() => Input.IdleTime >= restTime && Actors?.CatPursuit is null);
        Input.FreePointerFor(this);
        yield return Wait.Until(() => Input.WasAnyPressed(PlayKeys));
        Hide();
    }
}
