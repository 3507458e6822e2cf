/*
 * Builds the duck's animator graph once, with one layer for land and one for water. Both layers
 * have the same form: a single state that blends a still, a slow and a fast clip by the speed that
 * DuckMovement reports, shifted by its cycle offset. The clips are made here from a base posture
 * and swinging poses laid over it, so a new gait needs only another posture, flap and duration.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Game.Characters.Ducks;
using static Housecat.Content.Characters.Ducks.DuckFigure;
using static Housecat.Engine.Animation.Skeletons.HumanBone;
using Clip = Housecat.Engine.Animation.Clips.Clip;

namespace Housecat.Content.Characters.Ducks;

/// <summary>How a duck stands, waddles, dashes and swims. Speeds are metres a second.</summary>
internal static class DuckClips
{
    /// <summary>
    /// The blend's thresholds derive from these two speeds. The slow clip plays alone from 0.18 to
    /// 0.39 and the fast one from 0.72, so a duck at exactly 0.3 or 0.9 shows one pure gait.
    /// </summary>
    public const float WalkingSpeed = 0.3f;
    public const float RunningSpeed = 0.9f;

    /// <summary>The movement never reports less.</summary>
    private const float Still = 0.12f;

    public static AnimatorGraph Graph { get; } = MakeGraph();

    /// <summary>
    /// One extreme of a step, with the feet 34 degrees either way. Waddle uses it whole and Paddle
    /// at half, 17 degrees.
    /// </summary>
    private static Pose Stride => Pose.Rest.Turn(RightFoot, x: 34).Turn(LeftFoot, x: -34);

    private static AnimatorGraph MakeGraph()
    {
        var graph = new AnimatorGraph();
        var dashing = Pose.Rest.Turn(Hips, x: 10).TurnBoth(RightWing, y: -55, z: 30);
        // Sinks the body by 0.088 and trails the feet. All three swimming clips start from it, so
        // a change of speed does not alter how deep the duck sits.
        var afloat = Pose.Rest.Move(Hips, y: -0.088f).TurnBoth(RightFoot, x: 70);
        AddLayer(
            "Waddling",
            weight: 1,
            Idle(Pose.Rest),
            Waddle(Pose.Rest, flap: 0, seconds: 0.45f),
            Waddle(dashing, flap: 30, seconds: 0.24f)
        );
        // With weight 0 this layer shows nothing until its weight is raised. Its two paddling
        // clips differ only in tempo.
        AddLayer("Swimming", weight: 0, Idle(afloat), Paddle(afloat, seconds: 0.8f), Paddle(afloat, seconds: 0.4f));
        return graph;

        void AddLayer(string name, float weight, Clip still, Clip slow, Clip fast) =>
            graph
                .Layer(name, weight)
                .State(
                    name,
                    BlendTree.Along(
                        DuckMovement.SpeedParameter,
                        (Still, still),
                        (WalkingSpeed * 0.6f, slow),
                        (WalkingSpeed * 1.3f, slow),
                        (RunningSpeed * 0.8f, fast)
                    )
                )
                .OffsetFrom(DuckMovement.CycleOffsetParameter);
    }

    /// <summary>It looks about in jerks, dabbles and wags its tail.</summary>
    private static Clip Idle(Pose posture)
    {
        // The feet turn back by the 32 degrees that the hips tip forward, so they stay flat on the
        // ground while the head goes down.
        var dabbling = Pose
            .Rest.Turn(Hips, x: 32)
            .TurnBoth(RightFoot, x: -32)
            .Turn(Head, x: 30)
            .Move(Head, y: -0.02f, z: 0.04f);
        // The keys are laid over the posture, so the same fidgets serve on land and afloat. The
        // last key returns to rest, where the first began, and the loop closes without a jump.
        return new ClipBuilder("Idle")
            .Over(posture)
            .Key(0, Pose.Rest)
            .Hold(0.6f)
            .Then(0.15f, Pose.Rest.Turn(Head, y: 50, z: 12))
            .Hold(0.8f)
            .Then(0.2f, Pose.Rest.Turn(Head, y: -45, z: -10))
            .Hold(0.7f)
            .Then(0.35f, dabbling)
            .Alternate(3, 0.09f, dabbling.Turn(Tail, y: 30), dabbling.Turn(Tail, y: -30))
            .Then(0.35f, Pose.Rest)
            .Loop(4.5f);
    }

    /// <summary>
    /// The roll lags the stride by a quarter of a cycle, so the body leans furthest between the
    /// extremes of the step. The head turns back 9 of the 11 degrees to stay nearly level, and it
    /// bobs twice a loop, once for each foot. A flap of 0 leaves the wings as the posture has them.
    /// </summary>
    private static Clip Waddle(Pose posture, float flap, float seconds) =>
        new ClipBuilder("Waddle")
            .Over(posture)
            .Sway(Stride.Turn(Hips, y: 8).Turn(Tail, y: 18))
            .Sway(Pose.Rest.Turn(Hips, z: 11).Turn(Head, z: -9), lag: 0.25f)
            .Sway(Pose.Rest.Move(Head, z: 0.012f), cycles: 2)
            .Sway(Pose.Rest.TurnBoth(RightWing, z: flap))
            .Loop(seconds);

    /// <summary>
    /// Unlike Waddle it has no roll, so a swimming duck stays level and only yaws slightly with its
    /// strokes.
    /// </summary>
    private static Clip Paddle(Pose posture, float seconds) =>
        new ClipBuilder("Paddle")
            .Over(posture)
            .Sway((Stride * 0.5f).Turn(Hips, y: 3).Turn(Tail, y: 16))
            .Sway(Pose.Rest.Move(Head, z: 0.008f), cycles: 2)
            .Loop(seconds);
}
