/*
 * Checks when the mouth has to leave a thing alone: after it was put down, spat out or thrown, and
 * while something solid is in between. Looking about must not bring the thing back into the mouth,
 * but walking up to it must, so several tests first assert that nothing was bitten and then end
 * with ComeBackTo. That last step matters, because a thing that could never be bitten at all would
 * pass the first half too.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.Tests.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Cat.Mouths;

public class MouthMannersTests
{
    [Fact]
    public void What_the_paw_has_put_down_is_left_alone_until_the_cat_comes_to_it_again()
    {
        using var game = PawGame.WithCube(out var cube, prop => prop.Mouthful());
        game.Player.Interact().Turn(90, -50).Drop().Wait(1);
        Assert.False(cube.IsGrabbed);
        Assert.False(cube.IsMouthGrabbed);

        ComeBackTo(cube, game);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-50)]
    public void What_was_spat_out_is_left_alone_until_the_cat_walks_up_to_it(float lookingUp)
    {
        using var game = PawGame.WithCube(out var cube, prop => prop.Mouthful());
        game.Player.HoldUntil(Key.W, () => game.Mouth.IsObjectInMouth).Turn(120, lookingUp).Wait(0.3f).Drop().Wait(1);
        Assert.False(cube.IsMouthGrabbed);

        // The cat turns back and looks straight at the cube without taking a step, since a look
        // alone is not an approach.
        game.Player.Turn(-60, -40).Wait(0.5f).LookAt(cube).Wait(0.5f);
        Assert.False(cube.IsMouthGrabbed);

        ComeBackTo(cube, game);
    }

    [Fact]
    public void What_rolls_off_as_it_is_spat_out_is_left_alone_while_the_cat_only_looks_about()
    {
        using var game = new PawGame(scene => scene.Put(Toys.Teddy(), 0, 0, 0.6f));
        var teddy = game.Thing("Teddy").SceneObject.Require<SurfaceMarker>();
        game.Player.LookAt(teddy)
            .HoldUntil(Key.W, () => game.Mouth.IsObjectInMouth)
            .Turn(0, 0)
            .Wait(0.3f)
            .Drop()
            .Wait(1);

        LookAboutFrom(teddy, game);
        Assert.False(teddy.IsMouthGrabbed);
    }

    [Theory]
    [InlineData(-25)]
    [InlineData(-40)]
    public void A_loaded_water_gun_that_was_put_down_is_left_alone_until_the_cat_walks_up_to_it(float lookingUp)
    {
        using var game = new PawGame(scene =>
        {
            scene.Put(WaterGuns.WaterGun(), 0, 0, 1);
            // The mug starts 0.2 m over the gun, and the second of waiting below lets it come down
            // there.
            scene.Put(FixtureProps.MugOfWater(), 0, 0.2f, 1);
        });
        var (gun, mug) = (game.Scene.Require<WaterGun>(), game.Scene.Require<WaterMag>().SurfaceMarker);
        // The aim is a point in the gun's own space, so it stays on the same part of the gun
        // however that has settled.
        game.Player.Wait(1).StandBy(gun).Interact(gun.Transform.TransformPoint(new(0, 0.03f, -0.1f)));
        game.Player.StandAt(Vector3.UnitX * 2).LookAt(game.Player.Eyes.Position + Vector3.UnitZ).Turn(0, lookingUp);
        game.Player.Wait(0.5f).Drop().Wait(1);

        // The mug is watched here and not the gun, although the gun is what the paw took and
        // dropped.
        LookAboutFrom(mug, game);
        Assert.False(mug.IsMouthGrabbed);

        ComeBackTo(mug, game);
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.35f)]
    [InlineData(0.6f)]
    public void What_is_thrown_at_something_near_does_not_end_in_the_mouth(float away)
    {
        using var game = PawGame.WithCube(out var cube, prop => prop.Mouthful());
        // The block stands in front of the spot at x = 1 from which the cat throws, so the cube
        // can bounce back towards its face.
        CatGame.Block(game.Scene, new(1, 0, away), new(2, 1, 0.05f));
        game.Player.Interact().StandAt(Vector3.UnitX).Turn(0, 0).Wait(0.5f).Throw().Wait(0.8f);
        Assert.False(cube.IsMouthGrabbed);
    }

    [Fact]
    public void The_mouth_takes_nothing_through_a_lid_and_needs_no_second_approach_when_it_is_off()
    {
        SceneObject? pane = null;
        using var game = PawGame.WithCube(out var cube, prop => prop.Mouthful());
        // The pane keeps the X of the shelf position, and only its height and depth are set, to
        // put it between cat and cube.
        pane = CatGame.Block(game.Scene, PawGame.OnShelf with { Y = 0, Z = 0.41f }, new(1, 1, 0.02f));
        game.Player.Hold(Key.W, 1);
        Assert.False(cube.IsMouthGrabbed);

        pane.Destroy();
        // The cat goes on from where the pane stopped it and does not back off first, so having
        // been refused once must not count against the cube.
        game.Player.Hold(Key.W, 0.3f).Wait(0.5f);
        Assert.True(cube.IsMouthGrabbed);
    }

    /// <summary>
    /// Sweeps the view at seven pitches, from level down to -60 degrees. The turns of -60, 120 and
    /// -60 add up to nothing, so each round ends facing as it began, before the look at the thing
    /// itself. The cat takes no step in all this.
    /// </summary>
    private static void LookAboutFrom(SurfaceMarker thing, PawGame game)
    {
        for (var up = 0; up >= -60; up -= 10)
            game.Player.Turn(-60, up)
                .Wait(0.2f)
                .Turn(120, up)
                .Wait(0.2f)
                .Turn(-60, up)
                .Wait(0.2f)
                .LookAt(thing)
                .Wait(0.2f);
    }

    /// <summary>
    /// Backing off first makes the walk a new approach. The condition also aims the cat afresh each
    /// time it is asked, so the walk follows a thing that has rolled or been nudged, and it goes on
    /// until the mouth has it.
    /// </summary>
    private static void ComeBackTo(SurfaceMarker thing, PawGame game) =>
        game
            .Player.Hold(Key.S, 0.3f)
            .HoldUntil(
                Key.W,
                () =>
                {
                    game.Player.LookAt(thing);
                    return thing.IsMouthGrabbed;
                }
            );
}
