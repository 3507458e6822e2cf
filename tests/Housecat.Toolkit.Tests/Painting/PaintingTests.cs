/*
 * Tests painting on surfaces in the world and measuring how much of a target has been painted. The
 * constructor registers the painting feature with the first renderer before it spawns the painter.
 * Wall creates a paintable quad, Stroke draws at positions along X and runs frames after each, and
 * RedAt reads the painted texture back. Progress comes from comparers that deliver their result
 * some frames after they are asked, so tests run frames before they read it.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Testing;
using Housecat.Toolkit.Painting;
using Housecat.Toolkit.Painting.Comparing;

namespace Housecat.Toolkit.Tests.Painting;

public sealed class PaintingTests : IDisposable
{
    private const int Size = 64;

    private readonly TestRuntime _test = new();
    private readonly SimpleWorldspacePainter _painter;

    public PaintingTests()
    {
        _test.Spawn<Camera>();
        var feature = new TexturePainterRenderFeature();
        _test.Runtime.Graphics.Renderers[0].Features.Add(feature);
        feature.Initialize();
        _painter = _test.Spawn(new SimpleWorldspacePainter { color = Colour.White, brushSize = 0.03f });
        _test.RunFrames();
    }

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// The brush radius is 0.03, so the midpoint of a 0.09 step, 0.045 from both dabs, is painted
    /// only if the two are joined. At 0.2 they stay separate, and the point at -0.1 shows that
    /// paint does not spread elsewhere.
    /// </summary>
    [Theory]
    [InlineData(0.09f, 1)]
    [InlineData(0.2f, 0)]
    public void Steps_are_joined_unless_they_are_too_far_apart(float step, float between)
    {
        var wall = Wall();

        Stroke(wall, 0, step);

        Assert.Equal([1, between, 1, 0], new[] { 0, step / 2, step, -0.1f }.Select(x => RedAt(wall, x)));
    }

    [Fact]
    public void A_stroke_ends_by_itself_and_the_next_is_not_joined_to_it()
    {
        var wall = Wall();
        Stroke(wall, 0);
        Assert.True(Painter.IsPainting(_painter, wall));

        // No explicit call ends the stroke. Frames without a draw are enough.
        _test.RunFrames(2);
        Assert.False(Painter.IsPainting(_painter, wall));
        Stroke(wall, 0.095f);
        // The point at 0.047 lies outside both dabs, so red there would mean that the new stroke
        // was joined to the old one.
        Assert.Equal(0, RedAt(wall, 0.047f));
    }

    [Fact]
    public void Paint_keeps_to_its_category_and_its_window_of_values()
    {
        var (hair, dark) = (Wall(), Wall());
        hair.Category = SimplePaintableCategory.Hair;
        Stroke(hair, 0);
        // Set after the stroke on the hair wall, so that wall is refused for its category alone.
        // The second wall is black and its red of 0 is not above 0.5.
        _painter.PaintAtGreaterThan = 0.5f;
        Stroke(dark, 0);

        Assert.Equal((0, 0), (RedAt(hair, 0), RedAt(dark, 0)));
    }

    [Fact]
    public void Progress_is_the_painted_share_of_the_target_and_painting_allocates_nothing()
    {
        var wall = Wall(PaintingUtils.Coverage(Primitives.Quad(), Size, point => point.X > 0));
        (_painter.brushSize, _painter.brushHardness) = (0.2f, 1);

        // The array holds ten zeros, so the brush lands ten times on the same spot and covers no
        // more than one disc.
        Stroke(wall, new float[10]);
        // The target is the right half of the quad, with an area of 0.5. The disc is centred on
        // its edge, so half of it counts, and (π × 0.2² / 2) / 0.5 = π × 0.2².
        Assert.Equal(MathF.PI * 0.2f * 0.2f, wall.Progress, 0.01f);

        Assert.InRange(Allocation.Of(() => Stroke(wall, 0, 0, 0, 0, 0, 0)), 0, 64);
    }

    /// <summary>
    /// The limit lies between 10 and 11 on both sides. A target of 10 has nothing marked, so even
    /// full paint scores 0. A target of 11 is marked, but paint of 10 is still too faint to match
    /// it.
    /// </summary>
    [Theory]
    [InlineData(10, 255, 0)]
    [InlineData(11, 10, 0)]
    [InlineData(11, 11, 1)]
    public void A_single_channel_is_compared_with_the_paints_red(byte marked, byte red, float expected)
    {
        var target = new ImageTexture(4, 4, TextureFormat.R8);
        target.Bytes.Fill(marked);
        var paint = PaintingUtils.NewPaintTexture(4, new Colour(red / 255f, 0, 0, 0));
        using var comparer = new DefaultTextureComparer(
            target,
            paint,
            ComparableChannel.SingleChannel,
            ComparableChannel.SingleChannel,
            1
        );

        comparer.Update();
        // A second request while the first is pending must not break anything, and the similarity
        // stays 0 until frames have run and Update is called again.
        comparer.Update();
        Assert.Equal(0, comparer.Similarity);
        _test.RunFrames(2);
        comparer.Update();
        Assert.Equal(expected, comparer.Similarity);
    }

    [Fact]
    public void A_target_with_mip_maps_is_refused() =>
        Assert.Throws<ArgumentException>(() =>
            new CharacterTextureComparer(new(4, 4) { HasMipMaps = true }, new(4, 4), ComparableChannel.R, 1)
        );

    [Fact]
    public void A_container_sums_the_categories_that_it_tracks()
    {
        var owner = new SceneObject("Character");
        foreach (var red in new[] { 0.4f, 0.2f })
        {
            var part = new SceneObject("Part", owner);
            part.Add(new MeshRenderer(Primitives.Quad(), new Material(BuiltInShaders.Toon)));
            part.Add(
                new WorldspacePaintable
                {
                    Category = PaintableCategory.Hair,
                    createTextureOnAwake = true,
                    _resolution = 4,
                    _defaultColor = new(red, 0, 0, 0),
                }
            );
        }
        // The container is given no list, so it has to find the paintables on the child objects
        // itself.
        var container = owner.Add<PaintableContainer>();
        _test.Spawn(owner);
        _test.RunFrames(3);
        // Ending a draw before the category is tracked must leave its progress at 0.
        container.Paintables.ForEach(paintable => paintable.OnEndDraw(_painter));
        _test.RunFrames();
        Assert.Equal(0, container.GetPaintableProgress(PaintableCategory.Hair));

        container.StartPaintProgress(PaintableCategory.Hair);
        _test.RunFrames();
        // The parts contribute 0.6 and 0.8, what reds of 0.4 and 0.2 lack of 1. The result is
        // their sum, not an average, so it can exceed 1.
        Assert.Equal(1.4f, container.GetPaintableProgress(PaintableCategory.Hair), 0.01f);
    }

    /// <summary>
    /// Maps X from -0.5 to 0.5 onto the texture's columns and reads the middle row, where Stroke
    /// paints. An X of 0 gives column 32.
    /// </summary>
    private static float RedAt(BasePaintable wall, float x) =>
        wall.PaintTexture.GetPixel((int)((x + 0.5f) * Size), Size / 2).R;

    /// <summary>A metre square, 2 m along Z.</summary>
    private SimpleWorldspacePaintable Wall(ImageTexture? target = null)
    {
        var thing = new SceneObject("Wall");
        thing.Transform.Position = new(0, 0, 2);
        thing.Add(new MeshRenderer(Primitives.Quad(), new Material(BuiltInShaders.Toon)));
        // The fields are set before the object is spawned, because the texture is prepared from
        // them after that.
        var wall = thing.Add(
            new SimpleWorldspacePaintable
            {
                _resolution = Size,
                _defaultColor = Colour.Black,
                _compareTexture = target,
                _continuousTracker = true,
                _isTextureReadable = true,
            }
        );
        thing.Add(new PaintableContainer { _paintables = [wall] });
        _test.Spawn(thing);
        return wall;
    }

    /// <summary>
    /// Draws at each place on the wall's plane at Z = 2 and runs frames in between, so that
    /// consecutive places count as steps of one stroke.
    /// </summary>
    private void Stroke(BasePaintable wall, params ReadOnlySpan<float> places)
    {
        foreach (var x in places)
        {
            _painter.Draw(wall.SceneObject, new Vector3(x, 0, 2));
            _test.RunFrames();
        }
    }
}
