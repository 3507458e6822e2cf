/*
 * Plays the kitchen tasks of the house, from the food bowl to the microwave. KitchenStep picks a
 * delegate by task name. The cooking steps share a pattern: stand on the worktop, pick up the
 * food, put it in place, work the controls, then give the game up to 20 or 25 seconds to report
 * the task done. Light serves both the burner and the potato step.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.House;

internal sealed partial class HouseWalkthrough
{
    /// <summary>
    /// A little above the units, so that a player placed at this height starts on top of them and
    /// not inside.
    /// </summary>
    private const float Worktop = KitchenUnits.Height + 0.02f;

    /// <summary>To the sink.</summary>
    private Hob NearestGasRing =>
        Game.Scene.FindAll<Hob>().MaxBy(ring => ring.Transform.Position.X - ring.Transform.Position.Z)!;

    /// <summary>
    /// Only a tomato that also carries CutTomatoHintTag is chosen. First throws if there is none.
    /// </summary>
    private Action? KitchenStep(QuestTask task) =>
        task.TaskName switch
        {
            "Empty your bowl" => () => Take(Thing("Food bowl")).LookAt(In("Kitchen", 2, 0.8f, y: 0.6f)).Throw(),
            "Conquer the fridge" => ClimbFridge,
            "Warm the kitchen" => LightBurners,
            "Chop a tomato" => () =>
                Take(Thing("Knife"))
                    .StandBy(All<TomatoFullTag>().First(tomato => tomato.Get<CutTomatoHintTag>() is not null))
                    .Hit(),
            "Make toast" => () => MakeToast(task),
            "Fry a potato" => () => FryPotato(task),
            "Microwave a drumstick" => () => MicrowaveDrumstick(task),
            _ => null,
        };

    private void ClimbFridge() =>
        Player
            .StandAt(In("Kitchen", 1.6f, 4f))
            .JumpTo(In("Kitchen", 1.6f, 4.6f))
            .JumpTo(In("Kitchen", 1.75f, 5.2f))
            .JumpTo(In("Kitchen", 1.2f, 5.25f))
            .JumpTo(In("Kitchen", 0.65f, 5.1f));

    private void LightBurners()
    {
        Player
            .StandAt(In("Kitchen", 1.6f, 4f))
            .JumpTo(In("Kitchen", 1.6f, 4.6f))
            .JumpTo(In("Kitchen", 1.8f, 4.95f))
            .WalkTo(In("Kitchen", 2.4f, 4.93f));
        Light(Game.Scene.FindAll<Hob>());
    }

    private void Light(params Hob[] hobs)
    {
        // Burners that are already lit are skipped, so their knobs stay as they are.
        foreach (var hob in hobs.Where(hob => !hob.IsLit))
            Use(hob.Turn);
        // Tries the igniter up to four times, with 1.5 between tries for the flames to catch. If
        // all are lit already, or no hob was passed, All is true at once and the igniter is not
        // touched.
        for (var tries = 0; tries < 4 && !hobs.All(hob => hob.IsLit); tries++)
            Use(Thing("Igniter")).Wait(1.5f);
    }

    private void MakeToast(QuestTask task)
    {
        // The hint tag alone is not enough, so the list is narrowed to things that are Food. Of
        // those the highest slice is taken, which has no other slice above it.
        Player
            .StandAt(In("Kitchen", 5.27f, 1.7f, Worktop))
            .Interact(
                All<ToasterHintTag>()
                    .Where(thing => thing.Get<Food>() is not null)
                    .MaxBy(slice => slice.Transform.Position.Y)!
            )
            .Wait(0.4f);
        Player.Interact(Thing("Slot")).Wait(0.6f);
        Use("Toaster lever");
        Game.Expect(task.TaskName, withinSeconds: 20);
    }

    private void FryPotato(QuestTask task)
    {
        // The ring with the greatest X minus Z wins: one at (2, 5) scores -3 and beats one at
        // (1.8, 5) with -3.2. It is kept in a local so that the potato goes on the same ring that
        // is lit.
        var hob = NearestGasRing;
        Player.StandAt(In("Kitchen", 3.05f, 4.95f, Worktop)).Interact(Thing("Potato")).Wait(0.4f);
        PutInto(hob);
        Light(hob);
        Game.Expect(task.TaskName, withinSeconds: 20);
    }

    private void MicrowaveDrumstick(QuestTask task)
    {
        Player.StandAt(In("Kitchen", 5.4f, 4.55f, Worktop));
        // The door button is used before the drumstick can go in, and again below before the timer
        // and the start button.
        Use("Microwave door button");
        Player
            .Interact(
                All<ChickenMicrowaveHintTag>()
                    .Where(thing => thing.Get<Food>() is not null)
                    .MaxBy(leg => leg.Transform.Position.X)!
            )
            .Wait(0.4f);
        // Done while the drumstick is still held; the player then moves to a new spot from which
        // the controls are worked.
        PutInto(Thing("Turntable"));
        Player.StandAt(In("Kitchen", 5.5f, 4.5f, Worktop));
        Use("Microwave door button", "Microwave timer", "Microwave timer", "Microwave start");
        Game.Expect(task.TaskName, withinSeconds: 25);
    }
}
