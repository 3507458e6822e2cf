/*
 * Defines the poses and clips for Granny's time on the sofa, and AddSofa registers them as
 * animator states under the TV prefix. Poses add up, so Seated lays OnSeat beneath a clip and the
 * gestures describe just what differs from sitting. SitDown carries the root back by SeatDistance
 * and StandUp brings it forward by the same amount. The clips in between start and end mostly in
 * InLap, Leaning or Asleep, so that one state can follow another without a jump.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Motions;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.Granny;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Granny;

// Watching television, with her feet well short of the floor.
public static partial class GrannyClips
{
    /// <summary>Metres from where she stands before the sofa back to where she sits.</summary>
    public const float SeatDistance = 0.62f;

    private const string TV = GrannyAnimations.TV;

    /// <summary>
    /// Turns add up down the leg: hips -8, thighs -74 and shins 58 leave the shins sloping about 24
    /// degrees forward, and the feet's 27 brings the soles back to nearly level. The stoop comes on
    /// top.
    /// </summary>
    internal static Pose OnSeat =>
        Pose.Rest.Move(Hips, y: -0.09f)
            .Turn(Hips, -8)
            .TurnBoth(RightUpperLeg, -74, 5)
            .TurnBoth(RightLowerLeg, 58)
            .TurnBoth(RightFoot, 27)
        + Stoop * 0.6f;

    /// <summary>
    /// Kept apart from InLap so that a gesture can leave this hand resting while the right arm does
    /// something else, as with the remote.
    /// </summary>
    private static Pose LeftInLap =>
        Pose.Rest.Place(LeftHand, new(-0.09f, 0.68f, 0.2f), new(0, 130, -90)).Turn(LeftFingers, z: 20);

    private static Pose InLap => LeftInLap + LeftInLap.Mirrored();

    private static Pose Asleep => (InLap + Bow(6) + Mouth(9)).Turn(Neck, 14, 0, 10).Turn(Head, 10, 0, 12) + EyesShut;

    private static Pose Leaning => (Bow(26) + RightArm(-25, 6, -45) + LeftArm(-25, 6, -45)).Turn(Neck, -14);

    /// <summary>
    /// Can be scaled for half-closed eyes, as FallSleep does with 0.8 and 0.4.
    /// </summary>
    private static Pose EyesShut => Pose.Rest.Shape(FaceShapes.Blink);

    private static void AddSofa(AnimatorLayer body)
    {
        var (left, right) = (SitDown("StayToSit Left", -90), SitDown("StayToSit Right", 90));
        // A direction of -0.5 plays the clip that turns her by 90, 0 the one without a turn, and
        // 0.5 the one that turns her by -90. Values in between mix two clips, which works because
        // all three have the same keys at the same times.
        body.State(
            TV + "StayToSit",
            BlendTree.Along(
                MovementAnimator.DesiredDirectionParameter,
                (-0.5f, right),
                (0, SitDown("StayToSit", 0)),
                (0.5f, left)
            )
        );
        body.State(left);
        body.State(right);
        body.State(StandUp());

        // The shins swing in opposite directions, twice in each loop of four seconds.
        body.State(
                Seated("Idle")
                    .Over(InLap)
                    .Sway(Pose.Rest.Turn(RightLowerLeg, 9).Turn(LeftLowerLeg, -9), cycles: 2)
                    .Loop(4)
            )
            .Tagged(HumanGraph.FreeForInteraction);
        body.State(Seated("IdleSleep").Over(Asleep).Sway(Bow(-4) + Mouth(6)).Loop(3.2f))
            .Tagged(HumanGraph.FreeForInteraction);
        body.State(Seated("From Idle To Close").Key(0, InLap).Then(0.6f, Leaning, Ease.InOutSine).Once())
            .Tagged(HumanGraph.FreeForInteraction);
        // Runs the previous clip backwards, with the same poses and length, so she can lean in and
        // out without a jump.
        body.State(Seated("Transition From Close To Idle").Key(0, Leaning).Then(0.6f, InLap, Ease.InOutSine).Once())
            .Tagged(HumanGraph.FreeForInteraction);
        // Unlike the idle and leaning states, these don't get the FreeForInteraction tag.
        foreach (var reaction in new[] { UseRemote(), Laugh(), Cute(), Why(), FallSleep(), WakeUp() })
            body.State(reaction);
    }

    private static ClipBuilder Seated(string name) => new ClipBuilder(TV + name, Bones).Over(OnSeat);

    /// <summary>
    /// She turns her back to the sofa, and hops on. The root waits out the fade, which would swallow its travel.
    /// </summary>
    private static Clip SitDown(string name, float yaw)
    {
        // After the fade she makes half the turn in 0.2 s and the rest by 0.4 s, perches at 0.75 s
        // and is on the seat at 1.1 s; the last 0.25 s settles her back. At the start her upper
        // body already leads by a quarter of the yaw.
        return new ClipBuilder(TV + name, Bones)
            .Key(0, (Standing + LooseArms).Travel())
            .Then(ActorAnimator.UsualFade, Back(Standing + LooseArms + Bow(0, yaw / 4), 0, 0))
            .Then(0.2f, Back(Standing + LooseArms + Shuffle, 0, 0.5f))
            .Then(0.2f, Back(Standing + LooseArms + Shuffle.Mirrored(), 0.1f, 1))
            .Then(0.35f, Back(Perching, 0.45f, 1))
            .Then(0.35f, Back(OnSeat + InLap + Bow(-8), 1, 1))
            .Then(0.25f, Back(OnSeat + InLap, 1, 1))
            .Once();

        Pose Back(Pose pose, float share, float turned)
        {
            // The direction uses the full yaw even while she is half turned, so she moves in a
            // straight line. For a yaw of 90 the full travel is -0.62 in x and nothing in z.
            var travel = Quaternion.Euler(0, yaw, 0) * Vector3.Back * (SeatDistance * share);
            return pose.Travel(travel.X, 0, travel.Z, yaw * turned);
        }
    }

    private static Pose Shuffle => Pose.Rest.Turn(RightUpperLeg, -14).Turn(RightLowerLeg, 32);

    /// <summary>
    /// The halfway pose of both sitting down and standing up, with the arms out and the weight over
    /// the feet.
    /// </summary>
    private static Pose Perching =>
        (Stoop + Bow(24) + RightArm(30, 12, -35) + LeftArm(30, 12, -35))
            .Move(Hips, y: -0.06f)
            .TurnBoth(RightUpperLeg, -38)
            .TurnBoth(RightLowerLeg, 42);

    /// <summary>
    /// She already faces away from the sofa, so the travel is straight along z: 0.372, 0.558 and
    /// finally 0.62, the whole SeatDistance. The root stays still during the fade here as well.
    /// </summary>
    private static Clip StandUp() =>
        new ClipBuilder(TV + "SitToStay", Bones)
            .Key(0, (OnSeat + InLap).Travel())
            .Then(ActorAnimator.UsualFade, (OnSeat + Leaning).Travel())
            .Then(0.4f, Perching.Travel(z: 0.6f * SeatDistance))
            .Then(0.3f, (Standing + LooseArms + Shuffle).Travel(z: 0.9f * SeatDistance))
            .Then(0.25f, (Standing + LooseArms).Travel(z: SeatDistance))
            .Once();

    private static Clip UseRemote()
    {
        var aiming = (LeftInLap + RightArm(-78, 0, -32)).Curl(RightHand, 0.1f, thumb: 0.6f);
        // The event follows the key where the arm dips, 0.85 s in, so the button counts as pressed
        // when it looks pressed. The clip ends still aiming, and the next state brings the arm
        // down.
        return Seated("UseRemote")
            .Key(0, InLap)
            .Then(0.6f, aiming, Ease.OutBack)
            .Then(0.25f, aiming + RightArm(-8, 0, 22) + Bow(6))
            .Event(GrannyAnimationEvents.OnRemoteButtonPressed)
            .Then(0.3f, aiming)
            .Once();
    }

    private static Clip Laugh()
    {
        var roaring = (Bow(-12) + Mouth(18) + LeftInLap + RightArm(-35, 5, -85))
            .Turn(Head, -16)
            .TurnBoth(RightLowerLeg, -25)
            .Happy();
        var slapping = (Bow(10) + Mouth(8) + LeftInLap + RightArm(-32, 0, -35)).Happy();
        return Seated("Laugh").Key(0, InLap).Alternate(3, 0.24f, roaring, slapping).Then(0.4f, InLap).Once();
    }

    private static Clip Cute()
    {
        // The aim is given for the right hand, and ReachBoth covers the left.
        var melting = Pose.Rest.ReachBoth(RightHand, 0.07f, 0.97f, 0.25f).Happy();
        return Seated("Cute")
            .Key(0, InLap)
            .Alternate(2, 0.5f, melting.Turn(Head, z: 14), melting.Turn(Head, z: -14))
            .Then(0.4f, InLap)
            .Once();
    }

    private static Clip Why()
    {
        var pleading = (Bow(12) + Mouth(14) + RightArm(-40, 12, -65, 35) + LeftArm(-40, 12, -65, 35))
            .TurnBoth(RightHand, y: 70)
            .Sad();
        return Seated("WHY")
            .Key(0, InLap)
            .Then(0.35f, pleading, Ease.OutBack)
            .Alternate(2, 0.16f, pleading.Turn(Head, y: 14), pleading.Turn(Head, y: -14))
            .Then(0.5f, InLap)
            .Once();
    }

    /// <summary>
    /// She nods off, starts awake for a moment, and drifts off again, 8.6 s in all. The last pose
    /// is the one that IdleSleep sways around and WakeUp begins with.
    /// </summary>
    private static Clip FallSleep()
    {
        var drowsy = InLap.Turn(Neck, 14) + EyesShut * 0.8f;
        return Seated("FallSleep")
            .Key(0, InLap)
            .Then(2, drowsy)
            .Then(0.3f, InLap, Ease.OutBack)
            .Hold(0.7f)
            .Then(2.2f, drowsy)
            .Then(0.4f, InLap + EyesShut * 0.4f)
            .Then(3, Asleep)
            .Once();
    }

    private static Clip WakeUp()
    {
        var startled = (Bow(-10) + Mouth(12) + RightArm(-30, 25, -90) + LeftArm(-30, 25, -90)).TurnBoth(
            RightLowerLeg,
            -30
        );
        // After the fright she looks to one side and the other, and ends in InLap, ready for the
        // idle state.
        return Seated("WakeUp")
            .Key(0, Asleep)
            .Then(0.25f, startled, Ease.OutBack)
            .Alternate(1, 0.3f, InLap.Turn(Head, y: 30), InLap.Turn(Head, y: -30))
            .Then(0.4f, InLap)
            .Once();
    }
}
