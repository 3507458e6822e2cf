using Housecat.Game.Cat.Markers;

namespace Housecat.Game.Cat.Movement;

public enum MoveState
{
    Walk = 0,
    WalkOrClimb = 1,
    Free = 2,
    Climb = 3,
    ClimbJump = 4,
    DirectZone = 5,
}
