/*
 * Exercises the claws, which work while the right mouse button is held: they touch a surface, hook
 * it if it can be hooked, and let go on release. PawGame supplies a scene with a cube, and Listen
 * collects the cube's events as words in a list that keeps growing, so it has to be called before
 * the action of interest. The tests compare those words with the grab flags and with where paw,
 * prop and cat end up.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Physics;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Cat.Paws;

public class ClawTests
{
    [Fact]
    public void The_claws_hook_a_prop_drag_it_and_let_it_go()
    {
        using var game = PawGame.WithCube(out var cube);
        var heard = PawGame.Listen(cube);

        game.PressRightButton();
        Assert.Equal(["touch", "grab"], heard);
        Assert.False(cube.IsCarried);

        game.Player.Turn(0, up: 20).Wait(0.3f).Turn(60).Wait(1);
        // Measured in the space of the eyes, so the expected spot, half a metre straight ahead,
        // stays the same however far the view has turned.
        var offset = game.Player.Eyes.InverseTransformPoint(cube.GetCenterOfMass());
        Assert.InRange(Vector3.Distance(offset, new(0, 0, 0.5f)), 0, 0.12f);

        game.ReleaseRightButton();
        Assert.False(cube.IsGrabbed);
        Assert.False(game.Paw.IsGrabbing);
        // Letting go starts a pause in which nothing can be grabbed. It must be over 1.5 s later.
        Assert.False(game.Paw.IsCanGrab);
        game.RunSeconds(1.5f);
        Assert.True(game.Paw.IsCanGrab);
        Assert.InRange(cube.GetCenterOfMass().Y, 0, 0.1f);
    }

    [Fact]
    public void What_hangs_on_the_claws_does_not_bar_the_way()
    {
        using var game = PawGame.WithCube(out var cube);
        game.PressRightButton();
        game.Player.Turn(0, up: 20).Wait(0.3f).Turn(90).Wait(0.5f);
        Assert.True(cube.IsGrabbed);
        var start = game.Player.Position;

        game.Player.Hold(Key.W, 1);

        // The same range as for a walk with empty paws, about 1.32 m in a second, so the hanging
        // cube may neither block nor slow the cat.
        Assert.InRange(Vector3.Distance(start, game.Player.Position), 1.25f, 1.4f);
    }

    [Fact]
    public void Claws_in_what_the_cat_stands_on_do_not_take_away_its_ground()
    {
        using var game = new CatGame(scene => scene.Put(Boxes.Parcel(0.6f, 0.3f, 0.6f), 0, 0, 1));
        // The aim is at the parcel's top face, 0.25 m ahead of the cat and still inside its edge
        // at 0.3 m, so the claws hook the very thing that carries the cat.
        var player = game.Player.StandAt(new(0, 0.31f, 1)).Wait(0.5f).LookAt(new Vector3(0, 0.3f, 1.25f));
        var parcel = game.Thing("Parcel").Marker;

        player.Holding(
            MouseButton.Right,
            () =>
            {
                // The checks run inside the callback because the button is held only for as long
                // as it lasts.
                player.Wait(1);
                Assert.True(parcel.IsGrabbed);
                Assert.Equal(0.3f, player.Position.Y, 0.02f);
            }
        );
    }

    [Fact]
    public void Claws_in_what_hangs_right_over_the_eyes_do_not_wrap_the_paw_round_them()
    {
        using var game = new PawGame(scene => CatGame.Block(scene, new(0, 0.45f, 0), new(2, 0.1f, 2)));
        game.Player.Wait(0.5f).Turn(0, up: 75);

        game.PressRightButton();
        game.Player.Wait(0.6f);

        var paw = game.Sensor.Pid.HandController.Position;
        // The lower bound is the point here: the slab is close above, and the paw must still keep
        // at least 17 cm from the eyes.
        Assert.InRange(Vector3.Distance(game.Player.Eyes.Position, paw), 0.17f, 0.3f);
    }

    [Theory]
    [InlineData(SurfaceType.Static, false)]
    [InlineData(SurfaceType.Dynamic, true)]
    public void Fixed_and_unhookable_things_are_only_touched(SurfaceType type, bool isUnhookable)
    {
        using var game = PawGame.WithCube(out var cube);
        // Either reason is enough alone: a Static surface without a marker, or a Dynamic one that
        // carries the marker.
        cube.SurfaceType = type;
        if (isUnhookable)
            cube.SceneObject.Add<UngrabableMarker>();
        var heard = PawGame.Listen(cube);

        game.PressRightButton();

        Assert.Contains("touch", heard);
        Assert.DoesNotContain("grab", heard);
    }

    [Theory]
    [InlineData(true, 0.6f)]
    [InlineData(false, 0f)]
    public void A_hook_deadens_only_its_own_prop_and_a_throwable_one_gets_its_bounce_back(bool isThrowable, float after)
    {
        var rubber = new PhysicsMaterial { Bounciness = 0.6f };
        using var game = PawGame.WithCube(out var cube, prop => prop.Marker.IsHaveReleaseAcceleration = isThrowable);
        var collider = cube.SurfaceColliders[0];
        collider.Material = rubber;

        game.PressRightButton();
        // The collider reads 0 while the material it was given still reads 0.6. The hook must
        // therefore swap the collider's material and not alter the shared one, or other props
        // using it would lose their bounce too.
        Assert.Equal((0f, 0.6f), (collider.Material.Bounciness, rubber.Bounciness));
        game.ReleaseRightButton();

        Assert.Equal(after, collider.Material.Bounciness);
    }

    [Fact]
    public void A_regrab_keeps_the_prop_and_its_destruction_frees_the_paw()
    {
        using var game = PawGame.WithCube(out var cube);
        game.PressRightButton();
        // Listening starts after the first grab, so the list holds only what the regrab causes.
        var (heard, place) = (PawGame.Listen(cube), cube.Transform.Position);

        game.Paw.Regrab();
        game.RunFrames(10);
        // The filter drops both touch and detouch, since each contains the word, and leaves the
        // order of release and grab.
        Assert.Equal(["release", "grab"], heard.Where(word => !word.Contains("touch")));
        Assert.InRange(Vector3.Distance(place, cube.Transform.Position), 0, 0.03f);

        cube.SceneObject.Destroy();
        // The prop is destroyed while still hooked, so no button release comes to free the paw. A
        // few frames must be enough for it to notice.
        game.RunFrames(3);
        Assert.False(game.Paw.IsGrabbing);
        Assert.False(game.Sensor.Pid.IsRotationClamped);
    }

    [Fact]
    public void Sliding_from_one_surface_to_the_next_ends_the_first_touch_and_starts_the_second()
    {
        using var game = new PawGame(scene =>
        {
            foreach (var x in new[] { -0.5f, 0.5f })
                CatGame
                    .Block(scene, new(x, 0, 0.5f), new(1, 1, 0.1f))
                    .Add(new SurfaceMarker { SurfaceType = SurfaceType.Static });
        });
        // Keeps only the Static markers and sorts them by X, so that the left wall comes first
        // whatever order the search returns.
        var walls = game
            .Scene.FindAll<SurfaceMarker>()
            .Where(marker => marker.SurfaceType == SurfaceType.Static)
            .OrderBy(marker => marker.Transform.Position.X)
            .ToArray();
        var (left, right) = (PawGame.Listen(walls[0]), PawGame.Listen(walls[1]));
        game.Player.Turn(-10);
        game.PressRightButton();

        // The walls meet at x = 0. Twenty steps of one degree take the view from -10 to 10, so the
        // paw slides across the seam with the button held down.
        for (var i = 0; i < 20; i++)
            game.Player.Turn(1);

        // The left wall gets its end of touch, and the right one only a start, because the button
        // is still down when the lists are read.
        Assert.Equal(["touch", "detouch"], left);
        Assert.Equal(["touch"], right);
        Assert.Equal((false, true), (walls[0].IsPawTuched, walls[1].IsPawTuched));
    }
}
