using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;

namespace Housecat.Game.Props.Attachers;

/// <summary>A lock: takes one of its keys from the paw, or gives the seated one to an empty paw.</summary>
public sealed class AttacherInteractable : ReceptacleInteractable
{
    /// <summary>
    /// While the lock is blocked the paw cannot work it either: for one that something else must unlock.
    /// </summary>
    internal bool _waitsForLock;

    /// <summary>Metres by which the aim may miss it.</summary>
    internal float _aimRadius = 0.2f;

    /// <summary>Somebody has brought its key to a lock that is still blocked.</summary>
    public event Action? OnBroughtTooEarly;

    public override bool IsCanInteract =>
        Enabled
        && OwnLock is { } own
        && (IsShut(own) ? IsTooEarly(own) : Accepts(own, HeldKey) || (!IsPawFull && Gives(own)));

    public override bool Fits => OwnLock is { } own && !IsShut(own) && Accepts(own, HeldKey);

    /// <summary>What is as wide as a wheel hides its place from the cat that brings it.</summary>
    public override float AimRadius =>
        HeldKey?.GetInChildren<Collider>() is { Bounds.Extents: var half }
            ? MathF.Max(_aimRadius, Median(half.X, half.Y, half.Z))
            : _aimRadius;

    public override Transform InteractPoint => OwnLock?.LockTransform ?? Transform;

    private Attacher? OwnLock => Get<Attacher>();

    /// <summary>An attacher of the lock's own kind on what the cat carries.</summary>
    private Attacher? HeldKey =>
        OwnLock is ArticulationAttacher ? Held<ArticulationAttacher>() : Held<RigidbodyAttacher>();

    public override bool Interact()
    {
        if (OwnLock is not { } own)
            return false;
        if (!IsShut(own))
            return SeatHeldKey(own) || (!IsPawFull && TakeKeyOut(own));
        if (!IsTooEarly(own))
            return false;
        OnBroughtTooEarly?.Invoke();
        return true;
    }

    protected override void OnStart() => GrabInteractor?.OnGrabObject += FreeIfSeated;

    protected override void OnDestroy() => GrabInteractor?.OnGrabObject -= FreeIfSeated;

    private static float Median(float a, float b, float c) => MathF.Max(MathF.Min(a, b), MathF.Min(MathF.Max(a, b), c));

    /// <summary>A lock holds one key at most.</summary>
    private static bool Accepts(Attacher own, Attacher? key) =>
        key is not null && !own.IsOccupied && own.Keys.Contains(key);

    private static bool Gives(Attacher own) =>
        own.IsKeyAttached && own is not RigidbodyAttacher { IsKeyCanDettached: false };

    /// <summary>Only where somebody tells the player why.</summary>
    private bool IsTooEarly(Attacher own) => OnBroughtTooEarly is not null && Accepts(own, HeldKey);

    private bool IsShut(Attacher own) => _waitsForLock && !own.IsKeyCanBeActioned;

    private bool SeatHeldKey(Attacher own)
    {
        if (HeldKey is not { } key || !Accepts(own, key))
            return false;
        DropHeld();
        own.Offer(key);
        return true;
    }

    private bool TakeKeyOut(Attacher own)
    {
        if (!Gives(own) || own.CurrentKey is not { } key)
            return false;
        own.DetachKey(isPermanent: false);
        if (key.TryGet<GrabbableObject>(out var grabbable))
            GrabInteractor?.InteractWith(grabbable);
        return true;
    }

    /// <summary>A tray has several locks on its one object.</summary>
    private void FreeIfSeated(GrabbableObject taken)
    {
        if (
            Array.Find(GetAll<Attacher>(), own => own.IsKeyAttached && own.CurrentKey?.SceneObject == taken.SceneObject)
            is not { } own
        )
            return;
        own.DetachKey(isPermanent: false);

        // Unseating gives the key its physics back, which a held thing must not have.
        GrabInteractor?.RightGrabber.ChangeKinetamicGrabbedObject(true);
    }
}
