/*
 * Checks Rope by stepping it in a TestRuntime and reading back its particles or what a renderer
 * made of them. The tests that simulate get their rope from Spawn, which pins a metre of it to a
 * hook 2 m up and lets the test alter it before it enters the scene. They then run simulated
 * seconds and compare positions with plain geometry: 2 m of height less 1 m of rope leaves the
 * free end at 1 m. The simplification job is run directly, without a scene.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Testing;
using Housecat.Toolkit.Ropes;
using Housecat.Toolkit.Ropes.Renderers;
using Housecat.Toolkit.Unused;

namespace Housecat.Toolkit.Tests.Ropes;

public sealed class RopeTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so no scene or clock carries
    /// over between them.
    /// </summary>
    private readonly TestRuntime _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_pinned_rope_comes_to_hang_straight_as_a_tube_and_allocates_nothing()
    {
        var rope = Spawn(thing => thing.ropeRenderer = thing.SceneObject.Add<RopeMeshRenderer>());
        var tube = rope.Require<TubeRenderer>();
        Assert.Equal(81, tube.Points.Count);

        _test.RunSeconds(12);

        Assert.InRange(Vector3.Distance(rope.GetPositionAt(10), new(0, 1, 0)), 0, 0.03f);
        Assert.InRange(Vector3.Distance(tube.Transform.TransformPoint(tube.Points[^1]), rope.Points[^1]), 0, 0.001f);
        Assert.False(rope.IsChanged);
        Assert.Equal(0, _test.AllocatedIn(10));
    }

    [Fact]
    public void It_lies_on_the_floor_and_stays_put_while_switched_off()
    {
        // A box 1 m high centred at 1.2 has its top at 1.7, the height from which the resting rope
        // is measured below.
        _test.Spawn(new BoxCollider { Size = new(4, 1, 4) }, new Vector3(0, 1.2f, 0));
        // The empty list takes away the pin, so once active the whole rope is free to drop onto
        // the box.
        var rope = Spawn(rope =>
            (rope.collisions, rope.ropePreProcessors) = (new() { enabled = true, stride = 1 }, [])
        );
        rope.SetActive(false);
        _test.RunSeconds(1);
        Assert.All(rope.Points, point => Assert.Equal(2, point.Y));

        rope.SetActive(true);
        _test.RunSeconds(3);
        Assert.All(rope.Points, point => Assert.Equal(1.7f + 0.075f, point.Y, 0.01f));
    }

    [Theory]
    [InlineData(RopeConnectionType.TwoWayCouplingBetweenRigidbodyAndRope)]
    [InlineData(RopeConnectionType.PullRigidbodyToRope)]
    public void A_body_hangs_from_its_end(RopeConnectionType type)
    {
        // The body starts where the free end does, at the hook plus one metre along x, so
        // autoFindRopeLocation has that end right beside it.
        var body = _test.Spawn(new Rigidbody { Mass = 0.05f, LinearDrag = 1 }, new Vector3(1, 2, 0));
        body.SceneObject.Add(new SphereCollider { Radius = 0.05f });
        Spawn(rope =>
            rope.ropePreProcessors.Add(
                rope.SceneObject.Add(
                    new RopeConnection
                    {
                        type = type,
                        autoFindRopeLocation = true,
                        rigidbodySettings = new() { body = body },
                    }
                )
            )
        );

        _test.RunSeconds(10);

        Assert.InRange(Vector3.Distance(body.Position, new(0, 1, 0)), 0, 0.25f);
    }

    [Fact]
    public void A_cut_leaves_one_piece_hanging_and_lets_the_other_fall()
    {
        var pieces = new Rope?[2];
        var rope = Spawn(thing => thing.ropeRenderer = thing.SceneObject.Add<RopeChainRenderer>());

        rope.SplitAt(4, pieces);
        _test.RunSeconds(2);

        Assert.True(rope.IsDestroyed);
        Assert.Equal(new Vector3(0, 2, 0), pieces[0]!.GetPositionAt(0));
        Assert.Equal(5 / 11f, pieces[0]!.GetCurrentLength(), 0.02f);
        Assert.Equal(pieces[0]!.measurements.segmentCount, pieces[0]!.Require<InstancedRenderer>().Instances.Count);
        // Two seconds of falling cover far more than the 2 m down to zero, so only a piece still
        // held could fail here.
        Assert.True(pieces[1]!.GetPositionAt(0).Y < 0);
    }

    [Fact]
    public void Particles_cannot_be_touched_while_they_are_simulated()
    {
        var rope = Spawn();
        // No frame runs after this call, so the read below comes while the step still has the
        // particles.
        rope.UpdateRope(default);

        Assert.Throws<ArgumentException>(() => rope.GetPositionAt(0));
    }

    [Fact]
    public void Simplifying_keeps_only_the_corners()
    {
        List<Vector3> kept = [];
        // The corner (2, 0, 0) is about 1.41 from the line between the ends and is kept. The
        // second point is then 0.01 from its line and the fourth exactly on its own, both within
        // 0.1, so they go.
        new RamerDouglasPeuckerJob(
            [new(0, 0, 0), new(1, 0.01f, 0), new(2, 0, 0), new(2, 1, 0), new(2, 2, 0)],
            kept,
            0.1f
        ).Execute();

        Assert.Equal([new(0, 0, 0), new(2, 0, 0), new Vector3(2, 2, 0)], kept);
    }

    /// <summary>A level metre of rope, pinned by its start 2 m up.</summary>
    private Rope Spawn(Action<Rope>? change = null)
    {
        var hook = _test.Spawn(new SceneObject("Hook")).Transform;
        var thing = new SceneObject("Rope");
        hook.Position = thing.Transform.Position = new(0, 2, 0);
        thing.Add<TubeRenderer>();
        var pin = thing.Add(new RopeConnection { transformSettings = new(hook) });
        var rope = thing.Add(
            new Rope
            {
                spawnPoints = [Vector3.Zero, Vector3.UnitX],
                ropePreProcessors = [pin],
                simulation = new() { energyLoss = 0.01f },
            }
        );
        // The change has to come before the thing is spawned, so that added components and
        // replaced settings are in place when the rope starts.
        change?.Invoke(rope);
        _test.Spawn(thing);
        return rope;
    }
}
