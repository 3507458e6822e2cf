using Housecat.Content.Kit.Stories;

namespace Housecat.Content.Locations.ButcherShop;

// The chapters on the shop floor.
public static partial class ShopStory
{
    private static void OpenUp(Story story) { }
}
