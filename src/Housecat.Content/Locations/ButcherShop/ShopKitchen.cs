using Housecat.Content.Kit.Rooms;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>Where the butcher fries his lunch. The ways to the vents and the cold room lead off its north wall.</summary>
internal static partial class ShopKitchen
{
    public static void Furnish(Room room)
    {
        room.View("from the door", from: (1.3f, 0.2f), towards: (4, 3.5f));
    }
}
