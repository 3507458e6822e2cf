using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Unused.Headset;

/// <summary>The pose that a hand aims at: in the world, and as it came in, in the tracking space.</summary>
public readonly record struct RealHandTransform(
    Vector3 position,
    Vector3 localPosition,
    Quaternion localRotation,
    Quaternion rotation,
    VRController handSide
)
{
    /// <summary>A pose at the very origin is no input at all.</summary>
    public bool controllerActive => localPosition != Vector3.Zero;
}
