/*
 * Scales the masses of a ragdoll's bodies as the actor falls, lies, is gripped and stands up. A
 * fall applies the grab multiplier at once; when the wait of _changeMassDuration ends, the grip
 * picks the multiplier, and later grabs and releases pick it again until the actor stands up. The
 * changes all go through Scale, which works from remembered masses. Construct has to come before
 * OnStart, which subscribes to the ragdoll.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>Makes a fallen body light while the cat drags it, and heavy while it just lies there.</summary>
public sealed class RagdollDynamicMass : Behaviour
{
    /// <summary>While it lies and nobody holds it.</summary>
    internal float _massMultiplier = 1;

    /// <summary>While it falls, and while the cat holds it.</summary>
    [SetByContent]
    internal float _grabMultiplier = 1;

    /// <summary>Seconds that a fall is taken to last.</summary>
    internal float _changeMassDuration = 3;

    private readonly Dictionary<PhysicsBody, float> _defaultMass = [];
    private ActorRagdoll _actorRagdoll;
    private Routine? _falling;
    /// <summary>
    /// Set when the wait after a fall runs out and cleared on standing up; while it is false, grips
    /// leave the mass alone.
    /// </summary>
    private bool _canChangeMassOnGrab;

    public void Construct(ActorRagdoll actorRagdoll) => _actorRagdoll = actorRagdoll;

    protected override void OnStart()
    {
        _actorRagdoll.OnFall += OnFall;
        _actorRagdoll.OnStandUp += OnStandUp;
        foreach (var marker in _actorRagdoll.SurfaceMarkers)
        {
            marker.OnSurfaceGrab += OnGripChanged;
            marker.OnSurfaceRelease += OnGripChanged;
        }
        // A factor of 1 changes nothing yet, but it records the masses before a multiplier touches
        // them.
        Scale(1);
    }

    protected override void OnDestroy()
    {
        _actorRagdoll.OnFall -= OnFall;
        _actorRagdoll.OnStandUp -= OnStandUp;
        foreach (var marker in _actorRagdoll.SurfaceMarkers)
        {
            marker.OnSurfaceGrab -= OnGripChanged;
            marker.OnSurfaceRelease -= OnGripChanged;
        }
    }

    private void OnFall()
    {
        Scale(_grabMultiplier);
        // A second fall starts the wait anew, or the first timer would cut it short.
        _falling?.Stop();
        _falling = After(
            _changeMassDuration,
            () =>
            {
                _canChangeMassOnGrab = true;
                FollowGrip();
            }
        );
    }

    private void OnStandUp()
    {
        // A timer left running would let grips change the mass of somebody who stands.
        _falling?.Stop();
        _canChangeMassOnGrab = false;
        Scale(1);
    }

    private void OnGripChanged(SurfaceDetector paw, SurfaceMarker part)
    {
        if (_canChangeMassOnGrab)
            FollowGrip();
    }

    /// <summary>
    /// One gripped part is enough to switch the whole body.
    /// </summary>
    private void FollowGrip() =>
        Scale(_actorRagdoll.SurfaceMarkers.Any(marker => marker.IsGrabbed) ? _grabMultiplier : _massMultiplier);

    private void Scale(float factor)
    {
        foreach (var body in _actorRagdoll.SurfaceMarkers.SelectMany(marker => marker.Bodies))
        {
            // TryAdd keeps the first mass seen, so factors don't pile up: a mass of 4 becomes 2 at
            // factor 0.5, and 4 again at factor 1.
            _defaultMass.TryAdd(body, body.Mass);
            body.Mass = _defaultMass[body] * factor;
        }
    }
}
