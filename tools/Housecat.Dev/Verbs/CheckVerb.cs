using System.CommandLine;
using Housecat.Dev.Checks;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Verbs;

internal sealed class CheckVerb : IVerb
{
    private readonly Argument<SceneType?> _scene = SceneArgument.Optional();

    public Command Describe()
    {
        var command = new Command("check", "Builds and runs scenes headless, and reports mistakes in their wiring.")
        {
            _scene,
        };
        command.SetAction(arguments =>
            Run(arguments.ScenesOf(_scene), listsUnused: arguments.GetValue(_scene) is null)
        );
        return command;
    }

    private static int Run(IEnumerable<SceneType> scenes, bool listsUnused)
    {
        var reports = scenes.AsParallel().AsOrdered().Select(SceneCheck.Run).ToArray();
        foreach (var report in reports)
        {
            Console.WriteLine($"{report.Scene}: {report.Problems.Count} problems");
            foreach (var problem in report.Problems)
                Console.WriteLine($"  {problem}");
        }

        if (listsUnused)
            Console.Write(UnusedKinds.Describe(reports.SelectMany(report => report.Kinds)));
        return reports.Any(report => report.Problems.Count > 0) ? 1 : 0;
    }
}
