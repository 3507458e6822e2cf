using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Lets the collider on its object collide with one that an excluder has ruled out.</summary>
[ExecutionOrder(10)]
public sealed class CollisionIncluder : Behaviour
{
    internal Collider colliderToInclude;

    protected override void OnStart() => Physics.IgnoreCollision(Require<Collider>(), colliderToInclude, ignore: false);
}
