/*
 * Plays the late phases of the butcher shop scene and checks the ending, loot, barred places and
 * the guests' entrance. SkipTo jumps the quests to a named phase and restarts the walkthrough, and
 * In turns a place within a named room into world coordinates. Tests then drive the player or the
 * walkthrough and read the scene's props and tasks.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Props.Lamps;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.Octopuses;
using Housecat.Game.Props.Passwords;
using Housecat.Game.Props.Plugs;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.ButcherShop;

namespace Housecat.Play.Tests.ButcherShop;

public sealed class BackOfShopTests
{
    [Fact]
    public void The_last_task_ends_the_game_and_everything_stays_as_it_was_left()
    {
        using var game = TestGame.In(SceneType.ButcherShopScene);
        var walkthrough = SkipTo(game, "The big freeze");

        walkthrough.PlayStory();
        Assert.InRange(game.Player.Position.Y, 0.4f, 0.5f);
        AssertTheEnd();
        // The ending must hold straight after the last task and again after a restart, so the same
        // check runs on both sides of it. What follows looks at the restarted scene.
        walkthrough.Restart();
        game.Player.Wait(3).Press(Key.Tab);
        AssertTheEnd();

        game.Player.StandAt(In(game, "Cold room", 2.6f, 1)).Wait(1);
        Assert.InRange(game.Scene.Require<FridgeLogic>().CurrentTargetTemperature, -25, -19);
        Assert.Equal(1, game.Scene.Require<FridgeLogic>().plug._stateIndex);
        Assert.Null(game.Scene.Find<IceFireplace>());

        game.Player.StandAt(In(game, "Octopus home", 2.6f, 1.2f)).Wait(1);
        // The octopus is measured against the object named Bather, so moving the bath in the scene
        // does not break the check.
        var bath = game.Scene.FindNamed("Bather")!.Transform.Position;
        Assert.InRange(Vector3.Distance(game.Scene.Require<RescuedOctopusTag>().Transform.Position, bath), 0, 0.2f);
        Assert.All(game.Scene.Require<OctopusKitchen>().mainRenderers, part => Assert.True(part.Enabled));

        game.Player.WalkTo(In(game, "Butcher's den", 0.5f, 1.6f)).WalkTo(In(game, "Butcher's den", 3, 2)).Wait(1);
        Assert.All(game.Scene.FindAll<ElectroPlug>(), socket => Assert.True(socket.IsAttachedCorrect));
        Assert.All(game.Scene.FindAll<LightBulb>(), bulb => Assert.True(bulb.IsLight));
        Assert.True(game.Scene.Require<PasswordBoardLogic>().IsOpened);

        // The text has to be nearly full size, not merely switched on, so the check waits up to
        // six seconds for it. The text for finishing a single location must stay hidden.
        void AssertTheEnd()
        {
            var watch = game.Scene.Require<CatWatchPC>();
            game.RunUntil(
                () => watch._finishAllTasksText is { IsActiveAndEnabled: true, Transform.LocalScale.X: > 0.9f },
                withinSeconds: 6
            );
            Assert.False(watch._finishLocationTasksText.IsActiveAndEnabled);
            Assert.NotNull(game.Scene.Find<PartyTag>());
            Assert.NotNull(game.Scene.Find<FinaleTag>());
        }
    }

    [Fact]
    public void Meat_knocked_off_the_cold_rooms_rails_is_loot_too()
    {
        using var game = TestGame.In(SceneType.ButcherShopScene);
        SkipTo(game, "The big freeze").NextTask();
        game.Player.StandAt(In(game, "Cold room", 2.6f, -1)).Wait(0.5f);

        // Moves the last piece of meat through the air without the player touching it; the raid
        // must complete even so.
        game.Scene.FindAll<ColdMeatTag>()[^1].Transform.Position = In(game, "Cold room", 2.6f, -2) + Vector3.Up;

        game.RunUntil(() => game.Task("Raid the cold room").IsCompleted, withinSeconds: 2);
    }

    [Fact]
    public void What_can_be_done_only_once_is_out_of_reach_until_it_is_asked_for()
    {
        using var game = TestGame.In(SceneType.ButcherShopScene);
        SkipTo(game, "The big freeze");
        var (player, octopus) = (game.Player, game.Scene.Require<OctopusPart>());

        AssertBarred(In(game, "Cold room", 2.6f, -1), by: "the steel doors");
        AssertBarred(In(game, "Cold room", 3.9f, 4), by: "the boards");
        AssertBarred(In(game, "Butcher's den", 2.3f, 3.2f), by: "the vault's door");

        player.StandAt(In(game, "Attic", 5.2f, 1.1f));
        // The height shows that the cat stands on the attic's floor and has not dropped to the
        // room below.
        Assert.InRange(player.Position.Y, 2.7f, 2.9f);

        var lighter = game.Scene.Require<SimpleLighter>();
        player.StandAt(In(game, "Attic", 5.55f, 2.8f)).Interact(lighter).Hit().Squeeze(1);
        // Even picked up, hit with and squeezed, the lighter must end within 0.2 of the attic
        // case.
        Assert.InRange(
            Vector3.Distance(lighter.Transform.Position, game.Scene.Require<AtticCase>().Transform.Position),
            0,
            0.2f
        );

        // Grips the octopus with the right button and backs away for a second, which must not pull
        // it free at this stage.
        player
            .StandAt(In(game, "Cold room", 2.6f, 3.4f))
            .Interact(octopus)
            .Holding(MouseButton.Right, () => player.Wait(0.6f).Hold(Key.S, 1));
        Assert.False(octopus.IsUnfreezed);

        // Walks forward for 1.5 seconds and expects less than one unit of progress along Z. The
        // name of the barrier appears as the message if the cat gets through.
        void AssertBarred(Vector3 from, string by) =>
            Assert.True(
                player.StandAt(from).Face(from + Vector3.Forward).Hold(Key.W, 1.5f).Position.Z < from.Z + 1,
                by
            );
    }

    [Fact]
    public void A_guest_is_in_view_however_the_cat_was_turned_when_it_shut_its_eyes()
    {
        using var game = TestGame.In(SceneType.ButcherShopScene);
        var walkthrough = SkipTo(game, "Top cat");
        // Turns the cat far from its resting view, so the next task has to set the view itself for
        // the check below to pass.
        game.Player.Turn(right: 130, up: 50);

        walkthrough.NextTask();

        Assert.InRange(Vector3.Distance(game.Player.Position, In(game, "Vault", 2.3f, 0.9f)), 0, 0.1f);
        var (eyes, guests) = (game.Player.Eyes, game.Scene.Require<WelcomeTag>().Transform.Children.ToArray());
        // Heights are dropped from both directions, so the angle is purely sideways. One guest
        // within 50 degrees of the view is enough.
        Assert.Contains(
            guests,
            guest => Vector3.Angle((guest.Position - eyes.Position).WithY(0), eyes.Forward.WithY(0)) < 50
        );
        Assert.Null(game.Scene.Find<PodiumTag>());
    }

    /// <summary>
    /// Adds the offset to the position of the object with the room's name, so x and z are measured
    /// from the room's origin and the height is the room's own.
    /// </summary>
    private static Vector3 In(TestGame game, string room, float x, float z) =>
        game.Scene.FindNamed(room)!.Transform.Position + new Vector3(x, 0, z);

    /// <summary>
    /// Starts at the first task of the phase. First throws for an unknown name, so a renamed phase
    /// fails here and not later in a test.
    /// </summary>
    private static ShopWalkthrough SkipTo(TestGame game, string phase)
    {
        game.Quests.SkipTo(game.Quests.SceneQuestPhases.First(each => each.Name == phase).Tasks[0]);
        var walkthrough = new ShopWalkthrough(game);
        walkthrough.Restart();
        return walkthrough;
    }
}
