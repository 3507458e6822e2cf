using Housecat.Engine.Scenes;

namespace Housecat.Game.Core.Transitions;

/// <summary>A numbered place to which an award can send the cat.</summary>
public sealed class TeleportPoint : Component
{
    public int OrdinalNumber;
}

/// <summary>A headset's way of moving about. The cat's own teleporter has taken its place, so it moves nothing.</summary>
public sealed class TeleportSystem : Component
{
    public void TeleportTo(Transform target) { }
}
