using Housecat.Content.Kit.Stories;
using Housecat.Game.Quests.ScenePoints;

namespace Housecat.Content.Locations.Garage;

// The chapters in the bay and its attic.
public static partial class GarageStory
{
    private static void MoveIn(Story story) { }

    private static void MendTheCar(Story story) { }

    private static void ClearTheAttic(Story story) { }

    private static void SmartenTheCar(Story story) { }

    private static void DriveOff(Story story, ScenePoint streetOnTheMap) { }
}
