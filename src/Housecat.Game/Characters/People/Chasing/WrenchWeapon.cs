using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.People.Chasing;

/// <summary>The thrown wrench: deadly to the cat until it lands, and to its owner once the cat has had it.</summary>
public sealed class WrenchWeapon : Behaviour
{
    /// <summary>
    /// Metres a second. The limit of other loose things would drop it short of a cat across the room.
    /// </summary>
    private const float FastestFlight = 20f;

    internal SurfaceMarker _surfaceMarker;

    /// <summary>Makes it easier to hit him with. On from a grab until the next throw.</summary>
    internal Collider _characterAffectingCol;
    internal ActorRagdoll _actorRagdoll;

    private bool _isActive;

    public event Action? OnPlayerHit;

    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();

    public void Activate()
    {
        _isActive = true;
        Rigidbody.MaxVelocity = FastestFlight;
    }

    /// <summary>Takes it back for a throw, even out of the cat's paw.</summary>
    public void ResetWrench()
    {
        _surfaceMarker.ReleaseFromPaws();
        _surfaceMarker.SurfaceType = SurfaceType.Static;
        StrikeCharacters(false);
    }

    protected override void OnWake() => StrikeCharacters(false);

    protected override void OnEnable() => _surfaceMarker.OnSurfaceGrab += OnGrab;

    protected override void OnDisable() => _surfaceMarker.OnSurfaceGrab -= OnGrab;

    protected override void OnCollisionEnter(Collision collision)
    {
        switch (collision.Collider.SceneObject.Layer)
        {
            case GameLayers.LocomotionBody when _isActive:
                _isActive = false;
                OnPlayerHit?.Invoke();
                break;
            case GameLayers.Character:
                if (!_actorRagdoll.IsFallen)
                    _actorRagdoll.ForceFall(Transform.Position, Vector3.Up);
                break;
            case not GameLayers.LocomotionBody:
                _isActive = false;
                _surfaceMarker.SurfaceType = SurfaceType.Dynamic;
                break;
        }
    }

    private void OnGrab(SurfaceDetector detector, SurfaceMarker marker) => StrikeCharacters(true);

    /// <summary>
    /// Otherwise it passes through them, as it starts inside his hand.
    /// </summary>
    private void StrikeCharacters(bool strikes)
    {
        _characterAffectingCol.Enabled = strikes;
        Rigidbody.ExcludedLayers = strikes ? default : LayerMask.Of(GameLayers.Character);
    }
}
