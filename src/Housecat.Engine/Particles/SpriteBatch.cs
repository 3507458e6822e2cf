/*
 * Add only queues sprites; Flush sorts them by distance from the viewer, expands each into a quad
 * of four vertices and six indices, and empties the lists for the next round.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Particles;

/// <summary>Gathers sprites into the mesh that Particle.glsl expects.</summary>
internal sealed class SpriteBatch
{
    /// <summary>
    /// Follows the field order of SpriteVertex: the streak travels as the normal, and corner, size
    /// and radians fill the four floats of TexCoord0. Change both together.
    /// </summary>
    public static readonly VertexLayout Layout = new(
        new(VertexAttribute.Position),
        new(VertexAttribute.Normal),
        new(VertexAttribute.Colour, VertexFormat.UNorm8, 4),
        new(VertexAttribute.TexCoord0, Dimension: 4)
    );

    private static readonly Vector2[] Corners = [new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)];

    private readonly List<SpriteVertex> _sprites = [];
    private readonly List<float> _nearness = [];
    private readonly List<SpriteVertex> _vertices = [];
    private readonly List<int> _indices = [];

    public void Add(Vector3 centre, Vector3 streak, Colour colour, float size, float degrees) =>
        _sprites.Add(new SpriteVertex(centre, streak, colour, Vector2.Zero, size, degrees * Scalar.DegToRad));

    /// <summary>Fills the mesh, far sprites first so that they blend rightly, and starts afresh.</summary>
    public void Flush(Mesh mesh, Vector3 viewer)
    {
        // Negated because the sort is ascending: sprites at distances 1 and 3 get keys -1 and -9,
        // so the farther one comes first.
        foreach (var sprite in _sprites)
            _nearness.Add(-Vector3.DistanceSquared(sprite.Centre, viewer));
        // Reorders the sprites along with their keys, which needs one key per sprite.
        CollectionsMarshal.AsSpan(_nearness).Sort(CollectionsMarshal.AsSpan(_sprites));

        foreach (var sprite in _sprites)
        {
            var first = _vertices.Count;
            foreach (var corner in Corners)
                _vertices.Add(sprite with { Corner = corner });
            // Two triangles share the diagonal; the second sprite starts at vertex 4 and adds 4,
            // 5, 6 and 4, 6, 7.
            _indices.AddRange(first, first + 1, first + 2, first, first + 2, first + 3);
        }
        mesh.Set<SpriteVertex>(Layout, CollectionsMarshal.AsSpan(_vertices), CollectionsMarshal.AsSpan(_indices));

        _sprites.Clear();
        _nearness.Clear();
        _vertices.Clear();
        _indices.Clear();
    }

    private readonly record struct SpriteVertex(
        Vector3 Centre,
        Vector3 Streak,
        Colour32 Colour,
        Vector2 Corner,
        float Size,
        float Radians
    );
}
