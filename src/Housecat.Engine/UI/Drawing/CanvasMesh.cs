using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Text;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Drawing;

/// <summary>
/// Gathers the quads of a canvas into one mesh, starting a new batch only when a texture must change.
/// </summary>
internal sealed class CanvasMesh(PictureCache pictures)
{
    /// <summary>Units of room around a shape for its smoothed edge.</summary>
    public const float EdgeRoom = 1.5f;

    /// <summary>The ems that a glyph's distance field spans from 0 to 1.</summary>
    private const float FieldSpan = 2 * GlyphImage.Range;

    /// <summary>
    /// Square units worth leaving out of a shape. Without a graphics card, every pixel shaded is dear.
    /// </summary>
    private const float SmallestHole = 2500;

    /// <summary>
    /// Square units from which a part without edges is worth a batch of its own, which shades faster.
    /// </summary>
    private const float SmallestBare = 20000;

    private const int MiddleCell = 4;

    private static readonly Vector4 BareStyle = new(-1, 0, 0, 1);

    private readonly List<CanvasVertex> _vertices = [];
    private readonly List<int> _indices = [];
    private readonly List<SubMesh> _subMeshes = [];
    private readonly List<Batch> _batches = [];

    /// <summary>Applies to the quads that are added next.</summary>
    public DrawState State { get; set; }

    /// <summary>The textures of each sub-mesh.</summary>
    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(_batches);

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
        _subMeshes.Clear();
        _batches.Clear();
    }

    public void WriteTo(Mesh mesh) =>
        mesh.Set<CanvasVertex>(
            CanvasVertex.Layout,
            CollectionsMarshal.AsSpan(_vertices),
            CollectionsMarshal.AsSpan(_indices),
            CollectionsMarshal.AsSpan(_subMeshes)
        );

    /// <param name="hidden">A part that is about to be covered, and so need not be drawn.</param>
    public void AddShape(in Shape shape, Colour colour, Rect hidden = default)
    {
        var quad = shape.IsBare ? shape.Rect : FlatSpace.Grow(shape.Rect, EdgeRoom + shape.Blur);
        var middle = shape.Inside(shape.RingWidth + shape.Blur + EdgeRoom);
        var isSolid = shape is { IsBare: false, RingWidth: <= 0, Sweep: >= 1 } && hidden == default;
        var hasBareMiddle = isSolid && IsBare(middle);
        var hole = quad.Intersection(shape.RingWidth > 0 || hasBareMiddle ? middle : hidden);
        if (hole.Width * hole.Height < SmallestHole)
        {
            AddQuad(QuadKind.Plain, quad, default, colour, shape.Rect, shape.Style);
            return;
        }

        ReadOnlySpan<Vector2> cuts = [quad.Min, hole.Min, hole.Max, quad.Max];
        for (var cell = 0; cell < 9; cell++)
        {
            if (cell != MiddleCell)
                AddQuad(QuadKind.Plain, Cell(cuts, cell), default, colour, shape.Rect, shape.Style);
        }
        if (hasBareMiddle)
            AddQuad(QuadKind.Plain, hole, default, colour, shape.Rect, BareStyle);
    }

    /// <summary>Stretches a sprite over a shape, and keeps the part inside <paramref name="shown"/>.</summary>
    public void AddSprite(Sprite sprite, Rect window, in Shape shape, Rect shown, Colour colour)
    {
        var (region, rect) = (pictures.Get(sprite), shape.Rect);
        region = region with
        {
            Uv = new Rect(region.Uv.Min + region.Uv.Size * window.Min, region.Uv.Size * window.Size),
        };
        var kind = sprite.Texture is null ? QuadKind.PaintedSprite : QuadKind.TextureSprite;
        var border = new Vector2(MathF.Min(sprite.Border, MathF.Min(rect.Width, rect.Height) / 2));
        var uvBorder = region.Uv.Size * sprite.Border / sprite.Size;
        ReadOnlySpan<Vector2> cuts = [rect.Min, rect.Min + border, rect.Max - border, rect.Max];
        ReadOnlySpan<Vector2> uvs = [region.Uv.Min, region.Uv.Min + uvBorder, region.Uv.Max - uvBorder, region.Uv.Max];

        for (var cell = 0; cell < 9; cell++)
        {
            var (slice, uv) = (Cell(cuts, cell), Cell(uvs, cell));
            var quad = slice.Intersection(shown);
            if (quad.Width <= 0 || quad.Height <= 0)
                continue;

            var uvPerUnit = uv.Size / slice.Size;
            var shownUv = new Rect(uv.Min + (quad.Min - slice.Min) * uvPerUnit, quad.Size * uvPerUnit);
            AddQuad(kind, quad, region with { Uv = shownUv }, colour, rect, shape.Style);
        }
    }

    /// <summary>Swell and blur are in ems.</summary>
    public void AddGlyph(Glyph glyph, Vector2 pen, float size, Colour colour, float swell, float blur)
    {
        if (size <= 0 || pictures.Get(glyph) is not var (region, bounds))
            return;

        var quad = new Rect(pen + bounds.Min * size, bounds.Size * size);
        var style = new Vector4(-1, swell / FieldSpan, MathF.Min(2 * blur / FieldSpan, 1), 0);
        AddQuad(QuadKind.Letter, quad, region, colour, quad, style, shapeUnit: size * FieldSpan);
    }

    /// <summary>One of the nine rectangles between four cuts each way.</summary>
    private static Rect Cell(ReadOnlySpan<Vector2> cuts, int cell)
    {
        var (row, column) = Math.DivRem(cell, 3);
        return Rect.FromMinMax(
            new Vector2(cuts[column].X, cuts[row].Y),
            new Vector2(cuts[column + 1].X, cuts[row + 1].Y)
        );
    }

    /// <param name="part">Of a shape or picture, without its edges.</param>
    private bool IsBare(Rect part) => State.Clip is null && part.Width * part.Height >= SmallestBare;

    private void AddQuad(
        QuadKind kind,
        Rect quad,
        AtlasRegion source,
        Colour colour,
        Rect shape,
        Vector4 style,
        float shapeUnit = 1
    )
    {
        var state = State;
        var clip = state.Clip ?? default;
        if (state.Clip is not null && !clip.Overlaps(FlatSpace.Enclose(quad, state.ToCanvas)))
            return;

        var tint = colour * state.Tint;
        var isBare = kind is QuadKind.Plain or QuadKind.PaintedSprite && style.X < 0 && IsBare(quad);
        JoinBatch(
            kind == QuadKind.Letter
                ? new Batch(null, source.Texture)
                : new Batch(
                    source.Texture,
                    null,
                    IsSweeping: style is { X: >= 0, W: < 1 },
                    IsBare: isBare,
                    HidesScene: isBare && kind == QuadKind.Plain && tint.A >= 1
                )
        );
        var first = _vertices.Count;
        _indices.AddRange(first, first + 2, first + 1, first + 1, first + 2, first + 3);
        for (var i = 0; i < 4; i++)
        {
            var corner = new Vector2(i % 2, i / 2);
            var point = quad.Min + quad.Size * corner;
            _vertices.Add(
                new CanvasVertex(
                    Vector3.Transform(new Vector3(point, 0), state.ToCanvas),
                    tint,
                    new Vector4(
                        source.Uv.Min + source.Uv.Size * corner,
                        (float)kind,
                        state.Clip is null ? -1 : state.ClipRadius
                    ),
                    new Vector4((point - shape.Centre) / shapeUnit, shape.Width / 2, shape.Height / 2),
                    style,
                    new Vector4(clip.Centre, clip.Width / 2, clip.Height / 2)
                )
            );
        }

        _subMeshes[^1] = _subMeshes[^1] with { IndexCount = _indices.Count - _subMeshes[^1].IndexStart };
    }

    private void JoinBatch(Batch needed)
    {
        if (_batches.Count > 0 && _batches[^1].Joined(needed) is { } joined)
        {
            _batches[^1] = joined;
            return;
        }

        _batches.Add(needed);
        _subMeshes.Add(new SubMesh(_indices.Count, 0));
    }

    /// <param name="IsSweeping">Whether a shape is drawn only part of the way round, which is dear to find out.</param>
    /// <param name="IsBare">Whether it has neither edges nor letters.</param>
    /// <param name="HidesScene">Whether nothing at all shows through it.</param>
    public readonly record struct Batch(
        Texture? Sprites,
        Texture? Glyphs,
        bool IsSweeping = false,
        bool IsBare = false,
        bool HidesScene = false
    )
    {
        /// <summary>One batch that serves both, if there is one.</summary>
        public Batch? Joined(Batch other)
        {
            if (IsBare || other.IsBare)
                return this == other ? this : null;

            return Agree(Sprites, other.Sprites) && Agree(Glyphs, other.Glyphs)
                ? new Batch(Sprites ?? other.Sprites, Glyphs ?? other.Glyphs, IsSweeping || other.IsSweeping)
                : null;
        }

        private static bool Agree(Texture? a, Texture? b) => a is null || b is null || a == b;
    }
}
