/*
 * Shows and hides a food's gauge by scaling its BagelUI up or down. The surface marker reports
 * each change of functional area, and Follow shows the gauge for a hot area and hides it for any
 * other type. Both directions share _pop, so each one stops the other's tween before starting its
 * own.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Spare;

/// <summary>A food's own gauge, a child of it, which pops up while it lies in a hot area.</summary>
public sealed class CookStateBar : Behaviour
{
    private const float ShownScale = 0.15f;
    private const float PopTime = 0.5f;
    private const float Height = 0.08f;

    internal Food _food;
    internal BagelUI _bagelUI;

    private SurfaceMarker _surfaceMarker;
    private Tween? _pop;

    /// <summary>
    /// Set as soon as a show begins, but cleared only when the shrinking ends, half a second after
    /// a hide begins.
    /// </summary>
    public bool IsEnabled { get; private set; }

    public void ShowVisualizer()
    {
        // A hide still running would otherwise reach its completion step and switch off the gauge
        // that is now being shown.
        _pop?.Kill();
        IsEnabled = true;
        _bagelUI.SceneObject.SetActive(true);
        if (_food.CookState != CookState.Burned)
            _bagelUI.PlayFlame();
        _pop = _bagelUI.Transform.TweenScale(ShownScale, PopTime).Eased(Ease.OutBack);
    }

    public void HideVisualizer()
    {
        _pop?.Kill();
        _pop = _bagelUI
            .Transform.TweenScale(0f, PopTime)
            .Eased(Ease.InBack)
            .OnComplete(() =>
            {
                // Left until the tween completes, because deactivating the object earlier would
                // cut the shrinking from view.
                _bagelUI.StopFlame();
                _bagelUI.SceneObject.SetActive(false);
                IsEnabled = false;
            });
    }

    /// <summary>
    /// Resolved on waking because OnEnable subscribes to it. A marker found through the parents
    /// wins over the food's own.
    /// </summary>
    protected override void OnWake() => _surfaceMarker = GetInParent<SurfaceMarker>() ?? _food.SurfaceMarker;

    protected override void OnStart() => HideVisualizer();

    protected override void OnEnable() => _surfaceMarker.OnFunctionAreaChange += Follow;

    protected override void OnDisable() => _surfaceMarker.OnFunctionAreaChange -= Follow;

    protected override void OnLateFrame()
    {
        // Set in world space each frame, so the gauge stays 0.08 straight above its parent however
        // the food is turned.
        Transform.Position = (Transform.Parent ?? _food.Transform).Position + Vector3.Up * Height;
        _bagelUI.AdaptFlameSize();
    }

    private void Follow(FunctionAreaType type, FunctionalArea area)
    {
        if (type == FunctionAreaType.HotArea)
            ShowVisualizer();
        else
            HideVisualizer();
    }
}
