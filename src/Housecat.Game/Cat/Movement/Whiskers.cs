using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// Feels where there is room around the cat, and what is under it. Ways are in the world and begin at its feet, and all
/// lengths are metres. It remembers nothing.
/// </summary>
internal sealed class Whiskers(PhysicsWorld physics, CapsuleCollider body, LayerMask ground, float leapHeight)
{
    // Above the feet.
    public const float Knees = 0.16f;
    public const float Belly = 0.28f;
    public const float Ears = 0.4f;

    /// <summary>How closely it looks for a way.</summary>
    public const float Accuracy = 0.04f;

    /// <summary>By how much a probe is slimmer than the body, so that it misses walls.</summary>
    public const float Skin = 0.01f;

    /// <summary>Above and below the feet, in which a slope is looked for.</summary>
    public const float Reach = 0.1f;

    /// <summary>The deepest step that the cat takes at an edge.</summary>
    private const float DeepestStep = 0.6f;

    // How far ahead an edge is seen, from how far above the feet.
    private const float EdgeSight = 0.22f;
    private const float EdgeSightHeight = 0.35f;

    // The upward part of a normal: about 50 and 3 degrees.
    public const float Steepest = 0.64f;
    public const float Flattest = 0.9985f;

    /// <summary>Kilograms of what is loose, but bears a cat that lands on it.</summary>
    private const float FirmMass = 3f;

    public Vector3 Feet => body.Transform.Position;

    /// <summary>The middle of the round end on which it stands.</summary>
    public Vector3 Heel => body.Transform.TransformPoint(body.Centre + Vector3.Down * (body.Height / 2f - body.Radius));

    /// <summary>The middle of its round head.</summary>
    public Vector3 Crown => Feet + Vector3.Up * (body.Height - body.Radius);

    public float BodyHeight => body.Height;

    public float BodyRadius => body.Radius;

    /// <summary>How high a jump takes it.</summary>
    public float LeapHeight => leapHeight;

    /// <summary>Without what stands on a table: that gives way.</summary>
    public LayerMask Furniture => ground.Without(GameLayers.Dynamic);

    /// <summary>Whether it is loose, and too light to bear a cat.</summary>
    public static bool GivesWay(PhysicsBody? thing) =>
        thing is { Mass: < FirmMass } and not Rigidbody { IsKinematic: true };

    /// <param name="mask">Anything that the cat bumps into, if there is none.</param>
    public bool Ray(Vector3 from, Vector3 way, float length, out RaycastHit hit, LayerMask? mask = null) =>
        physics.Raycast(from, way, out hit, length, mask ?? ground, QueryTriggers.Ignore, body);

    /// <inheritdoc cref="Ray"/>
    public bool Ball(
        Vector3 from,
        float radius,
        Vector3 way,
        float length,
        out RaycastHit hit,
        LayerMask? mask = null
    ) => physics.SphereCast(from, radius, way, out hit, length, mask ?? ground, QueryTriggers.Ignore, body);

    /// <summary>Whether the whole body gets aside, and from there on.</summary>
    public bool IsOpen(Vector3 aside, Vector3 beyond) =>
        IsFree(Knees, aside, beyond) && IsFree(Belly, aside, beyond) && IsFree(BodyHeight - BodyRadius, aside, beyond);

    /// <summary>The same of the part of it at that height.</summary>
    public bool IsFree(float height, Vector3 aside, Vector3 beyond) =>
        IsFree(Feet + Vector3.Up * height, aside) && IsFree(Feet + Vector3.Up * height + aside, beyond);

    /// <inheritdoc cref="Ray"/>
    public bool IsFree(Vector3 from, Vector3 way, LayerMask? mask = null) =>
        way == Vector3.Zero || !Ball(from, body.Radius - Skin, way.Normalized, way.Length(), out _, mask);

    public bool IsGroundAhead(Vector3 way, float deepestStep = DeepestStep) =>
        HasGround(way.Normalized * EdgeSight, deepestStep);

    public bool HasGround(Vector3 aside, float deepestStep) =>
        Ray(Feet + aside + Vector3.Up * EdgeSightHeight, Vector3.Down, EdgeSightHeight + deepestStep, out _);

    public bool IsOverGround(out RaycastHit ground) => Ray(Heel, Vector3.Down, body.Radius + Reach, out ground);

    public bool IsOverSlope() =>
        IsOverGround(out var ground) && ground is { Body: null, Normal.Y: > Steepest and < Flattest };

    /// <summary>The furniture there that a jump could reach, and the height of its top.</summary>
    /// <param name="above">Metres more at which to look.</param>
    public SceneObject? TopAt(Vector3 aside, out float height, float above = 0f)
    {
        var isThere = Ray(
            Feet + aside + Vector3.Up * (leapHeight + above),
            Vector3.Down,
            2f * leapHeight + above,
            out var top,
            Furniture
        );
        height = isThere ? top.Point.Y : float.NegativeInfinity;
        return isThere ? top.Collider.SceneObject : null;
    }
}
