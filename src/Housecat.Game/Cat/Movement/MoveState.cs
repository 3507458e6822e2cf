namespace Housecat.Game.Cat.Movement;

public enum MoveState
{
    Walk = 0,

    /// <summary>On the ground, at a wall.</summary>
    WalkOrClimb = 1,
    Free = 2,
    Climb = 3,

    /// <summary>Never entered: a climb jump runs inside <see cref="Climb"/>.</summary>
    ClimbJump = 4,

    /// <summary>Never entered: a direction zone moves the cat in <see cref="Walk"/>.</summary>
    DirectZone = 5,
}
