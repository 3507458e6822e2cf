/*
 * Lets a cat leap onto the creeper and checks that the board rolls off with the cat on it.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Physics;

namespace Housecat.Game.Tests.Props;

public sealed class RollingBoardTests
{
    [Fact]
    public void A_cat_that_leaps_onto_the_creeper_rides_along()
    {
        using var game = new Bench(() => Workbenches.Creeper(), distance: 1.2f);
        var (player, board) = (game.Player, game.Find<Rigidbody>("Creeper"));

        player.LookAt(board.Position + Vector3.UnitY * 0.08f).Holding(Key.W, () => player.Press(Key.Space).Wait(0.5f));
        game.RunUntil(() => player.Movement.IsGrounded, withinSeconds: 1);
        // Taken only after landing: the board must then roll on by over 0.3, while the cat's
        // offset from it holds within 0.1.
        var (from, seat) = (board.Position.Z, player.Position.Z - board.Position.Z);
        player.Wait(0.5f);

        Assert.True(board.Position.Z > from + 0.3f, $"{board.Position}");
        Assert.Equal(seat, player.Position.Z - board.Position.Z, 0.1f);
    }
}
