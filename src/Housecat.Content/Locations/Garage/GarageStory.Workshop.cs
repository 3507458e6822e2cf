using Housecat.Content.Kit.Stories;

namespace Housecat.Content.Locations.Garage;

public static partial class GarageStory
{
    private static void RaidTheWorkshop(Story story) { }
}
