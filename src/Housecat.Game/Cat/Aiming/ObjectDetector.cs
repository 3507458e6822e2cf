using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Aiming;

/// <summary>
/// Looks from the centre of the screen each frame and keeps what lies in reach. Its lists last one frame.
/// </summary>
[ExecutionOrder(-10)]
public sealed partial class ObjectDetector : Behaviour
{
    /// <summary>Metres. A fixed thing that is itself the target must not block itself by a rounding error.</summary>
    private const float BlockingSlack = 0.001f;

    /// <summary>How far beside the centre of the view a thing may be, in metres.</summary>
    [SetByContent]
    internal float detectRadius = 0.03f;

    /// <summary>The reach, in metres.</summary>
    [SetByContent]
    internal float detectDistance = 0.03f;

    /// <summary>What can be found. With walls in it, the things behind them are found too.</summary>
    internal LayerMask detectMask;

    /// <summary>What can stand in the way.</summary>
    internal LayerMask fullDetectMask;

    /// <summary>What it carries is never its target.</summary>
    internal Collider? _body;

    /// <summary>
    /// Null with nothing in paw and mouth: what hangs on the claws, or was just let go, can be taken, though it isn't
    /// solid.
    /// </summary>
    private Collider? _asker;

    private readonly List<RaycastHit> detectedHits = [];
    private readonly List<SurfaceMarker> detectedMarkers = [];
    private readonly List<InteractableObject> detectedInteractables = [];

    private Mouth? Mouth => field ??= Scene.Find<Mouth>();

    public InteractableObject? ClosestInteractable =>
        detectedInteractables is [{ IsDestroyed: false } first, ..] ? first : null;

    [Uncalled]
    public SurfaceMarker? ClosestSurfaceMarker => detectedMarkers is [{ IsDestroyed: false } first, ..] ? first : null;

    [Uncalled]
    public bool IsSomethingDetected => detectedHits.Count > 0;

    public IReadOnlyList<RaycastHit> DetectedHits => detectedHits;

    /// <summary>Where the closest interactable was hit. Null for a place, which nothing hits.</summary>
    public Vector3? TargetPoint { get; private set; }

    public void ClearDetects()
    {
        detectedHits.Clear();
        detectedMarkers.Clear();
        detectedInteractables.Clear();
        TargetPoint = null;
    }

    protected override void OnFrame()
    {
        ClearDetects();
        if (Graphics.MainCamera is not { } camera)
            return;

        _asker = ObjectGrabInteractor.IsInProcess || Mouth is { ObjectInMouth: not null } ? _body : null;
        var gaze = camera.Gaze;
        FindHits(gaze);
        if (FindPlace(gaze) is { } place)
            detectedInteractables.Add(place);
        foreach (var hit in detectedHits)
        {
            if (IsHidden(hit, gaze.Origin))
                continue;
            if (InteractableAt(hit) is { } interactable)
            {
                TargetPoint = detectedInteractables.Count == 0 ? hit.Point : TargetPoint;
                detectedInteractables.Add(interactable);
            }
            if (DynamicMarkerOn(hit) is { } marker)
                detectedMarkers.Add(marker);
        }
    }

    private static SurfaceMarker? DynamicMarkerOn(RaycastHit hit) =>
        hit.Transform.SceneObject.Get<SurfaceMarker>() is { SurfaceType: SurfaceType.Dynamic } marker ? marker : null;

    private static InteractableObject? InteractableAt(RaycastHit hit) =>
        hit.Transform.SceneObject.GetInParent<InteractableObject>();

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
            _asker
        );

        // What the dot is on comes first, also if it is just out of reach while the sphere touches what is beside it.
        if (
            detectedHits.Count > 1
                && Physics.Raycast(gaze, out var ahead, detectDistance, detectMask, QueryTriggers.Ignore, _asker)
            || detectedHits.Count > 0
                && Meets(gaze, Vector3.Distance(gaze.Origin, detectedHits[0].Point) + 2f * detectRadius, out ahead)
                && InteractableAt(ahead) is not null
        )
            detectedHits[0] = ahead;
        if (detectedHits is [var first, ..] && IsBlocked(gaze, Vector3.Distance(gaze.Origin, first.Point)))
            detectedHits.Clear();
    }

    /// <summary>Whether it lies behind some other thing, be that of use or not.</summary>
    private bool IsHidden(RaycastHit hit, Vector3 eye)
    {
        var way = hit.Point - eye;
        return Meets(new(eye, way.Normalized), way.Length() - BlockingSlack, out var front)
            && front.Transform != hit.Transform
            && InteractableAt(front)?.Handler != InteractableAt(hit)?.Handler;
    }

    /// <summary>Whether something that stands firm is in the way. Loose things never are.</summary>
    private bool IsBlocked(Ray way, float distance) =>
        Meets(way, distance - BlockingSlack, out var obstacle) && DynamicMarkerOn(obstacle) is null;

    private bool Meets(Ray way, float distance, out RaycastHit first) =>
        Physics.Raycast(way, out first, distance, fullDetectMask, QueryTriggers.Ignore, _asker);
}
