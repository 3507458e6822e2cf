using System.Runtime.CompilerServices;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Quests.Tasks;
using Housecat.Toolkit.Extensions;
using Housecat.Walkthroughs.ButcherShop;
using Housecat.Walkthroughs.Garage;
using Housecat.Walkthroughs.House;
using Housecat.Walkthroughs.Outside;
using Housecat.Walkthroughs.Tutorial;

namespace Housecat.Walkthroughs;

/// <summary>How a player does each of a location's tasks. Places are given as in the rooms' own files.</summary>
internal abstract partial class Walkthrough(TestGame game)
{
    /// <summary>How often someone may get the cat during one task.</summary>
    private const int Lives = 5;

    private readonly List<string> _failures = [];

    /// <summary>Leaves the characters to their own devices. A cat that they get tries its task again.</summary>
    public bool AreMindsAwake { get; init; }

    protected TestGame Game => game;

    /// <summary>The walkthrough of the place where the game is.</summary>
    public static Walkthrough For(TestGame game, bool areMindsAwake = false)
    {
        return game.SceneType switch
        {
            SceneType.TutorialScene => new TutorialWalkthrough(game) { AreMindsAwake = areMindsAwake },
            SceneType.GrannyHouseScene => new HouseWalkthrough(game) { AreMindsAwake = areMindsAwake },
            SceneType.GrannyGarageScene => new GarageWalkthrough(game) { AreMindsAwake = areMindsAwake },
            SceneType.OutsideScene => new OutsideWalkthrough(game) { AreMindsAwake = areMindsAwake },
            SceneType.ButcherShopScene => new ShopWalkthrough(game) { AreMindsAwake = areMindsAwake },
            var place => throw new ArgumentException($"{place} has no story."),
        };
    }

    /// <param name="atMost">Stops after that many tasks.</param>
    public void PlayStory(bool restartsAfterEach = false, int atMost = int.MaxValue)
    {
        // The last task may lead to another place, with a story of its own.
        var story = game.Quests.SceneStoryTasks.FindAll(task => !task.IsCompleted);
        for (var done = 0; done < atMost && story.Exists(task => !task.IsCompleted); done++)
        {
            if (AreMindsAwake)
            {
                PlayUntilDone(Lives);
                continue;
            }

            var task = NextTask();
            Attempt(task);
            // Nobody gets up while his mind is off, and he may lie before the door.
            if (restartsAfterEach || game.Scene.FindAll<ActorRagdoll>().Any(person => person.IsFallen))
                Restart();
            Check(task.IsCompleted, task.TaskName);
        }
        AssertNoFailures();

        // Nobody would see it on the watch. Who plays only a part may have done something before it was asked for.
        if (atMost == int.MaxValue)
        {
            var idle = story.Find(task => task is { TookEffort: false, TaskDescription: not "" });
            Check(idle is null, $"{idle?.TaskName} ends by itself.");
        }
    }

    /// <summary>
    /// Plays the next task, and starts it again whenever someone gets the cat. Returns how often they did.
    /// </summary>
    public int PlayUntilDone(int lives)
    {
        QuestTask? task = null;
        for (var deaths = 0; deaths < lives; deaths++)
        {
            var (scene, death) = (game.Scene, game.Scene.Require<CatDeathAnimator>());
            try
            {
                task ??= NextTask();
                game.AnswerWatch();
                Do(task);
            }
            catch (Exception failure) when (failure is TimeoutException or InvalidOperationException && death.IsDead)
            {
                // A dead cat follows no step.
            }

            if (death.IsDead)
            {
                game.RunUntil(() => game.Scene != scene, withinSeconds: 10);
                Player.Ready().Land();
            }

            if (task is { IsCompleted: true })
                return deaths + (death.IsDead ? 1 : 0);
        }

        throw new TimeoutException($"The cat was caught {lives} times during {task?.TaskName}.");
    }

    public void PlaySideTasks()
    {
        foreach (var task in game.Quests.SceneSideTasks.ToArray())
            Attempt(task);
        AssertNoFailures();
    }

    /// <summary>Walks through the cat hole that leads there.</summary>
    public void LeaveFor(SceneType scene)
    {
        var hole = game.Scene.FindAll<TransitionHole>().Single(hole => hole._transitToScene == scene);
        var left = game.Scene;
        Player.StandAt(hole.Transform.TransformPoint(new(0, 0.02f, -1))).Face(hole.Transform.Position).Wait(1.5f);
        Player.HoldUntil(Key.W, () => game.Scene != left, withinSeconds: 10).Ready().Land();
        Check(game.SceneType == scene);
    }

    /// <summary>Ends the tasks before it without playing them.</summary>
    public void SkipTo(string name)
    {
        for (var task = NextTask(); task.TaskName != name; task = NextTask())
            task.ActionTaskEnd();
    }

    public QuestTask NextTask()
    {
        KeepPeace();
        ClosePopups();
        game.AnswerWatch();
        Player.Wait(1);
        ClosePopups();
        return game.Quests.InProgressPhaseTasks.First(task => !task.IsCompleted);
    }

    /// <summary>A task that fails is noted and passed over, so that one run shows every broken one.</summary>
    public void Attempt(QuestTask task)
    {
        try
        {
            Do(task);
        }
        catch (Exception failure) when (failure is TimeoutException or InvalidOperationException)
        {
            _failures.Add(
                $"{task.TaskName} ({task.SubTaskCompletedCount} done, cat at {Player.Position}): {failure.Message}"
            );
            task.ActionTaskEnd();
            Restart();
        }
    }

    public void AssertNoFailures() => Check(_failures.Count == 0, string.Join('\n', _failures));

    public void Do(QuestTask task)
    {
        // The question for a rating comes after every task, and no step expects it.
        game.Runtime.Settings.SetInt(RateUsPopup.AnsweredKey, 1);
        KeepPeace();
        if (task.IsStoryTask && Utilities.FindObjectsByTag(task.Require<TagHintAward>()._hintTags).Count == 0)
            throw new InvalidOperationException("Its hint has nothing to point at.");
        (StepFor(task) ?? throw new InvalidOperationException("The walkthrough has no such step."))();
        game.Expect(task.TaskName);
        ClosePopups();

        // The same key leaves a close-up.
        if (Held is not null || !Player.Movement.Enabled)
            Player.Drop().Wait(2.5f);
    }

    public void Restart()
    {
        game.Scene.Require<SceneController>().RestartScene();
        game.AwaitNextScene();
    }

    /// <summary>Null for a task that the walkthrough doesn't know.</summary>
    protected abstract Action? StepFor(QuestTask task);

    /// <summary>The steps never look over their shoulder. How the characters answer mischief is tested apart.</summary>
    private void KeepPeace()
    {
        if (AreMindsAwake)
            return;

        foreach (var mind in game.Scene.FindAll<ActorAI>())
            mind.Enabled = false;
    }

    protected static void Check(bool holds, [CallerArgumentExpression(nameof(holds))] string complaint = "")
    {
        if (!holds)
            throw new InvalidOperationException(complaint);
    }

    protected void ClosePopups()
    {
        Player.Wait(1.5f);

        // A card may wait for another to go.
        while (Array.Find(game.Scene.FindAll<Popup>(), popup => popup.IsShowing) is { } popup)
        {
            game.RunUntil(() => popup.closeButton.IsUsable, withinSeconds: 5);
            Player.Press(Key.Enter).Wait(0.3f);
        }
    }
}
