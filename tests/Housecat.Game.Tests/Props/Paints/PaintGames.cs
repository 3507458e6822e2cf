/*
 * Sets up games around one side task and gives the paint tests chained player steps.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Game.Tests.Props;

internal static class PaintGames
{
    public static CatGame With(QuestTask task, Action<Scene> build, ScenePoint? point = null) =>
        new(build, quests: () => [task.AsSideTask(point)]);

    /// <summary>
    /// Checks that the thing is really in hand, so a failed pick-up shows here and not in a later
    /// stroke, and returns the player for chaining.
    /// </summary>
    public static TestPlayer Take(this CatGame game, SceneObject thing)
    {
        game.Player.StandBy(thing).Interact(thing).Wait(0.6f);
        Assert.Equal(thing, game.Held?.SceneObject);
        return game.Player;
    }

    /// <summary>Stands that far before a point, and looks at it.</summary>
    public static TestPlayer Before(this TestPlayer player, Vector3 point, float distance) =>
        player.StandAt(new(point.X, 0, point.Z - distance)).LookAt(point).Wait(0.3f);
}
