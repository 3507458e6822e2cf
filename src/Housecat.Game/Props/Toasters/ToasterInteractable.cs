/*
 * Accepts only slices whose surface marker is in a fixed list, and puts the held one into the
 * first slot whose probe finds nothing. The slots are collected once at start.
 */
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Toasters;

/// <summary>Takes a slice of its own bread from the paw into its first free slot.</summary>
public sealed class ToasterInteractable : ReceptacleInteractable
{
    internal SurfaceMarker[] breadSurfaces = [];

    private ToasterHole[] _toasterHoles = [];

    public override bool IsCanInteract => HeldBread is not null && FreeHole is not null;

    private GrabbableObject? HeldBread =>
        Held<SurfaceMarker>() is { } marker && Array.IndexOf(breadSurfaces, marker) >= 0
            ? GrabInteractor?.RealHeldObject
            : null;

    private ToasterHole? FreeHole => Array.Find(_toasterHoles, static hole => !hole.IsHoleBusy);

    public override bool Interact()
    {
        if (HeldBread is { } bread && FreeHole is { } hole)
        {
            // Bread and slot were both captured above, because HeldBread reads the paw, which this
            // empties.
            DropHeld();
            hole.Take(bread);
            Outline?.Deactivate();
        }
        // True even when nothing was put in.
        return true;
    }

    protected override void OnStart() => _toasterHoles = GetAllInChildren<ToasterHole>();
}
