using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Sockets;

/// <summary>Keeps what a socket holds from colliding with what is around it, or with its wearer.</summary>
public sealed class SocketExcludeCollision : Behaviour
{
    internal SocketBase _socket;

    /// <summary>All those under its object, unless set.</summary>
    internal Collider[] _colliders = [];

    /// <summary>All solid ones under it, as they are when something is put on: some characters change theirs. Its triggers go on feeling.</summary>
    internal SceneObject? _wearer;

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

    private void Exclude(Socketable socketable, bool force)
    {
        if (_wearer is not null)
            _colliders = Array.FindAll(
                _wearer.GetAllInChildren<Collider>(includeInactive: true),
                static collider => !collider.IsTrigger
            );
        Physics.IgnoreCollisions(_colliders, socketable.Colliders);
    }

    private void Include(Socketable socketable) =>
        Physics.IgnoreCollisions(_colliders, socketable.Colliders, ignore: false);
}
