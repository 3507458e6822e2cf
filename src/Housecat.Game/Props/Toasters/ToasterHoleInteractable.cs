using Housecat.Game.Interaction.Attaching;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Props.Toasters;

/// <summary>One slot of a toaster, which takes any bread from the paw.</summary>
public sealed class ToasterHoleInteractable : ReceptacleInteractable
{
    internal ToasterHole hole;

    public override bool IsCanInteract => HeldBread is not null && !hole.IsHoleBusy;

    public override OutlineRenderer? Outline => null;

    private SurfaceMarker? HeldBread =>
        Held<SurfaceMarker>() is { InteractionObject: InteractionObject.Bread } bread ? bread : null;

    public override bool Interact()
    {
        if (HeldBread is { } bread && !hole.IsHoleBusy)
        {
            DropHeld();
            bread.Transform.Position = hole.Transform.Position;
        }
        return true;
    }

    protected override void OnStart() => Log.Info($"{SceneObject.Name} Enabled");

    protected override void OnDestroy() => Log.Info($"{SceneObject.Name} Disabled");
}
