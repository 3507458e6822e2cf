using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>One material of a renderer that a camera sees, with what it is sorted by.</summary>
/// <param name="IsDetailed">Has many triangles for its size in the picture.</param>
public readonly record struct DrawItem(
    Renderer Renderer,
    Material Material,
    int Slot,
    int Queue,
    bool IsDetailed,
    float Depth
) : IComparable<DrawItem>
{
    private (int, int, bool, float, int, int) Order =>
        (Queue, Renderer.SortingOrder, IsDetailed, Depth, Renderer.InstanceId, Slot);

    public int CompareTo(DrawItem other) => Order.CompareTo(other.Order);
}
