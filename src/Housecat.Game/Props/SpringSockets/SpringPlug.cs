using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.SpringSockets;

/// <summary>
/// Something that a spring socket of its type holds. The socket finds it by a collider on this very object.
/// </summary>
public sealed class SpringPlug : Component
{
    public SpringSocket.SocketType SocketType;

    /// <summary>Those that must not collide with the socket's while it is plugged.</summary>
    public Collider[] IgnoreColliders = [];

    public event Action<SpringSocket, SpringPlug, bool>? OnPlug;

    /// <summary>Its own transform, unless set.</summary>
    public Transform AttachPoint
    {
        get => field ??= Transform;
        set;
    }

    /// <summary>The nearest one at or above it, unless set.</summary>
    public PhysicsBody Body
    {
        get => field ??= GetInParent<PhysicsBody>(includeInactive: true)!;
        set;
    }

    public SpringSocket? Socket { get; private set; }

    public bool IsPlugged => Socket is not null;

    public void UpdateState(SpringSocket socket, bool value)
    {
        Socket = value ? socket : null;
        OnPlug?.Invoke(socket, this, value);
    }
}
