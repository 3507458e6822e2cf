using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Rendering;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Unused.Spare;

/// <summary>Shows a sleeping prop's skin as a plain mesh of its last pose, which costs nothing to keep posed.</summary>
public sealed class SkinnedRenderingController : Behaviour, IActivationHandler
{
    internal SkinnedMeshRenderer skinnedMeshRenderer;

    private SkinnedBaker _skinnedBaker;
    private MeshRenderer? _regularMeshRenderer;
    private Routine? _baking;
    private BakerRequest? _wantedBake;

    public void Construct(SkinnedBaker skinnedBaker) => _skinnedBaker = skinnedBaker;

    public void OnActivateObject()
    {
        _baking?.Stop();
        _wantedBake = null;
        skinnedMeshRenderer.Enabled = true;
        _regularMeshRenderer?.Enabled = false;
    }

    public void OnDeactivateObject()
    {
        _baking?.Stop();
        if (SceneObject.IsActiveInHierarchy)
            _baking = StartRoutine(BakeOnceSettled());
    }

    private IEnumerator<Wait> BakeOnceSettled()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        _wantedBake = _skinnedBaker.BakeSkinnedAsync(skinnedMeshRenderer, ReplaceToMeshRenderer);
    }

    private void ReplaceToMeshRenderer(BakerRequest request)
    {
        // One that arrives after waking would freeze the live prop.
        if (request != _wantedBake || skinnedMeshRenderer.IsDestroyed)
            return;

        // Made only now, so that outlines and markers that gather renderers at the start never find it empty.
        _regularMeshRenderer ??= skinnedMeshRenderer.SceneObject.Add<MeshRenderer>();
        _regularMeshRenderer.Mesh?.Dispose();
        _regularMeshRenderer.Mesh = request.result;
        _regularMeshRenderer.SharedMaterials = skinnedMeshRenderer.SharedMaterials;
        _regularMeshRenderer.RenderingLayers = skinnedMeshRenderer.RenderingLayers;
        _regularMeshRenderer.SetPropertyBlock(skinnedMeshRenderer.Properties);
        (_regularMeshRenderer.Enabled, skinnedMeshRenderer.Enabled) = (true, false);
    }
}
