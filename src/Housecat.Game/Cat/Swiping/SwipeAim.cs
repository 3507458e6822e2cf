using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;

namespace Housecat.Game.Cat.Swiping;

/// <summary>
/// The middle of the swipe, ahead of the head. It stretches out to whatever the cat aims at, and stops at a wall.
/// </summary>
public sealed class SwipeAim : Behaviour
{
    /// <summary>Metres that the swipe goes into what it is aimed at.</summary>
    private const float Bite = 0.06f;

    /// <summary>The greatest height of a wall's normal.</summary>
    private const float Upright = 0.3f;

    // Metres: from the head to the middle of an ordinary swipe, and from there to its edge.
    internal float _distance;
    internal float _radius;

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
        if (_detector.DetectedHits is [var hit, ..])
            return MathF.Max(_distance, Touching(Vector3.Distance(head.Position, hit.Point)));

        // The edge of a table is no wall: the paw goes over it.
        return
            WallAhead(head.Position, head.Forward) is { } wall
            && WallAhead(head.Position + Vector3.Up * _radius, head.Forward) is not null
            ? MathF.Min(_distance, Touching(wall))
            : _distance;
    }

    private float? WallAhead(Vector3 from, Vector3 way) =>
        Physics.Raycast(from, way, out var hit, _distance + _radius, _walls, QueryTriggers.Ignore)
        && MathF.Abs(hit.Normal.Y) < Upright
            ? hit.Distance
            : null;

    private float Touching(float surfaceDistance) => surfaceDistance + Bite - _radius;
}
