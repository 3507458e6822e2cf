using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;

namespace Housecat.Game.Cat.Paws;

/// <summary>
/// The one place where picking a thing up is heard as a touch and a grab by the paw, and putting it down as their end.
/// The interactor does the carrying; this keeps the grabber and the thing's marker in step with it.
/// </summary>
public sealed class PawHold(Grabber paw)
{
    private ObjectGrabInteractor? _interactor;
    private GrabbableObject? _taken;
    private GrabbableObject? _announced;
    private bool _isAnnouncing;

    /// <summary>
    /// Call it once the take is complete, for some props answer at once. Otherwise the next update does.
    /// </summary>
    public void Announce()
    {
        if (_isAnnouncing || _announced is not null || _taken is not { SurfaceMarker: var marker } taken)
            return;

        marker.FirstTouchedSurfaceDetector?.LeaveSurface(marker);
        marker.SecondTouchedSurfaceDetector?.LeaveSurface(marker);
        paw.ShowCarried(marker);
        (_announced, _isAnnouncing) = (taken, true);
        try
        {
            marker.RaiseTouch(paw.Sensor);
            paw.RaiseGrab(marker);
        }
        finally
        {
            _isAnnouncing = false;
        }

        // Dropped by one listener: the rest have now heard the grab, so they can hear its end.
        if (_taken != taken)
            AnnounceEnd();
    }

    internal void Follow(ObjectGrabInteractor? interactor)
    {
        _interactor = interactor;
        _interactor?.OnGrabObject += Begin;
    }

    internal void Drop() => _interactor?.EmptyInteract();

    internal void TakeNextFrame(SceneObject thing) => paw.After(Wait.Frame, () => Take(thing));

    internal void Update()
    {
        // A prop that is put away while carried, by whatever means, must not keep the paw full.
        if (_taken is { SceneObject.IsActiveInHierarchy: false })
            Drop();
        Announce();
    }

    private void Take(SceneObject thing)
    {
        if (
            _interactor is not { IsInProgress: false }
            || paw.IsGrabbing
            || thing is not { IsDestroyed: false, IsActiveInHierarchy: true }
        )
            return;

        if (thing.Get<GrabbableObject>() is { } grabbable && _interactor.InteractWith(grabbable))
            Announce();
    }

    private void Begin(GrabbableObject grabbable)
    {
        if (!grabbable.IsGrabbed)
            return;

        _taken = grabbable;
        grabbable.OnUngrabbed += End;
    }

    private void End(GrabbableObject grabbable)
    {
        grabbable.OnUngrabbed -= End;
        _taken = null;
        if (paw.IsCarrying)
            paw.ShowCarried(null);
        if (!_isAnnouncing)
            AnnounceEnd();
    }

    private void AnnounceEnd()
    {
        if (_announced is not { SurfaceMarker: var marker })
            return;

        _announced = null;
        paw.Sensor.LetFall(marker);
        paw.RaiseRelease(marker);
        marker.RaiseDeTouch(paw.Sensor);
    }
}
