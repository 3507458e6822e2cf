/*
 * Builds a small scene for each test, lets a scripted player look, press keys and walk in it, and
 * then checks what the paw holds and where the things have come to rest. The player's calls are
 * chained and the order matters, because each starts from the pose and the held thing that the one
 * before left behind. The cases cover carrying, throwing and dropping, a key pressed too early or
 * during a pause, and things that break, vanish or are reloaded while held. Positions are checked
 * as ranges, since physics decides the exact spot.
 */
using Housecat.Content.Characters.Cat;
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Prompts;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Cat.Grabbing;

public sealed class GrabbingTests
{
    [Fact]
    public void A_toy_is_taken_carried_through_the_room_and_dropped_where_the_cat_stands()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Fixtures.Toy(), 0, 0, 0.5f);
            scene.Put(Fixtures.Toy("Other"), 2.5f, 0, 0);
        });
        var toy = game.Thing("Toy");
        var heard = new List<string>();
        // The four handlers write to one list, so the comparison at the end checks the order of
        // the events and also that none of them came twice.
        toy.Marker.OnSurfaceTouch += (_, _) => heard.Add("touch");
        toy.Marker.OnSurfaceGrab += (_, _) => heard.Add("grab");
        toy.Marker.OnSurfaceRelease += (_, _) => heard.Add("release");
        toy.Marker.OnSurfaceDeTouch += (_, _) => heard.Add("leave");

        // The walk ends half a metre from the other toy, with the view on it, so the missing
        // prompt below is put down to the full paw and not to an empty view.
        game.Player.Interact(toy.SceneObject).WalkTo(new Vector3(2, 0, 0)).LookAt(game.Thing("Other").SceneObject);

        Assert.InRange(Vector3.Distance(toy.Transform.Position, game.Player.Eyes.Position), 0.1f, 0.5f);
        Assert.Equal(
            (GameLayers.Overlay, true, false),
            (toy.SceneObject.Layer, toy.Marker.IsGrabbed, game.ShowsPrompt)
        );
        Assert.True(game.Button<CloseInteractUserInterfaceButton>().SceneObject.IsActiveSelf);
        Assert.True(game.Button<ThrowUserInterfaceButton>().Require<UiGroup>().Interactable);
        // Carrying must allocate nothing at all, so garbage made in the course of holding a thing
        // fails here.
        Assert.Equal(0, game.AllocatedIn(60));

        game.Player.Turn(90, up: 30).Drop().Wait(1);

        Assert.Null(game.Held);
        Assert.False(game.Button<CloseInteractUserInterfaceButton>().SceneObject.IsActiveSelf);
        Assert.Equal(["touch", "grab", "release", "leave"], heard);
        Assert.Equal(GameLayers.Dynamic, toy.SceneObject.Layer);
        // The height of the centre of mass tells that the toy lies on the floor, neither hanging
        // in the air nor sunk into it.
        Assert.InRange(toy.Marker.GetCenterOfMass().Y, 0.04f, 0.06f);
        Assert.InRange(Vector3.Distance(toy.Transform.Position, game.Player.Position), 0.1f, 0.6f);
    }

    [Fact]
    public void A_mug_rests_on_the_pads_and_a_vase_is_clasped_with_the_back_of_the_paw_to_the_eyes()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Crockery.Mug(), 0, 0, 0.5f);
            scene.Put(Crockery.Vase(), 2, 0, 0.5f);
        });
        var paw = game.Service<PlayerAnimator>().RightHand;
        // The far point is at eye height, which levels the view, so the pose of the paw is not
        // mixed up with a tilt of the head.
        game.Player.Interact(game.Thing("Mug").SceneObject).LookAt(new Vector3(0, PlayerCat.EyeHeight, 9)).Wait(0.5f);
        // Up points out of the back of the paw, so a clearly negative Y means that the pads face
        // upwards beneath the mug.
        Assert.True(paw.Up.Y < -0.5f);

        game.Player.Drop()
            .StandAt(new(2, 0, 0))
            .Interact(game.Thing("Vase").SceneObject)
            .LookAt(new Vector3(2, PlayerCat.EyeHeight, 9))
            .Wait(0.5f);
        // A negative dot product means that the back of the paw is turned against the line of
        // sight, towards the eyes.
        Assert.True(Vector3.Dot(paw.Up, game.Player.Eyes.Forward) < -0.3f);
    }

    /// <summary>
    /// A press 0.05 s too early is still remembered when the toy comes into view, while one half a
    /// second old has lapsed.
    /// </summary>
    [Theory]
    [InlineData(0.05f, true)]
    [InlineData(0.5f, false)]
    public void The_key_counts_if_it_is_pressed_a_moment_before_something_is_in_reach(float early, bool isTaken)
    {
        using var game = new CatGame(scene => scene.Put(Fixtures.Toy(), 0, 0, 0.5f));
        var toy = game.Thing("Toy").SceneObject;
        // The cat turns away first, so that the press finds nothing; otherwise the toy would be
        // taken at once and no remembered press would be tested.
        game.Player.Turn(120).Wait(0.3f).Press(Key.E).Wait(early);
        Assert.Null(game.Held);
        game.Player.LookAt(toy).Wait(0.6f);
        Assert.Equal(isTaken, game.Held is not null);
    }

    [Fact]
    public void The_key_does_not_count_if_it_is_pressed_during_a_pause()
    {
        using var game = new CatGame(scene => scene.Put(Fixtures.Toy(), 0, 0, 0.5f));
        // The toy is in view before the pause, so a press that counted would have something to
        // take straight away.
        game.Player.LookAt(game.Thing("Toy").SceneObject).Wait(0.3f);
        game.Runtime.Time.TimeScale = 0;
        game.Player.Press(Key.E);
        // Frames are counted here because game time stands still at a time scale of zero.
        game.RunFrames(5);
        game.Runtime.Time.TimeScale = 1;
        // This gives a press that was wrongly kept through the pause the time to show itself.
        game.Player.Wait(0.6f);
        Assert.Null(game.Held);
    }

    [Fact]
    public void A_throw_flies_at_what_is_in_the_centre_of_the_view_and_a_throw_at_nothing_just_falls()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Fixtures.Toy(), 0, 0, 0.5f);
            CatGame.Block(scene, new(0, 0, 1.6f), new(0.3f, 0.3f, 0.3f));
            scene.Put(Fixtures.Toy("Target"), 0, 0.3f, 1.6f);
        });
        var (toy, target) = (game.Thing("Toy"), game.Thing("Target"));

        // The aim is 0.6 m over the target, where nothing stands behind it yet, so the toy must
        // come down within 0.6 m instead of flying on.
        game.Player.Interact(toy.SceneObject).LookAt(target.Transform.Position + Vector3.Up * 0.6f).Throw().Wait(1);
        Assert.InRange(toy.Transform.Position.Z, 0f, 0.6f);

        // A little above it, as a player allows for the fall.
        CatGame.Block(game.Scene, new(0, 0, 2.5f), new(3, 3, 0.1f));
        game.Player.Interact(toy.SceneObject).LookAt(target.Transform.Position + Vector3.Up * 0.17f).Throw().Wait(1);
        // The target starts on top of the block at 0.3 m, so a height of 0.15 m or less shows that
        // it was knocked off.
        Assert.InRange(target.Transform.Position.Y, -0.01f, 0.15f);
    }

    [Fact]
    public void A_toy_let_go_against_a_thin_wall_stays_on_the_cats_side()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Fixtures.Toy(), 0.4f, 0, 0);
            // The wall is 0.04 m thick about z = 1, so its faces lie at 0.98 and 1.02; the two
            // checks below use these numbers.
            CatGame.Block(scene, new(0, 0, 1), new(3, 2, 0.04f));
        });
        var toy = game.Thing("Toy");

        game.Player.Interact(toy.SceneObject).LookAt(new Vector3(0, 0.35f, 1)).Hold(Key.W, 1);
        // Makes sure of the hard case first: the held toy has to stick out on the far side before
        // it is let go.
        Assert.True(toy.Marker.GetCenterOfMass().Z > 1.02f);
        game.Player.Drop().Wait(1);

        Assert.InRange(toy.Marker.GetCenterOfMass().Z, 0.5f, 0.98f);
    }

    [Fact]
    public void A_vase_put_down_while_looking_at_the_floor_stays_whole_and_near()
    {
        using var game = new CatGame(scene => scene.Put(Crockery.Vase(), 0, 0, 0.5f));
        var vase = game.Thing("Vase");

        game.Player.Wait(3).Interact(vase.SceneObject).Turn(0, up: -30).Wait(0.3f);
        // Looking down has pushed the held vase below the floor, which is the state that the drop
        // has to resolve.
        Assert.True(vase.Get<Collider>().Bounds.Min.Y < -0.03f);
        game.Player.Press(Key.Q);
        // This is read before the second of waiting, so the drop itself must set the vase on the
        // floor and not leave it to be pushed out later.
        Assert.InRange(vase.Get<Collider>().Bounds.Min.Y, -0.005f, 0.03f);

        game.Player.Wait(1);
        Assert.False(vase.Get<Breakable>().IsBreaked);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_thing_that_breaks_or_vanishes_on_its_way_to_the_paw_leaves_the_paw_free(bool breaks)
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Crockery.Plate(), 0, 0, 0.5f);
            scene.Put(Fixtures.Toy(), 0, 0, -0.5f);
        });
        var plate = game.Thing("Plate");
        // Look and key are given separately so that the test can step in right after the press,
        // while the plate is still on its way.
        game.Player.LookAt(plate.SceneObject).Press(Key.E);
        Assert.NotNull(game.Held);

        if (breaks)
            plate.Get<Breakable>().Break();
        else
            plate.SceneObject.Destroy();
        // The toy lies behind the cat and is asked for only a tenth of a second later, so a paw
        // still taken up with the lost plate would be found out.
        game.Player.Wait(0.1f).Interact(game.Thing("Toy").SceneObject);

        Assert.Equal("Toy", game.Held?.SceneObject.Name);
    }

    [Fact]
    public void A_reload_with_a_full_paw_leaves_things_grabbable()
    {
        using var game = new CatGame(scene => scene.Put(Fixtures.Toy(), 0, 0, 0.5f));
        game.Player.Interact(game.Thing("Toy").SceneObject);

        game.Reload();
        // The toy is looked up again after the reload instead of being kept from before it.
        game.Player.Ready().Interact(game.Thing("Toy").SceneObject);

        Assert.NotNull(game.Held);
    }

    [Fact]
    public void An_articulated_thing_is_carried_whole_and_falls_where_it_is_dropped()
    {
        using var game = new CatGame(scene =>
        {
            // The fish is the root of an articulation and the tail hangs on a hinge of 20 degrees
            // either way, so the two are separate bodies that have to travel together.
            var fish = Prop.Named("Fish").With(new BoxCollider { Size = new(0.08f) }).With(new ArticulationBody());
            var tail = fish.Point("Tail", Vector3.Forward * 0.1f).SceneObject;
            tail.Add(new BoxCollider { Size = new(0.06f) });
            tail.Add(Fixtures.Hinge(-20, 20));
            scene.Put(
                fish.With(new SurfaceMarker { SurfaceType = SurfaceType.Dynamic })
                    .Tagged<GrabbableObject>()
                    .OnLayer(GameLayers.Dynamic),
                0,
                0.05f,
                0.5f
            );
        });
        var (fish, tail) = (game.Thing("Fish").Transform, game.Thing("Tail").Transform);

        game.Player.Interact(fish).WalkTo(new Vector3(-2, 0, 0)).Turn(0, up: 30);
        // The tail was attached 0.1 m from the fish, and a tail left behind on the walk would
        // stretch that distance.
        Assert.Equal(0.1f, Vector3.Distance(fish.Position, tail.Position), 0.01f);
        game.Player.Drop().Wait(1);

        // The cat stands at x = -2 and faces away from where it came, so the fish must land at
        // most 0.7 m ahead of it.
        Assert.InRange(fish.Position.X, -2.7f, -2f);
        Assert.InRange(fish.Position.Y, 0.02f, 0.1f);
    }
}
