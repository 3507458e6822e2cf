using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Devices;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Logging;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>
/// Queues work on the device, in order. Each command takes its materials and meshes as they are at the call, so they
/// can be changed and used again straight away. A null render texture means the screen.
/// </summary>
public sealed class CommandBuffer
{
    /// <summary>Metres from the eye at which far begins.</summary>
    private const float Far = 5;

    private static readonly ShaderProperty WorldToClip = "worldToClip";
    private static readonly ShaderProperty WorldToView = "worldToView";
    private static readonly ShaderProperty CameraPosition = "cameraPosition";
    private static readonly ShaderProperty CameraRange = "cameraRange";
    private static readonly ShaderProperty TargetSize = "targetSize";
    private static readonly Mesh Quad = Primitives.Quad();
    private static readonly Mesh Sky = SkyDrum.Make();
    private static readonly Shader CopyShader = BuiltInShaders.Load("Copy.glsl");

    private readonly GraphicsSystem _graphics;
    private readonly IGraphicsDevice _device;
    private readonly Log _log;
    private readonly PropertyBlock _blitSource = new();
    private readonly Material _copy = new(CopyShader);
    private readonly DrawList _sideList = new();

    internal CommandBuffer(GraphicsSystem graphics, Log log) =>
        (_graphics, _device, _log) = (graphics, graphics.Device, log);

    public RenderTexture? Target { get; private set; }

    public CameraView View { get; private set; }

    /// <summary>Also lifts the scissor.</summary>
    public void SetTarget(RenderTexture? target)
    {
        Target = target;
        _device.SetTarget(target);
        _device.SetScissor(null);
        var size = target is null ? _graphics.ScreenSize : new Vector2(target.PictureWidth, target.PictureHeight);
        _graphics.Globals.SetVector(TargetSize, new Vector4(size, 1 / size.X, 1 / size.Y));
    }

    public void SetView(in CameraView view)
    {
        View = view;
        _graphics.Globals.SetMatrix(WorldToClip, view.WorldToClip);
        _graphics.Globals.SetMatrix(WorldToView, view.WorldToView);
        _graphics.Globals.SetVector(CameraPosition, view.Position);
        _graphics.Globals.SetVector(CameraRange, new Vector3(view.Near, view.Far, 0));
    }

    /// <summary>
    /// Confines what follows to a rectangle of the target's pixels, from the bottom left; null lifts that.
    /// </summary>
    public void SetScissor(Rect? pixels) => _device.SetScissor(pixels);

    /// <summary>Clears the target's colour, depth and stencil.</summary>
    public void Clear(Colour colour) => _device.Clear(colour, depth: true);

    /// <summary>Clears a texture without making it the target.</summary>
    public void Clear(RenderTexture texture, Colour colour)
    {
        var outer = Target;
        SetTarget(texture);
        Clear(colour);
        SetTarget(outer);
    }

    /// <summary>Clears the target's depth and stencil.</summary>
    public void ClearDepth() => _device.Clear(null, depth: true);

    /// <summary>Stretches one picture over another.</summary>
    public void Copy(Texture source, RenderTexture? destination) => _device.Copy(source, destination);

    /// <summary>
    /// Fills the destination through a material built on Blit.glsl, which gets the source as "_BaseMap".
    /// </summary>
    public void Blit(Texture? source, RenderTexture? destination, Material? material = null)
    {
        var outer = Target;
        SetTarget(destination);
        _blitSource.SetTexture(ShaderProperties.BaseMap, source);
        DrawMesh(Quad, Matrix4x4.Identity, material ?? _copy, overrides: source is null ? null : _blitSource);
        SetTarget(outer);
    }

    /// <summary>Covers the target with a material built on Blit.glsl.</summary>
    public void DrawOverTarget(Material material) => DrawMesh(Quad, Matrix4x4.Identity, material);

    public void DrawMesh(
        Mesh mesh,
        in Matrix4x4 matrix,
        Material material,
        int subMesh = 0,
        PropertyBlock? overrides = null
    ) => Draw(new Geometry(mesh, matrix), material, subMesh, overrides);

    public void DrawInstanced(
        Mesh mesh,
        InstanceBuffer instances,
        Material material,
        int subMesh = 0,
        PropertyBlock? overrides = null
    ) => Draw(new Geometry(mesh, Matrix4x4.Identity, instances), material, subMesh, overrides);

    /// <summary>Draws a renderer as it is posed now, shown or not, with any material.</summary>
    public void DrawRenderer(Renderer renderer, Material material, int subMesh = 0) =>
        Draw(renderer.GetGeometry(View), material, subMesh, OverridesOf(renderer));

    /// <summary>
    /// Takes the view, and draws what it sees of the scene over the target: opaque things, sky, then the rest.
    /// </summary>
    public void DrawScene(in CameraView view, LayerMask layers)
    {
        SetView(view);
        if (_device.Kind == DeviceKind.Headless)
            return;

        _sideList.Collect(_graphics.Drawables, view, layers, _graphics.Occlusion);
        Draw(_sideList.Opaque);
        DrawSky();
        Draw(_sideList.Transparent);
    }

    internal void Draw(ReadOnlySpan<DrawItem> items)
    {
        foreach (ref readonly var item in items)
            DrawGuarded(item.Renderer, item.Material, item.Slot);
    }

    /// <summary>A broken renderer is reported once and hidden, and the rest of the picture is still drawn.</summary>
    /// <param name="standIn">Is drawn in place of its own shape.</param>
    /// <param name="isShadow">Draws the shape that casts its shadow.</param>
    internal void DrawGuarded(
        Renderer renderer,
        Material material,
        int subMesh,
        Geometry? standIn = null,
        bool isShadow = false
    )
    {
        try
        {
            Draw(standIn ?? ShapeOf(renderer, isShadow), material, subMesh, OverridesOf(renderer));
        }
        catch (Exception exception)
        {
            renderer.ForceRenderingOff = true;
            _log.Exception(exception, renderer);
        }
    }

    internal void DrawSky()
    {
        if (_graphics.Lighting.Sky is { } sky)
            DrawMesh(Sky, Matrix4x4.Identity, sky);
    }

    private Geometry ShapeOf(Renderer renderer, bool isShadow)
    {
        var distance = MathF.Sqrt(renderer.Bounds.DistanceSquared(_graphics.Eye)) / Far;
        return isShadow ? renderer.GetShadowGeometry(View, distance)
            : distance >= Mesh.FirstFarShape ? renderer.GetFarGeometry(View, distance)
            : renderer.GetGeometry(View);
    }

    private static PropertyBlock? OverridesOf(Renderer renderer) => renderer.HasProperties ? renderer.Properties : null;

    private void Draw(in Geometry geometry, Material material, int subMesh, PropertyBlock? overrides)
    {
        if (geometry.Mesh is not { IndexCount: > 0 } mesh || geometry.Instances is { Count: 0 })
            return;

        subMesh = Math.Min(subMesh, mesh.SubMeshes.Length - 1);
        var indices = mesh.SubMeshes[subMesh].IndexCount;
        if (indices == 0)
            return;

        _graphics.Statistics = _graphics.Statistics.With(indices / 3 * (geometry.Instances?.Count ?? 1));
        _device.Draw(new DrawCall(geometry, subMesh, material, overrides, _graphics.Globals));
    }
}
