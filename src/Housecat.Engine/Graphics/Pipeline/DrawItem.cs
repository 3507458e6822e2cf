using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>One material of a renderer that a camera sees, with what it is sorted by.</summary>
public readonly record struct DrawItem(Renderer Renderer, Material Material, int Slot, int Queue, float Depth)
    : IComparable<DrawItem>
{
    public int CompareTo(DrawItem other) =>
        (Queue, Renderer.SortingOrder, Depth, Renderer.InstanceId, Slot).CompareTo(
            (other.Queue, other.Renderer.SortingOrder, other.Depth, other.Renderer.InstanceId, other.Slot)
        );
}
