/*
 * Offers a held plug to the socket only if the types match and the socket is empty or may swap,
 * then seats it there at once.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Props.SpringSockets;

public sealed class SpringPlace : PartPlace<SpringPlug>
{
    internal SpringSocket _socket;

    /// <summary>What is in it already makes way.</summary>
    internal bool _swaps;

    public override Transform InteractPoint => _socket.AttachPoint;

    protected override SpringPlug? Part =>
        (_swaps || !_socket.IsPlugged) && Held<SpringPlug>() is { } plug && plug.SocketType == _socket.Type
            ? plug
            : null;

    /// <summary>
    /// Plug releases the socket's present plug first, so a swap needs no extra step.
    /// </summary>
    protected override void Take(SpringPlug part) => _socket.Plug(part, teleportToTarget: true, teleportReverse: false);
}
