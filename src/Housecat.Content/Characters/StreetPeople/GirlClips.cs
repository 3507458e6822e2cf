/*
 * Supplies the girl's animator: the graph that loitering people share, with two clips of her own
 * put in. The posing clip joins the base layer as a state, while the cooing one gets an overlay
 * that stays at weight 0 until an action raises it. GirlActor hands Graph to the design and
 * PosingTime to the posing action.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Motions;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.StreetPeople.Girl;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>How the girl moves: she poses for a camera that is not there, and melts at the sight of a cat.</summary>
internal static class GirlClips
{
    /// <summary>Seconds.</summary>
    public const float PosingTime = 5;

    private static Skeleton Bones => GirlFigure.Skeleton;

    public static AnimatorGraph Graph()
    {
        var graph = HumanGraph.Loitering(Bones, Pose.Rest.TurnBoth(RightHand, z: 25).Turn(Head, z: 4), StrikePoses());
        // The mask starts at the hips and not at the spine, because the squat lowers and tilts the
        // hips themselves.
        HumanGraph.AddOverlay(graph, StreetGirlAnimations.BodyTop, Hips, Coo());
        return graph;
    }

    private static Clip StrikePoses()
    {
        var pouting = (LeftOnHip + RightArm(-70, 60, -125, 20))
            .Move(Hips, -0.05f, -0.03f)
            .Turn(Spine, z: -12)
            .Turn(Head, 0, 10, 16)
            .Shape(FaceShapes.Puffed, 60);
        var star = (RightArm(0, 125, -10) + LeftArm(0, 110, -10) + Mouth(14))
            .Move(Hips, -0.06f, -0.02f)
            .Turn(Spine, -6, 0, 8)
            .Happy();
        // The steps add up: the first pout is reached at 0.6 s, its mirror image at 1.8 + 0.35 =
        // 2.15 s and the star at 3.15 + 0.4 = 3.55 s. Keep that sum below PosingTime when
        // lengthening a step, or the posing outlasts its action.
        return new ClipBuilder("IdleToPose", Bones)
            .PlantFeet()
            .Key(0, LooseArms)
            .Then(0.6f, pouting, Ease.OutBack)
            .Hold(1.2f)
            .Then(0.35f, pouting.Mirrored(), Ease.OutBack)
            .Hold(1)
            .Then(0.4f, star.Reach(RightFoot, 0.3f, 0.3f, -0.22f), Ease.OutBack)
            .Once();
    }

    /// <summary>She squats, and strokes the air at the height of a cat.</summary>
    private static Clip Coo() =>
        new ClipBuilder("TalkWithCat", Bones)
            .PlantFeet()
            .Over(
                (Bow(38) + RightArm(-85, -8, -12) + LeftArm(-50, -14, -35))
                    .Move(Hips, y: -0.27f, z: -0.12f)
                    .Turn(Hips, 20)
                    .Turn(Head, -40)
                    .Turn(RightHand, y: -80)
            )
            .Sway(RightArm(9, 0, -10).Curl(RightHand, -0.2f), cycles: 2)
            .Sway(Pose.Rest.Turn(Head, z: 9))
            .Loop(2);
}
