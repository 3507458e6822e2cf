/*
 * Plays the kitchen's quest tasks, from battering the door to grilling a patty. KitchenStep picks
 * the action by task name, and the actions borrow Shop and ClimbCounter from the shop floor, since
 * the door, the till and the cash are reached from there. Cooking steps put the food in place,
 * press a button and then wait for the task to complete.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Tills;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.ButcherShop;

// Breaking into the kitchen, and what is done there.
internal sealed partial class ShopWalkthrough
{
    /// <summary>
    /// Gives null for a task that is not played here. The bottom bun goes on the bread board in a
    /// task of its own, before BuildBurger adds the rest.
    /// </summary>
    private Action? KitchenStep(QuestTask task) =>
        task.TaskName switch
        {
            "Batter the kitchen door" => ThrowTinsAtKitchenDoor,
            "Break into the vent" => BreakGrille,
            "Open the till" => OpenTill,
            "Pay the toll" => PayToll,
            "Fry some chips" => () => FryChips(task),
            "Lay out a bun" => () => Stack("Bottom bun", Thing("Bread board")),
            "Build a burger" => BuildBurger,
            "Grill a patty" => () => GrillPatty(task),
            "Find blue fish 23" => () => RaidLarder(task),
            _ => null,
        };

    private Vector3 Kitchen(float x, float z, float y = 0) => In("Kitchen", x, z, y);

    public void ThrowTinsAtKitchenDoor()
    {
        // Takes up to three tins, beginning with the last one found. With fewer left, it throws
        // only those.
        foreach (var tin in All<KitchenDoorHintTag>().Where(thing => thing.Name == "Tin").Reverse().Take(3))
            Take(tin).StandAt(Shop(1.3f, 5.2f)).LookAt(Shop(1.3f, 6.4f, y: 0.7f)).Throw().Wait(1);
    }

    private void BreakGrille()
    {
        // Walks from the shop straight over the line at which the tins are thrown, so the kitchen
        // door must be open by then.
        Player.StandAt(Shop(1.3f, 5.6f)).WalkTo(Kitchen(1.3f, 2.6f), withinSeconds: 6);
        Take(Thing("Hammer")).StandAt(Kitchen(0.8f, 3.4f)).LookAt(Kitchen(0.8f, 4.6f, y: 0.4f)).Throw();
    }

    private void OpenTill()
    {
        ClimbCounter().WalkTo(Shop(5.35f, 3.7f));
        Use(Thing("Till key")).Wait(1);
    }

    private void PayToll()
    {
        // The cash is picked up from the counter and carried to the blocker, whose attacher takes
        // it as a key would be taken.
        ClimbCounter();
        Use(The<CashTag>()).StandAt(Kitchen(0.8f, 4.1f));
        Unlock(Player, Game.Scene.Require<CashBlocker>().attacher.SceneObject);
    }

    private void FryChips(QuestTask task)
    {
        var basket = Thing("Fryer").Transform.Position;
        // Both potatoes go in before the button is pressed. The basket's position is read once,
        // and each is released 17 cm above it.
        foreach (var potato in All<FryerHintTag>().Where(thing => thing.Name == "Potato").Take(2))
        {
            Take(potato).StandAt(basket + new Vector3(-0.6f, 0.2f, 0));
            PutInto(basket + Vector3.Up * 0.17f);
        }
        Use("Fryer button");
        Game.Expect(task.TaskName, withinSeconds: 25);
    }

    private void BuildBurger()
    {
        // The order is the order of the layers: every one is put at the board's position, on top
        // of what already lies there.
        foreach (var layer in new[] { "Patty", "Cheese slice", "Top bun" })
            Stack(layer, Thing("Bread board"));
    }

    private void GrillPatty(QuestTask task)
    {
        Take(Thing("Patty")).StandAt(Kitchen(3.3f, 1.9f, y: 0.32f));
        PutInto(The<StoveHotAreaTag>());
        Use("Stove button");
        Game.Expect(task.TaskName, withinSeconds: 25);
    }

    private void Stack(string layer, SceneObject on)
    {
        Take(Thing(layer)).StandAt(Kitchen(3.3f, 1.8f, y: 0.32f));
        PutInto(on.Transform.Position);
    }

    private void RaidLarder(QuestTask task)
    {
        // The wait gives what the hammer hits time to break and settle before the player goes for
        // the fish.
        Take(Thing("Hammer")).StandAt(Kitchen(1.6f, 2.3f)).LookAt(Kitchen(0.4f, 2.3f, y: 0.5f)).Throw().Wait(2.5f);
        EatFish(task, 23, Player.StandAt(Kitchen(1, 2.1f)));
    }
}
