using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Hints;

// Where a pin goes, or the arrow to what is out of view or covered.
public sealed partial class HintTargeter
{
    /// <summary>Canvas units between the middle of an arrow and what it keeps clear of.</summary>
    private static readonly Vector2 ArrowRoom = new(24f);

    /// <summary>What no arrow may cover, from the edge inwards.</summary>
    internal Panel[] _obstacles = [];

    private void Place(HintTarget marker, Camera camera, Vector3 target)
    {
        var point = camera.WorldToScreenPoint(target);
        if (marker.IsHided || point.Z <= 0f)
        {
            PlaceAtSide(marker, Vector3.Dot(camera.Transform.Right, target - camera.Transform.Position) >= 0f);
            return;
        }

        var onScreen = Vector2.Clamp(point.AsVector2(), Vector2.Zero, Interface.ScreenSize);
        var beyond = point.AsVector2() - onScreen;
        if (marker.Waypoint is not null)
        {
            // A cat that faces a way can just go on: there is nothing to look for above or below.
            beyond.Y = 0f;
            var highest = Interface.ScreenSize.Y - PinHeight * Require<Canvas>().PixelsPerUnit;
            onScreen.Y = MathF.Min(onScreen.Y, highest);
        }

        if (beyond != Vector2.Zero)
        {
            PlaceAtEdge(marker, onScreen, beyond);
            return;
        }

        var pin = onScreen + marker.image.Panel.ScreenCentre - marker.Transform.Position.AsVector2();
        var detour = Detour(pin);
        if (detour < 0f)
        {
            // From beside what covers it, not from below: that would lead upstairs.
            PointAt(marker, onScreen, new(-SideStep(pin), 0f));
            return;
        }

        if (marker.Waypoint is not null)
            onScreen.Y += detour;
        else if (detour > 0f)
        {
            PointAt(marker, onScreen, new(0f, -detour));
            return;
        }

        marker.SetAsInScreen();
        marker.Transform.Position = new Vector3(onScreen, 0f);
    }

    /// <summary>Moves along the edge to where nothing is in the way.</summary>
    private void PlaceAtEdge(HintTarget marker, Vector2 place, Vector2 beyond)
    {
        ShowArrow(marker, place, beyond);
        var detour = new Vector2(0f, Detour(marker.outScreenArrowImage.Panel.ScreenCentre));
        var way = beyond - detour;
        // For what is just beside the view, that far down it would point up.
        if (IsSteep(way) && !IsSteep(beyond))
            PointAt(marker, place, beyond);
        else if (detour != Vector2.Zero)
            ShowArrow(marker, place + detour, way);
    }

    /// <summary>For what is behind the cat: up or down would lead nowhere, so it has to turn round.</summary>
    private void PlaceAtSide(HintTarget marker, bool isRight)
    {
        var side = isRight ? Interface.ScreenSize.X : 0f;
        ShowArrow(marker, new(side, Interface.ScreenSize.Y / 2f), new(isRight ? 1f : -1f, 0f));
        marker.Transform.Position += Vector3.Up * Detour(marker.outScreenArrowImage.Panel.ScreenCentre);
    }

    /// <summary>
    /// Out of the way of whatever the player reads or presses, an arrow still points there: it only steps back.
    /// </summary>
    private void PointAt(HintTarget marker, Vector2 place, Vector2 way)
    {
        ShowArrow(marker, place, way);
        var back = -Vector2.Normalize(way);
        var start = marker.outScreenArrowImage.Panel.ScreenCentre;
        var at = start;
        foreach (var panel in _obstacles)
            if (Covers(panel, at, out var low, out var high))
                at += back * MathF.Min(WayOut(at.X, back.X, low.X, high.X), WayOut(at.Y, back.Y, low.Y, high.Y));
        marker.Transform.Position += new Vector3(at - start, 0f);
    }

    private static bool IsSteep(Vector2 way) => MathF.Abs(way.Y) > MathF.Abs(way.X);

    /// <summary>How far it is out of a range, at that speed.</summary>
    private static float WayOut(float from, float speed, float low, float high) =>
        speed == 0f ? float.PositiveInfinity : ((speed > 0f ? high : low) - from) / speed;

    private static void ShowArrow(HintTarget marker, Vector2 place, Vector2 way)
    {
        marker.SetAsOutScreen();
        marker.Transform.Position = new Vector3(place, 0f);
        marker.PointTo(way);
    }

    /// <summary>How far up an arrow there has to move to be out of whatever the player reads or presses.</summary>
    private float Detour(Vector2 arrow)
    {
        var at = arrow;
        foreach (var panel in _obstacles)
            if (Covers(panel, at, out var low, out var high))
                at.Y = low.Y + high.Y > Interface.ScreenSize.Y ? low.Y : high.Y;
        return at.Y - arrow.Y;
    }

    /// <summary>The same, to the right, and towards the middle of the screen.</summary>
    private float SideStep(Vector2 arrow)
    {
        var at = arrow;
        foreach (var panel in _obstacles)
            if (Covers(panel, at, out var low, out var high))
                at.X = low.X + high.X > Interface.ScreenSize.X ? low.X : high.X;
        return at.X - arrow.X;
    }

    private static bool Covers(Panel panel, Vector2 arrow, out Vector3 low, out Vector3 high)
    {
        low = panel.Transform.TransformPoint(new(panel.Rect.Min - ArrowRoom, 0f));
        high = panel.Transform.TransformPoint(new(panel.Rect.Max + ArrowRoom, 0f));
        return panel.SceneObject.IsActiveInHierarchy
            && arrow.X > low.X
            && arrow.X < high.X
            && arrow.Y > low.Y
            && arrow.Y < high.Y;
    }
}
