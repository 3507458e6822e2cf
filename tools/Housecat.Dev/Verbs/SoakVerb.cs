/*
 * Plays a scene with random input for a stretch of game time and reports whether it held out.
 * Describe only reads the arguments and prints the outcome; Soak does the playing and returns a
 * failure, or null, together with its slowest.
 */
using System.CommandLine;
using Housecat.Dev.Sessions;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Verbs;

internal sealed class SoakVerb : IVerb
{
    private readonly Argument<SceneType?> _scene = SceneArgument.Required();
    /// <summary>
    /// Fixed at 1 unless given, so two plain runs play the same game and a failure can be met
    /// again. Real time gives up that promise.
    /// </summary>
    private readonly Option<int> _seed = new("--seed")
    {
        Description = "The same seed plays the same game.",
        DefaultValueFactory = _ => 1,
    };
    private readonly Option<float> _minutes = new("--minutes")
    {
        Description = "Of game time.",
        DefaultValueFactory = _ => 10,
    };
    private readonly Option<bool> _realTime = new("--real-time")
    {
        Description = "Lets jobs take several frames, as in the window. The game then differs a little each time.",
    };

    public Command Describe()
    {
        var command = new Command(
            "soak",
            "Plays random input, and fails on an exception, a number that is not one, a lost cat or a stuck character."
        )
        {
            _scene,
            _seed,
            _minutes,
            _realTime,
        };
        command.SetAction(arguments =>
        {
            var (failure, slowest) = Soak.Run(
                arguments.ScenesOf(_scene).Single(),
                arguments.GetValue(_seed),
                arguments.GetValue(_minutes),
                arguments.GetValue(_realTime)
            );
            // The second value is printed whether the run failed or not; only the failure decides
            // the exit code.
            Console.WriteLine($"{failure ?? "Survived."} {slowest}");
            return failure is null ? 0 : 1;
        });
        return command;
    }
}
