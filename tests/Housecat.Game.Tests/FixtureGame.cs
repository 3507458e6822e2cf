using Housecat.Content;
using Housecat.Engine;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;
using Housecat.Testing;

namespace Housecat.Game.Tests;

/// <summary>The real global services, around a small scene that the test builds.</summary>
public class FixtureGame : TestRuntime
{
    /// <param name="build">Runs again at every reload.</param>
    /// <param name="type">The scene that the fixture stands in for.</param>
    public FixtureGame(
        Action<Scene>? build = null,
        SceneType type = SceneType.GrannyHouseScene,
        RuntimeOptions? options = null,
        Func<IEnumerable<QuestContainer>>? quests = null
    )
        : base(options)
    {
        HousecatGame.Prepare(Runtime, quests ?? (() => []));
        Define(type, build ?? (_ => { }));
        Runtime.Scenes.Load(SceneLoadingService.NameOf(type)!);
        RunFrames();
    }

    public T Service<T>()
        where T : class => Scene.Container.Resolve<T>();

    public void Define(SceneType type, Action<Scene> build) =>
        Runtime.Scenes.Register(SceneLoadingService.NameOf(type)!, build);

    /// <summary>Changes scenes without a fade, and runs the new scene's first frame.</summary>
    public void Load(SceneType type)
    {
        var old = Scene;
        Service<SceneLoadingService>().LoadScene(type);
        RunUntil(() => Scene != old, withinSeconds: 1);
    }

    public void Reload() => Load(SceneType.VoidScene);
}
