/*
 * Sweeps two rooms on a grid and compares how high each surface is with whether she can strike a
 * cat on it. At each grid point a ray finds the top surface, the locator gives the nearest floor
 * point she can use, and her attack radius is held against the distance between the two. Low and
 * high tops are counted apart and judged only after the sweep, so that a failure reports totals.
 */
using Housecat.Content.Props;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.House;

public class PerchTests
{
    private const float Step = 0.1f;

    /// <summary>Metres above the floor: the mantelpiece, and the lowest shelf.</summary>
    private const float Low = 1.1f;
    /// <summary>
    /// Heights from Low up to and including High are judged by neither rule: a top at 1.2 m is not
    /// counted.
    /// </summary>
    private const float High = 1.28f;

    [Fact]
    public void Granny_reaches_all_of_what_is_low_and_none_of_what_is_high_so_that_one_sees_where_one_is_safe()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var granny = game.Scene.Require<ActorAI>();
        var (locator, reach) = (granny.GetModule<ActorLocator>()!, granny.GetModule<ActorIK>()!.AttackIK);
        var (low, high, within) = (0, 0, 0);
        var beyond = new List<Vector3>();
        foreach (var room in new[] { "Kitchen", "Living room" })
        {
            var corner = game.Scene.FindNamed(room)!.Transform.Position;
            for (var x = Step; x < 5.5f; x += Step)
            for (var z = Step; z < 5.5f; z += Step)
            {
                // The ray starts 1.9 above the room's position and is 1.8 long, so it ends 0.1
                // above it. Bare floor at that level gives no hit and is skipped.
                if (TopAt(corner + new Vector3(x, 1.9f, z)) is not { } top)
                    continue;

                var floor = locator.GetClosestSafePoint(top);
                // With a radius of 1 and a top 1.2 away from her floor point, the place is beyond
                // her.
                var isBeyond = reach.GetMaxAttackRadius(top) < Vector3.Distance(floor, top);
                if (top.Y is > 0.35f and < Low)
                {
                    low++;
                    if (isBeyond)
                        beyond.Add(top);
                }
                else if (top.Y > High)
                    (high, within) = (high + 1, within + (isBeyond ? 0 : 1));
            }
        }

        // The minimum count keeps an almost empty sweep from passing. The share is whole-number
        // division: 510 low places give 20, so at most 19 may be beyond her.
        Assert.True(low > 500 && beyond.Count < low / 25, $"{beyond.Count} of {low} low places are beyond her reach");
        // The few exceptions allowed above may not be table tops, which are recognised by their
        // height to within 1 cm.
        Assert.DoesNotContain(beyond, place => MathF.Abs(place.Y - Tables.Height) < 0.01f);
        Assert.True(high > 100 && within == 0, $"{within} of {high} high places are within it");

        Vector3? TopAt(Vector3 above) =>
            game.Runtime.Physics.Raycast(
                above,
                -Vector3.UnitY,
                out var top,
                1.8f,
                GameLayers.Scenery,
                QueryTriggers.Ignore
            )
                ? top.Point
                : null;
    }
}
