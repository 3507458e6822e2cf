using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Mowers;

/// <summary>Drives the mower by the tilt of its stick. While this is disabled the mower is parked.</summary>
public sealed class JoystickMover : Behaviour
{
    private const float DeadZone = 0.05f;

    /// <summary>Times the length of a step, the share of its speed that a braking mower keeps.</summary>
    private const float Coasting = 4f;
    private const float LeastFuelToIdle = 0.01f;

    private const float QuietestIdle = 0.3f;

    /// <summary>Its forward axis runs up the stick.</summary>
    internal Transform Joystick;

    /// <summary>Its up and right axes are those of the throttle and the steering.</summary>
    internal Transform JoystickMount;
    internal Rigidbody Rigidbody;

    // Metres and radians a second at full input.
    [SetByContent]
    internal float LinearSpeed = 2f;

    [SetByContent]
    internal float AngularSpeed = 2f;

    internal FuelTank Tank;
    internal bool DrainFuel;

    // Fuel a second at the least and at full input.
    internal float MinFuelDrain = 0.1f;
    internal float MaxFuelDrain = 1f;

    // The needle, its rest pose, and its degrees at full input.
    internal Transform SpeedIndicator;
    internal Transform SpeedIndicatorMin;
    internal float SpeedIndicatorAngleMax;

    /// <summary>Four, with the first and the last on one side. Each turns about its up axis.</summary>
    internal Transform[] Wheels = [];
    internal Transform Blade;

    // Degrees a second.
    [SetByContent]
    internal float WheelsForwardSpeed = 1f;

    [SetByContent]
    internal float WheelsRotationSpeed = 1f;

    [SetByContent]
    internal float BladeSpeed = 1f;

    /// <summary>Hidden while a paw holds the stick.</summary>
    internal SceneObject getOutButton;

    private readonly LoopingSound audioLoopIdle = new();
    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;

    public bool IsGrabbed => Stick.IsGrabbed;

    private SurfaceMarker Stick => field ??= Joystick.SceneObject.Require<SurfaceMarker>();

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable()
    {
        Stick.OnSurfaceGrab += OfferWayOff;
        Stick.OnSurfaceRelease += OfferWayOff;
        Rigidbody.IsKinematic = false;
        if (Tank.Fuel >= LeastFuelToIdle)
            audioLoopIdle.Play(_audioEventSystem.LawnmowerIdleLoop, Rigidbody.Transform);
    }

    protected override void OnDisable()
    {
        Stick.OnSurfaceGrab -= OfferWayOff;
        Stick.OnSurfaceRelease -= OfferWayOff;
        Rigidbody.IsKinematic = true;
        audioLoopIdle.FadeOut();
        audioLoop.FadeOut();
    }

    protected override void OnPhysicsStep()
    {
        if (Tank.Fuel == 0f)
            return;

        var throttle = Vector3.Dot(Joystick.Forward, JoystickMount.Up);
        var steering = -Vector3.Dot(Joystick.Forward, JoystickMount.Right);
        var input = MathF.Max(MathF.Abs(throttle), MathF.Abs(steering));
        SpinParts(throttle * WheelsForwardSpeed, steering * WheelsRotationSpeed);
        Move(throttle);
        Steer(steering);
        if (input > DeadZone && DrainFuel)
            Tank.SetFuel(Tank.Fuel - Time.FixedDeltaTime * Scalar.Lerp(MinFuelDrain, MaxFuelDrain, input));

        SpeedIndicator.LocalRotation =
            SpeedIndicatorMin.LocalRotation * Quaternion.Euler(0f, input * SpeedIndicatorAngleMax, 0f);
        audioLoop.Play(_audioEventSystem.LawnmowerRideLoop, Rigidbody.Transform, input);
        audioLoopIdle.SetVolume(Scalar.Clamp(1f - input, QuietestIdle, 1f));

        // Nothing would turn the engine down again.
        if (Tank.Fuel == 0f)
        {
            SpeedIndicator.LocalRotation = SpeedIndicatorMin.LocalRotation;
            audioLoop.FadeOut();
            audioLoopIdle.FadeOut();
        }
    }

    private void OfferWayOff(SurfaceDetector paw, SurfaceMarker stick) => getOutButton.SetActive(!IsGrabbed);

    private void SpinParts(float forwards, float round)
    {
        for (var i = 0; i < Wheels.Length; i++)
            Spin(Wheels[i], i is 0 or 3 ? forwards - round : forwards + round);
        Spin(Blade, BladeSpeed);
    }

    private void Spin(Transform part, float speed) =>
        part.LocalRotation = Quaternion.Normalize(
            part.LocalRotation * Quaternion.Euler(0f, speed * Time.FixedDeltaTime, 0f)
        );

    private void Move(float throttle)
    {
        var velocity =
            MathF.Abs(throttle) > DeadZone
                ? Rigidbody.Transform.Forward * throttle * LinearSpeed
                : Rigidbody.Velocity * Coasting * Time.FixedDeltaTime;
        Rigidbody.Velocity = velocity.WithY(Rigidbody.Velocity.Y);
    }

    private void Steer(float steering) =>
        Rigidbody.AngularVelocity =
            MathF.Abs(steering) > DeadZone
                ? Vector3.Up * steering * AngularSpeed
                : Rigidbody.AngularVelocity * Coasting * Time.FixedDeltaTime;
}
