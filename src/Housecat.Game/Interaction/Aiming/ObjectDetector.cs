using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Attaching;
using Housecat.Game.Interaction.Grabbing;
using Housecat.Game.Interaction.Surfaces;

namespace Housecat.Game.Interaction.Aiming;

/// <summary>Looks from the centre of the screen each frame and keeps what lies in reach. Its lists last one frame.</summary>
[ExecutionOrder(-10)]
public sealed class ObjectDetector : Behaviour
{
    /// <summary>Metres. A fixed thing that is itself the target must not block itself by a rounding error.</summary>
    private const float BlockingSlack = 0.001f;

    /// <summary>How far beside the centre of the view a thing may be, in metres.</summary>
    internal float detectRadius = 0.03f;

    /// <summary>The reach, in metres.</summary>
    internal float detectDistance = 0.03f;

    /// <summary>What can be found. With walls in it, the things behind them are found too.</summary>
    internal LayerMask detectMask;

    /// <summary>What can stand in the way.</summary>
    internal LayerMask fullDetectMask;

    /// <summary>What it carries is never its target.</summary>
    internal Collider? body;

    private readonly List<RaycastHit> detectedHits = [];
    private readonly List<SurfaceMarker> detectedMarkers = [];
    private readonly List<InteractableObject> detectedInteractables = [];

    public InteractableObject? ClosestInteractable =>
        detectedInteractables is [{ IsDestroyed: false } first, ..] ? first : null;

    public SurfaceMarker? ClosestSurfaceMarker => detectedMarkers is [{ IsDestroyed: false } first, ..] ? first : null;

    public bool IsSomethingDetected => detectedHits.Count > 0;

    public IReadOnlyList<RaycastHit> DetectedHits => detectedHits;

    public void ClearDetects()
    {
        detectedHits.Clear();
        detectedMarkers.Clear();
        detectedInteractables.Clear();
    }

    protected override void OnFrame()
    {
        ClearDetects();
        if (Graphics.MainCamera is not { } camera)
            return;

        var gaze = camera.Gaze;
        FindHits(gaze);
        if (IsSomethingDetected && IsBlocked(gaze, camera.Transform.Position, detectedHits[0].Point))
            detectedHits.Clear();

        foreach (var hit in detectedHits)
        {
            var struck = hit.Transform.SceneObject;
            if (struck.GetInParent<InteractableObject>() is { } interactable)
                detectedInteractables.Add(interactable);
            if (DynamicMarkerOn(struck) is { } marker)
                detectedMarkers.Add(marker);
        }
    }

    private static SurfaceMarker? DynamicMarkerOn(SceneObject thing) =>
        thing.Get<SurfaceMarker>() is { SurfaceType: SurfaceType.Dynamic } marker ? marker : null;

    private void FindHits(Ray gaze)
    {
        Physics.SphereCastAll(
            gaze.Origin,
            detectRadius,
            gaze.Direction,
            detectedHits,
            detectDistance,
            detectMask,
            QueryTriggers.Ignore,
            body
        );

        // Of several things in reach, the one dead ahead wins.
        if (
            detectedHits.Count > 1
            && Physics.Raycast(gaze, out var ahead, detectDistance, detectMask, QueryTriggers.Ignore, body)
        )
            detectedHits[0] = ahead;
    }

    private bool IsBlocked(Ray gaze, Vector3 eye, Vector3 target) =>
        Physics.Raycast(gaze, out var obstacle, detectDistance, fullDetectMask, QueryTriggers.Ignore, body)
        && DynamicMarkerOn(obstacle.Transform.SceneObject) is null
        && Vector3.Distance(eye, obstacle.Point) + BlockingSlack < Vector3.Distance(eye, target);
}
