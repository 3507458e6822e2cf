/*
 * Shortens the velocities of the bodies below it on each fixed update, for as long as its handle
 * runs. Construct must come before enabling, since it creates the handle that OnActivateObject
 * starts. OnStart gathers the bodies; until then Limit goes over an empty array.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.FlowerPots;

/// <summary>Caps the speeds of the bodies below it, which keeps their joints stable.</summary>
public sealed class VelocityLimiter : Behaviour, IActivationHandler
{
    public const float UsualCap = 10f;

    /// <summary>Metres and radians a second.</summary>
    public float MaxLinearVelocity = UsualCap;
    public float MaxAngularVelocity = UsualCap;

    private UpdateHandle _updateHandle;
    private PhysicsBody[] _bodies = [];

    public void Construct(PersistentUpdateService persistentUpdateService) =>
        _updateHandle = persistentUpdateService.CreateUpdateHandle(this);

    public void SetMaxVelocity(float maxLinearVelocity, float maxAngularVelocity) =>
        (MaxLinearVelocity, MaxAngularVelocity) = (maxLinearVelocity, maxAngularVelocity);

    public void OnActivateObject() => _updateHandle.Start(PersistentUpdateType.Fixed, Limit);

    public void OnDeactivateObject() => _updateHandle.Stop(PersistentUpdateType.Fixed);

    /// <summary>
    /// Gathered once, so a body that joins the hierarchy later isn't capped.
    /// </summary>
    protected override void OnStart() => _bodies = GetAllInChildren<PhysicsBody>();

    protected override void OnEnable() => OnActivateObject();

    protected override void OnDisable() => OnDeactivateObject();

    private void Limit()
    {
        foreach (var body in _bodies)
        {
            // Leaves out bodies that are switched off and kinematic ones, which are moved by code
            // and not by their velocity.
            if (!body.IsActiveAndEnabled || body is Rigidbody { IsKinematic: true })
                continue;
            // Keeps the direction and cuts only the length: with a cap of 10, (12, 0, 16) is 20
            // long and becomes (6, 0, 8).
            if (body.Velocity.Length() > MaxLinearVelocity)
                body.Velocity = body.Velocity.Normalized * MaxLinearVelocity;
            if (body.AngularVelocity.Length() > MaxAngularVelocity)
                body.AngularVelocity = body.AngularVelocity.Normalized * MaxAngularVelocity;
        }
    }
}
