/*
 * Checks what the interface sends to the graphics device, and when. The constructor gives a
 * TestRuntime a RecordingDevice and spawns one screen canvas into it. The tests fill that canvas
 * or add labels in the world, run frames, then read the canvas's mesh and materials or count the
 * recorded draws through DrawsInOneFrame. The canvas's View is nullable, so a frame is run before
 * it is read.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Testing;
using SkiaSharp;

namespace Housecat.Engine.Tests.UI;

public sealed class CanvasDrawingTests : IDisposable
{
    private readonly RecordingDevice _device = new();
    private readonly TestRuntime _test;
    private readonly Canvas _screen;

    public CanvasDrawingTests()
    {
        _test = new TestRuntime(new RuntimeOptions { GraphicsDevice = _device });
        _screen = Canvas.OnScreen("Screen");
        _test.Spawn(_screen.SceneObject);
    }

    private Mesh Mesh => _screen.View!.Mesh;

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_still_screen_takes_few_draws_is_not_rebuilt_and_allocates_nothing()
    {
        var column = _screen.AddCard(Colour.White).Sized(400, 0).Shadowed().AsColumn(spacing: 4).Fitted().Masked(16);
        for (var i = 0; i < 4; i++)
        {
            column.AddImage(Dot());
            column.AddLabel($"Row <color=#FF0000>{i}</color> 得分", 24, Colour.Black).Outlined(Colour.White).Fitted();
            column.AddButton("Go", Colour.Red, Colour.White);
        }
        column.AddSlider(Colour.Grey, Colour.Red);
        _screen.AddJoystick(Colour.Grey, Colour.White).At(Anchor.BottomLeft).Push(Vector2.One);
        _test.Input.MoveMouseTo(new Vector2(640, 360));
        // Layout and painting settle here; the mesh version noted next must then stay the same
        // over a still frame.
        _test.RunFrames(2);
        var version = Mesh.Version;

        // The wide middle of the card lies between its edges and what is on it, and is shaded by itself.
        Assert.Equal(3, DrawsInOneFrame());
        Assert.Equal(version, Mesh.Version);
        // Makes room for the draws of the measured frames, so that the recording list does not
        // grow and count as an allocation.
        _device.Draws.Capacity = 1000;
        Assert.Equal(0, _test.AllocatedIn(90));
    }

    [Fact]
    public void A_picture_that_will_be_needed_is_painted_before_it_is_shown()
    {
        var isPainted = false;
        // No element shows this sprite, so drawing cannot be what paints it.
        _test.Runtime.Interface.PaintAhead(Sprite.Paint(8, 8, _ => isPainted = true));
        _test.RunFrames();
        Assert.True(isPainted);
    }

    [Fact]
    public void Groups_and_the_material_multiply_into_the_alpha_and_what_is_clear_is_not_drawn()
    {
        var outer = _screen.AddPanel().Grouped(0.5f);
        var box = outer.AddPanel().Grouped(0.8f).AddBox(Colour.White);
        box.Material.Colour = Colour.Black.WithAlpha(0.5f);
        _test.RunFrames();
        // Both groups and the material multiply: 0.5 x 0.8 x 0.5 = 0.2.
        Assert.Equal(new Vector4(0, 0, 0, 0.2f), Mesh.Read(VertexAttribute.Colour)[0]);

        box.Material.Colour = Colour.Clear;
        Assert.Equal(0, DrawsInOneFrame());
    }

    [Fact]
    public void A_label_that_shrinks_to_fit_stays_in_its_rectangle()
    {
        var label = _screen.AddLabel("Knock every last plate off the table", 40, Colour.White).Sized(200, 60);
        _test.RunFrames();
        // At its full size of 40 the text wraps far past the height of 60. Shrinking must bring it
        // to about that height without making it tiny.
        Assert.True(Mesh.Bounds.Size.Y > 150);

        label.ShrinksToFit = true;
        _test.RunFrames();
        Assert.InRange(Mesh.Bounds.Size.Y, 30, 65);
    }

    [Fact]
    public void A_canvas_that_outlives_its_scene_paints_its_sprites_again()
    {
        _screen.AddImage(Dot());
        _test.Runtime.Scenes.Keep(_screen.SceneObject);
        _test.RunFrames();
        var before = _screen.View!.Materials[0].Texture!;

        _test.Runtime.Scenes.Register("Next", _ => { });
        _test.Runtime.Scenes.Load("Next");
        _test.RunFrames(2);

        // The sprite's texture goes with the old scene, so the kept canvas must have got a new one
        // rather than go on using this one.
        Assert.True(before.IsDisposed);
        Assert.False(_screen.View.Materials[0].Texture!.IsDisposed);
    }

    [Fact]
    public void A_world_label_and_its_clone_are_drawn_only_while_a_camera_sees_them()
    {
        var camera = _test.Spawn(new Camera(), at: new Vector3(0, 0, -1));
        var label = WorldLabel.Create("OOO", letterHeight: 0.1f, Colour.White);
        _test.Spawn(label.SceneObject);
        Assert.InRange(label.Measure().X, 0.2f, 0.26f);
        Assert.Equal(1, DrawsInOneFrame());

        _test.Spawn(label.SceneObject.Clone());
        Assert.Equal(2, DrawsInOneFrame());

        // Half a turn puts both labels behind the camera.
        camera.Transform.Rotate(new Vector3(0, 180, 0));
        Assert.Equal(0, DrawsInOneFrame());
    }

    private static Sprite Dot() => Sprite.Paint(16, 16, canvas => canvas.Clear(SKColors.Red));

    private int DrawsInOneFrame()
    {
        // Clearing first keeps the draws of earlier frames out of the count; draws with other
        // materials are left out below.
        _device.Draws.Clear();
        _test.RunFrames();
        return _device.MaterialNames.Count(name => name == "Interface");
    }
}
