using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.Mechanic;

namespace Housecat.Game.Characters.People.Chasing;

/// <summary>
/// The way of those who don't run after it, mechanic and butcher: throws the wrench (or the salami) at the cat from
/// where he stands, if he can face it, and shakes his fist.
/// </summary>
public sealed class PunishCatDistance : CharacterAction, ICatPursuit
{
    // Seconds.
    private const float ShoutTime = 1f;
    private const float ThrowTime = 3f;
    private const float ThreatTime = 1.5f;
    private const float FlightTime = 0.7f;

    /// <summary>At his hand.</summary>
    internal Transform _spawnPoint;
    internal WrenchWeapon _wrenchWeapon;

    /// <summary>Per second: turns the way to the target into a velocity.</summary>
    [SetByContent]
    internal float _throwForce = 1f;

    /// <summary>Radians a second, about the wrench's own Z axis.</summary>
    [SetByContent]
    internal float _torqueSpeed = 1f;

    /// <summary>Metres added to the way to the target, to allow for the fall.</summary>
    internal Vector3 _offset;

    /// <summary>The cosine between his facing and the way to the cat that a throw must exceed.</summary>
    internal float _dotThreshold = 0.5f;

    private CatDeathAnimator _catDeathAnimator;
    private IPunishReseter[] _punishReseters = [];
    private Vector3 _lastCatPos;
    private float _thrownAt = float.MaxValue;

    public string Hunter { get; init; } = "Somebody";

    public string Threat => "takes aim!";

    /// <summary>What the cat is told of once it has been hit.</summary>
    public string Missile { get; init; } = "wrench";

    public Transform HunterHead => Ragdoll.Rig.Head;

    public bool IsHunterDown => Ragdoll.IsFallen;

    public bool HasThrown => Time.Now > _thrownAt + FlightTime;

    private bool IsFacingCat =>
        Vector3.Dot(Body.Forward, (CatHead.Position - Body.Position).Normalized) > _dotThreshold;

    public void Construct(CatDeathAnimator catDeathAnimator, IPunishReseter[] punishReseters) =>
        (_catDeathAnimator, _punishReseters) = (catDeathAnimator, punishReseters);

    public void Throw(Vector3 targetPos)
    {
        _thrownAt = Time.Now;
        Can.LetGo();
        _wrenchWeapon.ResetWrench();

        var wrench = _wrenchWeapon.Rigidbody;
        wrench.IsKinematic = true;
        wrench.Transform.SetPose(_spawnPoint.Position, _spawnPoint.Rotation);
        wrench.SceneObject.SetActive(true);
        wrench.IsKinematic = false;

        _wrenchWeapon.Activate();
        wrench.Velocity = _throwForce * (targetPos - _spawnPoint.Position + _offset);
        wrench.AngularVelocity = _spawnPoint.Forward * _torqueSpeed;
    }

    protected override void OnActionInitialized() => _wrenchWeapon.OnPlayerHit += OnPlayerHitHandler;

    protected override void OnDestroy() => _wrenchWeapon.OnPlayerHit -= OnPlayerHitHandler;

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Locator.TryToCompletePath();
        Mover.StopMoving();
        Can.ShowCan();
        Face.Startle();
        Feel(Emotions.TalkAngry, ShoutTime);
        Say(Voice.AngryCatFindingSound);
        Look.SetLookAtTarget(CatHead);
        yield return TurnTo(CatHead.Position);
        if (IsFacingCat)
            yield return Wait.For(WindUpAndThrow());

        Feel(Emotions.TalkAngry, ThreatTime);
        yield return Wait.For(ShakeFist(ThreatTime));
        foreach (var sensor in _punishReseters)
            sensor.ResetSensor();
    }

    protected override void OnCompleteAction(bool success)
    {
        _thrownAt = float.MaxValue;
        if (Can.IsShowed)
            Can.HideCan(visualOnly: false);
        Animator.OnReceivedEvent -= HandleEvent;
        FadeOut(SharedAnimations.ThreatCat, SharedAnimatorLayers.UpperBody);
        Mover.SetMovementSpeed(isRunning: false);
        StopFeeling(Emotions.TalkAngry);
        Look.FreeLookAtTarget();
    }

    /// <summary>He aims before the wind-up, which gives the cat its chance to dodge.</summary>
    private IEnumerator<Wait> WindUpAndThrow()
    {
        _lastCatPos = CatHead.Position;
        Animator.OnReceivedEvent += HandleEvent;
        Play(MechanicAnimatons.Throw);
        Say(Voice.HitWooshSound);
        Feel(Emotions.TalkAngry, ThrowTime);
        yield return Pause(ThrowTime);
    }

    private void HandleEvent(string eventName)
    {
        if (eventName == MechanicAnimationEvents.ThrowKey)
            Throw(_lastCatPos);
    }

    private void OnPlayerHitHandler()
    {
        // What was already in the air when he was held counts no more than a swing would.
        if (GetInParent<ActorAI>()!.IsHeld)
            return;

        _catDeathAnimator.AnimateDeath($"{Hunter}'s {Missile}", HunterHead);
        Voice.PlayWeaponSound(Voice.HitImpactSound, CatHead);
        Voice.PlayCatReactionSound();
    }
}
