using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Pushes its body whenever it is asked to.</summary>
public sealed class RigidbodyForceCaller : Component
{
    internal float _force;
    internal Vector3 _direction;
    internal ForceMode _forceMode = ForceMode.Impulse;

    public void Force() => Require<Rigidbody>().AddForce(_force * _direction, _forceMode);
}
