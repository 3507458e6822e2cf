/*
 * Plays the whole outside story, and apart from it the side tasks, through an OutsideWalkthrough.
 * Both tests restart once more at the end and only then look at the scene, so they judge what was
 * saved and restored, not what was left in memory. The story test finally leaves for the butcher's
 * shop, which shows that the way on is open.
 */
using Housecat.Content.Tags;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Slingshots;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.Outside;

namespace Housecat.Play.Tests.Outside;

public sealed class OutsideStoryTests
{
    /// <summary>Once with everybody awake, and once with peace and a restart after each task.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_task_can_be_done_in_story_order(bool restartsAfterEach)
    {
        // The flag also decides drawing: only the run with restarts is drawn.
        using var game = TestGame.In(SceneType.OutsideScene, isDrawn: restartsAfterEach);
        var walkthrough = new OutsideWalkthrough(game) { AreMindsAwake = !restartsAfterEach };
        walkthrough.PlayStory(restartsAfterEach);

        walkthrough.Restart();
        game.Player.Wait(1);
        Assert.Null(game.Scene.Find<MailTag>());
        Assert.Null(game.Scene.Find<LawnTreasureTag>());
        Assert.Empty(game.Scene.FindAll<SlotAttachable>());
        Assert.True(game.Scene.Require<Fireplace>().garbageStaticVisualsEnd.IsActiveSelf);
        Assert.True(game.Scene.Require<DogSplashModule>().IsCanalizationOpen);
        walkthrough.LeaveFor(SceneType.ButcherShopScene);
        Assert.Equal("", string.Join('\n', game.LateShaders));
    }

    [Fact]
    public void Every_side_task_can_be_done()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var walkthrough = new OutsideWalkthrough(game);
        walkthrough.PlaySideTasks();
        walkthrough.Restart();
        game.Player.Wait(3);
        Assert.Empty(game.Scene.FindAll<SlingshotTargetAimPart>());
        // Inactive ducks are searched too, so one that is switched off must still count as broken.
        Assert.All(
            game.Scene.FindAll<ClayDuckTag>(includeInactive: true),
            duck => Assert.True(duck.Require<Breakable>().IsBreaked)
        );
    }
}
