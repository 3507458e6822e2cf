/*
 * Checks what a hint marks: the nearest things, the next doorway or flight of stairs, and arrows
 * in the scene, and when each mark goes. The tests place tagged things, start the hint by its
 * button, by the task or through the tag, then move the cat or the things and give the hint time
 * to look again. HintTarget markers can exist without being in use, so most checks filter by
 * IsPointing or, through Pins, by alpha. Things are spread along z, which lets Goals tell them
 * apart by that number alone.
 */
using Housecat.Content.Characters.Cat;
using Housecat.Content.Hud;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Interaction.Arrows;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Quests.Tasks.Touching;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Hud;

public sealed class HintTests
{
    [Fact]
    public void A_hint_marks_the_three_nearest_things_until_the_task_is_done()
    {
        using var game = HudGame.HintingAt<BreakPlatesHintTag>(scene =>
        {
            // The distances are out of order, so the nearest three can only come out as 3, 4, 5 if
            // the hint sorts them itself.
            foreach (var z in new[] { 8f, 3f, 7f, 4f, 5f })
                HudGame.PutThing<BreakPlatesHintTag>(scene, new(0, PlayerCat.EyeHeight, z));
        });

        game.Player.Click(game.Panels[1].HintButton).Wait(0.5f);
        Assert.Equal([3f, 4f, 5f], game.Pins.Select(marker => marker.TargetTransform!.Position.Z));
        Assert.Equal(game.Panels[1].HintTaskLineInfo.image.Colour, game.Pins[0].image.Colour);
        Assert.Equal($"{game.Pins[0].DistanceToTarget:F1}m", game.Pins[0].distanceLabel.Text);
        Assert.False(game.Panels[1].HintButton.Interactable);
        // A hint that is merely showing must not allocate, as it runs in each frame.
        Assert.Equal(0, game.AllocatedIn(frames: 30));

        game.Pins[0].TargetTransform!.SceneObject.Destroy();
        game.RunSeconds(0.5f);
        // The freed marker takes the nearest thing without one, at 7, while the others keep
        // theirs. The order is therefore that of the markers and no longer of the distances.
        Assert.Equal([7f, 4f, 5f], game.Pins.Select(marker => marker.TargetTransform!.Position.Z));

        // A thing that is switched off counts as gone, just like a destroyed one, and its marker
        // moves to the last one left, at 8.
        game.Pins[1].TargetTransform!.SceneObject.SetActive(false);
        game.RunSeconds(0.5f);
        Assert.Equal([8f, 7f, 5f], game.Pins.Select(marker => marker.TargetTransform!.Position.Z));

        game.Task("B").Do();
        Assert.Empty(game.Scene.FindAll<HintTarget>());
    }

    [Fact]
    public void Beside_its_things_a_hint_points_at_the_next_doorway_until_the_cat_is_through_it()
    {
        using var game = HudGame.HintingAt<SafeHintTag>(scene =>
        {
            HudGame.PutThing<SafeHintTag>(scene, new(1, PlayerCat.EyeHeight, 8));
            foreach (var z in new[] { 4f, 2f })
            {
                // The box is 40 wide and centred 20 past the doorway, so it begins at the doorway
                // itself: at 4 for one and at 2 for the other. The thing at 8 lies in both.
                var beyond = new Bounds(new(0, 0, z + 20), new(40));
                scene
                    .Spawn(new SceneObject("Way"), new(0, 0.5f, z), Quaternion.Identity)
                    .Add(new HintWaypoint { _beyond = [beyond] });
            }
        });
        game.Panels[1].HintButton.Click();
        // No frame has run since the click, so no marker has come into view yet.
        Assert.Empty(game.Pins);

        // From 0 the nearer doorway at 2 is next. At 3 the cat is within that one's box and the
        // doorway at 4 takes over; at 5 it is through both and only the thing is left.
        foreach (var (stand, goals) in new (float, float[])[] { (0, [8, 2]), (3, [8, 4]), (5, [8]) })
        {
            game.Player.StandAt(new(0, 0, stand)).Wait(0.3f);
            Assert.Equal(goals, Goals(game));
        }
    }

    [Fact]
    public void A_hint_leads_a_cat_on_the_stairs_to_their_other_end()
    {
        using var game = HudGame.HintingAt<SafeHintTag>(scene =>
        {
            HudGame.PutThing<SafeHintTag>(scene, new(0, PlayerCat.EyeHeight, 9));
            // The flight leads 4 along z from the foot at 2, so its other end is at 6. The box
            // beyond starts at 7.
            scene
                .Spawn(new SceneObject("Stairs"), new(0, 0.5f, 2), Quaternion.Identity)
                .Add(new HintWaypoint { _beyond = [new Bounds(new(0, 0, 27), new(40))], _flight = new(0, 0, 4) });
        });
        game.Panels[1].HintButton.Click();

        // At 0.8 the cat is still sent to the foot at 2. From 1.4 on it counts as being on the
        // stairs and is sent to the far end at 6, and at 6.5 it has passed that end, though the
        // box has not begun.
        foreach (
            var (stand, goals) in new (float, float[])[] { (0.8f, [9, 2]), (1.4f, [9, 6]), (4, [9, 6]), (6.5f, [9]) }
        )
        {
            game.Player.StandAt(new(0, 0, stand)).Wait(0.3f);
            Assert.Equal(goals, Goals(game));
        }
    }

    [Fact]
    public void A_hint_to_a_vehicle_is_silent_while_the_cat_rides_it()
    {
        using var game = HudGame.HintingAt<SafeHintTag>(scene =>
        {
            var place = Mowers.RideOn();
            // The tag goes on the object with the rigidbody, the part that moves with the ride,
            // and not on the place around it.
            place.SceneObject.GetInChildren<Rigidbody>()!.SceneObject.Add<SafeHintTag>();
            scene.Spawn(place, new(0, 0, 2), Quaternion.Identity);
        });
        game.Panels[1].HintButton.Click();
        game.RunSeconds(0.5f);
        Assert.Single(game.Scene.FindAll<HintTarget>(), marker => marker.IsPointing);

        game.Player.StandAt(new(0.85f, 0, 2)).HoldOn(game.Scene.FindAll<TeleportButton>()[1].SceneObject).Wait(2);
        // A kinematic body shows that the cat has really mounted; without this check the silence
        // below could have another cause.
        Assert.True(game.Player.Movement.Rigidbody.IsKinematic);
        Assert.DoesNotContain(game.Scene.FindAll<HintTarget>(), marker => marker.IsPointing);
    }

    [Fact]
    public void A_hint_leaves_out_what_is_done_and_what_the_cat_holds()
    {
        using var game = new HudGame(
            scene =>
            {
                // Four mugs, from x -0.4 to 0.8, match the four steps of the task, one more than a
                // hint marks at once.
                for (var x = -1; x <= 2; x++)
                    scene.Spawn(
                        Crockery.Mug().Tagged<WaterToMugHintTag>(),
                        new(x * 0.4f, 0.01f, 2),
                        Quaternion.Identity
                    );
            },
            story =>
            {
                var task = new SceneObject("Touch", story.StoryTasksParent).Add(
                    new TaskTouchObjectByTag { _dynamicObjectTags = [typeof(WaterToMugHintTag)], SubTaskCount = 4 }
                );
                (task.TaskName, task.IsStartWithHint) = ("Touch", true);
                task.SceneObject.Add(new TagHintAward { _hintTags = [typeof(WaterToMugHintTag)] });
                // Placed first in the phase, the task is in the list as soon as the watch is
                // answered, and it starts its own hint, so no button is clicked.
                story.QuestPhases[0].Tasks.Insert(0, task);
            }
        ).WithoutRating().AnswerWatch();
        var mug = game.Pins[0].TargetTransform!.SceneObject.Require<SurfaceMarker>();

        game.Player.StandBy(mug).Interact();
        Assert.True(mug.IsGrabbed);
        Assert.DoesNotContain(
            game.Scene.FindAll<HintTarget>(),
            marker => marker.IsPointing && marker.TargetTransform == mug.Transform
        );
        game.Player.Drop().Wait(1);
        // Touching the mug has completed its step, so it stays unmarked after the drop and the
        // three untouched ones have the markers.
        Assert.Equal(3, game.Scene.FindAll<HintTarget>().Count(marker => marker.IsPointing));
    }

    [Fact]
    public void A_task_may_start_with_its_hint_and_its_arrow_and_survives_the_loss_of_its_scene()
    {
        using var game = HudGame.HintingAt<CatBedHintTag>(
            scene =>
            {
                var bed = new SceneObject("Bed");
                bed.Add(new CatBedHintTag { closeArrow = HintArrows.Over(bed) });
                scene.Spawn(bed, new(0, 0, 3), Quaternion.Identity);
            },
            startsWithHint: true
        );
        var tag = game.Find<CatBedHintTag>();
        Assert.True(tag.HintActive);
        // The arrow is shown and hidden by its scale: one when it is up, zero when it is gone.
        Assert.Equal(Vector3.One, tag.closeArrow.Transform.LocalScale);

        game.Reload();
        // The variable still holds the tag of the scene before the reload. Switching the task's
        // hint off must neither fail nor reach that old tag.
        game.Task("B").DeactivateHint();
        Assert.True(tag.HintActive);

        game.RunSeconds(3.5f);
        game.Task("B").Do();
        game.RunSeconds(0.6f);
        // The arrow is looked up again, since the reloaded scene has one of its own, and finishing
        // the task must shrink that one.
        Assert.Equal(Vector3.Zero, game.Find<ArrowMarker>().Transform.LocalScale);
    }

    [Fact]
    public void Books_have_an_arrow_each_for_as_long_as_there_are_some_and_only_while_the_cat_is_among_them()
    {
        using var game = new HudGame(scene =>
        {
            var corner = new SceneObject("Reading corner");
            corner.Transform.LocalScale = new Vector3(3);
            corner.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
            // The pool has two arrows for three books, so one book goes without.
            corner.Add(new BooksHintTag { hintArrowsContainer = HintArrows.Pool(scene.Spawn(new("Arrows")), 2) });
            scene.Spawn(corner, new(0, 0, 4), Quaternion.Identity);
            // Only one book has a negative x, which is how its arrow is picked out further down.
            foreach (var x in new[] { -0.5f, 0.4f, 0.8f })
            {
                var book = new SceneObject("Book");
                book.Add(new SurfaceMarker { InteractionObject = InteractionObject.Book });
                book.Add<DistanceCheckAgent>();
                scene.Spawn(book, new(x, 0, 4), Quaternion.Identity);
            }
        });
        game.Find<BooksHintTag>().Activate();

        game.Player.StandAt(new(0, 0, 3.5f)).Wait(1);
        var arrows = game.Scene.FindAll<ArrowMarker>().Where(arrow => arrow.IsHintBussy).ToArray();
        Assert.Equal(2, arrows.Length);
        // An arrow in use hangs under its book, so it moves with the book and its parent tells
        // which one it marks.
        Assert.All(
            arrows,
            arrow => Assert.Equal(("Book", Vector3.One), (arrow.SceneObject.Parent!.Name, arrow.Transform.LocalScale))
        );

        // The book is carried about ten units from the corner, out of the area, and its arrow has
        // to be let go while the other stays in use.
        arrows.Single(arrow => arrow.Transform.Position.X < 0).Transform.Parent!.Position = new(9, 0, 9);
        game.RunSeconds(1);
        Assert.Single(arrows, arrow => arrow.IsHintBussy);

        // From the origin the cat is 4 away from the middle of the corner and outside its area, so
        // both arrows shrink to nothing.
        game.Player.StandAt(Vector3.Zero).Wait(1);
        Assert.All(arrows, arrow => Assert.Equal(Vector3.Zero, arrow.Transform.LocalScale));
    }

    /// <summary>How far north everything is that has a marker.</summary>
    private static IEnumerable<float> Goals(HudGame game) =>
        game
            .Scene.FindAll<HintTarget>()
            .Where(marker => marker.IsPointing)
            .Select(marker => marker.TargetTransform!.Position.Z);
}
