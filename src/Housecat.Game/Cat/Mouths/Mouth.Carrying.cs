using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Breaking;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Cat.Mouths;

// What the mouth carries, from the moment that it closes until it opens again.
public sealed partial class Mouth
{
    private const float PullInSeconds = 0.2f;

    /// <summary>Metres from the nose: just beyond what the paw holds.</summary>
    private const float Away = 0.27f;

    /// <summary>
    /// By the mouth or the paw. They lie or roll right before the nose, and are left alone until the cat walks off or up
    /// to them.
    /// </summary>
    private readonly List<MouthAttach> _letGo = [];
    private MouthAttach? _objectInMouth;
    private Tween? _pullIn;
    private Vector3 _positionOffset;
    private Quaternion _rotationOffset;

    /// <summary>True only once the object has been pulled all the way in.</summary>
    public bool IsObjectInMouth { get; private set; }

    /// <summary>What is being pulled in or carried.</summary>
    public MouthAttach? ObjectInMouth => _objectInMouth;

    /// <summary>Takes an object, unless the mouth has one.</summary>
    public void MouthAttach(MouthAttach mouthAttach)
    {
        if (_objectInMouth is not null)
            return;

        _objectInMouth = mouthAttach = mouthAttach._middle ?? mouthAttach;
        mouthAttach.SetInMouth(this);

        // A listener may have asked for it back.
        if (_objectInMouth is null)
            return;

        foreach (var breakable in mouthAttach.SurfaceMarker.SurfaceBreakables)
            breakable.OnBreak += OnBreakInMouthSurface;

        // Drawn with the paws, which it hangs before, and not into the wall that the cat has its nose at.
        mouthAttach.SurfaceMarker.Get<GrabbableObject>()?.HierarchyObjectsToLayer(GameLayers.Overlay);
        var carried = mouthAttach.MouthAttachObject;
        var (startPosition, startRotation) = (carried.Position, carried.Rotation);
        _positionOffset = mouthAttach.Transform.LocalPosition;
        _rotationOffset = Quaternion.Inverse(startRotation) * mouthAttach.Transform.Rotation;
        _pullIn = Tweens
            .Progress(PullInSeconds, progress => PullIn(mouthAttach, startPosition, startRotation, progress))
            .OnComplete(() => IsObjectInMouth = true)
            .For(this);
        BlockMouthInteractions(BlockSeconds);
    }

    public void MouthRelease()
    {
        if (_objectInMouth is not { } attach)
            return;

        _pullIn?.Kill();
        (_objectInMouth, IsObjectInMouth) = (null, false);
        _letGo.Add(attach);
        foreach (var breakable in attach.SurfaceMarker.SurfaceBreakables)
            breakable.OnBreak -= OnBreakInMouthSurface;

        Log.Info("UnSub");
        if (
            attach is { IsDestroyed: false }
            && attach.SurfaceMarker.Get<GrabbableObject>() is { IsGrabbed: false } thing
        )
            thing.ResetHierarchyObjectsLayer();
        attach.SetOutMouth();
        BlockMouthInteractions(BlockSeconds);
    }

    protected override void OnLateFrame()
    {
        if (!IsObjectInMouth || _objectInMouth is not { IsDestroyed: false } attach)
            return;

        var (position, rotation) = PoseInMouth(attach, Transform.Rotation * _rotationOffset);
        attach.MouthAttachObject.SetPose(position, rotation);
    }

    /// <summary>Also what hangs on it.</summary>
    private void OnLetGoByPaw(GrabbableObject thing)
    {
        foreach (var attach in thing.GetAllInChildren<MouthAttach>())
            _letGo.Add(attach._middle ?? attach);
    }

    private void ForgetWhatWasLetGo()
    {
        for (var i = _letGo.Count - 1; i >= 0; i--)
            if (Vector3.Distance(_letGo[i].Transform.Position, Transform.Position) > Away)
                _letGo.RemoveAt(i);
    }

    private void OnBreakInMouthSurface(Breakable breakable, Rigidbody[] parts) => MouthRelease();

    private void PullIn(MouthAttach attach, Vector3 startPosition, Quaternion startRotation, float progress)
    {
        var carried = attach.MouthAttachObject;
        var (position, rotation) = PoseInMouth(attach, carried.Rotation);
        carried.SetPose(
            Vector3.LerpClamped(startPosition, position, progress),
            Quaternion.SlerpClamped(startRotation, rotation, progress)
        );
    }

    /// <param name="turnedAs">The rotation at which the attachment's offset is measured.</param>
    private (Vector3 Position, Quaternion Rotation) PoseInMouth(MouthAttach attach, Quaternion turnedAs)
    {
        if (!attach.UseNewAttachSystem)
            return (Transform.Position - turnedAs * _positionOffset, Transform.Rotation * _rotationOffset);

        attach.MouthAttachObject.AlignTransformByAnchor(
            attach.Transform,
            Transform.Position,
            Transform.Rotation,
            out var position,
            out var rotation
        );
        return (position, rotation);
    }
}
