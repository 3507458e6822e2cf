/*
 * Places a ring of vertices around each point, joins neighbouring rings with two triangles a side,
 * and hands the mesh to the renderer if there is one. It runs on start and can be called again
 * once the points have changed. With fewer than two points the renderer keeps the mesh it had.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Gives the mesh renderer beside it a plain tube along some roughly level points.</summary>
public sealed class TubeGenerator : Behaviour
{
    internal List<Vector3> points = [];
    internal float tubeRadius = 0.1f;
    internal int radialSegments = 12;

    public void GenerateTubeMesh()
    {
        if (points.Count < 2)
            return;
        var tube = new MeshBuilder();
        for (var ring = 0; ring < points.Count; ring++)
            AddRing(tube, ring);
        for (var ring = 0; ring < points.Count - 1; ring++)
        {
            for (var side = 1; side <= radialSegments; side++)
            {
                // A ring has radialSegments + 1 vertices, so with 12 segments ring 1 starts at
                // vertex 13, and its side 1 gives corner 14.
                var corner = side + ring * (radialSegments + 1);
                tube.AddTriangle(corner - 1, corner, corner + radialSegments);
                tube.AddTriangle(corner, corner + radialSegments + 1, corner + radialSegments);
            }
        }
        Get<MeshRenderer>()?.Mesh = tube.ToMesh("Tube");
    }

    protected override void OnStart() => GenerateTubeMesh();

    private void AddRing(MeshBuilder tube, int ring)
    {
        // The last point has no segment after it and reuses the one before: of 4 points, ring 3
        // takes segment 2.
        var segment = Math.Min(ring, points.Count - 2);
        var side = Vector3.Cross((points[segment + 1] - points[segment]).Normalized, Vector3.Up).Normalized;
        // The last vertex repeats the first one's position, but with a U of 1 instead of 0, so the
        // texture does not run backwards over the final side.
        for (var i = 0; i <= radialSegments; i++)
        {
            var uv = new Vector2((float)i / radialSegments, ring / (points.Count - 1f));
            var (sin, cos) = MathF.SinCos(MathF.Tau * uv.X);
            tube.AddVertex(points[ring] + (side * cos + Vector3.Up * sin) * tubeRadius, side, uv);
        }
    }
}
