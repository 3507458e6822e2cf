using Housecat.Content.Characters.Cat;
using Housecat.Content.Hud;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Interaction.Arrows;
using Housecat.Game.Interaction.Prompts;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Quests.Tasks.Touching;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;

namespace Housecat.Game.Tests.Hud;

public sealed class HintTests
{
    [Fact]
    public void A_hint_marks_the_three_nearest_things_until_the_task_is_done()
    {
        using var game = Hinted<BreakPlatesHintTag>(scene =>
        {
            foreach (var z in new[] { 8f, 3f, 7f, 4f, 5f })
                Thing<BreakPlatesHintTag>(scene, new(0, PlayerCat.EyeHeight, z));
        });

        game.Player.Click(game.Panels[1].HintButton).Wait(0.5f);
        Assert.Equal([3f, 4f, 5f], Shown(game).Select(marker => marker.TargetTransform!.Position.Z));
        Assert.Equal(game.Panels[1].HintTaskLineInfo.image.Colour, Shown(game)[0].image.Colour);
        Assert.Equal($"{Shown(game)[0].DistanceToTarget:F1}m", Shown(game)[0].distanceLabel.Text);
        Assert.False(game.Panels[1].HintButton.Interactable);
        Assert.Equal(0, game.AllocatedIn(frames: 30));

        Shown(game)[0].TargetTransform!.SceneObject.Destroy();
        game.RunSeconds(0.5f);
        Assert.Equal([7f, 4f, 5f], Shown(game).Select(marker => marker.TargetTransform!.Position.Z));

        Shown(game)[1].TargetTransform!.SceneObject.SetActive(false);
        game.RunSeconds(0.5f);
        Assert.Equal([8f, 7f, 5f], Shown(game).Select(marker => marker.TargetTransform!.Position.Z));

        game.Task("B").Do();
        Assert.Empty(game.Scene.FindAll<HintTarget>());
    }

    [Fact]
    public void A_hint_that_was_asked_for_is_there_again_after_the_cat_was_caught()
    {
        using var game = Hinted<BreakPlatesHintTag>(scene =>
            Thing<BreakPlatesHintTag>(scene, new(0, PlayerCat.EyeHeight, 3))
        );
        game.Player.Click(game.Panels[1].HintButton).Wait(0.5f);
        Assert.Single(Shown(game));

        game.Reload();
        game.RunUntil(() => Shown(game).Length == 1, withinSeconds: 8);
    }

    [Fact]
    public void Of_pins_that_crowd_only_the_nearest_tells_its_distance()
    {
        using var game = Hinted<BreakPlatesHintTag>(scene =>
        {
            foreach (var at in new Vector2[] { new(0.1f, 5), new(0, 4), new(1.5f, 4.5f) })
                Thing<BreakPlatesHintTag>(scene, new(at.X, PlayerCat.EyeHeight, at.Y));
        });
        game.Player.Click(game.Panels[1].HintButton).Wait(0.5f);
        Assert.Equal([false, true, true], Shown(game).Select(marker => marker.distanceLabel.Enabled));

        game.Player.StandAt(new(-1.5f, 0, 4)).LookAt(Shown(game)[0].TargetTransform!).Wait(0.1f);
        Assert.True(Shown(game)[0].distanceLabel.Enabled);
    }

    [Fact]
    public void A_hint_points_at_the_next_doorway_until_the_cat_is_through_it()
    {
        using var game = Hinted<SafeHintTag>(scene =>
        {
            Thing<SafeHintTag>(scene, new(1, PlayerCat.EyeHeight, 8));
            foreach (var z in new[] { 4f, 2f })
            {
                var beyond = new Bounds(new(0, 0, z + 20), new(40));
                scene
                    .Spawn(new SceneObject("Way"), new(0, 0.5f, z), Quaternion.Identity)
                    .Add(new HintWaypoint { _beyond = [beyond] });
            }
        });
        game.Panels[1].HintButton.Click();
        Assert.Empty(Shown(game));

        foreach (var (stand, goal) in new[] { (0f, 2f), (3, 4), (5, 8) })
        {
            game.Player.StandAt(new(0, 0, stand)).Wait(0.3f);
            var marker = Assert.Single(game.Scene.FindAll<HintTarget>(), marker => marker.IsPointing);
            Assert.Equal(goal, marker.TargetTransform!.Position.Z);
        }
    }

    [Fact]
    public void A_hint_never_turns_back_a_cat_that_is_in_a_doorway_or_on_the_stairs()
    {
        using var game = Hinted<SafeHintTag>(scene =>
        {
            Thing<SafeHintTag>(scene, new(0, PlayerCat.EyeHeight, 9));
            scene
                .Spawn(new SceneObject("Stairs"), new(0, 0.5f, 2), Quaternion.Identity)
                .Add(new HintWaypoint { _beyond = [new Bounds(new(0, 0, 27), new(40))], _flight = new(0, 0, 4) });
        });
        game.Panels[1].HintButton.Click();

        foreach (var (stand, goal) in new[] { (0.8f, 2f), (1.4f, 9), (4, 9), (6.5f, 9) })
        {
            game.Player.StandAt(new(0, 0, stand)).Wait(0.3f);
            var marker = Assert.Single(game.Scene.FindAll<HintTarget>(), marker => marker.IsPointing);
            Assert.Equal(goal, marker.TargetTransform!.Position.Z);
        }
    }

    [Fact]
    public void A_hint_to_a_vehicle_is_silent_while_the_cat_rides_it()
    {
        using var game = Hinted<SafeHintTag>(scene =>
        {
            var place = Mowers.RideOn();
            place.SceneObject.GetInChildren<Rigidbody>()!.SceneObject.Add<SafeHintTag>();
            scene.Spawn(place, new(0, 0, 2), Quaternion.Identity);
        });
        game.Panels[1].HintButton.Click();
        game.RunSeconds(0.5f);
        Assert.Single(game.Scene.FindAll<HintTarget>(), marker => marker.IsPointing);

        game.Player.StandAt(new(0.85f, 0, 2)).HoldOn(game.Scene.FindAll<TeleportButton>()[1].SceneObject).Wait(2);
        Assert.True(game.Player.Movement.Rigidbody.IsKinematic);
        Assert.DoesNotContain(game.Scene.FindAll<HintTarget>(), marker => marker.IsPointing);
    }

    [Fact]
    public void The_folded_list_opens_the_hinted_task_until_it_is_done()
    {
        using var game = Hinted<SafeHintTag>(scene => Thing<SafeHintTag>(scene, new(0, PlayerCat.EyeHeight, 4)));
        game.Panels[1].HintButton.Click();
        game.Player.Hold(Key.W, 0.5f);
        Assert.Equal("B", game.OpenTasks);

        game.Task("A").Do();
        game.RunSeconds(1);
        Assert.Equal("B", game.OpenTasks);

        game.Task("B").Do();
        game.RunSeconds(2);
        Assert.Equal("A", game.OpenTasks);
    }

    [Fact]
    public void The_folded_list_opens_the_task_whose_things_the_cat_comes_to()
    {
        using var game = Hinted<SafeHintTag>(scene => Thing<SafeHintTag>(scene, new(0, 0, 4)));
        game.Player.Hold(Key.W, 0.5f).Wait(0.5f);
        Assert.Equal("A", game.OpenTasks);

        game.Player.StandAt(new(0, 0, 3)).Hold(Key.W, 0.3f).Wait(0.5f);
        Assert.Equal("B", game.OpenTasks);
    }

    [Fact]
    public void The_folded_list_opens_the_next_task_though_a_later_one_has_got_the_first_line()
    {
        using var game = new HudGame().WithoutRating().AnswerWatch();
        game.Task("A").Do();
        game.Task("A").Do();
        game.RunSeconds(2);
        Assert.Equal("D", game.Panels[0].CurrentQuestTask?.TaskName);

        game.Player.Hold(Key.W, 0.5f).Wait(0.5f);
        Assert.Equal("B", game.OpenTasks);
    }

    [Fact]
    public void A_hint_leaves_out_what_is_done_and_what_the_cat_holds()
    {
        using var game = new HudGame(
            scene =>
            {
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
                story.QuestPhases[0].Tasks.Insert(0, task);
            }
        ).WithoutRating().AnswerWatch();
        var mug = Shown(game)[0].TargetTransform!.SceneObject.Require<SurfaceMarker>();

        game.Player.StandBy(mug).Interact();
        Assert.True(mug.IsGrabbed);
        Assert.DoesNotContain(
            game.Scene.FindAll<HintTarget>(),
            marker => marker.IsPointing && marker.TargetTransform == mug.Transform
        );
        game.Player.Drop().Wait(1);
        Assert.Equal(3, game.Scene.FindAll<HintTarget>().Count(marker => marker.IsPointing));
    }

    [Fact]
    public void With_a_thing_in_the_paw_the_hint_marks_where_it_goes_and_not_the_next_one()
    {
        using var game = Hinted<PillowHintTag>(scene =>
        {
            foreach (var x in new[] { 0, 0.6f })
                scene.Spawn(Fabrics.Cushion().Tagged<PillowHintTag>(), new(x, 0.01f, 1), Quaternion.Identity);
            Thing<PillowHintTag>(scene, new(0, 0, 6));
        });
        game.Player.Click(game.Panels[1].HintButton).Wait(0.5f);
        Assert.Equal(3, game.Scene.FindAll<HintTarget>().Count(marker => marker.IsPointing));

        game.Player.StandBy(game.Scene.FindAll<SurfaceMarker>().First(thing => thing.Get<PillowHintTag>() is not null))
            .Interact()
            .Wait(0.2f);
        var goal = Assert.Single(game.Scene.FindAll<HintTarget>(), marker => marker.IsPointing);
        Assert.Equal(6, goal.TargetTransform!.Position.Z);

        game.Player.Drop().Wait(0.5f);
        Assert.Equal(3, game.Scene.FindAll<HintTarget>().Count(marker => marker.IsPointing));
    }

    [Fact]
    public void A_marker_sticks_to_the_edge_and_points_the_way_to_turn_even_for_what_is_behind_the_cat()
    {
        using var game = Hinted<SafeHintTag>(scene => Thing<SafeHintTag>(scene, new(0, PlayerCat.EyeHeight, -4)));
        var screen = game.Runtime.Interface.ScreenSize;
        game.Panels[1].HintButton.Click();
        game.RunFrames(3);
        var marker = Shown(game).Single();
        Assert.Equal(screen.Y / 2, marker.Transform.Position.Y, 50.0);
        Assert.Equal(1, MathF.Abs(marker.OutOfScreenArrowRT.Transform.Up.X), 0.01);

        game.Player.Turn(-110).Wait(0.1f);
        Assert.Equal(0, marker.Transform.Position.X, 0.1);
        Assert.Equal(-1, marker.OutOfScreenArrowRT.Transform.Up.X, 0.01);
        Assert.Equal((0, 1), (marker.mainCanvasGroup.Alpha, marker.outScreenCanvasGroup.Alpha));

        game.Player.LookAt(marker.TargetTransform!).Wait(0.1f);
        Assert.Equal(screen.X / 2, marker.Transform.Position.X, 5.0);
        Assert.Equal((1, 0), (marker.mainCanvasGroup.Alpha, marker.outScreenCanvasGroup.Alpha));
    }

    [Theory]
    [InlineData(1.9f, 1, "Look up")]
    [InlineData(0.02f, 0.35f, "Look down")]
    [InlineData(4, 1, "")]
    public void An_arrow_to_a_thing_in_sight_above_or_below_says_that_it_means_the_view(
        float height,
        float ahead,
        string advice
    )
    {
        using var game = Hinted<SafeHintTag>(scene =>
        {
            Thing<SafeHintTag>(scene, new(0, height, ahead));
            CatGame.Block(scene, new(0, 2.5f, 0), new(6, 0.2f, 6));
        });
        game.Panels[1].HintButton.Click();
        game.RunFrames(3);
        Assert.Equal(advice, Advice(game));

        game.Player.Turn(90).Wait(0.1f);
        Assert.Equal("", Advice(game));
    }

    [Fact]
    public void A_cat_under_the_table_is_told_to_come_out_to_what_lies_on_it()
    {
        using var game = Hinted<SafeHintTag>(scene =>
        {
            Thing<SafeHintTag>(scene, new(0, 0.77f, 0.2f));
            CatGame.Block(scene, new(0, 0.7f, 0), new(1.2f, 0.05f, 1.2f));
        });
        game.Panels[1].HintButton.Click();
        game.RunFrames(3);
        Assert.Equal("Step out, and hop up", Advice(game));

        game.Player.Turn(0, 60).Wait(0.1f);
        Assert.Equal("Step out, and hop up", Advice(game));

        game.Player.StandAt(new(0, 0, -1.2f)).Wait(0.1f);
        Assert.Equal("Look down", Advice(game));
    }

    [Theory]
    [InlineData(-60)]
    [InlineData(60)]
    public void The_pin_of_a_way_on_stays_in_the_picture_while_the_cat_faces_it(float pitch)
    {
        using var game = Hinted<SafeHintTag>(scene =>
        {
            Thing<SafeHintTag>(scene, new(0, 0, 9));
            scene
                .Spawn(new SceneObject("Way"), new(0, 1, 1.5f), Quaternion.Identity)
                .Add(new HintWaypoint { _beyond = [new(new(0, 0, 9), new(6))] });
        });
        game.Panels[1].HintButton.Click();
        game.Player.Turn(0, pitch).Wait(0.2f);
        var marker = Assert.Single(game.Scene.FindAll<HintTarget>(), marker => marker.IsPointing);
        Assert.Equal((true, false, ""), (marker.IsInView, marker.IsAtEdge, Advice(game)));
        Assert.InRange(marker.image.Panel.ScreenCentre.Y, 0, game.Runtime.Interface.ScreenSize.Y);
    }

    [Theory]
    [InlineData(-1.5f)]
    [InlineData(1.5f)]
    public void Neither_a_pin_nor_an_arrow_lies_on_the_controls_or_the_watch(float height)
    {
        using var game = Hinted<SafeHintTag>(scene => Thing<SafeHintTag>(scene, new(0, height, 2)));
        game.Panels[1].HintButton.Click();
        game.RunFrames(3);
        var marker = Shown(game).Single();
        Panel[] controls = [.. game.Scene.FindAll<UserInterfaceButton>().Select(button => button.Require<Panel>())];
        var list = game.Watch._taskScreen.taskBackgroundRT;

        for (var degrees = 0; degrees < 360; degrees += 4)
        {
            game.Player.Turn(4);
            var image = marker.outScreenCanvasGroup.Alpha > 0 ? marker.outScreenArrowImage : marker.image;
            var place = image.Panel.ScreenCentre;
            Assert.DoesNotContain(controls, control => Vector2.Distance(control.ScreenCentre, place) < 30);
            Assert.False(list.Rect.Contains(list.Transform.InverseTransformPoint(new(place, 0)).AsVector2()));
        }
    }

    [Fact]
    public void A_task_may_start_with_its_hint_and_its_arrow_and_survives_the_loss_of_its_scene()
    {
        using var game = Hinted<CatBedHintTag>(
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
        Assert.Equal(Vector3.One, tag.closeArrow.Transform.LocalScale);

        game.Reload();
        game.Task("B").DeactivateHint();
        Assert.True(tag.HintActive);

        game.RunSeconds(3.5f);
        game.Task("B").Do();
        game.RunSeconds(0.6f);
        Assert.Equal(Vector3.Zero, game.Find<ArrowMarker>().Transform.LocalScale);
    }

    [Fact]
    public void Books_that_stand_together_share_an_arrow_and_only_while_the_cat_is_among_them()
    {
        using var game = new HudGame(scene =>
        {
            var corner = new SceneObject("Reading corner");
            corner.Transform.LocalScale = new Vector3(3);
            corner.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
            corner.Add(new BooksHintTag { hintArrowsContainer = HintArrows.Pool(scene.Spawn(new("Arrows")), 3) });
            scene.Spawn(corner, new(0, 0, 4), Quaternion.Identity);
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
        Assert.All(
            arrows,
            arrow => Assert.Equal(("Book", Vector3.One), (arrow.SceneObject.Parent!.Name, arrow.Transform.LocalScale))
        );

        arrows[0].Transform.Parent!.Rotation = Quaternion.Euler(90, 0, 30);
        game.RunFrames();
        Near.Equal(Vector3.Up, arrows[0].Transform.Up);

        arrows.Single(arrow => arrow.Transform.Position.X < 0).Transform.Parent!.Position = new(9, 0, 9);
        game.RunSeconds(1);
        Assert.Single(arrows, arrow => arrow.IsHintBussy);

        game.Player.StandAt(Vector3.Zero).Wait(1);
        Assert.All(arrows, arrow => Assert.Equal(Vector3.Zero, arrow.Transform.LocalScale));
    }

    [Fact]
    public void A_book_has_no_arrow_in_the_paw_nor_once_it_is_sorted()
    {
        using var game = new HudGame(
            scene =>
            {
                var corner = new SceneObject("Reading corner");
                corner.Transform.LocalScale = new Vector3(6);
                corner.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
                corner.Add(new BooksHintTag { hintArrowsContainer = HintArrows.Pool(scene.Spawn(new("Arrows")), 3) });
                scene.Spawn(corner, new(0, 0, 4), Quaternion.Identity);
                foreach (var x in new[] { -0.6f, 0.6f })
                    scene.Spawn(Books.Standing(), new(x, 0.01f, 4), Quaternion.Identity);
            },
            story =>
            {
                var task = new SceneObject("Sort", story.StoryTasksParent).Add(
                    new TaskDropOnFloor
                    {
                        _isTypeCheck = true,
                        _interactionObject = InteractionObject.Book,
                        SubTaskCount = 2,
                    }
                );
                (task.TaskName, task.IsStartWithHint) = ("Sort", true);
                task.SceneObject.Add(new TagHintAward { _hintTags = [typeof(BooksHintTag)] });
                story.QuestPhases[0].Tasks.Insert(0, task);
            }
        ).WithoutRating().AnswerWatch();
        var book = game
            .Scene.FindAll<SurfaceMarker>()
            .First(thing => thing.InteractionObject == InteractionObject.Book);
        game.Player.StandAt(new(0, 0, 3)).Wait(1);
        Assert.Equal(2, Lent());

        game.Player.StandBy(book).Interact().Wait(0.5f);
        Assert.Equal((true, 1), (book.IsGrabbed, Lent()));
        game.Player.Drop().Wait(1);
        Assert.Equal((false, 1), (book.IsGrabbed, Lent()));

        int Lent() => game.Scene.FindAll<ArrowMarker>().Count(arrow => arrow.IsHintBussy);
    }

    private static HudGame Hinted<TTag>(Action<Scene> build, bool startsWithHint = false) => new HudGame(
            build,
            story =>
            {
                var task = story.QuestPhases[0].Tasks[1];
                task.IsStartWithHint = startsWithHint;
                task.SceneObject.Add(new TagHintAward { _hintTags = [typeof(TTag)] });
            }
        ).WithoutRating().AnswerWatch();

    private static void Thing<TTag>(Scene scene, Vector3 at)
        where TTag : Component, new() =>
        scene.Spawn(new SceneObject("Thing").Add<TTag>().SceneObject, at, Quaternion.Identity);

    private static string Advice(HudGame game) =>
        string.Concat(
            game.Find<HintTargeter>()
                .SceneObject.GetAllInChildren<Label>()
                .Where(label => label.Text is ['L' or 'S', ..] && label.GetInParent<UiGroup>() is { Alpha: > 0 })
                .Select(label => label.Text)
        );

    private static HintTarget[] Shown(HudGame game) =>
        [.. game.Scene.FindAll<HintTarget>().Where(marker => marker.Require<UiGroup>().Alpha > 0.99f)];
}
