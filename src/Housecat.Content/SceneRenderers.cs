/*
 * Gives each scene type that has a name a renderer of its own, with the features that the scene
 * needs. Install walks the scene types and asks FeaturesOf for each one's list. Features for a
 * single scene are added there by comparing the type.
 */
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Rendering;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Aquariums;
using Housecat.Game.Props.Cameras;
using Housecat.Toolkit.Grass;
using Housecat.Toolkit.Painting;

namespace Housecat.Content;

/// <summary>The extra drawing that each scene does.</summary>
internal static class SceneRenderers
{
    public static void Install(GlobalRenderingManager manager)
    {
        // Types for which NameOf gives null are left out, so they have no entry in the manager's
        // renderers.
        foreach (var scene in Enum.GetValues<SceneType>().Where(type => SceneLoadingService.NameOf(type) is not null))
        {
            var renderer = new RendererData($"{scene}", FeaturesOf(scene));
            // The renderer goes both to the graphics and into the manager's lookup by scene, and
            // both must hold the same object.
            manager.Runtime.Graphics.Renderers.Add(renderer);
            manager.renderers.Add(scene, renderer);
        }
    }

    private static IEnumerable<RendererFeature> FeaturesOf(SceneType scene)
    {
        // These three go to every scene, ahead of the ones that depend on the type.
        yield return new DepthRenderingFeature();
        yield return new TexturePainterRenderFeature();
        yield return new SideCameraRenderFeature { textureResolution = PhotoCameras.Resolution, _isOptional = true };
        if (scene == SceneType.GrannyHouseScene)
            yield return new OverrideMaterialFeature
            {
                Name = AquariumWater.TintFeatureName,
                RenderingLayers = Aquariums.Submerged,
            };
        if (scene == SceneType.OutsideScene)
            yield return new InstancerRendererFeature { _layer = LayerMask.All };
    }
}
