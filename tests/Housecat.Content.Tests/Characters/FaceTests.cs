/*
 * Checks, for each mood of the face, that the granny's teeth stay behind the skin. The mood's
 * blend shape moves the vertices of her mesh, and the skin's front comes from HeadSurface with the
 * same mood's look.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Kit;
using Housecat.Engine;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;

namespace Housecat.Content.Tests.Characters;

public sealed class FaceTests
{
    public static TheoryData<string> Moods => [.. FaceShapes.All.Select(shape => shape.Name)];

    [Theory]
    [MemberData(nameof(Moods))]
    public void The_teeth_never_come_through_the_skin(string mood)
    {
        using var runtime = new Runtime();
        using var _ = runtime.Enter();
        var mesh = GrannyFigure.Face.ToMesh();
        var look = FaceShapes.All.Single(shape => shape.Name == mood).Look;
        var moves = mesh.BlendShapes[mesh.IndexOfBlendShape(mood)].PositionOffsets;
        var skeleton = GrannyFigure.Skeleton;
        int[] bones = [skeleton.IndexOf(HumanBone.Head), skeleton.IndexOf(HumanBone.Jaw)];
        var (weights, count) = (mesh.GetBoneWeights(), 0);
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            // Teeth are known by their colour, and by following the head or the jaw more than any
            // other bone.
            if (mesh.GetVertex(i).Colour != (Colour32)Palette.China || !bones.Contains(weights[i].Dominant.Bone))
                continue;

            // The skin is measured from the head bone in units of the head's size, so the moved
            // vertex is brought to the same terms.
            var tooth =
                (mesh.GetVertex(i).Position + moves[i] - skeleton[HumanBone.Head]) / GrannyFigure.Proportions.HeadSize;
            Assert.True(tooth.Z < HeadSurface.Front(tooth.X, tooth.Y, look).Z - 0.01f, $"{mood} bares {tooth}");
            count++;
        }
        // Without a count, a filter that matched no vertex would let the test pass.
        Assert.InRange(count, 100, 1000);
    }
}
