using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Lets its object's body move more slowly than most before the physics calls it still.</summary>
public sealed class OverrideSleepThreshold : Behaviour
{
    internal float newThreshold = 0.005f;

    protected override void OnWake()
    {
        foreach (var body in GetAll<PhysicsBody>())
            body.SleepThreshold = newThreshold;
    }
}
