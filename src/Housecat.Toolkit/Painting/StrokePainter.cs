using Housecat.Engine.Maths;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Toolkit.Painting;

/// <summary>
/// Keeps a stroke open on one list of paintables for as long as it is fed at least every other frame.
/// </summary>
public abstract class StrokePainter<TBrush> : Painter
    where TBrush : Brush, new()
{
    private const int FramesToStrokeEnd = 2;

    public Colour color = Colour.White;

    /// <summary>The share of the radius that is covered fully.</summary>
    public float brushHardness = 0.5f;
    public int brushSegments = 4;

    /// <summary>The radius, in metres.</summary>
    public float brushSize = 0.05f;

    /// <summary>Metres; no line is drawn across a longer step.</summary>
    public float brushSegmentLengthLimit = 0.1f;

    /// <summary>Only texels whose red lies between these two take paint.</summary>
    public float _paintAtGreaterThan;
    public float _paintAtLessThan = 1;

    /// <summary>
    /// What was opened is remembered apart from the list, whose owner may change it during the stroke.
    /// </summary>
    private readonly List<BasePaintable> _open = [];
    private List<BasePaintable>? _currentPaintables;
    private int _endFrame;

    public TBrush BaseMaterial { get; } = new();

    public Colour Color
    {
        set => color = value;
    }

    public float PaintAtGreaterThan
    {
        set => _paintAtGreaterThan = value;
    }

    /// <summary>Whether the next step joins on to the last.</summary>
    protected bool IsDrawing { get; set; }

    public void EndDraw()
    {
        CloseAll();
        (_currentPaintables, IsDrawing) = (null, false);
    }

    protected abstract bool Paints(BasePaintable paintable);

    protected bool IsTooFar(Vector3 from, Vector3 to) =>
        Vector3.DistanceSquared(from, to) > brushSegmentLengthLimit * brushSegmentLengthLimit;

    /// <summary>Moves the stroke to these paintables if it is elsewhere, and gives the brush its settings.</summary>
    protected void KeepStrokeOn(List<BasePaintable> paintables)
    {
        if (paintables != _currentPaintables)
        {
            CloseAll();
            _currentPaintables = paintables;
            foreach (var paintable in paintables)
            {
                if (!Paints(paintable))
                    continue;
                _open.Add(paintable);
                BeginPainting(paintable, BaseMaterial);
            }
        }

        BaseMaterial.SetFloat(BrushProperties.Hardness, brushHardness);
        BaseMaterial.SetInt(BrushProperties.Segments, brushSegments);
        BaseMaterial.SetFloat(BrushProperties.GreaterThan, _paintAtGreaterThan);
        BaseMaterial.SetFloat(BrushProperties.LessThan, _paintAtLessThan);
        BaseMaterial.SetFloat(BrushProperties.Opacity, 1);
        BaseMaterial.SetColour(BrushProperties.Colour, color);
        _endFrame = Time.FrameCount + FramesToStrokeEnd;
    }

    protected override void OnLateFrame()
    {
        if (_currentPaintables is not null && Time.FrameCount >= _endFrame)
            EndDraw();
    }

    protected override void OnDisable() => EndDraw();

    private void CloseAll()
    {
        foreach (var paintable in _open)
            EndCurrentPainting(paintable);
        _open.Clear();
    }
}
