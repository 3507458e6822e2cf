/*
 * Authors the butcher's clips in code and hands them to HumanGraph, which makes his animator
 * graph. Poses are offsets that can be added, scaled and mirrored; the clip methods combine a few
 * of them and place them in time, over the base that Afoot provides. Key sets a moment counted
 * from the start of the clip, while Then and Hold count on from the last step. The public times
 * are shared with ButcherActions, so that an action lasts as long as its clip.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Motions;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Gaits;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Butcher;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Butcher;

/// <summary>How the butcher moves: a waddle, the pride he takes in his work, and what a cake does to him.</summary>
internal static class ButcherClips
{
    // Seconds.
    public const float AdmiringTime = 3;
    /// <summary>
    /// The steps before a clip's last Key must add up to less than its time here. Lengthen a step
    /// and the closing move gets shorter; raise the time and that move gets slower.
    /// </summary>
    public const float WipingTime = 9;
    public const float StudyingTime = 8;
    public const float EatingTime = 5;
    public const float DroolingTime = 6;

    // Metres a second.
    private const float WalkingSpeed = 0.7f;
    private const float RunningSpeed = 1.13f;

    /// <summary>Metres up, of a fist that lies on the counter.</summary>
    private const float OnCounter = ButcherRound.CounterHeight + 0.055f;

    /// <summary>
    /// Hand positions below are in metres and were set for this skeleton, so a change in his
    /// proportions moves the reaches too.
    /// </summary>
    private static Skeleton Bones => ButcherFigure.Skeleton;

    /// <summary>Fists up, as he carries them between his counters, which are too near for arms that hang.</summary>
    private static Pose Bustling => RightArm(10, 0, -105) + LeftArm(10, 0, -105) + (RightFist + LeftFist) * 0.7f;

    private static Pose Pomp => Pose.Rest.Turn(Spine, -4).Turn(Neck, 3).TurnBoth(RightUpperArm, z: 4);

    /// <summary>
    /// Builds the clips afresh at each call, which is why ButcherBody asks for it through
    /// Graphs.Of.
    /// </summary>
    public static AnimatorGraph Graph()
    {
        // At 0.7 m/s a cycle of 0.95 s covers about 0.67 m. In Flourish the head's -5 cancels the
        // spine's 5, so he waddles with a level head.
        var walk = Gait.Walk(Bones, WalkingSpeed) with
        {
            CycleTime = 0.95f,
            ArmSwing = 16,
            ElbowBend = 100,
            Sway = 0.04f,
            Posture = Pomp.CurlBoth(0.63f),
            Flourish = moment => Pose.Rest.Turn(Spine, z: 5).Turn(Head, z: -5) * moment.Wave(LimbGoal.LeftFoot),
        };
        // A cycle covers 1.13 x 0.56, about 0.63 m: he runs by stepping faster, not further.
        var run = Gait.Run(Bones, RunningSpeed) with
        {
            CycleTime = 0.56f,
            StepHeight = 0.12f,
            Lean = 4,
            Posture = Pomp + RightFist + LeftFist,
        };
        return HumanGraph.Build(
            Pomp,
            walk,
            run,
            HumanClips.Throw(Afoot("Throw")),
            Sharpen(),
            AdmireTheEdge(),
            WipeInCircles(),
            ScrubAtAStain(),
            Study(),
            Eat(),
            Drool()
        );
    }

    /// <summary>
    /// The hips sink 1.5 cm while the feet stay planted, which leaves the knees a little bent.
    /// </summary>
    private static ClipBuilder Afoot(string name) =>
        new ClipBuilder(name, Bones).PlantFeet().Over(Pomp.Move(Hips, y: -0.015f));

    private static Clip Sharpen()
    {
        // Top and bottom both build on this pose, so the left hand keeps its grip on the steel
        // while the right one strokes.
        var steel = (Bow(6) + LeftGrip(0.2f, 1.1f, 0.48f, raised: 55, yaw: -65, roll: 45)).Turn(Head, 12).Happy(0.5f);
        var top = steel + Bow(0, 5) + RightGrip(0.16f, 1.3f, 0.44f, raised: 35, yaw: -60, roll: 50);
        var bottom = steel + Bow(3, -4) + RightGrip(0.26f, 1.08f, 0.46f, raised: 25, yaw: -72, roll: 60) + Mouth(7);
        // The event falls at 0.1 s, within the down-stroke, which ends at 0.26 s. As the clip
        // loops, it comes again with each stroke.
        return Afoot("SharpingKnife")
            .Key(0, top)
            .Event(0.1f, ButcherAnimationEvents.OnKnifeSharped)
            .Then(0.26f, bottom, Ease.InQuad)
            .Hold(0.1f)
            .Loop(0.8f);
    }

    /// <summary>He holds the blade up to the light, and likes what he sees in it.</summary>
    private static Clip AdmireTheEdge()
    {
        var aloft = (
            Bow(-5) + LeftArm(0, 8, -30) + LeftFist + RightGrip(0.2f, 1.38f, 0.46f, raised: 80, yaw: -70, roll: 60)
        ).Turn(Head, -6, 14, -8);
        return Afoot("SharpingKnifeComplete")
            .Key(0, aloft)
            .Hold(1)
            .Then(0.3f, (aloft + Mouth(10)).Happy())
            .Alternate(3, 0.16f, (aloft + Bow(-4) + Mouth(16)).Happy(), (aloft + Mouth(8)).Happy())
            .Key(AdmiringTime, Bustling)
            .Once();
    }

    /// <summary>
    /// Bow's second value follows the hand: 5.4 at x = 0.28, zero at 0.1 and -4.2 at -0.04, so the
    /// body leans along with the wipe. The height stays at OnCounter.
    /// </summary>
    private static Pose Wiping(float x, float z) =>
        (
            Bow(30, -30 * (0.1f - x))
            + RightGrip(x, OnCounter, z, raised: 0, yaw: -90, roll: 80).Curl(RightHand, 0.25f)
            + LeftOnHip
        ).Turn(Head, -8);

    /// <summary>Between the counter and his side the hand goes over the edge, not through it.</summary>
    private static Pose OverTheEdge =>
        (LeftOnHip + RightGrip(0.3f, 1.2f, 0.38f, raised: 0, yaw: -60, roll: 80).Curl(RightHand, 0.25f)).Turn(Head, 4);

    private static Clip WipeInCircles()
    {
        var clip = Afoot("CleaningTable").Key(0, OverTheEdge).Then(0.35f, Wiping(0.12f, 0.73f));
        // From the start at (0.12, 0.73) the quarters go through (0.28, 0.68), (0.12, 0.63) and
        // (-0.04, 0.68). Twenty-six make six and a half circles and end at z = 0.63, the side
        // nearest him, ready to leave the counter. In time that is 0.35 + 26 x 0.3 + 0.3 = 8.45 s,
        // which leaves 0.55 s to reach Bustling. Then alters the builder itself, so its result can
        // be ignored here.
        for (var quarter = 1; quarter <= 26; quarter++)
        {
            var (sin, cos) = float.SinCos(quarter * MathF.PI / 2);
            clip.Then(0.3f, Wiping(0.12f + 0.16f * sin, 0.68f + 0.05f * cos).Happy(0.6f));
        }

        return clip.Then(0.3f, OverTheEdge).Key(WipingTime, Bustling).Once();
    }

    /// <summary>
    /// Another way to wipe. It must end at WipingTime as well, because the wiping action has a
    /// single duration. The strokes run between z = 0.63 and 0.73, the same depth as the circles.
    /// </summary>
    private static Clip ScrubAtAStain()
    {
        var (near, far) = (Wiping(0.1f, 0.63f).Angry(0.7f), Wiping(0.1f, 0.73f).Angry(0.7f));
        var peering = (Wiping(0.3f, 0.64f) + Bow(12)).Turn(Neck, 10, 0, 12);
        return Afoot("CleaningTable 2")
            .Key(0, OverTheEdge)
            .Then(0.35f, near)
            .Alternate(6, 0.2f, far, near)
            .Then(0.5f, peering)
            .Hold(0.8f)
            .Then(0.3f, peering.Shape(FaceShapes.Puffed))
            .Then(0.4f, near)
            .Alternate(10, 0.12f, far, near)
            .Then(0.5f, peering.Happy())
            .Hold(0.6f)
            .Then(0.3f, OverTheEdge)
            .Key(WipingTime, Bustling)
            .Once();
    }

    private static Clip Study()
    {
        var pondering = (LeftOnHip + RightGrip(0.05f, 1.39f, 0.28f, raised: 110, yaw: -70, roll: 60)).Turn(
            Head,
            -4,
            0,
            12
        );
        return Afoot("StudingPicture")
            .Key(0, pondering)
            .Alternate(2, 0.7f, pondering.Turn(Head, -4, -14, -10).Sad(0.5f), pondering.Turn(Head, -4, 14, 12))
            .Then(0.6f, Pointing(0.3f, 1.55f))
            .Alternate(2, 0.4f, Pointing(0.05f, 1.45f), Pointing(0.3f, 1.55f))
            .Then(0.6f, (Akimbo + Bow(-8) + Mouth(8)).Happy())
            .Alternate(3, 0.25f, Akimbo.Turn(Head, 12).Happy(), Akimbo.Turn(Head, -6).Happy())
            .Key(StudyingTime, Bustling)
            .Once();

        static Pose Pointing(float x, float y) => (LeftOnHip + Bow(4, -12)).Reach(RightHand, x, y, 0.52f);
    }

    private static Clip Eat()
    {
        // A negative amount of fist opens the hand, so it lies flat on the belly.
        var belly = LeftGrip(0.2f, 1f, 0.39f, raised: 70, yaw: -60) + LeftFist * -0.8f;
        var holding = belly + RightGrip(0.26f, 1.2f, 0.42f, raised: 70, yaw: -50, roll: 30);
        var biting = belly + RightGrip(0.17f, 1.41f, 0.27f, raised: 30, yaw: -95, roll: 115);
        var chewing = holding.Shape(FaceShapes.Puffed).Happy(0.4f);
        var clip = Afoot("EatingMeat").Key(0, holding);
        // The lift, blink and lowering take 1 s a bite, with the chewing on top. A third bite
        // would need a longer EatingTime.
        for (var bite = 0; bite < 2; bite++)
            clip.Then(0.55f, biting + Mouth(26))
                .Then(0.15f, biting.Turn(Head, 6).Shape(FaceShapes.Blink))
                .Then(0.3f, chewing.Turn(Head, -6, -14))
                .Alternate(3, 0.18f, chewing + Mouth(9), chewing);
        return clip.Key(EatingTime, Bustling).Once();
    }

    /// <summary>Hands clasped under his chin, he sways from foot to foot.</summary>
    private static Clip Drool()
    {
        var longing = (
            Bow(10) + RightGrip(0.045f, 1.27f, 0.43f, yaw: -35) + LeftGrip(0.045f, 1.27f, 0.43f, yaw: -35) + Mouth(15)
        ).Happy();
        // The sway is kept apart from the clasped hands, so that mirroring it gives the other
        // foot's side without touching the grip.
        var swaying = Pose.Rest.Move(Hips, 0.04f, -0.03f).Turn(Spine, z: 7);
        return Afoot("Sweeting")
            .Key(0, longing)
            .Alternate(6, 0.45f, longing + swaying, longing + swaying.Mirrored())
            .Key(DroolingTime, LooseArms.Sad(0.6f))
            .Once();
    }
}
