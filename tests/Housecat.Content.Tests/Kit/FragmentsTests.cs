/*
 * Breaks simple models with Fragments and checks what is left by volume and by number of pieces.
 * MeshOf builds the model, Break returns the meshes of the pieces, and VolumeOf measures them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Testing;

namespace Housecat.Content.Tests.Kit;

public sealed class FragmentsTests : IDisposable
{
    private readonly TestRuntime _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_hollow_thing_breaks_into_shards_and_its_handle_stays_solid()
    {
        const float Wall = 0.005f;
        // The ball's volume is 4/3 π r³ with a radius of 0.1, and the handle's is its three sides
        // multiplied.
        var (ball, handle) = (MathF.Tau * 2 / 3 * 0.001f, 0.012f * 0.012f * 0.1f);
        var pot = MeshOf(Shapes.Sphere(0.1f, sides: 32), Shapes.Block(0.012f, 0.1f, 0.012f).At(x: 0.2f));

        Assert.InRange(VolumeOf(Break(pot, wall: 0)) / (ball + handle), 0.95f, 1.01f);
        // The shell is the ball less an inner ball of 0.95 times the radius: 1 - 0.95³, or about
        // 14% of the whole. The handle is counted in full, so hollowing it too would lower the
        // sum.
        var shell = ball * (1 - MathF.Pow(1 - Wall / 0.1f, 3));
        Assert.InRange(VolumeOf(Break(pot, Wall)) / (shell + handle), 0.95f, 1.05f);
    }

    [Fact]
    public void A_crack_between_two_legs_leaves_two_pieces()
    {
        var stool = MeshOf(
            Shapes.Block(0.02f, 0.4f, 0.02f).At(x: 0.1f).Paired(),
            Shapes.Block(0.22f, 0.02f, 0.02f).At(y: 0.39f)
        );

        // Two are asked for and three come, since the legs on one side of the crack are not joined
        // and count as separate pieces.
        Assert.Equal(3, Break(stool, wall: 0, count: 2).Length);
    }

    private static Mesh MeshOf(params Shape[] shapes)
    {
        var model = new Model();
        foreach (var shape in shapes)
            model.Add(shape, Palette.Cream);
        return model.ToMesh();
    }

    private static Mesh[] Break(Mesh mesh, float wall, int count = 6) =>
        [.. Fragments.Of(mesh, count, Palette.Linen, isSliced: false, wall).Select(piece => piece.Mesh)];

    private static float VolumeOf(Mesh[] meshes) => meshes.Sum(VolumeOf);

    private static float VolumeOf(Mesh mesh)
    {
        // Each triangle makes a tetrahedron with the origin, whose signed volume is a sixth of the
        // triple product. On a closed mesh that faces outwards, the parts outside it cancel,
        // wherever the origin lies.
        var volume = 0f;
        for (var i = 0; i < mesh.IndexCount; i += 3)
            volume += Vector3.Dot(Corner(i), Vector3.Cross(Corner(i + 1), Corner(i + 2))) / 6;
        return volume;

        Vector3 Corner(int index) => mesh.GetVertex(mesh.GetIndex(index)).Position;
    }
}
