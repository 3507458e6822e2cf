using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.World.Shades;

/// <summary>
/// Sets a loose thing down where no sun falls, by a soft darkness on what it stands on. <see cref="GroundShades"/>
/// draws it.
/// </summary>
public sealed class GroundShade : Component
{
    /// <summary>Metres above the ground at which it has faded out.</summary>
    private const float Highest = 0.3f;

    /// <summary>Metres. What is flatter leaves less of a shade.</summary>
    private const float FullHeight = 0.06f;
    private const float LeastFlatness = 0.3f;

    /// <summary>Metres above the ground, to clear what lies on it. It stays below the floor of a plate.</summary>
    private const float Lift = 0.012f;
    private const float LiftInPlate = 0.25f;

    /// <summary>
    /// Metres by which it reaches out from under the thing, and what a broader or a higher one adds to that.
    /// </summary>
    private const float Rim = 0.015f;
    private const float RimForBreadth = 0.3f;
    private const float RimForHeight = 1f / 3f;

    /// <summary>Where a thing casts a real shadow too.</summary>
    private const float ShareInTheSun = 0.4f;

    /// <summary>Metres.</summary>
    private const float HighestRoof = 12f;
    private const float CeilingThickness = 0.1f;

    /// <summary>In the thing's own space.</summary>
    internal Bounds _shape;

    private Renderer? _look;
    private int _seenVersion;
    private bool _isNear;

    /// <summary>From 0 to 1.</summary>
    internal float Strength { get; private set; }

    /// <summary>Clockwise as seen from above.</summary>
    internal Vector3[] Corners { get; } = new Vector3[4];

    /// <summary>Follows the thing, and says whether anything about the shade has changed.</summary>
    internal bool Follow(bool isNear, Lighting? light)
    {
        isNear &= _look is null or { Enabled: true, ForceRenderingOff: false };
        var version = Transform.Version;
        if (isNear == _isNear && (!isNear || version == _seenVersion))
            return false;

        var before = Strength;
        (_isNear, _seenVersion, Strength) = (isNear, version, 0f);
        if (isNear)
            Fall(light);
        return before > 0f || Strength > 0f;
    }

    protected override void OnWake() => _look = Get<Renderer>();

    protected override void OnEnable()
    {
        (_isNear, Strength) = (false, 0f);
        Runtime.State<GroundShades.All>().Add(this);
    }

    protected override void OnDisable() => Runtime.State<GroundShades.All>().Remove(this);

    private void Fall(Lighting? light)
    {
        var place = Transform.LocalToWorld;
        var (x, y, z) = (
            place.MultiplyVector(Vector3.Right * _shape.Extents.X),
            place.MultiplyVector(Vector3.Up * _shape.Extents.Y),
            place.MultiplyVector(Vector3.Forward * _shape.Extents.Z)
        );
        var (middle, rise) = (place.MultiplyPoint(_shape.Centre), MathF.Abs(x.Y) + MathF.Abs(y.Y) + MathF.Abs(z.Y));
        if (
            !Physics.Raycast(
                middle,
                Vector3.Down,
                out var hit,
                rise + Highest,
                GameLayers.Scenery,
                QueryTriggers.Ignore
            )
        )
            return;

        var gap = MathF.Max(hit.Distance - rise, 0f);
        Strength = MathF.Pow(1f - gap / Highest, 2f) * Math.Clamp(rise * 2f / FullHeight, LeastFlatness, 1f);
        if (light is { ShadowStrength: > 0f } && IsInTheSun(middle, light))
            Strength *= ShareInTheSun;

        // Of its three axes, the two that lie flattest.
        if (Steepness(x) > Steepness(y) && Steepness(x) > Steepness(z))
            x = y;
        else if (Steepness(z) > Steepness(y))
            z = y;
        Spread(x, z, hit, gap, MathF.Min(Lift, rise * 2f * LiftInPlate));
    }

    /// <summary>Puts the corners on the ground round the thing, whose half sides are given.</summary>
    private void Spread(Vector3 x, Vector3 z, RaycastHit hit, float gap, float lift)
    {
        if (Vector3.Cross(z, x).Y < 0f)
            x = -x;
        var rim = Rim + RimForBreadth * MathF.Min(x.Length(), z.Length()) + RimForHeight * gap;
        (x, z) = (Widened(x), Widened(z));
        (Corners[0], Corners[1], Corners[2], Corners[3]) = (-x - z, z - x, x + z, x - z);
        foreach (ref var corner in Corners.AsSpan())
            corner = OnGround(hit.Point + corner, hit.Collider) + hit.Normal * lift;

        Vector3 Widened(Vector3 axis)
        {
            var flat = Vector3.ProjectOnPlane(axis, hit.Normal);
            return flat + flat.Normalized * rim;
        }
    }

    private bool IsInTheSun(Vector3 point, Lighting light)
    {
        var (up, roof) = (-light.Direction.Normalized, point.Y + HighestRoof);

        // No ceiling casts a shadow into its own room.
        foreach (var ceiling in light.Ceilings)
            if (ceiling > point.Y)
                roof = MathF.Min(roof, ceiling - CeilingThickness);
        return !Physics.Raycast(point, up, (roof - point.Y) / up.Y, GameLayers.Scenery, QueryTriggers.Ignore);
    }

    /// <summary>A shade doesn't reach over the edge of a table.</summary>
    private static Vector3 OnGround(Vector3 point, Collider ground)
    {
        if (ground is not BoxCollider box)
            return point;
        var (inside, half) = (box.Transform.InverseTransformPoint(point) - box.Centre, box.Size / 2f);
        return box.Transform.TransformPoint(box.Centre + Vector3.Clamp(inside, -half, half));
    }

    private static float Steepness(Vector3 axis) => MathF.Abs(axis.Y) / MathF.Max(axis.Length(), 0.0001f);
}
