using Housecat.Engine;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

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

    /// <summary>Metres that a lens keeps from a wall which the prop itself is held into.</summary>
    private const float Clearance = 0.06f;

    private static readonly LayerMask Walls = GameLayers.Scenery;

    public override void Execute(CommandBuffer commands, in RenderingData data)
    {
        if (point.IsDestroyed || data.Camera != mainCamera)
            return;

        commands.SetTarget(target);
        commands.Clear(Colour.Clear);
        commands.DrawScene(
            CameraView.Perspective(
                InFrontOfWalls(point.Transform.Position),
                point.Transform.Rotation,
                fov,
                1,
                mainCamera.Near + ExtraNear,
                mainCamera.Far
            ),
            layers
        );
    }

    /// <summary>A held prop may reach into a wall, and would look out of its other side.</summary>
    private Vector3 InFrontOfWalls(Vector3 lens)
    {
        var eye = mainCamera.Transform.Position;
        var way = lens - eye;
        return Runtime.Current.Physics.SphereCast(
            eye,
            Clearance,
            way,
            out var wall,
            way.Length(),
            Walls,
            QueryTriggers.Ignore
        )
            ? eye + way.Normalized * wall.Distance
            : lens;
    }
}
