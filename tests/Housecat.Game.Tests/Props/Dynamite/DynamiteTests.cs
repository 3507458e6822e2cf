/*
 * Follows a stick of dynamite from being picked up, through its fuse and blast, to its return to
 * the crate, and also sets one off around a socket. Grabbing the stick is what lights it, so every
 * scenario starts with Interact. Blasts are counted through the hub's break event, and simulated
 * time is then run on for the effects to play out.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Dynamite;
using Housecat.Game.Props.Sockets;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class DynamiteTests
{
    [Fact]
    public void Dynamite_lights_when_taken_blows_its_neighbour_away_and_comes_back_in_its_crate()
    {
        // The hammer is placed near the crate to give the blast something to push.
        using var game = new Bench(
            () => Dynamite.Crate(sticks: 1).With(crate => BatteredDoors.Hammer().Under(crate, new(0.5f, 0, -0.3f))),
            distance: 0.5f
        );
        var (stick, hammer) = (game.Find<DynamiteLogic>(), game.Find<KitchenHummer>().Transform);
        // Home positions are recorded before anything is touched, because both later comparisons
        // are made against them.
        var (home, hammerHome) = (stick.Transform.Position, hammer.Position);
        var blasts = 0;
        game.Hub.OnBreakableBreak += _ => blasts++;

        // The fuse must outlast this first second and then end within the next 1.5, so the blast
        // comes between roughly 1 and 2.5 seconds after the stick is dropped.
        game.Player.Interact(stick).Drop().Wait(1);
        Assert.Equal(0, blasts);
        game.RunUntil(() => blasts == 1, withinSeconds: 1.5f);
        game.RunSeconds(2);
        // The hammer has to be displaced by more than 0.3, while the stick must be back within
        // 0.02 of its start.
        Assert.True(Vector3.Distance(hammer.Position, hammerHome) > 0.3f);
        Near.Equal(home, stick.Transform.Position, metres: 0.02f);

        // This time it goes off in the paw.
        game.Player.Interact(stick);
        game.RunUntil(() => blasts == 2, withinSeconds: 3);
        game.RunSeconds(2);
        // A stick that explodes while held must also be released, or it would return to the crate
        // still marked as grabbed.
        Assert.False(stick._surfaceMarker.IsGrabbed);
        Near.Equal(home, stick.Transform.Position, metres: 0.02f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_blast_empties_the_socket_that_the_stick_was_last_in(bool isStillSeated)
    {
        using var game = new Bench(
            () =>
                Prop.Named("Room")
                    .With(room =>
                    {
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

        // Interact lights the fuse and Drop frees the paw. The stick is then attached by code, so
        // the test does not depend on aiming at the socket.
        game.Player.Interact(stick).Drop();
        socket.ForceAttach(stick);
        // The swap happens with no frame run in between: the burning stick is taken out and the
        // egg goes into the same socket.
        if (!isStillSeated)
        {
            socket.ForceUnattach(dueToDisabling: false);
            socket.ForceAttach(egg);
        }
        // Ends when the stick switches itself off, with three seconds as the limit for the fuse.
        game.RunUntil(() => !stick.SceneObject.IsActiveSelf, withinSeconds: 3);

        Assert.Empty(socket.Socketables);
    }
}
