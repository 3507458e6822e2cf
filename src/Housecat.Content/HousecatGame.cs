/*
 * Fills an empty runtime with the game's layers, scenes and lasting services, then asks for the
 * first scene. Both ways to start go through Prepare, which only registers things and hooks
 * OnBeforeFirstScene; the service objects are built when that event fires. Configure is then
 * handed a service at a time and hangs the sounds, the renderers or the quests on the kinds it
 * knows.
 */
using Housecat.Content.Locations;
using Housecat.Content.Sounds;
using Housecat.Engine;
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Rendering;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;
using Housecat.Game.Sound;
using Housecat.Game.Startup;
using Housecat.Publisher;

namespace Housecat.Content;

/// <summary>Turns an empty runtime into the game.</summary>
public static class HousecatGame
{
    /// <summary>The game as a player starts it.</summary>
    public static void Start(Runtime runtime)
    {
        Rehearsal.Start();
        Start(runtime, SceneType.SplashScene);
    }

    /// <summary>The first frame loads <paramref name="firstScene"/>.</summary>
    public static void Start(Runtime runtime, SceneType firstScene)
    {
        Prepare(runtime);
        // Shaders are warmed up here only when the splash scene is skipped and the graphics aren't
        // headless.
        if (firstScene != SceneType.SplashScene && !runtime.Graphics.IsHeadless)
            runtime.Scenes.OnBeforeFirstScene += () => ShaderVariants.WarmUp(runtime.Graphics);
        // A scene type for which NameOf gives null loads under its enum name.
        runtime.Scenes.Load(SceneLoadingService.NameOf(firstScene) ?? firstScene.ToString());
    }

    /// <summary>Everything but the choice of the first scene.</summary>
    /// <param name="quests">Takes the place of the game's own story.</param>
    public static void Prepare(Runtime runtime, Func<IEnumerable<QuestContainer>>? quests = null)
    {
        GameLayers.Define(runtime);
        SceneCatalogue.RegisterAll(runtime);
        runtime.Scenes.OnBeforeFirstScene += CorvennaConfig.init;
        runtime.Scenes.OnBeforeFirstScene += () => runtime.Scenes.Keep(WholeRun(quests ?? SceneCatalogue.Quests));
    }

    /// <summary>
    /// Runs inside the event handler, so none of these objects exist before the first scene is due.
    /// The quests are asked for later still, once Configure meets a QuestSystem.
    /// </summary>
    private static SceneObject WholeRun(Func<IEnumerable<QuestContainer>> quests)
    {
        var root = new SceneObject("Services");
        root.Add<ApplicationConfigurator>();
        root.Add<ApplicationFocusController>();
        root.Add(new GlobalInstaller { _configure = service => Configure(service, quests) });
        return root;
    }

    private static void Configure(Component service, Func<IEnumerable<QuestContainer>> quests)
    {
        // A service of another kind passes through untouched.
        if (service is AudioEventSystem)
            service.SceneObject.Add(new BankLoader { Banks = [GameSounds.Bank] });
        else if (service is GlobalRenderingManager rendering)
            SceneRenderers.Install(rendering);
        else if (service is QuestSystem)
            foreach (var container in quests())
                container.Transform.SetParent(service.Transform);
    }
}
