/*
 * Copies a skin's vertices and triangles without moving them, and then rewrites its bone indices
 * in the output. RemappedBones runs parallel to the batch's Elements, with one map for each.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Batching.Merging;

/// <summary>Writes one skin into a batch as it was modelled, pointing its weights at the merged bones.</summary>
internal readonly record struct SkinnedBatchJob(BatchData Batch, List<int[]> RemappedBones) : IParallelJob
{
    /// <summary>
    /// Must be the stream that BatcherUtils.CreateSkinnedAttribute gives the bones.
    /// </summary>
    private const int BoneStream = 2;

    public void Execute(int index)
    {
        var (element, bones) = (Batch.Elements[index], RemappedBones[index]);
        BatcherJobUtils.CopyVertices(element, Batch.Output);
        BatcherJobUtils.CalculateTriangles(element, Batch.Output, isMirrored: false);
        // Without a map the bone indices stay as copied.
        if (bones.Length == 0)
            return;

        // The cast views the output's own bytes, so each assignment changes a vertex in place.
        // With the map 5, 7, 9, bone 2 becomes 9.
        foreach (
            ref var skin in MemoryMarshal.Cast<byte, BoneWeight>(
                BatcherJobUtils.VerticesOf(element, Batch.Output, BoneStream)
            )
        )
            skin = new BoneWeight(
                skin.Weights,
                bones[skin.Bone0],
                bones[skin.Bone1],
                bones[skin.Bone2],
                bones[skin.Bone3]
            );
    }
}
