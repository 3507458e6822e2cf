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
    public void Nothing_small_falls_through_the_ground_beside_the_houses()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var gaps = new List<Vector3>();
        for (var x = 0f; x <= 20; x += Step)
        for (var z = 10.5f; z <= 17.5f; z += Step)
            if (IsGap(new(x, Knee, z)))
                gaps.Add(new(x, 0, z));

        Assert.True(gaps.Count == 0, $"{gaps.Count} gaps, such as {string.Join(", ", gaps.Take(5))}");

        bool IsGap(Vector3 at) =>
            !game.Runtime.Physics.CheckSphere(at, 0.01f, triggers: QueryTriggers.Ignore)
            && !game.Runtime.Physics.Raycast(at, Vector3.Down, 2, triggers: QueryTriggers.Ignore);
    }
}
