using Housecat.Content.Kit;
using Housecat.Content.Kit.Stories;
using Housecat.Game.Cat.Surfaces;
using Housecat.Game.Core.SceneLoading;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Common;
using Housecat.Game.World.Presence;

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

    /// <summary>Later chapters pay better.</summary>
    private static Errand Paying(this Errand errand, int chapter) =>
        errand.Pays(experience: 20 + chapter * 10, money: 5 + chapter * 5);

    private static Errand[] Paying(int chapter, params Errand[] errands) =>
        [.. errands.Select(errand => errand.Paying(chapter))];

    private static TaskBreakSomething Breaking(InteractionObject kind) =>
        new() { _typeCheck = TypeCheck.Type, _breakable = kind };

    private static TaskMoveToSomeArea Reaching(AreaZoneType zone) => new() { _areaTypes = [zone] };

    private static TaskMoveToSomeAreaByTag Bringing<TTag>(AreaZoneType zone) =>
        new()
        {
            _areaTypes = [zone],
            _checkerObjectType = CheckerObjectType.DynamicObject,
            _surfacesTypeTags = [typeof(TTag)],
            showHologramOnGrab = true,
        };
}
