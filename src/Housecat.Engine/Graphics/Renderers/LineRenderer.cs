/*
 * Builds a flat strip of quads from the points each time its geometry is asked for, because the
 * strip's sides depend on where the camera is. The builder and the mesh are reused, so each call
 * overwrites the shape that the one before it returned. Both the strip and the bounds take their
 * points through WorldPoint, so they are in world space whichever space the points are given in.
 */
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Renderers;

/// <summary>A ribbon through some points that turns to face the camera. Its texture runs once along it.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly MeshBuilder _builder = new();
    private readonly Mesh _mesh = new("Line");

    public LineRenderer() => SharedMaterial = new Material(BuiltInShaders.Sprite);

    public List<Vector3> Points { get; set; } = [];

    /// <summary>Otherwise the points are in its object's space.</summary>
    public bool IsInWorldSpace { get; set; } = true;

    /// <summary>Metres.</summary>
    public float StartWidth { get; set; } = 0.01f;

    /// <summary>Metres.</summary>
    public float EndWidth { get; set; } = 0.01f;

    public Colour StartColour { get; set; } = Colour.White;

    public Colour EndColour { get; set; } = Colour.White;

    /// <summary>Sets both ends.</summary>
    [NotCloned]
    public float Width
    {
        get => StartWidth;
        set => StartWidth = EndWidth = value;
    }

    /// <summary>Sets both ends.</summary>
    [NotCloned]
    public Colour Colour
    {
        get => StartColour;
        set => StartColour = EndColour = value;
    }

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Points.Count > 0 ? WorldPoint(0) : Transform.Position, Vector3.Zero);
            for (var i = 1; i < Points.Count; i++)
                bounds.Encapsulate(WorldPoint(i));
            bounds.Expand(MathF.Max(StartWidth, EndWidth));
            return bounds;
        }
    }

    public override Geometry GetGeometry(in CameraView view)
    {
        // A single point has no direction, and dividing by last below would be 0 / 0.
        if (Points.Count < 2)
            return default;

        _builder.Clear();
        var last = Points.Count - 1;
        for (var i = 0; i <= last; i++)
        {
            var along = (float)i / last;
            var point = WorldPoint(i);
            var toCamera = (view.Position - point).Normalized;
            // Runs from the point before to the point after, so that a corner is shared between
            // its two segments. An end uses itself for the neighbour it lacks: of three points,
            // the middle one takes point 2 minus point 0, the first takes point 1 minus point 0.
            var heading = WorldPoint(Math.Min(i + 1, last)) - WorldPoint(Math.Max(i - 1, 0));
            var side =
                Vector3.Cross(heading.Normalized, toCamera).Normalized * float.Lerp(StartWidth, EndWidth, along) / 2;
            var colour = Colour.Lerp(StartColour, EndColour, along);
            _builder.AddVertex(point - side, toCamera, colour, new Vector2(along, 0));
            var corner = _builder.AddVertex(point + side, toCamera, colour, new Vector2(along, 1));
            // Each point adds two vertices, so at i = 1 corner is 3 and the quad joins 0, 1, 3 and
            // 2.
            if (i > 0)
                _builder.AddQuad(corner - 3, corner - 2, corner, corner - 1);
        }
        _builder.ApplyTo(_mesh);
        // The vertices are in the world already, so the object's matrix must not be applied again.
        return new Geometry(_mesh, Matrix4x4.Identity);
    }

    protected override void OnDestroy() => _mesh.Dispose();

    private Vector3 WorldPoint(int index) => IsInWorldSpace ? Points[index] : Transform.TransformPoint(Points[index]);
}
