using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;

namespace Housecat.Game.Cat.Aiming;

// The place of what the paw or the mouth holds. That is meant for nothing else, so its place may be aimed at loosely.
public sealed partial class ObjectDetector
{
    /// <summary>Metres that it may lie inside what it belongs to.</summary>
    private const float PlaceDepth = 0.15f;

    private ReceptacleInteractable[] _places = [];
    private bool _wasHolding;

    private ReceptacleInteractable? FindPlace(Ray gaze)
    {
        var isHolding = ObjectGrabInteractor.IsInProcess || Mouth is { IsObjectInMouth: true };
        if (isHolding && !_wasHolding)
            _places = Scene.FindAll<ReceptacleInteractable>(includeInactive: true);
        _wasHolding = isHolding;
        if (!isHolding)
            return null;

        // What the dot is on comes first, if it is of use now. Only a place in that itself comes before it.
        var ahead = Meets(gaze, detectDistance, out var hit) ? InteractableAt(hit) : null;
        var usable = ahead is { Handler.IsCanInteract: true } ? ahead.Transform : null;
        var (best, least) = ((ReceptacleInteractable?)null, float.PositiveInfinity);
        foreach (var place in _places)
        {
            if (place.IsDestroyed || !place.IsActiveAndEnabled || !(usable is null || place.Transform.IsWithin(usable)))
                continue;

            var way = place.InteractPoint.Position - gaze.Origin;
            var distance = way.Length();
            var miss = Vector3.ProjectOnPlane(way, gaze.Direction).Length();
            if (
                distance <= detectDistance
                && Vector3.Dot(way, gaze.Direction) > 0f
                && miss < MathF.Min(least, place.AimRadius)
                && place.Fits
                && !IsBlocked(new(gaze.Origin, way.Normalized), distance - PlaceDepth)
            )
                (best, least) = (place, miss);
        }

        return best;
    }
}
