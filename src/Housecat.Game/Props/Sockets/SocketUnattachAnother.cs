using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Sockets;

/// <summary>Filling one socket knocks off whatever the others hold, as a helmet does a hat.</summary>
public sealed class SocketUnattachAnother : Behaviour
{
    internal SocketBase _socket;
    internal SocketBase[] _socketsToUnattach = [];

    /// <summary>Metres a second, upwards.</summary>
    internal float _jumpForce = 1f;

    /// <summary>Metres a second at most, along each level axis.</summary>
    internal float _offset = 0.5f;

    protected override void OnStart() => _socket.Attached += KnockOff;

    protected override void OnDestroy() => _socket.Attached -= KnockOff;

    private void KnockOff(Socketable attached, bool force)
    {
        foreach (var other in _socketsToUnattach)
        {
            var bodies = other.Socketables.Select(held => held.Rigidbody).ToArray();
            other.ForceUnattach(dueToDisabling: false);
            foreach (var body in bodies)
                body.AddForce(
                    new(Random.Range(-_offset, _offset), _jumpForce, Random.Range(-_offset, _offset)),
                    ForceMode.VelocityChange
                );
        }
    }
}
