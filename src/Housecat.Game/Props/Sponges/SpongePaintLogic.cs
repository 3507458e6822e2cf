using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Sponges;

/// <summary>Wipes the first paintable thing at its tip, while a paw holds it and for a moment after.</summary>
public sealed class SpongePaintLogic : Behaviour
{
    private const float SecondsAfterRelease = 0.2f;

    internal SimpleWorldspacePainter _painter;
    internal Transform _tip;

    /// <summary>Metres.</summary>
    internal float _radius;
    internal LayerMask _layerMask;

    private readonly Collider[] _colliders = new Collider[4];
    private SurfaceMarker[] _surfaceMarkers = [];
    private Routine? _releaseCheck;
    private bool _isGrabbed;

    protected override void OnWake() => _surfaceMarkers = GetAllInChildren<SurfaceMarker>();

    protected override void OnEnable()
    {
        foreach (var marker in _surfaceMarkers)
        {
            marker.OnSurfaceGrab += OnGrabbed;
            marker.OnSurfaceRelease += OnReleased;
        }
    }

    protected override void OnDisable()
    {
        _isGrabbed = false;
        foreach (var marker in _surfaceMarkers)
        {
            marker.OnSurfaceGrab -= OnGrabbed;
            marker.OnSurfaceRelease -= OnReleased;
        }
    }

    protected override void OnPhysicsStep()
    {
        if (!_isGrabbed)
            return;

        foreach (
            var touched in _colliders.AsSpan(0, Physics.OverlapSphere(_tip.Position, _radius, _colliders, _layerMask))
        )
        {
            if (touched.GetInParent<PaintableContainer>() is not { } container)
                continue;

            _painter.Draw(container, _tip.Position);
            return;
        }
    }

    private void OnGrabbed(SurfaceDetector paw, SurfaceMarker marker)
    {
        _releaseCheck?.Stop();
        _isGrabbed = true;
    }

    private void OnReleased(SurfaceDetector paw, SurfaceMarker marker) =>
        _releaseCheck = After(SecondsAfterRelease, () => _isGrabbed = _surfaceMarkers.Any(part => part.IsGrabbed));
}
