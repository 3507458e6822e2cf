/*
 * While armed, probes a small sphere at its own origin on each physics step and reports the first
 * rigid body found there, so at most one a step.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Props.Pranks.Traps;

namespace Housecat.Game.Props.Mowers;

/// <summary>Reports a body that lies under the mower's blades.</summary>
public sealed class LawnmoverBlades : CharacterToucher<LawnmoverBlades>
{
    [SetByContent]
    internal float detectRadius = 0.1f;

    /// <summary>
    /// Reused at each step; only the first count entries belong to the current one.
    /// </summary>
    private readonly Collider[] _colliders = new Collider[3];

    protected override void OnPhysicsStep()
    {
        if (!IsArmed)
            return;

        var count = Physics.OverlapSphere(Transform.Position, detectRadius, _colliders, _layers);
        foreach (var collider in _colliders.AsSpan(0, count))
        {
            if (collider.GetInParent<Rigidbody>() is { } body)
            {
                Report(body);
                return;
            }
        }
    }
}
