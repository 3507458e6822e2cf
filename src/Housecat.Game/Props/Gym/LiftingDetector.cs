/*
 * Remembers the object's height whenever its marker is grabbed, then on each held frame compares
 * the current height with it and raises ObjectLifted on crossing the threshold.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Gym;

/// <summary>Reports each time a held weight rises above where it was picked up.</summary>
public sealed class LiftingDetector : Behaviour
{
    internal SurfaceMarker _surfaceMarker;

    /// <summary>Metres.</summary>
    [SetByContent]
    internal float _yOffsetThreshold = 0.1f;

    private bool _isLifted;
    private float _yPos;

    public event Action<LiftingDetector>? ObjectLifted;

    protected override void OnEnable() => _surfaceMarker.OnSurfaceGrab += SurfaceGrabbedHandler;

    protected override void OnDisable() => _surfaceMarker.OnSurfaceGrab -= SurfaceGrabbedHandler;

    protected override void OnFrame()
    {
        if (!_surfaceMarker.IsGrabbed)
            return;

        var wasLifted = _isLifted;
        // Just the change from below to at or above is reported. Grabbed at 2 m with a threshold
        // of 0.5, heights of 2.3, 2.5 and 2.8 give one event, at 2.5; sinking under 2.5 while held
        // arms it again.
        _isLifted = Transform.Position.Y >= _yPos + _yOffsetThreshold;
        if (_isLifted && !wasLifted)
            ObjectLifted?.Invoke(this);
    }

    private void SurfaceGrabbedHandler(SurfaceDetector detector, SurfaceMarker marker) => _yPos = Transform.Position.Y;
}
