using Housecat.Game.Application.Scenes;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.ButcherShop;

namespace Housecat.Play.Tests.ButcherShop;

public sealed class ShopStoryTests
{
    /// <summary>Once with everybody awake, and once with peace and a restart after each task.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_task_can_be_done_in_story_order(bool restartsAfterEach)
    {
        using var game = TestGame.In(SceneType.ButcherShopScene, isDrawn: restartsAfterEach);
        new ShopWalkthrough(game) { AreMindsAwake = !restartsAfterEach }.PlayStory(restartsAfterEach);
        Assert.Equal("", string.Join('\n', game.LateShaders));
    }

    [Theory]
    [InlineData("Open the shop")]
    [InlineData("Light the garland")]
    [InlineData("Open the till")]
    [InlineData("Build a burger")]
    public void What_was_done_before_it_is_asked_for_counts(string name)
    {
        using var game = TestGame.In(SceneType.ButcherShopScene);
        var walkthrough = new ShopWalkthrough(game);
        walkthrough.SkipTo(name);
        walkthrough.Restart();
        var task = walkthrough.NextTask();
        walkthrough.Do(task);

        task.ActionTaskStart();
        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void A_player_who_tries_again_after_each_blow_gets_past_the_butcher()
    {
        using var game = TestGame.In(SceneType.ButcherShopScene);
        var walkthrough = new ShopWalkthrough(game) { AreMindsAwake = true };

        while (!game.Task("Pay the toll").IsCompleted)
            walkthrough.PlayUntilDone(lives: 4);
    }

    [Fact]
    public void Every_side_task_can_be_done()
    {
        using var game = TestGame.In(SceneType.ButcherShopScene);
        new ShopWalkthrough(game).PlaySideTasks();
    }
}
