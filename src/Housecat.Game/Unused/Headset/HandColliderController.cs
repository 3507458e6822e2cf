/*
 * Adapts a hand's collision spheres in each physics step. OnPhysicsStep asks the scramble state
 * whether this hand is scrambling, then Resize eases the trigger's radius and Shift moves both
 * centres. Out of a scramble, the radius follows the hand's smoothed speed and the centres follow
 * its height; during one, both head for fixed values.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Unused.Headset;

/// <summary>Sizes and shifts a hand's two spheres by its speed and height, and while it scrambles.</summary>
public sealed class HandColliderController : Behaviour
{
    // Per second.
    private const float SpeedRate = 3f;
    private const float RadiusRate = 2f;
    private const float LiftRate = 5f;

    /// <summary>
    /// Negative, and used with both signs: as it stands it lowers the spheres by height, while a
    /// scramble turns it round to raise them.
    /// </summary>
    internal float maxYCollisionOffset = -0.015f;
    internal float scrambleColliderRadius = 0.06f;

    /// <summary>The hand's heights at which the spheres are not shifted, and fully.</summary>
    internal Vector2 localHandPositionYRange;

    /// <summary>The trigger's radius at the two ends of <see cref="rawHandSpeedRange"/>.</summary>
    internal Vector2 localHandRadiusRange;
    internal Vector2 rawHandSpeedRange;
    internal SphereCollider defaultCollider;
    internal SphereCollider triggerCollider;
    internal Collider? interactionCollider;
    internal Speedometer rawHandSpeedometer;
    internal TrackedBody locomotion;

    private LocomotionHand _hand;
    private ScrambleState? _scrambleState;
    private float _speed;

    public SphereCollider DefaultCollider => defaultCollider;

    public SphereCollider TriggerCollider => triggerCollider;

    public Collider? InteractionCollider => interactionCollider;

    protected override void OnStart()
    {
        _hand = Require<LocomotionHand>();
        _scrambleState = locomotion.GetState<ScrambleState>();
    }

    protected override void OnPhysicsStep()
    {
        // With no scramble state on the body, the comparison with true makes the hand count as not
        // scrambling.
        var isScrambling = _scrambleState?.IsActiveForHand(_hand.HandSide) == true;
        Resize(isScrambling);
        Shift(isScrambling);
    }

    private void Resize(bool isScrambling)
    {
        // Smoothed during a scramble too, so the radius has a current speed to return to. With a
        // step of 0.02 seconds, 0.06 of the gap closes each time.
        _speed = Scalar.Lerp(_speed, rawHandSpeedometer.LocalLinearSpeed, SpeedRate * Time.DeltaTime);
        var haste = Scalar.InverseLerp(rawHandSpeedRange.X, rawHandSpeedRange.Y, _speed);
        // HandsRadiusMultiplier scales the speed-based radius alone; the scramble radius is used
        // as set.
        var radius = isScrambling
            ? scrambleColliderRadius
            : locomotion.HandsRadiusMultiplier * Scalar.Lerp(localHandRadiusRange.X, localHandRadiusRange.Y, haste);
        triggerCollider.Radius = Scalar.Lerp(triggerCollider.Radius, radius, RadiusRate * Time.DeltaTime);
    }

    private void Shift(bool isScrambling)
    {
        if (isScrambling)
        {
            // Down times -0.015 is 0.015 upwards. The whole centre eases there, so X and Z go to
            // zero as well.
            var (lifted, share) = (Vector3.Down * maxYCollisionOffset, LiftRate * Time.DeltaTime);
            defaultCollider.Centre = Vector3.LerpClamped(defaultCollider.Centre, lifted, share);
            triggerCollider.Centre = Vector3.LerpClamped(triggerCollider.Centre, lifted, share);
            return;
        }

        var height = Scalar.InverseLerp(
            localHandPositionYRange.X,
            localHandPositionYRange.Y,
            Transform.LocalPosition.Y
        );
        // Set at once, without easing: half-way up the range gives -0.0075. The trigger takes over
        // the default sphere's centre, X and Z included.
        triggerCollider.Centre = defaultCollider.Centre = defaultCollider.Centre.WithY(maxYCollisionOffset * height);
    }
}
