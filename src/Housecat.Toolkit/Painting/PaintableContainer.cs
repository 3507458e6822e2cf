using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Painting;

/// <summary>What brushes look for on an object that they touch.</summary>
public sealed class PaintableContainer : Behaviour, IPaintableContainer
{
    /// <summary>Left empty, it takes the trackable ones on and under its object.</summary>
    public List<BasePaintable> _paintables = [];

    private readonly CategoryProgress _progress = new();

    public List<BasePaintable> Paintables => _paintables;

    public void StartPaintProgress(PaintableCategory category) => _progress.Start(category);

    public void EndPaintProgress(PaintableCategory category) => _progress.End(category);

    public float GetPaintableProgress(PaintableCategory category) => _progress[category];

    protected override void OnWake()
    {
        if (_paintables.Count == 0)
            _paintables.AddRange(CategoryProgress.TrackableUnder(SceneObject));
    }

    protected override void OnFrame() => _progress.Rebuild(_paintables);
}
