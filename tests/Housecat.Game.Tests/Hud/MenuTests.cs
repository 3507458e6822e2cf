/*
 * Checks menus and cards together with the services behind them: pages that lock the play button,
 * a button that pays once, the card after a task, the rating question and the ad that doubles a
 * reward. The first two tests build a small screen in a FixtureGame. The others run a HudGame
 * whose tasks get a message from AddMessages, get past the watch with AnswerWatch, then finish
 * tasks and follow the card over time. WithoutRating keeps the rating question out where it would
 * follow the card.
 */
using Housecat.Content.Hud;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Story;
using Housecat.Game.Tests.Quests;
using Housecat.Publisher;
using Housecat.Publisher.Platform;
using Housecat.Testing.Publishing;

namespace Housecat.Game.Tests.Hud;

public sealed class MenuTests
{
    [Fact]
    public void The_play_button_follows_the_page_in_the_middle()
    {
        using var game = new FixtureGame(scene =>
        {
            var screen = Canvas.OnScreen("Menu");
            var carousel = screen.AddCarousel(400);
            // The first page is locked and the second open, so a single step of the carousel has
            // to change all three buttons.
            carousel.AddPanel().With(new MainMenuTargetURLPanel { isLocked = true });
            carousel.AddPanel().With(new MainMenuTargetURLPanel());
            screen.With(
                new MainMenuTargetRoomLogic
                {
                    _carousel = carousel,
                    playButton = screen.AddMainButton("Play", 100),
                    playButtonImage = screen.AddBox(Colour.White),
                    defaultButtonContent = screen.AddPanel().SceneObject,
                    tryButtonContent = screen.AddPanel().SceneObject,
                    leftButton = screen.AddMainButton("Left", 100),
                    rightButton = screen.AddMainButton("Right", 100),
                }
            );
            scene.Spawn(screen.SceneObject);
        });
        var menu = game.Scene.Require<MainMenuTargetRoomLogic>();
        // The order is left, play, right: on the locked first page there is nothing to the left,
        // nothing to play and one page to the right.
        Assert.Equal((false, false, true), Usable());

        menu._carousel.GoToNext();
        game.RunSeconds(1);

        Assert.Equal((true, true, false), Usable());
        Assert.False(menu.defaultButtonContent.IsActiveSelf);

        (bool, bool, bool) Usable() =>
            (menu.leftButton.Interactable, menu.playButton.Interactable, menu.rightButton.Interactable);
    }

    [Fact]
    public void The_community_button_pays_once()
    {
        using var game = new FixtureGame(scene =>
        {
            var screen = Canvas.OnScreen("Menu");
            screen
                .AddMainButton("Community", 100)
                .With(
                    new DiscordButtonListener
                    {
                        defaultButtonVisual = screen.AddBox(Colour.White),
                        moneyButtonVisual = screen.AddBox(Colour.White),
                    }
                );
            scene.Spawn(screen.SceneObject);
        });
        var totals = new List<int>();
        // Listening starts before the first click, so every payment the clicks cause leaves a
        // total in the list.
        game.Service<ITransactionRepoService>().OnMoneyUpdated += (total, _) => totals.Add(total);

        game.Scene.Require<Button>().Click();
        game.Scene.Require<Button>().Click();
        // The reload builds the scene again, so the button has to learn from what was stored that
        // it has already paid.
        game.Reload();

        // One entry means that neither the second click nor the reload paid again.
        Assert.Equal([100], totals);
        Assert.False(game.Scene.Require<DiscordButtonListener>().moneyButtonVisual.SceneObject.IsActiveSelf);
    }

    [Fact]
    public void The_rating_is_asked_for_after_a_tasks_card_until_it_is_answered()
    {
        using var game = new HudGame(story: AddMessages).AnswerWatch();
        var (done, rate) = (game.Find<TaskCompletePopup>(), game.Find<RateUsPopup>());

        game.Task("B").Do();
        game.RunSeconds(0.5f);
        Assert.Equal(("B done", "+10"), (done._questText.Text, done._moneyRewardText.Text));
        Assert.Equal((true, false), (done.IsActiveAndEnabled, rate.IsActiveAndEnabled));
        // Half a second in, the card is up but neither of its buttons can be pressed yet.
        Assert.False(done.closeButton.IsUsable);
        Assert.False(done.RewardButton.IsUsable);

        // The question waits for the card to go, and it comes without taking the pointer from the
        // player.
        game.RunUntil(() => rate.IsActiveAndEnabled, withinSeconds: 10);
        Assert.Equal((false, true), (done.IsShowing, game.Input.IsPointerCaptured));

        // The question was left unanswered, so C's card pushes it aside and it returns once that
        // card has gone.
        game.Task("C").Do();
        game.RunSeconds(0.5f);
        Assert.Equal((true, false), (done.IsActiveAndEnabled, rate.IsActiveAndEnabled));
        game.RunUntil(() => rate.IsActiveAndEnabled, withinSeconds: 10);
        game.Player.Press(Key.Enter).Wait(1);
        game.Task("D").Do();
        // IsShowing is also true for a card that waits its turn, so false here means the question
        // is not even waiting.
        Assert.Equal((true, false), (done.IsShowing, rate.IsShowing));
    }

    [Fact]
    public void The_card_lets_the_player_go_on_before_it_comes_and_goes_by_itself()
    {
        using var game = new HudGame(story: AddMessages).WithoutRating().AnswerWatch();
        var done = game.Find<TaskCompletePopup>();
        game.Task("C").Do();
        game.RunSeconds(1.9f);
        // The card already counts as showing while its alpha is still 0, which leaves the player
        // an undisturbed view for almost two seconds.
        Assert.Equal((true, 0f), (done.IsShowing, done.GetInChildren<Image>()!.Require<UiGroup>().Alpha));
        Assert.True(game.Input.IsPointerCaptured);

        // He can look round, use things and walk meanwhile.
        game.Player.Hold(Key.W, 1.3f).Press(Key.E).Wait(0.2f).Press(Key.W);
        // The card can be closed by now, yet the pointer is still captured and neither walking nor
        // E has sent it away.
        Assert.Equal((true, true), (done.closeButton.IsUsable, game.Input.IsPointerCaptured));
        Assert.True(done.IsShowing);
        // No key is pressed from here on; the card has to leave by its own clock.
        game.Player.Wait(3);
        Assert.False(done.IsShowing);
    }

    [Fact]
    public void An_ad_doubles_the_task_that_is_shown_and_only_a_story_task()
    {
        var (platform, ads) = (
            new ScriptedPlatform { EmbeddedConfig = ScriptedMediation.Config },
            new ScriptedMediation()
        );
        using var game = new HudGame(story: story =>
        {
            (PublisherBackends.Current.Platform, PublisherBackends.Current.Mediation) = (platform, ads);
            // C pays 7 so that its award can be told from B's 10 in the sums below. AddMessages
            // comes last because it gives messages to the tasks that exist by then, Side among
            // them.
            story.QuestPhases[0].Tasks[2].MoneyAward = 7;
            HandTask.Under(story.SideTasksParent, "Side");
            AddMessages(story);
        }).WithoutRating().AnswerWatch();
        var popup = game.Find<TaskCompletePopup>();

        game.Task("B").Do();
        game.Task("C").Do();
        // Both tasks are done, but the card still shows B, so the ad has to double B and not the
        // task finished last.
        game.Player.Wait(0.5f).Click(popup.RewardButton);
        ads.Close(watched: true);
        game.RunSeconds(3);

        Assert.Equal((true, false), (game.Task("B").IsDoubleRewarded, game.Task("C").IsDoubleRewarded));
        // 10 for B, 7 for C and 10 more for the watched ad make 27.
        Assert.Equal(("27", false), (game.Stats._moneyText.Text, popup.IsShowing));
        // Both task payments report a total of 17, the sum after B and C together, rather than 10
        // and then 17. The doubled reward is reported apart, under its own place.
        Assert.Equal(
            [
                """{"amount":10,"total":17,"place":"task_complete"}""",
                """{"amount":7,"total":17,"place":"task_complete"}""",
                """{"amount":10,"total":27,"place":"task_double_reward"}""",
            ],
            platform.Named("soft_income").Select(sent => sent.Context)
        );

        // Waits until another ad is ready; otherwise the reward button could be unusable merely
        // for want of an ad, and the check on the side task would prove nothing.
        game.RunUntil(
            () => Corvenna.RewardedAvailable(game.Find<TaskCompleteOfferLogic>().rewardKey),
            withinSeconds: 5
        );
        ((HandTask)game.Service<QuestSystem>().AllSideTasks[0]).Do();
        Assert.Equal((true, false), (popup.IsShowing, popup.RewardButton.IsUsable));
    }

    /// <summary>
    /// Gives each story and side task an award that sends its name to the card, so finishing "B"
    /// shows "B done". Tasks added to the story after this call get no message.
    /// </summary>
    private static void AddMessages(QuestContainer story)
    {
        foreach (var task in story.StoryTasks.Concat(story.SideTasks))
            task.SceneObject.Add(new AwardSendMessageToInfoPanel { Message = $"{task.TaskName} done" });
    }
}
