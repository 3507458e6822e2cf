namespace Housecat.Game.Characters.Anatomy.Gaze;

public enum LookingState
{
    IdleLooking,
    PathAlignedLooking,

    /// <summary>Glancing at something while walking on.</summary>
    TargetedMovingLooking,
    TargetedLooking,
}
