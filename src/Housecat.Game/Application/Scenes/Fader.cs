using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Application.Services;
using Housecat.Game.Sound;

namespace Housecat.Game.Application.Scenes;

/// <summary>
/// The black fade over the whole screen, which takes the sound with it. To fade <em>in</em> is to go dark.
/// </summary>
public sealed partial class Fader : Component
{
    /// <summary>Seconds: as good as at once, but without a click.</summary>
    private const float Instant = 0.01f;

    internal Image _blackScreenRenderer;
    internal Curve _fadeCurve = Curve.EaseInOut(0f, 0f, 1f, 1f);

    private AudioEventSystem _audioEventSystem;
    private HapticService _hapticService;
    private Tween? _fadeSequence;

    /// <summary>Somebody wants the screen dark until he clears it himself.</summary>
    private bool _isKeptDark;

    /// <summary>From the start of any fade until a fade out has finished.</summary>
    public bool IsInProgress { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Darkness => _blackScreenRenderer is { SceneObject.IsActiveSelf: true, Alpha: var alpha } ? alpha : 0f;

    /// <summary>The screen is black, or nearly.</summary>
    public bool IsCovering => Darkness > 0.5f;

    public bool HidesView => IsInProgress || IsCovering;

    public void Construct(AudioEventSystem audioEventSystem, HapticService hapticService)
    {
        _audioEventSystem = audioEventSystem;
        _hapticService = hapticService;
    }

    public void ApplyStartFaderState()
    {
        SetBlackScreen();
        _hapticService.PlayLoadingHit();
    }

    public void SetBlackScreen()
    {
        _isKeptDark = true;
        SetBlackScreenIntensity(1f);
        _audioEventSystem.SetMasterVolume(0f, Instant);
    }

    [Uncalled]
    public void SetTransparentScreen()
    {
        _isKeptDark = false;
        SetBlackScreenIntensity(0f);
        _audioEventSystem.SetMasterVolume(1f, Instant);
    }

    /// <summary>Leaves the volume alone.</summary>
    public void SetBlackScreenIntensity(float newIntensity)
    {
        _blackScreenRenderer.SceneObject.SetActive(newIntensity > 0f);
        _blackScreenRenderer.Colour = new Colour(0f, 0f, 0f, newIntensity);
    }

    /// <summary>Darkens to the alpha <paramref name="endPoint"/>, and falls silent whatever that is.</summary>
    public void FadeIn(float timeToChange, float endPoint)
    {
        _isKeptDark = true;
        Darken(timeToChange, endPoint);
    }

    public void FadeOut(float timeToChange, float endPoint)
    {
        _isKeptDark = false;
        Clear(timeToChange, endPoint);
    }

    [Uncalled]
    public void FadeInOut(float timeToChange) => Blink(timeToChange, endPoint: 0f);

    /// <summary>A screen that is kept dark stays so.</summary>
    private void Blink(float halfTime, float endPoint, Action? inTheDark = null)
    {
        if (_isKeptDark)
        {
            inTheDark?.Invoke();
            return;
        }

        Darken(halfTime, 1f);
        Tweens
            .After(
                halfTime,
                () =>
                {
                    inTheDark?.Invoke();
                    if (!_isKeptDark)
                        Clear(halfTime, endPoint);
                }
            )
            .For(this);
    }

    private void Darken(float seconds, float endPoint)
    {
        _blackScreenRenderer.SceneObject.SetActive(true);
        Fade(seconds, endPoint, volume: 0f);
    }

    private void Clear(float seconds, float endPoint) =>
        Fade(seconds, endPoint, volume: 1f)
            .OnComplete(() =>
            {
                IsInProgress = false;
                if (endPoint == 0f)
                    _blackScreenRenderer.SceneObject.SetActive(false);
            });

    private Tween Fade(float seconds, float alpha, float volume)
    {
        IsInProgress = true;
        _fadeSequence?.Kill();
        _audioEventSystem.SetMasterVolume(volume, seconds);
        return _fadeSequence = _blackScreenRenderer.TweenAlpha(alpha, seconds).Eased(_fadeCurve);
    }
}
