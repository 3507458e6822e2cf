/*
 * Places a mug in a sink, has the player turn the tap on and off, and follows the result through
 * three quest tasks, the mug's level and the stream's mesh. The tasks are started before the tap
 * is touched, so they see both switches.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Props.Liquids;
using Housecat.Game.Quests.Tasks.Liquids;

namespace Housecat.Game.Tests.Props;

public sealed class TapTests
{
    [Fact]
    public void The_tap_fills_a_mug_in_the_sink_through_a_straight_stream_until_it_is_turned_off()
    {
        using var game = new KitchenGame(
            (() => Taps.Sink(), 0, 0, 1),
            (() => KitchenUnits.Counter(1), 0.6f, 0, 1),
            (() => Drinks.PouringMug().Tagged<CupTag>(), 0, 0.7f, 0.94f)
        );
        var on = game.Start(new TaskLiquidFlowSwitch { _liquidFlowTags = typeof(FaucetFlowTag) });
        // With _isEnableAwaiting false this task waits for the flow to stop, so it must still be
        // open while the water runs.
        var off = game.Start(
            new TaskLiquidFlowSwitch { _liquidFlowTags = typeof(FaucetFlowTag), _isEnableAwaiting = false }
        );
        var full = game.Start(
            new TaskLiquidContainerFullByTag
            {
                _liquidContainerTags = [typeof(CupTag)],
                _liquidFlowTags = [typeof(FaucetFlowTag)],
            }
        );
        var (mug, stream) = (game.The<LiquidContainer>(), game.Thing(Taps.FaucetStream));
        Assert.True(mug.IsEmpty);

        game.Player.StandAt(new(0.5f, 0.9f, 0.85f));
        game.Use("Tap handle");
        game.RunUntil(() => full.IsCompleted, withinSeconds: 4);
        // Another second of flow shows that a full mug stays at exactly MaxFill.
        game.RunSeconds(1);
        Assert.Equal((true, false, LiquidContainer.MaxFill), (on.IsCompleted, off.IsCompleted, mug.FillAmount));
        Assert.InRange(stream.Renderer.Bounds.Size.Y, 0.28f, 0.42f);
        // A slanted or curved stream would spread along X, so a width of at most 0.03 shows that
        // it falls straight.
        Assert.InRange(stream.Renderer.Bounds.Size.X, 0.004f, 0.03f);

        game.Use("Tap handle");
        game.RunUntil(() => off.IsCompleted, withinSeconds: 2);
        // The stopped stream must leave no geometry behind.
        Assert.Equal(0, stream.Renderer.Mesh!.VertexCount);
    }
}
