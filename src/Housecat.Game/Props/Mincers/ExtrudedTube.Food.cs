using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Mincers;

// A finished strand cooks as one food, and is carried as one in the mouth.
public sealed partial class ExtrudedTube
{
    /// <summary>Degrees by which each link hangs lower than the one before it, away from the mouth.</summary>
    private const float Sag = 12f;
    private const float SteepestSag = 75f;

    /// <summary>How quickly they get there, each second.</summary>
    private const float Settling = 12f;

    private readonly List<MouthAttach> mouthAttaches = [];

    /// <summary>Which of the chain the mouth has, or -1.</summary>
    private int _bitten = -1;

    private void BecomeFood()
    {
        foreach (var chain in chains)
            (chain.Marker.SurfaceType, chain.Marker.CanBeMouthGrabbed) = (SurfaceType.Dynamic, true);
        mouthAttaches.AddRange(chains.Select(chain => chain.Marker.GetInChildren<MouthAttach>()).OfType<MouthAttach>());
        foreach (var attach in mouthAttaches)
        {
            attach.connectedMouthAttaches = [.. mouthAttaches.Where(other => other != attach)];
            attach._middle = mouthAttaches[mouthAttaches.Count / 2];
            attach.OnObjectMouthSet += OnChainMouthSetted;
            attach.OnObjectMouthDrop += OnChainMouthDroped;
        }

        CenterFood = chains[Random.Range(0, chains.Count)].Marker.SceneObject.Add<Food>();
        CenterFood.ApplyRenderers([.. chains.Select(chain => chain.Shape?.renderer).OfType<Renderer>()]);
        var smoke = smokeFxPool.GetFx();
        Fasten(smoke.Transform, CenterFood.Transform);
        CenterFood.ApplyLightSmokeFx(smoke);
    }

    private void CeaseToBeFood()
    {
        foreach (var attach in mouthAttaches)
            attach.ForceMouthRelease();
        foreach (var attach in mouthAttaches)
        {
            (attach.connectedMouthAttaches, attach._middle) = ([], null);
            attach.OnObjectMouthSet -= OnChainMouthSetted;
            attach.OnObjectMouthDrop -= OnChainMouthDroped;
        }
        mouthAttaches.Clear();
        if (CenterFood?._lightSmoke is { } smoke && smoke.Transform.Parent == CenterFood.Transform)
            smokeFxPool.BackChainToPoolPosition(smoke);
        CenterFood?.DestroyNow();
        CenterFood = null;
    }

    private void OnChainMouthSetted(MouthAttach attach)
    {
        foreach (var chain in chains)
            chain.Marker.Transform.SetParent(Transform);
        foreach (var chain in chains.Where(chain => chain.Marker != attach.SurfaceMarker))
            chain.Marker.Transform.SetParent(attach.SurfaceMarker.Transform);
        _bitten = chains.FindIndex(chain => chain.Marker == attach.SurfaceMarker);
        SetSkinLayer(GameLayers.Overlay);
    }

    private void OnChainMouthDroped(MouthAttach attach)
    {
        _bitten = -1;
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

    /// <summary>Both ends hang down from the mouth in a bow.</summary>
    private void HangFromMouth()
    {
        for (var side = -1; side <= 1; side += 2)
        {
            var (place, sag) = (Vector3.Zero, 0f);
            for (var i = _bitten + side; i >= 0 && i < chains.Count; i += side)
            {
                // The newer a link, the further ahead it is.
                var turn = Quaternion.Euler(-side * (sag = MathF.Min(sag + Sag, SteepestSag)), 0f, 0f);
                place += turn * new Vector3(0f, 0f, -side * createDistance);
                var link = chains[i].Marker.Transform;
                link.SetLocalPose(
                    Vector3.Lerp(link.LocalPosition, place, Settling * Time.DeltaTime),
                    Quaternion.Slerp(link.LocalRotation, turn, Settling * Time.DeltaTime)
                );
            }
        }
    }
}
