/*
 * Drives a paw's rigidbody towards its controller's rotation and its position plus Offset. It uses
 * forces and torques rather than setting the pose, so obstacles and loads can hold the paw back,
 * and DistanceToHand tells by how much. OnWake fetches the body and the fixed step, OnStart snaps
 * the paw to the controller, and each physics step then moves, turns and measures. Frequencies and
 * dampings are read anew at each step, so other code may change them at any time.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Paws;

/// <summary>Springs a paw's body towards its controller's pose.</summary>
public sealed class VisualHandPID : Behaviour
{
    public const float UsualRotationFrequency = 20000f;
    public const float UsualRotationDamping = 1000f;

    private const float LargestDeviation = 90f;
    private const float LeastMass = 0.1f;
    private const float StiffeningPerKilogramDegree = 0.2f * 0.15f;

    /// <summary>The paw tries to keep its velocity.</summary>
    public Rigidbody PlayerRigidbody;

    public Transform HandController;
    public float MoveFrequency = 60f;
    public float MoveDamping = 1f;
    public float RotationFrequency = UsualRotationFrequency;
    public float RotationDamping = UsualRotationDamping;

    /// <summary>While set, the paw turns harder the heavier its load and the further it is twisted.</summary>
    public bool IsRotationClamped;

    public float GrabbedObjectMass = 1f;

    /// <summary>From the visible paw, in the world.</summary>
    public Vector3 Offset;

    private Rigidbody _handRigidbody;
    private float _fixedDeltaTime;

    public float DistanceToHand { get; private set; }

    private Vector3 Goal => HandController.Position + Offset;

    protected override void OnWake() => (_handRigidbody, _fixedDeltaTime) = (Require<Rigidbody>(), Time.FixedDeltaTime);

    protected override void OnStart()
    {
        Transform.SetPose(HandController.Position, HandController.Rotation);
        _handRigidbody.MaxAngularVelocity = float.PositiveInfinity;
    }

    protected override void OnPhysicsStep()
    {
        Move();
        Turn();
        DistanceToHand = Vector3.Distance(Transform.Position, Goal);
    }

    private void Move()
    {
        var (spring, damper) = Gains(MoveFrequency, MoveDamping);
        var offset = Goal - Transform.Position;
        // Damping works on the velocity relative to the player's body, so a paw that keeps up with
        // a moving cat is not slowed.
        var lag = PlayerRigidbody.Velocity - _handRigidbody.Velocity;
        _handRigidbody.AddForce(offset * spring + lag * damper, ForceMode.Acceleration);
    }

    private void Turn()
    {
        var (spring, damper) = Gains(RotationFrequency, RotationDamping);
        var turn = HandController.Rotation * Quaternion.Inverse(Transform.Rotation);
        // A quaternion and its negative are the same rotation. Making W positive picks the short
        // way round, so a turn of 270 degrees becomes 90 the other way.
        if (turn.W < 0f)
            turn = -turn;

        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        // The axis part's length is the sine of half the angle and W its cosine, hence the
        // doubling.
        var radians = 2f * MathF.Atan2(axis.Length(), turn.W);
        var acceleration = axis.Normalized * radians * spring - _handRigidbody.AngularVelocity * damper;
        if (IsRotationClamped)
            acceleration *= DeviationFactor(GrabbedObjectMass, radians * Scalar.RadToDeg);

        _handRigidbody.AddTorque(acceleration, ForceMode.Acceleration);
    }

    /// <summary>
    /// Never weakens the turn: 2 kg twisted by 45 degrees gives 2 * 45 * 0.03 = 2.7, while 1 kg at
    /// 20 degrees gives 0.6, which is raised to 1. Twists beyond 90 degrees count as 90.
    /// </summary>
    private static float DeviationFactor(float mass, float degrees) =>
        MathF.Max(MathF.Max(mass, LeastMass) * MathF.Min(degrees, LargestDeviation) * StiffeningPerKilogramDegree, 1f);

    /// <summary>An implicit spring, which is stable at any frequency.</summary>
    private (float Spring, float Damper) Gains(float frequency, float damping)
    {
        // The share shrinks as the raw gains grow, which keeps spring * step * step below 1. At a
        // frequency of 60, a damping of 1 and a step of 0.02 s, stiffness is 32400 and resistance
        // 270, the share is 1 / 19.36, and the results are about 1674 and 47.
        var step = _fixedDeltaTime;
        var stiffness = 9f * frequency * frequency;
        var resistance = 4.5f * frequency * damping;
        var share = 1f / (1f + resistance * step + stiffness * step * step);
        return (stiffness * share, (resistance + stiffness * step) * share);
    }
}
