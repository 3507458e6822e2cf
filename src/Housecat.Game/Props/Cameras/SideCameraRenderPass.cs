using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Cameras;

/// <summary>Draws a prop camera's view into its texture.</summary>
internal sealed class SideCameraRenderPass(
    RenderTexture target,
    SideCameraPoint point,
    Camera mainCamera,
    float fov,
    LayerMask layers
) : RenderPass(PassEvents.AfterShadows)
{
    /// <summary>Metres, which keeps the lens itself out of the picture.</summary>
    private const float ExtraNear = 0.015f;

    public override void Execute(CommandBuffer commands, in RenderingData data)
    {
        if (point.IsDestroyed || data.Camera != mainCamera)
            return;

        commands.SetTarget(target);
        commands.Clear(Colour.Clear);
        commands.DrawScene(
            CameraView.Perspective(
                point.Transform.Position,
                point.Transform.Rotation,
                fov,
                1,
                mainCamera.Near + ExtraNear,
                mainCamera.Far
            ),
            layers
        );
    }
}
