/*
 * Checks the meshes made from the modelling shapes: that solids are closed and face outwards, that
 * grown shapes keep to their triangle limit, and that prints, shared meshes and unwrapped textures
 * come out right. Most tests build a Model, turn it into a mesh and walk its triangles through the
 * Triangles helper. The solids' table drives one theory, which runs once for each name.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Testing;

namespace Housecat.Content.Tests.Kit;

public sealed class ShapeTests : IDisposable
{
    /// <summary>
    /// The volumes come from plain geometry. A unit box rounded by 0.5 is a ball of diameter 1, so
    /// π/6. The tube's length is 9 plus a diagonal of 12.7, about 22. The grown bar is a cylinder
    /// of radius 0.5 and length 2 with half a ball at each end, so π/2 + π/6. The concave outline
    /// is a 2 by 2 square less one corner, so 3.
    /// </summary>
    private static readonly Dictionary<string, (Shape Shape, float Volume)> Solids = new()
    {
        ["block"] = (Shapes.Block(1, 2, 3), 6),
        ["bevelled box"] = (Shapes.Box(1, 2, 3), 6),
        ["rounded box"] = (Shapes.Box(1, 1, 1, round: 0.5f), MathF.PI / 6),
        ["mirrored pair"] = (Shapes.Box(1, 1, 1).At(x: 2).Paired(), 2),
        ["cylinder"] = (Shapes.Cylinder(1, 2, round: 0.02f), MathF.Tau),
        ["vessel"] = (Shapes.Vessel([(1, 0), (1, 1)], wall: 0.1f), MathF.PI * (1 - 0.81f * 0.85f)),
        ["blob"] = (Shapes.Blob(1, 2, 3), MathF.PI),
        ["torus"] = (Shapes.Torus(1, 0.25f), MathF.Tau * MathF.PI / 16),
        ["bent tube"] = (Shapes.Tube([(0, 0, 0), (0, 9, 0), (9, 18, 0)], 0.2f), MathF.PI * 0.04f * 22),
        ["grown bars"] = (
            Shapes.Grown(500, 0.1f, 0.05f, [new(default, Vector3.UnitY * 2, 0.5f, 0.5f)]),
            MathF.PI * (0.5f + 1 / 6f)
        ),
        ["clockwise, concave"] = (Shapes.Extrusion([(0, 0), (0, 2), (1, 2), (1, 1), (2, 1), (2, 0)], 1, 0.02f), 3),
    };

    private readonly TestRuntime _test = new();

    public static TheoryData<string> SolidNames => [.. Solids.Keys];

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Even_the_smallest_thing_is_grown_from_no_more_triangles_than_are_asked_for()
    {
        var pad = Shapes.Grown(100, 0.0016f, 0.003f, [new(default, Vector3.UnitX * 0.01f, 0.008f, 0.008f)]);

        // The lower bound keeps a pad that has shrunk to almost nothing from passing.
        Assert.InRange(new Model().Add(pad, Palette.Pink).ToMesh().IndexCount / 3, 50, 100);
    }

    [Theory]
    [MemberData(nameof(SolidNames))]
    public void A_solid_is_closed_and_faces_outwards(string name)
    {
        var (shape, expected) = Solids[name];
        // The shape is moved off the origin because the volume of a closed mesh doesn't depend on
        // its place, while that of a mesh with a hole does.
        var mesh = new Model().Add(shape.At(3, 4, 5), Palette.Cream).ToMesh();

        var volume = 0f;
        foreach (var (a, b, c) in Triangles(mesh))
        {
            volume += Vector3.Dot(a.Position, Vector3.Cross(b.Position, c.Position)) / 6;
            // The order of the corners gives the side that a triangle faces, which must agree with
            // the normals stored at its corners.
            var facing = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            Assert.True(Vector3.Dot(facing, a.Normal + b.Normal + c.Normal) > 0);
        }
        // Flat facets cut inside a true curve, so more is allowed below the exact volume than
        // above it.
        Assert.InRange(volume / expected, 0.92f, 1.05f);
    }

    [Fact]
    public void A_picture_lies_on_all_sides_of_a_round_wall()
    {
        const int Sides = 20;
        const float Lift = 0.0005f;
        // The wall and the print must have the same number of sides, or the print would not lie
        // flat on the facets.
        var wall = new Model().Add(Shapes.Cylinder(0.08f, 0.2f, sides: Sides), Palette.China).ToMesh();
        var star = new Model()
            .Add(Shapes.Print(Contours.Star(0.07f, 0.03f), 0.08f + Lift, Sides).At(y: 0.1f), Palette.Lemon)
            .ToMesh();

        // Only facets whose normals are nearly level belong to the wall, which leaves out the flat
        // ends.
        var facets = Triangles(wall).Where(facet => MathF.Abs(facet.A.Normal.Y) < 0.1f).ToList();
        var area = 0f;
        foreach (var (a, b, c) in Triangles(star))
        {
            var middle = (a.Position + b.Position + c.Position) / 3;
            // The wall is convex, so the greatest height above any facet's plane is the one above
            // the facet that the point lies over.
            Assert.InRange(facets.Max(facet => HeightAbove(facet, middle)), Lift * 0.9f, Lift * 1.1f);
            area += Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length() / 2;
        }
        // The star is ten triangles from its centre, each with sides of 0.07 and 0.03 at an angle
        // of 36°, so bending it round the wall must keep about 0.0062.
        Assert.Equal(5 * 0.07f * 0.03f * MathF.Sin(MathF.PI / 5), area, 0.0001f);

        static float HeightAbove((Vertex A, Vertex B, Vertex C) facet, Vector3 point)
        {
            var outwards = Vector3
                .Cross(facet.B.Position - facet.A.Position, facet.C.Position - facet.A.Position)
                .Normalized;
            return Vector3.Dot(point - facet.A.Position, outwards);
        }
    }

    [Fact]
    public void Like_models_share_a_mesh_whose_foot_is_darker()
    {
        var mesh = Post(Palette.Honey);

        // Equal models give the very same mesh object, so changing it for one user would change it
        // for the others.
        Assert.Same(mesh, Post(Palette.Honey));
        Assert.NotSame(mesh, Post(Palette.Oak));
        var byHeight = mesh.GetPositions().Zip(mesh.GetColours()).OrderBy(pair => pair.First.Y).ToList();
        // The lowest vertex must have less than 85% of the red of the highest, though both were
        // given one colour.
        Assert.True(byHeight[0].Second.R < byHeight[^1].Second.R * 0.85f);

        static Mesh Post(Colour colour) => new Model().Add(Shapes.Box(0.1f, 1, 0.1f), colour).ToMesh();
    }

    [Fact]
    public void No_two_faces_of_an_unwrapped_model_share_a_spot_of_the_texture()
    {
        var mesh = new Model()
            .Add(Shapes.Box(1, 0.4f, 0.6f, round: 0.1f), Palette.Sage)
            .Add(Shapes.Vessel([(0.2f, 0), (0.3f, 0.5f)]).At(x: 1).Paired(), Palette.Cream)
            .Unwrapped()
            .ToMesh();
        var triangles = Triangles(mesh).ToList();
        // The fixed seed picks the same spots at each run.
        var random = new SeededRandom(1);

        var covers = Enumerable
            .Range(0, 1000)
            .Select(_ => new Vector2(random.Value, random.Value))
            .Select(spot => triangles.Count(t => Covers(t.A.Uv - spot, t.B.Uv - spot, t.C.Uv - spot)))
            .ToList();

        // Clamping must change nothing, so the whole texture layout lies in the unit square.
        Assert.All(mesh.GetUvs(), uv => Assert.Equal(uv, Vector2.Clamp(uv, Vector2.Zero, Vector2.One)));
        // Up to 1% of the spots may be covered twice.
        Assert.InRange(covers.Count(count => count > 1), 0, 10);
        // Over 30% must be covered once, or a layout too small to be hit would pass the check
        // above.
        Assert.True(covers.Count(count => count == 1) > 300);

        // The corners are given relative to the spot, which is inside if all three cross products
        // have the same sign, whichever way the triangle winds. A spot on an edge gives 0 and
        // isn't covered.
        static bool Covers(Vector2 a, Vector2 b, Vector2 c) =>
            Vector2.Cross(a, b) * Vector2.Cross(b, c) > 0 && Vector2.Cross(b, c) * Vector2.Cross(c, a) > 0;
    }

    private static IEnumerable<(Vertex A, Vertex B, Vertex C)> Triangles(Mesh mesh) =>
        mesh.GetIndices().Chunk(3).Select(t => (mesh.GetVertex(t[0]), mesh.GetVertex(t[1]), mesh.GetVertex(t[2])));
}
