/*
 * Turns water gun and hydrant hits into a wet coat, a push and a spell of reeling. Both events
 * lead to OnWaterHit, which drops hits on anything but the ragdoll's colliders, then covers the
 * coat through Splash, announces the hit and pushes the part. Each push moves _steadyAt on, and
 * OnFrame puts the ragdoll back in its default state once that time passes.
 */
using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Events;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Characters.Dog.Splashes;

// Streams that hit the dog, and how it reels under them.
public sealed partial class DogSplashModule
{
    /// <summary>Metres a second squared, on the part that is hit.</summary>
    [SetByContent]
    internal float _hitForce = 1f;

    /// <summary>Seconds that it reels after the last hit.</summary>
    [SetByContent]
    internal float _ragdollDuration = 3f;

    private ActorRagdoll _actorRagdoll;
    private ActorAI _actorAI;
    private EnvironmentEventCollector _environmentEventCollector;
    /// <summary>
    /// Null while no reel is waiting to end.
    /// </summary>
    private float? _steadyAt;

    /// <summary>At every physics step of a hit, with whether it is juice.</summary>
    public event Action<ActorAI, RaycastHit, bool>? OnWaterSplash;

    public void Construct(ActorRagdoll actorRagdoll, ActorAI actorAI, EnvironmentEventCollector eventCollector) =>
        (_actorRagdoll, _actorAI, _environmentEventCollector) = (actorRagdoll, actorAI, eventCollector);

    public void OnWaterHit(RaycastHit hit, bool isJuice)
    {
        if (Array.IndexOf(_actorRagdoll.Colliders, hit.Collider) < 0)
            return;
        Splash(isJuice);
        OnWaterSplash?.Invoke(_actorAI, hit, isJuice);
        // A collider without a rigidbody still wets the coat, but brings neither push nor reel.
        if (hit.Rigidbody is not { } part)
            return;
        TryToActivateRagdoll();
        // The normal points out of the surface, so its negative pushes inwards, whatever the angle
        // of the stream. Acceleration mode keeps the push independent of the part's mass.
        part.AddForceAtPosition(-hit.Normal.Normalized * _hitForce, hit.Point, ForceMode.Acceleration);
    }

    protected override void OnWake()
    {
        // Weight, SplashOrJam and JamColour write to this material, so it is fetched before any
        // hit can arrive.
        _material = _renderer.Material;
        _environmentEventCollector.OnWaterGunHit += OnWaterGunHit;
        _environmentEventCollector.OnHydrantHit += OnHydrantHit;
    }

    protected override void OnDestroy()
    {
        _environmentEventCollector.OnWaterGunHit -= OnWaterGunHit;
        _environmentEventCollector.OnHydrantHit -= OnHydrantHit;
    }

    protected override void OnFrame()
    {
        if (_steadyAt is not { } steadyAt || Time.Now < steadyAt)
            return;
        // Cleared even when the dog has fallen, so an expired reel can't force the default state
        // later on.
        _steadyAt = null;
        if (!_actorRagdoll.IsFallen)
            _actorRagdoll.RagdollMixer.TransitionTo(RagdollState.Default.Name);
    }

    private void OnWaterGunHit(WaterGun gun, RaycastHit hit)
    {
        var juice = gun.WaterMag is { IsJuice: true } mug ? mug.Color : default(Colour?);
        // The colour is set before OnWaterHit makes its own collider check, so the check is needed
        // here too, or juice that misses the dog would recolour its coat.
        if (juice is not null && Array.IndexOf(_actorRagdoll.Colliders, hit.Collider) >= 0)
            JamColour = juice;
        OnWaterHit(hit, juice is not null);
    }

    private void OnHydrantHit(Hydrant hydrant, RaycastHit hit) => OnWaterHit(hit, isJuice: false);

    private void TryToActivateRagdoll()
    {
        if (_actorRagdoll.IsFallen)
            return;
        // Hits at 10 s and 11 s with a duration of 3 end the reel at 14 s, not 13.
        _steadyAt = Time.Now + _ragdollDuration;
        if (_actorRagdoll.RagdollMixer.State.Name != RagdollState.Splashed.Name)
            _actorRagdoll.RagdollMixer.TransitionTo(RagdollState.Splashed.Name);
    }
}
