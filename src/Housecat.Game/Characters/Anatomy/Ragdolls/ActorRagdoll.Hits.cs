using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Movement;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

// Which blows knock the actor over, and the push that topples it.
public sealed partial class ActorRagdoll
{
    /// <summary>Metres a second that a flying cat must exceed.</summary>
    private const float KnockingFlightSpeed = 2f;

    /// <summary>Metres a second.</summary>
    private const float SlowestFlight = 0.5f;

    private const float PushSeconds = 1.5f;

    /// <summary>Metres: the heights between which the push grows, so that it trips rather than slides.</summary>
    private const float PushBottom = 0.025f;
    private const float PushTop = 1.2f;

    private const float TiltPush = 5;

    /// <summary>Metres back along its flight, where whoever threw a thing is looked for.</summary>
    private const float ThrowerDistance = 2;

    internal float fatalImpulsePower = 1;

    [SetByContent]
    internal float fallPower = 5;
    internal float maxFallPower = 5;
    internal float baseImpulseClamp = 2;

    private bool _enableCollisionWithPlayer = true;

    /// <summary>After a thing hit the actor and didn't fell it, with about where it came from.</summary>
    public event Action<Vector3>? OnStruck;

    public bool IgnoreHits { get; set; }

    /// <summary>Where the thing was that last knocked the actor over.</summary>
    public Vector3 LastFatalStrikePosition { get; private set; }

    public void SetCollisionWithPlayer(bool enabled) => _enableCollisionWithPlayer = enabled;

    private static Blow? BlowOfProp(SurfaceMarker prop, ActorBodySensor sensor, Collision collision)
    {
        // A vase stands on its own position, and would fall on a head from beneath.
        var middle = collision.Rigidbody?.WorldCentreOfMass ?? prop.Transform.Position;
        if (
            prop.SurfaceSpeedometer is not { } motion
            || Vector3.Dot(collision.Point - middle, motion.DirectionGlobal) <= 0
        )
            return null;
        if (BlowOf(SpeedOf(motion, collision), motion, sensor, collision.Rigidbody?.Mass ?? 1) is not { } blow)
            return null;

        return prop.InteractionObject switch
        {
            InteractionObject.ChiefKnife or InteractionObject.Cutlery => blow with { Knocks = true },
            InteractionObject.None => blow with { Knocks = false },
            _ => blow,
        };
    }

    /// <summary>What was thrown from near has just begun to fly. What hardly stirs was run into.</summary>
    private static float SpeedOf(Speedometer motion, Collision collision) =>
        motion.WorldLinearSpeed > SlowestFlight ? collision.RelativeVelocity.Length() : motion.WorldLinearSpeed;

    private static Blow? BlowOf(float speed, Speedometer motion, ActorBodySensor sensor, float mass)
    {
        if (speed < sensor.minimumInterctableSpeed)
            return null;
        var impulse = motion.DirectionGlobal.Normalized * sensor.impulseMultiplier * speed * mass;
        return new Blow(impulse, impulse.Length() >= sensor.minDeadlyImpulse);
    }

    // The cat's body has its movement, its rig and a marker on one object, so the most particular comes first.
    private Blow? BlowOf(ActorBodySensor sensor, Collision collision)
    {
        var hitter = collision.SceneObject;
        if (hitter.Get<PlayerMovement>() is { Enabled: true, LastFlyVelocity: var flight })
            return flight.Length() > KnockingFlightSpeed ? new Blow(flight.Normalized, Knocks: true) : null;
        if (hitter.Get<Locomotion>() is { } rig)
            return BlowOf(rig.Speedometer.WorldLinearSpeed, rig.Speedometer, sensor, mass: 1);
        return hitter.Get<SurfaceMarker>() is { } prop ? BlowOfProp(prop, sensor, collision) : null;
    }

    private void OnHitted(ActorBodySensor sensor, Collision collision)
    {
        if (!_enableCollisionWithPlayer || IgnoreHits || _isPostStandUpImmortal || IsFallen)
            return;
        if (BlowOf(sensor, collision) is not { } blow)
            return;

        if (blow.Knocks)
        {
            LastFatalStrikePosition = collision.Transform.Position;
            Fall(playSound: true);
            StartRoutine(
                Topple(Vector3.ClampMagnitude(blow.Impulse * fatalImpulsePower * 2, baseImpulseClamp), collision.Point)
            );
        }
        else
        {
            var flight = blow.Impulse.WithY(0f).Normalized;
            OnStruck?.Invoke(collision.Transform.Position - flight * ThrowerDistance);
        }
        OnBodyWasHitted?.Invoke(blow.Knocks);
    }

    private IEnumerator<Wait> Topple(Vector3 impulse, Vector3 point)
    {
        // By physics steps: forces added in the frames of a pause would add up to one kick.
        for (var end = Time.Now + PushSeconds; Time.Now < end; )
        {
            foreach (var bone in ragdollMixer.Bones)
            {
                var (height, forward) = (bone.Body.Position.Y, bone.Transform.Forward);
                var side = Vector2.Dot(forward.XZ, impulse.XZ) > 0 ? 1 : -1;
                var tilt = (height - PushBottom) / (PushTop - PushBottom);
                var push = Vector3.ProjectOnPlane(impulse, forward) + forward * (tilt * side * TiltPush);
                bone.Body.AddForceAtPosition(push * (height * maxFallPower / PushTop * fallPower), point);
            }
            yield return Wait.PhysicsStep;
        }
    }

    private readonly record struct Blow(Vector3 Impulse, bool Knocks);
}
