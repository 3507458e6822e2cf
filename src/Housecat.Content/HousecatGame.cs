using Housecat.Content.Sounds;
using Housecat.Engine;
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Core;
using Housecat.Game.Core.Audio;
using Housecat.Game.Core.Composition;
using Housecat.Game.Core.SceneLoading;
using Housecat.Publisher;

namespace Housecat.Content;

/// <summary>Turns an empty runtime into the game.</summary>
public static class HousecatGame
{
    /// <summary>The game as a player starts it.</summary>
    public static void Start(Runtime runtime) => Start(runtime, SceneType.SplashScene);

    /// <summary>The first frame loads <paramref name="firstScene"/>.</summary>
    public static void Start(Runtime runtime, SceneType firstScene)
    {
        Prepare(runtime);
        runtime.Scenes.Load(SceneLoadingService.NameOf(firstScene) ?? firstScene.ToString());
    }

    /// <summary>Everything but the choice of the first scene.</summary>
    public static void Prepare(Runtime runtime)
    {
        GameLayers.Define(runtime);
        SceneCatalogue.RegisterAll(runtime);
        runtime.Scenes.OnBeforeFirstScene += CorvennaConfig.init;
        runtime.Scenes.OnBeforeFirstScene += () => runtime.Scenes.Keep(WholeRun());
    }

    private static SceneObject WholeRun()
    {
        var root = new SceneObject("Services");
        root.Add<ApplicationConfigurator>();
        root.Add<ApplicationFocusController>();
        root.Add(new GlobalInstaller { _configure = Configure });
        return root;
    }

    private static void Configure(Component service)
    {
        if (service is AudioEventSystem)
            service.SceneObject.Add(new BankLoader { Banks = [GameSounds.Bank] });
    }
}
