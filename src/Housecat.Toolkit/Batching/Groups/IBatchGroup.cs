using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Toolkit.Batching.Merging;

namespace Housecat.Toolkit.Batching.Groups;

/// <summary>A group as the batcher drives it.</summary>
public interface IBatchGroup
{
    int InstanceId { get; }
    string Name { get; }
    Mesh? BatchedMesh { get; }
    MeshRenderer Renderer { get; }
    bool CanBatchGroup { get; }
    bool NeedToBeForceReBatched { get; }
    bool HasElementsChanges { get; }

    /// <summary>Metres of detail that the merged mesh loses where far begins; 0 if it stays as it is.</summary>
    float FarDetail { get; }

    /// <summary>What the last pass decided.</summary>
    BatchState BatchState { get; set; }

    /// <summary>Of the members that were merged in the last pass.</summary>
    ulong Hash { get; set; }

    /// <summary>From the world to the merged mesh's space.</summary>
    Matrix4x4 TransformMatrix { get; }

    /// <summary>What merged vertices carry besides the members' own attributes.</summary>
    VertexAttributeFlags GetBaseVertexFlags();

    /// <summary>Lets waiting elements in and out.</summary>
    void UpdateGroup();

    /// <summary>Lists the members that may be merged now, and their positions in the group.</summary>
    BatchState TryToBatch(List<BatchElementData> candidates, List<int> hashData);

    void SetupMesh(Mesh mesh);

    /// <summary>Takes effect at the next <see cref="PostBatchUpdate"/>.</summary>
    void UpdateRenderVisibility(bool visible);

    /// <summary>Switches the group's renderer and its members' to match the merged mesh.</summary>
    void PostBatchUpdate();
}

/// <summary>A group as its members see it.</summary>
public interface IBatchGroup<TSharedData> : IBatchGroup
    where TSharedData : struct, IBaseSharedData
{
    ref TSharedData SharedDataAt(int index);

    /// <summary>Drops a member at once. Its place is taken by the last.</summary>
    void RemoveInternalData(int index);
}
