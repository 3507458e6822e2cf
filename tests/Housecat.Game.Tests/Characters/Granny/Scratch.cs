/*
 * Plays whole scenes of Granny and writes a timeline of her behaviour to text files, with no
 * assertions, for a person to read. Each test builds a game, steers the cat and hands the game to
 * Watch, which appends to a shared log. The log is written in a finally block, so a run that
 * throws still leaves its lines up to that point.
 */
using Housecat.Engine.Maths;
using Housecat.Game.Actors.Movement;
using Housecat.Game.Actors.HeldProps;
using Housecat.Game.Actors.Navigation;

namespace Housecat.Game.Tests.Characters.Granny;

public class Scratch
{
    static void Watch(ParlourGame game, float seconds, System.Text.StringBuilder log, float every = 1000)
    {
        string? last = null;
        for (var i = 0; i < seconds * 60; i++)
        {
            game.RunFrames();
            var now = $"{game.Doing} | {game.Glancing} | can {game.Module<CanWeapon>().IsShowed} dead {game.IsCatDead} {game.Module<ActorLocator>().CurrentLocation}";
            // A line is due when the state changes or the interval comes round: 0.5 gives every
            // 30th frame, starting with frame 0. The interval must be at least one frame, as a
            // zero divisor throws.
            if (now != last || i % (int)(every * 60) == 0)
                log.AppendLine($"{game.Runtime.Time.Now:F1} {now} {game.GrannyAt:F2} yaw {game.Module<ActorMover>().RootRotation.EulerAngles.Y:F0} {game.Module<ActorLocator>().LocatorPathState}");
            last = now;
        }
    }

    [Fact]
    public void Day()
    {
        var log = new System.Text.StringBuilder();
        try { using var game = new ParlourGame(); Watch(game, 220, log, 10); }
        finally { File.WriteAllText("/tmp/minds/day.txt", log.ToString()); }
    }

    [Fact]
    public void Chase()
    {
        var log = new System.Text.StringBuilder();
        try {
            using var game = new ParlourGame(); game.RunSeconds(6); game.Player.StandAt(new(5.2f, 0, 4.4f)); game.BreakPlate(new(4.6f, 0, 4.3f)); Watch(game, 16, log, 0.5f);
            log.AppendLine("SHELF"); game.Player.Ready(); game.RunSeconds(4); game.Player.StandAt(ParlourGame.HighShelf); game.BreakPlate(new(6.8f, 0, 3.5f)); Watch(game, 30, log, 1f);
        }
        finally { File.WriteAllText("/tmp/minds/chase.txt", log.ToString()); }
    }
}
