using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Painting.Brushes;

/// <summary>Paints the bands that a few blades have swept since the last step, each of its own width.</summary>
public sealed class BladesBrush : Brush
{
    /// <summary>Blades are drawn at least this many times along a sweep, and oftener if that would leave gaps.</summary>
    private int _leastSteps;
    private readonly List<(Vector3 From, Vector3 To, float Radius)> _cuts = [];

    protected override Bounds Prepare()
    {
        _leastSteps = Math.Max(GetInt(BrushProperties.Segments), 1);
        _cuts.Clear();
        var sizes = GetFloats(BrushProperties.Size);
        for (var blade = 0; blade < sizes.Length; blade++)
        {
            if (sizes[blade] > 0)
                Sweep(blade, sizes[blade]);
        }

        var reach = new Bounds(_cuts.Count > 0 ? _cuts[0].From : default, Vector3.Zero);
        foreach (var (from, to, radius) in _cuts)
            reach.Encapsulate(new Bounds((from + to) / 2, Vector3.Abs(to - from) + new Vector3(radius * 2)));
        return reach;
    }

    protected override float CoverAt(Vector3 point)
    {
        var cover = 0f;
        foreach (var (from, to, radius) in _cuts)
            cover = MathF.Max(cover, Falloff(DistanceToSegment(point, from, to), radius));
        return cover;
    }

    private void Sweep(int blade, float radius)
    {
        var (from, oldFrom) = (End(BrushProperties.From), End(BrushProperties.PreviousFrom));
        var (to, oldTo) = (End(BrushProperties.To), End(BrushProperties.PreviousTo));
        var steps = Math.Max(_leastSteps, (int)(Vector3.Distance(from, oldFrom) / radius) + 1);
        for (var i = 0f; i <= steps; i++)
            _cuts.Add((Vector3.Lerp(oldFrom, from, i / steps), Vector3.Lerp(oldTo, to, i / steps), radius));

        Vector3 End(ShaderProperty ends) => GetVectors(ends)[blade].AsVector3();
    }
}
