/*
 * Moves a projectile by hand each frame: gravity bends the velocity, a ray tests the frame's step,
 * and the projectile either takes that step or stops at the hit point and reports it. Setup must
 * come first.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Slingshots;

/// <summary>Flies on a ballistic path of its own, with no body, and reports the first thing in its way.</summary>
public sealed class SlingshotProjectile : Behaviour
{
    public Speedometer ProjectileSpeedometer;

    private LayerMask _layers;
    private Vector3 _currentVelocity;

    public event Action<SlingshotProjectile, RaycastHit>? OnHit;

    public void Setup(Vector3 position, Vector3 velocity, LayerMask layers) =>
        (Transform.Position, _currentVelocity, _layers) = (position, velocity, layers);

    protected override void OnFrame()
    {
        _currentVelocity += Physics.Gravity * Time.DeltaTime;
        var step = _currentVelocity * Time.DeltaTime;
        // The ray is as long as the step, so thin colliders aren't skipped: 10 metres a second
        // over 0.02 seconds tests 0.2 metres.
        if (Physics.Raycast(Transform.Position, step, out var hit, step.Length(), _layers))
        {
            Transform.Position = hit.Point;
            OnHit?.Invoke(this, hit);
        }
        else
            Transform.Position += step;
    }
}
