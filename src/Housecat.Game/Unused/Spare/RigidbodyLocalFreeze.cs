using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Pins chosen axes of its object's local pose to what they were at the start.</summary>
public sealed class RigidbodyLocalFreeze : Behaviour
{
    public bool FreezePositionX;
    public bool FreezePositionY;
    public bool FreezePositionZ;
    public bool FreezeRotationX;
    public bool FreezeRotationY;
    public bool FreezeRotationZ;

    private Vector3 _initialPosition;
    private Vector3 _initialRotation;

    /// <summary>Pins the height where it is now.</summary>
    public void FreezeYMove() => (_initialPosition.Y, FreezePositionY) = (Transform.LocalPosition.Y, true);

    protected override void OnStart() =>
        (_initialPosition, _initialRotation) = (Transform.LocalPosition, Transform.LocalEulerAngles);

    protected override void OnLateFrame()
    {
        var (position, angles) = (Transform.LocalPosition, Transform.LocalEulerAngles);
        var pinnedPosition = Pin(position, _initialPosition, FreezePositionX, FreezePositionY, FreezePositionZ);
        var pinnedAngles = Pin(angles, _initialRotation, FreezeRotationX, FreezeRotationY, FreezeRotationZ);

        // Any write would keep the body from falling asleep.
        if (pinnedPosition != position)
            Transform.LocalPosition = pinnedPosition;
        if (pinnedAngles != angles)
            Transform.LocalEulerAngles = pinnedAngles;
    }

    private static Vector3 Pin(Vector3 now, Vector3 saved, bool x, bool y, bool z) =>
        new(x ? saved.X : now.X, y ? saved.Y : now.Y, z ? saved.Z : now.Z);
}
