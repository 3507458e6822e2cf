using Housecat.Content.Kit.Stories;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.ScenePoints;

namespace Housecat.Content.Locations.House;

/// <summary>What the neighbourhood's cats talk the newcomer into, from a broken plate to Granny's secret.</summary>
public static partial class HouseStory
{
    public static Story Write(ScenePoint garageOnTheMap)
    {
        var story = new Story(SceneType.GrannyHouseScene);
        SettleIn(story);
        GoExploring(story);
        LearnToCook(story);
        MakeSomeNoise(story);
        GetWet(story);
        TrainForTheHunt(story);
        FindTheSecret(story, garageOnTheMap);
        AddSideTasks(story);
        return story;
    }
}
