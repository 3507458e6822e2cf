/*
 * Checks how a water gun and the mug that feeds it hold together while paw and mouth pull at
 * either. In each test a mug starts 0.2 above the gun and has to settle into its socket during the
 * first wait. After that the tests carry, squirt, swap or drop the pair, and read gun.WaterMag,
 * the distances between the parts and what mouth and paw hold.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Tests.Props;

public sealed class WaterGunTests
{
    [Fact]
    public void A_mug_goes_along_with_the_gun_until_a_paw_takes_it_off()
    {
        using var game = new KitchenGame((WaterGuns.WaterGun, 0, 0, 1), (FixtureProps.MugOfWater, 0, 0.2f, 1));
        var (gun, mug) = (game.The<WaterGun>(), game.The<WaterMag>());
        game.RunSeconds(1);
        game.Player.StandBy(gun).Interact(gun.Transform.TransformPoint(new(0, 0.03f, -0.1f))).Wait(0.3f);
        Assert.Same(gun.SceneObject, game.Held?.SceneObject);
        // Turning, squirting and dropping the gun must not shake the mug from its socket.
        game.Player.Turn(170).Squeeze(0.5f);
        game.DropOn(new(2, 0, 2));
        Assert.Same(mug, gun.WaterMag);
        Assert.InRange(Vector3.Distance(mug.Transform.Position, gun.MagSocket!.AttachPoint.Position), 0, 0.01f);

        game.Take("Juice mug");
        Assert.Null(gun.WaterMag);
        Assert.InRange(Vector3.Distance(gun.Transform.Position, new(2, 0, 2)), 0, 0.3f);
    }

    [Fact]
    public void Another_mug_takes_the_place_of_the_one_on_the_gun()
    {
        using var game = new KitchenGame(
            (WaterGuns.WaterGun, 0, 0, 1),
            (FixtureProps.MugOfWater, 0, 0.2f, 1),
            (() => FixtureProps.MugOfWater().Renamed("Other mug"), 0.8f, 0, 1)
        );
        var gun = game.The<WaterGun>();
        // Two mugs are in this scene, so the first is looked up by its name.
        var first = game.Scene.FindNamed("Juice mug")!;
        game.RunSeconds(1);
        Assert.Same(first, gun.WaterMag?.SceneObject);

        game.Take("Other mug");
        game.Player.StandAt(new(0, 0, 0.5f)).Interact(gun.MagSocket!.AttachPoint.Position).Wait(1);

        Assert.Equal("Other mug", gun.WaterMag?.SceneObject.Name);
        // The mug that is replaced has to end up clear of the gun, yet close by.
        Assert.InRange(Vector3.Distance(first.Transform.Position, gun.Transform.Position), 0.1f, 0.8f);
    }

    [Fact]
    public void The_gun_hangs_from_its_mug_in_the_cats_mouth()
    {
        using var game = new KitchenGame((WaterGuns.WaterGun, 0, 0, 1), (FixtureProps.MugOfWater, 0, 0.2f, 1));
        var (gun, mug) = (game.The<WaterGun>(), game.The<WaterMag>());
        // No click is needed: standing close and looking at the mug is enough for the mouth to
        // take it.
        game.Player.Wait(1).StandAt(new(0, 0, 0.72f)).LookAt(mug).Wait(0.5f);
        Assert.True(mug.SurfaceMarker.IsMouthGrabbed);

        game.Player.LookAt(new Vector3(3, 0.3f, 0)).WalkTo(new Vector3(2, 0, 0)).Wait(0.5f);
        Assert.InRange(game.Player.Position.X, 1.8f, 2.4f);
        game.Player.Drop().Wait(2);
        Assert.Same(mug, gun.WaterMag);
        Assert.InRange(Vector3.Distance(gun.Transform.Position, game.Player.Position), 0, 0.8f);
    }

    [Fact]
    public void The_mug_stays_in_the_mouth_while_a_paw_squirts()
    {
        using var game = new KitchenGame((WaterGuns.WaterGun, 0, 0, 1), (FixtureProps.MugOfWater, 0, 0.2f, 1));
        var (gun, mug) = (game.The<WaterGun>(), game.The<WaterMag>());
        game.Player.Wait(1).StandAt(new(0, 0, 0.4f)).LookAt(gun);
        game.Input.Press(Key.W);
        // Walks on frame by frame and stops as soon as the mouth has the mug, so the cat goes no
        // further than it must. Sixty frames without a catch end the loop, and the assertion below
        // then fails.
        for (var frame = 0; frame < 60 && !mug.SurfaceMarker.IsMouthGrabbed; frame++)
            game.RunFrames();
        game.Input.Release(Key.W);
        Assert.True(mug.SurfaceMarker.IsMouthGrabbed);
        game.Player.Interact(gun.Transform.Position).Wait(0.5f);
        Assert.Same(gun.SceneObject, game.Held?.SceneObject);
        game.Player.Squeeze(1);
        Assert.True(mug.SurfaceMarker.IsMouthGrabbed);
        // A volume below 1 shows that water did leave the mug while the mouth held it.
        Assert.True(mug.Volume < 1);
    }
}
