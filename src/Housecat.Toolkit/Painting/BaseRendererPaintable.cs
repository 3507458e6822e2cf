using Housecat.Engine.Graphics.Renderers;

namespace Housecat.Toolkit.Painting;

/// <summary>Is painted where its renderers stand in the world, as they are posed now.</summary>
public abstract class BaseRendererPaintable : BasePaintable
{
    /// <summary>Or <see cref="Brushes.Brush.EverySubMesh"/>.</summary>
    public int _submesh;

    public override void Draw(PaintingInstance instance)
    {
        foreach (var renderer in GetPaintableRenderers())
            instance.PaintMaterial.Paint(PaintTexture, renderer.GetGeometry(default), _submesh);
    }

    protected abstract Renderer[] GetPaintableRenderers();
}
