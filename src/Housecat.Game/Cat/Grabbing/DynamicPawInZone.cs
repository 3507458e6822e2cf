using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Cat.Grabbing;

/// <summary>
/// Inside it, a tagged prop and the paw that holds it are drawn among the scene, so they can go behind things.
/// </summary>
public sealed class DynamicPawInZone : LayerZone
{
    private ObjectInteractor _objectInteractor;

    private SceneObject Paw =>
        _objectInteractor.GetInteractor<ObjectGrabInteractor>()!.RightGrabber.PawRenderer.SceneObject;

    public void Construct(ObjectInteractor objectInteractor) => _objectInteractor = objectInteractor;

    protected override void Cross(DistanceCheckAgent agent, bool isInside)
    {
        if (agent.Get<DynamicZoneAffectedTag>() is null || agent.Get<GrabbableObject>() is not { } prop)
            return;

        prop.IsInDynamicLayerZone = isInside;
        prop.OnGrabbed -= MovePawIn;
        if (isInside)
        {
            prop.ResetHierarchyObjectsLayer();
            prop.OnGrabbed += MovePawIn;
        }

        // One that leaves by itself keeps its layers, or it would lie about drawn over everything and out of reach.
        if (!prop.IsGrabbed)
            return;

        if (!isInside)
            prop.HierarchyObjectsToLayer(layerOutZone);
        Paw.Layer = isInside ? layerInZone : layerOutZone;
    }

    private void MovePawIn(GrabbableObject prop) => Paw.Layer = layerInZone;
}
