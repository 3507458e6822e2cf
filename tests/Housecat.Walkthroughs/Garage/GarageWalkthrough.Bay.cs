/*
 * Plays the quest tasks of the garage bay and the attic above it. BayStep turns a task name into a
 * delegate, or null for a name it does not know, and the delegates drive the shared Player through
 * room-relative spots given by In. JumpIntoToolbox returns the player so that a step can go on
 * from there, and JumpIntoCar, which belongs to the car steps of this class, is used in the same
 * way.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Cameras;
using Housecat.Game.Props.Insects;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.Garage;

// The bay and its attic. Whatever is high up is reached on foot.
internal sealed partial class GarageWalkthrough
{
    /// <summary>
    /// In the blue fish steps the Player chain is an argument, so C# runs it before EatFish is
    /// entered, and the player already stands at the fish by then.
    /// </summary>
    private Action? BayStep(QuestTask task) =>
        task.TaskName switch
        {
            "If it fits, sit" => () => JumpIntoToolbox(),
            "Unlock the way home" => UnlockTheWayHome,
            "Try the driver's seat" => () => JumpIntoCar().WalkTo(AtCar(-0.1f, 0.3f)),
            "Raise the roller gate" => PullTheChain,
            "Sneak upstairs" => () => WalkUpToAttic(),
            "Scatter the pigeons" => () => ScatterPigeons(task),
            "Get the evidence" => PhotographTheBears,
            "Topple the beer cans" => () => ToppleCans(task),
            "Give a cone a lift" => DropConeInCar,
            "Catch the beetle" => () => CatchBeetle(task),
            "Find blue fish 6" => () =>
                EatFish(
                    task,
                    6,
                    Player
                        .StandAt(In("Bay", 2.05f, 6.45f))
                        .JumpTo(In("Bay", 1.4f, 6.5f, 0.3f))
                        .WalkTo(In("Bay", 0.6f, 6.55f))
                ),
            "Find blue fish 7" => () =>
                EatFish(task, 7, Player.StandAt(In("Bay", 7, 6.5f)).Face(In("Bay", 7, 7.4f)).ClimbTo(1.62f)),
            "Find blue fish 8" => () => EatFish(task, 8, Player.StandAt(In("Attic", 0.6f, 1.3f))),
            _ => null,
        };

    public void PullTheChain()
    {
        Player.StandAt(In("Bay", 4.8f, 6.7f));
        Use("Roller chain");
    }

    /// <summary>
    /// Climbs in two hops, to 0.46 and then 0.87. The key and the screwdriver are both fetched from
    /// this end point, so moving it affects UnlockTheWayHome and MendGloveBox.
    /// </summary>
    private TestPlayer JumpIntoToolbox() =>
        Player
            .StandAt(In("Bay", 3.05f, 1.05f))
            .JumpTo(In("Bay", 3.05f, 0.4f, 0.46f))
            .JumpTo(In("Bay", 3.8f, 0.33f, 0.87f));

    private void UnlockTheWayHome()
    {
        JumpIntoToolbox().Interact(The<HouseKeyTag>());
        Unlock(Player.WalkTo(In("Bay", 3.4f, 1.4f)).WalkTo(In("Bay", 2, 1.4f)), The<HouseLockTag>());
    }

    private TestPlayer WalkUpToAttic() =>
        Player
            .StandAt(In("Bay", 2, 1.5f))
            .WalkAlong(In("Bay", 0.5f, 1.7f), In("Attic", 0.5f, 6.8f), In("Attic", 1.8f, 6.6f));

    /// <summary>
    /// The spot lies 0.8 along the bird's own Z axis and so turns with the bird. Its height is then
    /// replaced by that of the attic floor, or a perched bird would put the player in mid-air.
    /// </summary>
    private void ScatterPigeons(QuestTask task) =>
        Until(
            task,
            All<PigeonTag>(),
            bird => Player.StandAt(bird.Transform.TransformPoint(new(0, 0, 0.8f)).WithY(In("Attic", 0, 0).Y))
        );

    /// <summary>The first picture misses, and its print has to come out before the second.</summary>
    private void PhotographTheBears()
    {
        var camera = Game.Scene.Require<InstantCamera>();
        Take(camera.SceneObject)
            .StandAt(In("Attic", 4, 2.4f))
            .LookAt(In("Attic", 4, 7, 0.4f))
            .Wait(0.4f)
            .Squeeze(0.3f)
            .Drop()
            .Wait(3);
        // The print is picked up and thrown away so that it is not still held when the camera is
        // taken again for the second picture.
        Player.StandBy(camera._photoCardSurfaceMarker).Interact().Throw();
        Take(camera.SceneObject).StandAt(In("Attic", 4, 1.9f)).LookAt(Thing("Teddy")).Wait(0.4f).Squeeze(0.3f).Wait(1);
    }

    private void ToppleCans(QuestTask task) =>
        Repeat(
            task,
            times: 3,
            () => Player.StandAt(In("Bay", 8.3f, 6.4f)),
            () => Player.LookAt(In("Bay", 8.3f, 6.8f, 0.6f)).Hit().Wait(1.5f)
        );

    /// <summary>
    /// The cone is taken first because JumpIntoCar starts by placing the player beside the car; it
    /// is then carried through both jumps and let go inside.
    /// </summary>
    private void DropConeInCar()
    {
        Take(The<TrafficConeTag>());
        JumpIntoCar().Drop();
    }

    private void CatchBeetle(QuestTask task)
    {
        var beetle = The<BugLogic>();
        Repeat(task, times: 10, () => Player.StandAt(In("Attic", 3.3f, 2.7f)), () => Player.Interact(beetle));
    }
}
