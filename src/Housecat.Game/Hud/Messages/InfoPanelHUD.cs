using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Sound;

namespace Housecat.Game.Hud.Messages;

/// <summary>A panel that pops up with a message and an icon, and goes away again.</summary>
public sealed class InfoPanelHUD : Behaviour
{
    private const float ScaleSeconds = 0.2f;

    internal Label _messageText;
    internal Image _messageIcon;
    internal Transform _canvasHUD;
    internal ParticleSystem? _shineParticleSystem;
    internal Sprite? _baseIcon;

    /// <summary>Seconds.</summary>
    internal float _timeForShowMessage = 4f;

    private AudioEventSystem _audioEventSystem;
    private Tween? _scaling;
    private Routine? _showing;

    public bool IsOpened { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void OpenHUD()
    {
        IsOpened = true;
        _scaling?.Kill();
        _canvasHUD.SceneObject.SetActive(true);
        _scaling = _canvasHUD.TweenScale(Vector3.One, ScaleSeconds);
    }

    public void CloseHUD()
    {
        IsOpened = false;
        _scaling?.Kill(complete: true);
        _scaling = _canvasHUD
            .TweenScale(Vector3.Zero, ScaleSeconds)
            .OnComplete(() => _canvasHUD.SceneObject.SetActive(false));
    }

    public void SetMessage(string text) => _messageText.Text = text;

    /// <summary>Brings good news, with a fanfare.</summary>
    public void ShowMessage(string text, Sprite? icon = null)
    {
        Tell(text, _timeForShowMessage);
        _shineParticleSystem?.Play();
        _messageIcon.Sprite = icon ?? _baseIcon;
        _audioEventSystem.PlayOnObject(_audioEventSystem.MissionComplete, SceneObject);
    }

    /// <summary>Shows a text for that many seconds or, without them, until the next one.</summary>
    public void Tell(string text, float? seconds = null)
    {
        _showing?.Stop();
        SetMessage(text);
        OpenHUD();

        // Not a tween, which would rush through it while a new scene settles in the dark.
        _showing = seconds is { } time ? After(time, CloseHUD) : null;
    }

    protected override void OnStart() => CloseHUD();
}
