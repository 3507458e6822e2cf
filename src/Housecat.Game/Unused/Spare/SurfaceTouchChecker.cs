/*
 * Each physics step gathers the colliders in the sphere, reduces them to distinct markers and
 * compares these with the ones touched earlier. Leavers get RaiseDeTouch before newcomers get
 * RaiseTouch. Disabling empties the sphere first, so that the markers still touched are let go as
 * well.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Spare;

/// <summary>A sphere that touches, in a paw's name, each marker that comes into it, until that leaves again.</summary>
public sealed class SurfaceTouchChecker : Behaviour
{
    internal LayerMask checkMask;

    /// <summary>Metres.</summary>
    internal float checkRadius = 0.1f;

    internal SurfaceDetector _detector;

    private readonly List<Collider> _colliders = [];
    private readonly List<SurfaceMarker> _inside = [];
    /// <summary>
    /// Markers that have had RaiseTouch but not yet RaiseDeTouch.
    /// </summary>
    private readonly List<SurfaceMarker> _touched = [];

    public IReadOnlyList<Collider> Colliders => _colliders;

    public bool IsColliding => _colliders.Count > 0;

    protected override void OnPhysicsStep()
    {
        Physics.OverlapSphere(Transform.Position, checkRadius, _colliders, checkMask);
        SurfaceMarkers.CollectDistinct(_colliders, _inside);
        LetGoOfLeavers();
        for (var i = 0; i < _inside.Count; i++)
        {
            if (_touched.Contains(_inside[i]))
                continue;
            _touched.Add(_inside[i]);
            _inside[i].RaiseTouch(_detector);
        }
    }

    protected override void OnDisable()
    {
        _colliders.Clear();
        _inside.Clear();
        LetGoOfLeavers();
    }

    private void LetGoOfLeavers()
    {
        for (var i = _touched.Count - 1; i >= 0; i--)
        {
            // RaiseDeTouch can run code that disables this object and so empties the list during
            // the loop, hence the second check of the index.
            if (i >= _touched.Count || _inside.Contains(_touched[i]))
                continue;
            var leaver = _touched[i];
            // Removed before the call, so that a nested pass does not let the same marker go
            // twice.
            _touched.RemoveAt(i);
            leaver.RaiseDeTouch(_detector);
        }
    }
}
