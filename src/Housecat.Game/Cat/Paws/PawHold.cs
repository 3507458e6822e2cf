using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Surfaces;

namespace Housecat.Game.Cat.Paws;

/// <summary>
/// The one place where picking a thing up is heard as a touch and a grab by the paw, and putting it down as their end.
/// The interactor does the carrying; this keeps the grabber and the thing's marker in step with it.
/// </summary>
public sealed class PawHold(Grabber paw)
{
    private SurfaceMarker? _taken;
    private SurfaceMarker? _announced;
    private bool _isAnnouncing;

    /// <summary>Asks whatever does the carrying to pick an object up.</summary>
    internal event Action<SceneObject>? OnTakeAsked;

    /// <summary>Asks whatever does the carrying to put its object down.</summary>
    internal event Action? OnDropAsked;

    /// <summary>Call it once the take is complete, for some props answer at once. Otherwise the next update does.</summary>
    public void Announce()
    {
        if (_isAnnouncing || _announced is not null || _taken is not { } marker)
            return;

        marker.FirstTouchedSurfaceDetector?.LeaveSurface(marker);
        marker.SecondTouchedSurfaceDetector?.LeaveSurface(marker);
        paw.ShowCarried(marker);
        _announced = marker;
        _isAnnouncing = true;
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
        if (_taken != marker)
            AnnounceEnd();
    }

    internal void Begin(SurfaceMarker marker)
    {
        End();
        _taken = marker;
    }

    internal void End()
    {
        _taken = null;
        if (paw.IsCarrying)
            paw.ShowCarried(null);
        if (!_isAnnouncing)
            AnnounceEnd();
    }

    internal void Drop()
    {
        OnDropAsked?.Invoke();
        End();
    }

    internal void TakeNextFrame(SceneObject thing) =>
        paw.After(
            Wait.Frame,
            () =>
            {
                if (_taken is null && !paw.IsGrabbing && thing is { IsDestroyed: false, IsActiveInHierarchy: true })
                    OnTakeAsked?.Invoke(thing);
                Announce();
            }
        );

    internal void Update()
    {
        if (_taken is { IsDestroyed: true } or { SceneObject.IsActiveInHierarchy: false })
            Drop();
        Announce();
    }

    private void AnnounceEnd()
    {
        if (_announced is not { } marker)
            return;

        _announced = null;
        paw.RaiseRelease(marker);
        marker.RaiseDeTouch(paw.Sensor);
    }
}
