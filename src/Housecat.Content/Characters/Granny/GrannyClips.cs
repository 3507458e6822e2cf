/*
 * Builds the animation graph for a stooped walk, a run and a few chores. Graph starts from stock
 * gaits made for the skeleton and its two speeds, overrides their style, and passes them with the
 * stoop to HumanGraph.Build, whose callback adds the extra states to the body layer. Clips are
 * composed from small poses added together, mostly over the same stooped stance, so a change to
 * that stance shows in the gaits and chores alike.
 */
using Housecat.Content.Characters.People.Motions;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Gaits;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using static Housecat.Content.Characters.People.Motions.HumanPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Granny;

/// <summary>How Granny moves: a stooped waddle, a furious trot, and her chores.</summary>
public static partial class GrannyClips
{
    /// <summary>Metres a second. The cat is faster, but not by much.</summary>
    public const float WalkingSpeed = 0.6f;
    public const float RunningSpeed = 1.2f;

    internal const string Broom = nameof(Broom);

    /// <summary>Where the broom hangs from, in the figure's space.</summary>
    internal static Vector3 BroomPivot => new(0.1f, 0.85f, 0.36f);

    private static Skeleton Bones => GrannyFigure.Skeleton;

    /// <summary>
    /// Spine and chest bend 14 degrees forward, and neck and head take 9 of them back, so the face
    /// ends only 5 degrees down.
    /// </summary>
    private static Pose Stoop => Pose.Rest.Turn(Spine, 5).Turn(Chest, 9).Turn(Neck, -4).Turn(Head, -5);

    private static Pose Standing => Stoop.Move(Hips, y: -0.015f);

    internal static AnimatorGraph Graph()
    {
        // The stride follows from speed and cycle: 0.6 metres a second for 0.9 seconds is 0.54
        // metres a cycle. The flourish rocks the spine with the left foot while the head tilts
        // back against it.
        var walk = Gait.Walk(Bones, WalkingSpeed) with
        {
            CycleTime = 0.9f,
            ArmSwing = 11,
            ElbowBend = 48,
            Sway = 0.028f,
            FootRoll = 18,
            Posture = Stoop.CurlBoth(0.37f),
            Flourish = moment => Pose.Rest.Turn(Spine, z: 3.5f).Turn(Head, z: -2.5f) * moment.Wave(LimbGoal.LeftFoot),
        };
        var run = Gait.Run(Bones, RunningSpeed) with
        {
            CycleTime = 0.56f,
            StepHeight = 0.11f,
            Lean = 7,
            Posture = Stoop + RightFist + LeftFist,
        };
        return HumanGraph.Build(
            Stoop,
            walk,
            run,
            body =>
            {
                body.State(Sweeping());
                body.State(TalkPhone());
                AddLifting(body);
                AddSofa(body);
            }
        );
    }

    /// <summary>
    /// The broom swings from 8 to -24 degrees while it rises, and comes back still lifted, until
    /// the loop lowers it to the first key again.
    /// </summary>
    private static Clip Sweeping()
    {
        return new ClipBuilder("Sweeping", Bones)
            .PlantFeet()
            .Over((Standing + Bow(10) + RightFist + LeftFist).Turn(Neck, 12))
            .Key(0, Stroke(8, 0.015f))
            .Then(0.45f, Stroke(-24, 0.07f), Ease.InOutSine)
            .Then(0.35f, Stroke(-8, 0.07f))
            .Loop(1.15f);

        static Pose Stroke(float swing, float lift)
        {
            var top = BroomPivot + Vector3.Up * lift;
            // This must use the same angles as the turn of the broom bone below, or the left hand
            // leaves the handle, which it grips 0.17 down from the pivot. At a swing of 8 the
            // broom's 0.9 reaches about 0.85 down, just the height of the pivot.
            var down = Quaternion.Euler(-17, 0, swing) * Vector3.Down;
            return Bow(0, swing * 0.6f)
                .Move(Broom, y: lift)
                .Turn(Broom, -17, 0, swing)
                .Reach(RightHand, top + new Vector3(0.05f, 0, -0.06f))
                .Reach(LeftHand, top + down * 0.17f + new Vector3(-0.06f, 0.03f, -0.06f));
        }
    }

    private static Clip TalkPhone()
    {
        var listening = LeftArm(8, 14, -75, -35);
        var exclaiming = LeftArm(-25, 18, -85, 30).Turn(LeftHand, y: -60).Happy(0.7f);
        // It begins and ends on the listening pose, and the sways run whole cycles, so the loop
        // has no jump.
        return new ClipBuilder("TalkPhone", Bones)
            .PlantFeet()
            .Over((Standing + RightArm(-68, -4, -138, -22)).Curl(RightHand, 0.25f).Turn(Neck, z: -8) + Mouth(5))
            .Key(0, listening)
            .Hold(0.9f)
            .Then(0.4f, exclaiming)
            .Alternate(2, 0.3f, exclaiming + LeftArm(0, 0, 22), exclaiming)
            .Then(0.5f, listening)
            .Sway(Mouth(5), cycles: 14)
            .Sway(Pose.Rest.Turn(Head, 4), cycles: 4)
            .Sway(Pose.Rest.Move(Hips, 0.015f))
            .Loop(4);
    }

    /// <summary>She goes down on her knees rather than bow, or her face would meet the cat's on the way up.</summary>
    private static void AddLifting(AnimatorLayer body)
    {
        var stooping = (Bow(38) + Cradle(0.14f, 0.36f, 0.42f)).Move(Hips, y: -0.3f, z: -0.1f).Turn(Neck, -12);
        var rising = (Bow(12) + Cradle(0.13f, 0.62f, 0.44f)).Move(Hips, y: -0.2f, z: -0.08f);
        var holding = (Bow(-6) + Cradle(0.17f, 0.72f, 0.36f)).Turn(Neck, 24).Happy();
        var lift = new ClipBuilder("CatLift", Bones)
            .PlantFeet()
            .Over(Standing)
            .Key(0, LooseArms)
            .Then(0.8f, stooping)
            .Hold(0.2f)
            .Then(0.45f, rising, Ease.InOutSine)
            .Then(0.75f, holding, Ease.InOutSine)
            .Once();
        // A parameter sets the position in this clip instead of the clock, so its key times, 2.2
        // seconds in all, only give the proportions of the phases.
        body.State(lift).ScrubbedBy("LiftMotionTime");
        // Uses the pose that the lift ends on and the reversed release starts from, so the three
        // clips join without a jump.
        body.State(new ClipBuilder("CatHold", Bones).PlantFeet().Over(Standing + holding).Sway(Bow(0, 7)).Loop(2.4f));
        body.State(lift.Reversed("CatRelease"));
    }

    /// <summary>Both hands hold something between them at a point of the figure's space, fingers ahead.</summary>
    private static Pose Cradle(float x, float y, float z)
    {
        // Only the right hand is placed, and the mirror image supplies the left, so x is half the
        // gap: 0.14 holds the hands 0.28 apart.
        var right = Pose.Rest.Place(RightHand, new(x, y, z), new(-90, 0, 0)).Curl(RightHand, 0.26f);
        return right + right.Mirrored();
    }
}
