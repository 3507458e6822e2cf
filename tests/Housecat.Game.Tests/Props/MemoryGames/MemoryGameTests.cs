/*
 * Plays the tabletop memory game through its own controls, once to a win and beyond, and once
 * switched off midway. Each test builds a scene and waits for IsWaitInput before answering. In the
 * first, a per-frame hook logs which lamp lights up, and Watch turns the end of that log into the
 * next answer.
 */
using Housecat.Content.Props;
using Housecat.Engine.Physics;
using Housecat.Engine.Timing;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.MemoryGames;
using Housecat.Game.Quests.Tasks.Games;

namespace Housecat.Game.Tests.Props;

public sealed class MemoryGameTests
{
    [Fact]
    public void Repeating_the_flashes_wins_a_prize_a_slip_starts_over_and_the_lid_must_be_shut_to_go_on()
    {
        var task = new TaskMemoryGame();
        using var game = DeviceGames.With(scene => scene.Put(MemoryGames.Tabletop(steps: 3), 0, 0, 0.5f), task);
        var memory = game.Scene.Require<MemoryGame>();
        var lamps = game.Scene.FindAll<MemoryGameButton>();
        var (flashes, wasLit) = (new List<string>(), (MemoryGameButton?)null);
        game.Runtime.Loop.On(FramePhase.Layout, NoteFlash);
        game.Use("On and off");

        game.Use(Watch(1));
        // Round two is answered wrongly on its first colour: Blue if the sequence began with Red,
        // otherwise Red. The loop below then has to start again from one flash.
        game.Use(Watch(2)[0] == "Red" ? "Blue" : "Red");
        for (var length = 1; length <= 3; length++)
        {
            Assert.False(task.IsCompleted);
            game.Use(Watch(length));
        }
        game.RunSeconds(5);
        Assert.True(task.IsCompleted);
        Assert.True(memory.IsCapOpen);
        Assert.InRange(game.Scene.Require<Edible>().Transform.Position.Y, -0.01f, 0.08f);

        // The lid sweeps off what lies in its way.
        var prize = game.Scene.Require<Edible>().Require<Rigidbody>();
        prize.Position = game.Thing("Lid").Transform.Position + new Vector3(0, 0.02f, -0.08f);
        game.RunSeconds(0.3f);
        game.Use("Lid");
        game.Use(Watch(4));
        Assert.Single(memory._prizes);

        string[] Watch(int length)
        {
            game.RunUntil(() => memory.IsWaitInput, withinSeconds: 5);
            // The tail of the log is the sequence just shown, whatever was logged in earlier
            // rounds; a log shorter than length throws.
            return [.. flashes[^length..]];
        }

        void NoteFlash()
        {
            var lit = Array.Find(
                lamps,
                lamp => lamp.Renderer.Material.Colour.G > (lamp.baseColor.G + lamp.brightColor.G) / 2
            );
            // A lamp is added only when it takes over from another lamp or from darkness, so a
            // flash lasting many frames counts once and Red, dark, Red counts twice.
            if (lit is not null && lit != wasLit)
                flashes.Add(lit.SceneObject.Name);
            wasLit = lit;
        }
    }

    [Fact]
    public void Switched_off_while_it_waits_the_memory_game_goes_dark_and_takes_no_answer()
    {
        using var game = DeviceGames.With(scene => scene.Put(MemoryGames.Tabletop(steps: 3), 0, 0, 0.5f));
        var memory = game.Scene.Require<MemoryGame>();
        game.Use("On and off");
        game.RunUntil(() => memory.IsWaitInput, withinSeconds: 5);

        game.Use("On and off", "Red");
        game.RunSeconds(0.2f);

        Assert.False(memory.IsWaitInput);
        Assert.All(
            game.Scene.FindAll<MemoryGameButton>(),
            lamp => Assert.Equal(lamp.OffColor.G, lamp.Renderer.Material.Colour.G, 0.01f)
        );
    }
}
