/*
 * Defines bits whose order matters: BatcherUtils computes texture flags as three sizes for each
 * set from bit 4 up, and sends values below Color to the first stream of a skinned layout.
 */
namespace Housecat.Toolkit.Batching.Merging;

/// <summary>What vertices carry. TexCoord1_3 is texture coordinate set 1 with three components.</summary>
[Flags]
public enum VertexAttributeFlags
{
    Nothing = 0,
    Position = 1,
    Normal = 2,
    Tangent = 4,
    Color = 8,
    TexCoord0_2 = 1 << 4,
    TexCoord0_3 = 1 << 5,
    TexCoord0_4 = 1 << 6,
    TexCoord1_2 = 1 << 7,
    TexCoord1_3 = 1 << 8,
    TexCoord1_4 = 1 << 9,
    TexCoord2_2 = 1 << 10,
    TexCoord2_3 = 1 << 11,
    TexCoord2_4 = 1 << 12,
    TexCoord3_2 = 1 << 13,
    TexCoord3_3 = 1 << 14,
    TexCoord3_4 = 1 << 15,
    BlendWeight = 1 << 16,
    BlendIndices = 1 << 17,
}
