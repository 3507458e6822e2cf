using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Props.Pranks.Shocks;

/// <summary>The colliders of some layers that are inside a tool's trigger.</summary>
internal sealed class ContactZone
{
    private readonly List<Collider> _colliders = [];

    public ContactZone(TriggerEnterListener listener, LayerMask layers)
    {
        listener.TriggerEntered += collider =>
        {
            if (layers.Contains(collider.SceneObject.Layer) && !_colliders.Contains(collider))
                _colliders.Add(collider);
        };
        listener.TriggerExited += collider => _colliders.Remove(collider);
    }

    /// <summary>The first of them on a tie, with its point that is closest.</summary>
    public (Collider Collider, Vector3 Point)? NearestTo(Vector3 position)
    {
        (Collider, Vector3)? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var collider in _colliders)
        {
            if (!collider.IsActiveAndEnabled)
                continue;
            var point = collider.ClosestPoint(position);
            if (Vector3.DistanceSquared(point, position) is var distance && distance < least)
                (nearest, least) = ((collider, point), distance);
        }
        return nearest;
    }
}
