/*
 * Checks that the two halves of a pair of trousers stay joined when the legs move. Only the right
 * half is built, and the weights along its inner edge are compared between the two legs. A seam
 * point with 0.3 for the right leg and 0.1 for the left would have them the other way round in the
 * mirrored half, and the two copies would part.
 */
using Housecat.Content.Characters.People.Figures;
using Housecat.Engine.Animation.Skeletons;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Tests.Characters;

public sealed class TrousersTests
{
    [Fact]
    public void Their_halves_meet_above_the_legs_however_those_move()
    {
        var bones = new HumanProportions().ToSkeleton();
        var hips = new Trunk(0.8f, (0.7f, 0), (0.74f, 0.15f), (0.9f, 0.2f));
        var trousers = new Trousers(bones, hips, hips.Top, (0.12f, 0.07f), (0.8f, 0.1f));
        var half = trousers.RightHalf();
        var skinning = trousers.Skinning(new SkinnedModel(bones).TrunkSkinning);

        // The right half lies towards positive X, so its points nearest the middle are the seam.
        var seam = half.Vertices.Select(vertex => vertex.Position).Where(point => point.X < 0.002f).ToArray();
        // The seam must have points at three or more heights both in front and behind, or the
        // checks below would have little to test.
        foreach (var side in new[] { 1, -1 })
            Assert.InRange(
                seam.Where(point => point.Z * side > 0.1f).Select(point => point.Y).Distinct().Count(),
                3,
                99
            );

        // Each point of the seam is in both halves, and the left one is skinned as the mirror image of the right.
        Assert.All(
            seam.Where(point => point.Y > hips.Bottom),
            point => Assert.Equal(Weight(point, RightUpperLeg), Weight(point, LeftUpperLeg), 0.02f)
        );
        // Well below the hips, a trouser leg must follow its own leg alone.
        Assert.All(
            half.Vertices.Select(vertex => vertex.Position).Where(point => point.Y < hips.Bottom - 0.05f),
            point => Assert.Equal(0, Weight(point, LeftUpperLeg), 0.001f)
        );

        // Adds up the slots that name the bone, which gives 0 if none does.
        float Weight(Vector3 point, string bone)
        {
            var weight = skinning(point);
            return Enumerable
                .Range(0, 4)
                .Where(slot => weight.BoneAt(slot) == bones.IndexOf(bone))
                .Sum(slot => weight.Weights[slot]);
        }
    }
}
