using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Characters.Minds;

/// <summary>
/// A place on the floor where an actor stands, and the way she faces there, in degrees clockwise from north.
/// </summary>
public readonly record struct Station(Vector3 At, float Yaw = 0f)
{
    /// <summary>Metres. Tight enough that whoever is inside is where the routine needs her.</summary>
    private static readonly Vector3 AreaSize = new(0.7f, 4f, 0.7f);

    public Quaternion Rotation => Quaternion.Euler(0f, Yaw, 0f);

    public Vector3 Facing => Rotation * Vector3.Forward;

    /// <summary>Makes it a location that actors can be sent to.</summary>
    public Transform Mark<T>(T location, SceneObject parent)
        where T : struct, Enum
    {
        var point = new SceneObject(location.ToString(), parent);
        (point.Transform.Position, point.Transform.Rotation, point.Transform.LocalScale) = (At, Rotation, AreaSize);
        point.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Box });
        point.Add(new LocationPointTag { pointTag = ActorUtilities.ToInt(location), pathPoint = point.Transform });
        return point.Transform;
    }
}
