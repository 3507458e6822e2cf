/*
 * Builds the body clips by adding partial poses from HumanPoses to one another and giving them to
 * a ClipBuilder. Idle, breathing, knockout and the two gestures to the cat loop, while the attack,
 * the throw and the vomiting play once. Clips that plant the feet here need the skeleton for it;
 * Throw instead carries on from a builder that its caller has begun. Events and the hit weight are
 * keyed into the clips, so changing a clip's timing also moves what the game does with them.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Granny;
using Housecat.Game.Characters.Mechanic;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Motions;

/// <summary>What every person does with the body.</summary>
internal static class HumanClips
{
    /// <summary>
    /// The animated parameter is found by this text, so a misspelling wouldn't be caught by the
    /// compiler.
    /// </summary>
    private const string HitWeight = "_attackOnCatWeight";

    /// <summary>
    /// It keys the lids, so that the animator sets them afresh each frame for the blinking to add to.
    /// </summary>
    public static Clip Idle(Skeleton skeleton, Pose posture) =>
        new ClipBuilder("Idle", skeleton)
            .PlantFeet()
            .Over(posture + LooseArms.Move(Hips, y: -0.012f).Shape(FaceShapes.Blink, 0))
            .Sway(Pose.Rest.Move(Hips, 0.014f).Turn(Spine, z: 2).Turn(Head, z: -2.5f))
            .Sway(RightArm(2, 0, 4) + LeftArm(-2, 0, 3), cycles: 2)
            .Loop(6);

    /// <summary>
    /// There is only a sway here and no pose beneath it, so the clip holds nothing but the chest's
    /// small movement.
    /// </summary>
    public static Clip Breathing() =>
        new ClipBuilder("Breathing").Sway(Pose.Rest.Move(Chest, y: 0.004f, z: 0.002f)).Loop(3.4f);

    /// <summary>
    /// Of somebody who lies there, only what no limp bone decides is seen: his breath, mouth and hands.
    /// </summary>
    public static Clip Knockout(Skeleton skeleton, Pose posture) =>
        new ClipBuilder("Knockout", skeleton)
            .PlantFeet()
            .Over(posture + Bow(30) + LooseArms.Move(Hips, y: -0.15f, z: -0.08f) + Mouth(8))
            .Sway(Mouth(7) + Pose.Rest.Move(Spine, z: 0.014f).Move(Neck, z: 0.006f))
            .Sway(Pose.Rest.Curl(RightHand, 0.3f).Turn(RightHand, 22), lag: 0.25f)
            .Sway(Pose.Rest.Curl(LeftHand, 0.25f).Turn(LeftHand, -16), lag: 0.7f)
            .Loop(3.4f);

    /// <summary>A long wind-up, which is the cat's warning. The blow lands when it counts.</summary>
    public static Clip Attack(Skeleton skeleton, Pose posture)
    {
        // The clip both starts and ends on this pose, so the arm comes back to where the swing
        // began.
        var ready = (Brandish + LeftArm(0, 24, -50)).Move(Hips, y: -0.02f);
        var raised = (Bow(-24, 32) + RightArm(-165, 22, -55) + LeftArm(-40, 62, -40) + RightFist)
            .Move(Hips, y: -0.015f, z: -0.04f)
            .Turn(Head, 18, -20);
        // From the wind-up the trunk swings from -24 to 34 degrees and its twist reverses from 32
        // to -22, which gives the blow its reach. Of the three poses only this one sets the hit
        // weight, so the weight belongs to the strike.
        var struck = (Bow(34, -22) + RightArm(-92, 0, -12) + LeftArm(35, 28, -45) + RightFist)
            .Move(Hips, y: -0.13f, z: -0.03f)
            .Turn(Hips, 16)
            .Turn(Head, -28, 14)
            .Turn(RightHand, 12)
            .Parameter(HitWeight, 1.25f);
        // Key takes times from the clip's start. The raised pose creeps 4 degrees further back
        // between 0.35 and 0.7, so the warning doesn't freeze; the blow then takes only 0.11 and
        // stays down until 0.92.
        return new ClipBuilder("Attack", skeleton)
            .PlantFeet()
            .Over(posture + LeftFist)
            .Key(0, ready)
            .Key(0.35f, raised, Ease.InOutSine)
            .Key(0.7f, raised + Bow(-4, 6))
            .Key(0.81f, struck, Ease.InQuad)
            .Key(0.92f, struck)
            .Key(1, ready, Ease.InOutSine)
            .Once();
    }

    /// <summary>Overarm, at the cat. The long wind-up is its warning.</summary>
    public static Clip Throw(ClipBuilder afoot)
    {
        var wound = (Bow(-16, 38) + RightArm(-150, 30, -75) + LeftArm(-75, 0, -12) + RightFist)
            .Move(Hips, y: -0.02f, z: -0.06f)
            .Turn(Head, 16, -30);
        // RightFist is left out from here on, so the hand is no longer clenched when the throw is
        // let go.
        var released = (Bow(14, -12) + RightArm(-110, 0, -15) + LeftArm(10, 20, -50)).Move(Hips, y: -0.05f, z: 0.03f);
        var spent = (Bow(34, -30) + RightArm(-50, -15, -15) + LeftArm(35, 25, -45))
            .Move(Hips, y: -0.09f, z: 0.03f)
            .Turn(Head, -22, 22);
        // Then takes lengths, not times from the start, so the throw event falls at 0.4 + 0.7 +
        // 0.9 + 0.16 = 2.16. It must stay right after the released pose, or the prop would leave
        // the hand too early or too late.
        return afoot
            .Key(0, Brandish + LeftArm(0, 8, -40))
            .Hold(0.4f)
            .Then(0.7f, wound, Ease.InOutSine)
            .Then(0.9f, wound + Bow(-5, 6))
            .Then(0.16f, released, Ease.InQuad)
            .Event(MechanicAnimationEvents.ThrowKey)
            .Then(0.2f, spent, Ease.OutQuad)
            .Hold(0.2f)
            .Then(0.4f, LooseArms, Ease.InOutSine)
            .Once();
    }

    /// <summary>
    /// The upper arm and the hand sway without a lag between them, so the whole arm waves as one.
    /// </summary>
    public static Clip WaveToCat() =>
        new ClipBuilder("WaveToCat")
            .Over(RightArm(-45, 38, -95).Turn(RightHand, y: 70).Curl(RightHand, 0).Happy())
            .Sway(Pose.Rest.Turn(RightUpperArm, y: 20).Turn(RightHand, 14))
            .Loop(0.65f);

    /// <summary>With the left fist: the right may still hold the can.</summary>
    /// <param name="stoop">Degrees.</param>
    public static Clip ThreatCat(float stoop) =>
        new ClipBuilder("ThreatCat")
            .Over((Bow(stoop) + LeftArm(-105 - 0.6f * stoop, 18, -62) + LeftFist + Mouth(9)).Angry())
            .Sway(LeftArm(7, 0, 20), cycles: 2)
            .Sway(Mouth(8), cycles: 3)
            .Loop(0.7f);

    public static Clip Puke()
    {
        // The cheeks are puffed only in this pose; the next leaves the shape out and opens the
        // mouth, so they empty as it comes up.
        var queasy = (Bow(4) + RightArm(-10, 0, -95, -55) + LeftArm(-10, 0, -95, -55))
            .Turn(Head, -14)
            .Shape(FaceShapes.Puffed);
        // The head's -20 takes back part of the 58 degree bow.
        var heaving = (Bow(58) + RightArm(-25, 25, -30) + LeftArm(-25, 25, -30) + Mouth(26)).Turn(Head, -20).Sad();
        // The particles' event comes at 0.3 + 0.2 = 0.5, as the mouth reaches its full opening.
        // The clip ends still bent over, so straightening up is left to whatever plays next.
        return new ClipBuilder("Puke")
            .Key(0, queasy)
            .Hold(0.3f)
            .Then(0.2f, heaving, Ease.OutQuad)
            .Event(GrannyAnimationEvents.OnPukeParticles)
            .Alternate(3, 0.18f, heaving + Bow(-7), heaving)
            .Once();
    }
}
