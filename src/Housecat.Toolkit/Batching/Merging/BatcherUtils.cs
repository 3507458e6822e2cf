/*
 * Translates between sets of VertexAttributeFlags and vertex layouts. FlagsOf turns a mesh's
 * descriptors into flags, which BatchData.Begin joins over its elements, and LayoutOf or
 * SkinnedLayoutOf turns a set of flags into a layout through CreateAttributes. The bit arithmetic
 * for texture coordinates, the split into streams and the order of attributes all rest on the
 * numeric values of the enum.
 */
using System.Collections.Concurrent;
using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Toolkit.Batching.Merging;

/// <summary>Between attribute flags and vertex layouts.</summary>
public static class BatcherUtils
{
    private const int LeastInnerLoop = 4;
    private const int FirstTexCoordBit = 4;
    private const int TexCoordSizes = 3;
    private const int LeastTexCoordSize = 2;

    private static readonly ConcurrentDictionary<VertexAttributeFlags, VertexLayout> Layouts = new();

    /// <summary>In the order in which layouts are built.</summary>
    public static IReadOnlyList<VertexAttributeFlags> VertexAttributeFlagsList { get; } =
        Enum.GetValues<VertexAttributeFlags>();

    /// <summary>
    /// 100 items on 8 threads give runs of 12, while 10 items give 4 rather than 1. With no threads
    /// the division is skipped.
    /// </summary>
    public static int GetInnerLoopCounts(int loopLength, int threads) =>
        threads == 0 ? LeastInnerLoop : Math.Max(LeastInnerLoop, loopLength / threads);

    /// <summary>One stream. A set of texture coordinates flagged in several sizes gets the largest.</summary>
    public static VertexLayout LayoutOf(VertexAttributeFlags flags) =>
        Layouts.GetOrAdd(flags, static flags => CreateAttributes(flags, CreateAttribute));

    /// <summary>Three streams: what skinning changes, what it leaves, and the bones.</summary>
    public static VertexLayout SkinnedLayoutOf(VertexAttributeFlags flags) =>
        CreateAttributes(flags, CreateSkinnedAttribute);

    /// <summary>
    /// Takes exactly one flag. Position with TexCoord0_2 makes 17, which lies in the texture range
    /// but is no power of two, so it throws, as do the two bone flags.
    /// </summary>
    public static VertexAttributeDescriptor CreateAttribute(VertexAttributeFlags flag) =>
        flag switch
        {
            VertexAttributeFlags.Position => new(VertexAttribute.Position),
            VertexAttributeFlags.Normal => new(VertexAttribute.Normal),
            VertexAttributeFlags.Tangent => new(VertexAttribute.Tangent, Dimension: 4),
            VertexAttributeFlags.Color => new(VertexAttribute.Colour, VertexFormat.UNorm8, 4),
            >= VertexAttributeFlags.TexCoord0_2 and <= VertexAttributeFlags.TexCoord3_4 when int.IsPow2((int)flag) =>
                TexCoordOf(flag),
            _ => throw new NotSupportedException($"Attribute {flag}, not implemented"),
        };

    /// <summary>
    /// Position, normal and tangent have values below Color and go to stream 0; colour and texture
    /// coordinates go to stream 1. SkinnedBatchJob reads stream 2 as BoneWeight, so the formats and
    /// order of the bone attributes must fit that type.
    /// </summary>
    public static VertexAttributeDescriptor CreateSkinnedAttribute(VertexAttributeFlags flag) =>
        flag switch
        {
            VertexAttributeFlags.BlendWeight => new(VertexAttribute.BlendWeight, VertexFormat.Float32, 4, Stream: 2),
            VertexAttributeFlags.BlendIndices => new(VertexAttribute.BlendIndices, VertexFormat.UInt32, 4, Stream: 2),
            _ => CreateAttribute(flag) with { Stream = flag < VertexAttributeFlags.Color ? 0 : 1 },
        };

    /// <summary>
    /// The dimension counts only for texture coordinates, where a size outside 2 to 4 throws. Set 1
    /// with three components gives bit 4 + 1 * 3 + 3 - 2 = 8, which is TexCoord1_3.
    /// </summary>
    public static VertexAttributeFlags CreateFlagFromAttribute(VertexAttribute attribute, int dimension) =>
        attribute switch
        {
            VertexAttribute.Position => VertexAttributeFlags.Position,
            VertexAttribute.Normal => VertexAttributeFlags.Normal,
            VertexAttribute.Tangent => VertexAttributeFlags.Tangent,
            VertexAttribute.Colour => VertexAttributeFlags.Color,
            >= VertexAttribute.TexCoord0
            and <= VertexAttribute.TexCoord3 when dimension is >= LeastTexCoordSize and <= 4 => (VertexAttributeFlags)(
                1
                << (
                    FirstTexCoordBit
                    + (attribute - VertexAttribute.TexCoord0) * TexCoordSizes
                    + dimension
                    - LeastTexCoordSize
                )
            ),
            VertexAttribute.BlendWeight => VertexAttributeFlags.BlendWeight,
            VertexAttribute.BlendIndices => VertexAttributeFlags.BlendIndices,
            _ => throw new NotSupportedException($"VertexAttribute {attribute} is not supported"),
        };

    /// <summary>Leaves out bone weights, which only a skinned merge keeps.</summary>
    public static VertexAttributeFlags FlagsOf(ReadOnlySpan<VertexAttributeDescriptor> descriptors)
    {
        var flags = VertexAttributeFlags.Nothing;
        foreach (var descriptor in descriptors)
            flags |= CreateFlagFromAttribute(descriptor.Attribute, descriptor.Dimension);
        // Elements never report bones, so a batch that needs them must get them from Begin's
        // baseFlags.
        return flags & ~(VertexAttributeFlags.BlendWeight | VertexAttributeFlags.BlendIndices);
    }

    private static VertexAttributeDescriptor TexCoordOf(VertexAttributeFlags flag)
    {
        // The reverse of CreateFlagFromAttribute: bit 8 gives 8 - 4 = 4, which is set 1 with
        // remainder 1, so 2 + 1 = 3 components.
        var (set, size) = Math.DivRem(int.Log2((int)flag) - FirstTexCoordBit, TexCoordSizes);
        return new(VertexAttribute.TexCoord0 + set, Dimension: LeastTexCoordSize + size);
    }

    /// <summary>
    /// Flags are visited in rising order, so the last descriptor of a group is its largest size:
    /// TexCoord0_2 with TexCoord0_4 gives one set of four. Position, if flagged, comes first, and
    /// RawMeshBatchingJob counts on finding it at offset 0.
    /// </summary>
    private static VertexLayout CreateAttributes(
        VertexAttributeFlags flags,
        Func<VertexAttributeFlags, VertexAttributeDescriptor> describe
    ) =>
        new([
            .. VertexAttributeFlagsList
                .Where(flag => (flags & flag) != 0)
                .Select(describe)
                .GroupBy(descriptor => descriptor.Attribute)
                .Select(sizes => sizes.Last()),
        ]);
}
