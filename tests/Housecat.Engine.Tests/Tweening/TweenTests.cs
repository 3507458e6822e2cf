/*
 * Checks tweens and sequences by moving one float or a box's transform and comparing it with
 * values worked out by hand. To builds a tween over _value and Note builds callbacks that write
 * into _events, so those two fields show both motion and callbacks. Time moves in one of two ways:
 * _test runs frames of 1/60 second, or a test calls Advance itself. xUnit makes a new instance for
 * each case, so the fields start empty and the runtime is disposed afterwards.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Tweening;

public sealed class TweenTests : IDisposable
{
    private readonly TestRuntime _test = new();
    private readonly List<string> _events = [];
    private float _value;

    private TweenSystem Tweens => _test.Runtime.Tweens;

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_tween_reads_its_start_after_the_delay_and_ends_exactly_and_on_time()
    {
        var tween = To(0.7f, 1f).Delayed(0.5f).OnStart(Note("start")).OnComplete(Note("complete")).OnKill(Note("kill"));
        _test.RunSeconds(0.25f);
        _value = 100.7f;
        _test.RunSeconds(0.75f);
        // One second in, the tween is halfway through its own second, and the default ease has
        // covered 0.75 of the way: 100.7 - 0.75 x 100 = 25.7. The start was therefore read after
        // the delay, not when the tween was made.
        Assert.Equal(25.7f, _value, 0.01f);

        // The tween ends at 1.5 s, which is 90 frames, so frame 89 must leave it running and frame
        // 90 must end it.
        _test.RunFrames(29);
        Assert.False(tween.IsDone);
        _test.RunFrames();
        Assert.Equal(0.7f, _value);
        tween.Complete();
        Assert.Equal(["start", "complete", "kill"], _events);
    }

    [Theory]
    [InlineData(false, 0f, "kill")]
    [InlineData(true, 5f, "complete kill")]
    public void Killing_by_target_completes_only_on_request(bool complete, float value, string events)
    {
        To(5f, 1f).For(this).OnComplete(Note("complete")).OnKill(Note("kill"));
        var other = Tweens.After(9f, Note("other"));
        Tweens.Kill(this, complete);
        _test.RunFrames(5);
        Assert.Equal((value, events, false), (_value, string.Join(' ', _events), other.IsDone));
    }

    [Fact]
    public void A_relative_speed_based_yoyo_goes_there_and_back()
    {
        _value = 10f;
        // Relative makes the end 10 + 4 = 14, and SpeedBased turns the 2 into units a second, so
        // each leg takes 4 / 2 = 2 s. After 2.5 s the tween is 0.5 s into the way back, at 14 - 1
        // = 13.
        var tween = To(4f, 2f).Relative().SpeedBased().Yoyo(2).Eased(Ease.Linear).During(TweenPhase.Manual);
        // Frames must not move a manual tween; only Advance does.
        _test.RunFrames(5);
        tween.Advance(2.5f);
        Assert.Equal(13f, _value, 0.001f);
        tween.Advance(5f);
        Assert.Equal((10f, true), (_value, tween.IsComplete));
    }

    [Fact]
    public void Phases_keep_their_order_and_only_unscaled_tweens_play_while_paused()
    {
        foreach (var phase in new[] { TweenPhase.Late, TweenPhase.Frame, TweenPhase.PhysicsStep })
            Tweens.After(0f, Note($"{phase}")).During(phase);
        Tweens.After(0.1f, Note("unscaled")).Unscaled();
        _test.Runtime.Time.TimeScale = 0f;
        // A scale of 0 holds back even callbacks with no delay, so only the unscaled one is heard.
        // The next frame plays the rest in phase order, not in order of creation.
        _test.RunSeconds(0.1f);
        _test.Runtime.Time.TimeScale = 1f;
        _test.RunFrames();
        Assert.Equal(["unscaled", "PhysicsStep", "Frame", "Late"], _events);
    }

    [Fact]
    public void Tweens_die_with_their_transform_or_link_without_completing()
    {
        var box = Box();
        Tween[] tweens = [box.TweenScale(2f, 1f), To(1f, 1f).LinkedTo(box.SceneObject).OnComplete(Note("complete"))];
        box.SceneObject.DestroyNow();
        _test.RunFrames();
        Assert.All(tweens, tween => Assert.True(tween is { IsDone: true, IsComplete: false }));
        Assert.Empty(_events);
    }

    [Fact]
    public void A_tween_that_throws_is_logged_once_and_the_others_go_on()
    {
        Tweens.Progress(1f, _ => throw new FormatException());
        To(1f, 0f);
        // The error comes out of this call, yet the other tween reaches its end in the same frame.
        // The second RunFrames must not throw, which shows that the failed tween was dropped.
        Assert.ThrowsAny<Exception>(() => _test.RunFrames());
        Assert.Equal(1f, _value);
        _test.RunFrames();
    }

    [Fact]
    public void A_sequence_plays_appended_joined_and_inserted_steps_on_one_timeline()
    {
        var box = Box();
        // Append starts where the longest step so far ends: the interval takes 0 to 1 s, X runs
        // from 1 to 2, Y from 1 to 3, and X goes back from 3 to 4. At 3.5 s X is therefore 2
        // again.
        var sequence = Tweens
            .Sequence()
            .AppendInterval(1f)
            .Append(box.TweenX(4f, 1f).Eased(Ease.Linear))
            .Join(box.TweenY(2f, 2f).Eased(Ease.Linear))
            .Append(box.TweenX(0f, 1f).Eased(Ease.Linear))
            .AppendCallback(Note("last"))
            .InsertCallback(0.5f, Note("early"));
        _test.RunSeconds(1.5f);
        Near.Equal(new Vector3(2f, 0.5f, 0f), box.Position);
        _test.RunSeconds(2f);
        Near.Equal(new Vector3(2f, 2f, 0f), box.Position);
        sequence.Complete();
        Assert.Equal(new Vector3(0f, 2f, 0f), box.Position);
        Assert.Equal(["early", "last"], _events);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(130)]
    public void A_looped_sequence_replays_its_steps_and_callbacks_however_long_the_frames(int frames)
    {
        // One round lasts 1 s, so 2.25 s is 0.25 s into the third, where the first step is half
        // done: 0.5 x 2 = 1. Each round starts again from 0, not from the 6 where the last one
        // ended.
        var inner = Tweens.Sequence().Append(To(2f, 0.5f).Eased(Ease.Linear)).Append(To(6f, 0.5f));
        var sequence = Tweens.Sequence().AppendCallback(Note("(")).Append(inner).AppendCallback(Note(")")).Looped(3);
        for (var i = 0; i < frames; i++)
            sequence.Advance(2.25f / frames);
        Assert.Equal(1f, _value, 0.001f);
        sequence.Complete();
        Assert.Equal(("()()()", 6f), (string.Concat(_events), _value));
    }

    [Fact]
    public void A_yoyo_sequence_retraces_its_steps_and_an_overall_ease_bends_its_time()
    {
        // The sequence lasts 2 s each way. After 1 s the ease turns 0.5 into 0.25, which is 0.5 s
        // on the timeline, where the first step has reached 0.5.
        var sequence = Tweens
            .Sequence()
            .Append(To(1f, 1f).Eased(Ease.Linear))
            .Append(To(5f, 1f).Eased(Ease.Linear))
            .Eased(Ease.InQuad)
            .Yoyo(2);
        foreach (var expected in new[] { 0.5f, 5f, 0.5f, 0f })
        {
            sequence.Advance(1f);
            Assert.Equal(expected, _value, 0.001f);
        }
    }

    [Fact]
    public void A_callback_that_kills_its_sequence_stops_the_later_steps()
    {
        var sequence = Tweens.Sequence().OnComplete(Note("complete"));
        sequence.AppendCallback(() => sequence.Kill()).AppendCallback(Note("later"));
        _test.RunFrames(2);
        Assert.True(sequence.IsDone);
        Assert.Empty(_events);
    }

    [Fact]
    public void Effects_leave_the_rest_pose_and_come_back_to_it()
    {
        var (shaken, punched, jumper) = (Box(), Box(), Box());
        shaken.ShakePosition(new Shake(0.5f) { IgnoresZ = true }, 1f);
        punched.PunchScale(Vector3.One, 1f, elasticity: 0f);
        jumper.TweenJump(Vector3.Zero, 2f, 1, 1f);
        // Holds three separate peaks, one for each box: distance shaken, punched scale and jump
        // height.
        var widest = Vector3.Zero;
        for (var frame = 0; frame < 60; frame++)
        {
            _test.RunFrames();
            widest = Vector3.Max(widest, new(shaken.Position.Length(), punched.LocalScale.X, jumper.Position.Y));
            Assert.Equal(0f, shaken.Position.Z);
            Assert.True(punched.LocalScale.X >= 1f);
        }
        Assert.True(Vector3.Distance(new Vector3(0.5f, 2f, 2f), widest) < 0.2f, $"{widest}");
        Assert.Equal((Vector3.Zero, Vector3.One, Vector3.Zero), (shaken.Position, punched.LocalScale, jumper.Position));
    }

    [Fact]
    public void A_transform_can_face_along_a_path_or_towards_a_point()
    {
        var (walker, watcher) = (Box(), Box());
        walker.TweenPath(BezierPath.Through([Vector3.Zero, Vector3.Left * 2f]), 1f, facesAlong: true).Complete();
        watcher.TweenLookAt(Vector3.Right, 1f).Complete();
        // Position is 2 to the left and Forward adds one unit more, so the 3 checks place and
        // facing together.
        Near.Equal(Vector3.Left * 3f, walker.Position + walker.Forward);
        Near.Equal(Vector3.Right, watcher.Forward);
    }

    [Theory]
    [InlineData(Ease.InSine, 0.5f, 0.2929f)]
    [InlineData(Ease.InOutCubic, 0.75f, 0.9375f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0877f)]
    [InlineData(Ease.InOutBack, 0.25f, -0.0997f)]
    [InlineData(Ease.OutBounce, 0.5f, 0.7656f)]
    [InlineData(Ease.OutElastic, 0.15f, 1.3536f)]
    public void Eases_have_their_usual_shapes(Ease ease, float t, float expected) =>
        Assert.Equal(expected, ease.Evaluate(t), 0.001f);

    [Fact]
    public void Two_hundred_running_tweens_allocate_nothing()
    {
        for (var i = 0; i < 50; i++)
        {
            var box = Box();
            box.TweenPosition(Vector3.One, 0.3f).Yoyo();
            box.ShakeRotation(new Shake(5f), 0.2f).Looped().During(TweenPhase.Late);
            Tweens.Value(Colour.Red, Colour.Blue, 0.4f, _ => { }).Eased(Curve.EaseInOut(0, 0, 1, 1)).Looped();
            Tweens.Sequence().Append(box.TweenScale(2f, 0.1f)).AppendCallback(() => _value++).Looped();
        }
        Assert.Equal(0, _test.AllocatedIn(60));
        // Guards against measuring nothing: the sequences' callbacks must have run.
        Assert.True(_value > 0f);
    }

    private Tween To(float end, float duration) => Tweens.To(() => _value, value => _value = value, end, duration);

    private Action Note(string text) => () => _events.Add(text);

    private Transform Box() => _test.Spawn(new SceneObject("Box")).Transform;
}
