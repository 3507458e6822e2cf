using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics.Queries;

internal readonly record struct QueryFilter(LayerMask? Mask, QueryTriggers Triggers)
{
    public bool Admits(Collider collider) =>
        Mask?.Contains(collider.Layer) != false
        && (Triggers == QueryTriggers.Include || !collider.IsAttachedAsTrigger)
        && collider.Owner?.DetectsCollisions != false;
}
