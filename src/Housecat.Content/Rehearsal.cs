using Housecat.Engine;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Services;
using Housecat.Game.Quests.Progress;

namespace Housecat.Content;

/// <summary>
/// Plays the first seconds of a small scene unseen, on a thread of its own. Some code can be compiled only when it is
/// first used, and in play that would be a hitch as props start to fall, are merged where they lie, or are first saved,
/// and as the first task ends.
/// </summary>
public static class Rehearsal
{
    /// <summary>Until the resting props have been merged.</summary>
    private const int Frames = 300;

    private static readonly Lazy<Task> Once = new(static () => Task.Run(Perform));

    /// <summary>Once in a process is enough.</summary>
    public static Task Start() => Once.Value;

    /// <summary>
    /// Loads a scene unseen, on a thread of its own. When the player gets there, its meshes are made, its pictures
    /// painted and its code compiled.
    /// </summary>
    public static void Prepare(SceneType scene) =>
        Task.Run(() =>
        {
            using var runtime = new Runtime();
            HousecatGame.Start(runtime, scene);
            runtime.RunFrame(runtime.Time.FixedDeltaTime);
        });

    private static void Perform()
    {
        using var runtime = new Runtime();
        HousecatGame.Start(runtime, SceneType.SecretRoomScene);
        for (var frame = 0; frame < Frames; frame++)
            runtime.RunFrame(runtime.Time.FixedDeltaTime);
        runtime.Scene.Container.Resolve<SaveLoadProgressService>().SaveProgress();
        Analytics.TaskEnd(level: 1, name: "");
        Analytics.TaskStart(level: 1, name: "");
    }
}
