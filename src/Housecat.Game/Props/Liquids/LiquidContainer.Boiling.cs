/*
 * Fades the boiling bubbles in and out by scaling their start size. Two paths lead here: the
 * surface marker reports a change of area, or the container switches between empty and filled and
 * checks again. The second is needed because an empty container refuses to start, even on a hot
 * area.
 */
using Housecat.Engine.Particles;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Props.Liquids;

public sealed partial class LiquidContainer
{
    private const float BoilingFadeSeconds = 2f;

    internal ParticleSystem _boilingBubbles;

    private FloatRange _boilingSize;
    private Tween? _boilingTween;

    public event Action<LiquidContainer>? OnBoiling;

    public bool IsBoiling { get; private set; }

    public void StartBoiling(bool isSmooth)
    {
        if (IsEmpty)
            return;
        // A fade still running would go on writing its own bubble size over the new one.
        _boilingTween?.Kill();
        ScaleBubbles(isSmooth ? 0f : 1f);
        if (isSmooth)
            _boilingTween = Tweens.Value(0f, 1f, BoilingFadeSeconds, ScaleBubbles).For(this);
        _boilingBubbles.Play();
        // Raised before the flag below is set, so a listener still reads IsBoiling as false.
        OnBoiling?.Invoke(this);
        IsBoiling = true;
    }

    public void StopBoiling(bool isSmooth)
    {
        _boilingTween?.Kill();
        if (isSmooth)
            _boilingTween = Tweens
                .Value(1f, 0f, BoilingFadeSeconds, ScaleBubbles)
                .OnComplete(() => _boilingBubbles.Stop())
                .For(this);
        else
            _boilingBubbles.Stop();
        // Cleared at once, though the bubbles may shrink for two more seconds, so boiling can
        // start again mid-fade.
        IsBoiling = false;
    }

    private void ScaleBubbles(float share) =>
        _boilingBubbles.StartSize = (_boilingSize.Min * share, _boilingSize.Max * share);

    private void SetBoilingOnHotArea(FunctionAreaType type, FunctionalArea area)
    {
        if (type == FunctionAreaType.HotArea && !IsBoiling)
            StartBoiling(isSmooth: true);
        else if (type != FunctionAreaType.HotArea && IsBoiling)
            StopBoiling(isSmooth: true);
    }

    private void CheckHotArea()
    {
        if (IsEmpty && IsBoiling)
            StopBoiling(isSmooth: true);
        else if (!IsBoiling && _surfaceMarker?.CurrentFunctionAreaType == FunctionAreaType.HotArea)
            StartBoiling(isSmooth: true);
    }
}
