/*
 * Plays small state machines on a test stage and checks the resulting bone positions, events,
 * parameters and state. Every test builds its own stage, describes layers and states through
 * Animate, sets parameters or starts fades, and runs frames before asserting. Most results are
 * read from bone A's X position: a ramp carries it from 0 to 1 in a second, and a still clip holds
 * it at a fixed value. Expected numbers therefore follow directly from the elapsed time and the
 * blend weights.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using static Housecat.Engine.Tests.Animation.Stage;

namespace Housecat.Engine.Tests.Animation;

public sealed class AnimatorTests
{
    [Fact]
    public void A_trigger_is_used_once_and_a_finished_state_leads_back()
    {
        using var stage = new Stage();
        var animator = stage.Animate(layer =>
        {
            var idle = layer.State("Idle", At(0)).Tagged("Free");
            var hit = layer.State(Ramp("Hit").Once());
            // The trigger alone is not enough: Grab must also be false. The trigger set below has
            // to stay pending until that holds.
            idle.To(hit, 0.2f).OnTrigger("Hit").When("Grab", false);
            hit.To(idle, 0.2f);
        });

        animator.SetBool("Grab", true);
        animator.SetTrigger("Hit");
        stage.RunSeconds(0.5f);
        Assert.False(animator.IsInTransition());

        animator.SetBool("Grab", false);
        stage.RunSeconds(0.1f);
        Assert.True(animator.CurrentState().HasTag("Free"));
        Assert.Equal(Animator.Hash("Hit"), animator.NextState().NameHash);

        // Hit advances from the start of its fade, so 0.1 + 0.7 seconds put A at 0.8. Half a
        // second later the animator must be back in Idle, with the trigger spent.
        stage.RunSeconds(0.7f);
        stage.AssertA(0.8f);
        stage.RunSeconds(0.5f);
        Assert.True(animator.CurrentState() is { Loops: true } state && state.IsNamed("Idle"));
        Assert.False(animator.IsInTransition());
    }

    [Fact]
    public void A_cross_fade_that_is_interrupted_again_and_again_never_jumps()
    {
        using var stage = new Stage();
        var animator = stage.Animate(layer => Array.ForEach([At(0), At(1), At(-1)], clip => layer.State(clip)));

        for (var frame = 0; frame < 120; frame++)
        {
            // Starts 15 half-second fades, each interrupting the last after 4 frames. The final
            // one, at frame 56, leads to A1, which is why A ends at 1.
            if (frame % 4 == 0 && frame < 60)
                animator.CrossFade(frame % 8 == 0 ? "A1" : "A-1", 0.5f);
            var before = stage.A.LocalPosition.X;
            stage.RunFrames();
            // Targets lie 2 apart, so restarting a fade from a pure pose instead of the current
            // mixture could exceed 0.15 in one frame.
            Assert.Equal(before, stage.A.LocalPosition.X, 0.15f);
        }

        stage.AssertA(1);
    }

    [Theory]
    [InlineData(0f, 1f)]
    [InlineData(0.5f, 1f)]
    [InlineData(1f, 1f)]
    [InlineData(0.3f, -1f)]
    [InlineData(0.3f, 150f)]
    public void An_event_fires_once_a_pass_through_loops(float time, float speed)
    {
        using var stage = new Stage();
        var animator = stage.Animate(layer => layer.State(Ramp().Event(time, "Tick").Loop()).AtSpeed(speed));

        stage.RunFrames(190);

        var played = animator.CurrentState().NormalisedTime;
        // Backwards play meets the event after 1 - time of a pass. After about 3.17 forward passes
        // with an event at 0.5, the count is (int)2.67 + 1 = 3. Speed 150 covers 2.5 passes a
        // frame, so one frame may have to fire several events.
        var first = speed > 0 ? time : 1 - time;
        Assert.Equal((int)(MathF.Abs(played) - first) + 1, stage.Events.Count);
    }

    [Fact]
    public void Events_fire_once_on_both_sides_of_a_cross_fade_and_not_after_the_end()
    {
        using var stage = new Stage();
        var animator = stage.Animate(layer =>
        {
            layer.State(Ramp("Old").Event(0.3f, "Fading").Event(0.9f, "Gone").Loop());
            layer.State(Ramp("New").Event(0, "Start").Event(0.4f, "Rising").Event(1, "End").Once());
        });

        stage.RunSeconds(0.1f);
        animator.CrossFade("New", 0.5f);
        stage.RunSeconds(3);

        // Old keeps playing while it fades, from 0.1 to about 0.6, so it passes its event at 0.3
        // but not the one at 0.9. New starts at 0.1 s, which puts Rising at 0.5 s, after Fading.
        // In the remaining time its End must not repeat.
        Assert.Equal(["Start", "Fading", "Rising", "End"], stage.Events);
    }

    [Fact]
    public void A_layer_covers_by_its_weight_only_what_it_keys_and_its_mask_allows()
    {
        using var stage = new Stage();
        var graph = new AnimatorGraph();
        graph.Layer("Base").State(ClipBuilder.Still("Both", Pose.Rest.Move("A", 1).Move("B", 1)));
        graph.Layer("OnlyB").State(At(5, "B"));
        graph.Layer("Masked", 0, BoneMask.Of("A")).State(ClipBuilder.Still("Far", Pose.Rest.Move("A", 3).Move("B", 3)));
        var animator = stage.Animate(graph);

        animator.SetLayerWeight(animator.GetLayerIndex("Masked"), 0.5f);
        stage.RunFrames();

        // Half of the masked layer moves A from 1 towards 3, giving 2. B keeps the 5 of the middle
        // layer, because the mask admits only A.
        stage.AssertA(2);
        Assert.Equal(5, stage.B.LocalPosition.X, 0.001f);
    }

    [Theory]
    [InlineData(0, 1, 10)]
    [InlineData(0, -3, 20)]
    [InlineData(1, 0, 1)]
    [InlineData(0.5f, 0.5f, 5.5f)]
    public void A_blend_tree_follows_its_parameters(float x, float y, float expected)
    {
        using var stage = new Stage();
        // The points are listed out of order on purpose of the check below: -1.5 must still fall
        // between -2 and 0.
        var sideways = BlendTree.Along("x", (2, At(2)), (-2, At(-2)), (0, At(0)));
        // Points outside the tree take the nearest edge, so (0, -3) gives 20, while (0.5, 0.5) is
        // halfway between 10 and 1, or 5.5. The weighted child has a single entry whose parameter
        // is never set, and must still give 1.
        var tree = BlendTree.Across(
            "x",
            "y",
            (0, 1, At(10)),
            (0, -1, At(20)),
            (1, 0, BlendTree.Weighted(("none", At(1)))),
            (-1, 0, sideways)
        );
        var animator = stage.Animate(layer => layer.State("Tree", tree));

        animator.SetFloat("x", x);
        animator.SetFloat("y", y);
        stage.RunFrames();
        stage.AssertA(expected);

        // This point selects the nested tree alone, which reads the same x again and yields -1.5.
        animator.SetFloat("x", -1.5f);
        animator.SetFloat("y", 0);
        stage.RunFrames();
        stage.AssertA(-1.5f);
    }

    [Fact]
    public void A_state_is_scrubbed_offset_and_sped_by_parameters_and_a_clip_writes_one()
    {
        using var stage = new Stage();
        var weighed = Ramp().Add(phase => Pose.Rest.Parameter("weight", phase * 2)).Once();
        var animator = stage.Animate(layer =>
        {
            layer.State("Scrubbed", weighed).ScrubbedBy("time");
            layer.State(Ramp("Offset").Loop()).OffsetFrom("time").SpeedFrom("speed");
        });

        animator.SetFloat("time", 0.3f);
        stage.RunSeconds(2);
        // Scrubbing ties the phase to the parameter, so two seconds of running leave it at 0.3,
        // and the clip writes 0.3 * 2 to weight.
        stage.AssertA(0.3f);
        Assert.Equal(0.6f, animator.GetFloat("weight"), 0.001f);

        animator.SetFloat("speed", 0.5f);
        animator.Play("Offset");
        stage.RunSeconds(1);
        // Starts at the offset 0.3 and gains 0.5 in one second at half speed. Weight falls back to
        // 0 once no playing clip writes it.
        stage.AssertA(0.8f);
        Assert.Equal(0, animator.GetFloat("weight"));
    }

    [Fact]
    public void A_behaviour_is_inside_its_state_from_fading_in_until_faded_out()
    {
        using var stage = new Stage();
        var animator = stage.Animate(layer =>
        {
            layer.State(At(0));
            layer.State(At(1)).With<Inside>();
        });
        var behaviour = Assert.Single(animator.GetBehaviours<Inside>());

        // With half-second fades, 0.1 s stops in mid-fade and 1 s passes the end. The behaviour
        // must count as inside during both the fade in and the fade out, and leave only when the
        // latter is over.
        foreach (
            var (state, seconds, isInside) in new[]
            {
                ("A1", 0.1f, true),
                ("A1", 1, true),
                ("A0", 0.1f, true),
                ("A0", 1, false),
            }
        )
        {
            animator.CrossFade(state, 0.5f);
            stage.RunSeconds(seconds);
            Assert.Equal(isInside, behaviour.IsInside);
        }
    }

    [Fact]
    public void A_root_motion_listener_moves_the_object_itself_and_may_rewrite_the_root()
    {
        using var stage = new Stage();
        // Travelling 60 units in a second makes one unit a frame, and the quarter turn below
        // points that stride along X.
        var stride = new ClipBuilder("Stride").Key(0, Pose.Rest).Key(1, Pose.Rest.Travel(z: 60), Ease.Linear).Loop();
        var animator = stage.Animate(layer => layer.State(stride));
        animator.ApplyRootMotion = true;
        // Even an empty listener takes over the moving: the transform stays at zero after 70
        // frames, and RootPosition is only one step ahead of it.
        animator.OnRootMotion += () => { };
        stage.Root.Transform.Rotation = Quaternion.Euler(0, 90, 0);

        stage.RunFrames(70);
        Assert.Equal(Vector3.Zero, stage.Root.Transform.Position);
        Assert.Equal(1, animator.RootPosition.X, 0.001f);

        animator.RootPosition = new Vector3(5, 0, 0);
        stage.RunFrames();
        // The position written above is the base of the next step: 5 + 1.
        Assert.Equal(6, animator.RootPosition.X, 0.001f);
    }

    [Fact]
    public void A_menu_plays_in_a_paused_game_pauses_when_disabled_and_restarts_when_reopened()
    {
        using var stage = new Stage();
        // B is switched off before phase 0.4 and on after it, so its active flag shows which part
        // of the clip was applied last.
        var showB = Ramp().Add(phase => Pose.Rest.Set("B", AnimatedProperty.Active, phase < 0.4f ? 0 : 1)).Once();
        var animator = stage.Animate(layer => layer.State(showB));
        animator.UpdateMode = AnimationUpdate.UnscaledTime;
        stage.Runtime.Time.TimeScale = 0;

        stage.RunSeconds(0.5f);
        animator.Enabled = false;
        stage.RunSeconds(0.3f);
        stage.AssertA(0.5f);
        Assert.True(stage.B.SceneObject.IsActiveSelf);

        animator.Enabled = true;
        // Disabling the animator only paused it at 0.5. Switching the object off and on must
        // restart it, so 0.1 s later A is at 0.1, not 0.6, and B is off again.
        stage.Root.SetActive(false);
        stage.Root.SetActive(true);
        stage.RunSeconds(0.1f);
        stage.AssertA(0.1f);
        Assert.False(stage.B.SceneObject.IsActiveSelf);
    }

    [Fact]
    public void A_clone_made_in_mid_motion_keeps_the_true_rest_pose()
    {
        using var stage = new Stage();
        stage.Animate(layer => layer.State(At(1)));
        stage.RunFrames();

        var clone = stage.Spawn(stage.Root.Clone());
        stage.RunFrames();

        // The clone is made while A is already displaced by 1. Taking that as its rest pose would
        // add the clip's offset again and give 2.
        Assert.Equal(1, clone.FindNamed("A")!.Transform.LocalPosition.X, 0.001f);
    }

    /// <summary>
    /// Records the enter and exit calls, so the test can read at any moment whether its state is in
    /// play.
    /// </summary>
    private sealed class Inside : StateBehaviour
    {
        public bool IsInside { get; private set; }

        public override void OnStateEnter(Animator animator, StateInfo state, int layer) => IsInside = true;

        public override void OnStateExit(Animator animator, StateInfo state, int layer) => IsInside = false;
    }
}
