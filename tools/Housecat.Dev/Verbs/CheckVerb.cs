/*
 * Runs one of two checks over the chosen scenes and turns the number of problems into an exit
 * code. Both Run and Load work on scenes in parallel, gather the reports, and only then print them
 * through Print, whose counts they add up.
 */
using System.CommandLine;
using Housecat.Dev.Checks;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Verbs;

internal sealed class CheckVerb : IVerb
{
    private readonly Argument<SceneType?> _scene = SceneArgument.Optional();
    private readonly Option<bool> _loads = new("--loads")
    {
        Description = "Load each scene at every task of its story instead, and report what stirs.",
    };

    public Command Describe()
    {
        var command = new Command("check", "Builds and runs scenes headless, and reports mistakes in their wiring.")
        {
            _scene,
            _loads,
        };
        // Leaving the scene out is what makes it a check of the whole game; naming one skips the
        // checks that compare scenes.
        command.SetAction(arguments =>
            arguments.GetValue(_loads)
                ? Load(arguments.ScenesOf(_scene))
                : Run(arguments.ScenesOf(_scene), isWholeGame: arguments.GetValue(_scene) is null)
        );
        return command;
    }

    private static int Run(IEnumerable<SceneType> scenes, bool isWholeGame)
    {
        // AsOrdered keeps the reports in the order of the scenes, whichever finishes first, and
        // ToArray waits for them all, so nothing is printed from several threads.
        var reports = scenes.AsParallel().AsOrdered().Select(SceneCheck.Run).ToArray();
        var problems = reports.Sum(report => Print($"{report.Scene}", report.Problems));
        // These need the reports of every scene: a kind that is idle in one may well be busy in
        // another.
        if (isWholeGame)
        {
            problems += Print("All scenes", [.. KindCheck.FindIdle(reports.SelectMany(report => report.Kinds))]);
            problems += Print("Members", UncalledMembers.FindMismarked());
            problems += Print("Defaults", ReplacedDefaults.FindMismarked(reports.Select(report => report.Defaults)));
        }
        return problems > 0 ? 1 : 0;
    }

    private static int Load(IEnumerable<SceneType> scenes)
    {
        var reports = scenes.AsParallel().AsOrdered().Select(scene => (scene, LoadCheck.Run(scene))).ToArray();
        return reports.Sum(report => Print($"{report.scene}", report.Item2)) > 0 ? 1 : 0;
    }

    private static int Print(string title, IReadOnlyList<string> problems)
    {
        Console.WriteLine($"{title}: {problems.Count} problems");
        foreach (var problem in problems)
            Console.WriteLine($"  {problem}");
        return problems.Count;
    }
}
