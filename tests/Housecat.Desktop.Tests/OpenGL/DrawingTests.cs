/*
 * Draws small scenes with the real renderer and checks single pixels or whole pictures against
 * colours worked out by hand. Each test has its own DrawnRuntime with one camera, places a few
 * quads through Square or Show, and then reads the result through ColourAt, which takes shares of
 * the picture counted from its lower left, or through Draw. The expected places rest on the
 * camera's view: at a distance of 1 it sees 2 units from top to bottom, which are 128 pixels
 * unless a test resizes the screen. Changes made to a scene stay for the rest of its test, so the
 * order of the steps matters.
 */
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using static Housecat.Desktop.Tests.DrawnRuntime;

namespace Housecat.Desktop.Tests.OpenGL;

public sealed class DrawingTests : IDisposable
{
    private readonly DrawnRuntime _test = new();

    public DrawingTests() => _test.AddCamera();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void The_nearer_thing_hides_the_farther_whichever_is_drawn_first_unless_that_is_an_overlay()
    {
        Square(Colour.Red, z: 1);
        var far = Square(Colour.Green, z: 2);
        // The two queues put the far square once before and once after the near one, so that depth
        // has to decide and not the order of drawing.
        foreach (var queue in new[] { 1999, 2001 })
        {
            far.SharedMaterial.RenderQueue = queue;
            AssertColour(Colour.Red, _test.ColourAt());
        }

        // On an overlay layer the green square shows although the red one is still nearer.
        far.SceneObject.Layer = 5;
        _test.Graphics.MainCamera!.OverlayLayers = LayerMask.Of(5);
        AssertColour(Colour.Green, _test.ColourAt());

        // What is drawn over it again, as in an aquarium, meets it at its own depth.
        _test.Graphics.Renderers[0].Features.Add(new OverrideMaterialFeature { OverrideMaterial = Flat(Colour.Blue) });
        AssertColour(Colour.Blue, _test.ColourAt());
        // This square is nearer than the overlay and comes in a later queue, yet must not show
        // through the blue.
        Square(Colour.White, z: 1).SharedMaterial.RenderQueue = RenderQueues.Transparent;
        AssertColour(Colour.Blue, _test.ColourAt());
    }

    [Fact]
    public void Right_is_right_and_up_is_up_and_only_fronts_show_even_when_mirrored()
    {
        // At this place the quad covers just the upper right quarter of the picture, with its
        // middle at (0.75, 0.75). A picture flipped on either axis would fail one of the three
        // checks.
        var square = _test.Show(Primitives.Quad(), Flat(Colour.Red), new Vector3(0.5f, 0.5f, 1));
        AssertColour(Colour.Red, _test.ColourAt(0.75f, 0.75f));
        AssertColour(Colour.Black, _test.ColourAt(0.25f, 0.75f));
        AssertColour(Colour.Black, _test.ColourAt(0.75f, 0.25f));

        // A negative scale reverses the winding of the triangles, which must not make the front
        // count as a back.
        square.Transform.LocalScale = new Vector3(-1, 1, 1);
        AssertColour(Colour.Red, _test.ColourAt(0.75f, 0.75f));
        // The scale stays mirrored here, so it is the half turn alone that hides the square.
        square.Transform.EulerAngles = new Vector3(0, 180, 0);
        AssertColour(Colour.Black, _test.ColourAt(0.75f, 0.75f));
    }

    [Fact]
    public void A_stencil_confines_a_later_draw_to_an_invisible_mask()
    {
        // The mask only writes 7 into the stencil. It goes into the background queue to be drawn
        // before the green square, and writes no depth because, at z 1, it would otherwise hide
        // the green at z 2.
        var mask = Flat(Colour.Red).WithStencil(7, Comparison.Always, StencilOperation.Replace);
        mask.SetInt(ShaderProperties.ColourMask, (int)ColourMask.None);
        (mask.WritesDepth, mask.RenderQueue) = (false, RenderQueues.Background);
        var hole = _test.Show(Primitives.Quad(), mask, new Vector3(-0.5f, 0, 1));
        // Four units at a distance of 2 fill the whole picture, so the stencil is all that limits
        // the green.
        Square(Colour.Green, z: 2, size: 4).SharedMaterial.WithStencil(7, Comparison.Equal);

        AssertColour(Colour.Green, _test.ColourAt(0.25f));
        AssertColour(Colour.Black, _test.ColourAt(0.75f));
        // Without the mask nothing may be left of the green, which also shows that the stencil
        // does not carry over from the picture before.
        hole.Enabled = false;
        AssertColour(Colour.Black, _test.ColourAt(0.25f));
    }

    /// <summary>
    /// The source is red 0.5 with alpha 0.5, the ground 0.4 in each channel. Alpha gives 0.5 * 0.5
    /// + 0.4 * 0.5 = 0.45 for red and 0.2 for the rest, premultiplied 0.5 + 0.4 * 0.5 = 0.7,
    /// additive 0.5 * 0.5 + 0.4 = 0.65, and multiply 0.5 * 0.4 = 0.2.
    /// </summary>
    [Theory]
    [InlineData(BlendMode.Opaque, 0.5f, 0f)]
    [InlineData(BlendMode.Alpha, 0.45f, 0.2f)]
    [InlineData(BlendMode.Premultiplied, 0.7f, 0.2f)]
    [InlineData(BlendMode.Additive, 0.65f, 0.4f)]
    [InlineData(BlendMode.Multiply, 0.2f, 0f)]
    public void Half_a_red_over_grey_blends_by_its_mode(BlendMode mode, float red, float rest)
    {
        Square(new Colour(0.5f, 0, 0, 0.5f), z: 1).SharedMaterial.WithBlending(mode);
        Square(new Colour(0.4f, 0.4f, 0.4f), z: 2);

        AssertColour(new Colour(red, rest, rest), _test.ColourAt());
    }

    [Fact]
    public void A_block_wins_over_the_material_for_one_renderer_and_globals_fill_in_for_defaults()
    {
        // The material is given no colour of its own at first, since a colour set on it would win
        // over the global one. From strongest to weakest the order is block, material, global, the
        // shader's default.
        var shared = new Material(BuiltInShaders.Unlit);
        var left = _test.Show(Primitives.Quad(), shared, new Vector3(-0.5f, 0, 1));
        _test.Show(Primitives.Quad(), shared, new Vector3(0.5f, 0, 1));
        left.Properties.SetColour(ShaderProperties.BaseColour, Colour.Red);
        AssertColour(Colour.White, _test.ColourAt(0.75f));

        _test.Graphics.Globals.SetColour(ShaderProperties.BaseColour, Colour.Blue);
        AssertColour(Colour.Blue, _test.ColourAt(0.75f));
        shared.Colour = Colour.Green;
        AssertColour(Colour.Green, _test.ColourAt(0.75f));
        AssertColour(Colour.Red, _test.ColourAt(0.25f));
    }

    [Fact]
    public void A_texture_stands_upright_follows_its_offset_and_shows_new_pixels()
    {
        var picture = ImageTexture.Paint(
            8,
            8,
            canvas =>
            {
                // Skia counts rows from the top, so the red rectangle is the upper half.
                canvas.Clear(SkiaSharp.SKColors.Blue);
                canvas.DrawRect(0, 0, 8, 4, new SkiaSharp.SKPaint { Color = SkiaSharp.SKColors.Red });
            }
        );
        var material = Square(Colour.White, z: 1, size: 2).SharedMaterial;
        material.Texture = picture;
        AssertColour(Colour.Red, _test.ColourAt(y: 0.75f));

        // The square fills the picture, so height 0.75 reads the texture at 0.75 + 0.5 = 1.25,
        // which wraps round to 0.25 in the blue half.
        material.SetTextureOffset(ShaderProperties.BaseMap, new Vector2(0, 0.5f));
        AssertColour(Colour.Blue, _test.ColourAt(y: 0.75f));

        picture.Pixels.Fill(Colour.Green);
        // The new pixels reach the drawn texture through Apply.
        picture.Apply();
        AssertColour(Colour.Green, _test.ColourAt(y: 0.75f));
    }

    [Fact]
    public void A_skinned_mesh_follows_its_bone_into_view()
    {
        var skinned = _test.Spawn(new SkinnedMeshRenderer { SharedMaterial = Flat(Colour.Red) }, new Vector3(0, -5, 1));
        var tip = _test.Spawn(new SceneObject("Tip")).Transform;
        var mesh = Primitives.Quad();
        // The upper corners follow bone 1, the tip, and the lower ones bone 0, the renderer's own
        // transform five units below.
        mesh.SetBoneWeights([.. mesh.GetPositions().Select(position => BoneWeight.Rigid(position.Y > 0 ? 1 : 0))]);
        skinned.Bind(mesh, skinned.Transform, tip);
        AssertColour(Colour.Black, _test.ColourAt(y: 0.25f));

        // The tip was bound at height 0, so this lifts the upper edge from -4.5 to 0, the middle
        // of the picture, while the lower edge stays out of view. A renderer culled by its own
        // place alone would not be drawn at all.
        tip.Position = new Vector3(0, 4.5f, 0);
        AssertColour(Colour.Red, _test.ColourAt(y: 0.45f));
        AssertColour(Colour.Black, _test.ColourAt(y: 0.55f));
    }

    [Fact]
    public void Instances_and_lines_are_drawn_where_they_are_put()
    {
        var copies = _test.Spawn(
            new InstancedRenderer { Mesh = Primitives.Quad(0.4f, 0.4f), SharedMaterial = Flat(Colour.White) }
        );
        copies.Instances.Add(Matrix4x4.CreateTranslation(-0.5f, 0, 1), Colour.Red);
        copies.Instances.Add(Matrix4x4.CreateTranslation(0.5f, 0, 1), Colour.Green);
        _test.Spawn(
            new LineRenderer
            {
                Points = [new(0, -1, 1), new(0, 1, 1)],
                Width = 0.2f,
                Colour = Colour.Blue,
            }
        );

        AssertColour(Colour.Red, _test.ColourAt(0.25f));
        AssertColour(Colour.Green, _test.ColourAt(0.75f));
        AssertColour(Colour.Blue, _test.ColourAt());
        AssertColour(Colour.Black, _test.ColourAt(0.6f));
    }

    [Theory]
    [InlineData(AntiAliasing.None, 1f, false)]
    [InlineData(AntiAliasing.Filtered, 1f, true)]
    [InlineData(AntiAliasing.Multisampled, 1f, true)]
    [InlineData(AntiAliasing.Multisampled, 0.85f, true)]
    public void A_slanted_edge_is_smoothed(AntiAliasing mode, float scale, bool isSmooth)
    {
        _test.Graphics.Quality = _test.Graphics.Quality with { AntiAliasing = mode };
        _test.Graphics.RenderScale = scale;
        Square(Colour.White, z: 1).Transform.EulerAngles = new Vector3(0, 0, 20);

        var pixels = _test.Draw().Pixels.ToArray();

        // The outline of the square is about 256 pixels long, so smoothing leaves well over 100
        // pixels between black and white.
        Assert.Equal(isSmooth, pixels.Count(pixel => pixel.R is > 40 and < 215) > 100);
        // Turning a square keeps its area. Smoothing and scaling may shift the sum of light by no
        // more than 3% from 64 * 64 full pixels.
        Assert.InRange(pixels.Sum(pixel => pixel.R / 255f), 64 * 64 * 0.97f, 64 * 64 * 1.03f);
    }

    [Fact]
    public void Print_is_left_as_sharp_as_its_texture()
    {
        _test.Graphics.Quality = _test.Graphics.Quality with { AntiAliasing = AntiAliasing.Filtered };
        // Both the ground and the square carry the alpha that marks print, so the filter has to
        // leave the slanted edge between them alone. The ground fills the picture.
        Square(Colour.Black.WithAlpha(Material.OpacityOfPrint), z: 2, size: 4);
        Square(Colour.White.WithAlpha(Material.OpacityOfPrint), z: 1).Transform.EulerAngles = new Vector3(0, 0, 20);

        Assert.DoesNotContain(_test.Draw().Pixels.ToArray(), pixel => pixel.R is > 40 and < 215);
    }

    [Theory]
    [InlineData(AntiAliasing.None)]
    [InlineData(AntiAliasing.Filtered)]
    [InlineData(AntiAliasing.Multisampled)]
    public void A_softened_picture_fills_the_screen_and_shows_nothing_of_the_sharp_one(AntiAliasing mode)
    {
        _test.Graphics.Quality = _test.Graphics.Quality with { AntiAliasing = mode };
        var square = Square(Colour.Red, z: 1, size: 4);
        // This sharp red picture is what could shine through later, if the smaller one did not
        // cover it up to the last row and column.
        _test.Draw();
        square.SharedMaterials = [Flat(Colour.Blue)];
        _test.Graphics.RenderScale = 0.6f;

        Assert.All(_test.Draw().Pixels.ToArray(), pixel => AssertColour(Colour.Blue, pixel));
    }

    [Theory]
    [InlineData(AntiAliasing.Filtered, 1f)]
    [InlineData(AntiAliasing.Filtered, 0.6f)]
    [InlineData(AntiAliasing.Multisampled, 1f)]
    public void A_see_through_material_can_read_the_depth_behind_it(AntiAliasing mode, float scale)
    {
        _test.Graphics.RenderScale = scale;
        // The probe paints the depth it reads, divided by 10, so the green square at z 4 gives
        // 0.4. Its own depth would give 0.1. Queue 3000 has it drawn after the opaque things whose
        // depth it reads.
        var probe = new Shader(
            "Probe",
            """
            #include "Blit.glsl"
            #include "Depth.glsl"
            #pragma queue 3000
            #ifdef FRAGMENT
            void main() { outColour = vec4(sceneDepth(screenUv()) / 10.0, 0.0, 0.0, 1.0); }
            #endif
            """
        );
        _test.Graphics.Quality = _test.Graphics.Quality with { AntiAliasing = mode };
        _test.Graphics.KeepsDepthTexture = true;
        Square(Colour.Green, z: 4);
        _test.Show(Primitives.Quad(), new Material(probe), Vector3.UnitZ);

        AssertColour(new Colour(0.4f, 0, 0), _test.ColourAt());
    }

    [Fact]
    public void A_square_stays_square_and_centred_when_the_screen_is_resized()
    {
        Square(Colour.Red, z: 1);
        // Draws at the old size first, so that the resize has to replace targets already in use.
        _test.Draw();

        _test.Device.Resize(400, 200);
        var picture = _test.Draw();

        // The height sets the scale, so the square is 100 pixels wide and spans columns 150 to
        // 250. Column 155 lies just inside its left edge and would miss a square that is off
        // centre.
        Assert.InRange(Enumerable.Range(0, 400).Count(x => picture.GetPixel(x, 100).R > 0.5f), 99, 101);
        Assert.InRange(Enumerable.Range(0, 200).Count(y => picture.GetPixel(155, y).R > 0.5f), 99, 101);
    }

    [Fact]
    public void The_sky_fills_what_is_empty_and_hides_nothing()
    {
        _test.Spawn(new Lighting { Sky = new Material(BuiltInShaders.Sky) });
        // Far off, the square still covers a tenth of the width, and the sky must not be drawn
        // over it.
        Square(Colour.Red, z: 250, size: 50);

        AssertColour(Colour.Red, _test.ColourAt());
        Assert.True(_test.ColourAt(y: 0.9f).B > 0.8f);
    }

    [Fact]
    public void A_shader_that_does_not_compile_is_reported_once_and_the_rest_is_drawn()
    {
        _test.Show(Primitives.Quad(), new Material(new Shader("Broken", "nonsense")), Vector3.UnitZ);
        Square(Colour.Green, z: 2);

        // The error comes out of Draw only after the rest has been drawn, so the picture read
        // next, without drawing again, already holds the green square. The ColourAt after it would
        // fail if the error were thrown a second time.
        Assert.Contains("Broken", Assert.Throws<InvalidOperationException>(_test.Draw).InnerException!.Message);
        AssertColour(Colour.Green, _test.Graphics.ReadPixels().GetPixel(64, 64));
        AssertColour(Colour.Green, _test.ColourAt());
    }

    /// <summary>
    /// Unlit, so that the colour put in can be expected in the picture unchanged.
    /// </summary>
    private static Material Flat(Colour colour) => new(BuiltInShaders.Unlit, colour);

    /// <summary>
    /// Centred in the view, a square covers size / (2 * z) of the picture's side: half of it by
    /// default at z 1, and all of it with size 4 at z 2.
    /// </summary>
    private MeshRenderer Square(Colour colour, float z, float size = 1) =>
        _test.Show(Primitives.Quad(size, size), Flat(colour), new Vector3(0, 0, z));
}
