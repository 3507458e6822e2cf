using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Lights;

// Drawing the changed areas, one layer upon the other.
internal sealed partial class ShadowMap
{
    /// <summary>
    /// What may be drawn in one frame of the casters that come into sight. A whole room would double the frame's work, and
    /// nobody sees that its shadows take a few frames.
    /// </summary>
    private static readonly DrawStatistics MostNewWork = new(Draws: 20, Triangles: 8000);

    private static readonly ShaderProperty StepProperty = "_Step";
    private static readonly ShaderProperty OffsetProperty = "_Offset";
    private static readonly Shader CasterShader = BuiltInShaders.Load("ShadowCaster.glsl");
    private static readonly Shader BlurShader = BuiltInShaders.Load("ShadowBlur.glsl");
    private static readonly Shader ScrollShader = BuiltInShaders.Load("ShadowScroll.glsl");
    private static readonly Shader CopyShader = BuiltInShaders.Load("Copy.glsl");

    private readonly Material _caster = new(CasterShader);
    private readonly Material _blur = new(BlurShader);
    private readonly Material _scroll = new(ScrollShader);

    /// <summary>Drawn, since a device may copy on the spot, and wait for all its work before that.</summary>
    private readonly Material _settled = new(CopyShader);

    private CommandBuffer Commands => graphics.Commands;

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
            Commands.DrawOverTarget(_settled);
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
