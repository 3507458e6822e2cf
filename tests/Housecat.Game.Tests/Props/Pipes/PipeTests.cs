/*
 * Checks the pipe puzzle in play and at the level of single pieces. The board tests turn the valve
 * with the player and read the outcome from the gate's height, and where needed from the spray and
 * the quest tasks. The other two build loose segments and slots in a fixture game and look at
 * their openings and flow directly.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Pipes;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Games;

namespace Housecat.Game.Tests.Props;

public sealed class PipeTests
{
    [Fact]
    public void A_gap_sprays_and_the_mended_board_opens_the_gate()
    {
        var flow = new TaskPipeFlow { _types = [typeof(PipeEndTag)], SubTaskCount = 1 };
        // The count of 99 is far above the three pieces laid here, so they cannot complete this
        // task and it serves as a counter.
        var plugging = new TaskPlug
        {
            PlugType = SpringSocket.SocketType.Pipe,
            IsUnplug = false,
            SubTaskCount = 99,
        };
        using var game = Board(flow, plugging);
        // The count so far is kept as a baseline, because the final check asks for three more
        // pluggings and not for a total of three.
        var (spray, plugged) = (
            game.Thing("Pipe R").Get<PipeSegment>()._rightParticle!,
            plugging.SubTaskCompletedCount
        );

        // The valve is a toggle: this turn lets water out at the gap, the next stops it, and the
        // one after the repair starts it again.
        TurnValve(game);
        Assert.True(spray.IsEmitting);
        Assert.False(flow.IsCompleted);
        Assert.InRange(game.Thing("Gate").Transform.Position.Y, 0, 0.01f);
        TurnValve(game);
        Assert.False(spray.IsEmitting);

        // The solution comes from the board itself: an entry whose socket is still empty names the
        // piece that belongs there.
        foreach (
            var (socket, piece, _) in game
                .Scene.Require<PipeCompleteLogic>()
                ._correctSockets.Where(cell => !cell.socket.IsPlugged)
        )
        {
            var cell = socket.Transform.Position;
            game.Player.StandAt(piece.Transform.Position.WithY(0) + Vector3.Back * 0.45f).Interact(piece);
            // Dropping lets go of the piece near its cell; the half second gives it time to reach
            // the socket before the check.
            game.Player.StandAt(new(cell.X - 0.05f, 0, cell.Z - 0.3f)).LookAt(cell).Drop().Wait(0.5f);
            Assert.True(piece.Socket == socket, $"{piece} lies at {piece.Transform.Position}, for {cell}");
        }
        TurnValve(game);

        Assert.True(flow.IsCompleted);
        Assert.False(spray.IsEmitting);
        Assert.Equal(plugged + 3, plugging.SubTaskCompletedCount);
        Assert.InRange(game.Thing("Gate").Transform.Position.Y, 0.6f, 0.8f);
    }

    [Fact]
    public void The_scene_point_lays_a_sleeping_board_out_solved()
    {
        using var game = Board();
        // The cat goes 25 metres off and waits, so that the scene point has to work on a board
        // that is asleep.
        game.Player.StandAt(new(25, 0, 0)).Wait(5);
        var point = game.Spawn(new ScenePointCompletePipeGame { StateIndex = 1 });

        point.Init();
        point.RealizeState();
        TurnValve(game);

        Assert.InRange(game.Thing("Gate").Transform.Position.Y, 0.6f, 0.8f);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(90, 3)]
    [InlineData(180, 2)]
    [InlineData(-90, 1)]
    public void A_turned_piece_is_open_where_its_mouth_points(float roll, int side)
    {
        using var game = new FixtureGame();
        var piece = game.Spawn(new PipeSegment { _up = true });
        piece.Transform.Rotation = Quaternion.Euler(0, 0, roll);

        // The array runs up, right, down, left. A mouth that is up at roll 0 (index 0) points left
        // after 90 degrees (index 3) and right after -90 (index 1).
        Assert.Equal(side, Array.IndexOf(piece.GetUpRightDownLeft(), true));
    }

    [Fact]
    public void Water_goes_round_a_loop_once()
    {
        using var game = new FixtureGame();
        // The two slots are each other's neighbour on both sides, which makes the smallest closed
        // loop.
        var (left, right, visits) = (game.Spawn(new PipeSlot()), game.Spawn(new PipeSlot()), 0);
        left.ActiveSegment = right.ActiveSegment = game.Spawn(new PipeSegment { _left = true, _right = true });
        (left.UpRightDownLeft, right.UpRightDownLeft) = ([null, right, null, right], [null, left, null, left]);
        right.OnFlow += _ => visits++;

        left.StartFlow();
        game.RunFrames(2);
        // The second start must reach the slot again, so two starts give exactly two visits: no
        // endless circling, and no lasting block from the first round.
        left.StartFlow();

        Assert.Equal(2, visits);
    }

    private static CatGame Board(params QuestTask[] tasks) =>
        DeviceGames.With(scene => scene.Put(PipeBoards.Waterworks(), 0, 0, 2), tasks);

    /// <summary>
    /// Steps up to the valve, uses it and lets 3.5 seconds pass, so callers can check water and
    /// gate straight away.
    /// </summary>
    private static void TurnValve(CatGame game)
    {
        game.Player.StandAt(new(-0.7f, 0, 1.15f)).Wait(0.5f);
        game.Use("Valve");
        game.Player.Wait(3.5f);
    }
}
