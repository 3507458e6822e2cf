using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Sockets;

namespace Housecat.Game.Dormant.Spare;

/// <summary>Keeps what a socket holds from colliding with the colliders around it.</summary>
public sealed class SocketExcludeCollision : Behaviour
{
    internal SocketBase _socket;

    /// <summary>All those under its object, unless set.</summary>
    internal Collider[] _colliders = [];

    protected override void OnWake()
    {
        if (_colliders.Length == 0)
            _colliders = GetAllInChildren<Collider>();
        _socket.Attached += Exclude;
        _socket.Unattached += Include;
    }

    protected override void OnDestroy()
    {
        _socket.Attached -= Exclude;
        _socket.Unattached -= Include;
    }

    private void Exclude(Socketable socketable, bool force) =>
        Physics.IgnoreCollisions(_colliders, socketable.Colliders);

    private void Include(Socketable socketable) =>
        Physics.IgnoreCollisions(_colliders, socketable.Colliders, ignore: false);
}
