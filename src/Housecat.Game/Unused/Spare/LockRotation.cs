using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Adds its parent's pitch and yaw since the start to its own, and keeps the roll it began with.</summary>
public sealed class LockRotation : Behaviour
{
    private Quaternion initialParentRotation = Quaternion.Identity;
    private float initialZRotation;

    protected override void OnStart()
    {
        initialZRotation = Transform.LocalEulerAngles.Z;
        initialParentRotation = Transform.Parent?.Rotation ?? Quaternion.Identity;
    }

    protected override void OnLateFrame()
    {
        if (Transform.Parent is not { } parent)
            return;

        var turn = initialParentRotation.Inverted * parent.Rotation * Quaternion.Euler(0f, 0f, initialZRotation);
        Transform.LocalEulerAngles = turn.EulerAngles with { Z = initialZRotation };
    }
}
