/*
 * Picks a triangle with a chance proportional to its area, then a point within it, and converts
 * both point and normal to the emitter's space. The running totals of area are kept between draws
 * and measured again only when the mesh or its index count changes. Without triangles to draw
 * from, the answer is the emitter's origin and +Z.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Particles;

/// <summary>Picks points evenly over the surface of a renderer's mesh.</summary>
internal sealed class MeshSampler
{
    /// <summary>
    /// The area up to and including each triangle. A new pose changes it too little to measure again.
    /// </summary>
    private readonly List<float> _areas = [];
    private Mesh? _measured;

    /// <summary>A point and its normal, in the space of <paramref name="emitter"/>.</summary>
    public (Vector3 Position, Vector3 Direction) Draw(Renderer surface, Transform emitter, SeededRandom random)
    {
        var geometry = surface.GetGeometry(default);
        if (geometry.Mesh is not { IndexCount: > 0 } mesh)
            return (Vector3.Zero, Vector3.UnitZ);
        if (mesh != _measured || mesh.IndexCount != _areas.Count * 3)
            Measure(mesh);

        // A miss returns the complement of the first larger total's index. With totals 1 and 3, a
        // draw of 2.2 gives ~1, so triangle 1, which wins two times in three.
        var found = CollectionsMarshal.AsSpan(_areas).BinarySearch(random.Value * _areas[^1]);
        var (corner, side, otherSide) = Triangle(mesh, found < 0 ? ~found : found);
        var (u, v) = (random.Value, random.Value);
        // Beyond the diagonal the point lies outside the triangle, so it is mirrored back in:
        // (0.9, 0.4) becomes (0.1, 0.6).
        if (u + v > 1f)
            (u, v) = (1f - u, 1f - v);

        var toEmitter = geometry.Matrix * emitter.WorldToLocal;
        // Crossing the converted sides keeps the normal upright under uneven scale. A triangle
        // without area has no finite normal and falls back to +Z.
        var normal = Vector3.Cross(toEmitter.MultiplyVector(side), toEmitter.MultiplyVector(otherSide));
        return (
            toEmitter.MultiplyPoint(corner + side * u + otherSide * v),
            Vector3.Normalize(normal) is { AllFinite: true } unit ? unit : Vector3.UnitZ
        );
    }

    private static (Vector3 Corner, Vector3 Side, Vector3 OtherSide) Triangle(Mesh mesh, int index)
    {
        var positions = mesh.Read(VertexAttribute.Position);
        var corner = positions[mesh.GetIndex(index * 3)].AsVector3();
        return (
            corner,
            positions[mesh.GetIndex(index * 3 + 1)].AsVector3() - corner,
            positions[mesh.GetIndex(index * 3 + 2)].AsVector3() - corner
        );
    }

    private void Measure(Mesh mesh)
    {
        _measured = mesh;
        _areas.Clear();
        var total = 0f;
        for (var i = 0; i < mesh.IndexCount / 3; i++)
        {
            var (_, side, otherSide) = Triangle(mesh, i);
            total += Vector3.Cross(side, otherSide).Length() / 2f;
            _areas.Add(total);
        }
    }
}
