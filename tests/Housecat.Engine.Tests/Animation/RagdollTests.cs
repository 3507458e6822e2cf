/*
 * Checks the ragdoll that follows, replaces or yields to an animated figure, inside a closed room
 * of box colliders. Spawn puts the figure and its ragdoll under one actor and runs a frame; the
 * tests then switch the mixer between its named states, push bodies and compare them with the
 * animated bones. xUnit makes a new instance for each test case, so each one gets its own runtime
 * and room.
 */
using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;
using Housecat.Testing;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Engine.Tests.Animation;

public sealed class RagdollTests : IDisposable
{
    private const float RoomSize = 8;

    private readonly TestRuntime _test = new();

    public RagdollTests()
    {
        foreach (
            var side in new[] { Vector3.Up, Vector3.Down, Vector3.Left, Vector3.Right, Vector3.Forward, Vector3.Back }
        )
        {
            // The wall is 0.2 thick along its own axis and 9 wide along the others, so neighbours
            // overlap at the corners.
            var size = new Vector3(RoomSize + 1) - Vector3.Abs(side) * (RoomSize + 0.8f);
            // The inner faces lie at 4 from the middle on X and Z, with the floor at Y 0 and the
            // ceiling at 8.
            _test.Spawn(new BoxCollider { Size = size }, at: side * (RoomSize / 2 + 0.1f) + Vector3.Up * RoomSize / 2);
        }
    }

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(false, 0, 0, -3)]
    [InlineData(false, 0, 0, 0)]
    [InlineData(false, 60, 10, 80)]
    [InlineData(false, 0, -100, 0)]
    [InlineData(true, 3, 1, 0)]
    [InlineData(true, -70, 70, 10)]
    public void Knocked_down_it_lies_still_with_its_joints_together_and_blends_back_to_standing(
        bool isDog,
        float x,
        float y,
        float z
    )
    {
        var skeleton = isDog ? Figures.Dog : Figures.Person;
        var (figure, mixer) = Spawn(skeleton);
        var (head, resets) = (figure.Bone(Head), 0);
        mixer.OnReset += () => resets++;
        figure.SetFloat("speed", 0.5f);
        _test.RunSeconds(0.7f);

        // The graph settles to standing underneath the ragdoll, so there is a still pose to blend
        // back to.
        figure.SetFloat("speed", 0);
        mixer.TransitionTo("knockout");
        // VelocityChange ignores mass, so the numbers in the test data are metres per second.
        mixer.FindBone(Head)!.Body.AddForce(new Vector3(x, y, z), ForceMode.VelocityChange);
        mixer.FindBone(Chest)!.Body.AddForce(new Vector3(x, y, z), ForceMode.VelocityChange);
        _test.RunSeconds(5);

        var lying = head.Position;
        _test.RunSeconds(1);
        Assert.InRange(Vector3.Distance(lying, head.Position), 0, 0.005f);
        Assert.InRange(lying.Y, 0, skeleton[Head].Y / 2);
        Assert.InRange(Vector3.Abs(lying).MaxComponent, 0, RoomSize / 2);
        Assert.InRange(WidestGap(mixer), 0, 0.01f);
        // The animated skeleton must follow the bodies while they lie, not stay in its own pose.
        Assert.All(
            mixer.Bones,
            bone => Assert.InRange(Vector3.Distance(bone.Animated.Position, bone.Transform.Position), 0, 0.03f)
        );
        // DeltaAngle makes the angle signed, so 355 reads as -5. The knee may fold up to 90
        // degrees but hardly bend the wrong way.
        Assert.InRange(Scalar.DeltaAngle(0, figure.Bone(LeftLowerLeg).LocalEulerAngles.X), -8, 90);

        // Moves the figure's root to the floor under the fallen hips, so that it gets up where it
        // lies. Without this the blend would drag the body back to where the root was left.
        figure.Transform.Position = figure.Bone(Hips).Position.WithY(0);
        _test.RunFrames();
        mixer.TransitionTo("default");
        mixer.ResetPose();
        for (var frame = 0; frame < 60; frame++)
        {
            var before = head.Position;
            _test.RunFrames();
            // At 60 frames a second this allows about 7 m/s, enough for getting up but not for a
            // jump to the standing pose.
            Assert.InRange(Vector3.Distance(before, head.Position), 0, 0.12f);
        }
        Assert.Equal(skeleton[Head].Y, head.Position.Y, 0.02f);
        Assert.InRange(Vector3.Distance(head.Position, mixer.FindBone(Head)!.Body.Position), 0, 0.001f);
        // The one blend back must announce its end once, not on each later frame.
        Assert.Equal(1, resets);
    }

    [Fact]
    public void However_hard_it_is_struck_no_limb_flies_faster_than_a_thrown_thing()
    {
        var (_, mixer) = Spawn(Figures.Person);
        _test.RunFrames(2);
        mixer.TransitionTo("knockout");
        foreach (var bone in mixer.Bones)
            bone.Body.AddForce(new Vector3(20, 20, 0), ForceMode.VelocityChange);

        // The frame runs in the loop's step, after the check, so the first check comes before any
        // frame has followed the push.
        for (var frame = 0; frame < 60; frame++, _test.RunFrames())
            Assert.All(mixer.Bones, bone => Assert.InRange(bone.Body.Velocity.Length(), 0, 12));
    }

    [Theory]
    [InlineData("default", true)]
    [InlineData("deactivated", false)]
    public void A_standing_figure_feels_a_thrown_ball_unless_it_is_parked(string state, bool isFelt)
    {
        var (figure, mixer) = Spawn(Figures.Person);
        var sensor = mixer.FindBone(Chest)!.SceneObject.Add<HitCounter>();
        mixer.SwitchTo(state);
        var ball = _test
            .Spawn(new SphereCollider { Radius = 0.05f }, at: new Vector3(0, 1.25f, 1))
            .SceneObject.Add<Rigidbody>();
        // At 8 m/s from Z 1 the ball reaches the figure in about 0.125 s. If nothing stops it, it
        // is near Z -1.4 after 0.3 s, so its side of Z 0 tells whether it was felt.
        ball.Velocity = Vector3.Back * 8;

        _test.RunSeconds(0.3f);

        Assert.Equal(isFelt, sensor.Hits > 0);
        Assert.Equal(isFelt, ball.Position.Z > 0);
        // The animated chest must stay in place in both cases, hit or not.
        Assert.Equal(0, figure.Bone(Chest).Position.Z, 0.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Splashed_it_reels_from_a_push_but_stays_up_and_walks_on(bool isDog)
    {
        var skeleton = isDog ? Figures.Dog : Figures.Person;
        var (figure, mixer) = Spawn(skeleton);
        var head = figure.Bone(Head);
        mixer.TransitionTo("splashed");
        Assert.True(mixer.State.IsKinematic(mixer.FindBone(LeftFoot)!));

        mixer.FindBone(Head)!.Body.AddForce(Vector3.Right * 6, ForceMode.VelocityChange);
        // The head has to give way by 6 cm in time, which shows that the push was really felt
        // before the test asks for recovery.
        _test.RunUntil(() => head.Position.X > 0.06f, withinSeconds: 0.3f);
        figure.SetFloat("speed", 0.5f);
        _test.RunSeconds(2);

        // The head is compared with its rest place carried along by the moving root, so this holds
        // wherever the figure has walked.
        Assert.InRange(Vector3.Distance(figure.Transform.TransformPoint(skeleton[Head]), head.Position), 0, 0.2f);
        Assert.InRange(WidestGap(mixer), 0, 0.02f);
    }

    [Fact]
    public void Joints_keep_their_rest_pose_when_the_figure_is_hidden_in_mid_stride()
    {
        var (figure, mixer) = Spawn(Figures.Person);
        var (actor, knee) = (figure.SceneObject.Parent!, mixer.FindBone(LeftLowerLeg)!.Require<SixAxisJoint>());
        var head = mixer.FindBone(Head)!.Require<SixAxisJoint>();
        var anchors = (Knee: knee.ConnectedAnchor, Head: head.ConnectedAnchor);
        figure.SetFloat("speed", 1);
        _test.RunSeconds(0.4f);

        // Hiding and showing comes in mid stride, with the knee bent. Joints that took their
        // anchors afresh from that pose would keep the bend as their rest.
        actor.SetActive(false);
        actor.SetActive(true);

        Assert.InRange(Vector3.Distance(anchors.Head, head.ConnectedAnchor), 0, 0.001f);
        // No frame has run since, so this reads the pose that reactivation itself leaves: shin in
        // line with thigh.
        Assert.InRange(Quaternion.Angle(knee.Transform.Rotation, knee.ConnectedBody!.Transform.Rotation), 0, 0.1f);
    }

    [Fact]
    public void A_hand_stops_short_of_a_wall()
    {
        var (figure, _) = Spawn(Figures.Person);
        figure.Transform.Position = new Vector3(0, 0, RoomSize / 2 - 0.3f);
        var hand = figure.SceneObject.Add<FullBodySolver>().RightHand;
        (hand.Position, hand.PositionWeight) = (new Vector3(0.2f, 1.2f, RoomSize / 2 + 0.15f), 1);
        figure.SceneObject.Add<PenetrationAvoider>();

        // The hand's goal lies 0.15 inside the wall, whose face is at Z 4. The hand must stop 0.08
        // in front of it, at 3.92.
        _test.RunFrames(2);

        Assert.Equal(RoomSize / 2 - 0.08f, figure.Bone(RightHand).Position.Z, 0.01f);
    }

    [Fact]
    public void Eight_figures_with_rigs_and_ragdolls_allocate_nothing_in_a_frame()
    {
        var (figures, steps) = (new Animator[8], 0);
        for (var i = 0; i < figures.Length; i++)
        {
            // Six people and two dogs, 3 apart and at Y 20, above the room and clear of its walls.
            var figure = figures[i] = Spawn(i < 6 ? Figures.Person : Figures.Dog, new Vector3(i * 3, 20, 0)).Figure;
            var target = new SceneObject("Target", figure.SceneObject.Parent).Transform;
            figure.SceneObject.Add(new FootPlanter { IsFourLegged = i >= 6 });
            figure.SceneObject.Add(new LookAtSolver { Target = target });
            figure.SceneObject.Add<FullBodySolver>().LeftHand.PositionWeight = 0.01f;
            figure.SceneObject.Add<PenetrationAvoider>();
            // The handlers are created here, before measuring starts, so they don't count as
            // allocations of a frame.
            figure.OnIkPass += _ => figure.Goal(LimbGoal.RightFoot).PositionWeight = 1;
            figure.OnClipEvent += _ => steps++;
        }
        _test.Runtime.Loop.On(FramePhase.Tweens, Steer);

        Assert.Equal(0, _test.AllocatedIn(240));
        // Proves that the figures really walked and raised events while being measured.
        Assert.True(steps > 50);

        void Steer()
        {
            foreach (var figure in figures)
            {
                figure.SetFloat("speed", 0.7f, 0.1f, 1 / 60f);
                figure.SetFloat("turn", 0.5f);
                // Restarting the state now and then brings cross-fades into the measured work.
                if (_test.Runtime.Time.FrameCount % 100 == 0)
                    figure.CrossFade("Moving", 0.3f);
            }
        }
    }

    /// <summary>
    /// Compares each joint's own position with its anchor on the connected body, which coincide
    /// while the joint holds. Max throws on an empty sequence, so the mixer needs at least one
    /// joint, and each joint needs a connected body.
    /// </summary>
    private static float WidestGap(RagdollMixer mixer) =>
        mixer
            .GetAllInChildren<SixAxisJoint>()
            .Max(joint =>
                Vector3.Distance(
                    joint.Transform.Position,
                    joint.ConnectedBody!.Transform.TransformPoint(joint.ConnectedAnchor)
                )
            );

    /// <summary>
    /// The ragdoll is built while the actor is still dormant at the origin; only then is the actor
    /// moved and spawned. The one frame run here means callers get a figure that is already
    /// animating.
    /// </summary>
    private (Animator Figure, RagdollMixer Mixer) Spawn(Skeleton skeleton, Vector3 at = default)
    {
        var actor = new SceneObject("Actor");
        var figure = Figures.Walker(skeleton, actor);
        var mixer = RagdollBuilder.Build(actor, figure.SceneObject, skeleton, skeleton.IsFourLegged ? 20 : 65);
        actor.Transform.Position = at;
        _test.Spawn(actor);
        _test.RunFrames();
        return (figure, mixer);
    }

    /// <summary>
    /// Counts the contacts that begin on the object it is added to.
    /// </summary>
    private sealed class HitCounter : Behaviour
    {
        public int Hits { get; private set; }

        protected override void OnCollisionEnter(Collision collision) => Hits++;
    }
}
