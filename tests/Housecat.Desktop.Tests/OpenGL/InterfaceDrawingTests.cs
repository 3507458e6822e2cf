/*
 * Draws labels, cards, images and masks and compares pixels with places worked out from the
 * layout. The constructor spawns a canvas measured in pixels, and tests hang their elements below
 * it, so in the square picture a layout unit is a pixel and (0, 0) is the lower left. AssertPixels
 * draws once and checks single points; Ink adds up a whole region where the exact shape of a
 * letter is not known. World labels are seen through a camera instead and share only the runtime
 * and the helpers.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using SkiaSharp;
using static Housecat.Desktop.Tests.DrawnRuntime;

namespace Housecat.Desktop.Tests.OpenGL;

public sealed class InterfaceDrawingTests : IDisposable
{
    private const int Side = 128;

    private readonly DrawnRuntime _test = new(Side, Side);
    private readonly Canvas _pixels = Canvas.InPixels("Pixels");

    public InterfaceDrawingTests() => _test.Spawn(_pixels.SceneObject);

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(640, 360)]
    [InlineData(2560, 1440)]
    public void A_letter_grows_with_the_window_and_its_edge_stays_one_pixel_wide(int width, int height)
    {
        Canvas.OnScreen("Screen", parent: _pixels.SceneObject).AddLabel("I", 200, Colour.White);
        // Frames run at the old size first, so that the label has to follow a resize and not
        // merely start out right.
        _test.RunFrames();
        _test.Device.Resize(width, height);

        var picture = _test.Draw();
        var row = Enumerable.Range(0, width).Select(x => picture.GetPixel(x, height / 2).R).ToArray();

        // The size of 200 refers to a screen 720 high, so an em is 100 pixels at a height of 360
        // and 400 at 1440.
        var pixelsToAnEm = 200f * height / 720;
        // The row crosses the stem of the letter. Its ink, measured in ems, has to be the same at
        // both sizes.
        Assert.InRange(row.Sum() / pixelsToAnEm, 0.11f, 0.15f);
        // One blurred pixel for each side of the stem, even on the large screen.
        Assert.InRange(row.Count(ink => ink is > 0.05f and < 0.95f), 0, 2);
        Assert.Equal(1, row[width / 2]);
    }

    [Fact]
    public void Letters_are_upright_and_coloured_by_their_tags()
    {
        _pixels.AddLabel("<color=#FF0000>L</color>", 120, Colour.White);

        var picture = _test.Draw();

        // The foot of an upright L reaches into the lower right quarter and leaves the upper right
        // empty. Turned over or mirrored, the letter would fail one of the two.
        Assert.True(Ink(picture, new Rect(64, 0, 64, 64)).R > 100);
        Assert.Equal(0, Ink(picture, new Rect(64, 64, 64, 64)).R);
        // The label is white, so any green would mean that the tag had not replaced its colour.
        Assert.Equal(0, Ink(picture, new Rect(0, 0, Side, Side)).G);
    }

    [Fact]
    public void A_thick_outline_on_a_small_letter_leaves_the_corners_of_its_quad_clear()
    {
        _pixels.AddLabel("O", 14, Colour.White).Outlined(Colour.White, 4);

        // The first two points lie near the lower corners of the letter's quad, the third on the
        // outline between them.
        AssertPixels((58, 57, Colour.Black), (69, 57, Colour.Black), (64, 58, Colour.White));
    }

    [Fact]
    public void A_card_has_round_corners_an_outline_and_a_shadow_and_a_higher_canvas_veils_it()
    {
        // The veil is made before the card, so only its canvas's higher order can bring it to the
        // front. It is clear at first to leave the card visible.
        var veil = Canvas.InPixels("Veil", order: 1, _pixels.SceneObject).AddBox(Colour.Clear).Stretched();
        _pixels.AddCard(Colour.White, radius: 20).Sized(100).Outlined(Colour.Red, 4).Shadowed(10, 2, Colour.Blue);

        // The card spans 14 to 114. The point (15, 112) is about 26 pixels from the middle of its
        // corner's curve at (34, 94), beyond the radius of 20, and (64, 9) is 5 pixels below the
        // edge, in the shadow.
        AssertPixels((64, 64, Colour.White), (15, 64, Colour.Red), (15, 112, Colour.Black), (64, 9, Colour.Blue));

        veil.Colour = Colour.Black.WithAlpha(0.5f);
        AssertPixels((64, 64, Colour.Grey));
    }

    [Fact]
    public void A_wide_card_has_round_corners_and_no_seam()
    {
        _test.Device.Resize(400, 200);
        _pixels.AddCard(Colour.White, radius: 40).Sized(360, 160);

        var picture = _test.Draw();

        // The corner's curve has its middle at (60, 60), about 51 pixels away and so outside the
        // radius of 40.
        Assert.Equal(Colour.Black, picture.GetPixel(24, 24));
        // Compared exactly, without the tolerance of AssertColour, because a seam may be only a
        // shade off.
        Assert.All(Enumerable.Range(25, 350), x => Assert.Equal(Colour.White, picture.GetPixel(x, 100)));
        Assert.All(Enumerable.Range(25, 150), y => Assert.Equal(Colour.White, picture.GetPixel(200, y)));
    }

    [Fact]
    public void A_nine_slice_keeps_its_frame_and_a_sprite_is_upright()
    {
        using var green = new SKPaint { Color = SKColors.Lime };
        var sprite = Sprite.Paint(
            24,
            24,
            border: 8,
            paint: canvas =>
            {
                canvas.Clear(SKColors.Red);
                canvas.DrawRect(0, 0, 6, 6, green);
            }
        );
        _pixels.AddImage(sprite).Stretched();

        // The corner keeps its size, so the green stays 6 pixels wide and ends before column 8.
        // Stretched as a whole, the sprite would grow by 128 / 24 and carry the green to column
        // 32.
        AssertPixels((0, 127, Colour.Green), (4, 123, Colour.Green), (8, 123, Colour.Red), (4, 4, Colour.Red));
    }

    /// <summary>
    /// A quarter of 128 is 32, so 20 lies inside and 44 outside, counted from the left or from
    /// below. The radial quarter is the upper right one, whose lower edge at 64 runs between 70 and
    /// 58.
    /// </summary>
    [Theory]
    [InlineData(FillMode.Horizontal, 20, 100, 44, 100)]
    [InlineData(FillMode.Vertical, 100, 20, 100, 44)]
    [InlineData(FillMode.Radial, 100, 70, 100, 58)]
    public void A_quarter_fill_shows_the_first_quarter(FillMode mode, int x, int y, int emptyX, int emptyY)
    {
        var image = _pixels.AddImage(Sprite.From(ImageTexture.White)).Stretched();
        (image.FillMode, image.FillAmount) = (mode, 0.25f);

        AssertPixels((x, y, Colour.White), (emptyX, emptyY, Colour.Black));
    }

    [Fact]
    public void Nested_masks_leave_only_what_both_cover()
    {
        var left = _pixels.AddPanel().At(Anchor.Left).Sized(64, Side).Masked();
        var top = left.AddPanel().At(Anchor.TopLeft).Sized(Side, 64).Masked();
        // Far larger than both masks, so that they alone shape what is seen.
        top.AddBox(Colour.White).Sized(1000);

        // The first point is the inner corner of the overlap. One pixel to the right only the
        // upper mask covers it, and one pixel down only the left one.
        AssertPixels((63, 64, Colour.White), (64, 64, Colour.Black), (63, 63, Colour.Black));
    }

    [Fact]
    public void A_world_label_can_be_cut_in_half_and_is_hidden_by_a_wall()
    {
        _test.AddCamera(at: new Vector3(0, 0, -1));
        var label = WorldLabel.Create("HH", letterHeight: 1, Colour.White);
        label.Material.SetVector("_UVClipRect", new Vector4(0, -1, 0, 0));
        _test.Spawn(label.SceneObject);
        var (left, right) = (new Rect(0, 0, 64, Side), new Rect(64, 0, 64, Side));

        Assert.True(Ink(_test.Draw(), left).R > 300);
        Assert.Equal(0, Ink(_test.Draw(), right).R);

        // Half a unit from the camera the quad fills the view, and being black it leaves no ink if
        // depth hides the label.
        _test.Show(Primitives.Quad(), new Material(BuiltInShaders.Unlit, Colour.Black), new Vector3(0, 0, -0.5f));
        Assert.Equal(0, Ink(_test.Draw(), left).R);
    }

    [Fact]
    public void Letters_in_the_world_are_smoothed_only_once_whatever_lies_behind_them()
    {
        _test.AddCamera(at: new Vector3(0, 0, -1));
        _test.Show(Primitives.Quad(), new Material(BuiltInShaders.Unlit, Colour.Blue), new Vector3(0, 0, 0.5f));
        var label = WorldLabel.Create("AB", letterHeight: 0.5f, Colour.White);
        label.Outline = new(Colour.Red, label.FontSize * 0.1f);
        _test.Spawn(label.SceneObject);

        // The letters smooth their own edges, so the filter has to leave them alone, both at the
        // outline and against the blue behind. The comparison is exact, over the whole picture.
        Assert.Equal(PixelsWith(AntiAliasing.None), PixelsWith(AntiAliasing.Filtered));

        Colour32[] PixelsWith(AntiAliasing mode)
        {
            _test.Graphics.Quality = _test.Graphics.Quality with { AntiAliasing = mode };
            return _test.Draw().Pixels.ToArray();
        }
    }

    /// <summary>The sum of the colours in a part of the picture.</summary>
    private static Colour Ink(ImageTexture picture, Rect part)
    {
        // The sum is not limited to 1: a fully red pixel adds 1 to R, so 100 means the ink of a
        // hundred such pixels. The loop goes through Side * Side pixels and fits only pictures of
        // that size.
        var sum = Colour.Clear;
        for (var i = 0; i < Side * Side; i++)
            sum += part.Contains(new Vector2(i % Side, i / Side)) ? picture.GetPixel(i % Side, i / Side) : Colour.Clear;
        return sum;
    }

    private void AssertPixels(params (int X, int Y, Colour Colour)[] expected)
    {
        var picture = _test.Draw();
        Assert.All(expected, pixel => AssertColour(pixel.Colour, picture.GetPixel(pixel.X, pixel.Y)));
    }
}
