using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Breaking;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Stories.Changes;

namespace Housecat.Content.Kit.Stories;

/// <summary>The kinds of task that every story uses, and what they pay.</summary>
public static class Tasks
{
    private const int SideExperience = 25;

    /// <summary>The story pays for almost the whole wardrobe, and all side tasks together for the rest.</summary>
    private const int SideMoney = 10;

    /// <summary>Later chapters pay better.</summary>
    public static Errand[] Paying(int chapter, params Errand[] errands) =>
        [.. errands.Select(errand => errand.Pays(experience: 20 + chapter * 10, money: 5 + chapter * 5))];

    /// <summary>A side task.</summary>
    public static Errand Aside(string name, QuestTask kind) => new Errand(name, kind).Pays(SideExperience, SideMoney);

    /// <summary>
    /// Keeps the tagged things hidden until its phase begins. They are authored active, so that tasks find them.
    /// </summary>
    public static Errand Revealing<TTag>(Story story, string name) =>
        new Errand(name, new TaskLevelStart()).Sets(story.Point(name, Showing<TTag>()));

    public static TaskBreakSomething Breaking(InteractionObject kind) =>
        new() { _typeCheck = TypeCheck.Type, _breakable = kind };

    public static TaskBreakSomethingByTag Breaking<TTag>() => new() { _breakableTypeTags = [typeof(TTag)] };

    /// <param name="onlyOnEntry">Otherwise being there already will do.</param>
    public static TaskMoveToSomeArea Reaching(AreaZoneType zone, bool onlyOnEntry = false) =>
        new() { _areaTypes = [zone], _countsWhatIsInside = !onlyOnEntry };

    /// <inheritdoc cref="Reaching"/>
    public static TaskMoveToSomeAreaByTag Bringing<TTag>(AreaZoneType zone, bool onlyOnEntry = false) =>
        new()
        {
            _areaTypes = [zone],
            _checkerObjectType = CheckerObjectType.DynamicObject,
            _surfacesTypeTags = [typeof(TTag)],
            showHologramOnGrab = true,
            _countsWhatIsInside = !onlyOnEntry,
        };

    /// <summary>Ends when a paw lets go of it there. What is thrown from afar takes <see cref="Bringing"/>.</summary>
    public static TaskMoveToSomeAreaUngrabbedByTag PuttingDown<TTag>(AreaZoneType zone) =>
        new()
        {
            _areaTypes = [zone],
            _checkerObjectType = CheckerObjectType.DynamicObject,
            _surfacesTypeTags = [typeof(TTag)],
            findInactiveSurfaces = true,
            showHologramOnGrab = true,
            _countsWhatIsInside = true,
        };

    /// <param name="orTags">Of other things that will do as well.</param>
    public static TaskLeaveSomeArea Leaving<TTag>(AreaZoneType zone, params Type[] orTags) =>
        new()
        {
            _areaTypes = [zone],
            _checkerObjectType = CheckerObjectType.DynamicObject,
            _surfacesTypeTags = [typeof(TTag), .. orTags],
        };

    public static TaskAttacherByTag Unlocking<TKey>() =>
        new() { _needToAttachKeysTags = [typeof(TKey)], _showHologram = true };

    public static TaskFoodThermoByTag Cooking<THeat>(FoodType food) =>
        new()
        {
            _foodType = food,
            _cookState = CookState.Cooked,
            _hotAreaTags = [typeof(THeat)],
        };
}
