/*
 * Sets off a stick of dynamite after it has been put into a socket and looks at what the socket
 * holds afterwards. The theory runs once with the stick left in place and once with an egg put in
 * its stead before the blast.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Sockets;

namespace Housecat.Game.Tests.Props;

public class DynamiteSocketTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_blast_empties_a_socket_only_while_the_stick_is_in_it(bool isStillSeated)
    {
        using var game = new Bench(
            () =>
                Prop.Named("Room")
                    .With(room =>
                    {
                        // Stick and socket share a category so that they fit together. The egg
                        // gets a Socketable tag for the same purpose and lies two units to the
                        // side, away from the stick.
                        Dynamite.Stick(SocketCategory.Default).Under(room);
                        Eggs.Egg().Tagged<Socketable>().Under(room, Vector3.Right * 2);
                        var mouth = room.Point("Mouth", new(-2, 1, 0)).SceneObject;
                        mouth.Add(
                            new Socket
                            {
                                _attachPoint = mouth.Transform,
                                _detectorPreview = mouth.Add(new SphereCollider { Radius = 0.05f }),
                            }
                        );
                    }),
            distance: 0.5f
        );
        var (socket, stick, egg) = (
            game.Find<Socket>(),
            game.Find<Socketable>("Dynamite"),
            game.Find<Socketable>("Egg")
        );

        // Taking the stick lights its fuse, so it is already burning when it is attached.
        game.Player.Interact(stick).Drop();
        socket.ForceAttach(stick);
        if (!isStillSeated)
        {
            socket.ForceUnattach(dueToDisabling: false);
            socket.ForceAttach(egg);
        }
        // The stick deactivates when it goes off, so this waits for the blast itself rather than a
        // fixed time.
        game.RunUntil(() => !stick.SceneObject.IsActiveSelf, withinSeconds: 3);

        Assert.Equal(isStillSeated ? [] : [egg], socket.Socketables);
    }
}
