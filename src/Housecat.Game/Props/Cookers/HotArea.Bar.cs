using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Cookers;

// The ring that shows how far the cooking has got.
public sealed partial class HotArea
{
    // Seconds.
    private const float ShowTime = 0.1f;
    private const float HideTime = 0.25f;
    private const float HideDelay = 1.5f;
    private const float PulseTime = 0.5f;

    /// <summary>Not a child of the area, whose scale is its size.</summary>
    internal BagelUI _bagelUI;

    /// <summary>Keeps the bar above whatever is in the area.</summary>
    internal bool dynamicBagelUIPosition;

    [SetByContent]
    internal float bagelUIOffsetY = 0.2f;

    /// <summary>The share of the way that the bar goes in a second.</summary>
    internal float bagelUIMoveStep = 10f;

    private Tween? _barTween;
    private bool _needToForceUpdateBarInFirstFrame;

    public void ShowCookBar()
    {
        _barTween?.Kill();
        _needToForceUpdateBarInFirstFrame = true;
        _bagelUI.SceneObject.SetActive(true);
        _bagelUI.ResetBagel(immediate: true);
        _bagelUI.UpdateBagelImmediate();
        _bagelUI.PlayFlame();
        _bagelUI.Transform.LocalScale = Vector3.Zero;
        _barTween = _bagelUI
            .Transform.TweenScale(1f, ShowTime)
            .Eased(Ease.OutBack)
            .OnComplete(() =>
            {
                _bagelUI.CanUpdate = true;
                _bagelUI.TryPlayBurn(PulseTime);
            });
    }

    public void HideCookBar(bool withDelay)
    {
        _barTween?.Kill();
        if (_bagelUI.SceneObject.IsActiveSelf)
            _barTween = _bagelUI
                .Transform.TweenScale(0f, HideTime)
                .Eased(Ease.InBack)
                .Delayed(withDelay ? HideDelay : 0f)
                .OnComplete(PutBarAway);
    }

    /// <summary>Where the bar belongs: over the top of everything in the area.</summary>
    public Vector3 CalcluateCookBounds()
    {
        var top = float.NegativeInfinity;
        foreach (var marker in ObjectsInArea)
        foreach (var renderer in marker.SurfaceRenderers)
            if (renderer.IsActiveAndEnabled)
                top = MathF.Max(top, renderer.Bounds.Max.Y);
        var position = _bagelUI.Transform.Position;
        return float.IsFinite(top) ? position.WithY(top + bagelUIOffsetY) : position;
    }

    private void PutBarAway()
    {
        _bagelUI.StopFlame();
        _bagelUI.SceneObject.SetActive(false);
        _bagelUI.ResetBagel(immediate: true);
        _bagelUI.ForceUpdate();
    }

    private void UpdateBar(float share)
    {
        _bagelUI.SetStateValue(0f, 1f, share, immediate: _needToForceUpdateBarInFirstFrame);
        if (_needToForceUpdateBarInFirstFrame)
            _bagelUI.ForceUpdate();
        _needToForceUpdateBarInFirstFrame = false;

        var bar = _bagelUI.Transform;
        if (dynamicBagelUIPosition)
            bar.Position = Vector3.LerpClamped(bar.Position, CalcluateCookBounds(), Time.DeltaTime * bagelUIMoveStep);
    }
}
