using Housecat.Game.Application.Physics;

namespace Housecat.Game.Tests.Cat.Movement;

public sealed class PerchViewTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_cat_that_has_climbed_up_to_a_wall_turns_to_the_room_unless_the_player_looks_about(bool looks)
    {
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, 1), new(0.5f, 1.2f, 0.2f), GameLayers.Climbable);
            CatGame.Block(scene, new(0, 0, 1.15f), new(4, 3, 0.1f));
        });

        game.Player.StandAt(new(0, 0, 0.5f)).ClimbTo(1.2f);
        if (looks)
            game.Player.Turn(right: 5);
        game.Player.Wait(2);

        Assert.Equal(looks, game.Player.Eyes.Forward.Z > 0);
        Assert.InRange(game.Player.Position.Y, 1.15f, 1.25f);
    }
}
