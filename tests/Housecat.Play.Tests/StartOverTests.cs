/*
 * Plays one location's story to its end, resets the progress through the pause menu and plays the
 * story again in the same running game. The local Play function builds a fresh walkthrough for
 * each round, because the reset brings in a newly loaded scene. Between the rounds no story task
 * may still count as completed.
 */
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Pause;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.ButcherShop;
using Housecat.Walkthroughs.Garage;
using Housecat.Walkthroughs.House;
using Housecat.Walkthroughs.Outside;

namespace Housecat.Play.Tests;

public sealed class StartOverTests
{
    [Theory]
    [InlineData(SceneType.GrannyHouseScene)]
    [InlineData(SceneType.GrannyGarageScene)]
    [InlineData(SceneType.OutsideScene)]
    [InlineData(SceneType.ButcherShopScene)]
    public void A_story_that_was_started_over_can_be_played_to_its_end_again(SceneType location)
    {
        using var game = TestGame.In(location);
        Play();

        var reset = game.Scene.Require<ResetProgressLogic>();
        game.Player.Press(Key.Escape).Wait(0.5f).Click(reset.resetProgressButton).Wait(0.5f);
        game.Player.Click(reset._resetProgressPanel.yesButton);
        game.AwaitNextScene();

        Assert.DoesNotContain(game.Quests.SceneStoryTasks, task => task.IsCompleted);
        Play();

        void Play()
        {
            // The last arm takes whatever location is not named above it, so a scene added to the
            // test data gets the shop walkthrough unless it has an arm of its own.
            Walkthrough walkthrough = location switch
            {
                SceneType.GrannyHouseScene => new HouseWalkthrough(game),
                SceneType.GrannyGarageScene => new GarageWalkthrough(game),
                SceneType.OutsideScene => new OutsideWalkthrough(game),
                _ => new ShopWalkthrough(game),
            };
            walkthrough.PlayStory();
        }
    }
}
