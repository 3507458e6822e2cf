/*
 * Checks that the fist poses close the fingers round the point where a thing is held, in figures
 * of three builds and for both hands. The fingertip joint and a point below it are moved by the
 * pose, and the bar between them is measured against the held point.
 */
using Housecat.Content.Characters.Butcher;
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Characters.People.Motions;
using Housecat.Content.Characters.StreetPeople;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Tests.Characters;

public sealed class HandTests
{
    [Fact]
    public void A_fist_of_any_size_closes_round_what_it_holds()
    {
        var fists = HumanPoses.RightFist + HumanPoses.LeftFist;
        foreach (var bones in new[] { GrannyFigure.Skeleton, ButcherFigure.Skeleton, GirlFigure.Skeleton })
        foreach (var (hand, tips, side) in new[] { (RightHand, RightFingertips, 1), (LeftHand, LeftFingertips, -1) })
        {
            // This motion takes points from the resting figure to the posed one, so both points
            // are given where they are at rest.
            var curling = fists.MotionOf(tips, bones);
            var (joint, tip) = (
                curling.MultiplyPoint(bones[tips]),
                curling.MultiplyPoint(bones[tips] + Vector3.Down * 0.035f)
            );
            // The side turns the offset's X round for the left hand.
            var held = bones[hand] + HumanParts.Fist * new Vector3(side, 1, 1);

            // A finger's thickness away, on the side that the palm isn't, and back up past it.
            Assert.InRange(new Bar(joint, tip, 0, 0).DistanceTo(held), 0.01f, 0.022f);
            // Multiplying by the side lets one range serve both hands: on the left, a difference
            // of -0.02 becomes 0.02.
            Assert.InRange((held.X - joint.X) * side, 0.01f, 0.03f);
            Assert.InRange(tip.Y - held.Y, 0, 0.03f);
        }
    }
}
