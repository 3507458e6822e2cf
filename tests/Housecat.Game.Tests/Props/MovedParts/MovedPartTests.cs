/*
 * Sends a lift up and calls it back halfway, checking that its move events pair up and its humming
 * loop stops. The touch panel's state drives the move, and the events are written into a string as
 * brackets, so their order can be read off at the end.
 */
using Housecat.Engine.Maths;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Props;

public sealed class MovedPartTests
{
    [Fact]
    public void A_moved_part_that_is_sent_back_midway_ends_one_move_and_starts_another()
    {
        using var game = Bench.Panel(panel =>
            panel
                .With(
                    new MoveableObjectLogic
                    {
                        _controller = panel.SceneObject.Add<TouchPanel>(),
                        _visual = panel.Point("Lift"),
                        _initialTransform = panel.Point("Down"),
                        _targetTransform = panel.Point("Up", Vector3.Up),
                        TransitionDuration = 1,
                    }
                )
                .Tagged<AudioPlayerBigMovingObject>()
        );
        var (lift, control) = (game.Find<MoveableObjectLogic>(), game.Find<TouchPanel>());
        var story = "";
        lift.MovementStarted += () => story += "(";
        lift.MovementCompleted += () => story += ")";
        bool IsHumming() => game.Runtime.Audio.IsPlaying(game.Service<AudioEventSystem>().MovingPlatformLoop);

        control.ChangeStateController(1);
        game.RunSeconds(0.5f);
        // A second request for the move already under way yields null.
        Assert.Null(lift.MoveToTargetPos());
        Assert.True(lift.Visual.Position.Y > 0.4f);
        Assert.True(IsHumming());
        control.ResetStateController();
        game.RunSeconds(2);

        // One pair for the broken-off climb and one for the way back; a missed first completion
        // would read "(()".
        Assert.Equal("()()", story);
        Assert.Equal(0, lift.Visual.Position.Y);
        Assert.False(IsHumming());
    }
}
