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
            TakeEveryLesson(game);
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
            game.AnswerWatch();
            Climb(game);
        }

        using var relaunched = TestGame.Launch(_folder);
        relaunched.AnswerWatch();
        Pass<ClimbLessonGate>(relaunched);
        Pass<JumpLessonGate>(relaunched);

        Assert.Throws<TimeoutException>(() => Pass<FiguresLessonGate>(relaunched));
    }

    internal static void TakeEveryLesson(TestGame game)
    {
        game.AnswerWatch();
        Climb(game);
        Jump(game);
        Swipe(game);
        game.AnswerWatch();
        Eat(game);
        Sleep(game);
    }

    private static void Climb(TestGame game)
    {
        Pass<ClimbLessonGate>(game);
        var summit = game.Scene.Require<ClimbLessonHintTag>().Transform.Position;
        game.Player.WalkTo(summit with { X = 1.6f }).WalkTo(summit, within: 0.2f);
        game.Expect("Climb the tower");
    }

    private static void Jump(TestGame game)
    {
        Pass<JumpLessonGate>(game);
        var pouffe = game.Scene.FindNamed("Pouffe")!.Transform.Position;
        game.Player.WalkTo(pouffe + Vector3.UnitX * 0.6f)
            .JumpTo(pouffe)
            .JumpTo(game.Scene.Require<JumpLessonHintTag>().Transform.Position);
        game.Expect("Jump on the table");
    }

    private static void Swipe(TestGame game)
    {
        Pass<FiguresLessonGate>(game);
        var figurines = game.Scene.FindAll<FiguresLessonHintTag>();
        foreach (var figurine in figurines.Reverse())
        {
            var spot = figurine.Transform.Position - Vector3.UnitZ * 0.45f;
            game.Player.WalkTo(spot).LookAt(figurine).Hit().Wait(1f);
        }

        game.Expect("Clear the coffee table");
        game.Player.WalkTo(game.Player.Position with { X = 3f });
    }

    private static void Eat(TestGame game)
    {
        Pass<FishLessonGate>(game);
        var (lid, fish) = (game.Scene.Require<LidLessonHintTag>(), game.Scene.Require<FishLessonHintTag>());
        game.Player.WalkTo(lid, within: 0.6f);

        game.Player.Interact(lid).Turn(right: 90f, up: 25f).Throw().LookAt(fish);
        game.Player.HoldUntil(Key.W, () => game.Task("Steal a snack").IsCompleted, withinSeconds: 3f);
        game.Player.WalkTo(game.Player.Position with { X = 3f });
    }

    private static void Sleep(TestGame game)
    {
        Pass<SleepLessonGate>(game);
        var cushion = game.Scene.Require<TouchPanel>();
        game.Player.WalkTo(cushion, within: 0.6f).HoldOn(cushion);
        game.AwaitNextScene();
    }

    private static void Pass<TGate>(TestGame game)
        where TGate : TutorialGate
    {
        var gate = game.Scene.Require<TGate>().Transform.Position;
        game.Player.WalkTo(gate - Vector3.UnitZ * 0.5f).WalkTo(gate + Vector3.UnitZ * 0.5f, withinSeconds: 3f);
    }
}
