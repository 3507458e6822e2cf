using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Lights;

/// <summary>
/// A blurred picture of the casters round the camera, seen from the light. It is kept from frame to frame and only
/// redrawn where something changed; what keeps still has a layer of its own, so a passing ball doesn't redraw the room.
/// That layer moves along with the camera.
/// </summary>
internal sealed class ShadowMap(GraphicsSystem graphics)
{
    private const int FramesToSettle = 45;

    /// <summary>Texels that the blur reaches, and a spare one.</summary>
    private const int Margin = 5;

    /// <summary>How far the camera may stray from the map's centre, as a share of the shadows' reach.</summary>
    private const float Slack = 0.3f;

    /// <summary>The same for a camera that hasn't walked there but is somewhere else altogether.</summary>
    private const float Jump = 0.5f;

    /// <summary>Metres along the light that the map tells apart, as a multiple of the reach.</summary>
    private const float DepthPerReach = 4;

    /// <summary>Metres along the light.</summary>
    private const float LongestIndoorShadow = 2.5f;

    /// <summary>A caster's radius as a share of its distance, below which its shadow is a few blurred pixels.</summary>
    private const float SmallestCaster = 0.025f;

    /// <summary>
    /// What may be drawn in one frame of the casters that come into sight. A whole room would double the frame's work, and
    /// nobody sees that its shadows take a few frames.
    /// </summary>
    private static readonly DrawStatistics MostNewWork = new(Draws: 20, Triangles: 8000);

    private static readonly ShaderProperty MapProperty = "shadowMap";
    private static readonly ShaderProperty MatrixProperty = "worldToShadow";
    private static readonly ShaderProperty SettingsProperty = "shadowSettings";
    private static readonly ShaderProperty StepProperty = "_Step";
    private static readonly ShaderProperty OffsetProperty = "_Offset";
    private static readonly Shader CasterShader = BuiltInShaders.Load("ShadowCaster.glsl");
    private static readonly Shader BlurShader = BuiltInShaders.Load("ShadowBlur.glsl");
    private static readonly Shader ScrollShader = BuiltInShaders.Load("ShadowScroll.glsl");

    private readonly Material _caster = new(CasterShader);
    private readonly Material _blur = new(BlurShader);
    private readonly Material _scroll = new(ScrollShader);
    private readonly DirtyAreas _settledChanges = new();
    private readonly DirtyAreas _changes = new();
    private readonly List<Renderer> _casters = [];
    private readonly List<Renderer> _settling = [];
    private readonly List<(Renderer Caster, ShadowFootprint Footprint)> _appearing = [];
    private Layers? _layers;
    private (Vector3 Direction, float Reach)? _setUp;
    private CameraView _view;
    private Vector3 _eye;
    private bool _hasJumped;
    private Matrix4x4 _worldToTexels;

    private CommandBuffer Commands => graphics.Commands;

    private int Size => graphics.Quality.ShadowMapSize;

    private Rect Whole => new(0, 0, Size, Size);

    /// <summary>The textures' contents were lost.</summary>
    public void Invalidate() => _setUp = null;

    public void Erase(Renderer renderer)
    {
        ref var footprint = ref renderer.Shadow;
        if (!footprint.IsDrawn)
            return;

        var area = footprint.Area.Intersection(Whole);
        _changes.Add(area);
        if (footprint.IsSettled)
            _settledChanges.Add(area);
        footprint = default;
    }

    public void Update(Camera camera, Lighting lighting)
    {
        if (lighting.ShadowStrength <= 0)
        {
            graphics.Globals.SetVector(SettingsProperty, new Vector4(0, 0, 1, 0));
            return;
        }

        var eye = _eye = camera.Transform.Position;
        _hasJumped = Vector3.Distance(eye, _view.Position) > lighting.ShadowReach * Jump;
        var isFresh =
            _hasJumped || _layers?.Final.Width != Size || _setUp != (lighting.Direction, lighting.ShadowReach);
        if (isFresh)
            StartAt(eye, lighting);

        FindChanges(camera.CullingMask & ~camera.OverlayLayers, lighting.CeilingOver(eye.Y), isFresh);
        Redraw(_layers!);

        var depth = lighting.ShadowReach * DepthPerReach;
        graphics.Globals.SetTexture(MapProperty, _layers!.Final);
        graphics.Globals.SetMatrix(MatrixProperty, _worldToTexels * Matrix4x4.CreateScale(1f / Size, 1f / Size, 1));
        graphics.Globals.SetVector(
            SettingsProperty,
            new Vector4(lighting.ShadowStrength, depth, lighting.ShadowReach, SideOf(lighting) / Size)
        );
        if (Vector3.Distance(eye, _view.Position) > lighting.ShadowReach * Slack)
            Follow(eye, lighting);
    }

    private static float SideOf(Lighting lighting) => 2 * lighting.ShadowReach * (1 + Slack);

    private static bool HasOpaqueMaterial(Renderer renderer)
    {
        foreach (var material in renderer.SharedMaterials)
        {
            if (material.RenderQueue <= RenderQueues.LastOpaque)
                return true;
        }
        return false;
    }

    private void StartAt(Vector3 eye, Lighting lighting)
    {
        if (_layers?.Final.Width != Size)
        {
            _layers?.Dispose();
            _layers = new Layers(Size);
            _scroll.Texture = _layers.Settled;
            graphics.WarmUp(_scroll);
        }

        CentreOn(eye, lighting);
        _changes.Add(Whole);
        _settledChanges.Add(Whole);
    }

    /// <summary>For the next frame. Drawing the whole room again would double the work of this one.</summary>
    private void Follow(Vector3 eye, Lighting lighting)
    {
        var worldToTexels = _worldToTexels;
        CentreOn(eye, lighting);
        var centre = Vector3.Transform(_view.Position, worldToTexels);
        var texels = Vector2.Round(centre.AsVector2() - new Vector2(Size / 2f));

        _scroll.SetVector(OffsetProperty, new Vector4(texels / Size, centre.Z - 0.5f, 0));
        Commands.SetTarget(_layers!.Sharp);
        Commands.DrawOverTarget(_scroll);
        Commands.Copy(_layers.Sharp, _layers.Settled);
        _changes.Add(Whole);

        foreach (var renderer in graphics.Drawables)
        {
            ref var footprint = ref renderer.Shadow;
            if (!footprint.IsDrawn)
                continue;

            var wasCutOff = footprint.Area.Intersection(Whole) != footprint.Area;
            footprint.Area = footprint.Area with { X = footprint.Area.X - texels.X, Y = footprint.Area.Y - texels.Y };
            footprint.IsCutOff |= wasCutOff && footprint.IsSettled;
            if (!footprint.Area.Overlaps(Whole))
                footprint = default;
        }
    }

    private void CentreOn(Vector3 eye, Lighting lighting)
    {
        // Moving by whole texels keeps the shadows exactly where they were.
        var side = SideOf(lighting);
        var rotation = Quaternion.LookRotation(lighting.Direction, Vector3.UnitZ);
        var texel = side / Size;
        var centre = rotation * (Vector3.Round(Quaternion.Conjugate(rotation) * eye / texel) * texel);
        var halfDepth = lighting.ShadowReach * DepthPerReach / 2;

        _setUp = (lighting.Direction, lighting.ShadowReach);
        _view = CameraView.Orthographic(centre, rotation, new Vector2(side), -halfDepth, halfDepth);
        _worldToTexels =
            _view.WorldToClip
            * Matrix4x4.CreateScale(Size / 2f, Size / 2f, -0.5f)
            * Matrix4x4.CreateTranslation(Size / 2f, Size / 2f, 0.5f);
    }

    private void FindChanges(LayerMask layers, float ceiling, bool isFresh)
    {
        _casters.Clear();
        _settling.Clear();
        _appearing.Clear();
        foreach (var renderer in graphics.Drawables)
        {
            if (
                !renderer.CastsShadows
                || renderer.ForceRenderingOff
                || !layers.Contains(renderer.SceneObject.Layer)
                || !HasOpaqueMaterial(renderer)
                || renderer.Bounds.Min.Y >= ceiling
            )
            {
                Erase(renderer);
                continue;
            }

            Track(renderer, isFresh);
            if (renderer.Shadow.IsDrawn)
                _casters.Add(renderer);
        }
    }

    private void Track(Renderer renderer, bool isFresh)
    {
        ref var footprint = ref renderer.Shadow;
        var version = renderer.ShapeVersion;
        if (footprint.IsDrawn && footprint.ShapeVersion == version && !isFresh)
        {
            if (footprint.IsCutOff)
                _appearing.Add((renderer, footprint with { IsCutOff = false }));
            else if (!footprint.IsSettled && ++footprint.StillFrames >= FramesToSettle)
                _settling.Add(renderer);
            return;
        }

        // What moves is best kept out of the lasting layer from the start.
        var isAppearing = (!footprint.IsDrawn || _hasJumped) && renderer is MeshRenderer;
        Erase(renderer);
        if (IsOutOfSight(renderer))
            return;

        var bounds = renderer.Bounds.Transformed(_worldToTexels);
        var area = Rect.FromMinMax(
            Vector2.Round(bounds.Min.AsVector2()) - new Vector2(Margin),
            Vector2.Round(bounds.Max.AsVector2()) + new Vector2(Margin)
        );
        if (!area.Overlaps(Whole))
            return;

        var drawn = new ShadowFootprint
        {
            IsDrawn = true,
            IsSettled = isFresh || isAppearing,
            StillFrames = renderer is MeshRenderer { IsStatic: true } ? FramesToSettle : 0,
            ShapeVersion = version,
            Area = area,
        };
        if (isAppearing)
        {
            _appearing.Add((renderer, drawn));
            return;
        }

        footprint = drawn;
        _changes.Add(area.Intersection(Whole));
    }

    /// <summary>Such a shadow can wait until it may show. Once drawn it stays, for as long as its caster keeps still.</summary>
    private bool IsOutOfSight(Renderer caster)
    {
        if (caster.Bounds.Extents.Length() < Vector3.Distance(caster.Bounds.Centre, _eye) * SmallestCaster)
            return true;
        if (graphics.Occlusion is not { } occlusion)
            return false;

        var reach = caster.Bounds;
        reach.Encapsulate(
            reach with
            {
                Centre = reach.Centre + _setUp!.Value.Direction.WithY(0) * LongestIndoorShadow,
            }
        );
        return occlusion.Hides(reach);
    }

    private void Redraw(Layers layers)
    {
        if (_changes.Areas.Count + _settling.Count + _appearing.Count == 0)
            return;

        Commands.SetView(_view);
        Commands.SetTarget(layers.Settled);
        foreach (var renderer in _settling)
        {
            renderer.Shadow.IsSettled = true;
            Draw(renderer);
        }

        foreach (var area in _settledChanges.Areas)
        {
            Commands.SetScissor(area);
            Commands.Clear(Colour.Clear);
            DrawCasters(area, settled: true);
        }
        DrawAppearing(layers);

        Commands.SetTarget(layers.Sharp);
        foreach (var area in _changes.Areas)
        {
            Commands.SetScissor(area);
            Commands.Copy(layers.Settled, layers.Sharp);
            DrawCasters(area, settled: false);
        }

        Blur(layers.Sharp, layers.HalfBlurred, Vector2.UnitX);
        Blur(layers.HalfBlurred, layers.Final, Vector2.UnitY);
        _settledChanges.Areas.Clear();
        _changes.Areas.Clear();
    }

    private void DrawAppearing(Layers layers)
    {
        if (_appearing.Count == 0)
            return;

        Commands.SetTarget(layers.Settled);
        var before = graphics.Statistics;
        foreach (var (caster, footprint) in _appearing)
        {
            var (draws, triangles) = graphics.Statistics;
            if (draws - before.Draws >= MostNewWork.Draws || triangles - before.Triangles >= MostNewWork.Triangles)
                return;
            caster.Shadow = footprint;
            _changes.Add(footprint.Area.Intersection(Whole));
            Draw(caster);
        }
    }

    private void DrawCasters(Rect area, bool settled)
    {
        foreach (var renderer in _casters)
        {
            if (renderer.Shadow.IsSettled == settled && renderer.Shadow.Area.Overlaps(area))
                Draw(renderer);
        }
    }

    private void Draw(Renderer renderer)
    {
        for (var slot = 0; slot < renderer.SharedMaterials.Length; slot++)
        {
            if (renderer.SharedMaterials[slot].RenderQueue <= RenderQueues.LastOpaque)
                Commands.DrawGuarded(renderer, _caster, slot);
        }
    }

    private void Blur(RenderTexture source, RenderTexture destination, Vector2 direction)
    {
        _blur.Texture = source;
        _blur.SetVector(StepProperty, new Vector4(direction / Size, 0, 0));
        Commands.SetTarget(destination);
        foreach (var area in _changes.Areas)
        {
            Commands.SetScissor(area);
            Commands.DrawOverTarget(_blur);
        }
    }

    private sealed class Layers(int size) : IDisposable
    {
        public RenderTexture Settled { get; } = new(size, size, TextureFormat.Rg16);
        public RenderTexture Sharp { get; } = new(size, size, TextureFormat.Rg16);
        public RenderTexture HalfBlurred { get; } = new(size, size, TextureFormat.Rgba16);
        public RenderTexture Final { get; } = new(size, size, TextureFormat.Rgba16);

        public void Dispose()
        {
            foreach (var texture in new[] { Settled, Sharp, HalfBlurred, Final })
                texture.Dispose();
        }
    }
}
