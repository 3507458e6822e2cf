using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

public sealed class ArticulationMover : Component
{
    /// <summary>Moves its object's body a metre the way it faces.</summary>
    public void MoveForward()
    {
        var ahead = Transform.Position + Transform.Forward;
        Get<ArticulationBody>()?.TeleportRoot(ahead, Transform.Rotation);
        Get<Rigidbody>()?.MovePosition(ahead);
    }
}
