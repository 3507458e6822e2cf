using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Props.Blenders;

/// <summary>A blender's cup, on which its cap snaps until a paw takes it or pulls it off.</summary>
public sealed class BlenderCup : Behaviour
{
    /// <summary>Metres above the key.</summary>
    private const float Reach = 0.02f;

    // Seconds.
    private const float SnapTime = 0.05f;
    private const float BlockTime = 0.5f;

    /// <summary>Where the cap sits. Its up axis points at a trigger on a child of the cap.</summary>
    internal Transform _key;
    internal LayerMask _triggerMask;

    private SurfaceMarker? _capSurfaceMarker;
    private Tween? _snap;
    private float _blockedUntil;

    [Uncalled]
    public bool IsCapAttached => _capSurfaceMarker is not null;
    public bool IsCapCanBeActioned => Time.Now >= _blockedUntil;

    protected override void OnFrame()
    {
        if (_capSurfaceMarker is { IsCarried: true } taken)
            Free(taken);
        else if (IsCapCanBeActioned && _capSurfaceMarker is { } cap)
            TryDetachCap(cap);
        else if (IsCapCanBeActioned)
            TryAttachCap();
    }

    protected override void OnLateFrame()
    {
        // It rides along instead of becoming a child, or it would be carried and put to sleep as a part of the cup.
        if (_capSurfaceMarker is { IsCarried: false } cap && _snap is not { IsDone: false })
            cap.Transform.SetPose(_key.Position, _key.Rotation);
    }

    private void TryAttachCap()
    {
        if (!Physics.Raycast(_key.Position, _key.Up, out var hit, Reach, _triggerMask))
            return;
        if (hit.Collider.GetInParent<BlenderCap>()?.Get<SurfaceMarker>() is not { IsGrabbed: false } cap)
            return;
        Hold(cap, isSeated: true);
        cap.Require<Rigidbody>().IsKinematic = true;
        _snap = Tweens
            .Sequence()
            .Append(cap.Transform.TweenPosition(_key.Position, SnapTime).Eased(Ease.InOutSine))
            .Join(cap.Transform.TweenRotation(_key.Rotation, SnapTime).Eased(Ease.InOutSine))
            .For(this);
        Log.Info("Cap Attached");
    }

    private void TryDetachCap(SurfaceMarker cap)
    {
        if (cap.FirstTouchedSurfaceDetector is not { IsPullingAway: true } paw)
            return;
        paw.Grabber.Release();
        Free(cap);
        cap.Require<Rigidbody>().IsKinematic = false;
        paw.Grabber.Grab(SurfaceType.Dynamic, cap.SceneObject, 0f, null);
    }

    private void Free(SurfaceMarker cap)
    {
        _snap?.Kill();
        Hold(cap, isSeated: false);
    }

    private void Hold(SurfaceMarker cap, bool isSeated)
    {
        _capSurfaceMarker = isSeated ? cap : null;
        _blockedUntil = Time.Now + BlockTime;
        cap.ObjectActivityController?.IsCatPresensDependent = !isSeated && !cap.IsCarried;

        // One line goes round both, since the paw takes both.
        if (Get<InteractableOutlineConnection>() is { } connection && cap.Get<OutlineRenderer>() is { } outline)
        {
            if (isSeated)
                connection.AddConnectedOutline(outline);
            else
                connection.RemoveConnectedOutline(outline);
        }
        Physics.IgnoreCollisions(cap.SurfaceColliders, GetAllInChildren<Collider>(), isSeated);
    }
}
