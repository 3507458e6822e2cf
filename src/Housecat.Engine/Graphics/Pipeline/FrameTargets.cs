using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>The textures that the screen's picture passes through, which follow its size and the quality.</summary>
internal sealed class FrameTargets(GraphicsSystem graphics)
{
    private const int Multisamples = 4;

    private static readonly ShaderProperty PictureSize = "pictureSize";
    private static readonly Shader EvenAreasShader = BuiltInShaders.Load("EvenAreas.glsl");
    private static readonly Shader SmoothEdgesShader = BuiltInShaders.Load("SmoothEdges.glsl");

    private readonly Material[] _smoothing = [new(EvenAreasShader), new(SmoothEdgesShader)];
    private RenderTexture? _scene;
    private RenderTexture? _resolved;
    private RenderTexture? _depth;

    /// <summary>The size at which the last smoothing has left the screen's depth clear.</summary>
    private Vector2 _clearAt;

    public RenderTexture Scene
    {
        get
        {
            var size = SizeAt(graphics.RenderScale);
            var room = SizeAt(Math.Max(graphics.RenderScale, 1));
            var samples = graphics.Quality.AntiAliasing == AntiAliasing.Multisampled ? Multisamples : 1;
            if (_scene?.Width != room.X || _scene.Height != room.Y || _scene.Samples != samples)
            {
                _scene?.Dispose();
                _scene = new RenderTexture((int)room.X, (int)room.Y)
                {
                    HasDepth = true,
                    Samples = samples,
                    OutlivesScene = true,
                };
            }
            _scene.ResizePicture((int)size.X, (int)size.Y);
            return _scene;
        }
    }

    public RenderTexture CopyDepth(RenderTexture scene)
    {
        var depth = Matching(scene, ref _depth, TextureFormat.Depth);
        graphics.Commands.Copy(scene, depth);
        return depth;
    }

    public void ShowOnScreen(RenderTexture scene)
    {
        var commands = graphics.Commands;
        if (graphics.Quality.AntiAliasing == AntiAliasing.Filtered)
        {
            commands.SetTarget(null);
            if (_clearAt != graphics.ScreenSize)
                commands.ClearDepth();

            // A softer picture is stretched in the same step: between two, a software renderer would have to wait.
            foreach (var material in _smoothing)
            {
                material.SetKeyword("STRETCHED", SizeOf(scene) != graphics.ScreenSize);
                material.SetVector(PictureSize, new Vector4(SizeOf(scene), 0, 0));
                commands.Blit(scene, null, material);
            }

            // For the next picture: a software renderer would finish a clear by itself before it reads the scene.
            commands.ClearDepth();
            _clearAt = graphics.ScreenSize;
        }
        else if (scene.Samples > 1 && SizeOf(scene) != graphics.ScreenSize)
        {
            // Samples can only be merged at the same size.
            var resolved = Matching(scene, ref _resolved, TextureFormat.Rgba8);
            commands.Copy(scene, resolved);
            commands.Copy(resolved, null);
        }
        else
        {
            commands.Copy(scene, null);
        }
    }

    private Vector2 SizeAt(float scale) => Vector2.Max(Vector2.Round(graphics.ScreenSize * scale), Vector2.One);

    private static Vector2 SizeOf(RenderTexture scene) => new(scene.PictureWidth, scene.PictureHeight);

    private RenderTexture Matching(RenderTexture scene, ref RenderTexture? kept, TextureFormat format)
    {
        if (kept?.Width != scene.Width || kept.Height != scene.Height)
        {
            kept?.Dispose();
            kept = new RenderTexture(scene.Width, scene.Height, format) { OutlivesScene = true };
            // Makes the device find memory now, and not when a picture first comes late.
            graphics.Commands.Clear(kept, Colour.Clear);
        }
        kept.ResizePicture(scene.PictureWidth, scene.PictureHeight);
        return kept;
    }
}
