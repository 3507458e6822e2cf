/*
 * Zeroes the speeds of lock and key on each physics step while a key is remembered. The start of a
 * seating sets that key, and a release, or 0.2 seconds after it is seated, clears it.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Attachers.AddOns;

/// <summary>Holds lock and key still from the start of a seating until just after it.</summary>
public sealed class RigidbodyAttacherExcludeVelocity : LockAddOn<RigidbodyAttacher>
{
    private const float SettleTime = 0.2f;

    private RigidbodyAttacher? _stilledKey;
    private Routine? _settling;

    protected override void OnKeySeating(RigidbodyAttacher key)
    {
        // A timer left from the last seating would otherwise clear the new key too early.
        _settling?.Stop();
        _stilledKey = key;
        OnPhysicsStep();
    }

    protected override void OnKeySeated(RigidbodyAttacher key) =>
        _settling = After(SettleTime, () => _stilledKey = null);

    protected override void OnKeyReleased(RigidbodyAttacher key) => _stilledKey = null;

    protected override void OnPhysicsStep()
    {
        // The key may have been destroyed meanwhile.
        if (!_stilledKey.IsAlive())
            return;

        Still(_stilledKey.Rigidbody);
        Still(Lock.Rigidbody);
    }

    private static void Still(Rigidbody body) => body.Velocity = body.AngularVelocity = Vector3.Zero;
}
