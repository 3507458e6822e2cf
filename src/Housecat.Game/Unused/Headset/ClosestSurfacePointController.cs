/*
 * Casts a sphere from the hand towards the tracked input in each physics step, and places the
 * object at the hit or at the input.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Unused.Headset;

/// <summary>Keeps its object on a paw's input pose, or on the first surface between the paw and that.</summary>
public sealed class ClosestSurfacePointController : Behaviour
{
    internal LayerMask layersToCheck;
    /// <summary>
    /// Tested after the cast, on the one hit that it returns. An ignored layer therefore sends the
    /// object to the input, and surfaces behind it are not looked for.
    /// </summary>
    internal LayerMask layersToIgnore;

    /// <summary>Metres kept from the surface.</summary>
    internal float offset;
    internal float raycastRadius;
    internal Transform handTransform;
    internal Transform rawInputTransform;
    internal Grabber grabber;

    protected override void OnPhysicsStep()
    {
        var (hand, input) = (handTransform.Position, rawInputTransform.Position);
        var (direction, distance) = ((input - hand).Normalized, Vector3.Distance(hand, input));
        // A grabbing paw skips the cast and goes straight to the input. The offset is taken back
        // along the cast's direction, not along the surface normal.
        Transform.Position =
            !grabber.IsGrabbing
            && Physics.SphereCast(
                hand,
                raycastRadius,
                direction,
                out var hit,
                distance,
                layersToCheck,
                QueryTriggers.Ignore
            )
            && !layersToIgnore.Contains(hit.Collider.SceneObject.Layer)
                ? hit.Point - direction * offset
                : input;
    }
}
