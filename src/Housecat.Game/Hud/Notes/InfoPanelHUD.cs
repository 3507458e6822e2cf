using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Sound;

namespace Housecat.Game.Hud.Notes;

/// <summary>A panel that pops up with a message and an icon, and goes away again.</summary>
public sealed class InfoPanelHUD : Behaviour, ICard
{
    private const float ScaleSeconds = 0.2f;

    internal CardStage _stage;
    internal Label _messageText;
    internal Image _messageIcon;
    internal Transform _canvasHUD;
    internal ParticleSystem? _shineParticleSystem;
    internal Sprite? _baseIcon;

    /// <summary>Seconds that a note takes to read.</summary>
    internal float _timeForShowMessage = 4f;

    private AudioEventSystem _audioEventSystem;
    private Tween? _scaling;

    public bool IsOpened => _stage.Has(this);

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    [Uncalled]
    public void OpenHUD() => _stage.Ask(this, CardRank.Note);

    [Uncalled]
    public void CloseHUD() => _stage.Dismiss(this);

    public void Appear()
    {
        _scaling?.Kill();
        _canvasHUD.SceneObject.SetActive(true);
        _scaling = _canvasHUD.TweenScale(Vector3.One, ScaleSeconds);
    }

    public void Disappear()
    {
        _scaling?.Kill(complete: true);
        _scaling = _canvasHUD
            .TweenScale(Vector3.Zero, ScaleSeconds)
            .OnComplete(() => _canvasHUD.SceneObject.SetActive(false));
    }

    public void SetMessage(string text) => _messageText.Text = text;

    /// <summary>Brings good news, with a fanfare.</summary>
    [Uncalled]
    public void ShowMessage(string text, Sprite? icon = null)
    {
        Tell(text);
        _shineParticleSystem?.Play();
        _messageIcon.Sprite = icon ?? _baseIcon;
        _audioEventSystem.PlayOnObject(_audioEventSystem.MissionComplete, SceneObject);
    }

    /// <summary>Shows a text for that many seconds or, without them, for as long as a note takes to read.</summary>
    public void Tell(string text, CardRank rank = CardRank.Note, float? seconds = null)
    {
        SetMessage(text);
        _stage.Ask(this, rank, seconds ?? _timeForShowMessage);
    }

    protected override void OnStart()
    {
        if (!IsOpened)
            Disappear();
    }
}
