using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Actors.Composition;
using Housecat.Game.Core.SceneControllers;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Interaction.Detection;
using Housecat.Game.Interaction.Grabbing;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;
using Housecat.Toolkit.Helpers;

namespace Housecat.Play.Tests.House;

/// <summary>How a player does each of the house's tasks. Places are given as in the rooms' own files.</summary>
internal sealed partial class Walkthrough(TestGame game)
{
    private readonly List<string> _failures = [];

    private TestPlayer Player => game.Player;

    private SceneObject? Held =>
        game
            .Scene.Require<ObjectInteractor>()
            .GetInteractor<ObjectGrabInteractor>()!
            .RightGrabber.GrabbedObject?.SceneObject;

    public QuestTask NextTask()
    {
        KeepGrannyOut();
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

    public void AssertNoFailures() => Assert.True(_failures.Count == 0, string.Join('\n', _failures));

    public void Do(QuestTask task)
    {
        KeepGrannyOut();
        if (task.IsStoryTask && Utilities.FindObjectsByTag(task.Require<TagHintAward>()._hintTags).Count == 0)
            throw new InvalidOperationException("Its hint has nothing to point at.");
        var step =
            MischiefStep(task)
            ?? KitchenStep(task)
            ?? GadgetStep(task)
            ?? WaterStep(task)
            ?? SecretStep(task)
            ?? SideStep(task);
        (step ?? throw new InvalidOperationException("The walkthrough has no such step."))();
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

    /// <summary>These steps never look over their shoulder. How Granny answers mischief is tested apart.</summary>
    private void KeepGrannyOut() => game.Scene.Require<ActorAI>().Enabled = false;

    private void ClosePopups()
    {
        Player.Wait(1.5f);
        foreach (var popup in game.Scene.FindAll<Popup>().OrderBy(popup => popup is TaskCompletePopup))
            if (popup.IsShowing)
                Player.Wait(1).Click(popup.closeButton).Wait(0.3f);
    }

    private Vector3 In(string room, float x, float z, float y = 0) =>
        Thing(room).Transform.Position + new Vector3(x, y, z);

    private SceneObject Thing(string name) =>
        game.Scene.FindNamed(name) ?? throw new InvalidOperationException($"There is no {name}.");

    private SceneObject The<T>()
        where T : Component => game.Scene.Require<T>().SceneObject;

    private SceneObject[] All<T>()
        where T : Component => [.. game.Scene.FindAll<T>().Select(found => found.SceneObject)];

    /// <summary>Tosses aside whatever lies on top of it.</summary>
    private TestPlayer Take(SceneObject thing)
    {
        for (var tries = 0; tries < 6; tries++)
        {
            Player.StandBy(thing).Interact().Wait(0.5f);
            if (Held == thing)
                return Player;
            if (Held is not null)
                Player.Turn(right: 180, up: 45).Throw().Wait(1);
        }
        throw new InvalidOperationException($"The cat could not take {thing}.");
    }

    /// <summary>Does the same to one thing after another, until the task has had enough.</summary>
    private void Until(QuestTask task, IEnumerable<SceneObject> things, Action<SceneObject> act)
    {
        foreach (var thing in things.TakeWhile(_ => !task.IsCompleted).Where(thing => thing.IsActiveInHierarchy))
        {
            act(thing);
            Player.Wait(1.2f);
        }
    }

    /// <summary>From the hall to the landing, by the bedroom door.</summary>
    private TestPlayer WalkUpstairs() =>
        Player.WalkAlong(
            In("Hall", 1.7f, 6.2f),
            In("Hall", 1.8f, 2.3f),
            In("Hall", 3.05f, 2.3f),
            In("Landing", 3.05f, 7.2f),
            In("Landing", 1.5f, 7.1f),
            In("Landing", 1.3f, 1.5f)
        );

    /// <summary>From the bedroom to the foot of the stairs.</summary>
    private TestPlayer WalkDownstairs() =>
        Player.WalkAlong(
            In("Dormer", 4.5f, 1.5f),
            In("Landing", 1.3f, 1.5f),
            In("Landing", 1.5f, 7.1f),
            In("Landing", 3.05f, 7.2f),
            In("Hall", 3.05f, 2.3f),
            In("Hall", 1.8f, 2.3f)
        );

    private void Use(params string[] controls) => Array.ForEach(controls, name => Use(Thing(name)));

    /// <summary>Fails at once, and says what was in the way, if the aim doesn't find it.</summary>
    private TestPlayer Use(SceneObject thing)
    {
        Player.LookAt(thing).Wait(0.1f);
        var target = game.Scene.Require<ObjectDetector>().ClosestInteractable;
        if (
            target is null
            || !(target.Transform.IsWithin(thing.Transform) || thing.Transform.IsWithin(target.Transform))
        )
            throw new InvalidOperationException(
                $"Aiming at {thing.Name} {thing.Transform.Position} found {target?.SceneObject.Name ?? "nothing"}."
            );
        return Player.Interact().Wait(0.6f);
    }

    /// <summary>Faces that way, and shuffles until what it holds is over the spot.</summary>
    private TestPlayer HoldOver(Vector3 spot, Vector3 facing)
    {
        Player.LookAt(Player.Eyes.Position + facing * 9).Wait(0.3f);
        var held = Held ?? throw new InvalidOperationException("The paw is empty.");
        return Player.StandAt(Player.Position + (spot - held.Transform.Position).WithY(0.02f)).Wait(0.3f);
    }

    private void DropOn(Vector3 spot, Vector3 facing) => HoldOver(spot, facing).Drop().Wait(1);

    private static SceneObject PartOf(SceneObject whole, string name) =>
        whole.GetAllInChildren<Collider>().First(part => part.SceneObject.Name == name).SceneObject;
}
