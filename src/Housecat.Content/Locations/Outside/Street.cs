using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props.Mechanisms;
using Housecat.Game.Core.SceneLoading;
using Housecat.Game.Interaction.Tags;

namespace Housecat.Content.Locations.Outside;

/// <summary>The road and its two pavements, with the butcher's shop on the far side.</summary>
internal static class Street
{
    public static void Furnish(Room room, Prop butchersKey)
    {
        var way = CatHoles.Locked(SceneType.ButcherShopScene, "Butcher", butchersKey, Palette.OxBlood);
        CatHoles.LockOf(way).Tagged<ButcherDoorLockTag>();
        room.Place(way, (9.9f, -0.05f), turn: 180);
        room.View("from the gate", from: (10.5f, 6.8f), towards: (12, 0));
    }
}
