/*
 * Makes the smallest sockets and hats that can attach to each other, without any full prop around
 * them. On builds any kind of socket with a detector sphere of 0.2 m, and Hat turns a toy into
 * something that fits it by category.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Sockets;

namespace Housecat.Game.Tests.Props;

/// <summary>Bare sockets for hats.</summary>
internal static class HatStands
{
    public static T On<T>(Scene scene, Vector3 at, Action<T>? setUp = null)
        where T : SocketBase, new()
    {
        var place = new SceneObject("Socket");
        var socket = new T
        {
            _detectorPreview = place.Add(new SphereCollider { Radius = 0.2f }),
            _attachPoint = place.Transform,
            _category = SocketCategory.Hat,
            _pickupLayerMask = LayerMask.Of(GameLayers.Dynamic),
        };
        place.Add(socket);
        // The extra set-up runs before the spawn, so the socket enters the scene fully configured.
        setUp?.Invoke(socket);
        scene.Spawn(place, at, Quaternion.Identity);
        return socket;
    }

    public static Socketable Hat(Scene scene, Vector3 at, SocketCategory category = SocketCategory.Hat)
    {
        var hat = Fixtures.Toy("Hat");
        // The brim point is shifted and turned against the hat's own origin, so a test can tell
        // which of the two was lined up with the socket.
        hat.With(
            new Socketable
            {
                _category = category,
                _socketAttachPoint = hat.Point("Brim", new(0.02f, 0f, 0f), Quaternion.Euler(0f, 90f, 0f)),
            }
        );
        return scene.Put(hat, at.X, at.Y, at.Z).Get<Socketable>();
    }
}
