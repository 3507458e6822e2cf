using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Devices;
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Graphics;

/// <summary>Draws a runtime's cameras at the end of every frame, and holds the pipeline's settings.</summary>
public sealed class GraphicsSystem : IDisposable
{
    private const int FramesBetweenSweeps = 30;

    private static readonly ShaderProperty TimeProperty = "time";

    private readonly Runtime _runtime;
    private readonly CameraRenderer _cameraRenderer;
    private readonly Lighting _defaultLighting = new();
    private readonly Queue<Readback> _readbacks = new();
    private readonly MaterialRehearsal _rehearsal;

    internal GraphicsSystem(Runtime runtime)
    {
        _runtime = runtime;
        Device = runtime.Options.GraphicsDevice ?? new HeadlessDevice();
        Quality = Quality.For(Device.Kind);
        Commands = new CommandBuffer(this, runtime.Log);
        Shadows = new ShadowMap(this);
        _cameraRenderer = new CameraRenderer(this, runtime.Log);
        _rehearsal = new MaterialRehearsal(runtime);
        runtime.Loop.On(FramePhase.Completions, FinishReadbacks);
        runtime.Loop.On(FramePhase.Render, Render);
        runtime.Scenes.OnSceneUnloaded += () => ReleaseScene(keepsCopies: runtime.Scenes.IsRestarting);
    }

    /// <summary>For every camera in every frame, right after its features have added their passes.</summary>
    public event OnRenderAddPassHandle? AddingPasses;

    /// <summary>
    /// Before the scene of a shown frame, with one unit to a pixel: whoever will hide a part of it for certain draws
    /// that with Cover.glsl.
    /// </summary>
    internal event Action<CommandBuffer>? CoveringScene;

    /// <summary>After the cameras of a shown frame, with the screen as the target and one unit to a pixel.</summary>
    public event Action<CommandBuffer>? DrawingScreen;

    /// <summary>After all the drawing, in every frame.</summary>
    public event Action? FrameRendered;

    public IGraphicsDevice Device { get; }

    public bool IsHeadless => Device.Kind == DeviceKind.Headless;

    public int ScreenWidth => Device.Width;

    public int ScreenHeight => Device.Height;

    public Vector2 ScreenSize => new(Device.Width, Device.Height);

    /// <summary>Also usable outside passes, for work on render textures.</summary>
    public CommandBuffer Commands { get; }

    /// <summary>Values for every shader whose material doesn't set them.</summary>
    public PropertyBlock Globals { get; } = new();

    /// <summary>What <see cref="Camera.RendererIndex"/> picks from. The first has no features to begin with.</summary>
    public List<RendererData> Renderers { get; } = [new("Default")];

    public Quality Quality { get; set; }

    /// <summary>The size of the scene's picture as a share of the screen's. The interface stays sharp.</summary>
    public float RenderScale { get; set; } = 1;

    /// <summary>Whether see-through materials can read how far away the opaque things behind them are.</summary>
    public bool KeepsDepthTexture { get; set; }

    /// <summary>
    /// For a scene that is looked at from its first picture: shaders are compiled a few between two pictures, and not
    /// all of them before the first. It holds until the next scene.
    /// </summary>
    public bool WarmsUpGradually
    {
        get => WarmUpTurns.AreShort;
        set => WarmUpTurns.AreShort = value;
    }

    /// <summary>Of the last shown frame.</summary>
    public DrawStatistics Statistics { get; internal set; }

    public Lighting Lighting => Lightings.Count > 0 ? Lightings[^1] : _defaultLighting;

    /// <summary>The camera that the screen shows: the highest priority, and of those the first enabled.</summary>
    public Camera? MainCamera
    {
        get
        {
            Camera? main = null;
            foreach (var camera in Cameras)
            {
                if (camera.Target is null && (main is null || camera.Priority > main.Priority))
                    main = camera;
            }
            return main;
        }
    }

    internal List<Camera> Cameras { get; } = [];

    internal List<Renderer> Drawables { get; } = [];

    internal List<Lighting> Lightings { get; } = [];

    internal Occlusion? Occlusion { get; set; }

    /// <summary>Where the main camera is in this frame.</summary>
    internal Vector3 Eye { get; private set; }

    internal ShadowMap Shadows { get; }

    internal WarmUpTurns WarmUpTurns { get; } = new();

    /// <summary>
    /// For a material that comes into a scene only later: its shader is compiled with the next picture, and with the
    /// first of every scene to come, rather than when it is first drawn.
    /// </summary>
    /// <param name="layout">Of the meshes that it will be drawn with, if they aren't the usual ones.</param>
    public void WarmUp(Material material, VertexLayout? layout = null) =>
        _rehearsal.Add(material, layout ?? VertexLayout.Standard);

    /// <summary>
    /// Reads a texture as it is now, without stalling: the pixels arrive <see cref="Readback.Frames"/> frames later,
    /// in a new image or the one given. A scene load in between finishes it without the callback.
    /// </summary>
    public Readback RequestReadback(
        RenderTexture texture,
        Action<ImageTexture>? onDone = null,
        ImageTexture? into = null
    )
    {
        into ??= new ImageTexture(texture.Width, texture.Height);
        if ((into.Width, into.Height, into.Format) != (texture.Width, texture.Height, TextureFormat.Rgba8))
            throw new ArgumentException("The image must be in colour and of the texture's size.", nameof(into));

        var readback = new Readback(
            into,
            Device.BeginRead(texture),
            onDone,
            _runtime.Time.FrameCount + Readback.Frames
        );
        _readbacks.Enqueue(readback);
        return readback;
    }

    /// <summary>Waits for the device and reads a texture at once; null reads the screen.</summary>
    public ImageTexture ReadPixels(RenderTexture? texture = null)
    {
        var image = new ImageTexture(texture?.Width ?? ScreenWidth, texture?.Height ?? ScreenHeight);
        Device.BeginRead(texture)(image);
        if (texture is null)
        {
            foreach (ref var pixel in image.Pixels)
                pixel.A = byte.MaxValue;
        }
        return image;
    }

    public void Dispose()
    {
        foreach (var feature in Renderers.SelectMany(renderer => renderer.Features).Distinct())
            feature.Dispose();
        ReleaseScene(keepsCopies: false);
    }

    internal void AnnounceAddingPasses(PassQueue passes, in RenderingData data) => AddingPasses?.Invoke(passes, data);

    internal void AnnounceCoveringScene() => CoveringScene?.Invoke(Commands);

    /// <summary>Draws it on nothing, over whatever is the target now.</summary>
    internal void Rehearse(Material material, VertexLayout layout) => _rehearsal.Draw(material, layout);

    internal void RehearseMaterials() => _rehearsal.Run();

    private void Render()
    {
        var isShown = _runtime.Loop.IsDrawing && !IsHeadless;
        var shownLast = Statistics;
        Statistics = default;
        Globals.SetFloat(TimeProperty, _runtime.Time.Now);
        Lighting.WriteTo(Globals);
        WarmUpTurns.StartPicture();
        var main = MainCamera;
        Eye = main?.Transform.Position ?? Eye;

        for (var i = 0; i < Cameras.Count; i++)
        {
            if (Cameras[i].Target is not null)
                _cameraRenderer.Render(Cameras[i], isShown);
        }

        if (main is not null)
            _cameraRenderer.Render(main, isShown);
        if (isShown)
            DrawScreen(isBlank: main is null);
        else
            Statistics = shownLast;

        if (_runtime.Time.FrameCount % FramesBetweenSweeps == 0)
            Device.ReleaseUnused();
        FrameRendered?.Invoke();
    }

    private void DrawScreen(bool isBlank)
    {
        Commands.SetTarget(null);
        Commands.SetView(CameraView.Pixels(ScreenSize));
        if (isBlank)
            Device.Clear(Colour.Black, depth: false);
        DrawingScreen?.Invoke(Commands);
    }

    private void FinishReadbacks()
    {
        while (_readbacks.TryPeek(out var next) && next.DueFrame <= _runtime.Time.FrameCount)
            _readbacks.Dequeue().Finish(notify: true);
    }

    /// <param name="keepsCopies">Those that nobody needs then go a little later, with the garbage.</param>
    private void ReleaseScene(bool keepsCopies)
    {
        while (_readbacks.TryDequeue(out var readback))
            readback.Finish(notify: false);
        Commands.SetTarget(null);
        if (keepsCopies)
            Device.ReleaseUnused();
        else
            Device.ReleaseScene();
        Shadows.Invalidate();
        _rehearsal.StartScene();
        WarmsUpGradually = false;
    }
}
