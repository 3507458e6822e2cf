using Housecat.Engine.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Movement;

namespace Housecat.Dev.Sessions;

internal static class Soak
{
    /// <summary>Metres. Nothing of any scene lies this low, and the net that would restart it is lower still.</summary>
    private const float LostBelow = -6f;

    /// <summary>Returns what went wrong, or null.</summary>
    public static string? Run(SceneType scene, int seed, float minutes, bool isRealTime = false)
    {
        using var game = new HeadlessGame(scene, seed, isRealTime);
        var player = new RandomPlayer(game.Input, seed);
        var time = game.Runtime.Time;
        var stuck = new StuckWatch();
        while (time.RealTime < minutes * 60f)
        {
            player.Act(game.Runtime);
            game.Step();
            if (time.FrameCount % 10 != 0)
                continue;
            if ((FindFailure(game) ?? stuck.Find(game.Runtime.Scene, time.RealTime)) is { } failure)
                return $"After {time.RealTime:0.0} s in {game.Runtime.Scene.Name}: {failure}";
        }

        return null;
    }

    private static string? FindFailure(HeadlessGame game)
    {
        var scene = game.Runtime.Scene;
        if (game.Complaints.Find(entry => entry.Exception is not null).Text is { } exception)
            return exception;
        if (Array.Find(scene.FindAll<PhysicsBody>(), body => !IsFinite(body)) is { } broken)
            return $"{broken} has a pose or a speed that is not a number.";
        if (scene.Find<PlayerMovement>()?.Transform.Position is { Y: < LostBelow } position)
            return $"the cat is lost at {position}.";
        return null;
    }

    private static bool IsFinite(PhysicsBody body) =>
        float.IsFinite(
            body.Transform.Position.LengthSquared()
                + body.Transform.Rotation.LengthSquared()
                + body.Velocity.LengthSquared()
        );
}
