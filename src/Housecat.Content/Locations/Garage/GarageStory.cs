using Housecat.Content.Kit.Stories;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.ScenePoints;

namespace Housecat.Content.Locations.Garage;

/// <summary>The cats want a ride, so the newcomer mends the mechanic's car for him and wins its key.</summary>
public static partial class GarageStory
{
    /// <summary>The steps that the car counts before it takes its key.</summary>
    public const int CarSteps = 11;

    public static Story Write(ScenePoint streetOnTheMap)
    {
        var story = new Story(SceneType.GrannyGarageScene);
        MoveIn(story);
        MendTheCar(story);
        RaidTheWorkshop(story);
        ClearTheAttic(story);
        SmartenTheCar(story);
        WorkOut(story);
        DriveOff(story, streetOnTheMap);
        AddBaySideTasks(story);
        return story;
    }
}
