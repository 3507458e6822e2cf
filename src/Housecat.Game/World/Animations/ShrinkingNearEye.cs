using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Animations;

/// <summary>A marker over a thing gets out of the way of an eye that comes near, which it would fill.</summary>
public sealed class ShrinkingNearEye : Behaviour
{
    // Metres at which it is gone, and whole.
    private const float Nearest = 0.25f;
    private const float Farthest = 0.6f;

    protected override void OnFrame()
    {
        if (Graphics.MainCamera is { Transform.Position: var eye })
            Transform.LocalScale = new(
                Scalar.InverseLerp(Nearest, Farthest, Vector3.Distance(eye, Transform.Position))
            );
    }
}
