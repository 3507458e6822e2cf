using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>Where a hand or foot should be, in world space, and how strongly.</summary>
public sealed class IkGoal
{
    /// <summary>If set, it gives the position and the rotation.</summary>
    public Transform? Target { get; set; }

    public Vector3 Position
    {
        get => Target?.Position ?? field;
        set;
    }

    public Quaternion Rotation
    {
        get => Target?.Rotation ?? field;
        set;
    } = Quaternion.Identity;

    public float PositionWeight { get; set; }
    public float RotationWeight { get; set; }

    internal void Release(Transform end) =>
        (Position, Rotation, PositionWeight, RotationWeight) = (end.Position, end.Rotation, 0, 0);
}
