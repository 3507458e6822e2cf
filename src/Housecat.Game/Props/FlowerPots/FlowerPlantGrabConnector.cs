/*
 * Follows the plant's attach and detach events for as long as it is enabled. Join hangs the plant
 * under the pot, freezes it, drops the pot's joint and links grabbing and outline to the pot's;
 * Leave undoes the parenting, freezing and links. The pot makes its joint before it raises the
 * attach event, so Join finds it there to remove.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.FlowerPots;

/// <summary>Makes a seated flower a part of its pot, so that the cat lights up and carries the two as one.</summary>
public sealed class FlowerPlantGrabConnector : Component
{
    private Plant _plant;
    private GrabbableObject _grabbable;

    protected override void OnWake() => (_plant, _grabbable) = (Require<Plant>(), Require<GrabbableObject>());

    protected override void OnEnable()
    {
        _plant.OnPlantAttached += Join;
        _plant.OnPlantDeAttached += Leave;
    }

    protected override void OnDisable()
    {
        _plant.OnPlantAttached -= Join;
        _plant.OnPlantDeAttached -= Leave;
    }

    private void Join(Plant plant, FlowerPot pot)
    {
        // Comes before the tweens, whose targets are in the pot's local space.
        Transform.SetParent(pot.Transform);
        SetFrozen(true);
        pot.HoldRigidly();

        // The pot's joint cannot draw a frozen plant into place.
        Transform.TweenLocalPosition(pot._plantAttachPoint.LocalPosition, FlowerPot.SeatingSeconds);
        Transform.TweenLocalRotation(Quaternion.Identity, FlowerPot.SeatingSeconds);
        _grabbable.SetupRealGrabbableObject(pot.Get<GrabbableObject>());
        if (_grabbable.Outline is { } outline)
            pot.Get<InteractableOutlineConnection>()?.AddConnectedOutline(outline);
    }

    private void Leave(Plant plant, FlowerPot pot)
    {
        // Without a parent, a tween still running would take its local target for a world position
        // and drag the plant there.
        Transform.KillTweens();
        Transform.SetParent(null);
        SetFrozen(false);
        _grabbable.SetupRealGrabbableObject(null);
        if (_grabbable.Outline is { } outline)
            pot.Get<InteractableOutlineConnection>()?.RemoveConnectedOutline(outline);
    }

    private void SetFrozen(bool isFrozen)
    {
        var marker = _plant.SurfaceMarker;
        marker.SurfaceType = isFrozen ? SurfaceType.Static : SurfaceType.Dynamic;
        foreach (var body in marker.SurfaceRigidbodies)
            body.IsKinematic = isFrozen;
        // Links are switched only on a plant that has no rigid bodies.
        foreach (var link in marker.SurfaceRigidbodies.Length == 0 ? marker.SurfaceArticulationbodies : [])
            link.Enabled = !isFrozen;
    }
}
