/*
 * Tests how input queued between frames is spread over the frames that follow. The tests queue
 * events through _test.Input, run frames, and read the result from the runtime's InputSystem or
 * from actions. Queued events show no effect until a frame runs.
 */
using Housecat.Engine.Input;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Input;

public sealed class InputSystemTests : IDisposable
{
    private readonly TestRuntime _test = new();

    private InputSystem Input => _test.Runtime.Input;

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Two_clicks_between_frames_are_both_seen_each_at_its_own_place()
    {
        _test.Input.Click(new Vector2(10, 20));
        _test.Input.Click(new Vector2(30, 40));

        var presses = new List<Vector2>();
        var releases = 0;
        // Two presses and two releases cannot share one frame, so they are spread out, and six
        // frames leave room for all of them.
        for (var frame = 0; frame < 6; frame++)
        {
            _test.RunFrames(1);
            if (Input.WasPressed(MouseButton.Left))
                presses.Add(Input.MousePosition);
            // A release must be seen where its own press was, before the pointer goes on to the
            // next click. A release ahead of its press would fail here on the index.
            if (Input.WasReleased(MouseButton.Left))
                Assert.Equal(presses[releases++], Input.MousePosition);
        }

        Assert.Equal([new Vector2(10, 20), new Vector2(30, 40)], presses);
        Assert.Equal(2, releases);
    }

    [Fact]
    public void Presses_and_movement_last_one_frame_while_a_key_stays_held()
    {
        _test.Input.Press(Key.W);
        _test.Input.MoveMouseBy(new Vector2(3, 0));
        _test.Input.MoveMouseBy(new Vector2(1, 2));
        _test.RunFrames(1);
        // Movements within one frame add up: (3, 0) and (1, 2) make (4, 2).
        Assert.Equal((true, new Vector2(4, 2)), (Input.WasPressed(Key.W), Input.MouseDelta));

        _test.RunFrames(1);
        Assert.Equal((false, Vector2.Zero), (Input.WasPressed(Key.W), Input.MouseDelta));
        Assert.True(Input.IsHeld(Key.W));
    }

    [Fact]
    public void An_action_is_performed_at_the_press_and_cancelled_by_release_or_disabling()
    {
        var map = new InputActionMap("Player", new InputAction("Enter", Key.Enter, Key.KeypadEnter));
        var calls = new List<string>();
        map["Enter"].Performed += action => calls.Add($"performed {action.Value}");
        map["Enter"].Cancelled += action => calls.Add($"cancelled {action.Value}");

        // Enter is already down when the map is enabled. That must not count as a press, so no
        // call is expected.
        _test.Input.Press(Key.Enter);
        _test.RunFrames(1);
        map.Enable();
        _test.RunFrames(1);
        Assert.Empty(calls);

        // Letting go of Enter first makes the later press a new one. The tap on the other key
        // performs and cancels the same action.
        _test.Input.Release(Key.Enter);
        _test.Input.Tap(Key.KeypadEnter);
        _test.RunFrames(3);
        _test.Input.Press(Key.Enter);
        _test.RunFrames(3);
        // Enter is still held here, and no frame follows, so the second "cancelled 0" has to come
        // from within Disable.
        map.Disable();

        Assert.Equal(["performed 1", "cancelled 0", "performed 1", "cancelled 0"], calls);
    }

    [Fact]
    public void A_stick_is_no_faster_on_the_diagonal_and_is_read_before_the_after_update_hook()
    {
        var stick = InputAction.Stick("Move", Key.W, Key.S, Key.A, Key.D);
        stick.Enable();
        var seen = Vector2.Zero;
        // The hook runs in the same frame as the presses, so it sees the new vector only if
        // actions are read before it.
        Input.AfterUpdate += () => seen = stick.Vector;

        _test.Input.Press(Key.W);
        _test.Input.Press(Key.A);
        _test.RunFrames(1);

        // Left and up give (-1, 1), whose length of about 1.41 is cut to 1.
        Assert.Equal(Vector2.Normalize(new Vector2(-1, 1)), seen);
    }

    [Fact]
    public void A_captured_pointer_stands_still_and_is_freed_while_the_window_lacks_focus()
    {
        Input.CapturesPointer = true;
        _test.RunFrames(1);
        _test.Input.MoveMouseBy(new Vector2(5, 0));
        _test.RunFrames(1);
        // While captured, the movement shows up in MouseDelta alone.
        Assert.Equal((Vector2.Zero, new Vector2(5, 0)), (Input.MousePosition, Input.MouseDelta));

        // CapturesPointer stays true throughout, so the pointer must be captured again by itself
        // when focus returns.
        foreach (var hasFocus in new[] { false, true })
        {
            _test.Runtime.Application.SetFocus(hasFocus);
            _test.RunFrames(1);
            Assert.Equal(hasFocus, _test.Input.IsPointerCaptured);
        }
    }

    [Fact]
    public void A_touch_begins_ends_and_is_gone_while_another_finger_drags()
    {
        _test.Input.TouchDown(7, Vector2.One);
        _test.Input.TouchDown(8, Vector2.Zero);
        _test.Input.TouchUp(7);
        _test.Input.TouchMove(8, Vector2.UnitY);

        // Finger 7 is already up by now, but a touch that came and went between frames must still
        // show its beginning.
        _test.RunFrames(1);
        Assert.Equal(TouchPhase.Began, Input.Touches[0].Phase);
        _test.RunFrames(1);
        Assert.Equal(TouchPhase.Ended, Input.Touches[0].Phase);
        // Finger 8 went from (0, 0) to (0, 1), so its position and its movement are both (0, 1).
        Assert.Equal(new Touch(8, Vector2.UnitY, Vector2.UnitY, TouchPhase.Held), Input.Touches[1]);
        _test.RunFrames(1);
        Assert.Equal(1, Input.TouchCount);
    }
}
