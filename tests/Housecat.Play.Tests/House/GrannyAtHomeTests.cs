/*
 * Runs the house with Granny awake and checks her daily round, her clothes and her hunt for the
 * cat. Each test starts its own game and either lets time pass undisturbed or provokes her, with a
 * broken plate or by showing her can directly, and then waits on a condition with a limit in
 * seconds. The outcome is read from her facts, the death animator, the ragdoll or the task counts.
 * Two tests also cover what outlasts a scene: one launches a second game on the same folder, the
 * other restarts by key.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.Minds;
using Housecat.Content.Locations.House;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.People.Clothes;
using Housecat.Game.Props.Breaking;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.House;

namespace Housecat.Play.Tests.House;

public class GrannyAtHomeTests
{
    [Fact]
    public void Left_in_peace_she_gets_through_her_day_without_losing_her_temper()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var knows = game.Scene.Require<ActorAI>().GetModule<ActorWorldStates>()!.WorldData;
        ActorState[] day =
        [
            GrannyFacts.Watched,
            GrannyFacts.Peered,
            GrannyFacts.Browsed,
            GrannyFacts.Swept,
            GrannyFacts.Phoned,
        ];
        // The wait below ends as soon as Calm does not hold, so her mind gets two frames to run
        // before her facts are first read.
        game.RunFrames(2);

        // Losing her calm ends the wait early, and the assertion then fails without the rest of
        // the 240 seconds being played.
        game.RunUntil(() => knows.Holds(day) || !knows.Holds(PersonFacts.Calm), withinSeconds: 240);

        Assert.True(knows.Holds(day));
    }

    [Fact]
    public void As_she_sits_down_her_skirt_hangs_past_the_seat_and_not_about_her_waist()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var granny = new Watched(game, ActorPersonality.Granny);
        // The skirt is told from other hanging cloth by its lap entries: the first cloth that has
        // some is taken.
        var skirt = game.Scene.FindAll<HangingCloth>().First(cloth => cloth._lap.Length > 0);
        granny.Await("Watch television", withinSeconds: 250);

        // About twenty samples over the first second catch a skirt that rides up only for a
        // moment, which one look at the final pose would miss.
        for (var time = 0f; time < 1; time += 0.05f)
        {
            game.RunSeconds(0.05f);
            // The slice takes the last _columns knots, so with 8 columns it is the last 8.
            // Averaging them lets one knot ride higher as long as the row as a whole hangs low.
            Assert.True(skirt._knots[^skirt._columns..].Average(knot => knot.LocalPosition.Y) < -0.2f, $"{time} s");
        }
    }

    [Fact]
    public void A_plate_swiped_off_the_table_fetches_her_the_cat_wakes_in_its_cot_and_the_plate_has_counted_for_good()
    {
        // A folder of its own keeps this progress apart from other tests and lets the second game
        // below pick it up.
        var folder = Directory.CreateTempSubdirectory("housecat-");
        using (var game = TestGame.In(SceneType.GrannyHouseScene, folder.FullName))
        {
            game.AnswerWatch();
            var (plate, death) = (game.Scene.Require<BreakPlatesHintTag>(), game.Scene.Require<CatDeathAnimator>());
            new HouseWalkthrough(game).GetOnKitchenTable().WalkTo(plate, within: 0.45f).LookAt(plate).Hit();
            game.RunUntil(() => plate.Require<Breakable>().IsBreaked, withinSeconds: 3);

            game.Player.WalkTo(game.Player.Position + Vector3.UnitZ * 1.2f);
            // The count starts after the walk away from the table, so the 4 seconds demanded below
            // come on top of the time that walk took.
            var headStart = game.RunUntil(() => death.IsDead, withinSeconds: 25);
            Assert.True(headStart > 4, $"She was there in {headStart} s");
            game.AwaitNextScene();
            // Being caught leads to a new scene, in which the cat has to be back at the starting
            // place in the hall.
            Assert.InRange(Vector3.Distance(game.Player.Position, Hall.Start), 0, 0.3f);
        }

        // The first game is disposed of by now, so the count of 1 can only have come from the
        // folder.
        using (var relaunched = TestGame.In(SceneType.GrannyHouseScene, folder.FullName))
            Assert.Equal(1, relaunched.Task("Smash the plates").SubTaskCompletedCount);
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_cat_that_runs_once_the_player_has_read_the_warning_gets_away()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        game.AnswerWatch();
        var (plate, death) = (game.Scene.Require<BreakPlatesHintTag>(), game.Scene.Require<CatDeathAnimator>());
        var granny = game.Scene.Require<ActorRagdoll>().Rig.MovingBody.Transform;
        new HouseWalkthrough(game).GetOnKitchenTable().WalkTo(plate, within: 0.45f).LookAt(plate).Hit();
        game.RunUntil(() => game.Scene.Require<ActorsContainer>().CatPursuit is not null, withinSeconds: 30);

        var kitchen = game.Scene.FindNamed("Kitchen")!.Transform.Position;
        // The wait stands for the time a player needs to read the warning. The escape begins only
        // after it, with the pursuit already under way.
        game.Player.Wait(0.8f).WalkTo(kitchen + new Vector3(1f, 0f, 4.6f), within: 0.3f);

        Assert.False(death.IsDead);
        Assert.True(Vector3.Distance(game.Player.Position, granny.Position) > 1.5f);
    }

    /// <summary>
    /// The coordinates are metres from the named room's position, with y as the height. The spots
    /// where she must get the cat lie between 0.5 and 0.92, and the safe ones between 1.35 and 2.4.
    /// </summary>
    [Theory]
    [InlineData("Kitchen", 2.9f, 0.77f, 2f, false)]
    [InlineData("Kitchen", 2.75f, 0.77f, 1.95f, false)]
    [InlineData("Kitchen", 3.3f, 0.77f, 2f, false)]
    [InlineData("Kitchen", 1.8f, 0.92f, 5.05f, false)]
    [InlineData("Living room", 2.2f, 0.5f, 5.15f, false)]
    [InlineData("Kitchen", 0.65f, 1.9f, 5.1f, true)]
    [InlineData("Kitchen", 1.2f, 1.35f, 5.25f, true)]
    [InlineData("Kitchen", 0.2f, 1.4f, 2.75f, true)]
    [InlineData("Living room", 5.2f, 1.85f, 6.8f, true)]
    [InlineData("Hall", 2.6f, 2.4f, 5.6f, true)]
    public void Only_a_high_perch_is_safe(string room, float x, float y, float z, bool isSafe)
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var (can, death) = (game.Scene.Require<CanWeapon>(), game.Scene.Require<CatDeathAnimator>());
        var granny = game.Scene.Require<ActorRagdoll>().Rig.MovingBody.Transform;
        game.Player.StandAt(game.Scene.FindNamed(room)!.Transform.Position + new Vector3(x, y, z));

        can.ShowCan();
        // The hunt ends in one of two ways: she strikes the cat, or she gives up and the can is no
        // longer shown.
        game.RunUntil(() => death.IsDead || !can.IsShowed, withinSeconds: 30);

        // The two flags must differ. A kitchen spot at 0.77 has isSafe false and so needs a dead
        // cat, while the one at 1.9 needs a living one.
        Assert.True(isSafe != death.IsDead, $"She ended at {granny.Position}, and the cat at {game.Player.Position}");
    }

    [Fact]
    public void A_cat_that_stands_still_where_it_arrived_is_struck_and_not_tripped_over()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var (death, granny) = (game.Scene.Require<CatDeathAnimator>(), game.Scene.Require<ActorRagdoll>());

        game.Scene.Require<CanWeapon>().ShowCan();
        // Her fall ends the wait as well, so tripping over the cat shows up as a failed assertion
        // below and not as a timeout.
        game.RunUntil(() => death.IsDead || granny.IsFallen, withinSeconds: 40);

        Assert.True(death.IsDead);
    }

    [Fact]
    public void A_player_who_tries_again_after_each_blow_gets_through_the_first_chapter()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var walkthrough = new HouseWalkthrough(game) { AreMindsAwake = true };

        // Each round plays one more task with four lives for it, and the loop goes on until both
        // named tasks are complete, in whatever order they come.
        while (!game.Task("Try your cot").IsCompleted || !game.Task("Empty your bowl").IsCompleted)
            walkthrough.PlayUntilDone(lives: 4);
    }

    [Fact]
    public void The_restart_key_brings_back_what_was_broken_and_keeps_the_count()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        game.AnswerWatch();
        // The scene and its plates are kept from before the restart, to be compared with what is
        // there afterwards.
        var (scene, plates) = (game.Scene, game.Scene.FindAll<BreakPlatesHintTag>());
        game.Player.Wait(3);
        plates[0].Require<Breakable>().Break();

        game.Player.Press(Key.Escape).Press(Key.F5).Ready().Land();

        // A different scene object proves a reload. Merely closing the pause menu would leave the
        // same one.
        Assert.NotSame(scene, game.Scene);
        // The restart is made from within the pause, so neither the stopped clock nor the open
        // dialog may carry over into the new scene.
        Assert.Equal((1, false), (game.Runtime.Time.TimeScale, game.Runtime.Input.IsDialogOpen));
        Assert.Equal(plates.Length, game.Scene.FindAll<BreakPlatesHintTag>().Length);
        // The plate itself is back, yet the one that was broken still counts.
        Assert.Equal(1, game.Task("Smash the plates").SubTaskCompletedCount);
    }
}
