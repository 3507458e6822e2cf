using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Interaction.Attaching;
using Housecat.Game.Interaction.CloseUps;
using Housecat.Game.Interaction.Grabbing;
using Housecat.Game.Interaction.Surfaces;

namespace Housecat.Game.Interaction.Aiming;

/// <summary>Looks from the centre of the screen each frame and keeps what lies in reach. Its lists last one frame.</summary>
[ExecutionOrder(-10)]
public sealed class ObjectDetector : Behaviour
{
    /// <summary>Metres. A fixed thing that is itself the target must not block itself by a rounding error.</summary>
    private const float BlockingSlack = 0.001f;

    /// <summary>Metres beside the centre of the view for each metre of distance.</summary>
    private const float FarPenalty = 0.15f;

    /// <summary>Metres by which the aim may miss the place of a held part.</summary>
    private const float PlaceRadius = 0.2f;

    /// <summary>Metres that a place may lie inside what it belongs to.</summary>
    private const float PlaceDepth = 0.15f;

    // How far beside the centre of the view a loose thing may lie if nothing nearer to it is of use: about 15 degrees, and metres.
    private const float WidestSlope = 0.27f;
    private const float FurthestBeside = 0.17f;

    /// <summary>How far the paws reach to either side, as a share of the screen. What is seen below the dot and between these lies before them.</summary>
    private const float PawsWidth = 0.25f;

    /// <summary>Added to the miss of such a thing, so that any around the dot comes first.</summary>
    private const float BelowAim = 10f;

    /// <summary>The slope for a loose thing before a machine with a close-up, which can be opened by many other spots: 7 degrees.</summary>
    private const float SlopeBeforeCloseUp = 0.12f;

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

    /// <summary>
    /// Null with nothing in paw and mouth: what hangs on the claws, or was just let go, can be taken, though it isn't solid.
    /// </summary>
    private Collider? _asker;

    private ReceptacleInteractable[] _places = [];
    private bool _wasHolding;

    private readonly List<RaycastHit> detectedHits = [];
    private readonly List<SurfaceMarker> detectedMarkers = [];
    private readonly List<InteractableObject> detectedInteractables = [];
    private readonly List<Collider> _around = [];

    private Mouth? Mouth => field ??= Scene.Find<Mouth>();

    public InteractableObject? ClosestInteractable =>
        detectedInteractables is [{ IsDestroyed: false } first, ..] ? first : null;

    public SurfaceMarker? ClosestSurfaceMarker => detectedMarkers is [{ IsDestroyed: false } first, ..] ? first : null;

    public bool IsSomethingDetected => detectedHits.Count > 0;

    public IReadOnlyList<RaycastHit> DetectedHits => detectedHits;

    /// <summary>The target lies at the cat's feet, and the player may be looking past it.</summary>
    public bool IsBelowAim { get; private set; }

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

        _asker = ObjectGrabInteractor.IsInProcess || Mouth is { ObjectInMouth: not null } ? body : null;
        var gaze = camera.Gaze;
        IsBelowAim = false;
        FindHits(gaze);
        for (var i = detectedHits.Count - 1; i >= 0; i--)
            if (
                IsBlocked(gaze.Origin, detectedHits[i].Point)
                || IsHidden(gaze.Origin, detectedHits[i].Point, detectedHits[i].Collider)
            )
                detectedHits.RemoveAt(i);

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

    /// <summary>What can't be used now, and a machine behind it, don't keep the paw from a loose thing beside the dot.</summary>
    private void PreferUseful(Ray gaze, Camera camera)
    {
        if (
            !ObjectGrabInteractor.IsInProcess
            && SlopeAllowed() is > 0f and var slope
            && FindBeside(gaze, slope, camera) is { } loose
        )
            detectedInteractables.Insert(0, loose);
    }

    private float SlopeAllowed()
    {
        if (detectedInteractables is not [var first, ..])
            return WidestSlope;

        return !first.Handler.IsCanInteract ? WidestSlope
            : first.Handler is IUniqueInteractable ? SlopeBeforeCloseUp
            : 0f;
    }

    /// <summary>The loose thing that is nearest to the centre of the view or, if there is none around that, before the paws.</summary>
    private GrabbableObject? FindBeside(Ray gaze, float slope, Camera camera)
    {
        var half = detectDistance / 2f;
        Physics.OverlapSphere(gaze.GetPoint(half), half, _around, detectMask, QueryTriggers.Ignore, _asker);
        var (best, least) = ((GrabbableObject?)null, float.PositiveInfinity);
        foreach (var collider in _around)
        {
            if (collider.GetInParent<InteractableObject>() is not GrabbableObject loose || !loose.Handler.IsCanInteract)
                continue;

            var point = collider.ClosestPoint(Along(gaze, collider.ClosestPoint(Along(gaze, collider.Bounds.Centre))));
            var miss = Miss(point);
            if (miss < least && !IsBlocked(gaze.Origin, point) && !IsHidden(gaze.Origin, point, collider))
                (best, least) = (loose, miss);
        }

        IsBelowAim = best is not null && least >= BelowAim;
        return best;

        float Miss(Vector3 point)
        {
            var (ahead, beside) = (Vector3.Dot(point - gaze.Origin, gaze.Direction), Beside(gaze, point));
            return ahead <= 0f ? float.PositiveInfinity
                : beside < FurthestBeside && beside / ahead < slope ? beside / ahead
                : slope == WidestSlope && IsBeforePaws(point, camera) ? BelowAim + beside / ahead
                : float.PositiveInfinity;
        }
    }

    /// <summary>Whether the player sees it below the dot, where the paws would reach it.</summary>
    private static bool IsBeforePaws(Vector3 point, Camera camera) =>
        camera.WorldToViewportPoint(point) is { X: > 0.5f - PawsWidth and < 0.5f + PawsWidth, Y: > 0f and < 0.5f };

    /// <summary>The nearest point of the gaze.</summary>
    private static Vector3 Along(Ray gaze, Vector3 point) =>
        gaze.GetPoint(MathF.Max(0f, Vector3.Dot(point - gaze.Origin, gaze.Direction)));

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

        SortByMiss(gaze);

        // The one dead ahead wins, if it is of any use.
        if (
            Physics.Raycast(gaze, out var ahead, detectDistance, detectMask, QueryTriggers.Ignore, _asker)
            && ahead.Transform.SceneObject.GetInParent<InteractableObject>() is not null
        )
            detectedHits.Insert(0, ahead);
    }

    /// <summary>Puts first what is nearest to the centre of the view, and of those the nearest to the eyes.</summary>
    private void SortByMiss(Ray gaze)
    {
        for (var i = 1; i < detectedHits.Count; i++)
        for (var j = i; j > 0 && Miss(detectedHits[j]) < Miss(detectedHits[j - 1]); j--)
            (detectedHits[j], detectedHits[j - 1]) = (detectedHits[j - 1], detectedHits[j]);

        float Miss(in RaycastHit hit) => Beside(gaze, hit.Point) + hit.Distance * FarPenalty;
    }

    private static float Beside(Ray gaze, Vector3 point) =>
        Vector3.ProjectOnPlane(point - gaze.Origin, gaze.Direction).Length();

    /// <summary>Where what the paw or the mouth holds belongs. It is meant for nothing else, so this may be aimed at loosely.</summary>
    private ReceptacleInteractable? FindPlace(Ray gaze)
    {
        var isHolding = ObjectGrabInteractor.IsInProcess || Mouth is { IsObjectInMouth: true };
        if (isHolding && !_wasHolding)
            _places = Scene.FindAll<ReceptacleInteractable>(includeInactive: true);
        _wasHolding = isHolding;
        if (!isHolding)
            return null;

        var (best, least) = ((ReceptacleInteractable?)null, PlaceRadius);
        foreach (var place in _places)
        {
            if (place.IsDestroyed || !place.IsActiveAndEnabled)
                continue;

            var way = place.InteractPoint.Position - gaze.Origin;
            if (
                way.Length() <= detectDistance
                && Vector3.Dot(way, gaze.Direction) > 0f
                && Beside(gaze, place.InteractPoint.Position) is var miss
                && miss < least
                && place.Fits
                && !IsBlocked(gaze.Origin, place.InteractPoint.Position, PlaceDepth)
            )
                (best, least) = (place, miss);
        }

        return best;
    }

    /// <param name="slack">Metres before the target at which an obstacle counts as a part of it.</param>
    private bool IsBlocked(Vector3 eye, Vector3 target, float slack = BlockingSlack) =>
        Physics.Linecast(eye, target, out var obstacle, fullDetectMask, QueryTriggers.Ignore, _asker)
        && DynamicMarkerOn(obstacle.Transform.SceneObject) is null
        && obstacle.Distance + slack < Vector3.Distance(eye, target);

    /// <summary>Whether another loose or moving thing, such as a lid, covers both the point and the top of a loose one.</summary>
    private bool IsHidden(Vector3 eye, Vector3 point, Collider part)
    {
        return part.GetInParent<GrabbableObject>() is { } loose
            && IsCovered(point)
            && IsCovered(part.Bounds.Centre.WithY(part.Bounds.Max.Y));

        bool IsCovered(Vector3 spot) =>
            Physics.Linecast(eye, spot, out var cover, fullDetectMask, QueryTriggers.Ignore, _asker)
            && cover.Collider.GetInParent<GrabbableObject>() != loose
            && cover.Distance + BlockingSlack < Vector3.Distance(eye, spot);
    }
}
