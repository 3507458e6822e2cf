using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Diagnostics;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.People.Chasing;

/// <summary>
/// Granny's way: runs after the cat with the can and strikes, or shakes her fist at it if it cannot be had.
/// </summary>
public sealed partial class PunishCatAction : CharacterAction, ICatPursuit
{
    private const float ChaseBodyLookWeight = 0.9f;

    // Seconds.
    private const float ShoutTime = 1.5f;
    private const float SulkTime = 5f;

    /// <summary>Seconds after which she gives up.</summary>
    internal float followTimeout;

    /// <summary>Metres within which she keeps her eyes on the cat, not on her way.</summary>
    internal float catDetectionPovRadius;

    /// <summary>Metres that the cat may move before she needs a new path.</summary>
    internal float pathRegenerationMinMagnitude = 0.25f;

    /// <summary>Metres short of the cat that she aims for: when it is on the floor, and when it is 2 m up.</summary>
    internal Vector2 catPositionOffset;

    /// <summary>Seconds between two angry remarks.</summary>
    internal float periodicTalkMinCooldown = 3f;
    internal float periodicTalkMaxCooldown = 6f;

    /// <summary>Metres from the cat at which she asks herself whether her path ends within reach of it.</summary>
    internal float minDistanceToCheckPossibilityOfAttackInMoving = 0.5f;
    internal float threatCatAnimationDuration = 1.7f;
    internal bool hideWeaponOnThreatCat = true;

    private CatDeathAnimator _catDeathAnimator;
    private IPunishReseter[] _punishReseters = [];
    private Diagnostic _diagnostic;
    private Routine? _angryTalk;
    private float _startBodyLookWeightMultiplier;

    public string Hunter { get; init; } = "Somebody";

    public Transform HunterHead => Ragdoll.Rig.Head;

    public bool IsHunterDown => Ragdoll.IsFallen;

    public override string Description => "Makes an Actor to chase a cat to punish it.";

    private AttackOnCatIK Reach => IK.AttackIK;

    /// <summary>Logged as it changes.</summary>
    private string Stage
    {
        set
        {
            if (field != value)
                _diagnostic.Log<PunishCatAction>(value);
            field = value;
        }
    } = "";

    public void Construct(CatDeathAnimator catDeathAnimator, IPunishReseter[] punishReseters, Diagnostic diagnostic) =>
        (_catDeathAnimator, _punishReseters, _diagnostic) = (catDeathAnimator, punishReseters, diagnostic);

    public void ResetSensors()
    {
        foreach (var sensor in _punishReseters)
            sensor.ResetSensor();
    }

    protected override void OnActionBegin()
    {
        Face.Startle();
        _angryTalk = StartRoutine(PeriodicTalkAngry());
        Locator.UseRawPositionAsPathStart = true;
        _startBodyLookWeightMultiplier = Look.BodyWeightMultiplier;
        Look.BodyWeightMultiplier = ChaseBodyLookWeight;
        if (!Can.IsShowed)
            Can.ShowCan();
    }

    protected override void OnCompleteAction(bool success)
    {
        Reach.FreeAttackTarget();
        Reach.ResetIK();
        Reach.ResetHitEvents();
        Look.BodyWeightMultiplier = _startBodyLookWeightMultiplier;
        Look.IgnoreLookDirection = false;
        Look.GlobalOffset = Vector3.Zero;
        Look.FreeLookAtTarget();
        Locator.UseRawPositionAsPathStart = false;
        Mover.SetMovementSpeed(isRunning: false);
        Can.HideCan(visualOnly: false);
        FadeOut(SharedAnimations.ThreatCat, SharedAnimatorLayers.UpperBody);
        _angryTalk?.Stop();
    }

    private IEnumerator<Wait> PeriodicTalkAngry() =>
        KeepTalking(Emotions.TalkAngry, Emotions.Angry, ShoutTime, periodicTalkMinCooldown, periodicTalkMaxCooldown);

    private void HitCat()
    {
        _catDeathAnimator.AnimateDeath(Hunter, HunterHead);
        Voice.PlayWeaponSound(Voice.HitImpactSound, CatHead);
        Voice.PlayCatReactionSound();
    }

    private IEnumerator<Wait> DiscardPunishment()
    {
        Stage = "Cant punish cat, discard punishment";
        _angryTalk?.Stop();
        StopFeeling(Emotions.TalkAngry);
        Mover.StopMoving();
        Look.IgnoreLookDirection = false;
        Look.SetLookAtTarget(CatHead);
        Play(SharedAnimations.Idle);
        if (hideWeaponOnThreatCat)
            Can.HideCan(visualOnly: true);
        yield return Wait.For(ShakeFist(threatCatAnimationDuration));

        FadeOut(SharedAnimations.ThreatCat, SharedAnimatorLayers.UpperBody);
        Feel(Emotions.Angry, SulkTime);
        ResetSensors();
    }
}
