using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Toolkit.Batching.Elements;

/// <summary>
/// An element with a record in its merged vertices, which stands in for its renderer's own properties.
/// </summary>
public abstract class BatchableInstancingBehaviour<TSharedData, TInstanceData> : BatchableBehaviour<TSharedData>
    where TSharedData : struct, IBaseSharedData
    where TInstanceData : unmanaged
{
    private Material? _usualMaterial;

    public IBatchInstancingGroup? ParentInstancingGroup => (IBatchInstancingGroup?)ParentGroup;

    /// <summary>Only while it is in a group. A change shows at the next rebuild.</summary>
    public ref TInstanceData InstanceData =>
        ref MemoryMarshal.AsRef<TInstanceData>(ParentInstancingGroup!.GetInstancingBytes(SharedDataIndex));

    public abstract TInstanceData CreateDefaultInstanceData();

    internal override bool PrepareToJoin(IBatchGroup group)
    {
        if (group is not IBatchInstancingGroup)
            throw new InvalidOperationException(
                "BatchableInstancingBehaviour should be used only with IBatchInstancingGroup"
            );

        var canJoin = base.PrepareToJoin(group);
        _usualMaterial ??= Renderer?.SharedMaterials.ElementAtOrDefault(_subMesh);
        return canJoin;
    }

    // The group's material reads the record, so it may be another than the element's.
    private protected override bool HasMaterialFor(IBatchGroup group, MeshRenderer own) =>
        own.SharedMaterials[_subMesh] == _usualMaterial;
}
