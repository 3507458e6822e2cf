using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Speed;

/// <summary>How fast its object moved in the last frame, in metres and degrees a second. Zero between scenes.</summary>
public sealed class Speedometer : Component
{
    internal const int Unlisted = -1;

    public bool IsMoving;
    public bool IsInAfterMoveState;

    private SpeedometerSystem _speedometerSystem;

    [NotCloned]
    public int IndexInSystem { get; internal set; } = Unlisted;

    public bool IsDebugInfoShown { get; private set; }

    public float WorldLinearSpeed => Data.WorldLinearSpeed;

    public float LocalLinearSpeed => Data.LocalLinearSpeed;

    public float WorldAngularSpeed => Data.WorldAngularSpeed;

    public float LocalAngularSpeed => Data.LocalAngularSpeed;

    public Vector3 DirectionGlobal => Data.WorldDirection;

    public Vector3 DirectionLocal => Data.LocalDirection;

    private ref readonly SpeedometerData Data => ref _speedometerSystem.DataAt(IndexInSystem);

    public void Construct(SpeedometerSystem speedometerSystem)
    {
        _speedometerSystem = speedometerSystem;
        speedometerSystem.AddLatecomer(this);
    }

    public void ShowDebugInfo() => IsDebugInfoShown = true;

    public void HideDebugInfo() => IsDebugInfoShown = false;
}
