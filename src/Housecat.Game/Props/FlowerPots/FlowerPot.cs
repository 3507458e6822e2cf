/*
 * Takes in a plant from the trigger or at the start through AttachPlant, and lets it go through
 * DeTouchPlant when the joint or the pot breaks. Both changes call BlockTransplanting, which holds
 * off the next one for AttachTime. A loss that comes within that time is noted in _isReleaseDue
 * and carried out by EndBlock. _plant is set as soon as seating begins, while IsPlantAttached
 * waits until the plant is in place. Activation and deactivation of the pot are passed on to the
 * plant.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.FlowerPots;

/// <summary>Seats a plant that enters its trigger upright, and loses it when the joint or the pot breaks.</summary>
public sealed partial class FlowerPot : Behaviour, IActivationHandler
{
    /// <summary>Seconds for which each change blocks the next, and for a plant to settle.</summary>
    private const float AttachTime = 0.5f;
    private const float StartDelay = 0.1f;

    /// <summary>A child, where the plant's origin sits.</summary>
    internal Transform _plantAttachPoint;
    internal Collider _potCollider;
    internal Plant? _startPlant;

    private AudioEventSystem _audioEventSystem;
    private Rigidbody _potRigidbody;
    private VelocityLimiter _velocityLimiter;
    private Breakable _breakable;
    private Plant? _plant;
    private SixAxisJoint? _joint;
    private bool _isReleaseDue;

    public event Action<FlowerPot>? OnPotGetPlant;
    public event Action<FlowerPot>? OnPotLostPlant;

    /// <summary>
    /// Stays true after a loss until EndBlock, half a second later, finds no plant.
    /// </summary>
    public bool IsPlantAttached { get; private set; }
    public bool IsTransplantinsBlocked { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void OnActivateObject()
    {
        if (_plant is null)
            return;
        if (_plant.ActivityController is { IsActive: false } activity)
            activity.ActivateObject();
        // Binds the joint to the plant's body again once the plant is awake. A plant held rigidly
        // has no joint, and this is skipped.
        _joint?.ConnectedBody = _plant.ConnectBody;
        _potRigidbody.Sleep();
        _plant.ConnectBody.Sleep();
    }

    public void OnDeactivateObject()
    {
        if (_plant?.ActivityController is { IsActive: true } activity)
            activity.DeactivateObject(isFirstRun: !activity.IsWasOnStartForcedDeactivationCalled, force: true);
    }

    protected override void OnWake() =>
        (_potRigidbody, _velocityLimiter, _breakable) = (
            Require<Rigidbody>(),
            Require<VelocityLimiter>(),
            Require<Breakable>()
        );

    protected override void OnEnable() => _breakable.OnBreak += OnPotBreak;

    protected override void OnDisable() => _breakable.OnBreak -= OnPotBreak;

    protected override void OnStart() => StartRoutine(SeatStartPlant());

    protected override void OnTriggerEnter(Collider other)
    {
        // The same plant may enter again while seated; AttachPlant turns it away.
        if (other.Get<Plant>() is { } plant)
            AttachPlant(plant, isHard: false, isSilent: false);
    }

    protected override void OnJointBreak(float force)
    {
        // The joint is already broken, so only the reference is dropped.
        _joint = null;
        DeTouchPlant();
    }

    /// <summary>
    /// The plant sleeps only when the pot does: frozen any sooner, it would take the pot's weight and tear out.
    /// </summary>
    private IEnumerator<Wait> SeatStartPlant()
    {
        yield return Wait.Seconds(StartDelay);
        _plantAttachPoint.SceneObject.SetActive(true);
        if (_startPlant is not null)
            AttachPlant(_startPlant, isHard: true, isSilent: false);
    }

    private void OnPotBreak(Breakable breakable, Rigidbody[] parts)
    {
        if (_plant is null)
            return;
        _plant.SoilCollider.Enabled = true;
        // Here the joint is still whole and has to be destroyed, or it would go on tying the plant
        // to the pot.
        RemoveJoint();
        DeTouchPlant();
    }

    private void DeTouchPlant()
    {
        // If a plant is taken in at 0 s and the joint breaks at 0.3 s, the loss is only noted, and
        // EndBlock calls again at 0.5 s. That call finds the block over, clears the note and goes
        // on.
        _isReleaseDue = IsTransplantinsBlocked && _plant is not null;
        if (IsTransplantinsBlocked || _plant is not { } plant)
            return;

        Log.Info("Detach");
        _plant = null;
        // Soft seating takes 0.2 s and then waits 0.5 s, longer than the block of 0.5 s, so a loss
        // at 0.6 s still finds Settle pending.
        _seating?.Kill();
        BlockTransplanting();
        IgnoreCollisions(plant, ignore: false);
        plant.SoilParts.Play();
        plant.SetSoilEmissionOpportunity(true);
        // Settle, which would have lifted the plant's cap, may just have been killed.
        plant.VelocityLimiter.SetMaxVelocity(VelocityLimiter.UsualCap, VelocityLimiter.UsualCap);
        _audioEventSystem.PlayOnObject(_audioEventSystem.PlantDettach, SceneObject);
        OnPotLostPlant?.Invoke(this);
        plant.RaiseDetached(this);
        plant.ActivityController?.IsCatPresensDependent = true;
    }

    /// <summary>A tween, because a broken pot runs no routines.</summary>
    private void BlockTransplanting()
    {
        IsTransplantinsBlocked = true;
        Tweens.After(AttachTime, EndBlock).For(this);
    }

    private void EndBlock()
    {
        IsTransplantinsBlocked = false;
        // Can only turn the flag off, so it does not declare a plant seated before its time.
        IsPlantAttached &= _plant is not null;
        if (_isReleaseDue)
            DeTouchPlant();
    }

    private void IgnoreCollisions(Plant plant, bool ignore) =>
        Physics.IgnoreCollisions([_potCollider], [plant.SoilCollider, .. plant.StemColliders], ignore);
}
