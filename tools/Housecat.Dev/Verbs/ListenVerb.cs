/*
 * Plays a scene without a window, records its sound to a WAV file and prints measurements of it.
 * Listen sets up the recorder and the runtime, Play drives the game until its story ends, the time
 * is up or something fails, and the report is printed before the exit code is decided.
 */
using System.CommandLine;
using Housecat.Content.Sounds;
using Housecat.Dev.Listening;
using Housecat.Dev.Sessions;
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Walkthroughs;

namespace Housecat.Dev.Verbs;

/// <summary>For a mix that nobody can hear while it is made.</summary>
internal sealed class ListenVerb : IVerb
{
    /// <summary>
    /// In minutes, like the option that replaces it.
    /// </summary>
    private const float LongestStory = 60;

    private readonly Argument<SceneType?> _scene = SceneArgument.Required();
    private readonly Option<string?> _task = TaskOption.At();
    private readonly Option<FileInfo> _out = new("--out") { Description = "The WAV file to write.", Required = true };
    private readonly Option<float?> _minutes = new("--minutes")
    {
        Description = "Stops after so much play. A scene without a story is otherwise left after one.",
    };

    public Command Describe()
    {
        var command = new Command("listen", "Records a scene as its story plays itself, and measures what is heard.")
        {
            _scene,
            _task,
            _out,
            _minutes,
        };
        command.SetAction(arguments =>
            Listen(
                arguments.ScenesOf(_scene).Single(),
                arguments.GetValue(_task),
                arguments.GetRequiredValue(_out).FullName,
                arguments.GetValue(_minutes)
            )
        );
        return command;
    }

    private static int Listen(SceneType scene, string? task, string path, float? minutes)
    {
        var clips = GameSounds
            .Bank.Definitions.SelectMany(sound => sound.Variants)
            .SelectMany(variant => variant.Takes);
        // Prepares every take of every variant across the processor's cores before the recorder
        // and the runtime exist, which keeps that work out of the recording.
        Parallel.ForEach(clips, clip => clip.Prepare());

        // Declared before the runtime, and so disposed of after it: the runtime sends its sound
        // here until its own end.
        using var recorder = new Recorder(path);
        using var runtime = new Runtime(
            new RuntimeOptions { InputSource = new ScriptedInput(), SoundOutput = recorder }
        );
        runtime.Audio.Monitor = recorder;
        var failure = Play(runtime, scene, task, recorder, minutes);
        // Comes before the failure is looked at, so a story that broke off still gets a report on
        // what was heard until then.
        SoundReport.Print(recorder);
        if (failure is null)
            return 0;

        Console.Error.WriteLine(failure);
        return 1;
    }

    /// <summary>Returns why the story could not be played to its end, or null.</summary>
    private static string? Play(Runtime runtime, SceneType scene, string? task, Recorder recorder, float? minutes)
    {
        try
        {
            // Its log fails a game that a player would still enjoy, so it isn't disposed of.
            var game = new ListenedGame(runtime, scene, recorder);
            if (task is not null)
            {
                // The scene is loaded again only from the next frame on. Waiting for it keeps the
                // lines below from reading the tasks of the scene that is about to go.
                TaskOption.SkipTo(runtime, scene, task);
                game.AwaitNextScene();
            }

            var hasStory = game.Quests.SceneStoryTasks.Count > 0;
            // Turns minutes into seconds. Without the option a story may last 60 * 60 = 3600 and a
            // scene without one 60; with --minutes 2.5 either stops after 150.
            game.StopAfter((minutes ?? (hasStory ? LongestStory : 1)) * 60);
            if (hasStory)
                Walkthrough.For(game, areMindsAwake: true).PlayStory();
            else
                game.Stay();
        }
        catch (OperationCanceledException)
        {
            // Enough has been heard.
        }
        catch (Exception failure) when (failure is TimeoutException or InvalidOperationException)
        {
            // These two kinds of exception end up as an error message and exit code 1. Any other
            // passes through, and then no report is printed.
            return failure.Message;
        }
        return null;
    }
}
