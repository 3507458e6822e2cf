using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Props.Mechanisms;
using Housecat.Game.Core.SceneLoading;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>The customers' half to the south, and the butcher's lane behind the counter.</summary>
internal static partial class ShopFloor
{
    /// <summary>Just inside the cat hole.</summary>
    public static readonly Vector3 Start = new(3, 0, 1.05f);

    public static void Furnish(Room room, Prop banknote)
    {
        room.Zone(AreaZoneType.Store);
        room.South.Place(CatHoles.Open(SceneType.OutsideScene, "Street"), 3, gap: 0);
        room.Place(KitchenUnits.Counter(bays: 4, Palette.OxBlood), (5.6f, 3.7f)).Top.Put(banknote, x: -0.9f);
        room.North.Place(KitchenUnits.Counter(bays: 7, Palette.Steel), 4.7f, gap: 0);
        room.View("from the street", from: (3, 1.05f), towards: (4.6f, 5));
    }
}
