/*
 * Shows and hides the scope, pause, vignette and tunnel pictures and plays the bang effect. The
 * scope is switched in the dark middle of a Blink, while the others change their own alpha through
 * FadeOverlay. Each of those has its own tween field, so they fade independently, and a new fade
 * replaces only the one on the same picture.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Application.Scenes;

public enum ViewType
{
    ViewRegular = 0,
    ViewScope = 1,
}

// The other pictures that can cover the screen.
public sealed partial class Fader
{
    private const float ViewScopeDarkness = 0.5f;
    private const float PauseVeilAlpha = 0.6f;

    internal Image _vignetteRenderer;
    internal Image _tunnelViewRenderer;
    internal Image _viewScopeRenderer;
    internal Image _pauseScreenRenderer;
    internal ParticleSystem _bangEffect;

    private Tween? _pauseScreenSequence;
    private Tween? _changeVignetteTween;
    private Tween? _tunnelTween;

    [Uncalled]
    public ViewType CurrentViewType { get; private set; }

    /// <summary>
    /// Blink takes the time of one half: 1 second gives 0.5 to go dark, the switch, and 0.5 to
    /// clear to a darkness of 0.5. On a screen that is kept dark, the switch happens at once.
    /// </summary>
    public void FadeToViewScope(float timeToChange) => Blink(timeToChange / 2f, ViewScopeDarkness, EnableViewScope);

    /// <summary>
    /// Clearing to exactly 0 also hides the black picture.
    /// </summary>
    public void FadeToRegularView(float timeToChange) => Blink(timeToChange / 2f, 0f, DisableViewScope);

    public void EnableViewScope() => SetView(ViewType.ViewScope);

    public void DisableViewScope() => SetView(ViewType.ViewRegular);

    public void SetRenderTextureToViewScope(RenderTexture texture) => _viewScopeRenderer.Sprite = Sprite.From(texture);

    /// <summary>Runs on while the game's time stands still.</summary>
    [Uncalled]
    public void EnablePauseScreen(float timeToChange) =>
        FadeOverlay(ref _pauseScreenSequence, _pauseScreenRenderer, PauseVeilAlpha, timeToChange)
            .Eased(_fadeCurve)
            .Unscaled();

    [Uncalled]
    public void DisablePauseScreen(float timeToChange) =>
        FadeOverlay(ref _pauseScreenSequence, _pauseScreenRenderer, 0f, timeToChange).Eased(_fadeCurve);

    [Uncalled]
    public void SetVignette(float intensity, Colour? colour = null, float timeToChange = 1f)
    {
        // Keeps the present alpha and ignores the tint's own, so the colour changes at once while
        // the strength fades on from where it was.
        if (colour is { } tint)
            _vignetteRenderer.Colour = tint with { A = _vignetteRenderer.Alpha };
        FadeOverlay(ref _changeVignetteTween, _vignetteRenderer, intensity, timeToChange);
    }

    [Uncalled]
    public void EnableTunnelView() => FadeOverlay(ref _tunnelTween, _tunnelViewRenderer, 1f, Instant);

    [Uncalled]
    public void DisableTunnelView() => FadeOverlay(ref _tunnelTween, _tunnelViewRenderer, 0f, Instant);

    public void PlayBangEffect() => _bangEffect.Play();

    /// <summary>An overlay is shown before it fades up, and hidden when it has faded to nothing.</summary>
    private static Tween FadeOverlay(ref Tween? running, Image overlay, float alpha, float seconds)
    {
        // Otherwise two tweens would drive one alpha, and an old fade to 0 could hide the overlay
        // after a new one had shown it.
        running?.Kill();
        if (alpha > 0f)
            overlay.SceneObject.SetActive(true);
        return running = overlay.TweenAlpha(alpha, seconds).OnComplete(() => overlay.SceneObject.SetActive(alpha > 0f));
    }

    private void SetView(ViewType view)
    {
        CurrentViewType = view;
        // The regular view has no picture of its own: it is the scope's being hidden.
        _viewScopeRenderer.SceneObject.SetActive(view == ViewType.ViewScope);
    }
}
