using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Attachers;

/// <summary>A lock or key made of articulated bodies: a seated key becomes a fixed link of the lock.</summary>
public sealed class ArticulationAttacher : SearchingAttacher<ArticulationAttacher>, IDeactivationBlocker
{
    private const float StartDelay = 0.5f;

    /// <summary>Seconds between the key's arrival and its being fixed.</summary>
    private const float SettleTime = 0.1f;

    /// <summary>The one on its own object, unless set. A key must have one.</summary>
    internal ObjectActivityController? activityController;

    /// <summary>The search passes over a key that a paw holds.</summary>
    internal bool _attachOnlyUngrabbed;

    /// <summary>A paw that only touches the key can't pull it out.</summary>
    internal bool _dettachOnlyGrabbed;

    /// <summary>Seconds.</summary>
    internal float _lerpToTargetDuration = 0.05f;

    /// <summary>Seconds.</summary>
    internal float _blockActionsDuration = 0.5f;

    /// <summary>On a key: a touch is enough to pull it out.</summary>
    internal bool _immediateDeattach;

    /// <summary>The lock may sleep with a key in it.</summary>
    internal bool _allowForceDeactivate;

    public ArticulationBody ArticulationBody => field ??= Require<ArticulationBody>();

    private protected override float BlockSeconds => _blockActionsDuration;

    private ObjectActivityController? SeatedKeyActivity => IsKeyAttached ? KeyAttacher?.activityController : null;

    /// <summary>Seats the current key, whatever state the lock is in. A permanent seating leaves it blocked.</summary>
    public void AttachKey(bool isPermanent)
    {
        if (KeyAttacher is { } key)
            StartRoutine(SeatRoutine(key, isPermanent));
    }

    public void AttachKey(ArticulationAttacher keyAttacher, bool isPermanent)
    {
        if (Choose(keyAttacher))
            AttachKey(isPermanent);
    }

    /// <summary>Lets the key go if a paw is pulling at it. The lock never asks this by itself.</summary>
    [Uncalled]
    public void TryDetachKey()
    {
        if (!IsKeyAttached || !IsKeyCanBeActioned || IsKeyAttaching || KeyAttacher is not { } key)
            return;
        if (key.Marker.FirstTouchedSurfaceDetector is not { } paw || !(key._immediateDeattach || paw.IsPullingAway))
            return;
        if (_dettachOnlyGrabbed && !key.Marker.IsGrabbed)
            return;

        paw.Grabber.Regrab();
        DetachKey(isPermanent: false);
    }

    public override void OnActivateObject()
    {
        base.OnActivateObject();
        SeatedKeyActivity?.ActivateObject();
    }

    public override void OnDeactivateObject()
    {
        base.OnDeactivateObject();
        SeatedKeyActivity?.DeactivateObject(isFirstRun: true, force: true);
    }

    public bool IsCanBeDeactivated() => _allowForceDeactivate || IsKey || !IsKeyAttached;

    protected override void OnWake()
    {
        activityController ??= Get<ObjectActivityController>();
        if (!IsKey)
            return;

        OnKeyAttached += DisableController;
        OnKeyDetached += EnableController;
        if (activityController is not { forceUseMatchAnchors: true })
            Log.Error($"[ArticulationAttacher:{SceneObject.Name}] Key attacher must have use forceUseMatchAnchors.");
    }

    protected override void OnStart()
    {
        if (_isNeedAttachKeyOnStart)
            After(StartDelay, () => AttachKey(isPermanent: false));
    }

    private protected override bool MayTake(ArticulationAttacher key) =>
        !key.Marker.IsMouthGrabbed && !(_attachOnlyUngrabbed && key.Marker.IsGrabbed);

    private protected override void OnKeyInTrigger(ArticulationAttacher key) => Offer(key);

    private protected override bool Seat(ArticulationAttacher key)
    {
        AttachKey(isPermanent: false);
        return true;
    }

    private protected override void Unseat(ArticulationAttacher key)
    {
        Log.Info($"{SceneObject.Name} dettach");
        key.Transform.SetParent(null);
    }

    private IEnumerator<Wait> SeatRoutine(ArticulationAttacher key, bool isPermanent)
    {
        var marker = key.Marker;
        Block(isPermanent: true);
        IsKeyAttaching = true;
        marker.CanBeMouthGrabbed = false;

        var (first, second) = (marker.FirstGrabbedSurfaceDetector, marker.SecondGrabbedSurfaceDetector);
        marker.ReleaseFromPaws();
        while (first is { Grabber.IsGrabbing: true } || second is { Grabber.IsGrabbing: true })
            yield return Wait.Frame;

        marker.SurfaceType = SurfaceType.Static;
        key.activityController?.DeactivateBodies();
        BeginMove(key)
            .Append(key.Transform.TweenPosition(LockTransform.Position, _lerpToTargetDuration).Eased(Ease.InOutSine))
            .Join(key.Transform.TweenRotation(LockTransform.Rotation, _lerpToTargetDuration).Eased(Ease.InOutSine))
            .AppendInterval(SettleTime)
            .OnComplete(() => Fix(key));
        Block(isPermanent);
    }

    private void Fix(ArticulationAttacher key)
    {
        key.Transform.SetParent(Transform);
        key.activityController?.ActivateObject();
        key.ArticulationBody.JointType = ArticulationJointType.Fixed;
        MarkSeated(key);
        key.Marker.SurfaceType = SurfaceType.Dynamic;
    }

    /// <summary>A seated key sleeps and wakes with its lock, not by where the cat is.</summary>
    private void DisableController(ArticulationAttacher holder)
    {
        activityController?.IsCatPresensDependent = false;
        if (activityController is { IsCatNearby: true })
            holder.activityController?.ActivateObject();
    }

    private void EnableController(ArticulationAttacher holder) => activityController?.IsCatPresensDependent = true;
}
