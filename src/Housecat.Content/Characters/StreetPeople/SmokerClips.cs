/*
 * Supplies the smoker's animator: the graph that loitering people share, with three clips of his
 * own as base states. His idle posture is the stoop with the cigarette held up, and each clip
 * starts and ends on that same hold. The length constants serve twice, as the time of a clip's
 * last key and as the length of the matching action in SmokerActor.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Motions;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.StreetPeople.Smoker;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>How the smoker moves: like a spy who has forgotten whom he is waiting for.</summary>
internal static class SmokerClips
{
    // Seconds.
    public const float SmokingTime = 5;
    public const float TappingTime = 2;
    public const float LookingTime = 5;

    private static Skeleton Bones => SmokerFigure.Skeleton;

    /// <summary>
    /// The head makes up for the bend below it: 6 along the back and 10 at the neck, less 12, leave
    /// the face only 4 degrees down.
    /// </summary>
    private static Pose Stoop => (Bow(6) + LeftArm(14, 6, -40, -30)).Turn(Neck, 10).Turn(Head, -12);

    private static Pose Holding => RightGrip(0.22f, 1.25f, 0.33f, raised: 50, yaw: 15);

    public static AnimatorGraph Graph() =>
        HumanGraph.Loitering(Bones, Stoop + Holding, Smoke(), TapTheAsh(), LookAround());

    /// <summary>
    /// Lays the idle posture's stoop under a clip, with the hips a touch lower, so that the clips
    /// need to key only what differs from it.
    /// </summary>
    private static ClipBuilder Afoot(string name) =>
        new ClipBuilder(name, Bones).PlantFeet().Over(Stoop.Move(Hips, y: -0.012f));

    private static Clip Smoke()
    {
        var drawing = RightGrip(0.05f, 1.62f, 0.26f, raised: 27, yaw: -149, roll: 132).Shape(FaceShapes.Blink, 70);
        var full = (Holding + Bow(-8)).Turn(Head, -14).Shape(FaceShapes.Puffed);
        var blowing = (Holding + Bow(-10) + Mouth(9)).Turn(Head, -26).Shape(FaceShapes.Puffed, 30);
        // The breath event falls at 0.8 + 1 + 0.7 + 0.3 + 0.2 = 3 s, just as the blowing pose is
        // reached. The last key has a fixed time, so the steps before it must add up to less than
        // SmokingTime.
        return Afoot("Smoke")
            .Key(0, Holding)
            .Then(0.8f, drawing, Ease.InOutSine)
            .Hold(1)
            .Then(0.7f, full, Ease.InOutSine)
            .Hold(0.3f)
            .Then(0.2f, blowing)
            .Event(SmokerAnimationEvents.BreathOut)
            .Hold(0.9f)
            .Alternate(2, 0.13f, Holding + Bow(14) + Mouth(16), Holding + Bow(5))
            .Key(SmokingTime, Holding)
            .Once();
    }

    private static Clip TapTheAsh()
    {
        var (up, down) = (Aside(raised: 15), Aside(raised: -20));
        // The arm is up at 0.6 s and the first stroke down takes 0.11 s, so the ash at 0.7 s falls
        // as that stroke ends. The fist stays in place; only its tilt swings, by 35 degrees.
        return Afoot("ShakeOff")
            .Key(0, Holding)
            .Then(0.6f, up)
            .Event(0.7f, SmokerAnimationEvents.ShakeOff)
            .Alternate(3, 0.11f, down, up)
            .Key(TappingTime, Holding)
            .Once();

        static Pose Aside(float raised) => RightGrip(0.4f, 1.08f, 0.28f, raised, yaw: 30).Turn(Head, 16, 26);
    }

    private static Clip LookAround()
    {
        // Back and head together turn 34 + 42 = 76 degrees to the right, and 24 + 52 = 76 to the
        // left.
        var right = (Holding + Bow(8, 34)).Turn(Head, y: 42).Angry(0.4f);
        var left = (Holding + Bow(8, -24)).Turn(Head, y: -52).Angry(0.4f);
        return Afoot("LookAround")
            .Key(0, Holding)
            .Then(0.7f, right, Ease.OutBack)
            .Hold(0.9f)
            .Then(0.4f, left, Ease.OutBack)
            .Hold(1.1f)
            .Then(0.25f, right, Ease.OutBack)
            .Hold(0.6f)
            .Key(LookingTime, Holding.Sad(0.5f))
            .Once();
    }
}
