/*
 * Seats a strongbox key, a mains plug and a hydrant's cap with the player's own moves, and takes
 * each out again. Each test compares the part's pose with its lock or socket, then checks what
 * seating does elsewhere: a door opens, events are reported or water stops. Event listeners are
 * added before the first move, and append to one string, so a single comparison covers the number
 * of reports and their order.
 */
using Housecat.Content.Props;
using Housecat.Game.Events;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.Props.WaterGuns;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

/// <summary>The cat's own paws on the stock keys, plugs and bricks.</summary>
public sealed class SeatingPlayTests
{
    [Fact]
    public void A_strongbox_is_open_while_its_key_is_in()
    {
        using var game = new CatGame(scene => scene.Put(Keys.Strongbox(), 0f, 0f, 1.5f));
        var (key, door, keyhole) = (
            game.Thing("Strongbox key"),
            game.Scene.Require<SlideDoor>(),
            game.Scene.Require<Safe>().Lock
        );

        game.Player.StandBy(key.SceneObject).Interact().StandBy(keyhole).Interact().Wait(1f);
        Assert.True(door.IsOpened);
        // The door slides upwards, so its local height tells that it has really moved and not just
        // been marked as open.
        Assert.InRange(door._door.LocalPosition.Y, 0.3f, 0.4f);
        Near.Equal(keyhole.LockTransform.Position, key.Transform.Position);

        game.Player.Interact(key.SceneObject).Wait(1f);
        Assert.Equal(key.SceneObject, game.Held?.SceneObject);
        Assert.False(door.IsOpened);

        // Turning round first lets the key fall to the floor clear of the keyhole; a height of at
        // most 0.1 shows that it is not back in the lock.
        game.Player.Turn(right: 180f).Drop().Wait(1f);
        Assert.InRange(key.Transform.Position.Y, 0f, 0.1f);
    }

    [Fact]
    public void A_plug_is_seated_stays_in_and_is_pulled_out_and_the_hub_hears_each_once()
    {
        using var game = new CatGame(scene =>
        {
            // The block is 0.1 thick about z = 1.55, so its front face is at 1.5, where the socket
            // is mounted.
            CatGame.Block(scene, new(0f, 0f, 1.55f), new(3f, 2f, 0.1f));
            scene.Put(Plugs.WallSocket(scene.Put(Plugs.MainsPlug(), 0.4f, 0.05f, 0.6f)), 0f, 0.25f, 1.5f);
        });
        var (plug, socket) = (game.Thing("Plug"), game.Thing("Wall socket").Get<RigidbodyAttacher>());
        var heard = "";
        game.Service<EnvironmentEventCollector>().OnRigidbodyAttacherAttached += _ => heard += "in ";
        game.Service<EnvironmentEventCollector>().OnRigidbodyAttacherDeAttached += _ => heard += "out";

        // Three seconds leave time for the plug to be drawn in before its pose is held to 5 mm and
        // 2 degrees.
        game.Player.StandBy(plug.SceneObject).Interact().StandBy(socket).Interact().Wait(3f);
        Near.Equal(socket.LockTransform.Position, plug.Transform.Position, 0.005f);
        Near.Equal(socket.LockTransform.Rotation, plug.Transform.Rotation, 2f);

        game.Player.Interact(plug.SceneObject).Turn(right: 180f).Drop().Wait(1f);
        // A plug that was reported twice while it settled would give "in in out" and fail.
        Assert.Equal("in out", heard);
        Assert.InRange(plug.Transform.Position.Y, 0f, 0.1f);
    }

    [Fact]
    public void A_hydrants_cap_lets_the_water_out_and_springs_back_on_when_dropped_at_the_spout()
    {
        using var game = new CatGame(scene => scene.Put(Hydrants.Hydrant(), 0f, 0f, 1.5f));
        var (cap, socket) = (game.Thing("Hydrant cap"), game.Scene.Require<SpringSocket>());
        var heard = "";
        // Listening starts before the first second is run, so a report from the cap settling on
        // its spout would also spoil the final text.
        game.Service<EnvironmentEventCollector>().OnSocket += (_, _, isIn) => heard += $"socket {isIn}, ";
        game.Service<EnvironmentEventCollector>().OnPlug += (_, _, isIn) => heard += $"plug {isIn}. ";
        game.RunSeconds(1f);
        Near.Equal(socket.Transform.Position, cap.Transform.Position, 0.005f);

        game.Player.StandAt(new(0f, 0f, 0.85f)).Interact(cap.SceneObject).Wait(0.5f);
        Assert.Equal((false, true), (socket.IsPlugged, IsWet()));

        // The cap is only let go within 0.3 of the socket, with no second Interact: the spring
        // itself has to pull it home.
        game.Player.WalkTo(socket, within: 0.3f).LookAt(socket).Drop().Wait(2f);
        Assert.Equal("socket False, plug False. socket True, plug True. ", heard);
        Near.Equal(socket.Transform.Position, cap.Transform.Position, 0.005f);
        Near.Equal(socket.Transform.Rotation, cap.Transform.Rotation, 3f);
        Assert.False(IsWet());

        // A local function, so that the valve is read afresh at each call; more than half open
        // counts as wet.
        bool IsWet() => game.Scene.Require<WaterFlow>().valve > 0.5f;
    }
}
