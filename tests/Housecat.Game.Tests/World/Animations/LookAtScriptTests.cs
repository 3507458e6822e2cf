/*
 * Places a sign with LookAtScript, its start reset disabled, at (1, 1, 2), runs a tenth of a
 * second and checks that its forward axis points within three degrees of the player's eyes.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Game.Tests.Props;
using Housecat.Game.World.Animations;

namespace Housecat.Game.Tests.World.Animations;

public sealed class LookAtScriptTests
{
    [Fact]
    public void A_sign_that_follows_the_player_faces_the_eyes()
    {
        using var game = new PropGame(
            () => Prop.Named("Sign").With(new LookAtScript { IsStartResetDisabled = true }),
            new(1, 1, 2)
        );
        var sign = game.Find<LookAtScript>().Transform;

        game.RunSeconds(0.1f);

        Assert.InRange(Vector3.Angle(sign.Forward, game.Player.Eyes.Position - sign.Position), 0, 3);
    }
}
