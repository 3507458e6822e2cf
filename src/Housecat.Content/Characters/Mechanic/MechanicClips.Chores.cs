/*
 * Makes the clips for his chores: reading the manual, drinking, admiring posters, rummaging and
 * hammering. Each method first derives a few poses from one another, then strings them together on
 * a timeline. Then and Hold add to the time reached so far, while Key sets a time from the start.
 * Clips with a prop carry events that take it out once the hands are in place and put it away
 * before they drop. Hands are placed from BookPlace and Nail, so moving either moves the poses
 * along.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Motions;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Mechanic;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Mechanic;

// What he does on his feet when nothing is the matter.
public static partial class MechanicClips
{
    // Seconds that the clips with a prop last.
    internal const float ReadingTime = 9;
    /// <summary>
    /// The clip's last key and the length of the drinking action both come from this, so they stay
    /// equal.
    /// </summary>
    internal const float DrinkingTime = 4;

    /// <summary>Where he hammers, from where he stands: on a bench that begins 0.4 m before him.</summary>
    public static Vector3 Nail => new(0, 0.9f, 0.55f);

    /// <summary>Where he holds the book, in the figure's space.</summary>
    internal static Vector3 BookPlace => new(0, 1.16f, 0.46f);

    /// <summary>Round a bottle.</summary>
    private static Pose Grasp => Pose.Rest.Curl(RightHand, 0.42f, thumb: 0);

    private static Clip[] Chores() => [ReadManual(), Drink(), AdmirePosters(), Rummage()];

    private static Clip ReadManual()
    {
        // With the book at (0, 1.16, 0.46) the right hand goes to (0.2, 1.09, 0.32): beside it, a
        // little below and nearer to him. The left mirrors it.
        var holding = Pose
            .Rest.ReachBoth(RightHand, BookPlace.X + 0.2f, BookPlace.Y - 0.07f, BookPlace.Z - 0.14f)
            .CurlBoth(0.42f);
        var reading = holding.Turn(Neck, 12).Turn(Head, 10);
        // Built on the same hold, so only the head leaves the book, and the hands stay round it.
        var comparing = holding.Turn(Head, -4, 0, 12).Sad(0.6f);
        // The closing key stands at 9 s whatever comes before it. A longer step in between
        // therefore shortens the lowering of the arms, and the steps together must stay below 9 s.
        return Afoot("BookAndCar")
            .Key(0, LooseArms)
            .Then(0.7f, reading)
            .Event(MechanicAnimationEvents.BookOut)
            .Alternate(2, 0.6f, reading.Turn(Head, y: -14), reading.Turn(Head, y: 14))
            .Then(0.5f, comparing)
            .Hold(1)
            .Then(0.5f, reading)
            .Hold(1)
            .Alternate(3, 0.22f, comparing.Turn(Head, y: -16), comparing.Turn(Head, y: 16))
            .Then(0.3f, reading)
            .Event(MechanicAnimationEvents.BookIn)
            .Hold(0.5f)
            .Key(ReadingTime, LooseArms)
            .Once();
    }

    private static Clip Drink()
    {
        var holding = RightArm(-12, 0, -80) + Grasp + LeftOnHip;
        // Trunk and head both lean back, and the wrist tips the bottle further than the arm alone
        // would.
        var swigging = (RightArm(-62, -14, -96, -54) + Grasp + LeftOnHip + Bow(-10) + Mouth(8))
            .Turn(RightHand, -28, -48)
            .Turn(Head, -22)
            .Shape(FaceShapes.Blink);
        // At every gulp he leans back 3 more and the mouth goes from 8 to 4. The last key is fixed
        // at 4 s, so the steps before it must take less.
        return Afoot("Drink")
            .Key(0, LooseArms)
            .Then(0.55f, holding)
            .Event(MechanicAnimationEvents.BottleOut)
            .Hold(0.25f)
            .Then(0.5f, swigging, Ease.InOutSine)
            .Alternate(3, 0.22f, swigging + Bow(-3) + Mouth(-4), swigging)
            .Then(0.5f, (holding + Mouth(12)).Happy(), Ease.InOutSine)
            .Event(MechanicAnimationEvents.BottleIn)
            .Hold(0.4f)
            .Key(DrinkingTime, LooseArms)
            .Once();
    }

    /// <summary>
    /// The nod goes round four times in the 5 s, once every 1.25 s. Whole cycles let the loop close
    /// without a jump.
    /// </summary>
    private static Clip AdmirePosters() =>
        Afoot("LookAtPosters")
            .Over((Akimbo + Bow(-6)).Turn(Head, -8).Happy(0.8f))
            .Sway(Pose.Rest.Move(Hips, 0.03f).Turn(Spine, z: 3).Turn(Head, 0, 20, -7))
            .Sway(Pose.Rest.Turn(Head, 4), cycles: 4)
            .Loop(5);

    private static Clip Rummage()
    {
        // The hips go back and down as he bends, so that he stays over his feet, and the head
        // lifts to face the crate.
        var bent = Bow(36).Turn(Hips, 26).Move(Hips, y: -0.1f, z: -0.08f).Turn(Head, -8);
        // One hand reaches down to 0.56 m and the other to 0.7 m. Mirroring the pose swaps them,
        // so they dig in turn.
        var digging = bent.Reach(RightHand, 0.12f, 0.56f, 0.52f).Reach(LeftHand, -0.2f, 0.7f, 0.5f) + Bow(0, -10);
        // He ends upright, scratching his head, and not in the pose of the first key; what is left
        // of the 4.5 s is for bending down again.
        return Afoot("LookAtCrate")
            .Key(0, digging)
            .Then(0.45f, digging.Mirrored(), Ease.InOutSine)
            .Alternate(2, 0.45f, digging, digging.Mirrored())
            .Then(0.7f, (Bow(16) + RightOnHead + LeftOnHip).Turn(Neck, 14).Sad(0.5f))
            .Hold(0.8f)
            .Loop(4.5f);
    }

    /// <summary>The left hand is put on the nail by its goal, not by these.</summary>
    private static Clip[] Hammering()
    {
        var bent = (Bow(14) + RightFist + LeftArm(-30, 0, -60)).Turn(Neck, 14);
        // The hand stays short of the nail, at (0.17, 1.02, 0.33), since the hammer covers the
        // rest. Raised, it is at 1.35 m, a stroke of 33 cm.
        var struck = bent.Reach(RightHand, 0.17f, Nail.Y + 0.12f, Nail.Z - 0.22f).Turn(RightHand, 42);
        var raised = (bent + Bow(-6, 8)).Reach(RightHand, 0.3f, Nail.Y + 0.45f, Nail.Z - 0.27f).Turn(RightHand, -10);
        var howling = (Bow(-14) + RightArm(10, 25, -50) + RightFist + LeftArm(-55, 15, -100) + Mouth(24))
            .Turn(Head, -16)
            .Sad();
        // The start ends raised, where the beat begins and ends, so the clips join up. A beat
        // takes 0.13 + 0.08 + 0.34 = 0.55 s of its 0.6 s: a quick blow, a short rest and a slow
        // lift. The miss is just as long and fits three shakes of the hand into it.
        return
        [
            Afoot("Beat Nail Start").Key(0, LooseArms).Then(0.7f, struck).Then(0.3f, raised).Once(),
            Afoot("Beat Nail")
                .Key(0, raised)
                .Then(0.13f, struck, Ease.InQuad)
                .Hold(0.08f)
                .Then(0.34f, raised, Ease.InOutSine)
                .Loop(0.6f),
            Afoot("Beat Nail Miss")
                .Over(howling)
                .Sway(LeftArm(0, 0, 22).Turn(LeftHand, 35), cycles: 3)
                .Sway(Pose.Rest.Move(Hips, y: 0.012f), cycles: 2)
                .Loop(0.6f),
            Afoot("Beat Nail End")
                .Key(0, struck)
                .Then(0.6f, (LooseArms + RightFist).Happy())
                .Then(0.4f, LooseArms)
                .Once(),
        ];
    }
}
