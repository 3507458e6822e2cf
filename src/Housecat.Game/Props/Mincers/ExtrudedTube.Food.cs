/*
 * Turns a strand that has come to rest into a single food, and back into plain bodies. BecomeFood
 * opens the bodies to the mouth, links their MouthAttach components and puts one Food on a body
 * picked at random. While a link is held, the other bodies hang from it; when it is dropped they
 * return to the tube. CeaseToBeFood is called from Dismantle while chains is still filled.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Mincers;

// A finished strand cooks as one food, and is carried as one in the mouth.
public sealed partial class ExtrudedTube
{
    private readonly List<MouthAttach> mouthAttaches = [];

    private void BecomeFood()
    {
        foreach (var chain in chains)
            (chain.Marker.SurfaceType, chain.Marker.CanBeMouthGrabbed) = (SurfaceType.Dynamic, true);
        mouthAttaches.AddRange(chains.Select(chain => chain.Marker.GetInChildren<MouthAttach>()).OfType<MouthAttach>());
        foreach (var attach in mouthAttaches)
        {
            attach.connectedMouthAttaches = [.. mouthAttaches.Where(other => other != attach)];
            // Half the count, rounded down: of five attaches the one at index 2, and of four also
            // index 2.
            attach._middle = mouthAttaches[mouthAttaches.Count / 2];
            attach.OnObjectMouthSet += OnChainMouthSetted;
            attach.OnObjectMouthDrop += OnChainMouthDroped;
        }

        CenterFood = chains[Random.Range(0, chains.Count)].Marker.SceneObject.Add<Food>();
        // The oldest body has no skin, so a strand of five bodies gives four renderers.
        CenterFood.ApplyRenderers([.. chains.Select(chain => chain.Shape?.renderer).OfType<Renderer>()]);
        var smoke = smokeFxPool.GetFx();
        Fasten(smoke.Transform, CenterFood.Transform);
        CenterFood.ApplyLightSmokeFx(smoke);
    }

    private void CeaseToBeFood()
    {
        // Each is released before any handler is removed, so that a drop event raised here would
        // still reach OnChainMouthDroped.
        foreach (var attach in mouthAttaches)
            attach.ForceMouthRelease();
        foreach (var attach in mouthAttaches)
        {
            (attach.connectedMouthAttaches, attach._middle) = ([], null);
            attach.OnObjectMouthSet -= OnChainMouthSetted;
            attach.OnObjectMouthDrop -= OnChainMouthDroped;
        }
        mouthAttaches.Clear();
        // The smoke goes back only if it still hangs from this food, as its pool may have given it
        // to another.
        if (CenterFood?._lightSmoke is { } smoke && smoke.Transform.Parent == CenterFood.Transform)
            smokeFxPool.BackChainToPoolPosition(smoke);
        CenterFood?.DestroyNow();
        CenterFood = null;
    }

    private void OnChainMouthSetted(MouthAttach attach)
    {
        // Back to the tube first. If B hung from a held A and B is now taken, A could not be put
        // under B while B is still its child.
        foreach (var chain in chains)
            chain.Marker.Transform.SetParent(Transform);
        foreach (var chain in chains.Where(chain => chain.Marker != attach.SurfaceMarker))
            chain.Marker.Transform.SetParent(attach.SurfaceMarker.Transform);
        SetSkinLayer(GameLayers.Overlay);
    }

    private void OnChainMouthDroped(MouthAttach attach)
    {
        SetSkinLayer(extrudeFinishLayer);
        foreach (var chain in chains)
        {
            chain.Marker.Transform.SetParent(Transform);
            chain.Rigidbody.WakeUp();
        }
    }

    private void SetSkinLayer(int layer)
    {
        foreach (var chain in chains)
            chain.Shape?.renderer.SceneObject.Layer = layer;
    }
}
