namespace Housecat.Game.Actors.Kinematics;

public enum LookingState
{
    IdleLooking,
    PathAlignedLooking,

    /// <summary>Glancing at something while walking on.</summary>
    TargetedMovingLooking,
    TargetedLooking,
}
