/*
 * Turns the first release of a socket's plug into a one-time scene. Answer hears OnPlug, makes the
 * thrown body's colliders solid and launches it, then frees the pigeon from paws and physics so
 * that tweens alone carry it to its target. ForceThrowable can also be called by itself, without
 * the pigeon or the one-time flag.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.SpringSockets;

/// <summary>
/// The first time its plug is pulled out, a body is thrown and the pigeon flies off to another perch.
/// </summary>
public sealed class SpringSocketThrower : Behaviour
{
    /// <summary>Seconds for the thrown body to get clear of what it lay in.</summary>
    private const float ClearingTime = 0.3f;

    private const float FadeTime = 0.1f;
    private const float TurnTime = 1f;
    private const float FlightTime = 2f;
    private const float FlightHeight = 1f;

    public Vector3 WorldDir = Vector3.Up;

    /// <summary>Radians a second.</summary>
    public Vector3 Torque = Vector3.Right;

    /// <summary>Metres a second.</summary>
    [SetByContent]
    public float Speed = 10f;

    public SpringSocket Socket;
    public Rigidbody RigidbodyToThrow;

    /// <summary>The thrown body's; triggers until the throw.</summary>
    public Collider[] Colliders = [];

    /// <summary>
    /// Once true, further releases are ignored; set beforehand, it holds back the first one too.
    /// </summary>
    public bool IsActivated;

    internal SurfaceMarker _pigeonMarker;
    internal Collider[] _pigeonColliders = [];
    internal Animator _pigeonAnimator;
    internal Transform _flyTarget;

    private (Vector3 Position, Quaternion Rotation) _startPose;

    /// <param name="duration">Seconds for which the body collides with nothing.</param>
    public void ForceThrowable(float duration)
    {
        // A kinematic body would ignore the push, and one that collides could catch on what
        // surrounds it.
        RigidbodyToThrow.IsKinematic = RigidbodyToThrow.DetectsCollisions = false;
        After(duration, () => RigidbodyToThrow.DetectsCollisions = true);
        // VelocityChange leaves mass out, and only the direction of WorldDir counts: (0, 2, 0)
        // with a Speed of 10 still adds 10 m/s upwards.
        RigidbodyToThrow.AddForce(WorldDir.Normalized * Speed, ForceMode.VelocityChange);
        RigidbodyToThrow.AddTorque(Torque, ForceMode.VelocityChange);
    }

    [Uncalled]
    public void BackThrowable()
    {
        RigidbodyToThrow.Transform.SetPose(_startPose.Position, _startPose.Rotation);
        RigidbodyToThrow.IsKinematic = true;
    }

    protected override void OnStart()
    {
        // Kept until OnDestroy, so disabling the component doesn't stop it from answering.
        Socket.OnPlug += Answer;
        _startPose = (RigidbodyToThrow.Transform.Position, RigidbodyToThrow.Transform.Rotation);
    }

    protected override void OnDestroy() => Socket.OnPlug -= Answer;

    private void Answer(SpringSocket socket, SpringPlug plug, bool isPlugged)
    {
        // Swapping plugs counts as well, since the socket reports the old one's release before the
        // new one goes in.
        if (isPlugged || IsActivated)
            return;

        IsActivated = true;
        foreach (var collider in Colliders)
            collider.IsTrigger = false;
        ForceThrowable(ClearingTime);
        FreePigeon();
        Fly(_pigeonMarker.Transform);
    }

    private void FreePigeon()
    {
        _pigeonMarker.ReleaseFromPaws();
        foreach (var collider in _pigeonColliders)
            collider.IsTrigger = true;
        // Kinematic, so gravity and contacts don't work against the tweens. Only the first body is
        // changed, and a marker without any is left as it is.
        if (_pigeonMarker.SurfaceRigidbodies is [var body, ..])
            body.IsKinematic = true;
        _pigeonAnimator.Enabled = true;
        _pigeonAnimator.CrossFade("TakeOff", FadeTime);
    }

    private void Fly(Transform pigeon)
    {
        // The target is taken at the pigeon's own height, so it turns without tilting up or down.
        pigeon.TweenLookAt(_flyTarget.Position with { Y = pigeon.Position.Y }, TurnTime);
        // The callback comes at 2 - 1 = 1 s, just as the first turn ends, so the two turns don't
        // compete and the last one finishes with the flight.
        Tweens
            .Sequence()
            .For(this)
            .Append(pigeon.TweenJump(_flyTarget.Position, FlightHeight, jumps: 1, FlightTime).Eased(Ease.InOutSine))
            .InsertCallback(
                FlightTime - TurnTime,
                () =>
                {
                    _pigeonAnimator.CrossFade("Land", FadeTime);
                    pigeon.TweenRotation(_flyTarget.Rotation, TurnTime);
                }
            );
    }
}
