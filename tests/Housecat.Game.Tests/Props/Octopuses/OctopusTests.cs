/*
 * Covers three octopuses: one put together from tentacles, one in the vents that wants a banknote,
 * and one frozen that must be pulled free. The player carries, pays or claws, and the tests then
 * look at renderers, bubbles, tasks and what the cat holds. The frozen one is freed in two ways,
 * by a long pull that completes the task and by a restored scene point that must leave the task
 * open.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Game.Props.Octopuses;
using Housecat.Game.Quests.ScenePoints.Animals;
using Housecat.Game.Quests.Tasks.Animals;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.Props;

public sealed class OctopusTests
{
    [Fact]
    public void The_kitchen_octopus_appears_only_when_every_tentacle_is_laid()
    {
        using var game = new PropGame(scene =>
        {
            // The same two props are laid in the scene and given to the octopus as its missing
            // pieces, and the new names let the test tell them apart.
            Prop[] legs = [Octopuses.Tentacle().Renamed("Left"), Octopuses.Tentacle().Renamed("Right")];
            PropGame.Put(scene, legs[0], new(-0.6f, 0, 0.3f));
            PropGame.Put(scene, legs[1], new(0.6f, 0, 0.3f));
            PropGame.Put(scene, Octopuses.InPieces(legs), new(0, 0, 1.2f));
        });
        var octopus = game.Find<OctopusKitchen>();

        // The index pairs a leg with its attacher. The body is checked at the start of a pass, so
        // with none and with one leg laid, and it must be hidden both times.
        foreach (var (i, leg) in new[] { "Left", "Right" }.Index())
        {
            Assert.DoesNotContain(octopus.mainRenderers, renderer => renderer.Enabled);
            game.Take(game.Named(leg));
            game.Player.StandBy(octopus.octopusAttachers[i]).Interact(octopus.octopusAttachers[i]).Wait(1);
        }

        Assert.All(octopus.mainRenderers, renderer => Assert.True(renderer.Enabled));
        Assert.False(game.Named("Left").IsActiveSelf);
    }

    [Fact]
    public void The_vents_octopus_asks_for_money_and_runs_off_when_it_is_paid()
    {
        using var game = new PropGame(scene =>
        {
            // The note is put in the scene first because the octopus is built with that very
            // object as its payment.
            var note = PropGame.Put(scene, Octopuses.Banknote(), new(0, 0, 0.4f));
            PropGame
                .Put(scene, Octopuses.InTheVents(note), new(0, 0, 2.5f))
                .Surroundings("Vents", default, 1.2f, AreaZoneType.Vents);
        });
        var bubble = game.Find<InfoBubble>().SceneObject;
        Assert.False(bubble.IsActiveSelf);

        game.Take(game.Named("Banknote"));
        game.Player.WalkTo(new Vector3(0, 0, 1.9f)).Wait(0.2f);
        Assert.True(bubble.IsActiveSelf);
        game.Player.Interact(game.Named("Till")).Wait(3);

        Assert.False(bubble.IsActiveSelf);
        Assert.False(game.Named("Octopus").IsActiveSelf);
        // Looking at the till again must offer nothing, so the octopus cannot be paid twice.
        game.Player.LookAt(game.Named("Till"));
        Assert.False(game.ShowsPrompt);
    }

    [Fact]
    public void The_octopus_springs_back_from_a_tug_and_comes_free_with_a_long_pull()
    {
        var task = new TaskUnfreezeOctopus();
        using var game = new PropGame(Octopuses.Frozen, new(0, 0, 0.5f), task);
        var part = game.Find<OctopusPart>();

        // The turn happens while the claw holds on. Ten degrees is too short a pull, and a second
        // after letting go the part must be back within 0.02 of z 0.5.
        game.Claw(part, () => game.Player.Turn(10).Wait(0.3f));
        game.RunSeconds(1);
        Assert.False(part.IsUnfreezed);
        Assert.Equal(0.5f, part.Transform.Position.Z, 0.02f);

        // Backs away until the task completes, for a second at most, then lets the body settle
        // before it is picked up.
        game.Claw(part, () => game.Player.HoldUntil(Key.S, () => task.IsCompleted, withinSeconds: 1));
        game.RunSeconds(1.5f);
        game.Take(part.SceneObject);

        Assert.NotNull(game.Held);
        // The tips must have followed the body, with none left stretched out to where it was
        // frozen.
        Assert.All(
            part.visualBones,
            tip => Assert.InRange(Vector3.Distance(tip.Position, part.Transform.Position), 0, 0.25f)
        );
    }

    [Fact]
    public void A_restored_octopus_is_free_without_ending_the_task()
    {
        var task = new TaskUnfreezeOctopus();
        using var game = new PropGame(Octopuses.Frozen, new(0, 0, 0.5f), task);
        var point = game.Spawn<ScenePointUpdateOctopusFreeze>();
        // The point is told which tag to work on before Init and the state change run.
        point._octopusTag = typeof(OctopusCenterTag);

        point.Init();
        // State 1 frees the octopus, as the taking below shows, but must not count as the player's
        // own success.
        point.RealChangeState(1);
        game.RunSeconds(1);
        game.Take(game.Find<OctopusPart>().SceneObject);

        Assert.NotNull(game.Held);
        Assert.False(task.IsCompleted);
    }
}
