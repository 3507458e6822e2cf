/*
 * Offers the benchmarks as one command with two subcommands. The bare command measures the chosen
 * scenes, while physics and loads have actions of their own that read neither the scene nor the
 * window option.
 */
using System.CommandLine;
using Housecat.Dev.Benchmarks;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Verbs;

internal sealed class BenchVerb : IVerb
{
    private readonly Argument<SceneType?> _scene = SceneArgument.Optional();
    private readonly Option<bool> _window = new("--window")
    {
        Description = "Also plays the route in a window, and measures the drawing.",
    };

    public Command Describe()
    {
        var physics = new Command("physics", "Compares a busy room's physics with the bare library's.");
        // The benchmark's verdict becomes the exit code, so a script can tell a failed comparison
        // without reading the output.
        physics.SetAction(_ => PhysicsBenchmark.Run(Console.Out) ? 0 : 1);

        var loads = new Command(
            "loads",
            "Loads the scenes in turn, a hundred times in all, and prints the memory in use."
        );
        loads.SetAction(_ => LoadBenchmark.Run(Console.Out));

        var command = new Command("bench", "Plays a fixed route and prints a line of JSON for each scene.")
        {
            _scene,
            _window,
            physics,
            loads,
        };
        command.SetAction(arguments =>
        {
            // Scenes run one after another, so their measurements don't overlap, and each line is
            // printed before the next scene starts.
            foreach (var scene in arguments.ScenesOf(_scene))
                Console.WriteLine(SceneBenchmark.Run(scene, arguments.GetValue(_window)).ToJsonString());
        });
        return command;
    }
}
