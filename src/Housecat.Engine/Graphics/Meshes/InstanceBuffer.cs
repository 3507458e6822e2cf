using System.Runtime.InteropServices;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>
/// Where the copies of a mesh stand, for drawing them all at once. Sent to the device only when changed.
/// </summary>
public sealed class InstanceBuffer : GraphicsResource
{
    private readonly List<MeshInstance> _instances = [];

    public int Count => _instances.Count;
    public ReadOnlySpan<MeshInstance> Instances => CollectionsMarshal.AsSpan(_instances);

    public void Clear()
    {
        _instances.Clear();
        Version++;
    }

    public void Add(in Matrix4x4 matrix) => Add(matrix, Colour.White);

    public void Add(in Matrix4x4 matrix, Colour colour)
    {
        _instances.Add(new MeshInstance(matrix, colour));
        Version++;
    }
}
