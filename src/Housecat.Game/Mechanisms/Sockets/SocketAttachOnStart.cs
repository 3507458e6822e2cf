using Housecat.Engine.Scenes;

namespace Housecat.Game.Mechanisms.Sockets;

/// <summary>Starts the scene with something in a socket.</summary>
public sealed class SocketAttachOnStart : Behaviour
{
    internal SocketBase _socket;
    internal Socketable _socketable;

    protected override void OnStart() => _socket.ForceAttach(_socketable);
}
