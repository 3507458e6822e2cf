/*
 * Makes the clips for sitting down on the stool, staying there, swiping at the tablet and getting
 * up. They share a few poses: OnStool sets hips and feet, Hunched adds the bend and the hands on
 * the knees, and HalfUp lies between sitting and standing. Sitting down moves the root back by
 * SeatDistance and rising moves it forward by as much, so he ends where he began.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Anatomy.Animations;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Mechanic;

// On a stool, at the tablet.
public static partial class MechanicClips
{
    /// <summary>Metres from where he stands before the stool back to its middle.</summary>
    public const float SeatDistance = 0.45f;

    /// <summary>Seconds.</summary>
    internal const float RisingTime = 1.4f;

    private static Pose OnStool => Swagger.Move(Hips, y: -0.21f).ReachBoth(RightFoot, 0.17f, 0.08f, 0.3f);

    private static Pose LeftOnKnee => Pose.Rest.Place(LeftHand, new(-0.18f, 0.545f, 0.26f), new(-12, 80, -90));

    /// <summary>
    /// The right hand is the left one mirrored, so moving LeftOnKnee moves both.
    /// </summary>
    private static Pose Hunched => OnStool + Bow(22) + LeftOnKnee + LeftOnKnee.Mirrored();

    /// <summary>
    /// Passed on the way down and on the way up, so both look alike.
    /// </summary>
    private static Pose HalfUp =>
        (Swagger + Bow(38) + RightArm(-30, 8, -35) + LeftArm(-30, 8, -35))
            .Move(Hips, y: -0.14f)
            .ReachBoth(RightFoot, 0.15f, 0.08f, 0.2f);

    /// <summary>The root waits out the fade, which would swallow its travel.</summary>
    private static Clip[] Sitting()
    {
        var upright = (Standing + LooseArms).ReachBoth(RightFoot, 0.12f, 0.08f, 0);
        // Leaves out the right hand's place on the knee, since that arm does the pointing.
        var pointing = OnStool + Bow(36, -12) + LeftOnKnee;
        // HalfUp comes at the same spot both ways: 0.27 m back from standing is 0.18 m before the
        // seat, and rising has gone 0.18 m there. The swipe starts and ends hunched, to fit into
        // the seated loop. In rising, the last key stands at 1.4 s, so the fade must stay below
        // 1.05 s.
        return
        [
            new ClipBuilder("Mechanic Stay To Sit", Bones)
                .Key(0, upright.Travel())
                .Then(ActorAnimator.UsualFade, (upright + Bow(10)).Travel())
                .Then(0.5f, HalfUp.Travel(z: -0.6f * SeatDistance))
                .Then(0.35f, (Hunched + Bow(-14)).Travel(z: -SeatDistance))
                .Then(0.35f, Hunched.Travel(z: -SeatDistance))
                .Once(),
            new ClipBuilder("Mechanic Sit", Bones).Over(Hunched).Sway(Bow(2)).Loop(4),
            new ClipBuilder("Swipe", Bones)
                .Key(0, Hunched)
                .Then(0.6f, pointing.Reach(RightHand, 0.18f, 0.88f, 0.66f), Ease.InOutSine)
                .Then(0.3f, pointing.Reach(RightHand, -0.06f, 0.9f, 0.64f), Ease.OutQuad)
                .Then(0.6f, Hunched, Ease.InOutSine)
                .Once(),
            new ClipBuilder("Mechanic Sit To Stay", Bones)
                .Key(0, Hunched.Travel())
                .Then(ActorAnimator.UsualFade, (Hunched + Bow(14)).Travel())
                .Then(0.35f, HalfUp.Travel(z: 0.4f * SeatDistance))
                .Key(RisingTime, upright.Travel(z: SeatDistance))
                .Once(),
        ];
    }
}
