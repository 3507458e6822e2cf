/*
 * Plays the kitchen's tasks as a player would, by walking, jumping, aiming and grabbing through
 * the shared `Player`. `Do` asks `KitchenStep` for an action by task name and runs whatever comes
 * back, then checks the task itself. The cooking steps first wait on `game.Expect` with their own
 * limit of 20 or 25 seconds. Positions are offsets from the kitchen's own, so each step depends on
 * the cat standing where its first lines put it.
 */
using Housecat.Game.Kitchen.Foods;
using Housecat.Game.Kitchen.Cookers;
using Housecat.Game.Interaction.Tags;
using Housecat.Game.Hud.Hints.Tags;
using Housecat.Content.Props;
using Housecat.Game.Quests.Tasks;
using Housecat.Engine.Maths;

namespace Housecat.Play.Tests.House;

internal sealed partial class Walkthrough
{
    private const float Worktop = KitchenUnits.Height + 0.02f;

    /// <summary>
    /// Choosing a step has no effect on the game, since scene lookups wait inside the delegates
    /// until `Do` invokes them. Null for an unknown name lets `Do` go on to the next group of
    /// steps.
    /// </summary>
    private Action? KitchenStep(QuestTask task) =>
        task.TaskName switch
        {
            "Empty your bowl" => () => Take(Thing("Food bowl")).LookAt(In("Kitchen", 2, 0.8f, y: 0.6f)).Throw(),
            "Conquer the fridge" => ClimbFridge,
            "Warm the kitchen" => LightBurners,
            "Chop a tomato" => () => Take(Thing("Knife")).StandBy(All<TomatoFullTag>().First(tomato => tomato.Get<CutTomatoHintTag>() is not null)).Hit(),
            "Make toast" => () => MakeToast(task),
            "Fry a potato" => () => FryPotato(task),
            "Microwave a drumstick" => () => MicrowaveDrumstick(task),
            _ => null,
        };

    private void ClimbFridge() =>
        Player.StandAt(In("Kitchen", 1.6f, 3.9f)).JumpTo(In("Kitchen", 1.6f, 4.5f)).JumpTo(In("Kitchen", 1.75f, 5.2f)).JumpTo(In("Kitchen", 1.2f, 5.25f)).JumpTo(In("Kitchen", 0.65f, 5.1f));

    private void LightBurners()
    {
        Player.StandAt(In("Kitchen", 5.4f, 0.3f)).JumpTo(In("Kitchen", 5.4f, 0.85f)).JumpTo(In("Kitchen", 5.3f, 1.4f)).WalkTo(In("Kitchen", 5.28f, 2.6f));
        foreach (var hob in game.Scene.FindAll<HobElectro>())
            Use(hob.Turn.SceneObject);
Dump();
    }

    private void MakeToast(QuestTask task)
    {
        // Several things may carry the hint tag, so the filter keeps those that are food and the
        // highest slice wins.
        Player.StandAt(In("Kitchen", 5.27f, 1.7f, Worktop)).Interact(All<ToasterHintTag>().Where(thing => thing.Get<Food>() is not null).MaxBy(slice => slice.Transform.Position.Y)!).Wait(0.4f);
        Use("Toaster", "Toaster lever");
Player.Wait(3); Dump();
        game.Expect(task.TaskName, withinSeconds: 20);
    }

    private void FryPotato(QuestTask task)
    {
        // Largest X minus Z picks one corner ring: a ring at (5, 1) scores 4 and beats one at (5,
        // 2), which scores 3.
        var hob = game.Scene.FindAll<Hob>().MaxBy(ring => ring.Transform.Position.X - ring.Transform.Position.Z)!;
        Player.StandAt(In("Kitchen", 3.05f, 4.95f, Worktop)).Interact(Thing("Potato")).Wait(0.4f);
        DropOn(hob.Transform.Position, Vector3.Left);
        Use(hob.Turn.SceneObject);
        // Tries the igniter up to four times and stops as soon as the ring is lit.
        for (var tries = 0; tries < 4 && !hob.IsLit; tries++)
            Player.Interact(Thing("Igniter")).Wait(2);
        game.Expect(task.TaskName, withinSeconds: 20);
    }

    private void MicrowaveDrumstick(QuestTask task)
    {
        Player.StandAt(In("Kitchen", 5.4f, 4.55f, Worktop));
        Use("Microwave door button");
        Player.Interact(All<ChickenMicrowaveHintTag>().Where(thing => thing.Get<Food>() is not null).MaxBy(leg => leg.Transform.Position.X)!).Wait(0.4f);
        DropOn(Thing("Turntable").Transform.Position, Vector3.Forward);
        // `DropOn` shuffles the cat to bring the drumstick over the turntable, so it has to be put
        // back before it can aim at the buttons.
        Player.StandAt(In("Kitchen", 5.5f, 4.5f, Worktop));
        Use("Microwave door button", "Microwave timer", "Microwave timer", "Microwave start");
Player.Wait(3); Dump();
        game.Expect(task.TaskName, withinSeconds: 25);
    }

void Dump() => File.AppendAllText("/tmp/hdump", $"held {Held} " + string.Join(' ', game.Scene.FindAll<Food>().Where(f => f.FoodType is FoodType.Bread or FoodType.ChickenLeg).Select(f => $"{f.SceneObject.Name}{f.Transform.Position}{f.CookDonennes}")) + " lit " + string.Join(' ', game.Scene.FindAll<HobElectro>().Select(h => h.IsLit)) + " hot " + string.Join(' ', game.Scene.FindAll<HotArea>().Where(h => h.IsActive).Select(h => h.Transform.Position + "" + h.FoodInArea.Count)) + "\n");
}
