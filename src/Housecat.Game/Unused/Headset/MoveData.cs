using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>
/// One hand's contact in one step. The velocities are opposite to the paw's stroke, as the body would be pushed.
/// </summary>
public readonly record struct MoveData(
    Vector3 handPosition,
    Vector3 rawWorldVelocity,
    Vector3 rawLocalVelocity,
    Vector3 mixedVelocity,
    Vector3 normal,
    RealHandTransform realHandTransform,
    float speed,
    Transform collidedObject
)
{
    public bool IsOn<TMarker>()
        where TMarker : Component => collidedObject.SceneObject.Get<TMarker>() is not null;
}
