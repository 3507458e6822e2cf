/*
 * Names the drive's ways of moving; PetRobot's reactions choose DontMove or FollowPlayer.
 */
namespace Housecat.Game.Props.Robots;

public enum MovementType
{
    DontMove = 0,
    Patrol = 1,
    FollowPlayer = 2,
    MoveToTarget = 3,
}
