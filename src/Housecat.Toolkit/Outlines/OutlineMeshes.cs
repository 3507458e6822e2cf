/*
 * Appends each renderer's mesh to one builder, moved into the owner's space, then turns the result
 * into a single mesh and smooths its normals with two jobs, run one after the other. A missing
 * renderer or mesh, or a mix of meshes with and without tangents, is logged and gives null,
 * whereas a renderer of another kind throws.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Jobs;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Outlines;

/// <summary>Merges an object's meshes into the one that its highlight draws.</summary>
internal static class OutlineMeshes
{
    /// <summary>
    /// Divides the positions into batches: 1000 of them go in lots of 250, while 3 would give lots
    /// of 0, which is raised to 1.
    /// </summary>
    private const int Batches = 4;

    /// <summary>In the owner's space, with smoothed normals in the first UV channel. Null, and logged, if it can't be made.</summary>
    public static Mesh? Build(Component owner, IReadOnlyList<Renderer?> renderers)
    {
        var merged = new MeshBuilder();
        var withTangents = 0;
        foreach (var renderer in renderers)
        {
            if (!renderer.IsAlive())
                return Fail(owner, "Renderer not found or not supported. Initialization failed.");
            if (renderer is not MeshRenderer meshRenderer)
                throw new ArgumentException("At this time only MeshRenderer is supported.");
            if (meshRenderer.Mesh is not { } mesh)
                return Fail(owner, "Mesh not found. Initialization failed.");

            withTangents += mesh.Has(VertexAttribute.Tangent) ? 1 : 0;
            // The product takes a vertex from the renderer's space to the world and from there to
            // the owner's, so the order of the factors matters.
            merged.Append(mesh, renderer.Transform.LocalToWorld * owner.Transform.WorldToLocal);
        }

        // None or all may have tangents; 2 out of 3 is refused.
        if (withTangents > 0 && withTangents < renderers.Count)
        {
            return Fail(
                owner,
                "Some meshes have tangents and some don't. This is not supported. Initialization failed."
            );
        }

        var result = merged.ToMesh(owner.SceneObject.Name + " - Outline");
        if (result.VertexCount > 0)
            result.SetAttribute<Vector3>(VertexAttribute.TexCoord0, CreateOutlineNormals(owner.Runtime.Jobs, result));
        return result;
    }

    private static Vector3[] CreateOutlineNormals(JobSystem jobs, Mesh mesh)
    {
        var groups = new GroupVerticesJob(mesh.GetPositions());
        // Must be complete before the smoothing is set up, since that follows the groups' links
        // and takes its count from them.
        jobs.Schedule(groups).Complete();

        var smoothing = new GenerateSmoothNormalsJob(mesh.GetNormals(), groups);
        var count = groups.FilteredVertices.Count;
        jobs.ScheduleParallel(smoothing, count, Math.Max(1, count / Batches)).Complete();
        return smoothing.SmoothNormals;
    }

    private static Mesh? Fail(Component owner, string reason)
    {
        owner.Runtime.Log.Error("[OutlineRenderer] " + reason);
        return null;
    }
}
