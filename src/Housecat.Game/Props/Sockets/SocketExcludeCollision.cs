using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Props.Sockets;

/// <summary>Keeps what a socket holds from colliding with what is around it, or with its wearer.</summary>
public sealed class SocketExcludeCollision : Behaviour
{
    internal SocketBase _socket;

    /// <summary>All those under its object, unless set.</summary>
    internal Collider[] _colliders = [];

    /// <summary>
    /// All solid ones under it, as they are when something is put on: some characters change theirs. Its triggers go on
    /// feeling.
    /// </summary>
    internal SceneObject? _wearer;

    private LimpBody? _limpBody;

    protected override void OnWake()
    {
        if (_colliders.Length == 0)
            _colliders = GetAllInChildren<Collider>();
        _socket.Attached += Exclude;
        _socket.Unattached += Include;
    }

    protected override void OnStart()
    {
        _limpBody = _wearer?.GetInChildren<LimpBody>(includeInactive: true);
        _limpBody?.OnLoosened += GetOutOfTheWay;
    }

    protected override void OnDestroy()
    {
        _socket.Attached -= Exclude;
        _socket.Unattached -= Include;
        _limpBody?.OnLoosened -= GetOutOfTheWay;
    }

    /// <summary>
    /// A wearer whom the cat drags, or who is laid down, passes through it, and a helmet that didn't would fling it
    /// away.
    /// </summary>
    private void GetOutOfTheWay(bool isLoose)
    {
        if (_socket._changeLayer)
            return;
        foreach (var worn in _socket.Socketables)
        {
            if (isLoose)
                worn.ChangeLayerTo(GameLayers.Socketed);
            else
                worn.RestoreLayers();
        }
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

    private void Include(Socketable socketable)
    {
        Physics.IgnoreCollisions(_colliders, socketable.Colliders, ignore: false);
        if (socketable.IsLayerChanged)
            socketable.RestoreLayers();
    }
}
