/*
 * Draws small scenes with the toon shader and reads pixels back to check its keywords, highlight,
 * dissolve, extension hooks, fog and shadows. xUnit creates the class for each case, so the
 * runtime and the grey material start fresh every time. Most tests take a reading first, change
 * one thing and compare the next reading with it, so whatever else affects the picture has to be
 * set before the first reading.
 */
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using static Housecat.Desktop.Tests.DrawnRuntime;

namespace Housecat.Desktop.Tests.OpenGL;

public sealed class ToonTests : IDisposable
{
    private readonly DrawnRuntime _test = new();
    private readonly Material _toon = new(BuiltInShaders.Toon, Colour.Grey);

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData("CV_USE_NORMALMAP")]
    [InlineData("CV_USE_SPECULAR")]
    [InlineData("CV_USE_FRESNEL")]
    [InlineData("CV_USE_LIGHT_RAMP")]
    [InlineData("CV_USE_HIGHT_GRADIENT")]
    [InlineData("CV_USE_CAMERA_DISTANCE_GRADIENT")]
    [InlineData("CV_USE_FADE")]
    [InlineData("CV_USE_DISSOLVE")]
    [InlineData("_ALPHATEST_ON")]
    [InlineData("_ALPHAPREMULTIPLY_ON")]
    public void Each_keyword_changes_the_picture(string keyword)
    {
        // These values are set before the plain picture, so that only the keyword differs between
        // the two. They are far from neutral, because a flat normal map or a fade to the same
        // colour could leave a working keyword without visible effect.
        _toon.Colour = Colour.Grey.WithAlpha(0.4f);
        _toon.SetTexture("_BumpMap", ImageTexture.Solid(new Colour(0.9f, 0.5f, 0.8f)));
        _toon.SetTexture("_DissolveMap", ImageTexture.Black);
        _toon.SetFloat("_DissolveAmount", 0.5f);
        _toon.SetColour("_FadeColor", Colour.Red);
        _toon.SetColour("_HightGradientColor", Colour.Red);
        _test.AddCamera();
        _test.Show(Primitives.Sphere(), _toon, Vector3.UnitZ);
        var plain = _test.Draw();

        _toon.EnableKeyword(keyword);

        Assert.NotEqual(plain.Bytes.ToArray(), _test.Draw().Bytes.ToArray());
    }

    [Theory]
    [InlineData(0.4f, false, 0.2f, 1)]
    [InlineData(0.87f, false, 0, 0.05f)]
    [InlineData(0.4f, true, 0, 0)]
    public void A_highlight_shows_on_what_is_dark_and_round_and_burns_out_nothing_pale_or_flat(
        float grey,
        bool isFlat,
        float least,
        float most
    )
    {
        _toon.Colour = new Colour(grey, grey, grey);
        // A black key light and equal white ambient from above and below shade the sphere evenly,
        // so the rise in red measured below comes from the highlight.
        _test.Spawn(
            new Lighting
            {
                Direction = Vector3.UnitZ,
                KeyColour = Colour.Black,
                AmbientAbove = Colour.White,
                AmbientBelow = Colour.White,
            }
        );
        _test.AddCamera();
        _test.Show(isFlat ? Primitives.Quad() : Primitives.Sphere(), _toon, Vector3.UnitZ);
        var plain = _test.ColourAt().R;

        _toon.EnableKeyword("CV_USE_SPECULAR");

        // The rise must be 0.2 to 1 on a dark sphere and at most 0.05 on a pale one, and exactly 0
        // on a flat quad.
        Assert.InRange(_test.ColourAt().R - plain, least, most);
    }

    [Fact]
    public void A_dissolve_goes_from_whole_to_nothing()
    {
        _toon.EnableKeyword("CV_USE_DISSOLVE");
        _toon.EnableKeyword("CV_USE_DISSOLVE_TRIPLANNAR");
        // Red climbs evenly from 0 to 1 across the map, so an amount of 0.5 should remove half of
        // the surface.
        _toon.SetTexture("_DissolveMap", ImageTexture.Generate(64, 1, uv => new Colour(uv.X, 0, 0)));
        _test.AddCamera();
        // The quad stands close enough to fill the view. Otherwise the share of bright pixels at
        // amount 0 could not come within 0.03 of 1.
        _test.Show(Primitives.Quad(), _toon, Vector3.UnitZ / 2);

        foreach (var amount in new[] { 0, 0.5f, 1 })
        {
            _toon.SetFloat("_DissolveAmount", amount);
            // Averaging 1 for a visible pixel and 0 for a missing one gives the share still drawn:
            // 1, 0.5 and 0 for the three amounts.
            Assert.Equal(1 - amount, _test.Draw().Pixels.ToArray().Average(pixel => pixel.R > 50 ? 1f : 0), 0.03f);
        }
    }

    [Fact]
    public void A_shader_built_on_it_changes_the_surface_and_fog_covers_that()
    {
        // The defines precede the include so that the toon source sees them when it is compiled.
        var glowing = new Shader(
            "Glowing",
            """
            #define CUSTOM_SURFACE
            #define CUSTOM_VERTEX
            #include "Toon.glsl"
            #ifdef VERTEX
            void customVertex(inout vec3 position, inout vec3 normal) { position.x += 1.0; }
            #else
            void customSurface(inout Surface surface) { surface.colour.rgb *= 0.0; surface.emission.r = 1.0; }
            #endif
            """
        );
        _test.AddCamera();
        // The quad is placed at x = -1 and the vertex hook adds 1, so the centre pixel shows it
        // only if the hook ran.
        _test.Show(Primitives.Quad(), new Material(glowing), new Vector3(-1, 0, 2));
        AssertColour(Colour.Red, _test.ColourAt());

        _test.Spawn(
            new Lighting
            {
                FogColour = Colour.Blue,
                FogStart = 0,
                FogEnd = 4,
                FogAmount = 1,
            }
        );
        // At depth 2, fog from 0 to 4 is half thick, so red emission and blue fog mix to (0.5, 0,
        // 0.5).
        AssertColour(new Colour(0.5f, 0, 0.5f), _test.ColourAt());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_soft_shadow_follows_a_thing_and_leaves_no_trace(bool floorCasts)
    {
        // The light moves one unit along Z for each unit it falls. The ball at (0, 0.5, -0.5)
        // therefore shades the origin, at the picture's centre, without covering it from the
        // camera above.
        var lighting = _test.Spawn(new Lighting { Direction = new Vector3(0, -1, 1) });
        var camera = _test.AddCamera(Vector3.UnitY);
        camera.Transform.EulerAngles = new Vector3(90, 0, 0);
        _test.Show(Primitives.Box(new Vector3(9, 0.2f, 9)), _toon, new Vector3(0, -0.1f, 0)).CastsShadows = floorCasts;
        var lit = _test.ColourAt().R;
        var ball = _test.Show(Primitives.Sphere(0.15f), _toon, new Vector3(0, 0.5f, -0.5f));
        Assert.True(IsShaded(0.5f));
        var picture = _test.Draw();
        // A hard edge would give about two levels of red along this row, so more than four prove a
        // gradual one.
        Assert.True(Enumerable.Range(64, 20).Select(x => picture.GetPixel(x, 64).R).Distinct().Count() > 4);

        _test.RunFrames(50);
        Assert.True(IsShaded(0.5f));
        // Half a unit along X is a quarter of the picture here, which moves the shadow from 0.5 to
        // 0.75.
        ball.Transform.Position += new Vector3(0.5f, 0, 0);
        _test.RunFrames();
        Assert.Equal((false, true), (IsShaded(0.5f), IsShaded(0.75f)));

        // Going away and coming back must neither lose the shadow nor bring back the one at the
        // old place.
        camera.Transform.Position += new Vector3(3, 0, 0);
        _test.RunFrames();
        camera.Transform.Position -= new Vector3(3, 0, 0);
        Assert.Equal((false, true), (IsShaded(0.5f), IsShaded(0.75f)));

        // From (0, 2, -2) the light again reaches the origin, now from above the ceiling height of
        // 1.5 set next. That ceiling must cut the ball's shadow off, and removing it must restore
        // the shadow.
        ball.Transform.Position = new Vector3(0, 2, -2);
        _test.RunFrames();
        Assert.True(IsShaded(0.5f));
        lighting.Ceilings = [1.5f];
        Assert.False(IsShaded(0.5f));
        lighting.Ceilings = [];
        Assert.True(IsShaded(0.5f));
        ball.SceneObject.DestroyNow();
        Assert.False(IsShaded(0.5f));

        bool IsShaded(float x)
        {
            // It may come a picture late.
            _test.RunFrames();
            return _test.ColourAt(x).R < lit * 0.92f;
        }
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void The_shadow_of_what_is_left_behind_does_not_lie_ahead(int way)
    {
        _test.Spawn(new Lighting { Direction = -Vector3.UnitY });
        var camera = _test.AddCamera(Vector3.UnitY);
        camera.Transform.EulerAngles = new Vector3(90, 0, 0);
        // The floor is 40 wide, so it still fills the view at the end of the walk, and it casts
        // nothing that could darken the reading.
        _test.Show(Primitives.Box(new Vector3(40, 0.2f, 9)), _toon, new Vector3(0, -0.1f, 0)).CastsShadows = false;
        // At the very edge of what the map holds.
        _test.Show(Primitives.Box(new Vector3(0.4f, 0.4f, 9)), _toon, new Vector3(-8.7f * way, 1, 0));
        var lit = _test.ColourAt().R;

        // The camera walks away from the block in 40 steps, from 0 to 9.75. The true shadow stays
        // near 8.7 on the other side, so a dark pixel in the row means a shadow in the wrong
        // place.
        for (var walked = 0f; walked < 10; walked += 0.25f)
        {
            camera.Transform.Position = new Vector3(walked * way, 1, 0);
            _test.RunFrames();
            var picture = _test.Draw();
            Assert.All(Enumerable.Range(0, picture.Width), x => Assert.True(picture.GetPixel(x, 64).R > lit * 0.95f));
        }
    }
}
