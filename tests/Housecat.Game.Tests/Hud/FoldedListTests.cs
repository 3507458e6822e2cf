/*
 * Checks which task stays open in the list once the cat walks on. The tests finish steps by hand
 * through HudGame.Task, let time run, and read OpenTasks, which joins the names of the unfolded
 * tasks, so a single letter also proves that no other task is open.
 */
using Housecat.Content.Characters.Cat;
using Housecat.Content.Tags;
using Housecat.Engine.Input;

namespace Housecat.Game.Tests.Hud;

/// <summary>Which task a list shows that the player has folded away.</summary>
public sealed class FoldedListTests
{
    [Fact]
    public void It_opens_the_hinted_task_until_it_is_done_and_shortly_one_that_gets_on()
    {
        using var game = HudGame.HintingAt<SafeHintTag>(scene =>
            HudGame.PutThing<SafeHintTag>(scene, new(0, PlayerCat.EyeHeight, 4))
        );
        game.Panels[1].HintButton.Click();
        game.Player.Hold(Key.W, 0.5f);
        Assert.Equal("B", game.OpenTasks);

        // A takes two steps, so this one only moves it on. It opens for a moment, and within six
        // seconds the hinted B has its place back.
        game.Task("A").Do();
        game.RunSeconds(1);
        Assert.Equal("A", game.OpenTasks);
        game.RunSeconds(5);
        Assert.Equal("B", game.OpenTasks);

        game.Task("B").Do();
        game.RunSeconds(2);
        // B's hint ended with the task, so the list falls back to A, which still lacks its second
        // step.
        Assert.Equal("A", game.OpenTasks);
    }

    [Fact]
    public void It_opens_the_next_task_though_a_later_one_has_got_the_first_line()
    {
        using var game = new HudGame().WithoutRating().AnswerWatch();
        game.Task("A").Do();
        game.Task("A").Do();
        game.RunSeconds(2);
        // Two steps finish A, and D moves into its panel. The first panel therefore holds a later
        // task than the second, and the list must go by the story and open B.
        Assert.Equal("D", game.Panels[0].CurrentQuestTask?.TaskName);

        game.Player.Hold(Key.W, 0.5f).Wait(0.5f);
        Assert.Equal("B", game.OpenTasks);
    }
}
