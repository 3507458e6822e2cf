using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Breaking;

/// <summary>
/// Something precious, which a clumsy cat only edges along: a landing beside it must not rob the player of the push. A
/// paw, or what is thrown at it, sends it flying, and past the edge it falls like anything else.
/// </summary>
public sealed class Poised : Behaviour, IHitInteractable
{
    /// <summary>Metres a second.</summary>
    private const float CreepSpeed = 0.15f;

    /// <summary>Metres a second. Whatever is slower only leans on it.</summary>
    private const float LeastBlow = 1f;

    /// <summary>Metres under its foot, at which something still holds it up.</summary>
    private const float Footing = 0.05f;

    /// <summary>Seconds in which a swipe sends it over the edge.</summary>
    private const float FallTime = 0.4f;

    private Rigidbody _body;
    private SurfaceMarker _marker;
    private float _freeSpeed;
    private bool _isPoised;

    /// <summary>Struck into a corner, it breaks there.</summary>
    public void OnHitInteract()
    {
        Free();
        After(
            FallTime,
            () =>
            {
                if (!IsPastEdge())
                    Require<Breakable>().Break();
            }
        );
    }

    protected override void OnStart()
    {
        (_body, _marker) = (Require<Rigidbody>(), Require<SurfaceMarker>());
        _freeSpeed = _body.MaxVelocity;
        (_body.MaxVelocity, _body.FrozenAxes) = (CreepSpeed, FrozenAxes.Rotation);
        _isPoised = true;
    }

    protected override void OnPhysicsStep()
    {
        if (_isPoised && (_marker.IsGrabbed || _marker.IsMouthGrabbed || IsPastEdge()))
            Free();
    }

    private bool IsPastEdge() =>
        !Physics.Raycast(
            Transform.Position + Vector3.Up * Footing,
            Vector3.Down,
            2f * Footing,
            GameLayers.Scenery,
            QueryTriggers.Ignore
        );

    protected override void OnCollisionEnter(Collision collision)
    {
        if (
            !_isPoised
            || collision.Body is null
            || collision.SceneObject.Layer == GameLayers.LocomotionBody
            || collision.RelativeVelocity.Length() < LeastBlow
        )
            return;

        Free();
        _body.Velocity = collision.RelativeVelocity.WithY(0f);
    }

    private void Free()
    {
        if (!_isPoised)
            return;

        _isPoised = false;
        (_body.MaxVelocity, _body.FrozenAxes) = (_freeSpeed, FrozenAxes.None);
    }
}
