using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Hud.Hints;

// A word beside an arrow, where the arrow alone would mislead.
public sealed partial class HintTargeter
{
    /// <summary>Canvas units from an arrow's tip to the middle of the words beside it.</summary>
    private const float AdviceDistance = 58f;

    /// <summary>Metres between a thing and the shelf or the dish that hides its middle.</summary>
    private const float Hidden = 0.6f;

    /// <summary>Metres from the eyes up to what counts as a table over the cat, and not as a ceiling.</summary>
    private const float UnderRoof = 1f;

    /// <summary>Said beside an arrow to a thing above the view: alone it reads as upstairs.</summary>
    internal UiGroup _lookUp;

    /// <summary>The same for one below the view.</summary>
    internal UiGroup _lookDown;

    /// <summary>Said of a thing on top of what the cat is under, where a look up would show wood.</summary>
    internal UiGroup _stepOut;

    private void Advise(Camera camera)
    {
        Say(_stepOut, FindOverhead(camera.Transform.Position), tilt: 1);
        Say(_lookUp, _stepOut.Alpha > 0f ? null : FindArrow(tilt: 1, camera), tilt: 1);
        Say(_lookDown, FindArrow(tilt: -1, camera), tilt: -1);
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
}
