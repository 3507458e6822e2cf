/*
 * Merges meshes or skins on request, outside the frame's pass but with the same scratch lists and
 * batch data. Both ways run in a fixed order: Begin collects the elements and finds their
 * attributes, Allocate sets the layout, a job fills in the vertices, and ApplyTo writes the mesh.
 * Because that storage is shared, one merge must end before another begins.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Batching.Merging;

namespace Housecat.Toolkit.Batching;

// Merges of given meshes, done at once. Each mesh contributes its first sub-mesh.
public sealed partial class MWBatcher
{
    /// <inheritdoc cref="CreateSingleMeshBatch(IReadOnlyList{Mesh}, IReadOnlyList{Matrix4x4}, Transform, int, Mesh, bool)"/>
    public static void CreateSingleMeshBatch(
        IReadOnlyList<Mesh> meshes,
        IReadOnlyList<Matrix4x4> transforms,
        Transform parentTransform,
        Mesh resultMesh,
        bool batchOnlyBaseAttributes = false
    ) => CreateSingleMeshBatch(meshes, transforms, parentTransform, meshes.Count, resultMesh, batchOnlyBaseAttributes);

    /// <summary>
    /// Merges meshes placed in the world into the parent's space. An empty one leaves the result untouched.
    /// </summary>
    /// <param name="batchOnlyBaseAttributes">Keeps only positions and normals.</param>
    public static void CreateSingleMeshBatch(
        IReadOnlyList<Mesh> meshes,
        IReadOnlyList<Matrix4x4> transforms,
        Transform parentTransform,
        int batchSize,
        Mesh resultMesh,
        bool batchOnlyBaseAttributes = false
    )
    {
        // The scratch lists have no lock, so a call from another thread could mix its elements
        // with those of a pass.
        if (!parentTransform.SceneObject.Runtime.IsMainThread)
            throw new ArgumentException("CreateSingleMeshBatch was called from non-main thread.");
        // One empty mesh cancels the whole merge, not just its own part. Meshes past batchSize are
        // not looked at.
        if (meshes.Take(batchSize).Any(mesh => mesh.VertexCount == 0))
            return;

        var batch = Instance.Begin(meshes.Take(batchSize), transforms, parentTransform);
        // Comes after Begin, because AvailableAttributes depends on the meshes collected there.
        batch.Allocate(
            BatcherUtils.LayoutOf(
                batchOnlyBaseAttributes
                    ? VertexAttributeFlags.Position | VertexAttributeFlags.Normal
                    : batch.AvailableAttributes
            )
        );
        Instance.RunOverElements(new RawMeshBatchingJob(batch, Instancing: null));
        batch.ApplyTo(resultMesh);
    }

    /// <summary>Merges skins that were modelled in one space. Bones with equal bind poses become one.</summary>
    /// <param name="batchedBones">The bones of the result's bind poses.</param>
    public static Mesh CreateSingleSkinnedBatch(
        IReadOnlyList<SkinnedMeshRenderer> skinnedRenderers,
        Transform rootBone,
        out List<Transform> batchedBones
    )
    {
        // Example: a first skin has poses A, B and a second has B, C. The merged poses are A, B,
        // C, and the skins' maps are 0, 1 and 1, 2. For B the first skin's bone is kept.
        batchedBones = [];
        var (bindPoses, remappedBones) = (new List<Matrix4x4>(), new List<int[]>());
        foreach (var renderer in skinnedRenderers)
        {
            var poses = renderer.Mesh!.BindPoses;
            foreach (var (pose, bone) in poses.Zip(renderer.Bones))
            {
                // Poses must be exactly equal to count as one. A destroyed bone is passed over, so
                // a later live bone with the same pose can still be added.
                if (bone.SceneObject.IsDestroyed || bindPoses.Contains(pose))
                    continue;
                bindPoses.Add(pose);
                batchedBones.Add(bone);
            }
            // A pose that is not in the merged list gives -1, which becomes 0, so its vertices
            // follow the first merged bone. The maps are in the order of the renderers, as the
            // elements are.
            remappedBones.Add([.. poses.Select(pose => Math.Max(0, bindPoses.IndexOf(pose)))]);
        }

        var batch = Instance.Begin(
            skinnedRenderers.Select(renderer => renderer.Mesh!),
            [.. skinnedRenderers.Select(renderer => renderer.Transform.LocalToWorld)],
            rootBone
        );
        // The blend attributes are asked for by name, as the result is a skin whatever the meshes
        // list.
        batch.Allocate(
            BatcherUtils.SkinnedLayoutOf(
                batch.AvailableAttributes | VertexAttributeFlags.BlendWeight | VertexAttributeFlags.BlendIndices
            )
        );
        Instance.RunOverElements(new SkinnedBatchJob(batch, remappedBones));

        var result = new Mesh("Merged skin") { BindPoses = [.. bindPoses] };
        batch.ApplyTo(result);
        // The caller gets the mesh to keep; the batcher holds no reference to it.
        return result;
    }

    /// <summary>
    /// Returns the shared batch data, which is good only until the next Begin. There must be a
    /// transform for each mesh, since they are paired by position.
    /// </summary>
    private BatchData Begin(IEnumerable<Mesh> meshes, IReadOnlyList<Matrix4x4> transforms, Transform parent)
    {
        _elementsData.Clear();
        _elementsData.AddRange(
            meshes.Select((mesh, i) => new BatchElementData(new CustomMeshData(mesh), transforms[i], i))
        );
        _batchData.Begin(_elementsData, parent.WorldToLocal, VertexAttributeFlags.Nothing);
        return _batchData;
    }
}
