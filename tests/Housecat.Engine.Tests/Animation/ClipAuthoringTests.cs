/*
 * Builds clips from keyed poses, plays them frame by frame and measures where the bones end up.
 * Tests on the person go through Play, which gives a figure a one-state graph and spawns it. The
 * test of passing through keys uses a Stage, and the reversal test reads root motion straight from
 * the clip, with no scene. A frame lasts a sixtieth of a second.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Testing;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Engine.Tests.Animation;

public sealed class ClipAuthoringTests
{
    private static readonly Vector3 Cup = new(0.3f, 0.9f, 0.1f);

    private static readonly Clip SitAndReach = new ClipBuilder("Sit", Figures.Person)
        .PlantFeet()
        .Key(0, Pose.Rest)
        .Then(1, Pose.Rest.Travel(z: -0.3f, yaw: 20).Move(Hips, y: -0.35f).Turn(Spine, 20, 10, 5).Reach(RightHand, Cup))
        .Once();

    [Fact]
    public void A_placed_hand_keeps_its_turn_whatever_the_back_and_arm_do()
    {
        using var test = new TestRuntime();
        var (point, turn) = (new Vector3(0.1f, 1.1f, 0.35f), new Vector3(-70, -30, 10));
        var pose = Pose.Rest.Turn(Spine, 20, 10).Place(RightHand, point, turn);

        var hand = Play(test, ClipBuilder.Still("Toast", pose, Figures.Person)).Bone(RightHand);
        test.RunFrames(2);

        Assert.InRange(Vector3.Distance(point, hand.Position), 0, 0.003f);
        // Turning one vector by both rotations compares their effect, so a quaternion and its
        // negative, which are the same turn, count as equal.
        Assert.InRange(Vector3.Distance(Quaternion.Euler(turn) * Vector3.One, hand.Rotation * Vector3.One), 0, 0.01f);
    }

    [Fact]
    public void Planted_feet_stay_put_while_the_body_sits_back_and_a_hand_reaches()
    {
        using var test = new TestRuntime();
        var figure = Play(test, SitAndReach);

        // Seventy frames outlast the one-second clip, so the checks after the loop see the
        // finished pose, while the feet are checked all the way there.
        for (var frame = 0; frame < 70; frame++)
        {
            test.RunFrames();
            Assert.InRange(Vector3.Distance(Figures.Person[LeftFoot], figure.Bone(LeftFoot).Position), 0, 0.003f);
        }

        Assert.InRange(Vector3.Distance(Cup, figure.Bone(RightHand).Position), 0, 0.003f);
        Assert.True(figure.Bone(LeftLowerLeg).Position.Z > 0, "The knee bends forward.");
        Assert.Empty(figure.MissingTargets);
    }

    [Fact]
    public void A_reversed_clip_undoes_the_travel()
    {
        var there = SitAndReach.RootMotion(0, 1);
        var back = there.Then(SitAndReach.Reversed().RootMotion(0, 1));

        // Shows that there is travel to undo, so the next check can't pass on a clip that stays in
        // place.
        Assert.Equal(-0.3f, there.Travel.Z, 0.001f);
        Assert.InRange(back.Travel.Length() + MathF.Abs(back.Yaw), 0, 0.001f);
    }

    [Fact]
    public void Keys_are_passed_without_stopping_or_overshooting_and_a_loop_closes()
    {
        using var stage = new Stage();
        var clip = new ClipBuilder("Flow").Key(0, Pose.Rest).Then(0.5f, X(1)).Then(0.5f, X(2)).Hold(0.5f).Loop(2);
        stage.Animate(layer => layer.State(clip));

        var path = new List<float>();
        for (var frame = 0; frame < 120; frame++)
        {
            stage.RunFrames();
            path.Add(stage.A.LocalPosition.X);
        }

        // One unit in half a second is about 0.033 a frame. A curve that eased to a stop at the
        // 0.5 s key would fall below 0.03 here.
        Assert.True(path[30] - path[29] > 0.03f);
        Assert.Equal(2, path.Max(), 0.0001f);
        // The hold ends at 1.5 s, and the loop must have brought "A" back to 0 by 2 s, which is
        // frame 120.
        Assert.Equal(0, path[^2], 0.02f);

        static Pose X(float x) => Pose.Rest.Move("A", x);
    }

    [Fact]
    public void Misspelt_names_are_reported()
    {
        using var test = new TestRuntime();
        var figure = Play(test, ClipBuilder.Still("Typo", Pose.Rest.Turn("Haed", 10).Turn("Neck/Head", 10)));

        // "Neck/Head" resolves as a path, so it is not listed.
        Assert.Equal(["Haed"], figure.MissingTargets);
        Assert.Throws<InvalidOperationException>(() => ClipBuilder.Still("Boneless", Pose.Rest.Reach(LeftHand, Cup)));
    }

    /// <summary>
    /// The graph is replaced before the spawn, while the figure is dormant. No frame has run on
    /// return, so callers must run some before they read bones.
    /// </summary>
    private static Animator Play(TestRuntime test, Clip clip)
    {
        var graph = new AnimatorGraph();
        graph.Layer("Base").State(clip);
        var figure = Figures.Walker(Figures.Person);
        figure.Graph = graph;
        test.Spawn(figure.SceneObject);
        return figure;
    }
}
