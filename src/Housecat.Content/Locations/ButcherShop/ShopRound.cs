using Housecat.Content.Characters.Butcher;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>
/// The butcher's places behind the counter. He never leaves the shop floor, whose corner is the world's origin.
/// </summary>
internal static class ShopRound
{
    public static ButcherRound Furnish(Room floor)
    {
        floor.Place(ButchersFittings.ChoppingBlock(), (7.75f, 5.95f)).Top.Put(Meats.Steak(), x: -0.1f, z: -0.1f);
        floor.East.Hang(ButchersFittings.CowChart(), 4.2f, height: 1.55f);
        floor.View("the butcher", from: (5.6f, 5), towards: (7.9f, 5));
        return new()
        {
            Floor = new Rect(0, 0, floor.Width, floor.Depth),
            Zones = [AreaZoneType.Store],
            Block = new(new(7.6f, 0, 5.1f), Yaw: 285),
            Counter = new(new(5.85f, 0, 4.52f), Yaw: 180),
            Picture = new(new(7.5f, 0, 4.2f), Yaw: 90),
        };
    }
}
