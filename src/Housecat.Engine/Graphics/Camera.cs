using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics;

/// <summary>Draws the scene as seen along its +Z. Screen points are pixels from the bottom left.</summary>
public sealed class Camera : Component
{
    /// <summary>Degrees, from the bottom of the picture to the top.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Metres.</summary>
    public float Near { get; set; } = 0.02f;

    /// <summary>Metres.</summary>
    public float Far { get; set; } = 300;

    public LayerMask CullingMask { get; set; } = LayerMask.All;

    /// <summary>Layers drawn over everything else, so that they never sink into a wall.</summary>
    public LayerMask OverlayLayers { get; set; }

    /// <summary>Shows where there is nothing, unless the scene has a sky.</summary>
    public Colour Background { get; set; } = Colour.Black;

    /// <summary>Where it draws instead of the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Of the cameras that draw to the screen, the one with the highest priority is seen.</summary>
    public int Priority { get; set; }

    /// <summary>It stands still, so a slow machine had better show fewer pictures than soft ones.</summary>
    public bool StaysSharp { get; set; }

    /// <summary>Which of <see cref="GraphicsSystem.Renderers"/> adds its features to this camera.</summary>
    public int RendererIndex { get; set; }

    public Vector2 PixelSize => Target is null ? Graphics.ScreenSize : new Vector2(Target.Width, Target.Height);

    public float Aspect => PixelSize.X / PixelSize.Y;

    public CameraView View =>
        CameraView.Perspective(Transform.Position, Transform.Rotation, FieldOfView, Aspect, Near, Far);

    /// <summary>Half the width and height of the picture, one metre ahead.</summary>
    private Vector2 Spread => new Vector2(Aspect, 1) * MathF.Tan(FieldOfView * Scalar.DegToRad / 2);

    /// <summary>X and Y run 0..1 over the picture; Z is metres ahead, negative behind the camera.</summary>
    public Vector3 WorldToViewportPoint(Vector3 world)
    {
        var local = Transform.InverseTransformDirection(world - Transform.Position);
        var offset = local.Z == 0 ? Vector2.Zero : local.AsVector2() / (Spread * local.Z);
        return new Vector3((offset + Vector2.One) / 2, local.Z);
    }

    public Vector3 ViewportToWorldPoint(Vector3 point) =>
        Transform.Position
        + Transform.TransformDirection(new Vector3((point.AsVector2() * 2 - Vector2.One) * Spread, 1) * point.Z);

    public Vector3 WorldToScreenPoint(Vector3 world) => WorldToViewportPoint(world) * new Vector3(PixelSize, 1);

    /// <summary>Starts on the near plane.</summary>
    public Ray ViewportPointToRay(Vector2 point) =>
        new(
            ViewportToWorldPoint(new Vector3(point, Near)),
            Transform.TransformDirection(new Vector3((point * 2 - Vector2.One) * Spread, 1))
        );

    public Ray ScreenPointToRay(Vector2 point) => ViewportPointToRay(point / PixelSize);

    protected override void OnEnable() => Graphics.Cameras.Add(this);

    protected override void OnDisable() => Graphics.Cameras.Remove(this);
}
