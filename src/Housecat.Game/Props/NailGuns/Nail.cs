/*
 * Flies a nail from the gun to whatever stops it, and does so again each time the pool hands it
 * out. SetupNail frees it from where it was and launches it; each physics step then probes a small
 * sphere at its tip until StickIn fixes it to a collider on one of the stuck layers. _isStuck ends
 * the probing, and the next SetupNail clears it.
 */
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Props.Insects;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.NailGuns;

/// <summary>A nail in flight, which sticks in decorations and characters. Its origin is its tip.</summary>
public sealed class Nail : Behaviour
{
    private const float ProbeRadius = 0.01f;
    private const float FellingFactor = 10f;

    private static readonly LayerMask StuckMask = LayerMask.Of(GameLayers.Decorations, GameLayers.Character);

    internal SurfaceMarker _surfaceMarker;
    internal Rigidbody _rb;

    /// <summary>What its tip feels for.</summary>
    internal LayerMask _hitLayers;
    internal ParticleSystem _hitFX;

    private readonly Collider[] _cachedCols = new Collider[3];
    private Collider[]? _colliders;
    private bool _isStuck;

    public void SetupNail(Transform shootingPoint, float shootForce)
    {
        EnableColliders(true);
        // Kinematic while it is let go, unparented and moved. Its velocities are cleared once it
        // is dynamic again, so that nothing of the last flight adds to the new force.
        _rb.IsKinematic = true;
        _surfaceMarker.ReleaseFromPaws();
        Transform.SetParent(null);
        Transform.SetPose(shootingPoint.Position, shootingPoint.Rotation);
        _rb.IsKinematic = false;
        _rb.Velocity = _rb.AngularVelocity = Vector3.Zero;
        _rb.AddForce(shootingPoint.Forward * shootForce);
        _isStuck = false;
    }

    protected override void OnPhysicsStep()
    {
        if (_isStuck)
            return;

        var count = Physics.OverlapSphere(Transform.Position, ProbeRadius, _cachedCols, _hitLayers);
        foreach (var collider in _cachedCols.AsSpan(0, count))
        {
            // The first such collider ends the flight. A bug met before it is smashed, and the
            // nail flies on.
            if (StuckMask.Contains(collider.SceneObject.Layer))
            {
                StickIn(collider);
                return;
            }
            collider.GetInParent<BugLogic>()?.Smash();
        }
    }

    private void StickIn(Collider collider)
    {
        EnableColliders(false);
        _hitFX.Play();
        _isStuck = true;
        Transform.SetParent(collider.Transform);
        if (collider.GetInParent<Rigidbody>() is { } body)
        {
            // Needs the velocity of flight, so it comes before the nail turns kinematic. At 5
            // metres a second the ragdoll gets 50; one that has already fallen gets only the push
            // below.
            if (body.Get<ActorBodySensor>()?.GetInParent<ActorRagdoll>() is { IsFallen: false } ragdoll)
                ragdoll.ForceFall(Transform.Position, _rb.Velocity * FellingFactor);
            body.AddForce(Transform.Forward, ForceMode.VelocityChange);
        }
        _rb.IsKinematic = true;
    }

    private void EnableColliders(bool isEnabled)
    {
        foreach (var collider in _colliders ??= GetAllInChildren<Collider>())
            collider.Enabled = isEnabled;
    }
}
