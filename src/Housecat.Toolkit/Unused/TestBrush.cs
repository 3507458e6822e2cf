/*
 * Casts a ray at each physics step and gives the brush a segment from the last point hit to the
 * present one. MoveTo starts and ends the painting as the ray passes from one paintable to
 * another, and must run first, since it clears the last point and may leave nothing to paint.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Painting;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Toolkit.Unused;

/// <summary>
/// The simplest painter: it paints where it points, on a <see cref="TestSurface"/> with a mesh collider.
/// </summary>
public sealed class TestBrush : Painter
{
    public LayerMask targetLayers = LayerMask.All;
    public float drawDistance;
    public Colour color = Colour.White;
    public float brushSize = 0.003f;
    public float brushHardness = 0.5f;
    public int brushSegments = 4;

    /// <summary>In texture coordinates.</summary>
    public float brushSegmentLengthLimit = 0.01f;

    private readonly StrokeBrush _brush = new();
    private BasePaintable? _paintable;
    private (Vector2 Uv, Vector3 Point)? _last;

    protected override void OnPhysicsStep()
    {
        var isHit = Physics.Raycast(Transform.Position, Transform.Forward, out var hit, drawDistance, targetLayers);
        MoveTo(isHit ? hit.Collider.Get<BasePaintable>() : null);
        if (_paintable is null)
            return;

        // The point is kept in the collider's own space, so the last one still fits after the
        // object has moved.
        var now = (Uv: hit.TextureCoordinate, Point: hit.Collider.Transform.InverseTransformPoint(hit.Point));
        // A longer jump starts afresh from a segment of no length: at a limit of 0.01, a step of
        // 0.008 is joined to the last point and one of 0.02 is not.
        var before = _last is { } last && Vector2.Distance(last.Uv, now.Uv) <= brushSegmentLengthLimit ? last : now;
        _brush.SetVector(BrushProperties.UvPosition, new Vector4(now.Uv, before.Uv.X, before.Uv.Y));
        _brush.SetVector(BrushProperties.Position, now.Point);
        _brush.SetVector(BrushProperties.PreviousPosition, before.Point);
        _last = now;
    }

    private void MoveTo(BasePaintable? paintable)
    {
        if (paintable == _paintable)
            return;

        if (_paintable is not null)
            EndCurrentPainting(_paintable);
        (_paintable, _last) = (paintable, null);
        if (paintable is null)
            return;

        // The settings are read only here, so a change to them shows when the ray next enters a
        // paintable.
        _brush.SetColour(BrushProperties.Colour, color);
        _brush.SetFloat(BrushProperties.Size, brushSize);
        _brush.SetFloat(BrushProperties.Hardness, brushHardness);
        _brush.SetInt(BrushProperties.Segments, brushSegments);
        BeginPainting(paintable, _brush);
    }
}
