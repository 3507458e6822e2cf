using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Swiping;

/// <summary>
/// The middle of the swipe, ahead of the head. It stretches out to whatever is lit up or waits to be swiped, and stops
/// at a wall.
/// </summary>
public sealed class SwipeAim : Behaviour
{
    /// <summary>Metres that the swipe goes into what it is aimed at.</summary>
    private const float Bite = 0.06f;

    /// <summary>Metres beside the aim that a thing which waits to be swiped may be, such as a ball in flight.</summary>
    private const float Leeway = 0.1f;

    /// <summary>The greatest height of a wall's normal.</summary>
    private const float Upright = 0.3f;

    // Metres: from the head to the middle of an ordinary swipe, and from there to its edge.
    internal float _distance;
    internal float _radius;

    /// <summary>
    /// Metres from the head within which a thing that gives way or waits to be swiped, such as a punching bag or a
    /// beehive, is reached.
    /// </summary>
    internal float _stretch;

    internal LayerMask _walls;

    private ObjectDetector _detector;

    public void Construct(ObjectDetector detector) => _detector = detector;

    protected override void OnFrame()
    {
        var head = Transform.Parent!;
        Transform.Position = head.Position + head.Forward * Distance(head);
    }

    private float Distance(Transform head)
    {
        var lit = _detector.TargetPoint is { } point ? Vector3.Distance(head.Position, point) : (float?)null;
        if ((lit ?? TargetAhead(head) ?? TargetBeside(head)) is { } target)
            return MathF.Max(_distance, Touching(target));

        // The edge of a table is no wall: the paw goes over it.
        return
            !_detector.IsSomethingDetected
            && WallAhead(head.Position, head.Forward) is { } wall
            && WallAhead(head.Position + Vector3.Up * _radius, head.Forward) is not null
            ? MathF.Min(_distance, Touching(wall))
            : _distance;
    }

    private float? TargetAhead(Transform head) =>
        Physics.Raycast(
            head.Position,
            head.Forward,
            out var hit,
            _stretch,
            _walls.With(GameLayers.Dynamic),
            QueryTriggers.Ignore
        )
        && hit.Collider.GetInParent<SurfaceMarker>() is { } marker
        && (marker.SceneObject.Layer == GameLayers.Dynamic || marker.Get<IHitInteractable>() is not null)
            ? hit.Distance
            : null;

    private float? TargetBeside(Transform head) =>
        Physics.SphereCast(
            head.Position,
            Leeway,
            head.Forward,
            out var hit,
            _stretch,
            LayerMask.Of(GameLayers.Dynamic),
            QueryTriggers.Ignore
        )
        && hit.Collider.GetInParent<IHitInteractable>() is not null
        && !Physics.Linecast(head.Position, hit.Point, _walls, QueryTriggers.Ignore)
            ? hit.Distance + Leeway
            : null;

    private float? WallAhead(Vector3 from, Vector3 way) =>
        Physics.Raycast(from, way, out var hit, _distance + _radius, _walls, QueryTriggers.Ignore)
        && MathF.Abs(hit.Normal.Y) < Upright
            ? hit.Distance
            : null;

    private float Touching(float surfaceDistance) => surfaceDistance + Bite - _radius;
}
