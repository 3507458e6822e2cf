using Housecat.Content.Hud;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Story;
using Housecat.Game.Tests.Characters.Anatomy;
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
        game.Service<ITransactionRepoService>().OnMoneyUpdated += (total, _) => totals.Add(total);

        game.Scene.Require<Button>().Click();
        game.Scene.Require<Button>().Click();
        game.Reload();

        Assert.Equal([100], totals);
        Assert.False(game.Scene.Require<DiscordButtonListener>().moneyButtonVisual.SceneObject.IsActiveSelf);
    }

    [Fact]
    public void The_rating_is_asked_for_once_the_player_rests_after_the_tasks_card_and_until_it_is_answered()
    {
        using var game = new HudGame(story: AddMessages).AnswerWatch();
        var (done, rate) = (game.Find<TaskCompletePopup>(), game.Find<RateUsPopup>());
        game.Task("A").IsCompleted = true;

        game.Task("B").Do();
        game.RunSeconds(0.5f);
        Assert.Equal(("B done", "+10"), (done._questText.Text, done._moneyRewardText.Text));
        Assert.Equal((true, false), (game.Input.IsPointerCaptured, rate.IsShowing));
        Assert.False(done.closeButton.IsUsable);
        Assert.False(done.RewardButton.IsUsable);

        game.Player.Wait(3);
        Assert.True(game.Input.IsPointerCaptured);
        game.Player.Click(done.closeButton).Wait(4.5f);
        Assert.Equal((true, false), (game.Input.IsPointerCaptured, rate.IsShowing));
        game.Player.Wait(1);
        Assert.Equal((false, true), (game.Input.IsPointerCaptured, rate.IsShowing));

        // Whoever plays on has not answered.
        game.Player.Hold(Key.W, 0.2f).Wait(5);
        Assert.Equal((true, false), (game.Input.IsPointerCaptured, rate.IsShowing));
        Assert.False(game.Runtime.Settings.Has(RateUsPopup.AnsweredKey));

        game.Task("C").Do();
        game.Player.Wait(5).Press(Key.Enter).Wait(5.5f).Click(rate.closeButton).Wait(1);
        game.Task("D").Do();
        game.Player.Wait(5).Press(Key.Enter).Wait(7);
        Assert.False(rate.IsShowing);
    }

    [Fact]
    public void Nothing_asks_or_takes_the_mouse_while_someone_runs_after_the_cat()
    {
        using var game = new HudGame(ScriptedChase.Spawn, AddMessages).AnswerWatch();
        game.Task("C").IsCompleted = true;
        var chase = game.Scene.Require<ScriptedChase>();
        chase.Status = ActionStatus.Running;
        var (done, rate) = (game.Find<TaskCompletePopup>(), game.Find<RateUsPopup>());
        game.Task("B").Do();
        game.RunSeconds(5);
        Assert.Equal((false, true), (done.SceneObject.IsActiveSelf, game.Input.IsPointerCaptured));

        // The praise has waited.
        chase.Status = ActionStatus.Completed;
        game.RunSeconds(1);
        Assert.True(done.SceneObject.IsActiveSelf);
        chase.Status = ActionStatus.Running;
        game.RunSeconds(1);
        Assert.False(done.SceneObject.IsActiveSelf);
        chase.Status = ActionStatus.Completed;
        game.RunSeconds(4.5f);
        game.Player.Press(Key.Enter).Wait(1);
        Assert.Equal((false, false), (done.IsShowing, rate.IsShowing));
        chase.Status = ActionStatus.Running;
        game.RunSeconds(1);

        var badge = game.Find<HunterBadge>()._badge;
        for (var hunts = 0; hunts < 2; hunts++)
        {
            // Long after the last key, and with the hunter out of breath for a moment.
            chase.Status = ActionStatus.Completed;
            game.RunSeconds(1.5f);
            Assert.Equal((true, false), (badge.IsActiveSelf, rate.IsShowing));
            game.RunSeconds(4.5f);
            Assert.Equal((false, false), (badge.IsActiveSelf, rate.IsShowing));
            game.RunSeconds(2);
            Assert.True(rate.IsShowing);

            chase.Status = ActionStatus.Running;
            game.RunFrames(2);
            Assert.False(rate.IsShowing);
        }
    }

    [Theory]
    [InlineData(-1, 0, false)]
    [InlineData(0, 1, false)]
    [InlineData(1, 0, true)]
    public void The_question_for_a_rating_gives_the_mouse_back_to_whoever_looks_round(int right, int up, bool isTowards)
    {
        using var game = new HudGame().AnswerWatch();
        var (rate, mouse) = (game.Find<RateUsPopup>(), game.Input);
        mouse.MoveMouseTo(new(640, 360));
        game.Task("A").IsCompleted = true;
        game.Task("B").Do();
        game.RunUntil(() => rate.IsShowing, withinSeconds: 12);
        game.RunSeconds(0.5f);
        Assert.False(game.Input.IsPointerCaptured);

        for (var frame = 0; frame < 20; frame++)
        {
            mouse.MoveMouseBy(new(10 * right, 10 * up));
            game.RunFrames(1);
        }

        Assert.Equal((isTowards, !isTowards), (rate.IsShowing, game.Input.IsPointerCaptured));
        Assert.False(game.Runtime.Settings.Has(RateUsPopup.AnsweredKey));
    }

    [Fact]
    public void The_question_for_a_rating_waits_for_the_end_of_a_game_and_steps_back_unanswered_as_one_begins()
    {
        var pastime = new Pastime { IsGoingOn = true };
        using var game = new HudGame(scene =>
            scene.Spawn(new SceneObject("Game").Add(pastime).SceneObject)
        ).AnswerWatch();
        var rate = game.Find<RateUsPopup>();
        game.Task("A").IsCompleted = true;
        game.Task("B").Do();

        foreach (var isPlaying in new[] { true, false, true })
        {
            pastime.IsGoingOn = isPlaying;
            game.RunSeconds(8);
            Assert.Equal((!isPlaying, isPlaying), (rate.IsShowing, game.Input.IsPointerCaptured));
        }
        Assert.False(game.Runtime.Settings.Has(RateUsPopup.AnsweredKey));
    }

    [Fact]
    public void Only_a_task_that_the_player_did_is_followed_by_the_question_for_a_rating()
    {
        using var game = new HudGame(story: story =>
            ((HandTask)story.QuestPhases[0].Tasks[0]).EndsAtOnce = true
        ).AnswerWatch();
        Assert.True(game.Task("A").IsCompleted);
        Assert.False(game.Find<RateUsPopup>().IsShowing);

        game.Task("B").Do();
        game.RunSeconds(9);
        Assert.True(game.Find<RateUsPopup>().IsShowing);
    }

    [Fact]
    public void Whoever_rests_in_the_middle_of_the_next_task_is_not_asked_for_a_rating()
    {
        using var game = new HudGame().AnswerWatch();
        game.Task("A").IsCompleted = true;
        game.Task("B").Do();

        game.Player.Hold(Key.W, 31).Wait(7);

        Assert.False(game.Find<RateUsPopup>().IsShowing);
    }

    [Fact]
    public void The_question_for_a_rating_waits_for_the_message_of_the_next_phase_and_never_comes_in_the_last()
    {
        using var game = new HudGame(story: story =>
        {
            story.QuestPhases[0].Tasks.ForEach(task => ((HandTask)task).EndsAtOnce = task.TaskName != "B");
            story.QuestPhases.Add(new("Third", [HandTask.Under(story.StoryTasksParent, "F")]));
        }).AnswerWatch();
        game.Task("B").Do();
        game.RunSeconds(5);
        Assert.False(game.Find<RateUsPopup>().IsShowing);

        game.AnswerWatch().RunSeconds(7);
        Assert.True(game.Find<RateUsPopup>().IsShowing);

        game.Player.Press(Key.W);
        game.Task("E").Do();
        game.AnswerWatch().RunSeconds(5);
        Assert.False(game.Find<RateUsPopup>().IsShowing);
    }

    [Fact]
    public void The_card_lets_the_player_go_on_before_it_comes_and_a_phase_is_cheered_at_its_end()
    {
        using var game = new HudGame(story: story =>
        {
            var tasks = story.QuestPhases[0].Tasks;
            foreach (var task in tasks)
                task.SceneObject.Add(new AwardSendMessageToInfoPanel { Message = "All four!", _companions = tasks });
        }).WithoutRating().AnswerWatch();
        var done = game.Find<TaskCompletePopup>();
        foreach (var name in new[] { "D", "B", "A", "A" })
            game.Task(name).Do();
        Assert.False(done.IsShowing);

        game.Task("C").Do();
        game.RunSeconds(1.9f);
        Assert.Equal((true, 0f), (done.IsShowing, done.GetInChildren<Image>()!.Require<UiGroup>().Alpha));
        Assert.True(game.Input.IsPointerCaptured);

        // He can look round, use things and walk meanwhile.
        game.Player.Hold(Key.W, 1.3f).Press(Key.E).Wait(0.2f).Press(Key.W);
        Assert.Equal((true, true), (done.closeButton.IsUsable, game.Input.IsPointerCaptured));
        Assert.True(done.IsShowing);
        game.Player.Press(Key.Enter).Wait(0.2f);
        Assert.False(done.IsShowing);
    }

    [Theory]
    [InlineData(Key.W)]
    [InlineData(Key.Tab)]
    public void Whoever_plays_on_sends_the_card_away(Key key)
    {
        using var game = new HudGame().WithoutRating();
        var done = game.Find<TaskCompletePopup>();
        done.Show("Done", null, 1);
        game.RunUntil(() => game.Watch.IsNotificationPlaying, withinSeconds: 3);
        game.Player.Wait(4.6f);
        Assert.True(done.IsShowing);

        game.Player.Hold(key, 0.5f);

        Assert.False(done.IsShowing);
        Assert.Equal(key == Key.Tab, game.Watch.IsTaskMenuOpen);
        Assert.Equal(key == Key.W, game.Player.Position.Z > 0.2f);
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
            story.QuestPhases[0].Tasks[2].MoneyAward = 7;
            HandTask.Under(story.SideTasksParent, "Side");
            AddMessages(story);
        }).WithoutRating().AnswerWatch();
        var popup = game.Find<TaskCompletePopup>();

        game.Task("B").Do();
        game.Task("C").Do();
        game.Player.Wait(0.5f).Click(popup.RewardButton);
        ads.Close(watched: true);
        game.RunSeconds(3);

        Assert.Equal((true, false), (game.Task("B").IsDoubleRewarded, game.Task("C").IsDoubleRewarded));
        Assert.Equal(("27", false), (game.Stats._moneyText.Text, popup.IsShowing));
        Assert.Equal(
            [
                """{"amount":10,"total":17,"place":"task_complete"}""",
                """{"amount":7,"total":17,"place":"task_complete"}""",
                """{"amount":10,"total":27,"place":"task_double_reward"}""",
            ],
            platform.Named("soft_income").Select(sent => sent.Context)
        );

        game.RunUntil(
            () => Corvenna.RewardedAvailable(game.Find<TaskCompleteOfferLogic>().rewardKey),
            withinSeconds: 5
        );
        ((HandTask)game.Service<QuestSystem>().AllSideTasks[0]).Do();
        Assert.Equal((true, false), (popup.IsShowing, popup.RewardButton.IsUsable));
    }

    private static void AddMessages(QuestContainer story)
    {
        foreach (var task in story.StoryTasks.Concat(story.SideTasks))
            task.SceneObject.Add(new AwardSendMessageToInfoPanel { Message = $"{task.TaskName} done" });
    }

    private sealed class Pastime : Component, IPastime
    {
        public bool IsGoingOn { get; set; }
    }
}
