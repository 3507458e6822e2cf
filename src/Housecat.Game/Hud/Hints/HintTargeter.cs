using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Game.Hud.Hints;

/// <summary>Lends out the scene's markers, and keeps each over its object, or at the nearest edge of the screen or of what covers it.</summary>
public sealed class HintTargeter : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.3f;

    /// <summary>Canvas units between the middle of an arrow and what it keeps clear of.</summary>
    private static readonly Vector2 ArrowRoom = new(24f);

    /// <summary>Canvas units that a distance takes up.</summary>
    private static readonly Vector2 LabelSize = new(52f, 18f);

    /// <summary>Canvas units from an arrow's tip to the middle of the words beside it.</summary>
    private const float AdviceDistance = 58f;

    /// <summary>Canvas units that a pin and its distance take up above its place.</summary>
    private const float PinHeight = 84f;

    /// <summary>Metres between a thing and the shelf or the dish that hides its middle.</summary>
    private const float Hidden = 0.6f;

    /// <summary>Metres from the eyes up to what counts as a table over the cat, and not as a ceiling.</summary>
    private const float UnderRoof = 1f;

    internal List<HintTarget> _hintTargets = [];

    /// <summary>Said beside an arrow to a thing above the view: alone it reads as upstairs.</summary>
    internal UiGroup _lookUp;

    /// <summary>The same for one below the view.</summary>
    internal UiGroup _lookDown;

    /// <summary>Said of a thing on top of what the cat is under, where a look up would show wood.</summary>
    internal UiGroup _stepOut;

    /// <summary>What no arrow may cover, from the edge inwards.</summary>
    internal Panel[] _obstacles = [];

    /// <summary>What floats over the things that the cat could use, and so over their pins.</summary>
    internal PressButtonInfo[] _signs = [];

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

    public void HideTargets() => FadeTo(0f);

    public void ShowTargets() => FadeTo(1f);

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
        foreach (var marker in _hintTargets)
            if (marker.IsInView)
                marker.distanceLabel.Enabled = marker.IsLegible && !IsLabelCovered(marker);
        Say(_stepOut, FindOverhead(camera.Transform.Position), tilt: 1);
        Say(_lookUp, _stepOut.Alpha > 0f ? null : FindArrow(tilt: 1, camera), tilt: 1);
        Say(_lookDown, FindArrow(tilt: -1, camera), tilt: -1);
    }

    /// <summary>Where pins crowd, only the nearest tells its distance, and none does behind a sign.</summary>
    private bool IsLabelCovered(HintTarget marker)
    {
        var unit = Require<Canvas>().PixelsPerUnit;
        foreach (var sign in _signs)
        {
            var beside = Vector2.Abs(sign._pill.ScreenCentre - marker.distanceLabel.Panel.ScreenCentre) / unit;
            var room = (sign._pill.Rect.Size + LabelSize) / 2f;
            if (sign.IsShowing && beside.X < room.X && beside.Y < room.Y)
                return true;
        }

        foreach (var other in _hintTargets)
        {
            if (!other.IsInView || other.DistanceToTarget >= marker.DistanceToTarget)
                continue;
            var apart = (marker.Transform.Position - other.Transform.Position).AsVector2() / unit;
            if (MathF.Abs(apart.X) < LabelSize.X && apart.Y > LabelSize.Y - PinHeight && apart.Y < LabelSize.Y)
                return true;
        }

        return false;
    }

    /// <summary>Of several arrows that ask for the same, only the one nearest to the middle says so.</summary>
    private HintTarget? FindArrow(int tilt, Camera camera)
    {
        HintTarget? best = null;
        foreach (var marker in _hintTargets)
            if (
                marker.IsAtEdge
                && marker.Tilt == tilt
                && (best is null || FromMiddle(marker) < FromMiddle(best))
                && IsInSight(marker, camera.Transform.Position)
            )
                best = marker;
        return best;
    }

    /// <summary>The nearest that lies on the table, or the like, under which the cat is.</summary>
    private HintTarget? FindOverhead(Vector3 eye)
    {
        if (!Physics.Raycast(eye, Vector3.Up, out var roof, UnderRoof, GameLayers.Scenery, QueryTriggers.Ignore))
            return null;

        HintTarget? best = null;
        foreach (var marker in _hintTargets)
            if (
                (marker.IsInView || marker.IsAtEdge)
                && (best is null || marker.DistanceToTarget < best.DistanceToTarget)
                && marker.TargetTransform is { } thing
                && Physics.Linecast(eye, thing.Position, out var hit, GameLayers.Scenery, QueryTriggers.Ignore)
                && hit.Collider == roof.Collider
                && Vector3.Distance(hit.Point, thing.Position) < Hidden
            )
                best = marker;
        return best;
    }

    private void Say(UiGroup words, HintTarget? best, int tilt)
    {
        words.Alpha = best is null ? 0f : 1f;
        if (best is null)
            return;

        var unit = Require<Canvas>().PixelsPerUnit;
        var room = Vector2.UnitX * words.Panel.Rect.Max.X * unit;
        var place = best.Transform.Position.AsVector2();
        place.X = Scalar.Clamp(place.X, room.X, Interface.ScreenSize.X - room.X);
        place.Y -= tilt * AdviceDistance * unit;
        place.X += MathF.Max(0f, SideStep(place - room));
        place.X += MathF.Min(0f, SideStep(place + room));
        words.Transform.Position = new(place, 0f);
    }

    /// <summary>Not through a wall or a ceiling, where a look up would show nothing else.</summary>
    private bool IsInSight(HintTarget marker, Vector3 eye) =>
        marker.TargetTransform is { } thing
        && (
            !Physics.Linecast(eye, thing.Position, out var hit, GameLayers.Scenery, QueryTriggers.Ignore)
            || Vector3.Distance(hit.Point, thing.Position) < Hidden
        );

    private float FromMiddle(HintTarget marker) => MathF.Abs(marker.Transform.Position.X - Interface.ScreenSize.X / 2f);

    private void Place(HintTarget marker, Camera camera, Vector3 target)
    {
        var point = camera.WorldToScreenPoint(target);
        if (marker.IsHided || point.Z <= 0f)
        {
            // Up or down would lead nowhere: the cat has to turn round.
            var isRight = Vector3.Dot(camera.Transform.Right, target - camera.Transform.Position) >= 0f;
            PlaceAtEdge(
                marker,
                new(isRight ? Interface.ScreenSize.X : 0f, Interface.ScreenSize.Y / 2f),
                new(isRight ? 1f : -1f, 0f)
            );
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

        // From beside what covers it, an arrow points there. From below the task list it would point upstairs.
        var pin = onScreen + marker.image.Panel.ScreenCentre - marker.Transform.Position.AsVector2();
        if (pin.Y > Interface.ScreenSize.Y / 2f && SideStep(pin) is var aside and not 0f)
        {
            PlaceAtEdge(marker, onScreen + new Vector2(aside, 0f), new(-aside, 0f));
            return;
        }

        var detour = Detour(pin);
        if (marker.Waypoint is not null)
            onScreen.Y += detour;
        else if (detour != 0f)
        {
            PlaceAtEdge(marker, onScreen, new(0f, -detour), isInView: true);
            return;
        }

        marker.SetAsInScreen();
        marker.Transform.Position = new Vector3(onScreen, 0f);
    }

    /// <param name="isInView">There is no need to look up or down for it: something only covers its pin.</param>
    private void PlaceAtEdge(HintTarget marker, Vector2 place, Vector2 direction, bool isInView = false)
    {
        marker.SetAsOutScreen();
        marker.Transform.Position = new Vector3(place, 0f);
        marker.PointTo(direction, isInView);
        marker.Transform.Position += Vector3.Up * Detour(marker.outScreenArrowImage.Panel.ScreenCentre);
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

    private void FadeTo(float alpha) => Require<UiGroup>().FadeTo(alpha, FadeTime);
}
