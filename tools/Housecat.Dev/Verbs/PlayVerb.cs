using System.CommandLine;
using Housecat.Content;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Engine;
using Housecat.Engine.Logging;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Verbs;

internal sealed class PlayVerb : IVerb
{
    private readonly Argument<SceneType?> _scene = SceneArgument.Required();
    private readonly Option<string?> _task = TaskOption.At();
    private readonly Option<bool> _verbose = new("--verbose") { Description = "Also log what goes as planned." };

    public Command Describe()
    {
        var command = new Command("play", "Opens the window in a scene. Progress is kept in memory only.")
        {
            _scene,
            _task,
            _verbose,
        };
        command.SetAction(arguments =>
            Play(arguments.ScenesOf(_scene).Single(), arguments.GetValue(_task), arguments.GetValue(_verbose))
        );
        return command;
    }

    private static void Play(SceneType scene, string? task, bool isVerbose)
    {
        using var console = new ConsoleLog { IsVerbose = isVerbose };
        using var host = new GameHost(new WindowOptions(), new RuntimeOptions { LogSink = console, IsRealTime = true });
        Rehearsal.Start();
        HousecatGame.Start(host.Runtime, scene);
        if (task is not null)
        {
            host.Step();
            TaskOption.SkipTo(host.Runtime, scene, task);
        }

        host.Run();
    }
}
