/*
 * Keeps the gun and its plugged mug together in two ways. While a paw holds the gun, TakeMugAlong
 * parents the mug to it and SetMugDown gives the mug back to its own parent; while the cat's mouth
 * holds the mug, HangSoon freezes the gun and Hang then ties it to the mug with a constraint,
 * until StopHanging undoes both. OnPlug undoes both arrangements before it changes WaterMag, and
 * moves the mug subscriptions from the old mug to the new one.
 */
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.WaterGuns;

// The gun and its mug go together, whichever of them the cat carries.
public sealed partial class WaterGun
{
    private const float HangingDelay = 0.1f;

    /// <summary>Where the gun hangs from a mug in the cat's mouth, in the mug's space.</summary>
    private static readonly Vector3 HangingOffset = new(0f, -0.135f, 0f);
    private static readonly Vector3 HangingTurn = new(0f, -90f, 0f);

    private ParentConstraint? plugMouthConstraint;
    /// <summary>
    /// The one pending delayed call, either HangIfBitten after a release or Hang after a bite, so
    /// StopHanging can cancel whichever is waiting.
    /// </summary>
    private Routine? _hanging;
    private WaterMag? _ridingMug;
    private Transform? _mugsOwnParent;
    /// <summary>
    /// True from the moment HangSoon freezes the gun, before the constraint exists, so a bite that
    /// ends within the delay still unfreezes it.
    /// </summary>
    private bool _isHanging;

    private bool IsInPaw => Get<GrabbableObject>() is { IsGrabbed: true };

    private void OnPlug(SpringSocket socket, SpringPlug plug, bool isPluggedIn)
    {
        SetMugDown();
        StopHanging();
        // The old mug must be unsubscribed before WaterMag is reassigned, or its bites and drops
        // would go on moving this gun.
        WaterMag?.SurfaceMarker.OnSurfaceMouthGrab -= OnMugBitten;
        WaterMag?.SurfaceMarker.OnSurfaceMouthRelease -= OnMugDropped;
        WaterMag?.SurfaceMarker.OnSurfaceGrab -= OnMugGrabbed;
        WaterMag = isPluggedIn ? plug.Get<WaterMag>() : null;
        WaterMag?.SurfaceMarker.OnSurfaceMouthGrab += OnMugBitten;
        WaterMag?.SurfaceMarker.OnSurfaceMouthRelease += OnMugDropped;
        WaterMag?.SurfaceMarker.OnSurfaceGrab += OnMugGrabbed;
        _deactivateOnMagAttach?.SetActive(WaterMag is null);
        TakeMugAlong();
    }

    private void OnGrab(SurfaceDetector paw, SurfaceMarker marker)
    {
        StopHanging();
        SlotOf(paw) = paw;
        TakeMugAlong();
    }

    /// <summary>
    /// The mug may still be in the mouth when the paw lets go. HangIfBitten looks 0.1 s later, and
    /// HangSoon waits 0.1 s more, so the gun hangs about 0.2 s after the release.
    /// </summary>
    private void OnRelease(SurfaceDetector paw, SurfaceMarker marker)
    {
        SlotOf(paw) = null;
        SetMugDown();
        Shut(immediate: true);
        if (IsActiveAndEnabled)
            _hanging = After(HangingDelay, HangIfBitten);
    }

    /// <summary>
    /// Returns the field itself by reference, so OnGrab and OnRelease can assign through the call.
    /// </summary>
    private ref SurfaceDetector? SlotOf(SurfaceDetector paw) =>
        ref paw.IsRightPaw ? ref _surfaceDetectorRight : ref _surfaceDetectorLeft;

    /// <summary>One paw cannot pull them apart: the gun would come along.</summary>
    private void OnMugGrabbed(SurfaceDetector paw, SurfaceMarker marker) => _magSocket!.Unplug();

    private void OnMugBitten(MouthAttach attach, SurfaceMarker marker) => HangSoon();

    private void OnMugDropped(MouthAttach attach, SurfaceMarker marker) => StopHanging();

    private void HangIfBitten()
    {
        if (WaterMag is { SurfaceMarker.IsMouthGrabbed: true })
            HangSoon();
    }

    private void HangSoon()
    {
        StopHanging();

        // A solid gun under the cat's chin would lift the cat that carries it.
        Freeze(_surfaceMarker, _isHanging = true);
        _hanging = After(HangingDelay, Hang);
    }

    private void Hang() =>
        plugMouthConstraint = SceneObject.Add(
            new ParentConstraint
            {
                Source = WaterMag?.Transform,
                PositionOffset = HangingOffset,
                RotationOffset = HangingTurn,
            }
        );

    private void StopHanging()
    {
        _hanging?.Stop();
        plugMouthConstraint?.Destroy();
        plugMouthConstraint = null;
        // A gun that a paw already holds is left as it is; only the flag is cleared.
        if (_isHanging && !IsInPaw)
            Freeze(_surfaceMarker, false);
        _isHanging = false;
    }

    /// <summary>
    /// A gun in the paw jumps about and passes through things, which would tear a mug on springs out of it.
    /// </summary>
    private void TakeMugAlong()
    {
        // OnPlug and OnGrab both come here, so plugging and grabbing may happen in either order. A
        // mug in the mouth stays there, and one that already rides is not taken twice, which would
        // record the gun as its own parent.
        if (_ridingMug is not null || WaterMag is not { SurfaceMarker.IsMouthGrabbed: false } mug || !IsInPaw)
            return;
        (_ridingMug, _mugsOwnParent) = (mug, mug.Transform.Parent);
        // Lined up by the attach points of plug and socket before parenting, so it rides in its
        // seat and not where the springs had let it drift.
        mug.Transform.AlignTransformByAnchorSet(_magSocket!.AttachedPlug!.AttachPoint, _magSocket.AttachPoint);
        mug.Transform.SetParent(Transform);
        mug.Get<GrabbableObject>()?.HierarchyObjectsToLayer(GameLayers.Overlay);
        Freeze(mug.SurfaceMarker, true);
    }

    private void SetMugDown()
    {
        if (_ridingMug is not { IsDestroyed: false } mug)
            return;
        // Cleared first, so a second call, from OnRelease and then OnPlug, does nothing.
        _ridingMug = null;
        mug.Transform.SetParent(_mugsOwnParent);
        mug.Get<GrabbableObject>()?.ResetHierarchyObjectsLayer();
        Freeze(mug.SurfaceMarker, false);
    }

    /// <summary>
    /// Frozen bodies ignore forces and exclude every layer from contact. Unfreezing writes fixed
    /// values, not kinematic and no layer excluded, whatever the body had before.
    /// </summary>
    private static void Freeze(SurfaceMarker prop, bool isFrozen)
    {
        foreach (var body in prop.SurfaceRigidbodies)
            (body.IsKinematic, body.ExcludedLayers) = (isFrozen, isFrozen ? LayerMask.All : LayerMask.None);
    }
}
