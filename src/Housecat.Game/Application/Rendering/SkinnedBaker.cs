/*
 * Bakes the pose at once into a temporary mesh, returns the request, and lets a posted callback
 * copy the mesh into its result. Each request carries the version at its start, and EraseData
 * raises the version when a load begins, so older callbacks do nothing.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Services;

namespace Housecat.Game.Application.Rendering;

/// <summary>
/// Turns the present pose of a skin into a plain mesh, a frame later. A scene load drops the bakes under way.
/// </summary>
public sealed class SkinnedBaker : Component, IGlobalInitializable
{
    private SceneLoadingService _sceneLoadingService;
    private int _version;

    public void Construct(SceneLoadingService sceneLoadingService) => _sceneLoadingService = sceneLoadingService;

    public void OnInitialize() => _sceneLoadingService.OnStartSceneLoading += EraseData;

    [Uncalled]
    public BakerRequest BakeSkinnedAsync(
        SkinnedMeshRenderer skinnedMeshRenderer,
        Action<BakerRequest>? onComplete = null
    )
    {
        var (request, pose) = (new BakerRequest(skinnedMeshRenderer, _version), new Mesh());
        skinnedMeshRenderer.Bake(pose);
        Runtime.Loop.Post(() =>
        {
            // A dropped request never becomes done and its onComplete is not called, so nobody
            // should wait for either without an end.
            if (request.version != _version)
                return;

            request.result.CopyFrom(pose);
            // Set before onComplete, which thus sees a finished request.
            request.isDone = true;
            onComplete?.Invoke(request);
        });
        return request;
    }

    public void EraseData() => GenerateVersion();

    public void GenerateVersion() => _version++;
}
