using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Cars;

/// <summary>Reports each time that the paint on the surface beside it reaches a threshold.</summary>
public sealed class PaintableProgressDetector : Behaviour
{
    internal float _progressThreshold;

    /// <summary>Counts what is bare, for cleaning.</summary>
    internal bool _invertCheck;
    internal bool _paintAllOnComplete;
    internal Colour _colorOnComplete;

    private bool _isPainted;

    public event Action<PaintableProgressDetector>? PaintingCompleted;

    public float Progress { get; private set; }

    private SimpleWorldspacePaintable Paintable => field ??= Require<SimpleWorldspacePaintable>();

    public void PaintAll()
    {
        Progress = 1f;
        Complete(fills: true);
    }

    protected override void OnFrame()
    {
        // Nothing measured yet reads as 0 or less, which must not count as clean.
        var covered = Paintable.Progress;
        Progress =
            covered <= 0f ? 0f
            : _invertCheck ? 1f - covered
            : covered;
        if (Progress < _progressThreshold)
            _isPainted = false;
        else if (!_isPainted)
            Complete(_paintAllOnComplete);
    }

    private void Complete(bool fills)
    {
        _isPainted = true;
        PaintingCompleted?.Invoke(this);
        if (fills)
            Paintable.SetTextureColor(_colorOnComplete);
    }
}
