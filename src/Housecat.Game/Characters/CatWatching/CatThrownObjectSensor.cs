using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Events;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>
/// Collects where things land in the actor's sight. It writes no state: see <see cref="LitterSensor"/>.
/// </summary>
public sealed class CatThrownObjectSensor : ActorBaseSensor
{
    private const float ObjectRadius = 0.25f;

    // Props also meet the floor when a scene settles, when they wake and when they are nudged.
    private const float SettlingTime = 5f;
    private const float LeastLandingSpeed = 1f;

    // Metres, and metres a second: shards that the actor's own feet kick along are nobody else's doing.
    private const float UnderOwnFeet = 0.6f;
    private const float FastestKick = 2.5f;

    /// <summary>Seconds without a landing after which too few of them are forgotten.</summary>
    internal float attentionExistDuration = 5f;

    /// <summary>Seconds for which a landing is news.</summary>
    internal float hitAttentionExistDuration = 2f;
    internal int maxFallenObjectsToTrigger = 3;

    private EnvironmentEventCollector _environmentEventCollector;
    private ActorVision _vision;
    private ActorRagdoll _ragdoll;
    private SurfaceMarker? _lastLanded;
    private float _lastLandingTime;

    public List<Vector3> ThrownedPositions { get; } = [];

    public bool IsTriggered => ThrownedPositions.Count >= maxFallenObjectsToTrigger;

    public bool HasJustSeenLanding => ThrownedPositions.Count > 0 && SinceLanding <= hitAttentionExistDuration;

    private float SinceLanding => Time.Now - _lastLandingTime;

    public void Construct(
        EnvironmentEventCollector environmentEventCollector,
        ActorVision vision,
        ActorRagdoll ragdoll
    ) => (_environmentEventCollector, _vision, _ragdoll) = (environmentEventCollector, vision, ragdoll);

    public override void GetData(StateMap world) { }

    public override void ResetSensor() => ThrownedPositions.Clear();

    protected override void OnStart() => _environmentEventCollector.OnDynamicObjectOnFloor += Notice;

    protected override void OnDestroy() => _environmentEventCollector.OnDynamicObjectOnFloor -= Notice;

    protected override void OnFrame()
    {
        if (!IsTriggered && SinceLanding > attentionExistDuration)
            ThrownedPositions.Clear();
    }

    private void Notice(SurfaceMarker landed)
    {
        var isBounce = landed == _lastLanded && HasJustSeenLanding;
        var position = landed.Transform.Position;
        var feet = _ragdoll.Rig.MovingBody.Transform.Position;
        var leastSpeed = Vector3.Distance(position, feet) < UnderOwnFeet ? FastestKick : LeastLandingSpeed;
        var hasFallen = landed.SurfaceSpeedometer is not { } meter || meter.WorldLinearSpeed >= leastSpeed;
        if (isBounce || !hasFallen || Time.SinceSceneLoad < SettlingTime)
            return;
        if (landed.GetInParent<ActorAI>() is not null)
            return; // It is the limb of somebody who has fallen.
        if (landed.Get<Rubble>() is not null)
            return; // Presents burst by themselves as the cat comes near.
        if (!_vision.IsInFovOrNear(position, ObjectRadius, useRaycast: true))
            return;

        ThrownedPositions.Add(position);
        _lastLanded = landed;
        _lastLandingTime = Time.Now;
    }
}
