/*
 * Checks how presses, drags and clicks find their way to buttons, a joystick, a slider, a carousel
 * and a panel in the world. Input comes from Click and Drag, from touches or from a
 * VirtualPointer, and the result is read from the control itself or from a Pad. The Pad covers the
 * whole screen and writes down the calls it gets, so a test can tell a press that was swallowed
 * from one that went through.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Engine.UI.Pointers;

namespace Housecat.Engine.Tests.UI;

public sealed class PointerTests : UiTest
{
    /// <summary>
    /// There are three outcomes: the button is clicked, the press is swallowed, or it falls through
    /// to the pad. A button that is not interactable still swallows it; one that is hidden, masked
    /// away, scaled to nothing or in a group that lets the pointer through does not.
    /// </summary>
    [Theory]
    [InlineData("nothing", 1, false)]
    [InlineData("a picture over it", 1, false)]
    [InlineData("a backdrop over it", 0, false)]
    [InlineData("a backdrop on a higher canvas", 0, false)]
    [InlineData("not interactable", 0, false)]
    [InlineData("group not interactable", 0, false)]
    [InlineData("captured pointer", 0, false)]
    [InlineData("group lets the pointer through", 0, true)]
    [InlineData("masked away", 0, true)]
    [InlineData("scaled to nothing", 0, true)]
    [InlineData("hidden", 0, true)]
    public void A_click_reaches_a_button_or_what_is_behind_it(string obstacle, int clicks, bool reachesPad)
    {
        var pad = AddPad();
        var holder = Screen.AddPanel().Sized(50).Grouped();
        // Lies 300 to the side of its 50-wide holder, so masking the holder cuts the button away
        // entirely.
        var button = holder.AddButton("Go", Colour.Red, Colour.White).At(Anchor.Centre, 300, 0);
        var clicked = 0;
        button.Clicked += () => clicked++;
        Action arrange = obstacle switch
        {
            "a picture over it" => () => Screen.AddBox(Colour.Black).Stretched(),
            "a backdrop over it" => () => Screen.AddBox(Colour.Black).Stretched().Blocking(),
            "a backdrop on a higher canvas" => () =>
                Canvas.OnScreen("Top", 1, holder.SceneObject).AddBox(Colour.Black).Stretched().Blocking(),
            "not interactable" => () => button.Interactable = false,
            "group not interactable" => () => holder.Require<UiGroup>().Interactable = false,
            "captured pointer" => () => Test.Runtime.Input.CapturesPointer = true,
            "group lets the pointer through" => () => holder.Require<UiGroup>().BlocksPointer = false,
            "masked away" => () => holder.Masked(),
            "scaled to nothing" => () => holder.Transform.LocalScale = Vector3.Zero,
            "hidden" => () => holder.Hidden(),
            _ => () => { },
        };

        arrange();
        Click(button);

        Assert.Equal((clicks, reachesPad), (clicked, pad.Heard.Count > 0));
    }

    [Fact]
    public void Letting_go_outside_a_button_is_no_click()
    {
        var button = Screen.AddButton("Go", Colour.Red, Colour.White);
        button.Clicked += () => Assert.Fail("Clicked.");

        Drag(button.Panel.ScreenCentre, new Vector2(0, 200));

        Assert.False(button.IsPressed);
    }

    [Fact]
    public void Two_fingers_work_the_joystick_and_the_pad_at_once()
    {
        var pad = AddPad();
        var stick = Screen.AddJoystick(Colour.Grey, Colour.White, diameter: 200).At(Anchor.BottomLeft);

        // The stick's centre is (100, 100) and its radius 100, so a touch 50 above the centre
        // gives 0.5.
        Test.Input.TouchDown(1, new Vector2(100, 150));
        Test.Input.TouchDown(2, new Vector2(900, 300));
        Test.RunFrames();
        AssertNear(new Vector2(0, 0.5f), stick.Direction);

        // Far past the rim the direction is limited to length 1, and the stick keeps this finger
        // although it is now over the pad.
        Test.Input.TouchMove(1, new Vector2(700, 100));
        Test.Input.TouchMove(2, new Vector2(903, 300));
        Test.RunFrames();
        AssertNear(Vector2.UnitX, stick.Direction);

        Test.Input.TouchUp(1);
        Test.Input.TouchUp(2);
        Test.RunFrames();
        Assert.Equal(Vector2.Zero, stick.Direction);
        // The drag begins at the place of the press, 900, and only then reports the new 903.
        Assert.Equal(["down 2", "begin 900", "drag 903", "end", "up 2"], pad.Heard);
    }

    [Fact]
    public void Capturing_the_pointer_ends_its_press()
    {
        var pad = AddPad();
        Drag(new Vector2(10, 10), Vector2.Zero, release: false);

        Test.Runtime.Input.CapturesPointer = true;
        Test.RunFrames();

        // The button was never let go, yet the pad must hear the end of the press.
        Assert.Equal(["down -1", "up -1"], pad.Heard);
    }

    [Fact]
    public void A_key_holds_a_control_once_for_each_press_and_only_while_it_can_be_reached()
    {
        var pad = AddPad().Grouped();
        var key = new VirtualPointer(Test.Runtime);

        key.Hold(pad.SceneObject, true);
        key.Move(new Vector2(2000, 0));
        // Holding again is no new press. Once the group lets the pointer through, the next Hold
        // ends the press, and when the group blocks again no second down is heard, because the key
        // was not let go in between.
        key.Hold(pad.SceneObject, true);
        pad.Require<UiGroup>().BlocksPointer = false;
        key.Hold(pad.SceneObject, true);
        pad.Require<UiGroup>().BlocksPointer = true;
        key.Hold(pad.SceneObject, true);

        // The pointer starts at the pad's centre, 640, and Move adds to it: 640 + 2000 = 2640.
        Assert.Equal(["down -2", "begin 640", "drag 2640", "end", "up -2"], pad.Heard);
    }

    [Fact]
    public void A_pushed_joystick_is_limited_to_one_and_dead_in_a_dead_group()
    {
        var stick = Screen.AddJoystick(Colour.Grey, Colour.White).Grouped();

        stick.Push(Vector2.One);
        // (1, 1) is about 1.41 long, so it is cut to about (0.71, 0.71).
        AssertNear(Vector2.Normalize(Vector2.One), stick.Direction);

        stick.Require<UiGroup>().Interactable = false;
        Assert.Equal(Vector2.Zero, stick.Direction);
    }

    [Fact]
    public void A_slider_jumps_to_the_press_and_follows_the_drag_to_its_end()
    {
        var slider = Screen.AddSlider(Colour.Grey, Colour.Red).Sized(200, 36);
        var values = new List<float>();
        slider.ValueChanged += value => values.Add(MathF.Round(value, 3));

        Drag(new Vector2(590, 360), new Vector2(400, 90));

        // The slider spans 540 to 740, so a press at 590 gives 50 / 200 = 0.25. The drag ends at
        // 990, past the end, and gives 1; its 90 upwards do not matter.
        Assert.Equal([0.25f, 1], values);
        AssertNear(new Vector2(740, 360), slider.Handle!.ScreenCentre);
    }

    /// <summary>
    /// A swipe of 20 falls back to page 1 and one of 80 turns, though 80 is well under half the
    /// spacing of 300. Even 600, two spacings, stops at page 0, the first.
    /// </summary>
    [Theory]
    [InlineData(-20, 1)]
    [InlineData(-80, 2)]
    [InlineData(80, 0)]
    [InlineData(600, 0)]
    public void A_swipe_turns_the_carousel_while_paused_and_clicks_nothing(float swipe, int page)
    {
        var carousel = Screen.AddCarousel(pageSpacing: 300).Sized(900, 200);
        var pages = Enumerable.Range(0, 3).Select(i => carousel.AddButton($"{i}", Colour.Red, Colour.White)).ToArray();
        carousel.StartingPage = 1;
        pages[1].Clicked += () => Assert.Fail("Clicked.");
        var turns = new List<(int, int)>();
        carousel.PageCentred += (now, before) => turns.Add((now, before));
        Test.Runtime.Time.TimeScale = 0;
        Test.RunFrames();

        Drag(pages[1].Panel.ScreenCentre, new Vector2(swipe, 0));
        Test.RunSeconds(1);

        Assert.Equal(page == 1 ? [] : [(page, 1)], turns);
        AssertNear(new Vector2(640, 360), pages[page].Panel.ScreenCentre);
    }

    [Theory]
    [InlineData(40, 1)]
    [InlineData(180, 0)]
    public void A_button_in_the_world_is_clicked_through_the_camera_but_not_from_behind(float yaw, int clicks)
    {
        Test.Spawn(new Camera(), at: new Vector3(0, 0.2f, -1));
        var panel = Canvas.InWorld("Panel", 800, 600, metresWide: 0.4f);
        panel.Transform.Rotate(new Vector3(0, yaw, 0));
        var button = panel.AddButton("Go", Colour.Red, Colour.White).At(Anchor.TopRight);
        var clicked = 0;
        button.Clicked += () => clicked++;
        Test.Spawn(panel.SceneObject);

        Click(button);
        // The middle of the panel is off the button in its corner, so this click must add nothing.
        Click(panel);

        Assert.Equal(clicks, clicked);
    }

    private Pad AddPad() => Screen.AddPanel().Stretched().SceneObject.Add<Pad>();

    private sealed class Pad : UiElement, IPressHandler, IDragHandler
    {
        public List<string> Heard { get; } = [];

        public void OnPointerDown(PointerEvent pointer) => Heard.Add($"down {pointer.PointerId}");

        public void OnPointerUp(PointerEvent pointer) => Heard.Add($"up {pointer.PointerId}");

        public void OnDragBegin(PointerEvent pointer) => Heard.Add($"begin {pointer.Position.X}");

        public void OnDrag(PointerEvent pointer) => Heard.Add($"drag {pointer.Position.X}");

        public void OnDragEnd(PointerEvent pointer) => Heard.Add("end");
    }
}
