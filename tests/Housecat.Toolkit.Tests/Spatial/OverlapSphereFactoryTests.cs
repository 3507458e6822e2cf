/*
 * Checks that sphere overlaps scheduled in a physics step can be read in the frame callback, with
 * each caller getting its own result. Two Detector behaviours, ten units apart, query different
 * numbers of colliders through the shared OverlapSphereFactory.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Testing;
using Housecat.Toolkit.Spatial;

namespace Housecat.Toolkit.Tests.Spatial;

public sealed class OverlapSphereFactoryTests
{
    [Fact]
    public void Queries_of_the_physics_step_are_answered_in_the_same_frame_each_in_its_own_slot()
    {
        using var test = new TestRuntime();
        // Seven colliders sit at the origin and two at x = 10. The crowded detector is still
        // expected to report 5, as a query hands back no more than that.
        for (var i = 0; i < 9; i++)
            test.Spawn(new SphereCollider { Radius = 0.1f }, at: Vector3.Right * (i < 7 ? 0f : 10f));
        var crowded = test.Spawn(new Detector());
        var sparse = test.Spawn(new Detector(), at: Vector3.Right * 10f);
        test.RunFrames(2);
        Assert.Equal((5, 2), (crowded.HitCount, sparse.HitCount));

        crowded.Transform.Position = Vector3.Up * 10f;
        test.RunFrames();
        Assert.Equal((0, 2), (crowded.HitCount, sparse.HitCount));

        test.Runtime.Time.TimeScale = 0f;
        test.RunFrames();
        Assert.Equal(2, sparse.HitCount);
    }

    private sealed class Detector : Behaviour
    {
        private int _index;

        public int HitCount { get; private set; }

        /// <summary>
        /// The returned index is the only link to the result, so it is kept for OnFrame.
        /// </summary>
        protected override void OnPhysicsStep() =>
            _index = OverlapSphereFactory.Instance.ScheduleOverlap(Transform.Position, 1f, LayerMask.All);

        /// <summary>
        /// Hits fill the slot from the front, so counting stops at the first null.
        /// </summary>
        protected override void OnFrame() =>
            HitCount = OverlapSphereFactory
                .Instance.GetHits(_index)
                .ToArray()
                .TakeWhile(hit => hit is not null)
                .Count();
    }
}
