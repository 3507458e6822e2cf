using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.World.Activity;

namespace Housecat.Content.Kit;

/// <summary>Springs that pull a plug in, and let go when it is pulled hard.</summary>
public static class SpringSockets
{
    /// <summary>A mug goes into a socket that is turned so, foot first.</summary>
    public static Quaternion Downwards => Quaternion.Euler(90, 0, 0);

    /// <summary>It also takes a mug that is dropped well short of it, as one is by a cat that looks down.</summary>
    public static SpringSocket AddMugStand(this Prop machine, Vector3 at)
    {
        var socket = machine.AddSpringSocket(SpringSocket.SocketType.WaterPistolMag, at, Downwards);
        socket.Offset = Quaternion.Inverse(Downwards) * new Vector3(0, 0.05f, -0.12f);
        (socket.LimitPullingIn, socket.Radius, socket.DetachDistance) = (false, 0.22f, 0.45f);
        socket.SceneObject.Add<WatergunMagSpringSocketSound>();
        return socket;
    }

    /// <summary>
    /// After <c>Body</c>: a spring socket of that type takes it, by a point that faces into the socket.
    /// </summary>
    public static Prop AsSpringPlug(this Prop plug, SpringSocket.SocketType type, Transform? attachPoint = null) =>
        plug.With(
            new SpringPlug
            {
                SocketType = type,
                AttachPoint = attachPoint ?? plug.Transform,
                IgnoreColliders = plug.SceneObject.GetAllInChildren<Collider>(),
            }
        );

    /// <summary>
    /// Adds a spring socket that stays with its owner. A plug goes in along the rotation's +Z.
    /// </summary>
    public static SpringSocket AddSpringSocket(
        this Prop owner,
        SpringSocket.SocketType type,
        Vector3 at,
        Quaternion rotation,
        Prop? pluggedIn = null
    )
    {
        var colliders = owner.SceneObject.GetAllInChildren<Collider>();
        Prop place = owner.Point("Spring socket", at, rotation).SceneObject;
        place.With(new Rigidbody { IsKinematic = true }).Tagged<SeparateRigidbodyTag>().Tagged<SixAxisJoint>();
        var socket = place.SceneObject.Add(
            new SpringSocket
            {
                Type = type,
                Layers = LayerMask.Of(GameLayers.Dynamic),
                Radius = 0.12f,
                DetachCurve = Curve.Linear(0f, 1f, 1f, 0.2f),
                PullingInForce = 30f,
                SpringAngular = 20f,
                DamperAngular = 1f,
                IgnoreColliders = colliders,
                _attachOnStart = pluggedIn?.Get<SpringPlug>(),
            }
        );
        new SceneObject("Place", place.SceneObject).Add(new SpringPlace { _socket = socket });
        return socket;
    }
}
