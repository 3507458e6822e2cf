/*
 * Checks that a cook gauge mounted on the food itself stays visible when the food's surface marker
 * leaves a hot area and enters one again shortly after. The marker is driven by hand, so the steak
 * never has to be carried between areas.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Foods;
using Housecat.Game.Tests.Props;
using Housecat.Game.Unused.Spare;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Tests.Unused;

public sealed class CookStateBarTests
{
    [Fact]
    public void A_foods_own_gauge_survives_a_quick_move_from_one_hot_area_to_the_next()
    {
        using var game = new KitchenGame((Cookers.Stove, 0, 0, 2), (WithGauge, 2, 0, 0));
        var (gauge, area, marker) = (game.The<CookStateBar>(), game.The<HotArea>(), game.Thing("Steak").Marker);
        // The gap outside a hot area lasts 0.2 s, and the full second run afterwards gives a
        // delayed hide from that gap time to show up.
        foreach (var type in new[] { FunctionAreaType.HotArea, FunctionAreaType.None, FunctionAreaType.HotArea })
        {
            marker.SetCurrentFunctionArea(type, area);
            game.RunSeconds(0.2f);
        }
        game.RunSeconds(1);
        Assert.True(gauge.IsEnabled);
        Assert.True(gauge._bagelUI.IsActiveAndEnabled);

        static Prop WithGauge()
        {
            var steak = Meats.Steak();
            // The gauge hangs on a child point of the steak, so it is wired to the steak's own
            // `Food`.
            Prop gauge = steak.Point("Gauge").SceneObject;
            gauge.With(new CookStateBar { _food = steak.Get<Food>(), _bagelUI = gauge.AddCookBar(Vector3.Zero) });
            return steak;
        }
    }
}
