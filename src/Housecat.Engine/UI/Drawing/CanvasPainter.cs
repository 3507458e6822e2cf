using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Timing;

namespace Housecat.Engine.UI.Drawing;

/// <summary>Brings the canvases' meshes up to date in frames that are shown, and draws those of the screen.</summary>
internal sealed class CanvasPainter(Runtime runtime, InterfaceSystem system)
{
    private const int PaintedAheadInFrame = 3;
    private const int LettersPaintedAheadInFrame = 5;

    private static readonly Shader CoverShader = BuiltInShaders.Load("Cover.glsl");

    private readonly Material _cover = new(CoverShader);
    private readonly PictureCache _pictures = new();
    private readonly Queue<int> _unpaintedLetters = new(Enumerable.Range('!', '~' - '!' + 1));
    private readonly Queue<Sprite> _unpainted = [];
    private readonly Queue<(bool IsOnScreen, CanvasMesh.Batch Batch)> _unrehearsed = [];
    private bool _hasListedPictures;
    private bool _hasShaders;
    private bool _hasPictures;

    private CanvasMesh Builder => field ??= new CanvasMesh(_pictures);

    public void JoinFrames()
    {
        runtime.Loop.On(FramePhase.Layout, Refresh);
        runtime.Graphics.CoveringScene += DrawCovers;
        runtime.Graphics.DrawingScreen += DrawScreen;
        runtime.Graphics.WarmUp(_cover, CanvasVertex.Layout);
        runtime.Scenes.OnSceneUnloaded += ForgetScene;
    }

    public void Expect(Sprite sprite) => _unpainted.Enqueue(sprite);

    /// <summary>Over a black screen, whatever was being drawn before.</summary>
    public void DrawAlone(Canvas canvas)
    {
        var commands = runtime.Graphics.Commands;
        var (target, view) = (commands.Target, commands.View);
        canvas.UpdateLayout();
        canvas.View ??= new CanvasView(canvas);
        canvas.View.Refresh(Builder, _pictures.Generation);

        commands.SetTarget(null);
        commands.SetView(CameraView.Pixels(runtime.Graphics.ScreenSize));
        commands.Clear(Colour.Black);
        canvas.View.DrawOnScreen(commands);
        commands.SetTarget(target);
        commands.SetView(view);
    }

    private void Refresh()
    {
        // The dark frames that no player sees would often not be drawn.
        PaintAhead();
        if (!runtime.Loop.IsDrawing)
            return;

        foreach (var canvas in system.Canvases)
        {
            canvas.View ??= new CanvasView(canvas);
            canvas.View.Refresh(Builder, _pictures.Generation);
            canvas.Renderer?.Show(canvas.View);
        }
    }

    /// <summary>
    /// Paints a few letters, and a few pictures of closed menus, in each of a scene's first frames, which are dark. All
    /// of them at once, when a message comes or a menu opens, would be a hitch.
    /// </summary>
    private void PaintAhead()
    {
        // Without a time in the dark there are only the pictures that are seen at once.
        if (!_hasListedPictures && !runtime.Graphics.WarmsUpGradually)
        {
            var images = runtime.Scene.FindAll<Image>(includeInactive: true);
            foreach (var sprite in images.Select(image => image.Sprite).OfType<Sprite>().Distinct())
                Expect(sprite);
            _hasListedPictures = true;
        }

        for (var painted = 0; painted < PaintedAheadInFrame && _unpainted.TryDequeue(out var sprite); painted++)
            _pictures.Get(sprite);
        for (
            var painted = 0;
            painted < LettersPaintedAheadInFrame && _unpaintedLetters.TryDequeue(out var letter);
            painted++
        )
            _pictures.Get(system.Font.GetGlyph(letter));
    }

    private void ForgetScene()
    {
        _pictures.ForgetSprites();
        _unpainted.Clear();
        _unrehearsed.Clear();
        (_hasListedPictures, _hasShaders, _hasPictures) = (false, false, false);
    }

    /// <summary>
    /// A driver compiles a shader and takes a texture only when it first draws with them, which would be a hitch when a
    /// menu opens. So it gets each kind of batch in a scene's first frame, and the pictures once they are painted.
    /// </summary>
    private void Rehearse()
    {
        if (!_hasShaders)
        {
            List([ImageTexture.White], [ImageTexture.White]);
            _hasShaders = true;
        }
        else if (!_hasPictures && _unpainted.Count == 0)
        {
            List(_pictures.Textures.Sprites, _pictures.Textures.Glyphs);
            _hasPictures = true;
        }

        while (_unrehearsed.Count > 0 && runtime.Graphics.WarmUpTurns.Take())
        {
            var (isOnScreen, batch) = _unrehearsed.Dequeue();
            var material = UiShader.CreateMaterialFor(isOnScreen);
            UiShader.Set(material, batch);
            runtime.Graphics.Rehearse(material, CanvasVertex.Layout);
        }
    }

    private void List(List<ImageTexture> sprites, List<ImageTexture> glyphs)
    {
        foreach (var isOnScreen in (bool[])[true, false])
        foreach (var picture in sprites.Append(null))
        {
            _unrehearsed.Enqueue((isOnScreen, new(picture, Glyphs: null, IsBare: true)));
            foreach (var letters in glyphs.Append(null))
            foreach (var isSweeping in (bool[])[true, false])
                _unrehearsed.Enqueue((isOnScreen, new(picture, letters, isSweeping)));
        }
    }

    private void DrawCovers(CommandBuffer commands)
    {
        foreach (var canvas in system.Canvases)
        {
            if (canvas.IsOnScreen)
                canvas.View?.DrawCovers(commands, _cover);
        }
    }

    private void DrawScreen(CommandBuffer commands)
    {
        Rehearse();
        foreach (var canvas in system.Canvases)
        {
            if (canvas.IsOnScreen)
                canvas.View?.DrawOnScreen(commands);
        }
    }
}
