using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// On a key: where it wants the joint of a lock that has a <see cref="RigidbodyAttacherSocketOffset"/>.
/// </summary>
public sealed class RigidbodyAttacherKeyOffset : Component
{
    internal Vector3 offset;

    public Vector3 Offset => offset;
}
