/*
 * Hands out the speeds of one object, which SpeedometerSystem measures and keeps in its records.
 * Construct must come before any reading, as each goes through the system by IndexInSystem.
 * Without a measured record, the reading is that of an object at rest.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Speed;

/// <summary>How fast its object moved in the last frame, in metres and degrees a second. Zero between scenes.</summary>
public sealed class Speedometer : Component
{
    /// <summary>
    /// DataAt casts it to an unsigned number, which puts it above any count, so one comparison
    /// turns it away.
    /// </summary>
    internal const int Unlisted = -1;

    [Uncalled]
    public bool IsMoving;

    [Uncalled]
    public bool IsInAfterMoveState;

    private SpeedometerSystem _speedometerSystem;

    [NotCloned]
    public int IndexInSystem { get; internal set; } = Unlisted;

    [Uncalled]
    public bool IsDebugInfoShown { get; private set; }

    public float WorldLinearSpeed => Data.WorldLinearSpeed;

    [Uncalled]
    public float LocalLinearSpeed => Data.LocalLinearSpeed;

    public float WorldAngularSpeed => Data.WorldAngularSpeed;

    [Uncalled]
    public float LocalAngularSpeed => Data.LocalAngularSpeed;

    public Vector3 DirectionGlobal => Data.WorldDirection;

    [Uncalled]
    public Vector3 DirectionLocal => Data.LocalDirection;

    private ref readonly SpeedometerData Data => ref _speedometerSystem.DataAt(IndexInSystem);

    public void Construct(SpeedometerSystem speedometerSystem)
    {
        _speedometerSystem = speedometerSystem;
        // Does nothing until the system is ready; those already in the scene are listed when it
        // enters.
        speedometerSystem.AddLatecomer(this);
    }

    [Uncalled]
    public void ShowDebugInfo() => IsDebugInfoShown = true;

    [Uncalled]
    public void HideDebugInfo() => IsDebugInfoShown = false;
}
