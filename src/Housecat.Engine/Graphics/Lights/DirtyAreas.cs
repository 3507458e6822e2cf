using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Lights;

/// <summary>A few rectangles that need redrawing. Neighbours become one where that covers little else.</summary>
internal sealed class DirtyAreas
{
    private const int MostAreas = 12;

    /// <summary>Texels that cost less to draw than another area does.</summary>
    private const float Negligible = 64 * 64;

    public List<Rect> Areas { get; } = [];

    public void Add(Rect area)
    {
        if (SizeOf(area) == 0)
            return;

        while (FindPartner(area) is var partner and >= 0)
        {
            area = Joined(area, Areas[partner]);
            Areas.RemoveAt(partner);
        }
        Areas.Add(area);
    }

    /// <summary>The smallest rectangle round both. One of no size adds nothing.</summary>
    public static Rect Joined(Rect a, Rect b) =>
        SizeOf(a) == 0 ? b
        : SizeOf(b) == 0 ? a
        : Rect.FromMinMax(Vector2.Min(a.Min, b.Min), Vector2.Max(a.Max, b.Max));

    private int FindPartner(Rect area)
    {
        var (partner, least) = (-1, Areas.Count < MostAreas ? Negligible : float.PositiveInfinity);
        for (var i = 0; i < Areas.Count; i++)
        {
            var waste = SizeOf(Joined(area, Areas[i])) - SizeOf(area) - SizeOf(Areas[i]);
            if (waste < least)
                (partner, least) = (i, waste);
        }
        return partner;
    }

    private static float SizeOf(Rect area) => area.Width * area.Height;
}
