/*
 * Checks when a teleport takes effect and what it does to the view, the black screen and the
 * controls. Both tests send the cat to a target 5 m along X that is turned by 90 degrees, and step
 * the game to catch the moment of the move.
 */
using Housecat.Content.Characters.Cat;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Tests.Cat.Movement;

public sealed class TeleportTests
{
    [Fact]
    public void A_teleport_moves_the_cat_at_the_end_of_the_second_frame_and_keeps_the_players_yaw()
    {
        using var game = new CatGame();
        var player = game.Player.Turn(30);

        game.Scene.Require<PlayerTransformManipulator>()
            .TeleportTo(Target(game), 0, isFreeze: false, isFade: false, 0.5f);
        game.RunFrames();
        Assert.Equal(0, player.Position.X, 0.01f);
        game.RunFrames();
        Assert.Equal(5, player.Position.X, 0.01f);

        // The target's yaw is added to the player's own: 90 + 30 = 120.
        Assert.Equal(120, player.Land().Eyes.EulerAngles.Y, 0.5f);
        Assert.InRange(Vector3.Distance(new(5, PlayerCat.EyeHeight, 0), player.Wait(0.6f).Eyes.Position), 0, 0.03f);
    }

    [Fact]
    public void A_teleport_can_happen_in_the_dark_and_leave_the_cat_frozen()
    {
        using var game = new CatGame();
        var (player, black) = (game.Player.Wait(1), game.Scene.Require<Fader>()._blackScreenRenderer);

        game.Scene.Require<PlayerTransformManipulator>()
            .TeleportTo(Target(game), 0, isFreeze: true, isFade: true, 0.5f);
        game.RunUntil(() => player.Position.X > 1, withinSeconds: 0.6f);
        // Read as soon as the cat has moved, when the screen has to be fully black.
        Assert.Equal(1, black.Alpha, 0.01f);

        // The cat now faces +X, so if it were not frozen, W would carry it well past x = 5.
        player.Hold(Key.W, 0.6f);
        Assert.Equal(0, black.Alpha, 0.01f);
        Assert.Equal(5, player.Position.X, 0.01f);
    }

    private static Transform Target(CatGame game) =>
        game.Scene.Spawn(new SceneObject("Target"), new(5, 0, 0), Quaternion.Euler(0, 90, 0)).Transform;
}
