using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>
/// A headset's way of moving about. The cat's own teleporter has taken its place, so it moves nothing.
/// </summary>
public sealed class TeleportSystem : Component
{
    public void TeleportTo(Transform target) { }
}
