/*
 * Remembers the surface marker that either of the cat's paws last changed to, and activates while
 * the dog's vision reports it in view or near. Each frame Follow updates that memory from both
 * paws, then UpdateClaws either drops a marker that isn't a loose thing or tests it against
 * ActorVision. Resetting the sensor clears the memory.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.Dog.Senses;

/// <summary>The dog can see the loose thing that the cat last had a paw on.</summary>
public sealed class DogItemDetectionSensor : BaseSensorWithTimeout
{
    // Metres.
    [SetByContent]
    internal float _itemDetectionDistance = 5f;
    internal float _itemDetectionRadius = 0.35f;

    private Locomotion _catLocomotion;
    private ActorVision _vision;
    private ActorRagdoll _ragdoll;
    private SurfaceMarker? _leftSurfaceMarker;
    private SurfaceMarker? _rightSurfaceMarker;

    public SurfaceMarker? LastSurfaceMarker { get; private set; }

    [Uncalled]
    public Transform? LastTransform => LastSurfaceMarker?.Transform;

    public void Construct(Locomotion catLocomotion, ActorVision vision, ActorRagdoll ragdoll) =>
        (_catLocomotion, _vision, _ragdoll) = (catLocomotion, vision, ragdoll);

    protected override void OnFrame() => UpdateClaws();

    protected override void OnResetSensor() => Forget();

    private void UpdateClaws()
    {
        Follow(_catLocomotion.Rig.LeftSurfaceDetector, ref _leftSurfaceMarker);
        // Runs second, so the right paw wins when both touch something new in the same frame.
        Follow(_catLocomotion.Rig.RightSurfaceDetector, ref _rightSurfaceMarker);
        if (LastSurfaceMarker is not { } item)
            return;
        if (!IsLooseThing(item))
            Forget();
        else if (
            _vision.IsInFovOrNear(
                item.Transform.Position,
                _itemDetectionRadius,
                _itemDetectionDistance,
                useRaycast: true
            )
        )
            ActivateSensor();
    }

    private void Follow(SurfaceDetector paw, ref SurfaceMarker? remembered)
    {
        // Only a change of marker counts, so a paw resting on one thing can't keep taking
        // LastSurfaceMarker back from the other paw. Letting go leaves the memory as it is.
        if (paw.HeldOrDetectedMarker is { } touched && touched != remembered)
            LastSurfaceMarker = remembered = touched;
    }

    /// <summary>
    /// Ownership is compared by root, which rules out parts of the dog and of the cat. The pattern
    /// comes first, so that Transform isn't read on a destroyed marker.
    /// </summary>
    private bool IsLooseThing(SurfaceMarker item) =>
        item is { SurfaceType: SurfaceType.Dynamic, IsDestroyed: false }
        && item.Transform.Root != _ragdoll.Rig.Head.Root
        && item.Transform.Root != _catLocomotion.Transform.Root;

    private void Forget() => LastSurfaceMarker = _leftSurfaceMarker = _rightSurfaceMarker = null;
}
