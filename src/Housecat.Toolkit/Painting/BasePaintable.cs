using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Painting;

/// <summary>A surface with a texture of its own for brushes to paint.</summary>
public abstract class BasePaintable : Behaviour
{
    /// <summary>Otherwise the texture is made when it is first needed.</summary>
    public bool createTextureOnAwake;

    private ImageTexture? _renderTexture;

    public int Id { get; private set; }

    public ImageTexture PaintTexture => _renderTexture ??= CreateRenderTexture();

    public abstract void Draw(PaintingInstance instance);

    public virtual void OnBeginDraw(Painter painter) { }

    public virtual void OnEndDraw(Painter painter) { }

    protected abstract ImageTexture CreateRenderTexture();

    protected override void OnWake()
    {
        Id = IDGenerator.GetNext();
        if (createTextureOnAwake)
            _renderTexture ??= CreateRenderTexture();
    }

    protected override void OnDestroy() => _renderTexture?.Dispose();
}
