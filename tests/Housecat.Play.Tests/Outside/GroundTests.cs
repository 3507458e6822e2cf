/*
 * Checks that small things can't be lost outside, by throwing a key at both ends of the road and
 * by probing the ground beside the houses on a fine grid.
 */
using Housecat.Content.Locations.Outside;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.Outside;

public sealed class GroundTests
{
    // Metres: a pellet of cat food is no smaller.
    private const float Step = 0.04f;
    private const float Knee = 0.3f;

    [Fact]
    public void A_key_thrown_over_the_fences_across_the_road_comes_back()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        // Stands 18% of the way from each end towards X 10, which is 1.8 for the end at zero. Six
        // aiming heights from 1.5 to 2.75 make twelve throws in all.
        foreach (var end in new[] { 0, OutsideScene.Width })
            for (var up = 1.5f; up < 3; up += 0.25f)
            {
                var start = new Vector3(Scalar.Lerp(end, 10, 0.18f), 0, -3.6f);
                var key = game.Scene.Spawn(Keys.DoorKey(), start.WithZ(-3), Quaternion.Identity);
                game.Player.StandAt(start).Interact(key).LookAt(new Vector3(end, up, start.Z)).Throw().Wait(2);

                Assert.InRange(key.Transform.Position.Y, 0, 0.1f);
                Assert.InRange(key.Transform.Position.X, 0.05f, OutsideScene.Width - 0.05f);
                key.Destroy();
            }
    }

    [Fact]
    public void Nothing_small_falls_through_the_ground_beside_the_houses()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var gaps = new List<Vector3>();
        for (var x = 0f; x <= 20; x += Step)
        for (var z = 10.5f; z <= 17.5f; z += Step)
            if (IsGap(new(x, Knee, z)))
                gaps.Add(new(x, 0, z));

        Assert.True(gaps.Count == 0, $"{gaps.Count} gaps, such as {string.Join(", ", gaps.Take(5))}");

        // A point inside something solid is no gap. Elsewhere the ray goes from 0.3 down to -1.7,
        // and triggers are ignored because they would hold nothing up.
        bool IsGap(Vector3 at) =>
            !game.Runtime.Physics.CheckSphere(at, 0.01f, triggers: QueryTriggers.Ignore)
            && !game.Runtime.Physics.Raycast(at, Vector3.Down, 2, triggers: QueryTriggers.Ignore);
    }
}
