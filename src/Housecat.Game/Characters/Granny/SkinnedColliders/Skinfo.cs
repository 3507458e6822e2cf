/*
 * Splits a skinned mesh into collider pieces by bone, then moves each newly baked pose into the
 * bones' own spaces. Building needs ProcessWeights run to its end, then AssignTriangles, then
 * DropBareBones, which empties the vertex sets that AssignTriangles matches against. For a refit,
 * BakePose copies vertices, matrices and threshold into fields, and Execute turns them into piece
 * vertices, on a worker or on the calling thread. UpdateTask must be complete before the next
 * BakePose, as both steps share those fields.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Jobs;

namespace Housecat.Game.Characters.Granny.SkinnedColliders;

/// <summary>
/// One skinned mesh, cut into pieces by its bones. As a job, it moves the baked pose into the pieces.
/// </summary>
internal sealed class Skinfo(GrannySkinnedMeshCollider host, SkinnedMeshRenderer skinnedMesh) : IJob
{
    private const int VerticesInSlice = 2000;

    /// <summary>A hull needs this many.</summary>
    private const int FewestConvexTriangles = 2;

    private readonly Mesh bakedMesh = new();
    private readonly Vector3[] _bakedVerts = new Vector3[skinnedMesh.Mesh!.VertexCount];
    private Matrix4x4 meshRootMatrix;
    private float updateThreshold;

    public SkinnedMeshRenderer SkinnedMesh => skinnedMesh;
    public SkinnedColliderProperties? Properties { get; } = skinnedMesh.Get<SkinnedColliderProperties>();
    public List<BoneInfo> Bones { get; } = [];
    public JobHandle UpdateTask { get; set; }

    private bool NoBones => skinnedMesh.Bones.Length == 0;

    /// <summary>Gives each vertex to the bone that moves it most. It yields wherever the work may be paused.</summary>
    public IEnumerable<int> ProcessWeights()
    {
        var mesh = skinnedMesh.Mesh!;
        var excluded = Properties?.ExcludedVertices(mesh) ?? [];

        // An empty slot keeps its place, since weights count the slots.
        var slots = Array.ConvertAll(
            NoBones ? [skinnedMesh.Transform] : skinnedMesh.Bones,
            bone => bone is null || host.excludedBones.Contains(bone) ? null : new BoneInfo(bone)
        );
        for (var vertex = 0; vertex < mesh.VertexCount; vertex++)
        {
            if (excluded.Length == 0 || !excluded[vertex])
                OwnerOf(vertex)?.AffectedVerts.Add(vertex);
            // With 5000 vertices it yields at 0, 2000 and 4000. Bones gets nothing until the
            // caller has enumerated to the end.
            if (vertex % VerticesInSlice == 0)
                yield return vertex;
        }
        // Slot order is kept, and it decides which bone is first to claim a triangle.
        Bones.AddRange(slots.OfType<BoneInfo>().Where(bone => bone.AffectedVerts.Count > 0));

        BoneInfo? OwnerOf(int vertex)
        {
            if (NoBones)
                return slots[0];
            var (slot, weight) = mesh.GetBoneWeight(vertex).Dominant;
            // The bone's own properties win, then the skin's, then the host's, even if the
            // winner's threshold is 0. The weight must exceed it, so at 0 a weightless vertex has
            // no owner.
            var threshold = (slots[slot]?.Properties ?? Properties)?._boneWeightThreshold ?? host.boneWeightThreshold;
            return weight > threshold ? slots[slot] : null;
        }
    }

    /// <summary>Touches nothing of the scene, so that a worker can do it.</summary>
    public void AssignTriangles(int[] indices, int materialIndex)
    {
        // Three indices make a triangle: 0, 1, 2, 2, 1, 3 becomes (0, 1, 2) and (2, 1, 3).
        // Triangle must stay three ints in that order for this cast and the one back.
        List<Triangle> triangles = [.. MemoryMarshal.Cast<int, Triangle>(indices)];
        foreach (var bone in Bones)
        {
            var own = triangles.FindAll(IsMoved);
            if (host.onlyUniqueTriangles)
                triangles.RemoveAll(IsMoved);
            // At 5000 to a piece, 12000 triangles make pieces of 5000, 5000 and 2000. The limit
            // must be above 0, or first never advances.
            for (var first = 0; first < own.Count; first += host.maxColliderTriangles)
            {
                // Of 5001 triangles at that limit, the last one gets no piece.
                if (host.convexMeshColliders && own.Count - first < FewestConvexTriangles)
                    break;
                var run = CollectionsMarshal
                    .AsSpan(own)
                    .Slice(first, Math.Min(host.maxColliderTriangles, own.Count - first));
                bone.BoneMeshes.Add(new BoneMeshColl([.. MemoryMarshal.Cast<Triangle, int>(run)], materialIndex));
            }

            // One corner is enough, so a triangle across two bones goes to both unless
            // onlyUniqueTriangles is set.
            bool IsMoved(Triangle triangle) =>
                bone.AffectedVerts.Contains(triangle.A)
                || bone.AffectedVerts.Contains(triangle.B)
                || bone.AffectedVerts.Contains(triangle.C);
        }
    }

    public void DropBareBones()
    {
        Bones.RemoveAll(bone => bone.BoneMeshes.Count == 0);
        Bones.ForEach(bone => bone.AffectedVerts = []);
    }

    public void BakePose()
    {
        skinnedMesh.Bake(bakedMesh);
        var positions = bakedMesh.Read(VertexAttribute.Position);
        for (var i = 0; i < _bakedVerts.Length; i++)
            _bakedVerts[i] = positions.Raw<Vector3>(i);

        meshRootMatrix = skinnedMesh.Transform.LocalToWorld;
        // Handed to the pieces squared: 0.02 becomes 0.0004.
        updateThreshold = host.meshUpdateThreshold * host.meshUpdateThreshold;
        foreach (var bone in Bones)
            bone.CachedMatrix = bone.Transform.WorldToLocal;
    }

    public void Execute()
    {
        var isLocalAlready = NoBones && !host.zeroBoneMeshAlternateTransform;
        foreach (var bone in Bones)
        {
            // The left matrix applies first: from the skin to the world, then from the world to
            // the bone.
            var toBone = isLocalAlready ? Matrix4x4.Identity : meshRootMatrix * bone.CachedMatrix;
            foreach (var piece in bone.BoneMeshes)
                piece.TransformVertices(_bakedVerts, toBone, updateThreshold);
        }
    }

    public void Destroy()
    {
        // The worker may still be writing to the pieces that are destroyed below.
        UpdateTask.Complete();
        bakedMesh.Dispose();
        foreach (var piece in Bones.SelectMany(bone => bone.BoneMeshes))
            piece.Destroy();
    }

    /// <summary>
    /// Its corners' indices in the skin. A small array for each would be swept up in the middle of play.
    /// </summary>
    private readonly record struct Triangle(int A, int B, int C);
}
