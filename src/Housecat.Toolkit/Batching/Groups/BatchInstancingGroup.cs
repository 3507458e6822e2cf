/*
 * Adds one more list to the group, with a record for each member at the same position as its other
 * data. OnWake takes the vertex attributes for the records from the provider, and
 * GetBaseVertexFlags adds them to the merged layout. During a rebuild the batcher hands the group
 * to its job as an IBatchInstancingGroup, which offers the records as bytes.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Toolkit.Batching.Elements;
using Housecat.Toolkit.Batching.Merging;

namespace Housecat.Toolkit.Batching.Groups;

/// <summary>
/// Carries a record for each member into its merged vertices, in the attributes that the
/// <see cref="InstancingAttributesProvider"/> on its object names.
/// </summary>
public abstract class BatchInstancingGroup<TBehaviour, TSharedData, TSelectorJob, TInstanceData>
    : BatchGroup<TBehaviour, TSharedData, TSelectorJob>,
        IBatchInstancingGroup
    where TBehaviour : BatchableInstancingBehaviour<TSharedData, TInstanceData>
    where TSharedData : struct, IBaseSharedData
    where TSelectorJob : struct, IBatchCandidateSelectorJob<TSharedData>
    where TInstanceData : unmanaged
{
    private readonly List<TInstanceData> _instanceData = [];
    private VertexAttributeFlags _baseAttributeFlags;

    public VertexAttribute InstancingAttribute { get; private set; }

    public override VertexAttributeFlags GetBaseVertexFlags() => _baseAttributeFlags;

    public int GetInstancingDataSize() => Unsafe.SizeOf<TInstanceData>();

    /// <summary>
    /// A view of the stored record, not a copy: writing to it changes the record. It must not be
    /// held while members come or go, since the list may move its array.
    /// </summary>
    public Span<byte> GetInstancingBytes(int index) =>
        MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(_instanceData).Slice(index, 1));

    public override void RemoveInternalData(int index)
    {
        // Makes the same swap as the base class, so the last member's record moves with it. From
        // records A, B, C, removing 0 leaves C, B.
        RemoveSwapBack(_instanceData, index);
        base.RemoveInternalData(index);
    }

    protected override void OnWake()
    {
        var attributes = Require<InstancingAttributesProvider>().GetAttributes();
        _baseAttributeFlags = BatcherUtils.FlagsOf(attributes);
        if (attributes.Sum(attribute => attribute.Size) != GetInstancingDataSize())
            throw new InvalidOperationException($"The attributes of {this} must hold {GetInstancingDataSize()} bytes.");
        // The attributes follow one another, so the lowest is where the record starts.
        InstancingAttribute = attributes.Min(attribute => attribute.Attribute);
    }

    /// <summary>
    /// The provider counts its types up from Colour, so Position is no start for a record. Such a
    /// group is merged only when forced.
    /// </summary>
    protected override bool CanBatchGroupCheck() => InstancingAttribute != VertexAttribute.Position;

    private protected override void AddInternalData(TBehaviour element)
    {
        base.AddInternalData(element);
        // Has to be in the list before Admit calls Join, from where on the element can reach its
        // InstanceData.
        _instanceData.Add(element.CreateDefaultInstanceData());
    }
}
