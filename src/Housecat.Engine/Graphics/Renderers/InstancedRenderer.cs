/*
 * Draws a mesh once for each entry of an instance buffer that it owns, placed by the matrices
 * there and not by its own transform. Its bounds are measured round all the instances and kept
 * until ShapeVersion, which follows the buffer and the mesh, changes.
 */
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Renderers;

/// <summary>
/// Draws many copies of a mesh in one call. They are placed in the world, wherever its own object stands.
/// </summary>
public sealed class InstancedRenderer : Renderer
{
    private (int Version, Bounds World)? _bounds;

    public Mesh? Mesh { get; set; }

    public InstanceBuffer Instances { get; } = new();

    public override Bounds Bounds
    {
        get
        {
            if (_bounds is not { } known || known.Version != ShapeVersion)
                _bounds = known = (ShapeVersion, Measure());
            return known.World;
        }
    }

    /// <summary>
    /// The transform has no part in this, since the geometry goes out with an identity matrix.
    /// </summary>
    public override int ShapeVersion => HashCode.Combine(Instances.Version, Mesh?.Id, Mesh?.Version);

    public override Geometry GetGeometry(in CameraView view) => new(Mesh, Matrix4x4.Identity, Instances);

    public override Geometry GetFarGeometry(in CameraView view, float distance) =>
        new(Mesh?.SeenFrom(distance), Matrix4x4.Identity, Instances);

    protected override void OnDestroy() => Instances.Dispose();

    private Bounds Measure()
    {
        if (Mesh is null || Instances.Count == 0)
            return new Bounds(Transform.Position, Vector3.Zero);

        // Starts from a real instance, because an empty box would pull the world's origin into the
        // bounds.
        var bounds = Mesh.Bounds.Transformed(Instances.Instances[0].Matrix);
        foreach (var instance in Instances.Instances)
            bounds.Encapsulate(Mesh.Bounds.Transformed(instance.Matrix));
        return bounds;
    }
}
