/*
 * Checks which finished tasks TaskInfoPanel announces, and that it does so one after another. The
 * story is set up with tasks that should be passed over beside those that should be told; the test
 * then finishes them with the watch shut and samples the panel's title and alpha as time runs.
 */
using Housecat.Engine.UI;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Story;
using Housecat.Game.Tests.Quests;

namespace Housecat.Game.Tests.Hud;

public sealed class FinishedTaskNewsTests
{
    [Fact]
    public void Each_task_without_a_card_is_told_in_turn_with_the_watch_shut()
    {
        using var game = new HudGame(story: story =>
        {
            // B brings a message of its own, the second side task is given no money, and the third
            // ends at once. None of these three may appear on the panel, which leaves C and
            // "Aside".
            story.QuestPhases[0].Tasks[1].SceneObject.Add(new AwardSendMessageToInfoPanel { Message = "B done" });
            HandTask.Under(story.SideTasksParent, "Aside", money: 1);
            HandTask.Under(story.SideTasksParent, "Step of another");
            HandTask.Under(story.SideTasksParent, "Done from the start").EndsAtOnce = true;
        }).WithoutRating().AnswerWatch();
        game.Player.Press(Engine.Input.Key.Tab);
        var panel = game.Find<TaskInfoPanel>();
        // An empty title shows that the task done from the start was not announced.
        Assert.Equal("", panel.titleLabel.Text);

        game.Task("B").Do();
        game.RunSeconds(1);
        Assert.Equal(0, panel.Require<UiGroup>().Alpha);

        game.Player.Press(Engine.Input.Key.Enter).Wait(3);
        game.Task("C").Do();
        // C and both side tasks finish together, so their news has to queue: C is up after 0.5
        // seconds, "Aside" after 4, and after 7.5 the panel is hidden because "Step of another"
        // gets no turn.
        foreach (var aside in game.Service<QuestSystem>().AllSideTasks.Take(2))
            ((HandTask)aside).Do();
        game.RunSeconds(0.5f);
        Assert.Equal(("C", 1f), (panel.titleLabel.Text, panel.Require<UiGroup>().Alpha));
        Assert.Equal(("Done!", $"+{HudGame.Money}"), (panel.descriptionLabel.Text, panel.awardFishLabel.Text));

        game.RunSeconds(3.5f);
        Assert.Equal(("Aside", 1f), (panel.titleLabel.Text, panel.Require<UiGroup>().Alpha));
        Assert.Equal("A secret extra!", panel.descriptionLabel.Text);
        game.RunSeconds(3.5f);
        Assert.Equal(0, panel.Require<UiGroup>().Alpha);
    }
}
