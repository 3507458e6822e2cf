/*
 * Checks where panels end up, with expected numbers worked out by hand, mostly for a screen of
 * 1280 by 720 whose y grows upwards. The tests build panels on the Screen canvas, change a size,
 * text or position, and read the results back. Screen positions are read after a frame has run,
 * since layout is a phase of the frame.
 */
using Housecat.Engine.Graphics.Devices;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;

namespace Housecat.Engine.Tests.UI;

public sealed class LayoutTests : UiTest
{
    [Theory]
    [InlineData(1280, 720, 1)]
    [InlineData(2560, 1440, 2)]
    [InlineData(3000, 720, 1)]
    [InlineData(640, 1000, 0.5f)]
    public void Corners_stay_in_their_corners_and_world_positions_are_pixels(int width, int height, float scale)
    {
        var corner = Screen.AddPanel().At(Anchor.TopRight, -20, -10).Sized(100, 40);
        var marker = Canvas
            .InPixels("Markers", parent: Screen.SceneObject)
            .AddPanel()
            .CentredAt(Anchor.BottomLeft, 300, 200);

        var device = (HeadlessDevice)Test.Runtime.Graphics.Device;
        (device.Width, device.Height) = (width, height);
        Test.RunFrames();

        // The scale is the smaller of width / 1280 and height / 720, so 640 by 1000 gives 0.5. The
        // centre lies 20 + 100 / 2 = 70 from the right and 10 + 40 / 2 = 30 from the top, times
        // that scale. The canvas in pixels is not scaled.
        AssertNear(new Vector2(width - 70 * scale, height - 30 * scale), corner.ScreenCentre);
        AssertNear(new Vector2(300, 200), marker.Transform.Position.AsVector2());
    }

    [Fact]
    public void Moving_the_transform_moves_the_anchored_position_and_the_anchor_still_holds()
    {
        var parent = Screen.AddPanel().Sized(200, 200);
        var child = parent.AddPanel().At(Anchor.Top, 0, -10);
        Assert.Equal(new Vector3(0, 90, 0), child.Transform.LocalPosition);

        child.Transform.LocalPosition = new Vector3(5, 60, 0);
        parent.SizeDelta = new Vector2(200, 400);
        Test.RunFrames();

        // The parent's top was 100 above its centre, so y 60 became 60 - 100 = -40 from the
        // anchor. With the top now at 200, that gives 160.
        Assert.Equal(new Vector2(5, -40), child.AnchoredPosition);
        Assert.Equal(new Vector3(5, 160, 0), child.Transform.LocalPosition);
    }

    [Fact]
    public void A_stretched_panel_keeps_its_margins_and_so_does_its_clone()
    {
        var parent = Screen.AddPanel().Sized(200, 100);
        var child = parent.AddPanel().Stretched(left: 10, top: 0, right: 30, bottom: 20);
        var clone = child.SceneObject.Clone().Require<Panel>();
        clone.Transform.SetParent(parent.Transform, keepWorldPose: false);

        parent.Size = new Vector2(400, 300);

        Assert.All(
            [child, clone],
            panel =>
            {
                // The margins take 10 + 30 off the width and 20 off the height. Being unequal,
                // they move the centre by (10 - 30) / 2 = -10 and (20 - 0) / 2 = 10. No frame is
                // needed for this.
                Assert.Equal(new Vector2(360, 280), panel.Size);
                Assert.Equal(new Vector3(-10, 10, 0), panel.Transform.LocalPosition);
            }
        );
    }

    [Fact]
    public void A_fitted_column_closes_up_over_hidden_rows_and_grows_with_wrapped_text_in_one_frame()
    {
        var column = Screen.AddPanel().At(Anchor.Top).Sized(220, 0).AsColumn(spacing: 5, padding: 10).Fitted();
        var text = column.AddLabel("one", 20, Colour.White).Fitted();
        column.AddPanel().Sized(0, 500).Hidden();
        var last = column.AddPanel().Sized(0, 30);
        Test.RunFrames();
        AssertNear(new Vector2(220, 10 + 24 + 5 + 30 + 10), column.Size);

        text.Text = "one that is too long for a line";
        Test.RunFrames();

        // The text now takes two lines of 24. The hidden row adds neither its 500 nor another gap
        // of 5.
        AssertNear(new Vector2(220, 10 + 48 + 5 + 30 + 10), column.Size);
        AssertNear(new Vector2(200, 30), last.Size);
        AssertNear(new Vector2(640, 720 - 10 - 48 - 5 - 15), last.ScreenCentre);
    }

    [Fact]
    public void A_row_is_centred_and_runs_from_the_left()
    {
        var row = Screen.AddPanel().Sized(500, 100).AsRow(spacing: 20);
        var (first, second) = (row.AddPanel().Sized(100, 10), row.AddPanel().At(Anchor.TopLeft).Sized(40, 60));
        Test.RunFrames();

        // The items take 100 + 20 + 40 = 160, so they run from 560 to 720 and are centred on 610
        // and 700. The row overrides the second panel's own anchor.
        AssertNear(new Vector2(640 - 30, 360), first.ScreenCentre);
        AssertNear(new Vector2(640 + 60, 360), second.ScreenCentre);
    }
}
