/*
 * Tests instanced grass from the surface mesh to the instance buffers handed to the renderer. The
 * constructor adds the feature to the first renderer, puts a camera above a small lawn and runs
 * 0.2 seconds so that blades exist before a test starts. Cut changes the surface colours by
 * running the cutter job directly on the arrays, and Blades reads back where the instances stand.
 * A cut reaches the blades after UpdateColors and a further run of frames.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Testing;
using Housecat.Toolkit.Grass;

namespace Housecat.Toolkit.Tests.Grass;

public sealed class GrassTests : IDisposable
{
    /// <summary>
    /// Keeping the lawn away from the origin makes a mix-up of local and world positions visible.
    /// </summary>
    private static readonly Vector3 Middle = new(100, 0, 0);

    private readonly TestRuntime _test = new(new() { GraphicsDevice = new RecordingDevice() });
    private readonly InstancerRendererFeature _feature = new() { _layer = LayerMask.All };
    private readonly Camera _camera;

    public GrassTests()
    {
        _test.Runtime.Graphics.Renderers[0].Features.Add(_feature);
        _feature.Initialize();
        // The slight shift along Z keeps the view direction from being exactly parallel to the up
        // axis, which would leave LookAt without a defined roll.
        _camera = _test.Spawn(new Camera { FieldOfView = 90 }, Middle + new Vector3(0, 3, -0.1f));
        _camera.Transform.LookAt(Middle);

        Material[] materials = [new(BuiltInShaders.Toon)];
        _test.Spawn(
            new MeshInstancer
            {
                _surface = Ground(),
                _instances = [new(null, materials, 1), new(Primitives.Quad(0.02f, 0.1f), materials, 4)],
            },
            Middle
        );
        _test.RunSeconds(0.2f);
    }

    private InstancingSurface Surface => _feature.GetSurface(0)!;

    private Vector3[] Blades =>
        [
            .. Assert
                .Single(Surface.Instances)
                .InstanceBuffer.Instances.ToArray()
                .Select(blade => blade.Matrix.Translation),
        ];

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_lawn_away_from_the_origin_is_cut_where_the_cutter_is()
    {
        Assert.Equal(4 * InstancerRendererFeature.THREAD_COUNT, Blades.Length);

        Assert.Equal([1, Surface.VertexCount], Cut(new Vector2(1, 1)));
        // Repeating the same cut reports 0 in the first slot, where the first cut reported 1.
        Assert.Equal(0, Cut(new Vector2(1, 1))[0]);
        Surface.UpdateColors();
        _test.RunFrames();

        // With both radii at 1, the nearest blade left should stand close to one metre from the
        // centre. The range allows for vertices 0.2 apart.
        Assert.InRange(Blades.Min(blade => Vector3.Distance(blade, Middle)), 0.85f, 1.1f);
    }

    [Fact]
    public void With_two_radii_the_grass_stays_whole_inside_the_first_and_falls_towards_the_second()
    {
        Cut(new Vector2(0.5f, 1));

        // Samples the X of the colour at three vertices: 0.4 lies inside the first radius, 0.8
        // between the two and 1.2 beyond the second. The distances are multiples of the 0.2 grid
        // spacing, so matching vertices exist, and a miss would give index -1 and throw.
        Assert.Equal(
            [1, 0.4f, 1],
            new[] { 0.4f, 0.8f, 1.2f }.Select(x =>
                MathF.Round(
                    Surface
                        .ColorsArray[
                            Array.FindIndex(
                                Surface.PositionsArray,
                                at => Vector3.Distance(at, Middle + Vector3.UnitX * x) < 0.01f
                            )
                        ]
                        .X,
                    3
                )
            )
        );
    }

    [Fact]
    public void Grass_thins_with_distance_is_culled_out_of_view_and_allocates_nothing()
    {
        // Counted before the camera moves, as the full number to compare with.
        var all = Blades.Length;

        // The queue of a busy thread pool grows now and then, so the quietest stretch counts.
        Assert.Equal(0, AllocatedWithoutRecording());

        _camera.Transform.Position = Middle + Vector3.UnitY * 13;
        _test.RunFrames();
        Assert.InRange(Blades.Length, all / 4, all * 3 / 4);

        // From 13 metres up, a level view with a 90 degree field has the small lawn far below its
        // lower edge.
        _camera.Transform.Rotation = Quaternion.Identity;
        _test.RunFrames();
        Assert.Empty(Blades);
    }

    /// <summary>
    /// Builds a flat grid of 21 × 21 vertices spaced 0.2 apart, which spans -2 to 2 on both axes. A
    /// quad is added once its last corner exists, so the first row and first column add none.
    /// </summary>
    private static Mesh Ground()
    {
        const int Side = 21;
        var builder = new MeshBuilder();
        for (var i = 0; i < Side * Side; i++)
        {
            builder.AddVertex(new Vector3(i % Side - 10, 0, i / Side - 10) * 0.2f, Vector3.Up);
            if (i % Side > 0 && i >= Side)
                builder.AddQuad(i - Side - 1, i - 1, i, i - Side);
        }
        return builder.ToMesh();
    }

    private long AllocatedWithoutRecording()
    {
        ((RecordingDevice)_test.Runtime.Graphics.Device).Draws.Capacity = 5000;
        // The capacity is reserved beforehand so that growth of the recorded draw list is not
        // counted as an allocation of the grass.
        return _test.AllocatedIn(4);
    }

    /// <summary>
    /// Runs the job synchronously on the calling thread and returns the two numbers it writes. The
    /// job takes the outer radius squared as well as both radii.
    /// </summary>
    private float[] Cut(Vector2 radii)
    {
        var result = new float[2];
        new GrassCutterJob(
            result,
            Surface.PositionsArray,
            Surface.ColorsArray,
            Middle,
            0.4f,
            radii.Y * radii.Y,
            radii
        ).Execute();
        return result;
    }
}
