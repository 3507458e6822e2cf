/*
 * Holds the registry that links painters to the render pass. Painters reach it through Instance,
 * which is set from OnInitialize until OnDeinitailize, and add or remove their instances by
 * paintable and painter id. The pass reads the same dictionary when it runs, so changes reach it
 * without being handed over.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Toolkit.Rendering;

namespace Housecat.Toolkit.Painting;

/// <summary>Keeps the open painting instances, and has them drawn while there are any.</summary>
public sealed class TexturePainterRenderFeature : ConfigurableRendererFeature
{
    /// <summary>
    /// Keyed by paintable id, then by painter id, whose ascending order is the order of drawing.
    /// The pass holds this very object, so it is emptied and never replaced.
    /// </summary>
    private readonly Dictionary<int, SortedList<int, PaintingInstance>> _paintingInstances = [];
    private readonly PaintingPass _paintingPass;

    public TexturePainterRenderFeature() => _paintingPass = new PaintingPass(_paintingInstances);

    public static TexturePainterRenderFeature? Instance => Runtime.Current.State<Latest>().Feature;

    public bool IsPainting(Painter painter, BasePaintable paintable) =>
        _paintingInstances.TryGetValue(paintable.Id, out var open) && open.ContainsKey(painter.Id);

    public bool AddPaintingInstance(PaintingInstance instance)
    {
        if (!_paintingInstances.TryGetValue(instance.Id.PaintableId, out var open))
            _paintingInstances[instance.Id.PaintableId] = open = [];
        // A pair that is already open keeps its first instance, and the result is false.
        return open.TryAdd(instance.Id.PainterId, instance);
    }

    public void RemovePaintingInstance(PaintingInstance instance) =>
        RemovePaintingInstance(instance.Id.PaintableId, instance.Id.PainterId);

    public void RemovePaintingInstance(int paintableId, int painterId)
    {
        // The emptied list goes too, so that a Count above 0 means that something is open.
        if (_paintingInstances.TryGetValue(paintableId, out var open) && open.Remove(painterId) && open.Count == 0)
            _paintingInstances.Remove(paintableId);
    }

    protected override bool OnInitialize()
    {
        _paintingInstances.Clear();
        Runtime.Current.State<Latest>().Feature = this;
        return true;
    }

    protected override void OnDeinitailize()
    {
        _paintingInstances.Clear();
        Runtime.Current.State<Latest>().Feature = null;
    }

    protected override void OnAddRenderPasses(PassQueue renderer, in RenderingData data)
    {
        if (_paintingInstances.Count > 0)
            renderer.Enqueue(_paintingPass);
    }

    private sealed class Latest
    {
        public TexturePainterRenderFeature? Feature { get; set; }
    }
}
