/*
 * Names the surroundings and the ways of moving between which AquariumFish switches.
 */
namespace Housecat.Game.Props.Aquariums;

public enum FishEnvironmentState
{
    None = 0,
    InWater = 1,
    InAir = 2,
    InPaw = 3,
}

public enum FishMoveState
{
    None = 0,
    RandomMove = 1,
    MoveToTarget = 2,
}
