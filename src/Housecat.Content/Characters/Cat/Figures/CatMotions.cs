/*
 * Builds the whole cat's poses and turns them into looping and one-shot clips, once, when the type
 * is first used. Static members are set in the order of the text: Sitting starts from Haunches,
 * MakeClips reads the poses and MakeGraph reads Clips, so each has to stay below what it uses.
 * Clips offers one clip for each behaviour, while Weighted blends the resting clips with quicker
 * steps of its own by the weights that a driver sets.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Gaits;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Mirrors;
using static Housecat.Engine.Animation.Skeletons.HumanBone;
using Clip = Housecat.Engine.Animation.Clips.Clip;

namespace Housecat.Content.Characters.Cat.Figures;

/// <summary>How the whole-body cat stands, sits, lies and walks.</summary>
internal static class CatMotions
{
    /// <summary>
    /// Height in metres at which the poses put a paw that rests on the floor.
    /// </summary>
    private const float Ankle = 0.02f;

    private static readonly Pose Standing = Tail(lift: 48, curl: 10);
    /// <summary>
    /// Both this and Swish start from the rest pose, so they hold only a difference that can be
    /// swayed over any stance.
    /// </summary>
    private static readonly Pose Breath = Pose.Rest.Scale(Spine, 1.012f).Turn(Head, z: 2);
    private static readonly Pose Swish = Tail(sweep: 9);

    /// <summary>
    /// The turns about x from hips to head add up to -60 + 25 + 25 - 15 + 21 = -4 degrees, so the
    /// back slopes while the head stays nearly level. A change to one of them needs a counter-turn
    /// further up.
    /// </summary>
    private static readonly Pose Haunches =
        Pose.Rest.Move(Hips, y: -0.132f, z: 0.036f)
            .Turn(Hips, x: -60)
            .Turn(Spine, x: 25)
            .Turn(Chest, x: 25)
            .Turn(Neck, x: -15)
            .Turn(Head, x: 21)
            .Straddling(0.022f)
            .ReachBoth(RightFoot, 0.08f, Ankle, -0.025f) + Tail(lift: 41, curl: 16, sweep: 30);

    private static readonly Pose Sitting = Haunches.ReachBoth(RightHand, 0.032f, Ankle, 0.11f);

    /// <summary>
    /// The hips sink without being turned, so the back stays level, unlike in Haunches; the
    /// forepaws stretch ahead to z 0.22.
    /// </summary>
    private static readonly Pose Lying =
        Pose.Rest.Move(Hips, y: -0.11f)
            .ReachBoth(RightHand, 0.04f, Ankle, 0.22f)
            .Straddling(0.025f)
            .ReachBoth(RightFoot, 0.09f, Ankle, -0.075f) + Tail(lift: -14, sweep: 32);

    /// <summary>Seated, with the front paws free.</summary>
    public static Pose Seated => Haunches;

    public static AvatarClips Clips { get; } = MakeClips();

    /// <summary>For the driver that weighs every behaviour.</summary>
    public static AnimatorGraph Weighted { get; } = MakeGraph();

    /// <summary>
    /// Only the first bone takes the lift and the later ones the curl, but the sweep goes to each
    /// bone and so adds up towards the tip.
    /// </summary>
    private static Pose Tail(float lift = 0, float curl = 0, float sweep = 0) =>
        Enumerable
            .Range(1, CatFigure.TailBones)
            .Aggregate(
                Pose.Rest,
                (pose, bone) => pose.Turn(AnimalProportions.Tail(bone), bone == 1 ? lift : curl, sweep)
            );

    /// <summary>With the thighs that much further out, beside the belly.</summary>
    private static Pose Straddling(this Pose pose, float x) => pose.Move(RightUpperLeg, x: x).Move(LeftUpperLeg, x: -x);

    /// <summary>
    /// Within four seconds it breathes once and swishes twice; whole cycles let the loop close
    /// without a jump.
    /// </summary>
    private static Clip Resting(string name, Pose pose) =>
        new ClipBuilder(name, CatFigure.Bones).Over(pose).Sway(Breath).Sway(Swish, cycles: 2).Loop(4);

    private static Clip Shuffling(string name, Pose rock) =>
        new ClipBuilder(name, CatFigure.Bones).Over(Sitting).Sway(rock).Loop(1.6f);

    /// <summary>In slow motion: the driver plays it up to eight and a half times as fast.</summary>
    private static Clip Stepping(string name, Vector3 velocity, float cycle = 2.2f) =>
        (
            Gait.Walk(CatFigure.Bones, speed: 1) with
            {
                Velocity = velocity,
                CycleTime = cycle,
                Posture = Standing,
                Lean = 0,
            }
        ).ToClip(name, travels: false);

    private static AvatarClips MakeClips()
    {
        // Standing turns only the tail. Here all four paws are also set down at their own rest X
        // and Z, because Sitting, the other key of the move, places all four as well.
        var upright = Standing
            .ReachBoth(RightHand, CatFigure.Bones[RightHand].X, Ankle, CatFigure.Bones[RightHand].Z)
            .ReachBoth(RightFoot, CatFigure.Bones[RightFoot].X, Ankle, CatFigure.Bones[RightFoot].Z);
        // Ends on the very pose that the sitting clips sway about, so one can follow the other.
        // Played backwards it also serves for getting up.
        var sitDown = new ClipBuilder("Stay to sit", CatFigure.Bones)
            .Key(0, upright)
            .Then(0.5f, Sitting, Ease.InOutSine)
            .Once();
        return new(
            Stand: Resting("Stand", Standing),
            Walk: Stepping("Walk", Vector3.Forward * 0.1f),
            Strafe: Stepping("Strafe", Vector3.Right * 0.06f, cycle: 1.6f),
            SitIdle: Resting("Sit", Sitting),
            SitWalk: Shuffling("Sit walk", Pose.Rest.Turn(Hips, y: 6)),
            SitStrafe: Shuffling("Sit strafe", Pose.Rest.Turn(Hips, z: 6)),
            StayToSit: sitDown,
            SitToStay: sitDown.Reversed("Sit to stay")
        );
    }

    private static AnimatorGraph MakeGraph()
    {
        // A cycle covers 0.5 * 0.45 = 0.225 m, about the same stride as the slow Walk clip with
        // 0.1 * 2.2 = 0.22 m.
        var (forward, right) = (
            Stepping("Forward", Vector3.Forward * 0.5f, 0.45f),
            Stepping("Right", Vector3.Right * 0.25f, 0.45f)
        );
        // Stand lies in the middle, so two zeros mean no steps. The opposite directions are the
        // same steps played backwards.
        var moving = BlendTree.Across(
            SharedPlayerAnimation.DirectWalk,
            SharedPlayerAnimation.SideWalk,
            (0, 0, Clips.Stand),
            (0, 1, forward),
            (0, -1, forward.Reversed()),
            (1, 0, right),
            (-1, 0, right.Reversed())
        );
        var graph = new AnimatorGraph();
        // Both sitting weights bring in the same clip, so the way down is a blend out of the other
        // behaviours and not a clip of its own.
        graph
            .Layer("Base")
            .State(
                "Behaviours",
                BlendTree.Weighted(
                    (SharedPlayerAnimation.IdleWeight, Clips.Stand),
                    (SharedPlayerAnimation.MovementWeight, moving),
                    (SharedPlayerAnimation.StayToSitWeight, Clips.SitIdle),
                    (SharedPlayerAnimation.SitWeight, Clips.SitIdle),
                    (SharedPlayerAnimation.LieDownWeight, Resting("Lie", Lying))
                )
            );
        return graph;
    }
}
