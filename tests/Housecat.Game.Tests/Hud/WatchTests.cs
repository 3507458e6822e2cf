/*
 * Follows the cat's watch through a phase of the story: the bell, the typed transmission, the list
 * of tasks, the counters and the folding of the list. AnswerWatch takes a game past the
 * transmission and leaves the task menu open, so the first Tab after it shuts the watch. Tests
 * then finish tasks with Do and let time run before reading the panels, since changes are shown
 * step by step and wait while the menu is shut. The nested FillingTask is a task whose progress a
 * test can set by hand.
 */
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Quests.Experience;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Hud;

public sealed class WatchTests
{
    [Fact]
    public void A_phase_runs_from_bell_to_transmission_to_three_panels_to_the_next_phase()
    {
        using var game = new HudGame().WithoutRating();
        var (watch, bells) = (game.Watch, 0);
        var bell = game.Service<AudioEventSystem>().NotifyBell;
        // Counts the bell alone and leaves out every other sound that starts.
        game.Runtime.Audio.Started += sound => bells += sound.Event == bell ? 1 : 0;

        // The second ring shows that the bell repeats while nobody answers.
        game.RunUntil(() => bells == 2, withinSeconds: 4);
        Assert.True(watch._openTasksButton.IsActiveAndEnabled);
        Assert.False(watch.IsTransmissionPlaying);

        game.Player.Press(Key.Tab).Wait(2);
        Assert.Equal("Hello, cat.", watch._transmissionText.Text);
        Assert.Equal(1, watch._transmissionTaskScreen.panelRT.Require<UiGroup>().Alpha, 0.01);
        game.RunSeconds(5);
        Assert.Equal(["A", "B", "C"], game.ShownTasks);
        // A is the task with two steps; tasks with one step show no count.
        Assert.Equal(["0/2", "", ""], game.Panels.Select(panel => panel._subTaskCountText.Text));
        // Still two bells after seven seconds, so answering has stopped the ringing.
        Assert.Equal(("First", 2), (watch._phaseNameText.Text, bells));

        Finish("B");
        // D takes the place B had, in the middle, and the other panels stay where they were.
        Assert.Equal(["A", "D", "C"], game.ShownTasks);
        Finish("A");
        // A single Do is one step of A's two, so the panel stays and counts.
        Assert.Equal("1/2", game.Panels[0]._subTaskCountText.Text);
        game.Task("A").Do();
        // Short enough to read the full count before the finished panel leaves.
        game.RunSeconds(0.3f);
        Assert.Equal("2/2", game.Panels[0]._subTaskCountText.Text);
        game.RunSeconds(1.2f);
        // No task is left in this phase to fill the gap, so the list shrinks to two.
        Assert.Equal(["D", "C"], game.ShownTasks);
        // Two awards, for B and A. A's two steps pay once between them.
        Assert.Equal($"{2 * HudGame.Money}", game.Stats._moneyText.Text);

        Finish("C");
        Finish("D");
        // The next phase begins with a transmission of its own, which has to be answered before
        // its tasks show.
        game.AnswerWatch();
        Assert.True(watch._personaSweetyOrmily.SceneObject.IsActiveSelf);
        Assert.Equal(["E"], game.ShownTasks);
        Finish("E");
        Assert.Equal(Vector3.One, watch._finishAllTasksText.Transform.LocalScale);

        // Does one step and leaves 1.5 seconds for the panels to change. A task with more steps
        // needs more than one call.
        void Finish(string name)
        {
            game.Task(name).Do();
            game.RunSeconds(1.5f);
        }
    }

    [Fact]
    public void Enter_completes_the_message_and_then_goes_on_to_the_tasks_and_a_card_waits_for_that()
    {
        // Long enough for the typing to be caught both near its start and just before its end.
        var text = new string('x', 200);
        // The phase is replaced with the same tasks and a longer text, so nothing but the
        // transmission differs.
        using var game = new HudGame(story: story =>
            story.QuestPhases[0] = new("Long", story.QuestPhases[0].Tasks) { TransmissionText = text }
        );
        game.RunUntil(() => game.Watch.IsNotificationPlaying, withinSeconds: 3);
        game.Player.Wait(0.5f).Press(Key.Tab).Wait(0.5f);
        Assert.InRange(Typed(), 1, 50);

        // Nor does it cost the last words.
        game.RunUntil(() => Typed() > text.Length - 6, withinSeconds: 6);
        // With fewer than six letters to go, Enter must still just complete the text and not skip
        // on to the tasks.
        game.Player.Press(Key.Enter).Wait(0.1f);
        Assert.Equal((text, true), (game.Watch._transmissionText.Text, game.Watch.IsTransmissionPlaying));

        var card = game.Find<TaskCompletePopup>();
        card.Show("Done", null, 1);
        game.Player.Wait(0.5f);
        // The card has been accepted but waits behind the transmission: showing, yet not active.
        Assert.Equal((true, false), (card.IsShowing, card.IsActiveAndEnabled));

        // It can still be read when the watch is shut.
        game.Player.Press(Key.Tab).Wait(0.3f).Press(Key.Enter).Wait(0.2f);
        // Enter ends the transmission even with the watch shut, and does not open the task menu.
        Assert.Equal((false, false), (game.Watch.IsTransmissionPlaying, game.Watch.IsTaskMenuOpen));
        game.RunSeconds(0.3f);
        Assert.True(card.IsActiveAndEnabled);

        // The letters not yet typed stand behind a tag, so the place of the first '<' is the
        // number typed. Once the text is complete there is no tag left and this gives -1.
        int Typed() => game.Watch._transmissionText.Text.IndexOf('<', StringComparison.Ordinal);
    }

    [Fact]
    public void A_task_that_fills_something_shows_how_full_it_is()
    {
        var filling = new FillingTask { TaskName = "Fill", SubTaskCount = 1 };
        using var game = new HudGame(story: story => filling.AddTo(story, 0)).WithoutRating().AnswerWatch();

        // The share is cut to whole percent and not rounded, so 0.456 gives 45%; 1.2 is held at
        // 100%, and null shows no text.
        foreach (var (share, text) in new[] { (0f, "0%"), (0.456f, "45%"), (1.2f, "100%"), ((float?)null, "") })
        {
            filling.Share = share;
            game.RunFrames(2);
            Assert.Equal(text, game.Panels[0]._subTaskCountText.Text);
        }
    }

    [Fact]
    public void Tab_switches_once_in_a_fifth_of_a_second_and_is_not_named_while_the_watch_is_dark_and_ignores_it()
    {
        using var game = new HudGame().AnswerWatch();
        var sign = game.Scene.FindNamed("Awake")!.FindNamed("Key Tab")!;

        // The menu starts open. The second Tab comes too soon and is ignored, so one switch leaves
        // it shut; two would have opened it again.
        game.Player.Press(Key.Tab).Press(Key.Tab).Wait(0.3f);
        Assert.False(game.Watch.IsTaskMenuOpen);

        game.Watch.DisableWatch();
        game.Player.Press(Key.Tab).Wait(0.3f);
        // Tab does nothing on a disabled watch, so the sign that names the key has to be hidden
        // too.
        Assert.Equal((false, false), (game.Watch.IsTaskMenuOpen, sign.IsActiveInHierarchy));

        game.Watch.EnableWatch();
        Assert.True(sign.IsActiveInHierarchy);
        // The button on screen opens the menu just as Tab does.
        game.Player.Click(game.Scene.Require<PCInputListener>().TasksButton);
        Assert.True(game.Watch.IsTaskMenuOpen);
    }

    [Fact]
    public void Changes_of_tasks_and_level_wait_for_the_menu_to_open()
    {
        using var game = new HudGame().WithoutRating().AnswerWatch();
        // Shuts the menu, so that what follows happens out of sight.
        game.Player.Press(Key.Tab);

        game.Task("B").Do();
        game.Service<RewardsCounterService>().AddExperience(175);
        game.RunSeconds(4);
        // Four seconds later the list and the level are still the old ones: the changes are held
        // back, not played unseen.
        Assert.Equal(["A", "B", "C"], game.ShownTasks);
        Assert.Equal("1", game.Stats._levelText.Text);

        game.Player.Press(Key.Tab).Wait(2.7f);
        Assert.Equal(["A", "D", "C"], game.ShownTasks);
        Assert.Equal(("2", "50/250xp"), (game.Stats._levelText.Text, game.Stats._experienceText.Text));
        // 50 of 250 is a fifth, hence a bar filled to 0.2.
        Assert.Equal(0.2, game.Stats._expBar.FillAmount, 0.001);
    }

    [Fact]
    public void A_count_that_falls_is_shown()
    {
        using var game = new HudGame().AnswerWatch();
        game.Task("A").Do();
        game.RunSeconds(1);

        // Takes back the one step done, so the panel has to go from 1/2 down to 0/2.
        game.Task("A").ActionSubTaskDecrement();
        game.RunSeconds(1);

        Assert.Equal("0/2", game.Panels[0]._subTaskCountText.Text);
    }

    [Fact]
    public void Overlapping_gains_count_up_to_the_true_total()
    {
        using var game = new HudGame().WithoutRating().AnswerWatch();

        game.Task("B").Do();
        Assert.Equal("+10", game.Find<FishCounter>().incrementorLabel.Text);
        // The later tasks are finished while the number is still counting up, so each new count
        // starts from a half-way figure and must still end at 3 times 10.
        game.RunSeconds(0.2f);
        game.Task("C").Do();
        game.RunSeconds(0.5f);
        game.Task("D").Do();
        game.RunSeconds(3);

        Assert.Equal("30", game.Stats._moneyText.Text);
    }

    [Fact]
    public void The_list_folds_when_the_cat_sets_off_and_unfolds_when_the_watch_is_opened()
    {
        using var game = new HudGame().AnswerWatch();
        var screen = game.Find<TaskScreen>();
        var full = screen.taskBackgroundRT.SizeDelta;

        game.Player.Hold(Key.W, 0.5f);
        Assert.Equal(screen.hidedTaskBackgroundSizeDelta, screen.taskBackgroundRT.SizeDelta);
        // Makes sure that the folded size really is smaller; with equal sizes the other checks
        // would pass without any folding.
        Assert.True(full.Y > screen.hidedTaskBackgroundSizeDelta.Y);

        // The first Tab shuts the watch and the second opens it, and it is the opening that
        // unfolds the list.
        game.Player.Press(Key.Tab).Wait(0.5f).Press(Key.Tab).Wait(0.5f);
        Assert.Equal(full, screen.taskBackgroundRT.SizeDelta);
    }

    [Fact]
    public void The_folded_list_opens_the_task_in_progress_and_still_names_the_others()
    {
        // C gets a second step so that it can be in progress and not just done or untouched.
        using var game = new HudGame(story: story => story.QuestPhases[0].Tasks[2].SubTaskCount = 2).AnswerWatch();
        Assert.Equal("ABC", game.OpenTasks);
        game.Player.Hold(Key.W, 0.5f);
        // Nothing has been started yet, so the first task is the one left open.
        Assert.Equal("A", game.OpenTasks);

        game.Task("C").Do();
        game.RunSeconds(1);
        Assert.Equal("C", game.OpenTasks);
        var card = game.Find<TaskScreen>().taskBackgroundRT;
        foreach (var panel in game.Panels)
        {
            var name = panel._taskNameText.Panel.ScreenCentre;
            // Brings the middle of each name from the screen into the card's own space, to prove
            // that the folded card still covers it.
            Assert.True(card.Rect.Contains(card.Transform.InverseTransformPoint(new(name, 0)).AsVector2()));
        }

        game.Task("C").Do();
        game.RunSeconds(0.4f);
        // The finished task stays for a moment with its tick before its panel goes.
        Assert.Equal((true, true), (game.Panels[2].IsTicked, game.Panels[2]._tick.IsActiveAndEnabled));
        game.Task("D").Do();
        game.RunSeconds(2);
        // C and D are both done and nothing else is in progress, so the first task opens again.
        Assert.Equal("A", game.OpenTasks);
    }

    [Fact]
    public void It_opens_one_that_came_and_was_filled_with_the_watch_shut()
    {
        var filling = new FillingTask { TaskName = "Fill" };
        // Place 3 is behind A, B and C, so Fill is not shown until one of those is finished.
        using var game = new HudGame(story: story => filling.AddTo(story, 3)).WithoutRating().AnswerWatch();
        game.Player.Press(Key.Tab).Wait(0.5f);
        // Finishing C makes room for Fill, and one step puts A in progress as a rival for the open
        // place.
        game.Task("C").Do();
        game.Task("A").Do();
        game.RunFrames(2);

        // Fill moves on after A did, with the watch still shut, so once the list is seen and
        // folded it has to win over A.
        filling.Share = 0.4f;
        game.Player.Wait(0.1f).Press(Key.Tab).Hold(Key.W, 0.5f).Wait(1);

        Assert.Equal("Fill", game.OpenTasks);
    }

    [Fact]
    public void After_a_restart_the_watch_resumes_and_the_old_panels_hear_nothing()
    {
        using var game = new HudGame().WithoutRating().AnswerWatch();
        game.Task("A").Do();
        var oldPanelHeard = false;
        // Hooks on to the panel of the old scene, which the reload is about to replace.
        game.Panels[0].OnQuestCompleted += (_, _) => oldPanelHeard = true;

        game.Reload();
        // The watch is not answered this time: the tasks have to come back without the
        // transmission being heard again.
        game.RunSeconds(3.5f);
        Assert.Equal(["A", "B", "C"], game.ShownTasks);
        Assert.Equal("1/2", game.Panels[0]._subTaskCountText.Text);

        // This step completes A. A panel still bound to the task from before the reload would
        // raise its event now.
        game.Task("A").Do();
        Assert.False(oldPanelHeard);
    }

    [Fact]
    public void A_message_once_heard_is_stored_before_any_task_is_done()
    {
        using var game = new HudGame().AnswerWatch();

        var record = game.Service<SaveLoadProgressService>().LoadProgress();

        // There is one flag for each phase: the first message has been heard, the second not. A
        // missing record fails as well.
        Assert.Equal([true, false], record?.TransmissionShownStatusQuestPhase);
    }

    private sealed class FillingTask : QuestTask
    {
        /// <summary>
        /// Set by the test at any moment; null stands for a task that has no share to show.
        /// </summary>
        public float? Share = 0;

        public override float? Progress => Share;

        /// <summary>
        /// Puts the task into the first phase at the given place and moves later ones back.
        /// TaskName must be set before, as it names the scene object too.
        /// </summary>
        public void AddTo(QuestContainer story, int place)
        {
            new SceneObject(TaskName, story.StoryTasksParent).Add(this);
            story.QuestPhases[0].Tasks.Insert(place, this);
        }

        protected override void ActivateTask() { }

        protected override void DeactivateTask() { }
    }
}
