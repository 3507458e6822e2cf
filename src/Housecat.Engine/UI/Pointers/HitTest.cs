using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI.Pointers;

/// <summary>Finds the object of the interface that lies under a point of the screen.</summary>
internal static class HitTest
{
    /// <summary>Screen canvases lie at Z = 0, give or take what their panels are moved by.</summary>
    private const float ScreenRayStart = -10_000;

    public static SceneObject? Find(ReadOnlySpan<Canvas> canvases, Vector2 position)
    {
        SceneObject? nearest = null;
        var nearestDistance = float.PositiveInfinity;
        for (var i = canvases.Length - 1; i >= 0; i--)
        {
            var canvas = canvases[i];
            var ray = RayTo(canvas, position);
            if (
                !FlatSpace.TryIntersect(canvas.Transform.LocalToWorld, ray, out _, out var distance)
                || FindBelow(canvas.SceneObject, ray) is not { } hit
                || !UiGroup.AllowsPointer(hit)
            )
                continue;

            if (canvas.IsOnScreen)
                return hit;
            if (distance < nearestDistance)
                (nearest, nearestDistance) = (hit, distance);
        }

        return nearest;
    }

    /// <summary>The ray of a screen point in the canvas's world; one that meets nothing if no camera sees it.</summary>
    public static Ray RayTo(Canvas? canvas, Vector2 position) =>
        canvas is { IsOnScreen: false }
            ? canvas.Runtime.Graphics.MainCamera?.ScreenPointToRay(position) ?? default
            : new Ray(new Vector3(position, ScreenRayStart), Vector3.UnitZ);

    /// <summary>Whether it hides the scene from the pointer, which an invisible pad does not.</summary>
    public static bool IsSolid(SceneObject target) =>
        target.Get<Widget>() is not null || target.Get<Graphic>() is { Enabled: true, BlocksPointer: true };

    private static SceneObject? FindBelow(SceneObject target, Ray ray)
    {
        if (target.Get<UiGroup>() is { Enabled: true, BlocksPointer: false })
            return null;
        if (target.Get<Mask>() is { Enabled: true } && !Covers(target, ray))
            return null;

        var children = target.Transform.Children;
        for (var i = children.Length - 1; i >= 0; i--)
        {
            var child = children[i].SceneObject;
            if (child.IsActiveSelf && child.Get<Canvas>() is null && FindBelow(child, ray) is { } hit)
                return hit;
        }

        return (IsSolid(target) || Handlers.Has<IPointerHandler>(target)) && Covers(target, ray) ? target : null;
    }

    private static bool Covers(SceneObject target, Ray ray) =>
        target.Get<Panel>() is { } panel
        && panel.TryGetLocalPoint(ray, out var point)
        && panel.PlacedRect.Contains(point);
}
