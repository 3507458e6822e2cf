/*
 * Starts a scene in a hidden window, lets it play for a while and saves a PNG for each picture
 * that Photographer takes. Run listens to the log from before the start to the last picture, and
 * an exception logged in that time makes the exit code 1 without stopping the work.
 */
using System.CommandLine;
using Housecat.Content;
using Housecat.Desktop;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Dev.Shots;
using Housecat.Engine;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Input;
using Housecat.Engine.Logging;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Verbs;

/// <summary>Takes screenshots of a scene through the real device.</summary>
internal sealed class ShotVerb : IVerb
{
    private readonly Argument<SceneType?> _scene = SceneArgument.Required();
    private readonly Option<DirectoryInfo> _out = PictureOptions.Folder("pictures");
    private readonly Option<string> _only = PictureOptions.Only("viewpoints");
    private readonly Option<float> _after = new("--after")
    {
        Description = "Seconds of play before the first picture.",
        DefaultValueFactory = _ => 4,
    };

    public Command Describe()
    {
        var command = new Command("shot", "Writes a PNG of the player's screen and one for each viewpoint of a scene.")
        {
            _scene,
            _out,
            _only,
            _after,
        };
        command.SetAction(Run);
        return command;
    }

    private int Run(ParseResult arguments)
    {
        var scene = arguments.ScenesOf(_scene).Single();
        using var host = new GameHost(
            new WindowOptions { IsHidden = true },
            new RuntimeOptions { InputSource = new ScriptedInput() }
        );
        var runtime = host.Runtime;
        var hasFailed = false;
        // Attached before the game starts, so that mistakes made while the scene is built count
        // too.
        runtime.Log.OnEntry += entry =>
        {
            // Once set it stays set. An error logged without an exception is printed, but doesn't
            // fail the run.
            hasFailed |= entry.Exception is not null;
            if (entry.Exception is not null || entry.Level == LogLevel.Error)
                Console.Error.WriteLine($"{entry.Line} {entry.Exception}");
        };
        runtime.Graphics.Quality = Quality.Best;
        HousecatGame.Start(runtime, scene);
        // Turns seconds into frames: 4 seconds at 60 a second are 240. At least one frame runs,
        // even for zero seconds, so the scene has been stepped before its first picture.
        host.Step(Math.Max(1, (int)(arguments.GetValue(_after) * runtime.Time.TargetFrameRate)));

        var folder = Directory.CreateDirectory(arguments.GetRequiredValue(_out).FullName);
        var count = 0;
        foreach (var (name, picture) in Photographer.TakeAll(runtime, arguments.GetRequiredValue(_only)))
        {
            var path = Path.Combine(folder.FullName, $"{name}.png");
            var (draws, triangles) = runtime.Graphics.Statistics;
            File.WriteAllBytes(path, picture.EncodePng());
            Console.WriteLine($"{path}  {draws} draws, {triangles} triangles");
            count++;
        }

        // No picture at all means that --only matched nothing, which is reported as a mistake in
        // the arguments rather than passed over as an empty success.
        if (count == 0)
            throw new HostException($"{scene} has no viewpoint of that name.");
        return hasFailed ? 1 : 0;
    }
}
