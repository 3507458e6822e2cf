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

    /// <summary>How far off the dot still tells what the player means, as a multiple of the reach.</summary>
    private const float FarthestLook = 2f;

    /// <summary>Metres. The dot need not be right on what is that far off.</summary>
    private const float DotSize = 0.05f;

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
    internal Collider? body;

    /// <summary>
    /// Null with nothing in paw and mouth: what hangs on the claws, or was just let go, can be taken, though it isn't
    /// solid.
    /// </summary>
    private Collider? _asker;

    private readonly List<RaycastHit> detectedHits = [];
    private readonly List<SurfaceMarker> detectedMarkers = [];
    private readonly List<InteractableObject> detectedInteractables = [];

    /// <summary>To the front of the sphere, or what it touches there would lose to its neighbours.</summary>
    private float FullReach => detectDistance + detectRadius;

    /// <summary>What the dot is on, within reach.</summary>
    private InteractableObject? _ahead;

    /// <summary>The dot is on a loose thing out of reach. Nothing beside it is meant: the cat has to come nearer.</summary>
    private bool _isTooFarOff;

    private Mouth? Mouth => field ??= Scene.Find<Mouth>();

    public InteractableObject? ClosestInteractable =>
        detectedInteractables is [{ IsDestroyed: false } first, ..] ? first : null;

    [Uncalled]
    public SurfaceMarker? ClosestSurfaceMarker => detectedMarkers is [{ IsDestroyed: false } first, ..] ? first : null;

    public bool IsSomethingDetected => detectedHits.Count > 0;

    public IReadOnlyList<RaycastHit> DetectedHits => detectedHits;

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

        _asker = ObjectGrabInteractor.IsInProcess || Mouth is { ObjectInMouth: not null } ? body : null;
        var gaze = camera.Gaze;
        FindHits(gaze);
        ForgetUnreachable(gaze.Origin);
        if (FindPlace(gaze) is { } place)
            detectedInteractables.Add(place);
        foreach (var hit in detectedHits)
        {
            var struck = hit.Transform.SceneObject;
            if (struck.GetInParent<InteractableObject>() is { } interactable)
                detectedInteractables.Add(interactable);
            if (DynamicMarkerOn(struck) is { } marker)
                detectedMarkers.Add(marker);
        }
        PreferUseful(gaze, camera);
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
            _asker
        );

        // What the dot is on comes first, if it is of any use.
        _ahead = null;
        if (
            Physics.Raycast(gaze, out var ahead, FullReach, fullDetectMask, QueryTriggers.Ignore, _asker)
            && ahead.Transform.SceneObject.GetInParent<InteractableObject>() is { } found
        )
        {
            _ahead = found;
            detectedHits.Insert(0, ahead);
        }

        _isTooFarOff = _ahead is null && IsTooFarOff(gaze);
        if (_isTooFarOff)
            detectedHits.Clear();
    }

    private bool IsTooFarOff(Ray gaze) =>
        Physics.SphereCast(
            gaze.Origin,
            DotSize,
            gaze.Direction,
            out var first,
            detectDistance * FarthestLook,
            detectMask,
            QueryTriggers.Ignore,
            _asker
        )
        && first.Distance > detectDistance
        && first.Transform.SceneObject.GetInParent<InteractableObject>() is GrabbableObject { IsCanInteract: true }
        && !IsBlocked(gaze.Origin, first.Point);

    private void ForgetUnreachable(Vector3 eye)
    {
        for (var i = detectedHits.Count - 1; i >= 0; i--)
            if (!IsInReach(eye, detectedHits[i].Point, detectedHits[i].Collider))
                detectedHits.RemoveAt(i);
    }

    private static float Beside(Ray gaze, Vector3 point) =>
        Vector3.ProjectOnPlane(point - gaze.Origin, gaze.Direction).Length();

    private bool IsInReach(Vector3 eye, Vector3 point, Collider part) =>
        !IsBlocked(eye, point) && !IsHidden(eye, point, part);

    /// <param name="slack">Metres before the target at which an obstacle counts as a part of it.</param>
    private bool IsBlocked(Vector3 eye, Vector3 target, float slack = BlockingSlack) =>
        Physics.Linecast(eye, target, out var obstacle, fullDetectMask, QueryTriggers.Ignore, _asker)
        && DynamicMarkerOn(obstacle.Transform.SceneObject) is null
        && obstacle.Distance + slack < Vector3.Distance(eye, target);

    /// <summary>
    /// Whether another loose or moving thing, such as a lid, covers both the point and the top of a loose one.
    /// </summary>
    private bool IsHidden(Vector3 eye, Vector3 point, Collider part)
    {
        return part.GetInParent<GrabbableObject>() is { } loose
            && IsCovered(point)
            && IsCovered(part.Bounds.Centre.WithY(part.Bounds.Max.Y));

        bool IsCovered(Vector3 spot) =>
            Physics.Linecast(eye, spot, out var cover, fullDetectMask, QueryTriggers.Ignore, _asker)
            && cover.Collider.GetInParent<GrabbableObject>() != loose
            && cover.Collider.GetInParent<Rubble>() is null
            && cover.Distance + BlockingSlack < Vector3.Distance(eye, spot);
    }
}
