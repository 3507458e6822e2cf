/*
 * Redraws the parts of the shadow map that changed, in three layers: Settled keeps the casters
 * that stay still, Sharp adds the others to a copy of it, and Final is Sharp blurred. Redraw works
 * from the lists that FindChanges, Track and Erase fill. The textures wrap round, so each area is
 * first cut into pieces, and Confine must set the view and scissor for a piece before anything is
 * drawn in it.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Lights;

// Drawing the changed areas, one layer upon the other.
internal sealed partial class ShadowMap
{
    /// <summary>
    /// What may be drawn in one frame of the casters that come into sight. A whole room would double the frame's work,
    /// and nobody sees that its shadows take a few frames.
    /// </summary>
    private static readonly DrawStatistics MostNewWork = new(Draws: 20, Triangles: 8000);

    private static readonly Shader CasterShader = BuiltInShaders.Load("ShadowCaster.glsl");
    private static readonly Shader BlurShader = BuiltInShaders.Load("ShadowBlur.glsl");
    private static readonly Shader CopyShader = BuiltInShaders.Load("Copy.glsl");

    private readonly Material _caster = new(CasterShader);
    private readonly Material _blur = new(BlurShader);

    /// <summary>Drawn, since a device may copy on the spot, and wait for all its work before that.</summary>
    private readonly Material _settled = new(CopyShader);

    /// <summary>
    /// Shared by both PiecesOf methods, which refill it. Calling either inside a loop over its
    /// result would break that loop.
    /// </summary>
    private readonly List<Piece> _pieces = [];

    private CommandBuffer Commands => graphics.Commands;

    private void Redraw(Layers layers)
    {
        // _settledChanges needn't be counted, as Erase adds the same area to _changes.
        if (_changes.Areas.Count + _settling.Count + _appearing.Count == 0)
            return;

        Commands.SetTarget(layers.Settled);
        foreach (var renderer in _settling)
        {
            // Marked before the cleared areas are redrawn, so a clear that cuts into this caster
            // also draws it back. Sharp already shows it and needs no change.
            renderer.Shadow.IsSettled = true;
            DrawWithin(renderer.Shadow.Area.Intersection(_window), renderer);
        }

        foreach (var piece in PiecesOf(_settledChanges))
        {
            Confine(piece);
            Commands.Clear(Colour.Clear);
            DrawCasters(piece.Area, settled: true);
        }
        // What has moved is enough for one frame, and never redrawn in the next.
        if (!_hasMovers)
            DrawAppearing();

        Commands.SetTarget(layers.Sharp);
        // Every piece of Sharp is finished before blurring starts, because the blur also reads
        // texels beyond the piece it fills.
        foreach (var piece in PiecesOf(_changes))
        {
            Confine(piece);
            Commands.DrawOverTarget(_settled);
            DrawCasters(piece.Area, settled: false);
        }

        Commands.SetTarget(layers.Final);
        foreach (var piece in PiecesOf(_changes))
        {
            Confine(piece);
            Commands.DrawOverTarget(_blur);
        }
        _settledChanges.Areas.Clear();
        _changes.Areas.Clear();
    }

    /// <summary>
    /// Expects Settled as the target, and must run before Sharp is redrawn, since it adds to
    /// _changes. Casters left over keep their old footprint, so Track offers them again in the next
    /// frame.
    /// </summary>
    private void DrawAppearing()
    {
        var before = graphics.Statistics;
        foreach (var (caster, footprint) in _appearing)
        {
            var (draws, triangles) = graphics.Statistics;
            // Checked before each caster, so one may overshoot: after 19 draws, a caster that
            // takes three brings it to 22. Even a caster over the triangle limit thus gets its
            // turn.
            if (draws - before.Draws >= MostNewWork.Draws || triangles - before.Triangles >= MostNewWork.Triangles)
                return;
            caster.Shadow = footprint with { Missing = default };
            _changes.Add(footprint.Missing);
            DrawWithin(footprint.Missing, caster);
        }
    }

    /// <summary>
    /// Only clears: it neither draws casters back nor records a change, and it leaves Settled as
    /// the target. The layers must exist.
    /// </summary>
    private void ClearSettled(Rect area)
    {
        Commands.SetTarget(_layers!.Settled);
        foreach (var piece in PiecesOf(area))
        {
            Confine(piece);
            Commands.Clear(Colour.Clear);
        }
    }

    private void DrawWithin(Rect area, Renderer caster)
    {
        foreach (var piece in PiecesOf(area))
        {
            Confine(piece);
            Draw(caster);
        }
    }

    private void DrawCasters(Rect area, bool settled)
    {
        foreach (var renderer in _casters)
        {
            // Casters are drawn whole and the scissor trims them, so the area must be the piece
            // last confined.
            if (renderer.Shadow.IsSettled == settled && renderer.Shadow.Area.Overlaps(area))
                Draw(renderer);
        }
    }

    private void Draw(Renderer renderer)
    {
        for (var slot = 0; slot < renderer.SharedMaterials.Length; slot++)
        {
            if (renderer.SharedMaterials[slot].RenderQueue <= RenderQueues.LastOpaque)
                Commands.DrawGuarded(renderer, _caster, slot, isShadow: true);
        }
    }

    private List<Piece> PiecesOf(DirtyAreas areas)
    {
        _pieces.Clear();
        foreach (var area in areas.Areas)
            AddPieces(area);
        return _pieces;
    }

    private List<Piece> PiecesOf(Rect area)
    {
        _pieces.Clear();
        AddPieces(area);
        return _pieces;
    }

    /// <summary>
    /// Cuts an area where the textures' far edges meet their near ones. What lies beyond the window has no place.
    /// </summary>
    private void AddPieces(Rect area)
    {
        area = area.Intersection(_window);
        var size = _window.Size;
        var first = new Vector2(MathF.Floor(_window.X / size.X), MathF.Floor(_window.Y / size.Y));
        // A window as large as the textures touches at most two sheets each way. With a size of
        // 1024 and the window at 300, an area from 1000 to 1100 across becomes 1000 to 1024 on
        // sheet 0 and 1024 to 1100 on sheet 1.
        for (var i = 0; i < 4; i++)
        {
            var sheet = first + new Vector2(i % 2, i / 2);
            var part = area.Intersection(new Rect(sheet * size, size));
            if (part.Width > 0 && part.Height > 0)
                _pieces.Add(new Piece(part, sheet));
        }
    }

    private void Confine(Piece piece)
    {
        // Clip space is 2 wide, so -2 moves the picture by one whole sheet. The scissor moves
        // equally: 1024 to 1100 on sheet 1 becomes 0 to 76.
        var shift = Matrix4x4.CreateTranslation(new Vector3(-2 * piece.Sheet, 0));
        Commands.SetView(_view with { Projection = _view.Projection * shift });
        Commands.SetScissor(
            piece.Area with
            {
                X = piece.Area.X - piece.Sheet.X * _window.Width,
                Y = piece.Area.Y - piece.Sheet.Y * _window.Height,
            }
        );
    }

    /// <param name="Area">Texels.</param>
    /// <param name="Sheet">How many times the textures' size it lies from the first texel.</param>
    private readonly record struct Piece(Rect Area, Vector2 Sheet);

    private sealed class Layers(int size) : IDisposable
    {
        public int Size => size;
        public RenderTexture Settled { get; } = Create(size, TextureFormat.Rg16);
        public RenderTexture Sharp { get; } = Create(size, TextureFormat.Rg16);
        public RenderTexture Final { get; } = Create(size, TextureFormat.Rgba16);

        public void Dispose()
        {
            foreach (var texture in new[] { Settled, Sharp, Final })
                texture.Dispose();
        }

        /// <summary>
        /// Repeat lets a sample past one edge read the opposite one, where AddPieces has put the
        /// neighbouring texels.
        /// </summary>
        private static RenderTexture Create(int size, TextureFormat format) =>
            new(size, size, format) { Wrap = TextureWrap.Repeat };
    }
}
