/*
 * Loads a scene headless, checks its components as loaded, then lets it run to see what falls,
 * breaks or complains. All findings end up as lines in one CheckReport, without repeats.
 */
using Housecat.Dev.Sessions;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Checks;

/// <summary>Finds the mistakes that content can make and the compiler can't see.</summary>
internal static class SceneCheck
{
    private const float SecondsToRun = 20f;

    public static CheckReport Run(SceneType type)
    {
        using var game = new HeadlessGame(type);
        var scene = game.Runtime.Scene;
        var components = scene.FindAll<Component>(includeInactive: true);
        List<string> problems =
        [
            .. components.SelectMany(RequiredFields.Check),
            .. SwipeCheck.Check(components),
            .. QuestChecks.Check(scene, type),
        ];

        // Compared before the first step below, while play has not yet changed the numbers.
        var defaults = ReplacedDefaults.Compare(components);
        // Must exist before the loop, since it takes the starting heights and listens for breaks.
        var props = new RestingProps(scene);
        while (game.Runtime.Time.RealTime < SecondsToRun && game.Runtime.Scene == scene)
            game.Step();

        // Missing sounds and animator states are among the log's warnings.
        problems.AddRange([.. props.Check(), .. game.Complaints.Select(entry => $"{entry.Level}: {entry.Line}")]);
        // Joins the components from the start with those present now, so that kinds destroyed or
        // made during the run both count.
        var everSeen = components.Concat(game.Runtime.Scene.FindAll<Component>(includeInactive: true));
        var kinds = everSeen.Select(component => component.GetType()).ToHashSet();
        problems.AddRange(KindCheck.FindAwakened(kinds));
        return new(type, [.. problems.Distinct()], kinds, defaults);
    }
}
