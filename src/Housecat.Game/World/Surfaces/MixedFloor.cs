using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Surfaces;

/// <summary>Beside the marker of a floor that runs through several rooms: what it is made of in each.</summary>
public sealed class MixedFloor : Component
{
    private readonly List<(Rect Area, SurfaceMaterial Material)> _rooms = [];

    /// <param name="area">In the world's x and z.</param>
    public void Add(Rect area, SurfaceMaterial material) => _rooms.Add((area, material));

    public SurfaceMaterial? At(Vector3 point)
    {
        foreach (var (area, material) in _rooms)
            if (area.Contains(new Vector2(point.X, point.Z)))
                return material;
        return null;
    }
}
