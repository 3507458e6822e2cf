using Housecat.Engine.Graphics.Renderers;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Props.Toasters;

/// <summary>One slot of a toaster, which takes anything baked from the paw that is thin enough.</summary>
public sealed class ToasterHoleInteractable : ReceptacleInteractable
{
    /// <summary>Metres: the widest and the thickest that goes in.</summary>
    private static readonly Vector2 Opening = new(0.15f, 0.035f);

    internal ToasterHole hole;

    public override bool IsCanInteract => HeldBread is not null && !hole.IsHoleBusy;

    public override OutlineRenderer? Outline => null;

    private GrabbableObject? HeldBread =>
        Held<SurfaceMarker>() is { InteractionObject: InteractionObject.Bread }
        && GrabInteractor?.RealHeldObject is { } bread
        && GoesIn(bread)
            ? bread
            : null;

    public override bool Interact()
    {
        if (HeldBread is { } bread && !hole.IsHoleBusy)
        {
            DropHeld();
            hole.Take(bread);
        }
        return true;
    }

    /// <summary>Baked things lie flat as they are made, and stand on their edge in the slot.</summary>
    private bool GoesIn(GrabbableObject bread) =>
        bread.Get<MeshRenderer>()?.Mesh?.Bounds.Size is { } size && size.X <= Opening.X && size.Y <= Opening.Y;
}
