namespace Housecat.Game.Characters.Anatomy.Walking;

[Flags]
public enum MovementFlags
{
    Empty = 0,
    CanMove = 1,
    Turning = 2,
    NeedToMove = 4,
    Running = 8,
}

public enum MovementType
{
    Idle,
    ReadyToMove,
    Moving,
    TurningInPlace,
}

public enum ActorMotionMode
{
    /// <summary>Steered by the mover, at a fixed height.</summary>
    Controlled,

    /// <summary>Held where it is.</summary>
    Uncontrolled,

    /// <summary>Follows the clip's root, as when sitting down.</summary>
    AnimationBased,
}
