using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs;

// What the steps of every location are made of.
internal abstract partial class Walkthrough
{
    protected TestPlayer Player => Game.Player;

    protected SceneObject? Held =>
        Game
            .Scene.Require<ObjectInteractor>()
            .GetInteractor<ObjectGrabInteractor>()!
            .RightGrabber.GrabbedObject?.SceneObject;

    protected Vector3 In(string room, float x, float z, float y = 0) =>
        Thing(room).Transform.Position + new Vector3(x, y, z);

    protected SceneObject Thing(string name) =>
        Game.Scene.FindNamed(name) ?? throw new InvalidOperationException($"There is no {name}.");

    protected SceneObject The<T>()
        where T : Component => Game.Scene.Require<T>().SceneObject;

    protected SceneObject[] All<T>()
        where T : Component => [.. Game.Scene.FindAll<T>().Select(found => found.SceneObject)];

    /// <summary>
    /// Tosses aside whatever lies on top of it. Gives up if the cat is caught, as the scene is then another.
    /// </summary>
    protected TestPlayer Take(SceneObject thing)
    {
        for (var tries = 0; tries < 6; tries++)
        {
            Player.StandBy(thing).Interact().Wait(0.5f);
            if (thing.IsDestroyed)
                break;
            if (Held == thing)
                return Player;
            if (Held is not null)
                Player.Turn(right: 180, up: 45).Throw().Wait(1);
        }
        throw new InvalidOperationException($"The cat could not take {thing}.");
    }

    /// <summary>Does the same to one thing after another, until the task has had enough.</summary>
    protected void Until(QuestTask task, IEnumerable<SceneObject> things, Action<SceneObject> act)
    {
        foreach (var thing in things.TakeWhile(_ => !task.IsCompleted).Where(thing => thing.IsActiveInHierarchy))
        {
            act(thing);
            Player.Wait(1.2f);
        }
    }

    protected void Use(params string[] controls) => Array.ForEach(controls, name => Use(Thing(name)));

    /// <summary>Fails at once, and says what was in the way, if the aim doesn't find it.</summary>
    protected TestPlayer Use(SceneObject thing)
    {
        Player.LookAt(thing).Wait(0.1f);
        var target = Game.Scene.Require<ObjectDetector>().ClosestInteractable;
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
    protected TestPlayer HoldOver(Vector3 spot, Vector3 facing)
    {
        Player.LookAt(Player.Eyes.Position + facing * 9).Wait(0.3f);
        var held = Held ?? throw new InvalidOperationException("The paw is empty.");
        return Player.StandAt(Player.Position + (spot - held.Transform.Position).WithY(0.02f)).Wait(0.3f);
    }

    protected void DropOn(Vector3 spot, Vector3 facing) => HoldOver(spot, facing).Drop().Wait(1);

    protected static SceneObject PartOf(SceneObject whole, string name) =>
        whole.GetAllInChildren<Collider>().First(part => part.SceneObject.Name == name).SceneObject;

    protected static void Repeat(QuestTask task, int times, Action first, Action then)
    {
        first();
        for (var i = 0; i < times && !task.IsCompleted; i++)
            then();
    }

    protected void Hurl(SceneObject thing, Vector3 at) => Player.Interact(thing).Wait(0.5f).LookAt(at).Throw();

    /// <summary>Walks that way until the task is done, when a popup may stop the cat.</summary>
    protected void Carry(QuestTask task, Spot towards) => Player.Face(towards).HoldUntil(Key.W, () => task.IsCompleted);

    /// <summary>Walks up to a place for things, and puts there what it holds.</summary>
    protected void PutInto(Spot place, float from = 0.5f) =>
        Player.WalkTo(place, within: from).LookAt(place).Wait(0.3f).Interact().Wait(1);

    protected void PutDown(Spot place) => Player.WalkTo(place, within: 0.35f).LookAt(place).Drop().Wait(1);

    protected static void Unlock(TestPlayer withKey, SceneObject keyhole) =>
        withKey.WalkTo(keyhole, within: 0.55f).Interact(keyhole).Wait(1);

    protected void Type(string digits)
    {
        foreach (var digit in digits)
            Player.Press(Enum.Parse<Key>($"Digit{digit}")).Wait(0.35f);
    }

    protected void ClickAt(Vector3 point)
    {
        Game.Input.Click(Game.Runtime.Graphics.MainCamera!.WorldToScreenPoint(point).AsVector2());
        Game.RunSeconds(0.25f);
    }

    /// <summary>The cat may have eaten it on the way there.</summary>
    protected void EatFish(QuestTask task, int number, TestPlayer nearby)
    {
        if (task.IsCompleted)
            return;

        var place = Thing($"Blue fish {number}").Transform.Position;
        nearby.WalkTo(place, within: 0.25f).LookAt(place);
        Game.Expect(task.TaskName, withinSeconds: 6);
    }
}
