using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Dog.Chasing;

/// <summary>Runs after the cat and bites it, or barks at it from the end of the chain.</summary>
public sealed partial class DogPunishCat : DogPursuit, ICatPursuit
{
    /// <summary>Metres.</summary>
    [SetByContent]
    internal float _targetReachingRadius = 1f;

    /// <summary>Metres beyond the walk grid at which the cat has got away.</summary>
    [SetByContent]
    internal float _maxDistanceToTarget = 3f;

    /// <summary>Seconds from the start of the bite until it counts.</summary>
    internal float _attackAnimationDelay = 0.4f;

    /// <summary>The range of seconds that one bout of barking lasts.</summary>
    internal Vector2 _barkingDuratioRange;

    [SetByContent]
    internal float _barkingDot = 0.7f;

    /// <summary>The sensors that led to the chase.</summary>
    internal IPunishReseter[] _punishReseters = [];

    private CatDeathAnimator _catDeathAnimator;
    private bool _hasBitten;
    private bool _isHeldBack;

    public string Hunter => "The dog";

    public string Threat => _isHeldBack ? "barks at you!" : "is after you!";

    public Transform HunterHead => Ragdoll.Rig.Head;

    public override string Description => "Makes an Actor to chase a cat to punish it.";

    protected override Transform Target => CatHead;
    protected override float Reach => _targetReachingRadius;
    protected override float ChainDot => _barkingDot;

    private bool HasCatEscaped =>
        Ground.Distance(CatHead.Position, Locator.GetClosestSafePoint(CatHead.Position)) >= _maxDistanceToTarget;

    public void Construct(CatDeathAnimator catDeathAnimator) => _catDeathAnimator = catDeathAnimator;

    public void ResetSensors()
    {
        foreach (var sensor in _punishReseters)
            sensor.ResetSensor();
    }

    protected override void OnActionBegin()
    {
        (_hasBitten, _isHeldBack) = (false, false);
        Mover.CanMove = true;
        Locator.UseRawPositionAsPathStart = true;
        Look.IgnoreLookDirection = true;

        // A glance that the chase cut short leaves the neck stiff.
        RestoreIK();
        Legs.TargetGlueBlend = 0f;
        if (!Can.IsShowed)
            Can.ShowCan();
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        BreakIntoRun();
        while (!_hasBitten)
        {
            StepTowards(CatHead.Position);
            if (HasCatEscaped)
                yield break;
            var (hasArrived, targetReached) = (CanGetNoNearer, IsTargetClose);
            Snarl();
            LookLowAt(CatHead);
            yield return Wait.PhysicsStep;
            if (!hasArrived)
                continue;
            Mover.StopMoving();
            yield return TurnTo(CatHead.Position);
            if (!targetReached || IsTargetHigh)
                yield return Wait.For(BarkAtCat());
            else if (CheckInAttackRange())
                yield return Wait.For(Bite());
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        Locator.UseRawPositionAsPathStart = false;
        Look.IgnoreLookDirection = false;

        // The bitten cat sees who it was, and that it was no accident.
        if (!_hasBitten)
            Look.FreeLookAtTarget();
        Mover.SetMovementSpeed(isRunning: false);
        Mover.StopMoving();
        Can.HideCan(visualOnly: false);
        StopAngryTalk();
        Feel(Emotions.Angry, SulkTime);
        ResetSensors();
    }

    private IEnumerator<Wait> Bite()
    {
        Animator.AttackAnimator.TriggerAttack();
        for (var attackTimer = 0f; attackTimer < _attackAnimationDelay; attackTimer += Time.FixedDeltaTime)
        {
            LookLowAt(CatHead);
            yield return Wait.PhysicsStep;
        }
        if (CheckInAttackRange())
            HitTarget();
    }

    private void HitTarget()
    {
        _hasBitten = true;
        _catDeathAnimator.AnimateDeath(Hunter, HunterHead);
        Voice.PlayWeaponSound(Voice.HitImpactSound, CatHead);
        Voice.PlayCatReactionSound();
    }

    /// <summary>
    /// A bout that runs its course puts the weapon away, which is the planner's cue to call the dog off.
    /// </summary>
    private IEnumerator<Wait> BarkAtCat()
    {
        StopFeeling(Emotions.Angry);
        Play(DogAnimations.Barking);
        _isHeldBack = true;
        var duration = _barkingDuratioRange.RandomBetween();
        for (var timer = 0f; timer < duration && _isHeldBack; timer += Time.FixedDeltaTime)
        {
            yield return Wait.PhysicsStep;
            LookLowAt(CatHead);
            _isHeldBack = IsTargetHigh || CheckDotFromChain();
        }
        if (_isHeldBack)
            Can.HideCan(visualOnly: false);
    }
}
