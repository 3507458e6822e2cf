using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props.Mechanisms;
using Housecat.Game.Core.SceneLoading;
using Housecat.Game.Interaction.Tags;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Outside;

/// <summary>Granny's front garden.</summary>
internal static class MainYard
{
    /// <summary>Before the garage.</summary>
    public static readonly Vector3 Start = new(4.5f, 0, 9.6f);

    public static void Furnish(Room room)
    {
        room.Zone(AreaZoneType.MainYard);
        var way = CatHoles.Open(SceneType.GrannyGarageScene, "Garage", Palette.SafetyYellow);
        CatHoles.LockOf(way).Tagged<GarageDoorLockTag>();
        room.Place(way, (4.5f, Houses.Front));
        room.View("from the gate", from: (10.5f, 0.5f), towards: (10, 9));
    }
}
