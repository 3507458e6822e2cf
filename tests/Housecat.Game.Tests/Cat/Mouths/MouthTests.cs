/*
 * Follows what the mouth does with things and with food: biting on contact, pulling in, carrying,
 * eating and letting go. Some tests walk the cat up to a thing with the forward key, while others
 * call the mouth directly through Bite, which leaves out the approach and gives exact control over
 * the moment. The scenes are built by PawGame, and the mouth, the paw and the thing's own marker
 * are then compared, since they have to agree on who holds what.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Foods;
using Housecat.Game.Tests.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Cat.Mouths;

public class MouthTests
{
    [Fact]
    public void The_cat_bites_what_it_walks_into_carries_it_and_drops_it_with_the_close_key()
    {
        using var game = PawGame.WithCube(out var cube, prop => prop.Mouthful());
        var heard = PawGame.Listen(cube);

        game.Player.HoldUntil(Key.W, () => game.Mouth.IsObjectInMouth).Turn(120).Wait(0.3f);
        // After 0.3 s the pull is expected to be over, with the cube's centre of mass within 3 cm
        // of the mouth.
        Assert.InRange(Vector3.Distance(cube.GetCenterOfMass(), game.Mouth.Transform.Position), 0, 0.03f);

        var standing = game.Player.Position;
        // A carried thing that collided with its carrier would push the cat along, so a second of
        // standing still may move it by 5 mm at most.
        Assert.InRange(Vector3.Distance(standing, game.Player.Wait(1).Position), 0, 0.005f);

        game.Player.Drop().Wait(1);
        // Touch events are left out, so that only the order of bite and spit counts.
        Assert.Equal(["bite", "spit"], heard.Where(word => !word.Contains("touch")));
        Assert.InRange(cube.GetCenterOfMass().Y, 0, 0.1f);
    }

    [Fact]
    public void A_fish_on_the_floor_is_eaten_by_a_cat_that_looks_at_it_and_walks_up()
    {
        using var game = new PawGame(scene => scene.Spawn(Fishes.Sardine(), new(0, 0, 0.5f), Quaternion.Identity));
        var fish = game.Scene.Require<Edible>();

        // Walking is the only thing the cat does here; no key for eating is pressed.
        game.Player.Wait(0.5f).LookAt(fish).Hold(Key.W, 1);

        Assert.True(fish.IsEaten);
    }

    [Theory]
    [InlineData(0.1f, true)]
    [InlineData(0.5f, false)]
    public void Food_on_a_table_is_eaten_from_the_floor_where_the_nose_reaches_over_the_edge(
        float fromEdge,
        bool isInReach
    )
    {
        const float TableHeight = 0.3f;
        const float Edge = 0.6f;
        using var game = new PawGame(scene =>
        {
            // The table top reaches from z = 0.6 to 1.8, so a fish 0.1 m in lies at 0.7, near the
            // edge, and one 0.5 m in lies at 1.1, beyond the nose.
            CatGame.Block(scene, new(0, 0, Edge + 0.6f), new(1.2f, TableHeight, 1.2f));
            scene.Spawn(Fishes.Sardine(), new(0, TableHeight, Edge + fromEdge), Quaternion.Identity);
        });
        var fish = game.Scene.Require<Edible>();

        game.Player.Wait(0.5f).LookAt(fish).Hold(Key.W, 1);

        Assert.Equal(isInReach, fish.IsEaten);
    }

    [Fact]
    public void The_bowl_gives_a_first_bite_to_a_cat_that_looks_ahead_and_all_of_it_to_one_that_keeps_its_nose_in()
    {
        using var game = new PawGame(scene => scene.Spawn(Dishes.CatsDinner(), new(0, 0, 0.8f), Quaternion.Identity));
        var kibble = game.Scene.FindAll<Edible>();

        game.Player.Wait(0.5f).HoldUntil(Key.W, () => kibble.Any(piece => piece.IsEaten));
        // The forward key is held for only 0.05 s after the nose goes down, so the rest of the
        // bowl must be emptied by staying there and not by walking on.
        game.Player.Turn(0, -45).Hold(Key.W, 0.05f).Wait(2);

        Assert.All(kibble, piece => Assert.True(piece.IsEaten));
    }

    [Fact]
    public void What_has_been_bitten_is_out_of_the_paws_reach_at_once()
    {
        using var game = new PawGame(scene => scene.Spawn(Meats.Fish(), new(0, 0, 0.6f), Quaternion.Identity));
        var fish = game.Scene.Require<Edible>();
        game.Player.Wait(0.5f);

        fish.Eat();

        // No frame runs between the bite and this call, so the grab must be refused at once and
        // not after some later clean-up.
        Assert.False(game.Scene.Require<ObjectGrabInteractor>().InteractWith(game.Scene.Require<GrabbableObject>()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Food_in_the_paw_is_eaten_with_a_squeeze(bool isHam)
    {
        using var game = new PawGame(scene =>
            scene.Spawn(isHam ? ButchersMeats.Ham() : Pantry.Cake(), new(0, 0, 0.6f), Quaternion.Identity)
        );
        var (food, tip) = (game.Scene.Require<Edible>(), game.Scene.Require<MouthfulTip>()._eatCard);
        game.Player.Wait(0.5f).Interact(game.Scene.Require<GrabbableObject>()).Wait(1);
        // The food must survive being held for a second, and the tip must be showing by then; the
        // pair is compared as not eaten, tip shown.
        Assert.Equal((false, true), (food.IsEaten, tip.IsActiveSelf));

        game.Player.Press(MouseButton.Right).Wait(0.2f);

        Assert.True(food.IsEaten);
        // Eating has to clear up both: the tip goes away and the paw no longer counts as grabbing.
        Assert.False(tip.IsActiveSelf || game.Paw.IsGrabbing);
    }

    [Fact]
    public void The_close_key_empties_a_full_paw_before_the_mouth()
    {
        // This cube is not made mouthful, unlike the one that Bite spawns, so the two holders
        // cannot be confused.
        using var game = PawGame.WithCube(out var cube);
        var bitten = Bite(game);
        // The paw is filled by a direct call, because the cube need not be in view or in reach for
        // this test.
        game.Paw.Grab(SurfaceType.Dynamic, cube.SceneObject, 0, null);

        game.Player.Wait(0.6f).Drop().Wait(0.1f);
        Assert.Equal((false, true), (cube.IsGrabbed, bitten.SurfaceMarker.IsMouthGrabbed));
        game.Player.Drop().Wait(0.1f);
        Assert.False(bitten.SurfaceMarker.IsMouthGrabbed);
    }

    [Fact]
    public void During_the_pull_in_a_second_thing_is_refused_and_a_release_leaves_the_first_to_fall()
    {
        using var game = new PawGame();
        var first = Bite(game);
        // The wait is short on purpose, so that the first thing is still being pulled in when the
        // second is offered.
        game.RunSeconds(0.12f);
        var second = Bite(game);
        Assert.False(second.SurfaceMarker.IsMouthGrabbed);
        // A refused thing must be left to physics; if it were kinematic it would hang where it was
        // spawned.
        Assert.False(second.Rigidbody!.IsKinematic);

        first.ForceMouthRelease();
        game.RunSeconds(1);

        Assert.False(game.Mouth.IsObjectInMouth);
        Assert.False(first.SurfaceMarker.IsMouthGrabbed);
        // The first thing was let go halfway, and a height near the floor shows that it got its
        // ordinary fall back.
        Assert.InRange(first.Transform.Position.Y, 0, 0.1f);
    }

    [Fact]
    public void A_thing_that_breaks_leaves_the_mouth()
    {
        using var game = new PawGame();
        game.RunSeconds(3);
        var bitten = Bite(game, PawGame.Cube().Breaks());
        game.RunSeconds(1.5f);

        bitten.SurfaceMarker.SurfaceBreakables[0].Break();

        // This is checked with no frame in between, so breaking must empty the mouth immediately.
        Assert.Null(game.Mouth.ObjectInMouth);
    }

    [Fact]
    public void Whatever_is_long_lies_across_the_mouth_below_the_eyes_and_turns_with_it()
    {
        using var game = new PawGame();
        var props = new[]
        {
            HandTools.PanelHammer(),
            HandTools.Spanner(),
            Keys.DoorKey(),
            Toys.Teddy(),
            Saws.HandSaw(),
        };
        foreach (var prop in props)
        {
            var name = prop.SceneObject.Name;
            var thing = game.Scene.Spawn(prop, new(2, 0.3f, 2), Quaternion.Identity);
            var attach = thing.GetInChildren<MouthAttach>()!;
            game.Mouth.MouthAttach(attach);
            // Gives the pull time to finish, so that the bounds are those of the resting pose.
            game.Player.Wait(1.5f);
            var (eyes, bounds) = (game.Player.Eyes, thing.Require<MeshRenderer>().Bounds);
            Assert.True(bounds.Max.Y < eyes.Position.Y - 0.04f, $"{name} is in the way.");
            // The bounds are aligned with the world, so this measures how far the thing sticks out
            // ahead only while the cat faces along Z.
            Assert.True(bounds.Max.Z < eyes.Position.Z + 0.4f, $"{name} stands out.");

            // The thing's rotation is taken relative to the mouth, so it stays the same through a
            // turn if the thing follows rigidly; 0.5 degrees are allowed.
            var atRest = Quaternion.Inverse(game.Mouth.Transform.Rotation) * thing.Transform.Rotation;
            game.Player.Sweep(30);
            var turned = Quaternion.Inverse(game.Mouth.Transform.Rotation) * thing.Transform.Rotation;
            Assert.InRange(Quaternion.Angle(turned, atRest), 0, 0.5f);
            // Turns back by the same 30 degrees, because the check along Z needs the cat to face
            // as before for the next prop.
            game.Player.Turn(-30);
            // The mouth is emptied and the prop removed at once, so the next one is not refused or
            // blocked.
            game.Mouth.MouthRelease();
            thing.DestroyNow();
        }
    }

    /// <summary>
    /// Spawns a thing away from the cat and offers it to the mouth directly, using a plain cube if
    /// no prop is given. The attachment is returned even if the mouth refused it, so a caller that
    /// depends on the bite has to check the marker.
    /// </summary>
    private static MouthAttach Bite(PawGame game, Prop? prop = null)
    {
        var thing = game.Scene.Spawn((prop ?? PawGame.Cube()).Mouthful(), new(2, 0, 2), Quaternion.Identity);
        var attach = thing.GetInChildren<MouthAttach>()!;
        game.Mouth.MouthAttach(attach);
        return attach;
    }
}
