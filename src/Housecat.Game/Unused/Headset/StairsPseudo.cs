/*
 * Swaps the body's walking power, hand radius and belly radius for stair values at the first
 * contact and puts the saved ones back at the last. _locomotion is set only in between, so it
 * serves as the flag as well as the target of the force in OnPhysicsStep.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Changes how the cat's body moves for as long as it touches the stairs that this sits on.</summary>
public sealed class StairsPseudo : Behaviour
{
    /// <summary>Newtons, pressing the cat onto the slope and as much lifting it.</summary>
    internal float _stairsGravityForce;

    /// <summary>The walk's power multiplier on the stairs.</summary>
    internal float _walkPowerOnStairs;

    internal float handsColliderMultiplier = 1.5f;
    internal float stairsDrag = 2f;

    private TrackedBody? _locomotion;
    private int _contacts;
    private float _powerBefore;
    private float _handRadiusMultiplierBefore;
    private float _colliderRadius;

    public bool IsCatOnStairs => _locomotion is not null;

    public void ExitFromStairs(TrackedBody locomotion)
    {
        // Without this guard a second call would write back old saved values over whatever was set
        // since.
        if (!IsCatOnStairs)
            return;

        (_locomotion, _contacts) = (null, 0);
        locomotion.GetState<WalkState>()?.powerMultiplier = _powerBefore;
        locomotion.HandsRadiusMultiplier = _handRadiusMultiplierBefore;
        locomotion.BellyCollider.Radius = _colliderRadius;
        locomotion.RestoreDrag();
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        // The count is raised only for a TrackedBody, as the left side is tested first. Touching
        // two steps counts 2, and leaving one keeps the state.
        if (collision.SceneObject.Get<TrackedBody>() is { } locomotion && _contacts++ == 0)
            Enter(locomotion);
    }

    protected override void OnCollisionExit(Collision collision)
    {
        if (_locomotion is { } locomotion && collision.SceneObject == locomotion.SceneObject && --_contacts == 0)
            ExitFromStairs(locomotion);
    }

    protected override void OnDisable()
    {
        // The body may have been destroyed before the stairs, and then there is nothing to
        // restore.
        if (_locomotion.IsAlive())
            ExitFromStairs(_locomotion);
    }

    /// <summary>
    /// Zero on level stairs. With a 30 degree slope and a force of 100 it is 50 sideways into the
    /// slope and about 13 upwards.
    /// </summary>
    protected override void OnPhysicsStep() =>
        _locomotion?.Rigidbody.AddForce((Vector3.Up - Transform.Up) * _stairsGravityForce);

    private void Enter(TrackedBody locomotion)
    {
        _locomotion = locomotion;
        if (locomotion.GetState<WalkState>() is { } walk)
            (_powerBefore, walk.powerMultiplier) = (walk.powerMultiplier, _walkPowerOnStairs);
        (_handRadiusMultiplierBefore, locomotion.HandsRadiusMultiplier) = (
            locomotion.HandsRadiusMultiplier,
            handsColliderMultiplier
        );
        (_colliderRadius, locomotion.BellyCollider.Radius) = (locomotion.BellyCollider.Radius, 0f);
        locomotion.SetDrag(stairsDrag);
    }
}
