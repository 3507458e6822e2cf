/*
 * Checks path finding on a small level that the constructor builds anew for each test: a floor,
 * two pieces of wall with a gap between them, and one grid graph over the whole. Point and area
 * queries are compared at once, while paths go through Find, which makes a request and runs the
 * runtime on before it reads the callback's answer. Bounds are given as centre and size, in
 * metres.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Physics;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Navigation;

/// <summary>A floor of 8 by 8 m, split along X = 0 by a wall with a doorway from Z = 1.5 to 2.5.</summary>
public sealed class PathFinderTests : IDisposable
{
    private static readonly Vector3 West = new(-2, 0, -2);
    private static readonly Vector3 East = new(2, 0, -2);
    /// <summary>
    /// Covers Z from 1.4 to 2.6, a little past both jambs, so that blocking it leaves no gap beside
    /// the walls.
    /// </summary>
    private static readonly Bounds Doorway = new(new Vector3(0, 1, 2), new Vector3(0.4f, 1, 1.2f));

    private readonly TestRuntime _test = new();
    private readonly GridGraph _graph;
    private readonly BoxCollider[] _walls;

    public PathFinderTests()
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(8, 1, 8));
        // The first piece runs from Z = -4 to 1.5 (-1.25 ± 2.75), the second from 2.5 to 4 (3.25 ±
        // 0.75).
        _walls =
        [
            Box(new Vector3(0, 1, -1.25f), new Vector3(0.05f, 2, 5.5f)),
            Box(new Vector3(0, 1, 3.25f), new Vector3(0.05f, 2, 1.5f)),
        ];
        _graph = _test.Spawn(new GridGraph { Area = new Bounds(Vector3.Zero, new Vector3(10, 0.4f, 10)) });
    }

    private PathFinder Navigation => _test.Runtime.Navigation;

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_path_goes_through_the_doorway_and_smoothing_shortens_it_without_touching_the_wall()
    {
        var path = Find(West, East);
        // Taken before smoothing, because Apply changes the path in place.
        var rawLength = path.Length;
        _test.Spawn<PathSmoother>().Apply(path);

        Assert.True(path.ReachesEnd);
        Assert.InRange(Vector3.Distance(West, path.Points[0]) + Vector3.Distance(East, path.Points[^1]), 0f, 0.01f);
        // A path touching the jamb at Z = 1.5 would measure 2 * sqrt(2² + 3.5²) = 8.06 m, so the
        // lower bound demands some distance from that corner.
        Assert.InRange(path.Length, 8.4f, rawLength - 0.1f);
        Assert.All(
            path.Points,
            point => Assert.All(_walls, wall => Assert.True(wall.Bounds.DistanceSquared(point) > 0.2f * 0.2f))
        );
        // The lower bound rules out doubled points, the upper one long gaps between neighbours.
        Assert.All(
            path.Points.Zip(path.Points.Skip(1)),
            step => Assert.InRange(Vector3.Distance(step.First, step.Second), 0.001f, 0.251f)
        );
    }

    [Fact]
    public void The_nearest_point_is_the_point_itself_in_the_open_and_a_safe_one_keeps_further_off_the_wall()
    {
        var open = new Vector3(-2.03f, 0, 1.27f);
        var inWall = new Vector3(-0.02f, 0, -2);

        // Asked from 1 m up, the answer must still lie on the floor, as the distance includes Y.
        Assert.InRange(Vector3.Distance(open, Navigation.NearestPoint(open.WithY(1))), 0f, 0.002f);
        Assert.InRange(Navigation.NearestPoint(inWall).X, -0.35f, -0.25f);
        Assert.InRange(Navigation.NearestSafePoint(inWall).X, -0.6f, -0.39f);
        // The floor ends at X = 4, and the answer stays 0.15 to 0.3 m inside that edge.
        Assert.InRange(Navigation.NearestPoint(new Vector3(50, 0, 0)).X, 3.7f, 3.85f);
        Assert.Equal(0.09f, _graph.WalkableArea(new Bounds(open, new Vector3(0.3f))), tolerance: 0.001f);
        Assert.Equal(0f, _graph.WalkableArea(new Bounds(inWall, new Vector3(0.3f))));
    }

    [Fact]
    public void Tables_and_trays_block_but_rugs_lamps_overhead_triggers_and_loose_props_do_not()
    {
        _graph.StepHeight = 0.05f;
        // Boxes are 0.04 m thick: the rug's top at 0.04 is under the step height of 0.05, while
        // the tray's at 0.07 is over it.
        var spots = new Vector3[]
        {
            new(-3, 0.75f, -3),
            new(-3, 0.02f, -1),
            new(-3, 2f, 1),
            new(-3, 0.5f, 3),
            new(3, 0.5f, 3),
            new(3, 0.05f, -3),
        };
        var boxes = spots.Select(spot => Box(spot, new Vector3(0.6f, 0.04f, 0.6f))).ToArray();
        boxes[3].IsTrigger = true;
        boxes[4].SceneObject.Add<Rigidbody>();

        // True means that the spot can be walked on: its nearest point is itself, height aside.
        Assert.Equal(
            [false, true, true, true, true, false],
            spots.Select(spot => Vector2.Distance(Navigation.NearestPoint(spot).XZ, spot.XZ) < 0.01f)
        );
    }

    [Fact]
    public void Blocking_the_doorway_cuts_the_path_short_until_the_graphs_are_reloaded()
    {
        var updates = 0;
        Navigation.GraphsUpdated += () => updates++;

        Navigation.SetWalkable(Doorway, false);
        var blocked = Find(West, East);
        Navigation.ReloadCachedGraphs();
        // Lies away from the route and follows the reload with no frame run in between. Together
        // with the first block that makes three changes, for which two updates are expected.
        Navigation.SetWalkable(new Bounds(new Vector3(3, 0, 3), Vector3.One), false);

        Assert.False(blocked.ReachesEnd);
        Assert.InRange(blocked.Points[^1].X, -0.35f, -0.25f);
        Assert.True(Find(West, East).ReachesEnd);
        Assert.Equal(2, updates);
    }

    [Fact]
    public void A_walker_on_a_small_graph_stays_on_it_and_with_no_graph_the_request_is_still_answered()
    {
        var kennel = _test.Spawn(new GridGraph { Area = new Bounds(West, new Vector3(2, 0.4f, 2)) });

        // The small graph ends at Z = -1, so the walk towards Z = 3 has to stop just short of
        // that.
        Assert.InRange(Find(West, new Vector3(-2, 0, 3), kennel).Points[^1].Z, -1.3f, -1f);
        Assert.Same(_graph, Find(West, East).Graph);

        _graph.Enabled = kennel.Enabled = false;
        Assert.Empty(Find(West, East).Points);
    }

    [Fact]
    public void Asking_in_every_frame_allocates_nothing()
    {
        var smoother = _test.Spawn<PathSmoother>();
        var answers = 0;
        // Declared before it is assigned because the lambda passes itself on. Using one delegate
        // throughout keeps the test from allocating a new one per request.
        Action<GridPath> askAgain = null!;
        askAgain = path =>
        {
            answers++;
            smoother.Apply(path);
            Navigation.Recycle(path);
            Navigation.RequestPath(West, East, askAgain);
        };
        Navigation.RequestPath(West, East, askAgain);

        Assert.Equal(0, _test.AllocatedIn(30));
        // Without this count the test would also pass if the chain of requests broke off, since
        // nothing would be allocated then either.
        Assert.Equal(60, answers);
    }

    private BoxCollider Box(Vector3 centre, Vector3 size) => _test.Spawn(new BoxCollider { Size = size }, at: centre);

    private GridPath Find(Vector3 start, Vector3 end, GridGraph? graph = null)
    {
        GridPath? answer = null;
        // The request must still be open on return; its answer comes while frames run.
        Assert.False(Navigation.RequestPath(start, end, path => answer = path, graph).IsDone);
        _test.RunFrames();
        Assert.True(answer?.IsDone);
        return answer!;
    }
}
