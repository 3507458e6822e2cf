/*
 * Moves its object by setting the pose directly, and changes its parent too if moveToParent is
 * set. The way back relies on the pose and parent that OnWake records, before any teleport.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Catchers;

/// <summary>Puts its object at a target, or back where it began.</summary>
public sealed class ObjectTeleport : Component
{
    internal Transform targetPoint;
    internal bool moveToParent;

    private (Vector3 Position, Quaternion Rotation) defaultPoint;
    private Transform? defaultParent;

    public void TeleportToTarget() => Go(targetPoint.Position, targetPoint.Rotation, targetPoint);

    [Uncalled]
    public void TeleportToSpawn() => Go(defaultPoint.Position, defaultPoint.Rotation, defaultParent);

    protected override void OnWake() =>
        (defaultPoint, defaultParent) = ((Transform.Position, Transform.Rotation), Transform.Parent);

    /// <summary>
    /// A null parent is valid here: it stands for an object that began without one.
    /// </summary>
    private void Go(Vector3 position, Quaternion rotation, Transform? parent)
    {
        Transform.SetPose(position, rotation);
        if (moveToParent)
            Transform.SetParent(parent);
    }
}
