/*
 * Plays the nail gun through a simulated player: nails stuck in a dartboard, a trigger let go by a
 * drop, and bottles broken on a wall. Each test builds its own scene, drives it by chained player
 * calls that also let time pass, then reads the state left in the scene. The waits matter, since
 * nails, trigger and bottles need simulated time to move.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.NailGuns;

namespace Housecat.Game.Tests.Props;

public sealed class NailGunTests
{
    [Fact]
    public void Each_squeeze_of_the_nail_gun_sticks_one_nail_in_the_board_and_the_oldest_is_reused()
    {
        using var game = new Bench(
            () => NailGuns.NailGun().With(set => NailGuns.Dartboard().Under(set, new(0, 0.35f, 0.6f))),
            distance: 0.45f
        );
        var board = game.Find<BoxCollider>("Dartboard");
        var scores = 0;
        game.Hub.OnDartInTarget += () => scores++;

        // A squeeze held for a full second must still give one nail and one score, so holding does
        // not repeat the shot.
        game.Player.Interact(game.Find<NailGun>()).LookAt(board).Wait(0.3f).Squeeze(1).Wait(0.3f);
        Assert.Single(board.GetAllInChildren<Nail>());
        Assert.Equal(1, scores);

        // 1 + 7 = 8 shots score, yet six nails remain under the board, so the last two shots reuse
        // nails.
        for (var shot = 0; shot < 7; shot++)
            game.Player.Squeeze(0.2f).Wait(0.3f);
        Assert.Equal(6, board.GetAllInChildren<Nail>().Length);
        Assert.Equal(8, scores);
    }

    [Fact]
    public void A_nail_gun_that_is_dropped_while_squeezed_lets_its_trigger_up()
    {
        using var game = new Bench(NailGuns.NailGun, distance: 0.45f);

        // The drop runs inside the callback, while the right button is still down, so the trigger
        // has to come up without a release of the button.
        game.Player.Interact(game.Find<NailGun>())
            .Holding(MouseButton.Right, () => game.Player.Wait(0.3f).Drop())
            .Wait(0.5f);

        Assert.False(game.Find<ButtonAngular>().IsPressed);
    }

    [Fact]
    public void A_nail_dashes_an_empty_bottle_to_pieces_on_the_wall_behind_it()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(NailGuns.NailGun(), 0, 0, 0.45f);
            CatGame.Block(scene, new(0, 0, 2.4f), new(3, 0.45f, 0.4f));
            CatGame.Block(scene, new(0, 0, 2.7f), new(3, 2, 0.2f));
            foreach (var x in new[] { -0.3f, 0, 0.3f })
                scene.Put(Crockery.Bottle(mass: Crockery.EmptyBottle), x, 0.45f, 2.4f);
        });
        game.Player.Wait(3.5f).Interact(game.Scene.Require<NailGun>()).StandAt(new(0, 0, 1.1f));

        foreach (var bottle in game.Scene.FindAll<Breakable>())
        {
            // Aims 0.1 above the bottle's origin, then waits a second so that the bottle has time
            // to reach the wall.
            game.Player.LookAt(bottle.Transform.Position + Vector3.UnitY * 0.1f).Wait(0.3f).Squeeze(0.2f).Wait(1);
            Assert.True(bottle.IsBreaked);
        }
    }
}
