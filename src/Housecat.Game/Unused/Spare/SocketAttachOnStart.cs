using Housecat.Engine.Scenes;
using Housecat.Game.Props.Sockets;

namespace Housecat.Game.Unused.Spare;

/// <summary>Starts the scene with something in a socket.</summary>
public sealed class SocketAttachOnStart : Behaviour
{
    internal SocketBase _socket;
    internal Socketable _socketable;

    protected override void OnStart() => _socket.ForceAttach(_socketable);
}
