using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// Feels where there is room around the cat, and what is under it. Ways are in the world and begin at its feet, and all
/// lengths are metres. It remembers nothing.
/// </summary>
internal sealed class Whiskers(PhysicsWorld physics, CapsuleCollider body, LayerMask ground)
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

    // The upward part of a normal: about 60, 50 and 3 degrees.
    public const float SteepestEdge = 0.5f;
    private const float Steepest = 0.64f;
    public const float Flattest = 0.9985f;

    public Vector3 Feet => body.Transform.Position;

    /// <summary>The middle of the round end on which it stands.</summary>
    public Vector3 Heel => body.Transform.TransformPoint(body.Centre + Vector3.Down * (body.Height / 2f - body.Radius));

    public float BodyRadius => body.Radius;

    /// <summary>Only what doesn't give way.</summary>
    public bool Ray(Vector3 from, Vector3 way, float length, out RaycastHit hit) =>
        physics.Raycast(from, way, out hit, length, ground.Without(GameLayers.Dynamic), QueryTriggers.Ignore, body);

    public bool Ball(Vector3 from, float radius, Vector3 way, float length, out RaycastHit hit) =>
        physics.SphereCast(from, radius, way, out hit, length, ground, QueryTriggers.Ignore, body);

    /// <summary>Whether the whole body gets aside, and from there on.</summary>
    public bool IsOpen(Vector3 aside, Vector3 beyond) =>
        IsFree(Knees, aside, beyond)
        && IsFree(Belly, aside, beyond)
        && IsFree(body.Height - body.Radius, aside, beyond);

    /// <summary>The same of the part of it at that height.</summary>
    public bool IsFree(float height, Vector3 aside, Vector3 beyond) =>
        IsFree(Feet + Vector3.Up * height, aside) && IsFree(Feet + Vector3.Up * height + aside, beyond);

    public bool IsOverSlope() =>
        physics.Raycast(Heel, Vector3.Down, out var under, body.Radius + Reach, ground, QueryTriggers.Ignore, body)
        && under is { Body: null, Normal.Y: > Steepest and < Flattest };

    private bool IsFree(Vector3 from, Vector3 way) =>
        way == Vector3.Zero || !Ball(from, body.Radius - Skin, way.Normalized, way.Length(), out _);
}
