/*
 * Opens a visible window on a scene and runs the game in real time until it ends. Describe reads
 * the arguments and chooses between LiveGame, which rebuilds the scene as its code changes, and
 * the plain Play, which can first skip to a task of the story.
 */
using System.CommandLine;
using Housecat.Content;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Dev.Live;
using Housecat.Engine;
using Housecat.Engine.Logging;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Verbs;

internal sealed class PlayVerb : IVerb
{
    private readonly Argument<SceneType?> _scene = SceneArgument.Required();
    private readonly Option<string?> _task = TaskOption.At();
    private readonly Option<bool> _verbose = new("--verbose") { Description = "Also log what goes as planned." };
    private readonly Option<bool> _live = new("--live")
    {
        Description = "Build the scene anew whenever its code is saved.",
    };

    public Command Describe()
    {
        var command = new Command("play", "Opens the window in a scene. Progress is kept in memory only.")
        {
            _scene,
            _task,
            _verbose,
            _live,
        };
        command.SetAction(arguments =>
        {
            // Made before either kind of game and disposed of after it, since both log to it until
            // they close.
            using var console = new ConsoleLog { IsVerbose = arguments.GetValue(_verbose) };
            var (scene, task) = (arguments.ScenesOf(_scene).Single(), arguments.GetValue(_task));
            if (arguments.GetValue(_live))
                LiveGame.Play(console, scene, task);
            else
                Play(console, scene, task);
        });
        return command;
    }

    private static void Play(ConsoleLog console, SceneType scene, string? task)
    {
        using var host = new GameHost(new WindowOptions(), new RuntimeOptions { LogSink = console, IsRealTime = true });
        Rehearsal.Start();
        HousecatGame.Start(host.Runtime, scene);
        if (task is not null)
        {
            // One frame runs first, because SkipTo looks the task up among the story tasks of the
            // scene in play. It then asks for a new load, which begins with the first frame of
            // Run.
            host.Step();
            TaskOption.SkipTo(host.Runtime, scene, task);
        }

        host.Run();
    }
}
