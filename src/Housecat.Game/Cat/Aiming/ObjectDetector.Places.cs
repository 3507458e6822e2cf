using Housecat.Engine.Maths;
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

        var (best, least) = ((ReceptacleInteractable?)null, float.PositiveInfinity);
        foreach (var place in _places)
        {
            if (place.IsDestroyed || !place.IsActiveAndEnabled)
                continue;

            var way = place.InteractPoint.Position - gaze.Origin;
            if (
                way.Length() <= detectDistance
                && Vector3.Dot(way, gaze.Direction) > 0f
                && Beside(gaze, place.InteractPoint.Position) is var miss
                && miss < MathF.Min(least, place.AimRadius)
                && place.Fits
                && !IsBlocked(gaze.Origin, place.InteractPoint.Position, PlaceDepth)
            )
                (best, least) = (place, miss);
        }

        return best;
    }
}
