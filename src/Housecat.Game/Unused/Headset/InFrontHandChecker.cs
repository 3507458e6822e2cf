/*
 * Marks, in each frame, the recovery of the paws whose detectors overlap one point.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Tells each paw's recovery whether the paw is at a point in front of the cat.</summary>
public sealed class InFrontHandChecker : Behaviour
{
    internal PawAntiStuck[] _paws = [];
    internal Transform _point;
    internal LayerMask _mask;

    private readonly List<Collider> _hits = [];

    protected override void OnFrame()
    {
        // Cleared before the query, so the early return leaves the paws unmarked. A recovery that
        // is missing from _paws but reached through a detector would keep its mark.
        foreach (var paw in _paws)
            paw.IsHandInFront = false;
        if (Physics.OverlapSphere(_point.Position, HandControllerEventDetector.Radius, _hits, _mask) == 0)
            return;

        Log.Info($"IIIIIIIIIIIIIIII{_hits[0].SceneObject.Name}");
        foreach (var hit in _hits)
        {
            if (hit.Get<HandControllerEventDetector>() is not { } detector)
                continue;

            Log.Info("$$$$$$$$$$$$$$$");
            detector.PawAntiStuck.IsHandInFront = true;
        }
    }
}
