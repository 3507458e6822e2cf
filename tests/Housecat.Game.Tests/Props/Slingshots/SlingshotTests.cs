/*
 * Draws the slingshot and lets it go in three ways, expecting each to break a glass pane 2 m ahead
 * at the spot the marker showed. A second test walks the cat straight at the fork to see that it
 * blocks the way. Draw is shared by the three ways, which differ only in how the sling is gripped
 * and released.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Slingshots;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class SlingshotTests
{
    [Theory]
    [InlineData("claws")]
    [InlineData("drop")]
    [InlineData("throw")]
    public void The_slingshot_is_drawn_and_breaks_the_glass_that_its_marker_is_on(string letGoBy)
    {
        using var game = new Bench(
            () =>
                SlingshotRange
                    .Slingshot()
                    .With(post => FixtureProps.GlassPane(2, 1.6f).Under(post, Vector3.Forward * 2)),
            distance: 0.42f
        );
        var (slingshot, pane) = (game.Find<Slingshot>(), game.Find<Breakable>());
        var (aimedAt, hitAt) = (Vector3.Zero, Vector3.One);
        game.Hub.OnSlingshotHit += (_, _, hit) => hitAt = hit.Point;

        game.Player.LookAt(slingshot.SlingSurface);
        // With the claws, the release is the end of Holding, right after Draw returns. The other
        // two pick the sling up first and must let go explicitly.
        if (letGoBy == "claws")
            game.Player.Holding(MouseButton.Right, Draw);
        else
        {
            game.Player.Interact();
            Draw();
            if (letGoBy == "drop")
                game.Player.Drop();
            else
                game.Player.Throw();
        }
        game.RunSeconds(2);

        Assert.True(pane.IsBreaked);
        Near.Equal(aimedAt, hitAt, metres: 0.15f);
        Near.Equal(slingshot.ReleaseTarget.Position, slingshot.SlingTarget.Position, metres: 0.02f);

        void Draw()
        {
            game.RunUntil(() => slingshot.SlingSurface.IsGrabbed, withinSeconds: 1);
            // Walking backwards stretches the sling; the half second lets it come to rest before
            // the aim is read.
            game.Player.HoldUntil(Key.S, () => slingshot.SlingTarget.Position.Z < -0.05f).Wait(0.5f);
            Assert.True(slingshot.LineRenderer!.Enabled);
            // The marker is read at full draw, since the shot that follows has to land there.
            aimedAt = slingshot.hitFx.Transform.Position;
        }
    }

    [Fact]
    public void The_cat_cannot_walk_through_the_fork()
    {
        using var game = new Bench(() => SlingshotRange.Slingshot(), distance: 0.6f);
        var fork = game.Find<Slingshot>().Transform.Position;
        // The sign tells which side of the fork the cat is on, so a change of sign would mean it
        // went through.
        var side = MathF.Sign((game.Player.Position - fork).Z);

        game.Player.LookAt(game.Find<Slingshot>().ReleaseTarget.Position).Hold(Key.W, 2);

        Assert.Equal(side, MathF.Sign((game.Player.Position - fork).Z));
    }
}
