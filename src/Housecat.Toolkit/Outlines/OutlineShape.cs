using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Outlines;

/// <summary>
/// An object's meshes as they stood at its start. They are merged only when first drawn: most things are never
/// highlighted, and merging for all of them would hold up the scene's first frame.
/// </summary>
internal sealed class OutlineShape(Component owner, List<(Mesh Mesh, Matrix4x4 Place)> parts)
{
    private const int Batches = 4;

    /// <summary>In the owner's space, with smoothed normals in the first UV channel.</summary>
    public Mesh Mesh => field ??= Merge();

    /// <summary>Null, and logged, if the renderers can't be merged.</summary>
    public static OutlineShape? Of(Component owner, IReadOnlyList<Renderer?> renderers)
    {
        var parts = new List<(Mesh Mesh, Matrix4x4 Place)>();
        foreach (var renderer in renderers)
        {
            if (!renderer.IsAlive())
                return Fail(owner, "Renderer not found or not supported. Initialization failed.");
            if (renderer is not MeshRenderer meshRenderer)
                throw new ArgumentException("At this time only MeshRenderer is supported.");
            if (meshRenderer.Mesh is not { } mesh)
                return Fail(owner, "Mesh not found. Initialization failed.");
            parts.Add((mesh, renderer.Transform.LocalToWorld * owner.Transform.WorldToLocal));
        }

        var withTangents = parts.Count(part => part.Mesh.Has(VertexAttribute.Tangent));
        return withTangents > 0 && withTangents < parts.Count
            ? Fail(owner, "Some meshes have tangents and some don't. This is not supported. Initialization failed.")
            : new OutlineShape(owner, parts);
    }

    private static OutlineShape? Fail(Component owner, string reason)
    {
        owner.Runtime.Log.Error("[OutlineRenderer] " + reason);
        return null;
    }

    private Mesh Merge()
    {
        var merged = new MeshBuilder();
        foreach (var (mesh, place) in parts)
            merged.Append(mesh, place);

        var result = merged.ToMesh(owner.SceneObject.Name + " - Outline");
        if (result.VertexCount > 0)
            result.SetAttribute<Vector3>(VertexAttribute.TexCoord0, CreateOutlineNormals(result));
        return result;
    }

    private Vector3[] CreateOutlineNormals(Mesh mesh)
    {
        var groups = new GroupVerticesJob(mesh.GetPositions());
        owner.Runtime.Jobs.Schedule(groups).Complete();

        var smoothing = new GenerateSmoothNormalsJob(mesh.GetNormals(), groups);
        var count = groups.FilteredVertices.Count;
        owner.Runtime.Jobs.ScheduleParallel(smoothing, count, Math.Max(1, count / Batches)).Complete();
        return smoothing.SmoothNormals;
    }
}
