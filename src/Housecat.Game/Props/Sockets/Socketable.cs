using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Sockets;

/// <summary>Something that snaps into a socket of its category.</summary>
public sealed partial class Socketable : Behaviour, IDeactivationBlocker
{
    internal SocketCategory _category;

    /// <summary>The point that meets the socket's; without one, its origin.</summary>
    internal Transform? _socketAttachPoint;

    /// <summary>
    /// Metres within which it snaps in, even from a paw. At 0 it snaps in when dropped inside the socket's sphere.
    /// </summary>
    internal float _autoAttachDistance;

    /// <summary>A joint socket doesn't give it up to a grab.</summary>
    internal bool _needForceToUnattach;

    /// <summary>Newtons that pull it out of a joint socket; at 0, none do.</summary>
    internal float _breakForce = float.PositiveInfinity;

    /// <summary>Seconds.</summary>
    internal float _attachDuration = 0.2f;

    internal Transform? _scalingRoot;

    /// <summary>That root's scale while it is loose.</summary>
    internal float _ungrabScale = 1f;

    private Transform? _attachTransform;
    private Routine? _animation;
    private float _defaultScale = 1f;
    private bool _followedTheCat;

    public event Action? OnAttach;

    [Uncalled]
    public event Action? OnUnattach;

    [Uncalled]
    public event Action<Socketable>? OnAttachAnimationEnd;

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();

    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();

    public SocketCategory Category => _category;

    public Transform SocketAttachPoint => _socketAttachPoint ?? Transform;

    [Uncalled]
    public float BreakForce => _breakForce;

    [Uncalled]
    public bool NeedForceToUnattach => _needForceToUnattach;

    public float AttachDuration => _attachDuration;

    public float AutoAttachDistanceSqr => _autoAttachDistance * _autoAttachDistance;

    public bool IsAttached { get; private set; }

    public bool IsAttachingNow { get; private set; }

    /// <summary>Where it sits, or last sat.</summary>
    public SocketBase? LastSocket { get; internal set; }

    /// <summary>It was forced out, and stays out until a paw has taken it.</summary>
    public bool IsForceUnattached { get; internal set; }

    /// <summary>It snapped in from a paw, and must be taken away before it does so again.</summary>
    public bool IsAutoAttached { get; internal set; }

    /// <summary>From the socket that last found it.</summary>
    public float DistanceSqr { get; internal set; }

    public bool IsCanBeDeactivated() => !IsAttached;

    /// <summary>Puts it back where it was last attached.</summary>
    public void Respawn()
    {
        if (_attachTransform is not null)
            Transform.SetPose(_attachTransform.Position, _attachTransform.Rotation);
    }

    internal void Attach(float scale)
    {
        IsAttached = true;
        OnAttach?.Invoke();
        ScaleTo(scale < 0f ? _defaultScale : scale);
        if (Get<ObjectActivityController>() is not { } activity)
            return;

        // The sleep at the start of a scene asks no blocker, and would leave it hanging in the air.
        _followedTheCat = activity.IsCatPresensDependent;
        activity.IsCatPresensDependent = false;
        if (activity.IsActive)
            return;

        // Waking makes the body dynamic, and it would fall out of the socket's hands.
        var isKinematic = IsAttachingNow || LastSocket is not { HoldsByJoint: true };
        activity.ActivateObject();
        Rigidbody.IsKinematic = isKinematic;
    }

    internal void Unattach()
    {
        IsAttached = IsAttachingNow = false;
        _animation?.Stop();
        Get<ObjectActivityController>()?.IsCatPresensDependent |= _followedTheCat;
        Rigidbody.IsKinematic = SurfaceMarker.IsCarried;
        OnUnattach?.Invoke();
        ScaleTo(_ungrabScale);
    }

    internal void AttachAnimate(Transform target, bool force)
    {
        _attachTransform = target;
        if (IsAttachingNow)
            return;

        Rigidbody.IsKinematic = IsAttachingNow = true;
        if (force || _attachDuration <= 0f)
            Arrive();
        else
            _animation = StartRoutine(Animate());
    }

    protected override void OnWake()
    {
        RecordColliders();
        _defaultScale = _scalingRoot?.LocalScale.X ?? 1f;
        SurfaceMarker.OnSurfaceGrab += (_, _) => IsForceUnattached = false;
    }

    protected override void OnStart()
    {
        if (!IsAttached)
            _scalingRoot?.LocalScale = new(_ungrabScale);
    }

    private void ScaleTo(float scale)
    {
        _scalingRoot?.KillTweens();
        _scalingRoot?.TweenScale(scale, _attachDuration);
    }

    private IEnumerator<Wait> Animate()
    {
        var (position, rotation) = (Transform.Position, Transform.Rotation);
        for (var progress = 0f; (progress += Time.DeltaTime / _attachDuration) < 1f; )
        {
            var eased = progress * progress * (3f - 2f * progress);
            Transform.SetPose(
                Vector3.Lerp(position, _attachTransform!.Position, eased),
                Quaternion.Slerp(rotation, _attachTransform.Rotation, eased)
            );
            yield return Wait.Frame;
        }

        Arrive();
    }

    private void Arrive()
    {
        Respawn();
        IsAttachingNow = false;
        OnAttachAnimationEnd?.Invoke(this);
    }
}
