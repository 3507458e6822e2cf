using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Interaction.Aiming;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Cat.Aiming;

// Loose things and controls beside the dot, loose things before the paws, and what the cat stands on: the player means
// them if the dot is on nothing of use.
public sealed partial class ObjectDetector
{
    // How far beside the centre of the view one may lie: about 15 degrees, and metres.
    private const float WidestSlope = 0.27f;
    private const float FurthestBeside = 0.17f;

    /// <summary>
    /// The slope before a machine with a close-up, which can be opened by many other spots: 7 degrees.
    /// </summary>
    private const float SlopeBeforeCloseUp = 0.12f;

    /// <summary>
    /// How far the paws reach to either side, as a share of the screen. What is seen below the dot and between these
    /// lies before them.
    /// </summary>
    private const float PawsWidth = 0.25f;

    /// <summary>Added to the miss of what lies before the paws, so that anything around the dot comes first.</summary>
    private const float BelowAim = 10f;

    /// <summary>Metres from the eyes, for <see cref="InteractableObject.IsMeantFromOnTop"/>.</summary>
    private const float Underfoot = 0.6f;

    /// <summary>Level metres from the eyes to what they are over. What is only beside the cat has to be seen.</summary>
    private const float Stance = 0.1f;

    /// <summary>One step further, for a cat that sees it.</summary>
    private const float StepAway = 1.1f;

    /// <summary>Metres of a basket's rim that may hide what lies in it.</summary>
    private const float Rim = 0.5f;

    /// <summary>
    /// How much further beside the aim the thing that is lit already may be: breathing must not pass the light, and E,
    /// on to another.
    /// </summary>
    private const float Hold = 1.25f;

    private readonly List<Collider> _around = [];
    private InteractableObject? _meant;

    /// <summary>
    /// The target lies at the cat's feet, or is a control beside the dot: the player may be looking past it.
    /// </summary>
    public bool IsBelowAim { get; private set; }

    /// <summary>
    /// Where a swipe at the target lands. Null for what isn't aimed at, such as what the cat stands on.
    /// </summary>
    public Vector3? TargetPoint { get; private set; }

    /// <summary>
    /// What can't be used now, and a machine behind it, don't keep the paw from a loose thing beside the dot. A paw that
    /// holds something takes nothing else, but the cat can still lie down with it.
    /// </summary>
    private void PreferUseful(Ray gaze, Camera camera)
    {
        (IsBelowAim, TargetPoint) = (false, PointOfFirst());
        _meant = FindMeant(gaze, camera);
        if (_meant is not null)
            detectedInteractables.Insert(0, _meant);
    }

    private InteractableObject? FindMeant(Ray gaze, Camera camera)
    {
        var (slope, isHolding) = (SlopeAllowed(), ObjectGrabInteractor.IsInProcess);
        if (slope == 0f)
            return null;

        var beside = isHolding || _isTooFarOff ? null : FindBeside(gaze, slope, camera);
        return beside ?? FindUnderfoot(gaze.Origin);
    }

    private Vector3? PointOfFirst()
    {
        if (detectedInteractables is [var first, ..])
            foreach (var hit in detectedHits)
                if (hit.Collider.GetInParent<InteractableObject>() == first)
                    return hit.Point;
        return null;
    }

    /// <summary>0 where what the dot is on is of use, or takes what the cat holds.</summary>
    private float SlopeAllowed() =>
        detectedInteractables is [ReceptacleInteractable { Fits: true }, ..] ? 0f
        : _ahead is not { Handler.IsCanInteract: true } ? WidestSlope
        : _ahead.Handler is IUniqueInteractable ? SlopeBeforeCloseUp
        : 0f;

    /// <summary>
    /// What is nearest to the centre of the view or, if there is nothing around that, before the paws.
    /// </summary>
    private InteractableObject? FindBeside(Ray gaze, float slope, Camera camera)
    {
        var half = detectDistance / 2f;
        Physics.OverlapSphere(gaze.GetPoint(half), half, _around, detectMask, QueryTriggers.Ignore, _asker);
        var (best, least, spot) = ((InteractableObject?)null, float.PositiveInfinity, TargetPoint);

        // Whoever presses a dead button doesn't mean the live one next to it.
        var takesControls = slope > SlopeBeforeCloseUp && _ahead is not { IsControl: true };
        foreach (var collider in _around)
        {
            if (collider.GetInParent<InteractableObject>() is not { Handler.IsCanInteract: true } found)
                continue;

            var isLoose = found is GrabbableObject;
            if (!isLoose && !(takesControls && IsControl(found)))
                continue;

            var point = collider.ClosestPoint(Along(gaze, collider.ClosestPoint(Along(gaze, collider.Bounds.Centre))));
            var miss = Miss(point, isLoose, found == _meant ? Hold : 1f);
            if (miss < least && PointInReach(gaze.Origin, point, collider, isLoose) is { } inReach)
                (best, least, spot) = (found, miss, inReach);
        }

        IsBelowAim = best is not null && (best is not GrabbableObject || least >= BelowAim);
        TargetPoint = spot;
        return best;

        float Miss(Vector3 point, bool isLoose, float hold)
        {
            var (ahead, beside) = (Vector3.Dot(point - gaze.Origin, gaze.Direction), Beside(gaze, point) / hold);
            return ahead <= 0f ? float.PositiveInfinity
                : beside < FurthestBeside && beside / ahead < slope ? beside / ahead
                : isLoose && slope > SlopeBeforeCloseUp && IsBeforePaws(point, camera) ? BelowAim + beside / ahead
                : float.PositiveInfinity;
        }
    }

    /// <summary>From below, the board of a shelf hides the foot of what stands on it, but not its middle.</summary>
    private Vector3? PointInReach(Vector3 eye, Vector3 point, Collider part, bool isLoose) =>
        IsInReach(eye, point, part) ? point
        : isLoose && IsInReach(eye, part.Bounds.Centre, part) ? part.Bounds.Centre
        : null;

    private InteractableObject? FindUnderfoot(Vector3 eye)
    {
        Physics.OverlapSphere(eye, StepAway, _around, detectMask, QueryTriggers.Ignore, _asker);
        foreach (var collider in _around)
            if (
                collider.GetInParent<InteractableObject>() is { IsMeantFromOnTop: true, IsCanInteract: true } found
                && (IsBelow(collider.ClosestPoint(eye)) || IsSeen(collider.Bounds.Centre))
            )
            {
                (IsBelowAim, TargetPoint) = (true, null);
                return found;
            }

        return null;

        bool IsBelow(Vector3 point) => Vector3.Distance(eye, point) < Underfoot && Ground.Distance(eye, point) < Stance;

        bool IsSeen(Vector3 point) => Utilities.IsVisibleInCamera(point) && !IsBlocked(eye, point, Rim);
    }

    /// <summary>A remote is rather taken than pressed.</summary>
    private static bool IsControl(InteractableObject found) =>
        found.IsControl && found.GetInParent<GrabbableObject>() is null;

    /// <summary>Whether the player sees it below the dot, where the paws would reach it.</summary>
    private static bool IsBeforePaws(Vector3 point, Camera camera) =>
        camera.WorldToViewportPoint(point) is { X: > 0.5f - PawsWidth and < 0.5f + PawsWidth, Y: > 0f and < 0.5f };

    /// <summary>The nearest point of the gaze.</summary>
    private static Vector3 Along(Ray gaze, Vector3 point) =>
        gaze.GetPoint(MathF.Max(0f, Vector3.Dot(point - gaze.Origin, gaze.Direction)));
}
