/*
 * Maps the body's squared speed every frame from the velocity range onto minScale to maxScale, and
 * applies the result as a uniform scale.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Unused.Spare;

/// <summary>Grows the area on its object with the square of a body's speed.</summary>
public sealed class VelocityBasedAreaChanger : Behaviour
{
    private const float LeastChange = 0.01f;

    internal Rigidbody rigidbody;
    internal float minScale;
    internal float maxScale;

    // Metres a second.
    internal float minVelocity;
    internal float maxVelocity;

    private float _currentScale;

    protected override void OnFrame()
    {
        // Squaring the limits too avoids a root. With velocities of 0 to 10 and scales of 1 to 3,
        // a speed of 5 gives 1 + 2 * 25 / 100 = 1.5.
        var (slowest, fastest) = (minVelocity * minVelocity, maxVelocity * maxVelocity);
        var scale = Math.Clamp(rigidbody.Velocity.LengthSquared(), slowest, fastest)
            .Remap(slowest, fastest, minScale, maxScale);
        // Compares with the scale last applied, so that small changes add up until they are worth
        // a write.
        if (!Utilities.Approximately(_currentScale, scale, LeastChange))
            Transform.LocalScale = new Vector3(_currentScale = scale);
    }
}
