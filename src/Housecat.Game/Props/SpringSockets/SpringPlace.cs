using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Props.SpringSockets;

public sealed class SpringPlace : PartPlace
{
    internal SpringSocket _socket;

    /// <summary>What is in it already makes way.</summary>
    internal bool _swaps;

    public override bool IsCanInteract => Plug is not null;

    public override Transform InteractPoint => _socket.AttachPoint;

    private SpringPlug? Plug =>
        (_swaps || !_socket.IsPlugged) && Held<SpringPlug>() is { } plug && plug.SocketType == _socket.Type
            ? plug
            : null;

    public override bool Interact()
    {
        if (Plug is not { } plug)
            return false;

        DropHeld();
        _socket.Plug(plug, teleportToTarget: true, teleportReverse: false);
        return true;
    }
}
