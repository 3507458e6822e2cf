using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Lights;

/// <summary>A few rectangles that need redrawing. Those that overlap become one.</summary>
internal sealed class DirtyAreas
{
    private const int MostAreas = 8;

    public List<Rect> Areas { get; } = [];

    public void Add(Rect area)
    {
        for (var i = Areas.Count - 1; i >= 0; i--)
        {
            var other = Areas[i];
            if (!other.Overlaps(area) && Areas.Count < MostAreas)
                continue;

            area = Rect.FromMinMax(Vector2.Min(area.Min, other.Min), Vector2.Max(area.Max, other.Max));
            Areas.RemoveAt(i);
            i = Areas.Count;
        }
        Areas.Add(area);
    }
}
