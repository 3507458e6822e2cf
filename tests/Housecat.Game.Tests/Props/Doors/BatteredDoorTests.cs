/*
 * Drives a killable door through a simulated player who picks up missiles and throws them at it.
 * Both tests build the scene in a Bench, set CanBeHitted by hand and go through ThrowAt, which
 * covers a whole throw from pick-up to landing. The first counts blows until bricks break the
 * door; the second needs a single hammer blow and also watches the claw marks on the boards.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Claws;
using Housecat.Game.Props.Doors;

namespace Housecat.Game.Tests.Props;

public sealed class BatteredDoorTests
{
    [Fact]
    public void Thrown_things_batter_a_door_down_once_that_is_allowed()
    {
        using var game = new Bench(() =>
            Prop.Named("Room")
                .With(room =>
                {
                    BatteredDoors.Boarded().Under(room, Vector3.Forward * 0.8f);
                    Prop.Named("Brick")
                        .Looks(Shapes.Box(0.1f, 0.08f, 0.1f), Palette.Brick)
                        .Body(mass: 1)
                        .Grabbable()
                        .Under(room);
                })
        );
        var (door, brick) = (game.Find<KillableDoor>(), game.Find<Rigidbody>("Brick"));
        var (hits, kills) = (new List<bool>(), 0);
        door.OnHit += (_, isKilled) => hits.Add(isKilled);
        game.Hub.OnKillableDoorKilled += _ => kills++;

        for (var blow = 0; blow < 4; blow++)
        {
            // Set before each throw, so blow 0 is thrown at a door that refuses hits. Blows 1 to 3
            // count, which is why four throws give three entries in hits, with isKilled true for
            // the last.
            door.CanBeHitted = blow > 0;
            ThrowAt(game, brick, door);
        }

        Assert.Equal([false, false, true], hits);
        Assert.Equal(1, kills);
        // Walking from the origin to 2.5 crosses the doorway at 0.8, so a collider left behind
        // would stop the player.
        game.Player.Wait(1).StandAt(Vector3.Zero).WalkTo(Vector3.Forward * 2.5f, withinSeconds: 5);
        Assert.DoesNotContain(door.GetAllInChildren<MeshRenderer>(), board => board.Enabled);
    }

    [Fact]
    public void The_hammer_fells_a_door_at_the_first_blow_and_its_scratches_go_with_it()
    {
        using var game = new Bench(
            () => BatteredDoors.Boarded().With(door => BatteredDoors.Hammer().Under(door, Vector3.Back)),
            distance: 1.6f
        );
        var door = game.Find<KillableDoor>();
        door.CanBeHitted = true;
        // Fetched before the door falls, so the same line objects can be inspected on both sides
        // of the blow. The check for points after the squeeze keeps the final emptiness check from
        // passing on a door that was never scratched.
        var scratches = game.Find<ClawDrawLineObjectPool>()._lineRenderers;
        game.Player.StandBy(door).LookAt(door.Transform.Position + Vector3.Up * 0.5f).Squeeze(1);
        Assert.Contains(scratches, line => line.Points.Count > 0);

        ThrowAt(game, game.Find<KitchenHummer>(), door);

        Assert.False(door.Colliders[0].Enabled);
        Assert.All(scratches, line => Assert.Empty(line.Points));
    }

    /// <summary>
    /// StandBy goes to wherever the missile lies now, so it can be thrown repeatedly. Returning to
    /// the origin gives each throw the same start, and the 1.5 second wait lets the blow land
    /// before the caller reads results.
    /// </summary>
    private static void ThrowAt(Bench game, Component missile, Component target) =>
        game
            .Player.StandBy(missile)
            .Interact()
            .StandAt(Vector3.Zero)
            .LookAt(target.Transform.Position + Vector3.Up * 0.5f)
            .Throw()
            .Wait(1.5f);
}
