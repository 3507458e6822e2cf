/*
 * Sets the height of both body capsules in each frame from the head's local height, then draws it
 * towards BaseHeight or its limits. ClimbState switches IsHightByHead off during a climb and on
 * again at its exit. Apart from that, AnimateLand plays a short movement of _moveRig and a sound
 * when a landing is hard enough.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Unused.Headset;

/// <summary>Makes the body's capsules twice as high as the head is, and moves the view on a hard landing.</summary>
public sealed class HeightChanger : Behaviour
{
    // The share of the way that one frame goes.
    private const float PullWhileClimbing = 0.3f;
    private const float PullAtLimit = 0.5f;
    private const float PullAtSpeed = 0.15f;

    // Metres a second.
    private const float RunningSpeed = 1f;
    private const float SoftestLanding = -0.5f;

    private const float ShiftPerSpeed = -0.03f;

    // Seconds.
    private const float ShiftTime = 0.1f;
    private const float ReturnTime = 0.3f;
    private const float SoundGap = 1f;

    public bool IsHightByHead = true;

    internal TrackedRig _rig;
    internal Transform _moveRig;
    internal Transform _rawRig;
    internal Speedometer _speedometer;
    internal Curve goUpCurve = Curve.EaseInOut(0f, 0f, 1f, 1f);

    private AudioEventSystem _audioEventSystem;

    public float BaseHeight { get; private set; }

    public float MaxHeight => 1.2f * BaseHeight;

    public float MinHeight => 0.5f * BaseHeight;

    public float CurrentHeight => _rig.BodyCollider.Height;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void AnimateLand(Vector3 fallVelocity, float previousLandingTime)
    {
        // Downward speed is negative, so -0.4 is too soft and returns, while -4 goes on and shifts
        // the view by 0.12.
        if (fallVelocity.Y > SoftestLanding)
            return;
        // Read once from _rawRig, although _moveRig is what Place moves: the movement starts and
        // ends at this position.
        var rest = _rawRig.LocalPosition;
        var shifted = rest + Vector3.Up * (ShiftPerSpeed * fallVelocity.Y);
        Tweens
            .Sequence()
            .Append(Tweens.Value(rest, shifted, ShiftTime, Place))
            .Append(Tweens.Value(shifted, rest, ReturnTime, Place))
            .Eased(goUpCurve)
            .For(this);
        if (Time.Now - previousLandingTime > SoundGap)
            _audioEventSystem.PlayJumpLanding();
    }

    /// <summary>
    /// Must be read before the first OnFrame overwrites the capsule's height, as the limits derive
    /// from it.
    /// </summary>
    protected override void OnWake() => BaseHeight = CurrentHeight;

    protected override void OnFrame() =>
        _rig.BodyCollider.Height = _rig.BellyCollider.Height = Restrain(2f * _rig.Head.LocalPosition.Y);

    private void Place(Vector3 position) => _moveRig.LocalPosition = position;

    /// <summary>
    /// Each frame starts afresh from the head, so the pull is a steady blend that does not build
    /// up. With a BaseHeight of 1 and a height of 1.4, climbing gives 1.28, slow movement 1.3 and
    /// fast movement 1.34. The limits are thus soft: 1.3 lies above the MaxHeight of 1.2.
    /// </summary>
    private float Restrain(float height)
    {
        if (!IsHightByHead)
            return Scalar.Lerp(height, BaseHeight, PullWhileClimbing);
        return _speedometer.WorldLinearSpeed < RunningSpeed
            ? Scalar.Lerp(height, Scalar.Clamp(height, MinHeight, MaxHeight), PullAtLimit)
            : Scalar.Lerp(height, BaseHeight, PullAtSpeed);
    }
}
