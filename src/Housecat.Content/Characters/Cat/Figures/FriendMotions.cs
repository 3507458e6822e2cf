/*
 * Makes the two clips of a party guest, a celebration that depends on the persona and a duck that
 * is the same for all, and adds them to an animator layer as states. Both start from
 * CatMotions.Seated, which leaves the front paws free to be placed here. The celebrations share
 * Begin, which lays a bounce and a twitch of the ears under the keys that Waving or Rejoicing then
 * adds.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Game.Props.Parties;
using Housecat.Game.Quests.Story;
using static Housecat.Engine.Animation.Skeletons.HumanBone;
using Clip = Housecat.Engine.Animation.Clips.Clip;

namespace Housecat.Content.Characters.Cat.Figures;

/// <summary>How the friends celebrate, each in his own way, and what becomes of that when they are swiped.</summary>
internal static class FriendMotions
{
    /// <summary>
    /// The same place as the front paws have in CatMotions.Sitting, so the two should change
    /// together.
    /// </summary>
    private static readonly Vector3 OnFloor = new(0.032f, 0.02f, 0.11f);

    /// <summary>Pads to the front, at the height of the cheek.</summary>
    private static readonly Vector3 Raised = new(0.085f, 0.235f, 0.185f);

    /// <summary>So far up that both elbows are nearly straight.</summary>
    private static readonly Vector3 High = new(0.1f, 0.3f, 0.15f);

    public static void AddTo(AnimatorLayer layer, CatPersona who)
    {
        layer.State(PartyGuest.Celebrating, Celebrate(who));
        layer.State(PartyGuest.Ducking, Duck());
    }

    /// <summary>
    /// The clip is shared under its persona as the key. A persona without a case of its own
    /// rejoices.
    /// </summary>
    public static Clip Celebrate(CatPersona who) =>
        Shared<Clip>.Get(
            who,
            () =>
                who switch
                {
                    // As a queen waves from her carriage.
                    CatPersona.FluffyTamsel => Waving(seconds: 1.3f, swing: 13, lift: -0.045f, bounce: 0.001f),
                    CatPersona.ScratchyBrenvia => Waving(0.42f, swing: 5, lift: 0.03f, bounce: 0.006f, tilt: 9),
                    CatPersona.SkinnyHarbeck => Waving(0.28f, swing: 20, lift: 0, bounce: 0.002f, tilt: -7),
                    _ => Rejoicing(),
                }
        );

    /// <summary>
    /// Here seconds is one swing, half of the loop. The number for swing is used twice, as
    /// millimetres to the side and as degrees of roll: 13 gives 13 mm and 13 degrees each way.
    /// </summary>
    private static Clip Waving(float seconds, float swing, float lift, float bounce, float tilt = 0)
    {
        // The left paw stays down, with X negated to mirror the spot. The head's 21 degrees repeat
        // those of the seated pose, beside the tilt.
        var seat = CatMotions.Seated.Reach(LeftHand, OnFloor * new Vector3(-1, 1, 1)).Turn(Head, x: 21, z: tilt);
        return Begin(bounce).Key(0, Paw(-1)).Then(seconds, Paw(1)).Loop(seconds * 2);

        // The lift is uneven, so the paw travels in a slant: -0.045 gives -0.0315 on side -1 and
        // -0.0585 on side 1, while 0 keeps it level.
        Pose Paw(int side) =>
            seat.Place(
                RightHand,
                Raised + new Vector3(side * swing * 0.001f, lift * (1 + 0.3f * side), 0),
                new(-78, 0, -side * swing)
            );
    }

    /// <summary>With both paws in the air, in turn.</summary>
    private static Clip Rejoicing()
    {
        const float Beat = 0.3f;
        return Begin(0.007f).Key(0, Paws(0.03f)).Then(Beat, Paws(-0.03f)).Loop(Beat * 2);

        // One paw rises as the other sinks: 0.03 puts the right at 0.33 and the left at 0.27, and
        // rolls the head by 6 degrees.
        static Pose Paws(float rise) =>
            CatMotions
                .Seated.Turn(Hips, x: -68)
                .Turn(Spine, x: 10)
                .Turn(Chest, x: 8)
                .Turn(Neck, x: 2)
                .Turn(Head, x: 42, z: rise * 200)
                .Place(RightHand, High + Vector3.UnitY * rise, new(-80, 0, -14))
                .Place(LeftHand, High * new Vector3(-1, 1, 1) - Vector3.UnitY * rise, new(-80, 0, 14));
    }

    /// <summary>
    /// Two cycles in a loop make one bounce for each swing or beat. The hat nods in step with the
    /// hips: 0.006 gives 2.4 degrees.
    /// </summary>
    private static ClipBuilder Begin(float bounce) =>
        new ClipBuilder(PartyGuest.Celebrating, CatFigure.Bones)
            .Sway(Pose.Rest.Move(Hips, y: bounce).Turn(CatFigure.Hat, x: bounce * 400), cycles: 2)
            .Sway(Pose.Rest.TurnBoth(CatFigure.RightEar, z: -3).Turn(Head, y: 3), lag: 0.2f);

    /// <summary>
    /// A single held pose that bypasses Begin, so nothing bounces or twitches while they duck.
    /// </summary>
    private static Clip Duck() =>
        ClipBuilder.Still(
            PartyGuest.Ducking,
            CatMotions
                .Seated.Move(Hips, y: -0.128f, z: -0.01f)
                .ReachBoth(RightHand, 0.04f, 0.02f, 0.12f)
                .Turn(Neck, x: 6)
                .Turn(Head, x: 26, z: 12)
                .TurnBoth(CatFigure.RightEar, x: -20, z: -38)
                .Turn(CatFigure.Hat, x: 14, z: -32)
                .Shape(CatFigure.Mouth),
            CatFigure.Bones
        );
}
