using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Hints;

/// <summary>Lends out the scene's markers, and keeps each over its object, or at the nearest edge of the screen.</summary>
public sealed class HintTargeter : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.3f;

    /// <summary>Canvas units that a pin and its distance take up above its place.</summary>
    private const float PinHeight = 84f;

    /// <summary>Canvas units from the edge of the screen to an arrow's middle, so that it is whole in a corner too.</summary>
    private const float ArrowInset = 27f;

    /// <summary>Of a pin over the list of tasks, which can be read through it.</summary>
    private const float GlassAlpha = 0.4f;

    internal List<HintTarget> _hintTargets = [];
    internal Panel _taskList;

    /// <summary>Holds the arrows at the edge of the screen, in front of whatever else lies there.</summary>
    internal Canvas _edge;

    public void ActivateHintTargets(
        IReadOnlyList<Transform> hintPoints,
        out List<HintTarget> usedHintTargets,
        Colour colour
    )
    {
        usedHintTargets = [];
        foreach (var (index, point) in hintPoints.Index())
        {
            if (GetAvailabeHintTarget() is not { } marker)
            {
                Log.Error("Not enough hint targets");
                continue;
            }

            marker.SetTarget(point, index);
            marker.UpdateColor(colour);
            usedHintTargets.Add(marker);
        }
    }

    public HintTarget? GetAvailabeHintTarget() => _hintTargets.Find(marker => !marker.IsBussy);

    public void HideTargets() => Require<UiGroup>().FadeTo(0f, FadeTime);

    public void ShowTargets() => Require<UiGroup>().FadeTo(1f, FadeTime);

    protected override void OnStart()
    {
        _hintTargets.ForEach(marker => marker.UnTarget());
        foreach (var sprite in _hintTargets.Select(marker => marker._waySprite).Distinct())
            Interface.PaintAhead(sprite);
    }

    // After the camera has moved, or the markers would trail behind their objects.
    protected override void OnBeforeRender()
    {
        if (Graphics.MainCamera is not { } camera)
            return;

        foreach (var marker in _hintTargets)
            if (marker is { IsPointing: true, IsOutOfDistance: false, TargetTransform: { } target })
                Place(marker, camera, target.Position);
    }

    private void Place(HintTarget marker, Camera camera, Vector3 target)
    {
        var (screen, point) = (Interface.ScreenSize, camera.WorldToScreenPoint(target));
        var onScreen = Vector2.Clamp(point.AsVector2(), Vector2.Zero, screen);
        var beyond = point.AsVector2() - onScreen;
        if (marker.IsHided || point.Z <= 0f)
        {
            // Up or down would lead nowhere: the cat has to turn round.
            var isRight = Vector3.Dot(camera.Transform.Right, target - camera.Transform.Position) >= 0f;
            (onScreen, beyond) = (new(isRight ? screen.X : 0f, screen.Y / 2f), new(isRight ? 1f : -1f, 0f));
        }
        else if (marker.Waypoint is not null)
        {
            // A cat that faces a way can just go on: there is nothing to look for above or below.
            beyond.Y = 0f;
            onScreen.Y = MathF.Min(onScreen.Y, screen.Y - PinHeight * Require<Canvas>().PixelsPerUnit);
        }

        marker.Transform.SetParent(beyond == Vector2.Zero ? Transform : _edge.Transform);
        marker.Transform.Position = new Vector3(onScreen, 0f);
        if (beyond == Vector2.Zero)
        {
            marker.SetAsInScreen();
            marker.mainCanvasGroup.Alpha = AlphaOf(marker.image.Panel);
        }
        else
        {
            var inset = new Vector2(ArrowInset * _edge.PixelsPerUnit);
            marker.SetAsOutScreen();
            marker.PointTo(beyond);
            marker.OutOfScreenArrowRT.Transform.Position = new(Vector2.Clamp(onScreen, inset, screen - inset), 0f);
        }
    }

    private float AlphaOf(Panel pin)
    {
        if (!_taskList.SceneObject.IsActiveInHierarchy)
            return 1f;

        var place = _taskList.Transform.InverseTransformPoint(new(pin.ScreenCentre, 0f)).AsVector2();
        var gap = Vector2.Distance(place, Vector2.Clamp(place, _taskList.Rect.Min, _taskList.Rect.Max));
        return Math.Clamp(2f * gap / pin.Size.Y, GlassAlpha, 1f);
    }
}
