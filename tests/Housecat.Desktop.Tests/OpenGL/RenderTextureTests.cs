/*
 * Exercises drawing into textures: copies, blits and readbacks, a brush that paints in texture
 * space, and views of the scene that do not go to the screen. Tests give their orders through
 * Graphics.Commands, which work on the target set last or on the textures they name, and then read
 * the pixels back. Only the test with a filmed scene adds cameras; the others need none.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using static Housecat.Desktop.Tests.DrawnRuntime;

namespace Housecat.Desktop.Tests.OpenGL;

public sealed class RenderTextureTests : IDisposable
{
    private readonly DrawnRuntime _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_picture_comes_back_as_it_was_after_a_copy_and_two_inverting_blits()
    {
        var invert = new Material(
            new Shader(
                "Invert",
                """
                #include "Blit.glsl"
                #ifdef FRAGMENT
                void main() { outColour = 1.0 - texture(_BaseMap, uv); }
                #endif
                """
            )
        );
        // The colours differ along both axes, so a flipped row or column would show in the bytes.
        var picture = ImageTexture.Generate(5, 3, uv => new Colour(uv.X, uv.Y, 0.2f, uv.X));
        var (first, second) = (new RenderTexture(5, 3), new RenderTexture(5, 3));
        var commands = _test.Graphics.Commands;
        ImageTexture? returned = null;

        commands.Copy(picture, first);
        commands.Blit(first, second, invert);
        commands.Blit(second, first, invert);
        // The readback is asked for before the texture is cleared, so it must bring the picture
        // from before, although it arrives only after Readback.Frames frames.
        _test.Graphics.RequestReadback(first, image => returned = image);
        commands.Clear(first, Colour.Red);
        _test.RunFrames(Readback.Frames);

        Assert.Equal(picture.Bytes, returned!.Bytes);
        // Blue is 0.2, or 51 of 255, and the second texture holds it inverted: 255 - 51 = 204.
        Assert.Equal(204, _test.Graphics.ReadPixels(second).Pixels[0].B);
        Assert.Equal(Colour.Red, _test.Graphics.ReadPixels(first).GetPixel(4, 2));
    }

    [Fact]
    public void A_brush_paints_a_mesh_in_texture_space_where_it_touches_it_in_the_world()
    {
        var brush = new Material(
            new Shader(
                "Brush",
                """
                #include "Common.glsl"
                #pragma default _Cull Off
                uniform vec4 _Dabs[4];
                VARYING vec3 world;
                #ifdef VERTEX
                void main() { world = toWorld(inPosition); gl_Position = textureSpace(inUv0.xy); }
                #else
                void main() { if (distance(world, _Dabs[1].xyz) > _Dabs[1].w) discard; outColour = vec4(1, 0, 0, 1); }
                #endif
                """
            )
        );
        // The dab is second in the array, so the shader has to receive more than the first
        // element. It has a radius of 0.2 around a point a quarter right of and above the wall's
        // middle, which is (0.75, 0.75) in the texture.
        brush.SetVectors("_Dabs", [default, new Vector4(10.25f, 0.25f, 0, 0.2f)]);
        var wall = _test.Show(Primitives.Quad(), new Material(BuiltInShaders.Toon), new Vector3(10, 0, 0));
        var paint = new RenderTexture(16, 16);

        _test.Graphics.Commands.SetTarget(paint);
        _test.Graphics.Commands.DrawRenderer(wall, brush);

        var painted = _test.Graphics.ReadPixels(paint);
        // Pixel (12, 12) lies about 0.04 from the middle of the dab. The other two are mirrored to
        // it on one axis each and would be red if the texture were upside down or reversed.
        Assert.Equal(
            [Colour.Red, Colour.Clear, Colour.Clear],
            [painted.GetPixel(12, 12), painted.GetPixel(12, 4), painted.GetPixel(4, 12)]
        );
    }

    [Fact]
    public void A_side_view_and_a_second_camera_draw_into_textures_that_the_scene_can_show()
    {
        var (filmed, photo) = (
            new RenderTexture(16, 16) { HasDepth = true },
            new RenderTexture(16, 16) { HasDepth = true }
        );
        _test.AddCamera();
        // The filmed square stands 50 units aside, where the main camera cannot see it. Green in
        // the middle can therefore come only through the texture, which must be drawn before the
        // picture that shows it.
        _test.Spawn(new Camera { Target = filmed }, new Vector3(50, 0, 0));
        _test.Show(Primitives.Quad(), new Material(BuiltInShaders.Unlit, Colour.Green), new Vector3(50, 0, 1));
        _test.Show(Primitives.Quad(), new Material(BuiltInShaders.Unlit) { Texture = filmed }, Vector3.UnitZ);
        AssertColour(Colour.Green, _test.ColourAt());

        _test.Graphics.Commands.SetTarget(photo);
        // This view starts at the origin and sees the square that carries the film, not the filmed
        // one.
        _test.Graphics.Commands.DrawScene(
            CameraView.Perspective(default, Quaternion.Identity, 60, 1, 0.1f, 10),
            LayerMask.All
        );
        AssertColour(Colour.Green, _test.Graphics.ReadPixels(photo).GetPixel(8, 8));
    }

    [Fact]
    public void A_side_view_leaves_out_the_rooms_that_it_cannot_see_into()
    {
        var photo = new RenderTexture(16, 16) { HasDepth = true };
        var rooms = _test.Spawn<Occlusion>();
        // The rooms reach from -2 to 2 and from 2.2 to 6.2 in depth, and no opening is declared
        // between them. The view starts in the first, and the square at z 3 is in the second.
        rooms.AddRoom(new Bounds(default, new(4)));
        rooms.AddRoom(new Bounds(new(0, 0, 4.2f), new(4)));
        _test.Show(Primitives.Quad(), new Material(BuiltInShaders.Unlit, Colour.Green), new Vector3(0, 0, 3));

        _test.Graphics.Commands.SetTarget(photo);
        _test.Graphics.Commands.Clear(Colour.Red);
        _test.Graphics.Commands.DrawScene(
            CameraView.Perspective(default, Quaternion.Identity, 60, 1, 0.1f, 10),
            LayerMask.All
        );

        // The square is in front of the view and within its range of 10, so the red of the
        // clearing remains only because the room was left out.
        AssertColour(Colour.Red, _test.Graphics.ReadPixels(photo).GetPixel(8, 8));
    }
}
