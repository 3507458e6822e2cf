using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>The parts of an actor's body that its modules and actions need to find.</summary>
public sealed class ActorRig
{
    /// <summary>The body that walks. It gives the actor's position.</summary>
    public required Rigidbody MovingBody { get; init; }
    public required Transform Head { get; init; }
    public required Transform Pelvis { get; init; }
    public required Transform HandLeft { get; init; }
    public required Transform HandRight { get; init; }
    public required Transform HeadPivot { get; init; }
}
