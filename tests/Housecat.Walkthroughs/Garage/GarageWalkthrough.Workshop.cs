/*
 * Plays the quest tasks of the workshop and its attic. WorkshopStep picks a delegate by task name;
 * short steps are written in place and the longer ones have methods. The lever, lift and gym door
 * steps follow one route, from the lever's socket to the lift, up into the attic and down again,
 * yet each sets its own starting place and does not rely on where the step before it left the
 * player.
 */
using Housecat.Content.Tags;
using Housecat.Game.Props.Doors;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.Garage;

internal sealed partial class GarageWalkthrough
{
    /// <summary>
    /// Blue fish 9 is the one here that is played without EatFish: the player climbs to 1.62, looks
    /// down by 60 and waits 2.
    /// </summary>
    private Action? WorkshopStep(QuestTask task) =>
        task.TaskName switch
        {
            "Mend the fuse box" => PlugInTheWires,
            "Fit the lift's lever" => FitTheLever,
            "Ride the lift" => RideTheLift,
            "Overcook the jam" => () =>
                Repeat(task, 3, () => Player.StandAt(In("Workshop attic", 3.55f, 4.3f)), () => Use("Gas valve")),
            "Beat his best score" => () =>
                Repeat(
                    task,
                    6,
                    () =>
                        Take(Thing("Nail gun"))
                            .StandAt(In("Workshop attic", 4.8f, 2.4f))
                            .LookAt(Thing("Dartboard"))
                            .Wait(0.3f),
                    () => Player.Squeeze(0.2f).Wait(0.4f)
                ),
            "Join the gym" => JoinTheGym,
            "Wreck the birdhouses" => () =>
                Until(
                    task,
                    All<BirdhouseTag>(),
                    house =>
                        Take(house).StandAt(In("Workshop", 8, 3.6f)).LookAt(In("Workshop", 9.6f, 4.6f, y: 1)).Throw()
                ),
            "Find blue fish 9" => () =>
                Player
                    .StandAt(In("Workshop", 8.6f, 1.6f))
                    .Face(In("Workshop", 9.6f, 1.6f))
                    .ClimbTo(1.62f)
                    .Turn(0, up: -60)
                    .Wait(2),
            _ => null,
        };

    private void PlugInTheWires()
    {
        // Zip pairs by position, the first wire with the first socket and so on, so the two
        // lookups must list them in matching order. If the counts differ, the surplus is left out.
        foreach (var (wire, socket) in All<TransistorWireTag>().Zip(All<WireSocketTag>()))
        {
            Take(wire).StandAt(In("Workshop", 8.8f, 3.9f));
            Use(socket).Wait(0.5f);
        }
    }

    private void FitTheLever()
    {
        Player.StandAt(In("Workshop", 6.1f, 4.4f)).JumpTo(In("Workshop", 6.1f, 5)).JumpTo(In("Workshop", 6.2f, 5.35f));
        // The lever is picked up from the second landing spot, then carried on foot to the place
        // from which RideTheLift also works the crane lever.
        Use(The<LostLeverTag>());
        Player.WalkAlong(In("Workshop", 6.9f, 4.4f), In("Workshop", 8.98f, 4.6f));
        Use("Lever socket");
    }

    private void RideTheLift()
    {
        Player.StandAt(In("Workshop", 8.98f, 4.6f));
        Use("Crane lever");
        // The player leaves the lever, waits 4.5 beside the lift and only then jumps on. The
        // second pull is made from the landing spot, so that the player is aboard for the ride.
        Player.WalkTo(In("Workshop", 8.4f, 4.55f)).Wait(4.5f).JumpTo(In("Workshop", 8.4f, 5.2f));
        Use("Crane lever");
        Player.Wait(5);
    }

    /// <summary>On foot from the top of the lift, through the tent and down the pole.</summary>
    private void JoinTheGym()
    {
        // This is the X and Z of the last jump in RideTheLift, only 3.2 up, so the walk begins
        // where the ride ends.
        Player
            .StandAt(In("Workshop", 8.4f, 5.2f, y: 3.2f))
            .WalkAlong(In("Workshop attic", 3.8f, 5), In("Workshop attic", 2.2f, 5), In("Workshop attic", 1.5f, 4.6f));
        Use(The<PassKeyTag>());
        Player.WalkAlong(In("Workshop attic", 1.9f, 4.4f), In("Workshop attic", 1.7f, 1.3f), In("Workshop", 4.9f, 4));
        // The pass key must still be in hand here. The door's attacher must exist too: the ! only
        // quiets the compiler and checks nothing at run time.
        Unlock(Player, Game.Scene.Require<ShaftDoor>()._attacher!.SceneObject);
    }
}
