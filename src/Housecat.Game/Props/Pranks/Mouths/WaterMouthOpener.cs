using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Props.Pranks.Mouths;

/// <summary>Twists a jaw open when a jet hits near the mouth.</summary>
public sealed class WaterMouthOpener : Component, IWaterReciever
{
    internal PhysicsBody? _jaw;
    internal Transform _origin;

    /// <summary>In the jaw's own space, for each newton of the jet. It shuts the mouth.</summary>
    internal Vector3 _torque;

    /// <summary>Metres from the origin.</summary>
    [SetByContent]
    internal float _maxDistance = 1f;

    public void RecieveWater(Rigidbody body, Vector3 point, Vector3 direction, float force)
    {
        if (Vector3.Distance(point, _origin.Position) <= _maxDistance)
            _jaw?.AddRelativeTorque(-_torque * force);
    }
}
