/*
 * Plays the tutorial scene through its lessons and checks the tolerances that a clumsy player
 * relies on. Each test gets a temporary folder of its own for the saved progress, and Dispose
 * deletes it afterwards. Tests about returning players launch the game twice on that folder, and
 * the first game must be disposed before the second one starts. The others start directly in the
 * tutorial scene and place the player by hand.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Foods;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.Tutorial;

namespace Housecat.Play.Tests;

public sealed class TutorialTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("housecat-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_new_player_walks_through_every_lesson_and_a_relaunch_skips_them()
    {
        // The block ends the first game before the relaunch, which has only the folder to tell it
        // that the tutorial was finished.
        using (var game = TestGame.Launch(_folder))
        {
            Assert.Equal(SceneType.TutorialScene, game.SceneType);
            new TutorialWalkthrough(game).PlayStory();
            Assert.Equal(SceneType.GrannyHouseScene, game.SceneType);
        }

        using var relaunched = TestGame.Launch(_folder);
        Assert.Equal(SceneType.GrannyHouseScene, relaunched.SceneType);
    }

    [Fact]
    public void The_first_jump_succeeds_however_careless()
    {
        using var game = TestGame.In(SceneType.TutorialScene, _folder);
        var table = game.Scene.Require<JumpLessonHintTag>().Transform.Position;
        (Vector3 Start, float RunUp)[] jumps =
        [
            // Running, over the pouffe and past it.
            (new(1.6f, 0, 0), 0.1f),
            (new(1.6f, 0, 0.5f), 0.4f),
            (new(2, 0, -0.5f), 0.8f),
            // From the pouffe, the first with the forward key too late.
            (new(2.4f, 0.33f, 0), -0.4f),
            (new(2.6f, 0.33f, 0), 0),
            (new(2.8f, 0.33f, 0), 0.3f),
            // From the floor beside it.
            (new(2.85f, 0, 0.75f), 0),
            (new(2.85f, 0, -0.75f), 0.3f),
        ];

        foreach (var (start, runUp) in jumps)
        {
            // X and Y of a start are taken as they stand, but Z is an offset from the table. The
            // same offset goes into the target, so the player faces straight along X and does not
            // turn towards the middle of the table.
            game.Player.StandAt(start with { Z = table.Z + start.Z })
                .Face(table with { Z = table.Z + start.Z })
                .Wait(0.3f);
            // A negative run-up means the jump comes first: -0.4 presses Space, waits 0.4 seconds
            // and only then holds W for a second. Otherwise W is held throughout, Space follows
            // after the run-up, and a second press comes 0.8 seconds later.
            if (runUp < 0)
                game.Player.Press(Key.Space).Wait(-runUp).Hold(Key.W, 1);
            else
                game.Player.Holding(
                    Key.W,
                    () => game.Player.Wait(runUp).Press(Key.Space).Wait(0.8f).Press(Key.Space).Wait(1)
                );
            game.Player.Land();
            // One centimetre of slack below the table's height; the message names the start and
            // the run-up, since all the jumps share one test.
            Assert.True(game.Player.Position.Y >= table.Y - 0.01f, $"{start}, {runUp} s: {game.Player.Position}");
        }
    }

    [Fact]
    public void The_snack_is_seen_before_it_is_eaten()
    {
        using var game = TestGame.In(SceneType.TutorialScene, _folder);
        var (lid, snack) = (game.Scene.Require<LidLessonHintTag>(), game.Scene.Require<FishLessonHintTag>());

        game.Player.StandBy(lid, 0.5f).Interact(lid).Turn(right: -90f, up: 25f).Throw().LookAt(snack).Wait(1);
        // The player has looked at the uncovered snack for a second by now. Only walking forward,
        // in the next step, may get it eaten.
        Assert.False(snack.Require<Edible>().IsEaten);

        game.Player.Hold(Key.W, 1);
        Assert.True(snack.Require<Edible>().IsEaten);
    }

    [Fact]
    public void A_lid_that_is_swiped_off_the_snack_leaves_it_where_it_lies()
    {
        using var game = TestGame.In(SceneType.TutorialScene, _folder);
        var (lid, snack) = (game.Scene.Require<LidLessonHintTag>(), game.Scene.Require<FishLessonHintTag>());
        var board = snack.Transform.Position;

        game.Player.StandBy(lid, 0.6f).LookAt(lid).Hit().Wait(1);

        // Both distances are measured from where the snack lay at first: the lid has to end more
        // than 0.25 away, the snack within 0.02.
        Assert.True(Vector3.Distance(lid.Transform.Position, board) > 0.25f);
        Assert.Equal(0, Vector3.Distance(snack.Transform.Position, board), 0.02f);
    }

    [Fact]
    public void A_player_who_comes_back_finds_the_passed_gates_open_and_the_next_one_shut()
    {
        using (var game = TestGame.In(SceneType.TutorialScene, _folder))
        {
            new TutorialWalkthrough(game).PlayStory(atMost: 1);
        }

        using var relaunched = TestGame.Launch(_folder);
        relaunched.AnswerWatch();
        var walkthrough = new TutorialWalkthrough(relaunched);
        var gate = relaunched.Scene.Require<JumpLessonGate>().Transform.Position;
        // The player comes back a little beyond the jump gate, not at the start of the tutorial.
        Assert.InRange(relaunched.Player.Position.Z - gate.Z, 0.3f, 1f);
        walkthrough.Pass<ClimbLessonGate>();
        walkthrough.Pass<JumpLessonGate>();

        // The timeout is the proof that this gate is shut, as the walkthrough cannot get through
        // it.
        Assert.Throws<TimeoutException>(walkthrough.Pass<FiguresLessonGate>);
    }
}
