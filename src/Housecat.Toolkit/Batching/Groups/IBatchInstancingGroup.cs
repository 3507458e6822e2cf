using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Toolkit.Batching.Groups;

/// <summary>A group that writes a record of each member into all of that member's merged vertices.</summary>
public interface IBatchInstancingGroup : IBatchGroup
{
    /// <summary>Where in a vertex the record starts.</summary>
    VertexAttribute InstancingAttribute { get; }

    Span<byte> GetInstancingBytes(int index);
}
