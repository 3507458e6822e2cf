using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Renderers;

/// <summary>Draws a mesh where its object stands.</summary>
public sealed class MeshRenderer : Renderer
{
    private (int Pose, Bounds Local, Bounds World)? _bounds;

    public MeshRenderer() => CastsShadows = true;

    public MeshRenderer(Mesh mesh, params Material[] materials)
        : this() => (Mesh, SharedMaterials) = (mesh, materials);

    /// <summary>Others may share it: clone it before changing it for this renderer alone.</summary>
    public Mesh? Mesh { get; set; }

    /// <summary>
    /// A promise that it never moves, hides or changes, which lets <see cref="StaticMerger"/> merge it.
    /// </summary>
    public bool IsStatic { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var local = Mesh?.Bounds ?? default;
            if (_bounds is not { } known || known.Pose != Transform.Version || known.Local != local)
                _bounds = known = (Transform.Version, local, local.Transformed(Transform.LocalToWorld));
            return known.World;
        }
    }

    public override int ShapeVersion => HashCode.Combine(Transform.Version, Mesh?.Id, Mesh?.Version);

    internal override VertexLayout Layout => Mesh?.Layout ?? base.Layout;

    public override Geometry GetGeometry(in CameraView view) => new(Mesh, Transform.LocalToWorld);

    public override Geometry GetFarGeometry(in CameraView view, float distance) =>
        new(Mesh?.SeenFrom(distance), Transform.LocalToWorld);

    internal override Geometry GetShadowGeometry(in CameraView view, float distance) =>
        GetFarGeometry(view, MathF.Max(1, distance));

    /// <summary>A quest may remember a dead prop until the next visit, and through it the whole of its scene.</summary>
    protected override void OnDestroy() => Mesh = null;
}
