/*
 * Plays the house's side tasks, such as the robot, the sofa, the jigsaw and the indoor blue fish.
 * SideStep is the last switch StepFor asks, so its null means that the house has no step for the
 * task. The fish share EatBlueFish, which gets the player into place by number and leaves the
 * eating to EatFish.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Robots;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Animals;

namespace Housecat.Walkthroughs.House;

internal sealed partial class HouseWalkthrough
{
    /// <summary>
    /// Pairs by number: passing 1 and 3 takes Piece 1 to Place 1, then Piece 3 to Place 3, in the
    /// order given.
    /// </summary>
    public void LayJigsaw(params int[] pieces)
    {
        foreach (var piece in pieces)
            Take(Thing($"Piece {piece}")).StandBy(Thing($"Place {piece}")).Interact().Wait(1);
    }

    private Action? SideStep(QuestTask task) =>
        task.TaskName switch
        {
            _ when task is TaskFindBlueFish fish => () => EatBlueFish(task, fish._ordinalNumber),
            "Win the robot over" => () => StrokeRobot(task),
            "Sharpen your claws" => ScratchSofa,
            "Finish the jigsaw" => () => LayJigsaw(1, 2, 3, 4),
            "Open the kibble tin" => () => Take(The<CapTag>()),
            "Hide the tin's lid" => () =>
                Carry(task, Take(The<CapTag>()).WalkTo(In("Kitchen", 0.7f, 1.4f)).Position - Vector3.UnitX * 2),
            "Come home again" => VisitTheClub,
            _ => null,
        };

    private void EatBlueFish(QuestTask task, int number)
    {
        var place = Thing($"Blue fish {number}").Transform.Position;
        // Numbers 1 to 4 have routes of their own and any other number takes the hobby-room one.
        // The arms only build the delegate; the single call below moves the player.
        Action approach = number switch
        {
            1 => () => Player.StandAt(In("Hall", 1, 1.5f)),
            2 => () => Player.StandAt(In("Living room", 5.7f, 6.1f)).Face(In("Living room", 5.7f, 7)).ClimbTo(1.78f),
            3 => ClimbFridge,
            4 => ClimbWardrobe,
            _ => () =>
                Player.StandAt(In("Hobby room", 4.7f, 6.5f)).Face(place).ClimbTo(In("Hobby room", 0, 0, y: 1.35f).Y),
        };
        approach();
        EatFish(task, number, Player);
    }

    private void VisitTheClub()
    {
        LeaveFor(SceneType.SecretRoomScene);
        LeaveFor(SceneType.GrannyHouseScene);
    }

    /// <summary>
    /// Twenty turns of one degree are chained after the half-second wait, 20 degrees in all, while
    /// the right button stays down.
    /// </summary>
    private void ScratchSofa() =>
        Player
            .StandAt(In("Living room", 2.5f, 2.85f))
            .LookAt(In("Living room", 2.5f, 3.2f, y: 0.3f))
            .Holding(
                MouseButton.Right,
                () => Enumerable.Repeat(1f, 20).Aggregate(Player.Wait(0.5f), (player, degrees) => player.Turn(degrees))
            );

    private void StrokeRobot(QuestTask task)
    {
        var robot = Game.Scene.Require<PetRobot>();
        Player.StandBy(robot).Holding(MouseButton.Right, Rub);

        void Rub()
        {
            // Gives up after 900 passes if the task doesn't complete. The sine sways the aim 0.05
            // to either side of the robot, a full stroke taking about 21 passes (2π / 0.3).
            for (var frame = 0; frame < 900 && !task.IsCompleted; frame++)
                Player.LookAt(
                    robot.Transform.Position + Vector3.Up * 0.25f + Player.Eyes.Right * MathF.Sin(frame * 0.3f) * 0.05f
                );
        }
    }
}
