/*
 * Brings the transmission's panel and backdrop in and out as a card of the stage. Show and Hide
 * only put the request to the stage, while Appear and Disappear switch the objects, set the
 * animator's flag and fade the backdrop. Both of these go through Animate, which also cancels a
 * switch-off that is still pending.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Menus;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>The screen on which a phase's transmission plays.</summary>
public sealed class TransmissionTaskScreen : Behaviour, ICard
{
    /// <summary>Seconds.</summary>
    private const float SwitchOffDelay = 1f;

    internal CardStage _stage;
    internal Panel panelRT;
    internal Image backgroundImage;
    internal float targetBackAlpha = 0.7f;

    /// <summary>Seconds.</summary>
    internal float backAlphaChangeDuration = 0.4f;

    private Animator _animator;
    private Routine? _switchOff;

    [Uncalled]
    public bool IsShowing => _stage.Has(this);

    public void Show() => _stage.Ask(this, CardRank.Message);

    public void Hide() => _stage.Dismiss(this);

    public void Appear()
    {
        SetActive(true);
        Animate(isShowing: true, targetBackAlpha);
    }

    public void Disappear()
    {
        Animate(isShowing: false, 0f);
        // Leaves a second for the closing animation and the backdrop's fade. It has to come after
        // Animate, which would stop this very routine.
        _switchOff = After(SwitchOffDelay, () => SetActive(false));
    }

    protected override void OnWake()
    {
        _animator = Require<Animator>();
        SetActive(false);
    }

    private void Animate(bool isShowing, float backAlpha)
    {
        // A card that returns within that second would otherwise be switched off while it is in
        // view.
        _switchOff?.Stop();
        _animator.SetBool(Popup.ShowingParameter, isShowing);
        Tweens.Kill(backgroundImage);
        backgroundImage.TweenAlpha(backAlpha, backAlphaChangeDuration);
    }

    private void SetActive(bool isActive)
    {
        panelRT.SceneObject.SetActive(isActive);
        backgroundImage.SceneObject.SetActive(isActive);
    }
}
