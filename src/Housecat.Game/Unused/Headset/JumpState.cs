/*
 * Turns two nearly simultaneous paw hits into one impulse, and slows the body when it comes down.
 * OnHandHit stores the latest hit of each paw, CanEnterState checks the pair, and OnUpdate builds
 * the force, lets the aiming half bend it and applies it. From then until landing
 * Locomotion.JumpedAt is set, and CanEnterState refuses a new jump and watches for the landing
 * instead. It must therefore go on being called while the state is inactive.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;

namespace Housecat.Game.Unused.Headset;

/// <summary>A jump pushed off by both paws at once, and the braking when it lands.</summary>
public sealed partial class JumpState : LocomotionState
{
    private const float LeastLift = 0.35f;
    private const float LeastCorrection = 0.25f;
    private const float AudibleImpulse = 1f;
    private const float BrakeSeconds = 0.25f;

    /// <summary>The most seconds between the two paws' hits, and since each.</summary>
    internal float twoHandJumpDelay = 0.1f;
    internal float minHandVelocityForJump = 0.25f;
    internal float defaultJumpImpulseMultiplier = 0.75f;

    /// <summary>Seconds after a jump before it can land.</summary>
    internal float slowDownCooldown = 0.5f;

    /// <summary>The share of the velocity that a landing takes.</summary>
    internal float postJumpLandBreak = 0.25f;
    internal PhysicsMaterial? playerDefaultMaterial;
    internal PhysicsMaterial? playerBrakeMaterial;

    private AudioEventSystem _audioEventSystem;
    private (float Time, Vector3 Stroke) _leftHit;
    private (float Time, Vector3 Stroke) _rightHit;

    /// <summary>Between a jump and its landing.</summary>
    public bool IsJumped => Locomotion.JumpedAt is not null;

    public bool CanJump { get; set; } = true;

    /// <summary>The game time of the last jump.</summary>
    public float JumpSinceLastTime { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public override void Initialize(TrackedBody locomotion)
    {
        base.Initialize(locomotion);
        Rig.LeftHand.OnHandHit += OnHandHit;
        Rig.RightHand.OnHandHit += OnHandHit;
    }

    public override bool CanEnterState(IList<MoveData> moveData)
    {
        // Both hits must be recent, so they are also close to each other.
        if (!IsJumped)
            return CanJump && !IsRunning<ScrambleState>() && IsPush(_rightHit) && IsPush(_leftHit);
        // Without the wait, paws still touching the surface at take-off could end the jump: one
        // made at 10 seconds cannot land until after 10.5.
        if (Time.Now - JumpSinceLastTime > slowDownCooldown)
            TryToLand();
        return false;
    }

    public override void OnUpdate(IList<MoveData> moveData)
    {
        var force = JumpForce(AverageNormal(moveData));
        var corrected = TryToForceToTheClosestSurface(force);
        // Catches the zero that a failed aim returns, as well as corrections too weak to matter.
        var impulse = corrected.Length() <= LeastCorrection ? force * defaultJumpImpulseMultiplier : corrected;
        Body.AddForce(impulse, ForceMode.Impulse);
        if (impulse.Y > AudibleImpulse)
            _audioEventSystem.PlayJumpStart();
        // Setting JumpedAt keeps the same two hits, still fresh in the next step, from starting a
        // second jump.
        Locomotion.JumpedAt = JumpSinceLastTime = Time.Now;
        // The brake material goes on at take-off, so it is in place at first contact.
        // LandAfterJump takes it off.
        Locomotion.BodyCollider.Material = playerBrakeMaterial;
    }

    internal void OnHandHit(MoveData sample)
    {
        // The local is a reference, so the assignment below writes to the chosen field. Both hands
        // share this handler, and the sample tells them apart.
        ref var hit = ref sample.realHandTransform.handSide == VRController.Left ? ref _leftHit : ref _rightHit;
        hit = (Time.Now, sample.rawLocalVelocity);
    }

    /// <summary>
    /// Up stands in when there are no samples, which also avoids dividing by zero.
    /// </summary>
    private static Vector3 AverageNormal(IList<MoveData> moveData) =>
        moveData.Count == 0
            ? Vector3.Up
            : moveData.Aggregate(Vector3.Zero, (sum, sample) => sum + sample.normal) / moveData.Count;

    private bool IsPush((float Time, Vector3 Stroke) hit) =>
        Time.Now - hit.Time < twoHandJumpDelay && hit.Stroke.Length() > minHandVelocityForJump;

    /// <summary>
    /// The sum gives the direction alone; the strength is twice the length of the mean stroke. On
    /// level ground, with forward (0, 0, 1) and a stroke of (0, 1, 0), the sum is (0, 2.35, 1) and
    /// the force about (0, 1.84, 0.78).
    /// </summary>
    private Vector3 JumpForce(Vector3 normal)
    {
        var forward = Locomotion.BodyForwardDirection;
        // Strokes in opposite directions cancel out, so paws that move apart give a weak jump.
        var stroke = (_leftHit.Stroke + _rightHit.Stroke) / 2f;
        var levelling = Quaternion.AngleAxis(Vector3.Angle(normal, Vector3.Up), Vector3.Cross(normal, Vector3.Up));
        // Facing straight into a wall, the product is -1 and the weight 0, so the raw stroke drops
        // out and its levelled direction remains.
        var strokeWeight = 1f + Vector2.Dot(normal.XZ, forward.XZ);
        var direction =
            forward.WithY(MathF.Max(forward.Y, LeastLift)) + strokeWeight * stroke + levelling * stroke.Normalized;
        return direction.Normalized * (stroke.Length() * 2f);
    }

    private void TryToLand()
    {
        var isTouching = Rig.LeftHand.IsTouch || Rig.RightHand.IsTouch;
        if ((isTouching && Body.Velocity.Y < 0f) || Locomotion.IsGrounded)
            StartRoutine(LandAfterJump());
        // Replaces the velocity with the reverse of one step of DefaultGravity, so a touching paw
        // checks the body's movement even while it still rises.
        if (isTouching)
            Body.Velocity = -Locomotion.DefaultGravity * Time.FixedDeltaTime;
    }

    private IEnumerator<Wait> LandAfterJump()
    {
        // Ends the jump before the wait, so CanEnterState does not start this routine again during
        // the braking.
        Locomotion.JumpedAt = null;
        Body.Velocity *= 1f - postJumpLandBreak;
        yield return Wait.Seconds(BrakeSeconds);
        Locomotion.BodyCollider.Material = playerDefaultMaterial;
    }
}
