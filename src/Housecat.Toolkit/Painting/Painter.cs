using Housecat.Engine.Scenes;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Toolkit.Painting;

/// <summary>Puts brushes to work on paintables. While one is open it is drawn once a frame.</summary>
public class Painter : Behaviour
{
    /// <summary>Null in a scene without the feature, where nothing is painted.</summary>
    private TexturePainterRenderFeature? _painter;

    public event Action? OnBeginPainting;
    public event Action? OnEndPainting;

    public int Id { get; private set; }

    public static bool IsPainting(Painter painter, BasePaintable paintable) =>
        TexturePainterRenderFeature.Instance?.IsPainting(painter, paintable) ?? false;

    public void BeginPainting(BasePaintable paintable, Brush paintMaterial)
    {
        if (_painter is null || _painter.IsPainting(this, paintable))
            return;

        _painter.AddPaintingInstance(new PaintingInstance(this, paintable, paintMaterial));
        paintable.OnBeginDraw(this);
        OnBeginPainting?.Invoke();
    }

    public void EndCurrentPainting(BasePaintable paintable)
    {
        _painter?.RemovePaintingInstance(paintable.Id, Id);
        paintable.OnEndDraw(this);
        OnEndPainting?.Invoke();
    }

    protected override void OnStart() => (_painter, Id) = (TexturePainterRenderFeature.Instance, IDGenerator.GetNext());
}
