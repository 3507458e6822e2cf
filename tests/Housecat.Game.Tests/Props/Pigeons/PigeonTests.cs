/*
 * Plays pigeon props in a simulated scene: frightened off by the cat, squeezed in its grip, and
 * asked whether they may be deactivated. Each test builds its own game, drives the player or the
 * logic component, lets simulated time pass and then asserts, so the waits are part of what is
 * tested.
 */
using Housecat.Content.Props;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Pigeons;
using Housecat.Game.Quests.Tasks.Animals;

namespace Housecat.Game.Tests.Props;

public sealed class PigeonTests
{
    [Fact]
    public void A_pigeon_that_sees_the_cat_flies_to_its_other_perch()
    {
        var task = new TaskChaseAwayPigeons();
        // The half turn matters: the same pigeon at the same spot without it has its back to the
        // cat, as in the test of being caught from behind.
        using var game = new PropGame(
            scene => PropGame.Put(scene, Pigeons.GaragePigeon(), new(0, 0, 2), turn: 180),
            task
        );
        Assert.False(task.IsCompleted);

        game.Player.WalkTo(new Vector3(0, 0, 1)).Wait(3);

        Assert.True(task.IsCompleted);
        Assert.InRange(
            Vector3.Distance(game.Named("Pigeon").Transform.Position, game.Named("Second perch").Transform.Position),
            0,
            0.01f
        );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pigeon_caught_from_behind_lets_go_one_dropping_for_each_squeeze(bool isOfTheStreet)
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, isOfTheStreet ? Pigeons.StreetPigeon() : Pigeons.GaragePigeon(), new(0, 0, 2));
            // This block on the Character layer, a metre past the pigeon, gives the droppings
            // something to strike.
            CatGame.Block(scene, new(0, 0, 3), new(2, 2, 0.1f), GameLayers.Character);
        });
        var hits = 0;
        Poop.PoopHit += (_, _) => hits++;

        game.Player.WalkTo(new Vector3(0, 0, 1.5f))
            .Interact(game.Named("Pigeon"))
            .Wait(0.6f)
            .LookAt(new Vector3(0, 0.6f, 3));
        // A squeeze of 1.5 seconds gives one hit and a later one of 0.3 seconds one more, so the
        // count follows presses and not time held.
        game.Player.Squeeze(1.5f).Wait(0.2f);
        Assert.Equal(1, hits);
        game.Player.Squeeze(0.3f).Wait(1);
        Assert.Equal(2, hits);

        game.RunSeconds(5);
        Assert.Empty(game.Scene.FindAll<Poop>());
    }

    [Fact]
    public void A_street_pigeon_may_sleep_only_as_its_idling_starts_over_and_never_in_flight()
    {
        using var game = new PropGame(() => Pigeons.StreetPigeon(), new(0, 0, 4));
        var pigeon = game.Find<PigeonStreetLogic>();
        // Waiting first for a refusal makes the permission that follows a fresh change and not the
        // starting state.
        game.RunUntil(() => !pigeon.IsCanBeDeactivated(), withinSeconds: 2);
        game.RunUntil(pigeon.IsCanBeDeactivated, withinSeconds: 10);

        pigeon.FlyAway(withUntouhableDelay: false);
        game.RunSeconds(0.2f);

        // Checked frame by frame, since one look at the end could miss a brief permission.
        for (var frame = 0; frame < 60; frame++)
        {
            game.RunFrames(1);
            Assert.False(pigeon.IsCanBeDeactivated());
        }
    }
}
