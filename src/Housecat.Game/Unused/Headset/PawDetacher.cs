/*
 * While enabled, checks on regular updates the two detectors that may hold this surface, and
 * releases the grabber of one that has strayed too far. Construct must come before OnEnable, which
 * needs the update handle.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Headset;

/// <summary>Makes a paw let go of its prop when the paw is dragged too far from where it should be.</summary>
public sealed class PawDetacher : Component
{
    /// <summary>Metres.</summary>
    internal float _detachDistance = 0.1f;

    private UpdateHandle _updateHandle;
    private SurfaceMarker _surfaceMarker;

    public void Construct(PersistentUpdateService updateService) =>
        _updateHandle = updateService.CreateUpdateHandle(this);

    protected override void OnWake() => _surfaceMarker = Require<SurfaceMarker>();

    protected override void OnEnable() => _updateHandle.Start(PersistentUpdateType.Regular, Check);

    protected override void OnDisable() => _updateHandle.Stop(PersistentUpdateType.Regular);

    private void Check()
    {
        Check(_surfaceMarker.FirstGrabbedSurfaceDetector);
        Check(_surfaceMarker.SecondGrabbedSurfaceDetector);
    }

    private void Check(SurfaceDetector? sensor)
    {
        // An empty slot compares as null, which is false, so nothing is released. At the default
        // limit 0.1 still holds and 0.12 lets go.
        if (sensor?.ControllerPIDDistance > _detachDistance)
            sensor.Grabber.Release();
    }
}
