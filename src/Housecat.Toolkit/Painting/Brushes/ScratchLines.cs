using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Toolkit.Painting.Brushes;

/// <summary>
/// The lines that blades have cut into one skin. They may cross, but not run side by side, so that they stay lines
/// however often the same place is raked and however it moves meanwhile.
/// </summary>
internal sealed class ScratchLines
{
    /// <summary>Metres between two lines.</summary>
    private const float Gap = 0.013f;

    /// <summary>Cosines. Lines that meet at less are side by side; one that bends more sharply ends there.</summary>
    private const float SideBySide = 0.6f;
    private const float SharpestBend = 0.7f;

    /// <summary>
    /// Metres. A blade that wavers by less leaves nothing, and one that moves further at once has jumped.
    /// </summary>
    private const float Step = 0.006f;
    private const float LongestStep = 0.05f;

    /// <summary>Metres that a fast blade moves before the skin is felt for again, which is seldom flat.</summary>
    private const float Stride = 0.025f;

    /// <summary>Metres. What ends before is only a nick, and isn't shown.</summary>
    private const float LeastLine = 0.024f;

    /// <summary>Metres round a place, and of lines there that are enough.</summary>
    private const float Patch = 0.03f;
    private const float MostInPatch = 0.13f;

    private readonly List<(SkinPoint From, SkinPoint To, int Line)> _cuts = [];

    /// <summary>Where the cuts are now, in the mesh's space as all else here.</summary>
    private readonly List<(Vector3 From, Vector3 To)> _places = [];
    private int _lines;

    public void Follow(Mesh mesh, in AttributeView positions)
    {
        CollectionsMarshal.SetCount(_places, _cuts.Count);
        for (var i = 0; i < _cuts.Count; i++)
            _places[i] = (_cuts[i].From.On(mesh, positions), _cuts[i].To.On(mesh, positions));
    }

    /// <summary>Moves a blade on, and adds what is now to be seen of its line.</summary>
    public void Draw(
        ref Blade blade,
        Vector3 from,
        Vector3 to,
        Mesh mesh,
        in AttributeView positions,
        List<(Vector3 From, Vector3 To)> seen
    )
    {
        if (blade.Point is { } last)
        {
            // The skin has taken the line's end along.
            var drift = last.On(mesh, positions) - blade.Place;
            var (start, end) = (blade.From + drift, blade.To + drift);
            var strides = (int)(Vector3.Distance(start, from) / Stride);
            for (var stride = 1f; stride <= strides; stride++)
            {
                var share = stride / (strides + 1);
                Cut(ref blade, Vector3.Lerp(start, from, share), Vector3.Lerp(end, to, share), mesh, positions, seen);
            }
        }
        Cut(ref blade, from, to, mesh, positions, seen);
    }

    /// <summary>Takes a blade off the skin.</summary>
    public void Lift(ref Blade blade)
    {
        EndLine(ref blade);
        blade.Point = null;
    }

    private void Cut(
        ref Blade blade,
        Vector3 from,
        Vector3 to,
        Mesh mesh,
        in AttributeView positions,
        List<(Vector3 From, Vector3 To)> seen
    )
    {
        if (SkinPoint.Between(from, to, mesh, positions) is not { } point)
        {
            Lift(ref blade);
            return;
        }

        var place = point.On(mesh, positions);
        if (blade.Point is { } last)
        {
            var start = last.On(mesh, positions);
            if (Vector3.Distance(start, place) < Step)
                return;
            Lengthen(ref blade, (last, point), (start, place), seen);
        }
        (blade.Point, blade.Place, blade.From, blade.To) = (point, place, from, to);
    }

    private void Lengthen(
        ref Blade blade,
        (SkinPoint From, SkinPoint To) cut,
        (Vector3 From, Vector3 To) place,
        List<(Vector3 From, Vector3 To)> seen
    )
    {
        var length = Vector3.Distance(place.From, place.To);
        var way = (place.To - place.From) / length;
        if (Vector3.Dot(way, blade.Way) < SharpestBend)
            EndLine(ref blade);
        if (length > LongestStep || !HasRoom(place.To, way, blade.Line))
        {
            EndLine(ref blade);
            return;
        }

        if (blade.Line == 0)
            blade.Line = ++_lines;
        _cuts.Add((cut.From, cut.To, blade.Line));
        _places.Add(place);
        var wasSeen = blade.Length >= LeastLine;
        (blade.Way, blade.Length) = (way, blade.Length + length);
        if (blade.Length < LeastLine)
            return;

        for (var i = wasSeen ? _cuts.Count - 1 : 0; i < _cuts.Count; i++)
            if (_cuts[i].Line == blade.Line)
                seen.Add(_places[i]);
    }

    private void EndLine(ref Blade blade)
    {
        for (var i = _cuts.Count - 1; i >= 0 && blade.Length < LeastLine; i--)
        {
            if (_cuts[i].Line != blade.Line)
                continue;
            _cuts.RemoveAt(i);
            _places.RemoveAt(i);
        }
        (blade.Line, blade.Way, blade.Length) = (0, default, 0);
    }

    private bool HasRoom(Vector3 at, Vector3 way, int own)
    {
        var (inPatch, trail) = (0f, 0f);
        for (var i = _cuts.Count - 1; i >= 0; i--)
        {
            var (from, to) = _places[i];
            var length = Vector3.Distance(from, to);
            if (Vector3.DistanceSquared((from + to) / 2, at) < Patch * Patch)
                inPatch += length;
            if (_cuts[i].Line == own && (trail += length) < 2 * Gap)
                continue;
            if (
                MathF.Abs(Vector3.Dot(to - from, way)) > SideBySide * length
                && Brush.DistanceToSegment(at, from, to) < Gap
            )
                return false;
        }
        return inPatch < MostInPatch;
    }

    internal struct Blade
    {
        /// <summary>Where its line has come to, or null in the air.</summary>
        public SkinPoint? Point;

        // The point, the blade's end and its tip at that moment.
        public Vector3 Place;
        public Vector3 From;
        public Vector3 To;

        /// <summary>0 while it draws none.</summary>
        public int Line;
        public Vector3 Way;
        public float Length;
    }
}
