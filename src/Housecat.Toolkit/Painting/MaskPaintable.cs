using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Painting.Brushes;
using Housecat.Toolkit.Painting.Comparing;

namespace Housecat.Toolkit.Painting;

/// <summary>
/// Shows its paint through a texture slot of the renderer beside it, and measures it against a target.
/// </summary>
public abstract class MaskPaintable : BaseRendererPaintable
{
    /// <summary>
    /// Keeps a copy of the paint before each stroke, so that where faces overlap it isn't laid on twice.
    /// </summary>
    public bool _isTextureReadable;
    public string _textureName = "_Mask1";
    public Colour _defaultColor = Colour.White;

    /// <summary>Texels along a side. A target's width takes its place.</summary>
    public int _resolution = 1024;
    public ImageTexture? _compareTexture;

    /// <summary>Measures all through a stroke. Otherwise the progress trails by up to two strokes.</summary>
    public bool _continuousTracker;

    private Renderer[] _renderer = [];
    private BaseTextureComparer? _textureComparer;
    private bool _isDrawing;

    public int Resolution => _compareTexture?.Width ?? _resolution;

    public float Progress => _textureComparer?.Similarity ?? -1;

    [NotCloned]
    public ImageTexture? PaintTextureCopy { get; set; }

    protected virtual bool RefreshesCopy => true;

    public void ResetTexture() => Fill(_defaultColor);

    public override void Draw(PaintingInstance instance)
    {
        var paint = PaintTexture;
        var previous = RefreshesCopy ? PaintTextureCopy : null;
        if (previous is not null)
            paint.Bytes.CopyTo(previous.Bytes);
        instance.PaintMaterial.SetTexture(BrushProperties.PreviousMap, previous);
        base.Draw(instance);
    }

    public override void OnBeginDraw(Painter painter) => _isDrawing = true;

    public override void OnEndDraw(Painter painter)
    {
        _textureComparer?.Update();
        _isDrawing = false;
    }

    protected abstract BaseTextureComparer? CreateComparer(ImageTexture target, ImageTexture paint);

    protected void Fill(Colour colour)
    {
        PaintingUtils.ClearRenderTexture(PaintTexture, colour);
        if (PaintTextureCopy is { } copy)
            PaintingUtils.ClearRenderTexture(copy, colour);
    }

    protected override Renderer[] GetPaintableRenderers() =>
        _renderer.Length > 0 ? _renderer : _renderer = [Require<Renderer>()];

    protected override ImageTexture CreateRenderTexture()
    {
        var paint = PaintingUtils.NewPaintTexture(Resolution, _defaultColor);
        if (_isTextureReadable)
            PaintTextureCopy = PaintingUtils.NewPaintTexture(Resolution, _defaultColor);
        foreach (var material in GetPaintableRenderers()[0].SharedMaterials)
            material.SetTexture(_textureName, paint);
        _textureComparer = CreateComparer(_compareTexture ??= new ImageTexture(Resolution, Resolution), paint);
        return paint;
    }

    protected override void OnStart() => _textureComparer?.Update();

    protected override void OnFrame()
    {
        if (_continuousTracker && _isDrawing)
            _textureComparer?.Update();
    }

    protected override void OnDestroy()
    {
        _textureComparer?.Dispose();
        base.OnDestroy();
        PaintTextureCopy?.Dispose();
    }
}
