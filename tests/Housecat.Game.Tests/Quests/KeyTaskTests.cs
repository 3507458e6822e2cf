/*
 * Checks the tasks that count keys and plugs being seated, and the scene point that seats keys
 * again after a load. Each test hands its task to With, which starts a game on the scene made by
 * Build, and then works the locks through Socket and Seat. The task object is the test's own and
 * lives on through a reload, while locks are looked up by name at every call.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Jigsaws;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Attaching;

namespace Housecat.Game.Tests.Quests;

public sealed class KeyTaskTests
{
    [Fact]
    public void A_key_pulled_out_again_counts_back_and_keys_of_an_earlier_visit_are_forgotten()
    {
        var task = new TaskAttacher { _needToAttachKeysNames = ["Key 0", "Key 1"] };
        using var game = With(task);
        // Reloading before any key is seated makes the counts below those of a second visit.
        game.Reload();

        Seat(game, 0);
        Assert.Equal(1, task.SubTaskCompletedCount);
        // Pulling Key 0 takes the count from 1 to 0, so seating Key 1 gives 1 again and not 2.
        Socket(game, 0).DetachKey(isPermanent: true);
        Seat(game, 1);
        Assert.Equal((1, false), (task.SubTaskCompletedCount, task.IsCompleted));

        Seat(game, 0);
        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void A_puzzle_task_hears_its_own_row_and_its_point_seats_the_columns_of_its_digits()
    {
        var task = new TaskPuzzleAttachingByTag { _puzzleTags = [typeof(Piece)], rawIndex = 1 };
        var point = new ScenePointUpdatePuzzle { _attacherTags = [typeof(Place)], rawIndex = 1 };
        using var game = With(task, point);

        // Lock 0 lies in row 0 and the task listens to row 1, so this key must not count.
        Seat(game, 0);
        Assert.False(task.IsCompleted);
        Seat(game, 1);
        Assert.Equal(1, task.LastAttachedPuzzle?.Coloumn);

        // The digits name columns 0 and 2 (10,000,000 + 100,000). Lock 0 has column 0 but sits in
        // row 0, so only Lock 2 is seated after the reload.
        point.ChangeState(10_100_000);
        game.Reload();
        game.RunSeconds(3f);
        Assert.Equal([false, false, true], Enumerable.Range(0, 3).Select(i => Socket(game, i).IsKeyAttached));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_seated_plug_counts_and_a_reload_forgets_that_only_if_asked_to(bool resets, int count)
    {
        var task = new TaskRigidbodyAttacherByTag
        {
            _needToAttachKeysTags = [typeof(SafeKeyTag)],
            _resetSubtaskCountOnReload = resets,
        };
        using var game = With(task);

        // Two plugs in the scene carry the tag and one is seated here, so the task stands at 1 and
        // remains open.
        game.Thing("Wall socket").Get<RigidbodyAttacher>().AttachKey();
        game.RunSeconds(0.5f);
        Assert.Equal((1, false), (task.SubTaskCompletedCount, task.IsCompleted));

        game.Reload();
        Assert.Equal(count, task.SubTaskCompletedCount);
    }

    private static ArticulationAttacher Socket(FixtureGame game, int index) =>
        game.Scene.FindNamed($"Lock {index}")!.Require<ArticulationAttacher>();

    private static void Seat(FixtureGame game, int index)
    {
        Socket(game, index).AttachKey(isPermanent: false);
        game.RunSeconds(0.5f);
    }

    private static CatGame With(QuestTask task, ScenePoint? point = null) =>
        new(Build, quests: () => [task.AsSideTask(point)]);

    /// <summary>
    /// Three keys with a lock each: the first in row 0, the others in row 1. Two plugs share a socket.
    /// </summary>
    private static void Build(Scene scene)
    {
        Prop Plug(float x) => scene.Put(Plugs.MainsPlug().Tagged<SafeKeyTag>(), x, 0.05f, 1f);
        scene.Put(Plugs.WallSocket(Plug(-1f), Plug(-2f)), -1f, 0.5f, 2f);
        for (var i = 0; i < 3; i++)
        {
            var key = scene.Put(
                Keys.DoorKey(name: $"Key {i}").With(new Piece { Raw = Math.Min(i, 1), Coloumn = i }),
                i,
                0.02f,
                1f
            );
            var socket = Prop.Named($"Lock {i}").With(new Place { Raw = Math.Min(i, 1), Coloumn = i });
            socket.AsLock(socket.Transform, key);
            scene.Put(socket, i, 0.5f, 2f);
        }
    }

    private abstract class PuzzleTag : Component, IPuzzleTag
    {
        public int Raw { get; init; }
        public int Coloumn { get; init; }
        /// <summary>
        /// Gives each column its own decimal digit: column 0 is 10,000,000, column 1 is 1,000,000
        /// and column 2 is 100,000.
        /// </summary>
        public int MaskValue => (int)Math.Pow(10, 7 - Coloumn);
    }

    private sealed class Piece : PuzzleTag;

    private sealed class Place : PuzzleTag;
}
