using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Catchers;

/// <summary>Puts the body beside it in a prepared place: for restoring progress.</summary>
public sealed class PhysicsTeleporter : Component
{
    internal Transform _target;

    public void TeleportToTarget()
    {
        if (Get<Rigidbody>() is not null)
            Transform.SetPose(_target.Position, _target.Rotation);
        else
            Get<ArticulationBody>()?.TeleportRoot(_target.Position, _target.Rotation);
    }
}
