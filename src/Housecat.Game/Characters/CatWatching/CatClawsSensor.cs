/*
 * Keeps a meter of annoyance, ClawsDamage, that rises while the cat scratches near the actor and
 * drains otherwise. Scratches come from two sources, the claw line drawers' event and a check each
 * frame for claws raking people; both end in NoticeScratch, which stores the time. OnFrame moves
 * the meter by that time, and GetData publishes whether she is angry and whether any annoyance is
 * left.
 */
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Props.Claws;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The actor's temper while the cat sharpens its claws beside her: quick to rise, slow to settle.</summary>
public sealed class CatClawsSensor : CatSensor, IPunishReseter
{
    private const float LastStraw = 0.9f;

    /// <summary>Seconds for which one scratch goes on annoying her.</summary>
    internal float maxClawExistingTime;

    /// <summary>Seconds to fill and to drain.</summary>
    internal float increaseDuration = 0.5f;
    internal float decreaseDuration = 5f;
    internal int catClawsPissedOffState;
    internal int catClawsDamageSeenState;

    private CatDetectionSensor _catDetectionSensor;
    private ClawLineDrawer[] _claws = [];
    private ClawsOnPeople _clawsOnPeople;
    /// <summary>
    /// Makes the time since the last scratch infinite at first, so that none counts before a real
    /// one.
    /// </summary>
    private float _lastTimeClawsWasDetected = float.NegativeInfinity;
    private bool _clawsDetected;

    /// <summary>0 to 1.</summary>
    public float ClawsDamage { get; set; }

    [Uncalled]
    public Vector3 LastClawsPosition { get; private set; }

    private bool IsScratchingNearby =>
        _catDetectionSensor.CatDetected
        && IsCatAtArmsLength
        && Time.Now - _lastTimeClawsWasDetected <= maxClawExistingTime;

    public void Construct(CatDetectionSensor catDetectionSensor) => _catDetectionSensor = catDetectionSensor;

    public override void GetData(StateMap world)
    {
        world.TryAdd(catClawsPissedOffState, _clawsDetected);
        world.TryAdd(catClawsDamageSeenState, ClawsDamage > 0f);
    }

    /// <summary>
    /// The time of the last scratch is kept, so a recent one can start filling the meter again on
    /// the next frame.
    /// </summary>
    public override void ResetSensor() => (ClawsDamage, _clawsDetected) = (0f, false);

    protected override void OnStart()
    {
        _clawsOnPeople = new(Scene);
        // Gathered once, and kept so that OnDestroy unsubscribes from the same drawers.
        _claws = Scene.FindAll<ClawLineDrawer>();
        foreach (var claw in _claws)
            claw.OnStopDrawLine += NoticeScratch;
    }

    protected override void OnDestroy()
    {
        foreach (var claw in _claws)
            claw.OnStopDrawLine -= NoticeScratch;
    }

    protected override void OnFrame()
    {
        if (_clawsOnPeople.AreRaking)
            NoticeScratch();

        var rate = IsScratchingNearby ? 1f / increaseDuration : -1f / decreaseDuration;
        ClawsDamage = Scalar.Clamp01(ClawsDamage + rate * Time.DeltaTime);
        // Anger starts at 0.9 but ends only at 0. With the defaults it takes 0.45 seconds of
        // scratching to set off from calm, and 4.5 seconds of peace to drain from there.
        _clawsDetected = ClawsDamage >= LastStraw || _clawsDetected && ClawsDamage > 0f;
    }

    /// <summary>Claws that catch the floor in passing are forgiven.</summary>
    private void NoticeScratch()
    {
        if (Cat.IsMoving)
            return;

        _lastTimeClawsWasDetected = Time.Now;
        LastClawsPosition = Cat.Transform.Position;
    }
}
