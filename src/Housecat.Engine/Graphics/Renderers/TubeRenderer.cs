using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Renderers;

/// <summary>
/// A round tube through some points. Its mesh is rebuilt only when it is needed after they have changed.
/// </summary>
public sealed class TubeRenderer : Renderer
{
    private readonly MeshBuilder _builder = new();
    private readonly Mesh _mesh = new("Tube");
    private int? _builtShape;

    public TubeRenderer() => CastsShadows = true;

    public List<Vector3> Points { get; set; } = [];

    /// <summary>Otherwise the points are in its object's space.</summary>
    public bool IsInWorldSpace { get; set; }

    /// <summary>Metres.</summary>
    public float Radius { get; set; } = 0.01f;

    public int Sides { get; set; } = 8;

    /// <summary>Up to date, in the space of the points.</summary>
    public Mesh Mesh
    {
        get
        {
            var shape = Shape;
            if (_builtShape != shape)
            {
                _builder.Clear();
                _builder.AddTube(CollectionsMarshal.AsSpan(Points), [Radius], Sides);
                _builder.ApplyTo(_mesh);
                _builtShape = shape;
            }
            return _mesh;
        }
    }

    public override Bounds Bounds
    {
        get
        {
            var bounds = Points.Count > 0 ? Bounds.Around(CollectionsMarshal.AsSpan(Points)) : default;
            bounds.Expand(2 * Radius);
            return bounds.Transformed(Matrix);
        }
    }

    public override int ShapeVersion => HashCode.Combine(Shape, Matrix);

    private Matrix4x4 Matrix => IsInWorldSpace ? Matrix4x4.Identity : Transform.LocalToWorld;

    private int Shape
    {
        get
        {
            var hash = new HashCode();
            hash.AddBytes(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(Points)));
            return HashCode.Combine(hash.ToHashCode(), Radius, Sides);
        }
    }

    public override Geometry GetGeometry(in CameraView view) => new(Mesh, Matrix);

    protected override void OnDestroy() => _mesh.Dispose();
}
