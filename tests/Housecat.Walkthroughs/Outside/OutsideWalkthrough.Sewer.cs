/*
 * Takes the cat from the drain through the pump hall to the butcher's door. SewerStep picks the
 * action by task name; MendTheWaterworks is public, so it can also be called on its own. The
 * butcher's key ties the later steps together: one walks up to it, the next takes it through the
 * culvert and up, the last brings it to the lock.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Pipes;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.Outside;

// The last chapter, all of it on foot.
internal sealed partial class OutsideWalkthrough
{
    private Action? SewerStep(QuestTask task) =>
        task.TaskName switch
        {
            "Go down the drain" => () => Player.StandAt(In("Backyard", 14, 3.6f)).WalkTo(In("Backyard", 14, 5.4f)),
            "Mend the waterworks" => MendTheWaterworks,
            "Face the crocodile" => () =>
                Player
                    .StandAt(In("Pump hall", 3.2f, 1))
                    .Wait(3)
                    .WalkTo(In("Lost property", 1, 2.6f))
                    .WalkTo(The<ButcherDoorKeyTag>(), within: 0.8f),
            "Come up for air" => CarryTheKeyUp,
            "Open the butcher's" => OpenTheButchers,
            _ => null,
        };

    public void MendTheWaterworks()
    {
        Player.StandAt(In("Drain", 1.5f, 1)).WalkAlong(In("Drain", 1, 2), In("Pump hall", 4.4f, 2));
        // Cells that are already plugged are skipped, so a half-mended board is finished, not
        // redone.
        foreach (
            var (socket, piece, _) in Game
                .Scene.Require<PipeCompleteLogic>()
                ._correctSockets.Where(cell => !cell.socket.IsPlugged)
        )
        {
            var cell = socket.Transform.Position;
            Player
                .WalkTo(piece.Transform.Position + Vector3.Forward * 0.45f)
                .Interact(piece)
                .WalkTo(cell, within: 0.4f);
            Player.LookAt(cell).Interact().Wait(0.5f);
            // Backs away until the player is more than 1 beyond the cell along Z, before going for
            // the next piece: for a cell at Z = 2, until past 3.
            Player.HoldUntil(Key.S, () => Player.Position.Z > cell.Z + 1);
        }
        Player.WalkAlong(In("Pump hall", 5.1f, 1.2f), In("Pump hall", 5.1f, 0.7f));
        // The valve comes last, after the loop has been through the open sockets.
        Use(PartOf(Thing("Pipe board"), "Valve"));
    }

    private void CarryTheKeyUp()
    {
        Player.StandAt(In("Lost property", 1, 2.6f)).WalkTo(The<ButcherDoorKeyTag>(), within: 0.5f);
        Use(The<ButcherDoorKeyTag>())
            .WalkAlong(In("Lost property", 3.4f, 1.1f), In("Lost property", 6.4f, 0.7f), In("Culvert", 0.7f, 1))
            .Face(In("Culvert", 0.7f, -1))
            .ClimbTo(0);
    }

    private void OpenTheButchers() =>
        Unlock(
            Take(The<ButcherDoorKeyTag>()).WalkAlong(In("Street", 11, 3.5f), In("Street", 9.9f, 1.6f)),
            The<ButcherDoorLockTag>()
        );
}
