using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Props.Toasters;

/// <summary>One slot of a toaster. Its pose is the pose of the slice in it.</summary>
public sealed class ToasterHole : Component
{
    /// <summary>Metres.</summary>
    private const float ProbeRadius = 0.01f;

    /// <summary>Inside the slot, clear of the toaster's own colliders.</summary>
    internal Transform trackInHolePoint;

    public bool IsHoleBusy =>
        Physics.CheckSphere(trackInHolePoint.Position, ProbeRadius, LayerMask.All, QueryTriggers.Ignore);

    public void Take(InteractableObject interactable) =>
        interactable.Transform.SetPose(Transform.Position, Transform.Rotation);
}
