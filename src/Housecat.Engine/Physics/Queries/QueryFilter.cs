/*
 * Decides whether a query may report a collider: each test must pass, and a missing mask, owner or
 * asker passes its own.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics.Queries;

internal readonly record struct QueryFilter(LayerMask? Mask, QueryTriggers Triggers, Collider? Asker = null)
{
    public bool Admits(Collider collider) =>
        Mask?.Contains(collider.Layer) != false
        && (Triggers == QueryTriggers.Include || !collider.IsAttachedAsTrigger)
        && collider.Owner?.DetectsCollisions != false
        && Asker?.Ignores(collider) != true;
}
