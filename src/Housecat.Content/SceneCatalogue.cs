using Housecat.Content.Locations.House;
using Housecat.Content.Locations.Splash;
using Housecat.Content.Locations.Tutorial;
using Housecat.Engine;
using Housecat.Engine.Scenes;
using Housecat.Game.Core.SceneLoading;
using Housecat.Game.Quests.Story;

namespace Housecat.Content;

/// <summary>The game's scenes, and the function that builds each.</summary>
public static class SceneCatalogue
{
    private static readonly Dictionary<SceneType, Action<Scene>> Builders = new()
    {
        [SceneType.SplashScene] = SplashScreen.Build,
        [SceneType.GrannyHouseScene] = GrannyHouse.Build,
        [SceneType.TutorialScene] = KittenSchool.Build,
    };

    public static IReadOnlyCollection<SceneType> Types => Builders.Keys;

    /// <summary>Each location's phases, tasks and scene points.</summary>
    internal static IEnumerable<QuestContainer> Quests() => [TutorialStory.Write(), HouseStory.Write()];

    internal static void RegisterAll(Runtime runtime)
    {
        foreach (var (type, build) in Builders)
            runtime.Scenes.Register(SceneLoadingService.NameOf(type)!, build);
    }
}
