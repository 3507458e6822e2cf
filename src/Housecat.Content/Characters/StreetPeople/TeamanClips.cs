using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Motions;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Tweening;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>How the tea man moves, which is as little as he can. His origin is under the middle of his seat.</summary>
internal static class TeamanClips
{
    /// <summary>Metres.</summary>
    public const float SeatHeight = 0.38f;

    /// <summary>Seconds.</summary>
    public const float SippingTime = 5;

    private static Skeleton Bones => TeamanFigure.Skeleton;

    private static Pose Seated =>
        Bow(-4)
            .Move(Hips, y: SeatHeight - 0.52f)
            .ReachBoth(RightFoot, 0.15f, 0.08f, 0.3f)
            .TurnBoth(RightFoot, y: 18)
            // On his knee: any nearer, and his arm would go through his belly.
            .Reach(LeftHand, -0.23f, 0.53f, 0.36f);

    private static Pose Holding => Grip(0.2f, 0.78f, 0.33f, yaw: -25);

    /// <summary>With the thumb on the rim of the cup.</summary>
    private static Pose Grip(float x, float y, float z, float raised = 90, float yaw = 0) =>
        RightGrip(x, y, z, raised, yaw).Curl(RightHand, 1, thumb: 0.25f);

    public static AnimatorGraph Graph() => HumanGraph.Loitering(Bones, Pose.Rest, Sit(), Sip());

    /// <summary>He taps a foot to a tune of his own.</summary>
    private static Clip Sit() =>
        new ClipBuilder("SitIdle", Bones)
            .Over((Seated + Holding).Turn(LeftFoot, -10).Shape(FaceShapes.Blink, 0))
            .Sway(Pose.Rest.Turn(Head, 0, 8, 5))
            .Sway(Pose.Rest.Turn(LeftFoot, 10), cycles: 6)
            .Loop(4.5f);

    private static Clip Sip()
    {
        var blowing = Grip(0.1f, 1f, 0.29f, yaw: -25).Turn(Head, 6).Shape(FaceShapes.Puffed);
        var sipping = Grip(0.095f, 1.085f, 0.2f, raised: 135, yaw: -10).Turn(Head, -8).Shape(FaceShapes.Blink);
        return new ClipBuilder("SitDrink", Bones)
            .Over(Seated)
            .Key(0, Holding)
            .Then(0.8f, blowing, Ease.InOutSine)
            .Hold(0.7f)
            .Then(0.5f, sipping, Ease.InOutSine)
            .Hold(1.1f)
            .Then(0.6f, (Holding + Bow(-8) + Mouth(14)).Turn(Head, -8).Happy(), Ease.InOutSine)
            .Hold(0.7f)
            .Key(SippingTime, Holding)
            .Once();
    }
}
