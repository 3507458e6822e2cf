using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Outlines;

/// <summary>
/// An object's meshes as they stood at its start. They are merged only when first drawn: most things are never
/// highlighted, and merging for all of them would hold up the scene's first frame.
/// </summary>
internal sealed class OutlineShape(Component owner, List<OutlineShape.Part> parts)
{
    private const int Batches = 4;

    /// <summary>Of a matrix's elements, so in metres or shares of a turn.</summary>
    private const float Moved = 0.002f;

    /// <summary>In the owner's space, with smoothed normals in the first UV channel.</summary>
    public Mesh Mesh => field ??= Merge(parts);

    /// <summary>In one go, unless a part has moved since, such as a head that nods.</summary>
    public void Draw(CommandBuffer commands, Material material)
    {
        if (IsInOnePiece())
        {
            commands.DrawMesh(Mesh, owner.Transform.LocalToWorld, material);
            return;
        }

        foreach (var part in parts)
            if (part.Renderer.IsAlive())
                commands.DrawMesh(
                    part.Outline ??= Merge([part with { Place = Matrix4x4.Identity }]),
                    part.Renderer.Transform.LocalToWorld,
                    material
                );
    }

    /// <summary>Null, and logged, if the renderers can't be merged.</summary>
    public static OutlineShape? Of(Component owner, IReadOnlyList<Renderer?> renderers)
    {
        var parts = new List<Part>();
        foreach (var renderer in renderers)
        {
            if (!renderer.IsAlive())
                return Fail(owner, "Renderer not found or not supported. Initialization failed.");
            if (renderer is not MeshRenderer meshRenderer)
                throw new ArgumentException("At this time only MeshRenderer is supported.");
            if (meshRenderer.Mesh is not { } mesh)
                return Fail(owner, "Mesh not found. Initialization failed.");
            parts.Add(new(renderer, mesh, renderer.Transform.LocalToWorld * owner.Transform.WorldToLocal));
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

    private bool IsInOnePiece()
    {
        foreach (var part in parts)
            if (!part.IsInPlace(owner))
                return false;
        return true;
    }

    private Mesh Merge(List<Part> pieces)
    {
        var merged = new MeshBuilder();
        foreach (var piece in pieces)
            merged.Append(piece.Mesh, piece.Place);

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

    internal sealed record Part(Renderer Renderer, Mesh Mesh, Matrix4x4 Place)
    {
        /// <summary>Its own outline, once it has moved.</summary>
        public Mesh? Outline { get; set; }

        public bool IsInPlace(Component owner)
        {
            if (!Renderer.IsAlive())
                return true;
            var change = Renderer.Transform.LocalToWorld * owner.Transform.WorldToLocal - Place;
            return change.Translation.Length() < Moved
                && MathF.Abs(change.M11) + MathF.Abs(change.M22) + MathF.Abs(change.M33) < Moved
                && MathF.Abs(change.M12) + MathF.Abs(change.M13) + MathF.Abs(change.M23) < Moved;
        }
    }
}
