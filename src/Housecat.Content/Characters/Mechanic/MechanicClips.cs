/*
 * Builds the mechanic's animator graph from a shared posture, two tuned gaits and a list of clips.
 * Graph is the way in: it lays Swagger under the walk and the run, then hands both to
 * HumanGraph.Build with the clips. Throw, Marvel and Mourn each start from Afoot, which plants his
 * feet and puts Standing beneath their keys, so their poses state only what differs from that
 * stance.
 */
using Housecat.Content.Characters.People.Motions;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Gaits;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Tweening;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Mechanic;

/// <summary>How the mechanic moves: a rolling, belly-first amble, his throw, and his feelings about the car.</summary>
public static partial class MechanicClips
{
    // Metres a second.
    private const float WalkingSpeed = 0.8f;
    private const float RunningSpeed = 1.28f;

    private static Skeleton Bones => MechanicFigure.Skeleton;

    /// <summary>
    /// The turns nearly cancel, -3 + 4 + 4 - 3 = 2, so the trunk curves while the head stays almost
    /// level. Standing and both gaits build on this, so a change here shifts them all.
    /// </summary>
    private static Pose Swagger => Pose.Rest.Turn(Spine, -3).Turn(Chest, 4).Turn(Neck, 4).Turn(Head, -3);

    private static Pose Standing => Swagger.Move(Hips, y: -0.015f);

    private static Pose RightOnHead => RightArm(-138, -13, -84, 30);

    internal static AnimatorGraph Graph()
    {
        // At 0.8 m/s a cycle of 1 covers 0.8 m. In the flourish the head turns against the chest
        // by the same 3, which keeps it level while the trunk rolls with the left foot.
        var walk = Gait.Walk(Bones, WalkingSpeed) with
        {
            CycleTime = 1,
            ArmSwing = 20,
            ElbowBend = 28,
            Sway = 0.03f,
            Posture = Swagger.CurlBoth(0.47f),
            Flourish = moment => Pose.Rest.Turn(Chest, z: 3).Turn(Head, z: -3) * moment.Wave(LimbGoal.LeftFoot),
        };
        // The shorter cycle keeps the stride about as long as in the walk: 1.28 * 0.62 is roughly
        // 0.79 m.
        var run = Gait.Run(Bones, RunningSpeed) with
        {
            CycleTime = 0.62f,
            StepHeight = 0.13f,
            Lean = 6,
            Posture = Swagger + RightFist + LeftFist,
        };
        return HumanGraph.Build(
            Swagger,
            walk,
            run,
            [Throw(), Marvel(), Mourn(), .. Chores(), .. Hammering(), .. Sitting()]
        );
    }

    private static ClipBuilder Afoot(string name) => new ClipBuilder(name, Bones).PlantFeet().Over(Standing);

    private static Clip Throw() => HumanClips.Throw(Afoot("Throw"));

    /// <summary>He starts back, scratches his head and shrugs.</summary>
    private static Clip Marvel()
    {
        var startled = (Bow(-14) + RightArm(-25, 28, -85, 25) + LeftArm(-25, 28, -85, 25) + Mouth(18)).Move(
            Hips,
            z: -0.04f
        );
        var puzzled = (Bow(8) + RightOnHead + LeftOnHip + Mouth(6)).Turn(Head, 4, 0, 10);
        var shrugging = (RightArm(-8, 14, -95, 45) + LeftArm(-8, 14, -95, 45))
            .TurnBoth(RightHand, y: 70)
            .Turn(Head, z: -10)
            .Happy();
        // Only the right arm's third angle changes in the alternation, so the hand scratches while
        // the rest of him holds still. LooseArms at both ends lets the clip join his normal
        // stance.
        return Afoot("CarPartRepaired")
            .Key(0, LooseArms)
            .Then(0.5f, startled, Ease.OutBack)
            .Hold(0.5f)
            .Then(0.5f, puzzled)
            .Alternate(3, 0.15f, puzzled + RightArm(0, 0, 12), puzzled)
            .Then(0.5f, shrugging, Ease.OutBack)
            .Hold(0.5f)
            .Then(0.5f, LooseArms)
            .Once();
    }

    private static Clip Mourn()
    {
        var clutching = (RightOnHead + RightOnHead.Mirrored() + Bow(-10) + Mouth(16)).Sad();
        var pleading = (Bow(14) + RightArm(-65, 5, -30) + LeftArm(-65, 5, -30) + Mouth(12))
            .TurnBoth(RightHand, y: 70)
            .Move(Hips, y: -0.1f)
            .Turn(Head, -14)
            .Sad();
        var slumped = (Bow(24) + RightArm(-22, -6, -8) + LeftArm(-22, -6, -8) + Mouth(5))
            .Move(Hips, y: -0.05f)
            .Turn(Neck, 14)
            .Sad();
        // The first alternation swings equally to either side of the clutching pose. The last one
        // sobs between a bow of 24 - 5 = 19 and the full 24, and ends on the slump.
        return Afoot("CarDestroyed")
            .Key(0, clutching)
            .Alternate(2, 0.4f, clutching + Bow(0, 16), clutching + Bow(0, -16))
            .Then(0.6f, pleading, Ease.OutBack)
            .Hold(0.7f)
            .Then(0.7f, slumped)
            .Alternate(4, 0.18f, slumped + Bow(-5), slumped)
            .Loop(6);
    }
}
