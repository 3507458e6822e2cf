/*
 * Drives procedural legs and foot placement on a bare human skeleton, without a whole game around
 * it. Both tests build the skeleton under a figure first, then add an animator and the component
 * under test, and spawn the figure last. The first test follows a change of pace through its
 * blend, and the second compares where the two feet come to rest.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Unused.Spare;
using Housecat.Testing;

namespace Housecat.Game.Tests.Unused;

public sealed class LegTests
{
    [Fact]
    public void Driven_legs_blend_to_the_preset_of_their_pace_and_widen_the_step_in_a_turn()
    {
        using var test = new TestRuntime();
        var figure = new SceneObject("Figure");
        new HumanProportions().ToSkeleton().Build(figure);
        var graph = new AnimatorGraph();
        graph.Layer("Base").State(ClipBuilder.Still("Stand", Pose.Rest));
        var animator = figure.Add(new Animator { Graph = graph });
        var wrapper = figure.Add(
            new ProceduralLegsWrapper
            {
                runningSpeedMagnitude = 2,
                useWideStepRotationCorrection = true,
                rotatingThresholdMultiplier = 0.5f,
                walking = new() { glueRangeThreshold = 3 },
            }
        );
        wrapper.CreateDefaultProceduralLegs();
        test.Spawn(figure);

        // 1.99 lies just under the running threshold of 2, so the legs head for the walking preset
        // and its glue range of 3.
        wrapper.ChangeMoving(Vector3.Back * 1.99f, turning: 30);
        test.RunFrames(1);
        // The range starts at 1 and has 2 to go; one frame covers a sixth of that, giving 1.333.
        // This shows a blend in progress, not a jump.
        Assert.Equal(1 + 2 / 6f, wrapper._legs.GlueRange, 0.001f);
        test.RunSeconds(1.5f);

        Assert.Equal(3, wrapper._legs.GlueRange);
        Assert.Equal(1.99f, animator.GetFloat(SharedAnimations.MovementSpeed), 0.01f);
        // The turn of 30 is what widens the step here, raising the leg's glue range multiplier to
        // 1.5 while its drag is 1.
        Assert.Equal((1.5f, 1f), (wrapper._legs.Legs[0].GlueRangeMultiplier, wrapper._legs.Legs[0].GlueDrag));
        // Exactly 2 already counts as running, and the target state is read without running a
        // frame, so it must change within the call itself.
        wrapper.ChangeMoving(Vector3.Back * 2, turning: 0);
        Assert.Equal(CurrentLegsState.Running, wrapper.TargetLegsState);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Foot_placement_lifts_a_foot_onto_what_it_stands_in(bool isEased)
    {
        using var test = new TestRuntime();
        var figure = new SceneObject("Figure");
        new HumanProportions().ToSkeleton().Build(figure);
        var graph = new AnimatorGraph();
        graph.Layer(MovementAnimator.WalkingLayer, hasIkPass: true).State("Stand");
        var animator = figure.Add(new Animator { Graph = graph });
        var (foot, toe) = (animator.Bone(HumanBone.LeftFoot)!, animator.Bone(HumanBone.LeftToes)!);
        // Both components must give the same foot heights, but they take different offsets: 0.06
        // for `LegsIK` and 0.08 for `IKFootPlacement`. `LegsIK` also moves at a limited speed,
        // which the one-second run allows for.
        if (isEased)
            figure.Add(
                new LegsIK
                {
                    animator = animator,
                    layerMask = LayerMask.All,
                    raycastDistance = 0.15f,
                    legOffset = 0.06f,
                    positionChangeSpeed = 1,
                }
            );
        else
            figure.Add(
                new IKFootPlacement
                {
                    toeLeft = toe,
                    toeRight = toe,
                    layerMask = LayerMask.All,
                    DistanceToGround = 0.3f,
                    ColliderOffset = 0.08f,
                }
            );
        // The block is under the left foot alone and is 0.05 high. The left foot should therefore
        // rest at 0.08 + 0.05 = 0.13, while the right one stays at 0.08.
        CatGame.Block(test.Scene, new(-0.15f, 0, 0), new(0.2f, 0.05f, 0.5f));
        test.Spawn(figure);

        test.RunSeconds(1);

        Assert.Equal(0.13f, foot.Position.Y, 0.01f);
        Assert.Equal(0.08f, animator.Bone(HumanBone.RightFoot)!.Position.Y, 0.01f);
    }
}
