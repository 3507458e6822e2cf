/*
 * Checks the trade at the neighbour's door, both played through by the cat and restored from a
 * quest scene point. The door is built with a pair of a wanted tag and a reward, and the letter is
 * the thing handed over. The first test follows distance, held item and drop through to the
 * reward; the second sets the state directly and asks the door whether it would still trade.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Neighbours;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Props;

public sealed class NeighbourTests
{
    [Fact]
    public void The_neighbour_trades_once_and_then_only_peeps_at_the_cat()
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, Neighbours.HarbecksDoor((typeof(MailTag), Fishes.Sardine())), new(0, 0, 3));
            PropGame.Put(scene, Neighbours.Letter(), new(0, 0, 0.4f));
        });
        var (door, letter, reward) = (game.Find<HarbeckDoor>(), game.Named("Letter"), game.Named("Sardine"));
        // Shows the hint by hand, so that finding the bubble hidden after the trade means
        // something.
        door.ShowMailHint();

        game.Take(letter);
        // At z 1.7 the cat is 1.3 from the door and carries the letter, which is enough for the
        // door to open.
        game.Player.WalkTo(new Vector3(0, 0, 1.7f)).Wait(1);
        Assert.True(IsAt(door.MovableDoor, door.MovableDoorOpened));

        game.Player.WalkTo(new Vector3(0, 0, 2.2f)).LookAt(game.Named("Tray")).Drop().Wait(3);
        Assert.False(letter.IsActiveSelf);
        Assert.False(door._bubbleHint.SceneObject.IsActiveSelf);
        // The letter is inactive by now, but its collider and body must be back in their normal
        // state and not left as they were while it was carried.
        Assert.True(letter.Require<Collider>().Enabled);
        Assert.False(letter.Require<Rigidbody>().IsKinematic);
        // The door is at z 3, so the reward has come out on the cat's side, free to fall and be
        // taken.
        Assert.InRange(reward.Transform.Position.Z, 2.4f, 2.7f);
        Assert.False(reward.Require<Rigidbody>().IsKinematic);

        // Goes away and returns to the same spot as before: now the latch opens while the door
        // stays closed.
        game.Player.WalkTo(Vector3.Zero).Wait(1).WalkTo(new Vector3(0, 0, 1.7f)).Wait(1);
        Assert.True(IsAt(door.MovableLatch, door.MovableLatchOpened));
        Assert.True(IsAt(door.MovableDoor, door.MovableDoorClosed));

        // Compares positions alone, to within 0.001, so a part that merely turned in place would
        // pass.
        static bool IsAt(Transform part, Transform end) => Vector3.Distance(part.Position, end.Position) < 0.001f;
    }

    [Fact]
    public void A_restored_trade_is_refused_until_it_is_reset()
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, Neighbours.HarbecksDoor((typeof(MailTag), Fishes.Sardine())), new(0, 0, 3));
            PropGame.Put(scene, Neighbours.Letter(), new(0, 0, 0.4f));
        });
        var point = game.Spawn<ScenePointHarbeckDoor>();

        // The order matters: 3 must refuse the letter first, so that 0 is seen to undo a finished
        // trade in the same scene.
        foreach (var state in new[] { 3, 0 })
        {
            Restore(point, state);
            Assert.Equal(
                state == 0,
                game.Find<HarbeckDoor>().IsCanBeTraded(game.Named("Letter").Require<SurfaceMarker>())
            );
        }
    }

    private static void Restore(ScenePoint point, int state)
    {
        // Init runs before the state change, and again for the second state, so it has to bear
        // being repeated on one point.
        point.Init();
        point.RealChangeState(state);
    }
}
