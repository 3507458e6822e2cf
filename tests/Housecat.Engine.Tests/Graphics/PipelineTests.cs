/*
 * Tests the render pipeline by the names of the materials it draws with. The constructor sets up a
 * runtime on a RecordingDevice, with a camera and lighting. Show puts a quad with a named material
 * into the scene, while Pass and Feature add named draws at a chosen pass event. Frame empties the
 * record, runs the runtime and returns the names in drawing order, which the tests compare with a
 * list. The readback test makes a runtime of its own and compares pixels instead.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Graphics;

public sealed class PipelineTests : IDisposable
{
    private readonly RecordingDevice _device = new();
    private readonly TestRuntime _test;
    private readonly Camera _camera;
    private readonly Lighting _lighting;

    public PipelineTests()
    {
        _test = new TestRuntime(new RuntimeOptions { GraphicsDevice = _device });
        _camera = _test.Spawn<Camera>();
        // Zero strength keeps ShadowCaster draws out of the lists of names; the shadow test sets
        // it to 1 for itself.
        _lighting = _test.Spawn(new Lighting { ShadowStrength = 0 });
        // Quality is swapped for a changed copy. This has to follow the creation of _test, through
        // which Graphics is reached.
        Graphics.Quality = Graphics.Quality with { AntiAliasing = AntiAliasing.None };
    }

    private GraphicsSystem Graphics => _test.Runtime.Graphics;

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Queues_detail_distances_and_passes_decide_the_order_and_what_is_out_of_view_is_left_out()
    {
        _lighting.Sky = Named("sky");
        // The marble shares its queue and distance with "near", yet is expected after the sky: its
        // radius of 0.05 makes it small enough to count as detail.
        Show("marble", z: 1).Mesh = Primitives.Sphere(0.05f);
        Show("near glass", z: 1, queue: 3000);
        Show("far glass", z: 5, queue: 3000);
        Show("far", z: 5);
        Show("near", z: 1);
        Show("late", z: 0.5f, queue: 2001);
        Show("behind", z: -5);
        Show("off", z: 1).ForceRenderingOff = true;
        // The passes are added out of order on purpose, so that the expected list shows them
        // sorted by event and not by arrival.
        Graphics
            .Renderers[0]
            .Features.Add(
                new Feature(
                    new Pass("1000", 1000),
                    new Pass("500 feature", 500),
                    new Pass("300", 300),
                    new Pass("250", 250)
                )
            );
        // This has the same event number as "500 feature". Equal numbers keep the order in which
        // they were enqueued, and features come before the event's handlers.
        RenderPipelineHost.OnAddRenderPass += (PassQueue passes, in RenderingData _) =>
            passes.Enqueue(new Pass("500 event", 500));

        // Opaque things go from near to far (1 before 5), and glass from far to near (5 before 1),
        // so that it blends over what lies behind. Queue 2001 puts "late" after the queue of
        // "near" and "far", although it is the closest at 0.5. "behind" and "off" must be missing.
        Assert.Equal(
            [
                "250",
                "near",
                "far",
                "sky",
                "marble",
                "late",
                "300",
                "far glass",
                "near glass",
                "500 feature",
                "500 event",
                "1000",
            ],
            Frame()
        );
    }

    [Fact]
    public void A_frame_that_is_not_shown_runs_only_the_passes_that_work_on_textures()
    {
        Show("thing", z: 1);
        Graphics.Renderers[0].Features.Add(new Feature(new Pass("outline", 500), new Pass("paint", 1000)));

        // With draw set to false, neither "thing" nor the pass at 500 may leave a draw; the one at
        // 1000 still does.
        _test.Runtime.RunFrame(1 / 60f, draw: false);

        Assert.Equal(["paint"], _device.MaterialNames);
    }

    [Fact]
    public void The_camera_s_renderer_draws_a_rendering_layer_again_while_that_feature_is_active()
    {
        Show("dry", z: 1);
        Show("wet", z: 2).RenderingLayers = 0b11;
        // The mask 0b10 shares a bit with the 0b11 of "wet" but none with the layers "dry" has by
        // default, so just "wet" is drawn a second time, in the material "tint".
        var tint = new OverrideMaterialFeature { RenderingLayers = 0b10, OverrideMaterial = Named("tint") };
        Graphics.Renderers.Add(new RendererData("Aquarium", tint));
        Assert.Equal(["dry", "wet"], Frame());

        // The second renderer has been in the list since before the last frame; its feature takes
        // effect only once the camera points to it.
        _camera.RendererIndex = 1;
        Assert.Equal(["dry", "wet", "tint"], Frame());

        // The overlay comes first, as it hides the rest, and has depths of its own.
        const int Overlay = 18;
        var paw = Show("paw", z: 1);
        (paw.RenderingLayers, paw.SceneObject.Layer) = (0b11, Overlay);
        _camera.OverlayLayers = LayerMask.Of(Overlay);
        // There are two tints now, as both "wet" and "paw" carry the bit 0b10, one in the main
        // view and one in the overlay.
        Assert.Equal(["paw", "dry", "wet", "tint", "tint"], Frame());

        tint.IsActive = false;
        Assert.Equal(["paw", "dry", "wet"], Frame());
    }

    [Fact]
    public void Only_the_shadow_of_what_moves_is_redrawn()
    {
        _lighting.ShadowStrength = 1;
        Show("table", z: 2);
        var ball = Show("ball", z: 2);
        // Table and ball cast one shadow draw each over the first two frames. The next two frames
        // add none, as nothing has moved.
        Assert.Equal(2, Casters());
        Assert.Equal(0, Casters());

        // The first move costs two draws, as much as at the start. From the second move on, the
        // ball alone is drawn and the table's shadow is kept.
        ball.Transform.Position += Vector3.UnitY * 0.1f;
        Assert.Equal(2, Casters());
        ball.Transform.Position += Vector3.UnitY * 0.1f;
        Assert.Equal(1, Casters());

        // What moves is drawn anew in every second frame.
        int Casters() => Frame().Concat(Frame()).Count(name => name == "ShadowCaster");
    }

    [Fact]
    public void Headless_a_readback_brings_the_pixels_of_its_moment_on_a_fixed_frame()
    {
        using var headless = new TestRuntime();
        var graphics = headless.Runtime.Graphics;
        var (first, second) = (new RenderTexture(4, 4), new RenderTexture(2, 2));
        // Rows with uv.Y above 0.5 are red. In an image two pixels high the centres lie at 0.25
        // and 0.75, so row 0 is blue and row 1 red, and this must survive the copy up to 4x4 and
        // back down.
        graphics.Commands.Copy(ImageTexture.Generate(2, 2, uv => uv.Y > 0.5f ? Colour.Red : Colour.Blue), first);
        graphics.Commands.Copy(first, second);

        var readback = graphics.RequestReadback(second);
        // The clear comes after the request, so the readback must still hold the old pixels, while
        // ReadPixels at the end finds green.
        graphics.Commands.Clear(second, Colour.Green);
        // One frame short of Readback.Frames it must not be done yet, and with the next frame it
        // must be: the delay is exact, not merely a limit.
        headless.RunFrames(Readback.Frames - 1);
        Assert.False(readback.IsDone);
        headless.RunFrames();

        Assert.Equal((Colour.Blue, Colour.Red), (readback.Image.GetPixel(1, 0), readback.Image.GetPixel(0, 1)));
        Assert.Equal(Colour.Green, graphics.ReadPixels(second).GetPixel(0, 0));
    }

    private static Material Named(string name) => new(BuiltInShaders.Unlit) { Name = name };

    private string[] Frame()
    {
        // Without this, the draws of earlier frames would stay in the list that is returned.
        _device.Draws.Clear();
        _test.RunFrames();
        return [.. _device.MaterialNames];
    }

    private MeshRenderer Show(string name, float z, int queue = RenderQueues.Opaque)
    {
        var material = Named(name);
        material.RenderQueue = queue;
        return _test.Spawn(new MeshRenderer(Primitives.Quad(), material), new Vector3(0, 0, z));
    }

    private sealed class Pass(string name, int passEvent) : RenderPass(passEvent)
    {
        public override void Execute(CommandBuffer commands, in RenderingData data) =>
            commands.DrawOverTarget(Named(name));
    }

    private sealed class Feature(params RenderPass[] passes) : RendererFeature
    {
        /// <summary>
        /// Enqueues the passes in the order given to the constructor; sorting them is left to the
        /// queue.
        /// </summary>
        public override void AddRenderPasses(PassQueue renderer, in RenderingData data) =>
            Array.ForEach(passes, renderer.Enqueue);
    }
}
