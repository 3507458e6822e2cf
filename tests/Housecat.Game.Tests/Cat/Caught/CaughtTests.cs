/*
 * Follows what happens when the cat is caught: the blow, the turn of the view, the darkness, the
 * reload, and the note that names the culprit in the next scene. The tests trigger it through
 * CatDeathAnimator.AnimateDeath and then step the game to chosen moments. Measured from the hit,
 * control is lost after about 0.6 seconds and loading starts after about 2.6, so the waits are
 * picked to fall inside these stages. A reload replaces game.Scene, so objects of the new scene
 * must be fetched again, while a saved reference to the old one shows when the change has
 * happened.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Quests.Story;
using Housecat.Game.Tests.Characters.Anatomy;
using Housecat.Game.Tests.Quests;
using Housecat.Game.World.Surfaces;
using Housecat.Publisher.Platform;
using Housecat.Testing;
using Housecat.Testing.Publishing;

namespace Housecat.Game.Tests.Cat.Caught;

public sealed class CaughtTests
{
    [Fact]
    public void Death_shakes_the_view_fades_and_restarts_the_scene_once_even_when_hit_twice_with_no_phase()
    {
        using var game = new CatGame();
        var (death, player, fader) = (
            game.Service<CatDeathAnimator>(),
            game.Player.Wait(1),
            game.Scene.Require<Fader>()
        );
        // The extremes start at values that the first polls can replace: lowest at 1 for a
        // minimum, furthest at 0 for a maximum.
        var (hits, loads, lowest, furthest) = (0, 0, 1f, 0f);
        death.OnCatHitted += () => hits++;
        game.Service<SceneLoadingService>().OnStartSceneLoading += () => loads++;
        // The cat walks away from its starting point, so that finding it at Z 0 later proves that
        // the scene really was set up afresh.
        player.Hold(Key.W, 0.5f).Wait(0.5f);

        death.AnimateDeath();
        player.Wait(0.1f);
        death.AnimateDeath();
        // The condition also records the lowest eye height and the widest turn on each poll, since
        // the shake is over too quickly to be caught by one look at the end.
        var untilDark = game.RunUntil(
            () =>
            {
                lowest = MathF.Min(lowest, player.Eyes.Position.Y);
                furthest = MathF.Max(furthest, Vector3.Angle(player.Eyes.Forward, Vector3.Forward));
                return !player.Locomotion.IsActive;
            },
            withinSeconds: 2
        );
        Assert.Equal(0.5f, untilDark, 0.04f);
        // When control is lost the screen is still clear; the fade belongs to the two seconds that
        // follow.
        Assert.Equal(0, fader._blackScreenRenderer.Alpha, 0.01f);
        Assert.InRange(lowest, 0.04f, 0.2f);
        Assert.True(furthest > 5);

        // This third call comes after control is gone, and it must neither restart the wait of two
        // seconds nor count as another hit.
        death.AnimateDeath();
        Assert.Equal(2, game.RunUntil(() => loads > 0, withinSeconds: 3), 0.1f);
        // Five more seconds give a second, unwanted load time to show up in the count.
        game.RunSeconds(5);

        Assert.Equal((1, 1), (hits, loads));
        Assert.Equal(0, player.Position.Z, 0.01f);
        // Half a second of walking from Z 0 covers about 0.57, which shows that the controls work
        // again after the reload.
        Assert.Equal(0.57f, player.Hold(Key.W, 0.5f).Position.Z, 0.05f);
    }

    [Fact]
    public void The_player_sees_who_is_coming_and_from_where_and_then_reads_who_it_was_until_the_scene_is_back_in_view()
    {
        using var game = new CatGame(ScriptedChase.Spawn);
        game.Player.Wait(1);
        var badge = game.Scene.Require<HunterBadge>();
        Assert.False(badge._badge.IsActiveSelf);

        var chase = game.Scene.Require<ScriptedChase>();
        chase.Status = ActionStatus.Running;
        game.RunSeconds(20);
        Assert.Equal((true, "Granny is after you!"), (badge._badge.IsActiveSelf, badge._text.Text));
        // The chase keeps its running status here, so the badge must hide because the hunter is
        // down.
        chase.IsHunterDown = true;
        game.RunFrames(2);
        Assert.False(badge._badge.IsActiveSelf);
        chase.IsHunterDown = false;

        chase.Hunter = "The dog";
        foreach (
            var (from, side) in new[]
            {
                (Vector3.Forward, "Ahead of you"),
                (Vector3.Right, "On your right"),
                (Vector3.Back, "Behind you"),
                (Vector3.Left, "On your left"),
            }
        )
        {
            // The hunter is put one unit away on each side in turn. The arrow shows the ground
            // from above: world X becomes screen X and world Z becomes screen Y, so a hunter on
            // the right, (1, 0, 0), gives an arrow along (1, 0, 0), and one ahead, (0, 0, 1),
            // gives (0, 1, 0).
            chase.Transform.Position = game.Player.Position + from;
            game.RunFrames(2);
            Assert.Equal("The dog is after you!", badge._text.Text);
            Near.Equal(new Vector3(from.X, from.Z, 0), badge._pointer._arrow.Up, 0.02f);
            Assert.Equal(side, badge._pointer._words.Text);
        }
        game.Service<CatDeathAnimator>().AnimateDeath("The dog");
        game.RunSeconds(1);
        Assert.False(badge._badge.IsActiveSelf);
        Assert.StartsWith("The dog got you!", Text());

        var struck = game.Scene;
        game.RunUntil(() => game.Scene != struck, withinSeconds: 3);
        game.RunFrames(5);
        var loading = game.Service<SceneLoadingService>();
        // The scene is held in its settling state for 1.5 seconds. The note must still be open 2.5
        // seconds after that ends, and closed two seconds later.
        loading.IsSettling = true;
        game.RunSeconds(1.5f);
        loading.IsSettling = false;
        game.RunSeconds(2.5f);
        Assert.Equal("The dog got you!\nHis chain ends where the grass begins.", Text());
        game.RunSeconds(2);
        Assert.False(Note().IsOpened);

        // A reload without a new blow shows no note, so the message is used up by its first
        // showing.
        game.Reload();
        game.RunSeconds(1);
        Assert.False(Note().IsOpened);

        InfoPanelHUD Note() => game.Scene.Require<InfoPanelHUD>();
        // A closed panel reads as empty text, so comparing the text also proves that the note is
        // open.
        string Text() => Note().IsOpened ? Note()._messageText.Text : "";
    }

    [Fact]
    public void Whoever_is_caught_twice_sees_stars_in_the_dark_and_reads_of_the_nearest_refuge()
    {
        using var game = new CatGame(scene =>
        {
            scene.Spawn(new SceneObject("Far"), new(9, 0, 0), Quaternion.Identity).Add(new Refuge("up the ladder"));
            scene.Spawn(new SceneObject("Near"), new(2, 0, 0), Quaternion.Identity).Add(new Refuge("up the tree"));
        });
        // The second blow has to land in the reloaded scene, because the count of blows must
        // survive the reload for the note to say "again".
        for (var blow = 0; blow < 2; blow++)
        {
            game.Player.Wait(1);
            var struck = game.Scene;
            game.Service<CatDeathAnimator>().AnimateDeath("Granny");
            // At 2.2 seconds the view is dark but loading has not begun, so the old scene can
            // still be asked for its stars.
            game.RunSeconds(2.2f);
            Assert.True(struck.Require<DarkSign>()._seeingStars.SceneObject.IsActiveSelf);
            game.RunUntil(() => game.Scene != struck, withinSeconds: 3);
            game.RunSeconds(2);
        }

        Assert.False(game.Scene.Require<DarkSign>()._seeingStars.SceneObject.IsActiveSelf);
        // The refuges lie 9 and 2 units from the origin, where the cat starts, so the tree is
        // named and the ladder is not.
        Assert.Equal(
            "Granny got you again!\nNext time: up the tree!",
            game.Scene.Require<InfoPanelHUD>()._messageText.Text
        );
    }

    [Fact]
    public void The_blow_turns_the_view_to_the_face_that_it_came_from_then_shakes_it_and_ends_on_the_face()
    {
        using var game = new CatGame();
        game.Player.Wait(1);
        var head = game.Scene.Spawn(new SceneObject("Head")).Transform;
        // The head is to the left and behind, so the view has to turn by more than a right angle
        // to find it.
        head.Position = game.Player.Position + new Vector3(-0.5f, 1.2f, -1f);

        game.Service<CatDeathAnimator>().AnimateDeath("Granny", head);
        game.RunSeconds(0.35f);
        Assert.InRange(Miss(), 0, 4);

        // It goes straight down, not forward into their clothes.
        var struck = game.Player.Eyes.Position;
        game.RunSeconds(0.65f);
        Assert.InRange(struck.Y - game.Player.Eyes.Position.Y, 0.15f, 0.3f);
        Assert.InRange(Ground.Distance(struck, game.Player.Eyes.Position), 0, 0.03f);

        // Lying on the floor, once the shaking is over.
        game.RunSeconds(1.5f);
        Assert.InRange(Miss(), 0, 4);

        // The angle in degrees between the gaze and the direction to the head. It is worked out
        // anew on each call because the eyes move as the cat falls.
        float Miss() => Vector3.Angle(game.Player.Eyes.Forward, head.Position - game.Player.Eyes.Position);
    }

    [Theory]
    [InlineData(1.5f, 68)]
    [InlineData(6, 10)]
    public void The_view_closes_up_on_a_culprit_who_threw_from_afar(float metres, float degrees)
    {
        using var game = new CatGame();
        game.Player.Wait(1);
        var head = game.Scene.Spawn(new SceneObject("Head")).Transform;
        head.Position = game.Player.Position + new Vector3(0, 1, -metres);

        // The culprit stands behind the cat, so the view must turn as well as narrow. At 1.5
        // metres the field of view is 68 degrees after a second, and at 6 metres it is down to 10.
        game.Service<CatDeathAnimator>().AnimateDeath("The butcher", head);
        game.RunSeconds(1);
        Assert.Equal(degrees, game.Runtime.Graphics.MainCamera!.FieldOfView, 1f);
    }

    [Fact]
    public void A_message_from_another_cat_takes_the_place_of_the_note_of_a_blow()
    {
        using var game = new CatGame();
        game.Player.Wait(1);
        game.Service<CatDeathAnimator>().AnimateDeath("The dog");
        var struck = game.Scene;
        game.RunUntil(() => game.Scene != struck, withinSeconds: 5);
        // Two seconds after the reload the note is still within its reading time, so its closing
        // below is due to the transmission.
        game.RunSeconds(2);
        var note = game.Scene.Require<InfoPanelHUD>();
        Assert.True(note.IsOpened);

        game.Scene.Require<CatWatchPC>().PlayTransmission(new("", []));
        game.RunSeconds(0.5f);
        Assert.False(note.IsOpened);
    }

    [Fact]
    public void Death_drops_what_the_paw_holds()
    {
        using var game = new CatGame(scene => scene.Spawn(Crockery.Mug(), new(0, 0.01f, 1), Quaternion.Identity));
        var mug = game.Scene.FindNamed("Mug")!.Require<SurfaceMarker>();
        game.Player.StandBy(mug).Interact();
        Assert.True(mug.IsGrabbed);

        game.Service<CatDeathAnimator>().AnimateDeath();

        // No frame runs between the blow and this check, so the paw must let go within the call
        // itself.
        Assert.False(mug.IsGrabbed);
        game.RunUntil(() => mug.Transform.Position.Y < 0.08f, withinSeconds: 1);
    }

    [Fact]
    public void Death_reports_the_failed_phase_once_and_at_the_hit()
    {
        var platform = new ScriptedPlatform();
        using var game = new CatGame(quests: () =>
        {
            // The recording platform is installed while the quests are being built, so it is in
            // place before the first phase can report anything.
            PublisherBackends.Current.Platform = platform;
            var house = QuestContainer.Create(SceneType.GrannyHouseScene, isStory: true);
            house.QuestPhases = [new("First", [HandTask.Under(house.StoryTasksParent, "Nap")])];
            return [house];
        });

        game.Service<CatDeathAnimator>().AnimateDeath();
        game.Service<CatDeathAnimator>().AnimateDeath();

        // Two blows without a frame between them must leave one failure report, and it must
        // already be there.
        Assert.Single(platform.Named("level_fail"));
    }

    [Fact]
    public void The_restart_key_reloads_with_the_whole_protocol()
    {
        using var game = new CatGame();
        game.Spawn(new RestartHandler { restartButtonInput = new InputAction("Restart", Key.R) });
        var (old, starts) = (game.Scene, 0);
        // The count is taken from the loading service, so a restart that swapped the scene without
        // announcing the load would fail.
        game.Service<SceneLoadingService>().OnStartSceneLoading += () => starts++;

        game.Player.Wait(0.1f).Press(Key.R).Wait(0.2f);

        Assert.Equal(1, starts);
        Assert.NotSame(old, game.Scene);
    }
}
