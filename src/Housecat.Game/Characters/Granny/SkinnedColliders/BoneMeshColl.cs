using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Jobs;
using Housecat.Engine.Physics;

namespace Housecat.Game.Characters.Granny.SkinnedColliders;

/// <summary>One collider's piece of a skin, in the space of its bone.</summary>
internal sealed class BoneMeshColl
{
    private const int UvChannels = 4;

    private readonly int[] tris;

    /// <summary>For each vertex of the piece, its index in the skin.</summary>
    private readonly int[] distinctVerts;
    private readonly Vector3[] transformedVerts;
    private BakedCollision? _baked;

    /// <param name="corners">Three indices into the skin for each triangle.</param>
    public BoneMeshColl(int[] corners, int materialIndex)
    {
        var local = new OrderedDictionary<int, int>();
        foreach (var corner in corners)
            local.TryAdd(corner, local.Count);
        (tris, distinctVerts) = (Array.ConvertAll(corners, corner => local[corner]), [.. local.Keys]);
        transformedVerts = new Vector3[local.Count];
        MaterialIndex = materialIndex;
    }

    public int MaterialIndex { get; }
    public MeshCollider? MeshCol { get; private set; }
    public Mesh CollMesh { get; } = new();

    /// <summary>Stays set until the collision mesh has been given the vertices.</summary>
    public bool IsPastThreshold { get; private set; } = true;

    public JobHandle BakeTask { get; private set; }

    public void Init(MeshCollider collider, Mesh skin)
    {
        MeshCol = collider;
        CollMesh.Name = $"{collider.SceneObject.Name}{CollMesh.Id}";
        CollMesh.Set<Vertex>(
            VertexLayout.Standard,
            Array.ConvertAll(distinctVerts, index => skin.GetVertex(index) with { Position = default }),
            tris
        );
        for (var channel = 1; channel < UvChannels; channel++)
        {
            if (skin.GetUvs(channel) is [_, ..] uvs)
                CollMesh.SetAttribute<Vector2>(
                    VertexAttribute.TexCoord0 + channel,
                    Array.ConvertAll(distinctVerts, index => uvs[index])
                );
        }
    }

    /// <summary>The same piece, for the collider of a copy of the figure.</summary>
    public BoneMeshColl CopyFor(MeshCollider collider)
    {
        var copy = new BoneMeshColl(Array.ConvertAll(tris, corner => distinctVerts[corner]), MaterialIndex)
        {
            MeshCol = collider,
        };
        copy.CollMesh.CopyFrom(CollMesh);
        return copy;
    }

    /// <param name="threshold">
    /// For the sum of the squares of how far the vertices have moved since the last call.
    /// </param>
    public void TransformVertices(ReadOnlySpan<Vector3> bakedVerts, in Matrix4x4 toBone, float threshold)
    {
        var change = 0f;
        for (var i = 0; i < distinctVerts.Length; i++)
        {
            var position = Vector3.Transform(bakedVerts[distinctVerts[i]], toBone);
            change += Vector3.DistanceSquared(position, transformedVerts[i]);
            transformedVerts[i] = position;
        }
        IsPastThreshold |= change >= threshold;
    }

    public void UpdateMesh()
    {
        CollMesh.SetAttribute<Vector3>(VertexAttribute.Position, transformedVerts);
        IsPastThreshold = false;
    }

    /// <summary>A bake that has not been collected yet is of an older pose, and is dropped.</summary>
    public void UpdateCollider()
    {
        _baked = null;
        if (MeshCol is { IsDestroyed: false })
            MeshCol.Mesh = CollMesh;
    }

    public void BakeMeshThreaded(JobSystem jobs)
    {
        CollectBake();
        UpdateMesh();
        BakeTask = jobs.Schedule(new BakeJob(this));
    }

    public void CollectBake()
    {
        if (!BakeTask.IsDone || _baked is not { } baked)
            return;
        _baked = null;
        if (MeshCol is { IsDestroyed: false })
            MeshCol.Take(baked);
    }

    public void Destroy()
    {
        BakeTask.Complete();
        MeshCol?.Destroy();
        CollMesh.Dispose();
    }

    private readonly struct BakeJob(BoneMeshColl piece) : IJob
    {
        public void Execute() => piece._baked = new BakedCollision(piece.CollMesh);
    }
}
