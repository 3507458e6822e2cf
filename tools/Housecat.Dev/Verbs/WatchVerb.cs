/*
 * Builds a command that plays one scene's walkthrough in a desktop window, optionally skipping to
 * a given task first. Parsed arguments go straight to a run that owns the host and game until the
 * story ends or is cancelled.
 */
using System.CommandLine;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Dev.Sessions;
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Logging;
using Housecat.Game.Application.Scenes;
using Housecat.Walkthroughs;

namespace Housecat.Dev.Verbs;

internal sealed class WatchVerb : IVerb
{
    private readonly Argument<SceneType?> _scene = SceneArgument.Required();
    private readonly Option<string?> _task = TaskOption.At();

    public Command Describe()
    {
        var command = new Command("watch", "Plays a scene's story in the window by itself, without sound.")
        {
            _scene,
            _task,
        };
        // Single throws unless the argument yields exactly one scene.
        command.SetAction(arguments => Watch(arguments.ScenesOf(_scene).Single(), arguments.GetValue(_task)));
        return command;
    }

    private static void Watch(SceneType scene, string? task)
    {
        using var host = new GameHost(
            new WindowOptions(),
            new RuntimeOptions { LogSink = new ConsoleLog(), InputSource = new ScriptedInput() }
        );
        try
        {
            // Declared after the host, so it is disposed first, even on cancellation.
            using var game = new WatchedGame(host, scene);
            if (task is not null)
            {
                TaskOption.SkipTo(host.Runtime, scene, task);
                // The skip must come before this wait, and both before the story starts playing.
                game.AwaitNextScene();
            }

            Walkthrough.For(game).PlayStory();
        }
        catch (OperationCanceledException)
        {
            // The window was closed.
        }
    }
}
