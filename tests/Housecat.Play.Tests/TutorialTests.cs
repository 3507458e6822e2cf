using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Doors;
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
        Assert.InRange(relaunched.Player.Position.Z - gate.Z, 0.3f, 1f);
        walkthrough.Pass<ClimbLessonGate>();
        walkthrough.Pass<JumpLessonGate>();

        Assert.Throws<TimeoutException>(walkthrough.Pass<FiguresLessonGate>);
    }
}
