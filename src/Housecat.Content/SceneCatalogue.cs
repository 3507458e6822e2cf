using Housecat.Content.Kit;
using Housecat.Content.Locations.ButcherShop;
using Housecat.Content.Locations.Garage;
using Housecat.Content.Locations.House;
using Housecat.Content.Locations.MainMenu;
using Housecat.Content.Locations.Outside;
using Housecat.Content.Locations.SecretRoom;
using Housecat.Content.Locations.Splash;
using Housecat.Content.Locations.Tutorial;
using Housecat.Content.Locations.Wardrobe;
using Housecat.Engine;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;

namespace Housecat.Content;

/// <summary>The game's scenes, and the function that builds each.</summary>
public static class SceneCatalogue
{
    private static readonly Dictionary<SceneType, Action<Scene>> Builders = new()
    {
        [SceneType.SplashScene] = SplashScene.Build,
        [SceneType.GrannyHouseScene] = HouseScene.Build,
        [SceneType.TutorialScene] = TutorialScene.Build,
        [SceneType.MainGrannyScene] = HouseScene.Build,
        [SceneType.GrannyGarageScene] = GarageScene.Build,
        [SceneType.OutsideScene] = OutsideScene.Build,
        [SceneType.ButcherShopScene] = ButcherShopScene.Build,
        [SceneType.SecretRoomScene] = SecretRoomScene.Build,
        [SceneType.WardrobeScene] = WardrobeScene.Build,
        [SceneType.MainMenu] = MainMenuScene.Build,
    };

    public static IReadOnlyCollection<SceneType> Types => Builders.Keys;

    /// <summary>Each location's phases, tasks and scene points.</summary>
    internal static IEnumerable<QuestContainer> Quests()
    {
        var hub = new SecretRoomStory();
        return
        [
            TutorialStory.Write(),
            HouseStory.Write(garageOnTheMap: hub.Garage),
            GarageStory.Write(streetOnTheMap: hub.Street),
            OutsideStory.Write(butcherOnTheMap: hub.Butcher),
            ShopStory.Write(),
            hub.Story,
        ];
    }

    internal static void RegisterAll(Runtime runtime)
    {
        SceneType? visited = null;
        foreach (var (type, build) in Builders)
            runtime.Scenes.Register(
                SceneLoadingService.NameOf(type)!,
                scene =>
                {
                    Materials.Forget();
                    // Headless runs may be many to a process, and are better off sharing everything.
                    // What follows the splash was made behind it, and a restart needs the same things again.
                    if (
                        !runtime.Graphics.IsHeadless
                        && visited is not (null or SceneType.SplashScene)
                        && !runtime.Scenes.IsRestarting
                    )
                        Free();
                    visited = type;
                    build(scene);
                }
            );
    }

    /// <summary>Another place needs hardly any of the last one's meshes, and the device has freed them all.</summary>
    private static void Free()
    {
        Shared<ImageTexture>.Forget();
        Shared<Mesh>.Forget();
        Shared<(Mesh, Vector3)[]>.Forget();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }
}
