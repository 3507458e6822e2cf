/*
 * Calms a pellet's physics while IsInBox is set: one method zeroes a spin above LeastSpin, the
 * other puts a body slower than CalmSpeed to sleep.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.Foods;

/// <summary>A piece of dry food that can be kept in a <see cref="CappedBox"/>.</summary>
public sealed class Pellet : Component
{
    private const float LeastSpin = 0.01f;
    private const float CalmSpeed = 1f;

    public bool IsInBox;

    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();
    public ObjectActivityController ObjectActivityController => field ??= Require<ObjectActivityController>();

    [Uncalled]
    public void TryCancelRotation()
    {
        if (IsInBox && Rigidbody.AngularVelocity.Length() > LeastSpin)
            Rigidbody.AngularVelocity = Vector3.Zero;
    }

    /// <summary>
    /// A sleeping body is left out of the simulation until something wakes it, so faster pellets
    /// are left to move on.
    /// </summary>
    [Uncalled]
    public void Stabilization()
    {
        if (IsInBox && Rigidbody.Velocity.Length() < CalmSpeed)
            Rigidbody.Sleep();
    }
}
