using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Paints;

/// <summary>A character's masks. Claws expect the body's first in the list and the head's third.</summary>
public sealed class CharacterPaintableContainer : ActorModule, IPaintableContainer
{
    /// <summary>Left empty, it takes the trackable ones on and under its object.</summary>
    internal List<BasePaintable> _paintables = [];

    /// <summary>A change of the total by more than this, within a frame, is reported.</summary>
    internal float _progressActionThresold = 0.001f;

    private readonly CategoryProgress _progress = new();

    [Uncalled]
    public event Action? OnProgressChanged;

    public List<BasePaintable> Paintables => _paintables;

    public void StartPaintProgress(PaintableCategory category) => _progress.Start(category);

    [Uncalled]
    public void EndPaintProgress(PaintableCategory category) => _progress.End(category);

    public float GetPaintableProgress(PaintableCategory category) => _progress[category];

    protected override void OnWake()
    {
        if (_paintables.Count == 0)
            _paintables.AddRange(CategoryProgress.TrackableUnder(SceneObject));
    }

    protected override void OnStart() => StartPaintProgress(PaintableCategory.Scars);

    protected override void OnFrame()
    {
        var before = _progress.Total;
        _progress.Rebuild(_paintables);
        if (MathF.Abs(_progress.Total - before) > _progressActionThresold)
            OnProgressChanged?.Invoke();
    }
}
