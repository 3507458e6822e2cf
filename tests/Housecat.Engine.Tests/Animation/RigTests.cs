/*
 * Checks the solvers and constraints that adjust a figure's bones after or without animation. The
 * constructor makes a dormant person and a target that is its child; each test adds its solver,
 * spawns the figure, runs frames and measures bones. Because the target is a child, it moves along
 * when the figure walks. Miss gives the right hand's distance from it.
 */
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Testing;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Engine.Tests.Animation;

public sealed class RigTests : IDisposable
{
    private readonly TestRuntime _test = new();
    private readonly Animator _figure;
    private readonly Transform _target;

    /// <summary>
    /// The figure is not spawned here, so that each test can still add its solvers first.
    /// </summary>
    public RigTests()
    {
        _figure = Figures.Walker(Figures.Person);
        _target = new SceneObject("Target", _figure.SceneObject).Transform;
        _target.LocalPosition = new Vector3(0.25f, 1.2f, 0.35f);
    }

    private float Miss => Vector3.Distance(_figure.Bone(RightHand).Position, _target.Position);

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// The far targets, 0.68 and 0.7 ahead, go only to solvers that can do more than bend the arm:
    /// the constraint with a length multiplier of 1.6, and the full body solver.
    /// </summary>
    [Theory]
    [InlineData("two bones", 0.35f)]
    [InlineData("stretched", 0.7f)]
    [InlineData("rigid", 0.7f)]
    [InlineData("goal", 0.35f)]
    [InlineData("chain", 0.35f)]
    [InlineData("body", 0.35f)]
    [InlineData("body", 0.68f)]
    public void A_hand_stays_on_its_target_while_the_figure_walks_and_turns(string solver, float ahead)
    {
        _target.LocalPosition = _target.LocalPosition.WithZ(ahead);
        if (solver is "two bones" or "stretched" or "rigid")
        {
            var arm = AddArm();
            (arm.LengthMultiplier, arm.IsRigid) = (solver == "two bones" ? 1 : 1.6f, solver == "rigid");
        }
        else if (solver == "chain")
            _figure.SceneObject.Add(
                new ChainSolver
                {
                    Bones = [.. new[] { RightUpperArm, RightLowerArm, RightHand }.Select(_figure.Bone)],
                    Target = _target,
                }
            );
        else if (solver == "body")
            Aim(_figure.SceneObject.Add<FullBodySolver>().RightHand);
        else
            _figure.OnIkPass += _ => Aim(_figure.Goal(LimbGoal.RightHand));
        _test.Spawn(_figure.SceneObject);
        _figure.SetFloat("speed", 0.5f);
        _figure.SetFloat("turn", 0.2f);

        // Checked from the first frame on, so a solver that lags a frame behind the walking body
        // would miss.
        for (var frame = 0; frame < 120; frame++)
        {
            _test.RunFrames();
            Assert.InRange(Miss, 0, 0.01f);
        }

        // Shows that the figure has walked, since a hand on its target would prove little if it
        // stood still.
        Assert.True(_figure.Transform.Position.Length() > 1);

        // For "body" this runs once before the spawn, so Target has to carry the goal along
        // afterwards. For "goal" it runs again in each IK pass.
        void Aim(IkGoal goal) => (goal.Position, goal.PositionWeight, goal.Target) = (_target.Position, 1, _target);
    }

    [Fact]
    public void A_half_weighted_rig_goes_half_way_without_creeping_on_bones_that_nothing_animates()
    {
        // With no graph nothing rewrites the bones between frames. A solver that started from its
        // own last result would halve the distance again and again and creep onto the target.
        _figure.Graph = null;
        var rig = _figure.SceneObject.Add(new Rig { Weight = 0.5f });
        AddArm().RotationWeight = 0.5f;
        _target.LocalRotation = Quaternion.Euler(0, 80, 0);
        _test.Spawn(_figure.SceneObject);
        var atRest = Miss;

        _test.RunSeconds(1);
        Assert.Equal(atRest / 2, Miss, 0.002f);
        // The target's 80 degrees are halved by the rig and halved again by the arm's
        // RotationWeight, which leaves 20.
        Assert.Equal(20, _figure.Bone(RightHand).EulerAngles.Y, 0.1f);

        rig.Enabled = false;
        _test.RunFrames();
        // Switching the rig off must give the bones their untouched pose back.
        Assert.Equal(atRest, Miss, 0.0001f);
    }

    [Fact]
    public void The_eyes_meet_a_target_to_the_side_and_the_head_never_turns_right_round()
    {
        _figure.SceneObject.Add(new LookAtSolver { Target = _target });
        _test.Spawn(_figure.SceneObject);
        var (eye, head) = (_figure.Bone(LeftEye), _figure.Bone(Head));

        // The target is about 56 degrees to the right. The eyes must meet it exactly, while the
        // chest takes only part of the turn.
        _target.Position = new Vector3(1.5f, 0.3f, 1);
        _test.RunSeconds(0.5f);
        Assert.InRange(Vector3.Angle(eye.Forward, _target.Position - eye.Position), 0, 1);
        Assert.InRange(_figure.Bone(Chest).EulerAngles.Y, 10, 25);

        // The target circles behind the figure, one degree a frame. At 180 the nearer side changes
        // from right to left, so the head has to swing across without a jump and without passing
        // 90 degrees from straight ahead.
        for (var degrees = 60; degrees < 300; degrees++)
        {
            var before = head.Rotation;
            _target.Position = Quaternion.Euler(0, degrees, 0) * new Vector3(0, 0.3f, 1.8f);
            _test.RunFrames();
            Assert.InRange(Quaternion.Angle(before, head.Rotation), 0, 6);
            Assert.InRange(Vector3.Angle(head.Forward, Vector3.Forward), 0, 90);
        }
    }

    [Fact]
    public void A_standing_figure_that_is_pushed_along_steps_instead_of_sliding()
    {
        _figure.SceneObject.Add(new FootPlanter { GlueRange = 0.6f });
        _test.Spawn(_figure.SceneObject);
        var slide = new FootSlide(_figure, Figures.Person);

        for (var frame = 0; frame < 300; frame++)
        {
            // 0.003 a frame is 0.18 m/s, or 0.9 in all over 300 frames. The feet can keep up only
            // by stepping.
            _figure.Transform.Position += Vector3.Right * 0.003f;
            _test.RunFrames();
            slide.Look();
        }

        Assert.InRange(slide.Steps, 6, 30);
        Assert.InRange(slide.Worst, 0, 0.01f);
        Assert.Equal(0.8f, _figure.Bone(LeftFoot).Position.X, 0.2f);
    }

    [Fact]
    public void A_parent_constraint_carries_an_object_at_its_offsets()
    {
        _test.Spawn(_figure.SceneObject);
        var carried = _test.Spawn(
            new ParentConstraint
            {
                Source = _target,
                PositionOffset = Vector3.Forward,
                RotationOffset = new(0, -90, 0),
            }
        );

        _target.SetPose(new Vector3(1, 2, 3), Quaternion.Euler(0, 90, 0));
        _test.RunFrames();

        // A yaw of 90 degrees turns the forward offset into (1, 0, 0), so (1, 2, 3) becomes (2, 2,
        // 3). The offset of -90 cancels the target's turn, which leaves no rotation.
        Assert.InRange(Vector3.Distance(new Vector3(2, 2, 3), carried.Transform.Position), 0, 0.001f);
        Assert.InRange(Quaternion.Angle(Quaternion.Identity, carried.Transform.Rotation), 0, 0.1f);
    }

    /// <summary>
    /// Callers adjust the returned constraint before they spawn the figure.
    /// </summary>
    private TwoBoneConstraint AddArm() =>
        _figure.SceneObject.Add(
            new TwoBoneConstraint
            {
                Upper = _figure.Bone(RightUpperArm),
                Lower = _figure.Bone(RightLowerArm),
                Tip = _figure.Bone(RightHand),
                Target = _target,
            }
        );
}
