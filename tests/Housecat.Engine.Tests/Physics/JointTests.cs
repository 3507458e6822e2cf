/*
 * Hangs, drives, turns and overloads bodies on joints, and compares where they settle with values
 * worked out by hand. Each test sets up a Yard, usually makes one body kinematic as an anchor,
 * runs long enough for the motion to die down, and then checks pose, force or angle. Expected
 * values allow for the sag that gravity causes in a spring, so they depend on the masses, lever
 * arms and stiffnesses set here and have to change with them.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Physics;

public class JointTests
{
    [Fact]
    public void A_fixed_joint_bears_a_load_and_breaks_beyond_its_limit()
    {
        using var yard = new Yard();
        var (hook, lamp) = (yard.Crate(Vector3.Up * 2f), yard.Crate(new(0.15f, 2f, 0f), mass: 2f));
        hook.IsKinematic = true;
        var joint = hook.SceneObject.Add(new FixedJoint { ConnectedBody = lamp, BreakForce = 30f });
        var witness = hook.SceneObject.Add<Witness>();
        yard.RunSeconds(1f);
        Near.Equal(new(0.15f, 2f, 0f), lamp.Position, 1e-4f);
        // The joint carries the lamp's weight, 2 * 9.81 = 19.62, at a lever arm of 0.15, which
        // gives a torque of about 2.94.
        Near.Equal(Vector3.Down * 19.62f, joint.CurrentForce, 0.05f);
        Assert.Equal(19.62f * 0.15f, joint.CurrentTorque.Length(), 0.02f);

        // Doubling the mass raises the load to 39.24, beyond the limit of 30. The witness hears
        // that force, the joint is destroyed and the lamp falls.
        lamp.Mass = 4f;
        yard.RunFrames(2);
        Assert.Equal(["broke at 39"], witness.Heard);
        Assert.True(joint.IsDestroyed);
        yard.RunUntil(() => lamp.Position.Y < 0.2f, withinSeconds: 1f);
    }

    [Fact]
    public void A_hinge_follows_its_limits_its_spring_and_its_motor_as_they_change()
    {
        using var yard = new Yard();
        var lid = yard.Crate(Vector3.Up * 2f);
        // Without a connected body the hinge holds the lid to a fixed point in the world, at its
        // rear edge. The lid's weight swings it down until the upper limit stops it.
        var hinge = lid.SceneObject.Add(
            new HingeJoint
            {
                Anchor = Vector3.Back * 0.1f,
                UsesLimits = true,
                Limits = new(-90f, 30f),
            }
        );
        yard.RunSeconds(1f);
        Assert.Equal(30f, hinge.Angle, 0.1f);
        Assert.Equal(30f, lid.Transform.EulerAngles.X, 0.1f);

        (hinge.UsesSpring, hinge.Spring) = (true, new(100f, 5f, TargetAngle: -60f));
        yard.RunSeconds(1f);
        // The spring settles where its torque balances the weight: 9.81 times an arm of 0.1, times
        // cos 60° = 0.5, is 0.49. Divided by the stiffness of 100 that is 0.0049 radians, so the
        // lid rests about 0.28° short of -60.
        Assert.Equal(-60f + 0.981f * 0.5f / 100f * Scalar.RadToDeg, hinge.Angle, 0.05f);

        (hinge.UsesLimits, hinge.UsesMotor, hinge.Motor) = (false, true, new(200f, 10f));
        yard.RunSeconds(3f);
        // The spring is still switched on, so this also shows that the motor prevails over it. The
        // limits had to go first, as they would stop a lid that keeps turning.
        Assert.Equal(200f, hinge.Velocity, 1f);
        Near.Equal(new(0f, 2f, -0.1f), lid.Transform.TransformPoint(hinge.Anchor), 1e-3f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Drives_take_the_connected_body_to_their_targets(bool usesSlerp)
    {
        using var yard = new Yard();
        var (holder, held) = (yard.Crate(Vector3.Up * 2f), yard.Crate(Vector3.Up * 2f));
        holder.IsKinematic = true;
        var (turn, drive) = (Quaternion.Euler(70f, 150f, -40f), new JointDrive(100f, 5f));
        // The linear spring of 981 gives way by 9.81 / 981 = 0.01 under the held crate, hence the
        // expected height of 1.99.
        var joint = holder.SceneObject.Add(new SixAxisJoint { ConnectedBody = held, LinearDrive = new(981f, 60f) });
        (joint.UsesSlerpDrive, joint.TargetPosition, joint.TargetRotation) = (usesSlerp, Vector3.Right, turn);
        (joint.SlerpDrive, joint.AngularXDrive, joint.AngularYZDrive) = usesSlerp
            ? (drive, default(JointDrive), default(JointDrive))
            : (default, drive, drive);
        // The drives not under test stay at zero, so the turn can come only from the slerp drive
        // or only from the X and YZ pair.
        yard.RunSeconds(2f);

        Near.Equal(new(1f, 1.99f, 0f), held.Position, 1e-3f);
        Near.Equal(turn, held.Rotation, 0.2f);
    }

    [Fact]
    public void A_socket_keeps_the_pose_in_which_a_plug_was_connected_and_lets_it_go()
    {
        using var yard = new Yard();
        var joint = yard.Place(Vector3.Up).Add<SixAxisJoint>();
        ((Rigidbody)joint.Body).IsKinematic = true;
        var plug = yard.Crate(new(0.05f, 1.1f, 0.1f), mass: 0.2f);
        var loose = plug.Position;
        // The joint takes its rest pose from where the plug is at the moment of connecting. The
        // plug is therefore moved into the socket, connected, and put back; connected where it
        // lay, it would be held there instead.
        plug.Transform.Position = Vector3.Up;
        joint.ConnectedBody = plug;
        plug.Transform.Position = loose;
        (joint.XMotion, joint.YMotion) = (AxisMotion.Locked, AxisMotion.Locked);
        // Z stays free but sprung, so the plug is drawn in along Z while the two locks pull it
        // into line on X and Y.
        joint.ZDrive = new(3000f, 100f);
        yard.RunSeconds(1f);
        Near.Equal(Vector3.Up, plug.Position, 1e-3f);

        joint.ConnectedBody = null;
        yard.RunUntil(() => plug.Position.Y < 0.2f, withinSeconds: 1f);
    }

    [Theory]
    [InlineData(Axis.X, 40f)]
    [InlineData(Axis.Y, 25f)]
    [InlineData(Axis.Z, 70f)]
    public void Each_angle_stops_at_its_own_limit(Axis axis, float limit)
    {
        using var yard = new Yard();
        var crate = yard.Crate(Vector3.Up);
        yard.Place(Vector3.Up)
            .Add(new Rigidbody { IsKinematic = true })
            .SceneObject.Add(
                new SixAxisJoint
                {
                    ConnectedBody = crate,
                    LinearMotion = AxisMotion.Locked,
                    AngularMotion = AxisMotion.Limited,
                    AngularXLimits = new(-10f, 40f),
                    AngularYLimit = 25f,
                    AngularZLimit = 70f,
                }
            );
        // Turns the axis into a unit vector by using its number as the element index. The torque
        // is positive, so on X it is the upper limit of 40 that stops the crate, not the lower one
        // of -10.
        var about = Vector3.Zero.WithElement((int)axis, 1f);
        yard.Run(1f, () => crate.AddTorque(about * 0.1f));

        Near.Equal(Quaternion.AngleAxis(limit, about), crate.Rotation, 0.2f);
    }

    [Fact]
    public void A_mass_scale_of_zero_keeps_the_joint_from_moving_its_own_body()
    {
        using var yard = new Yard();
        var (balloon, weight) = (yard.Crate(Vector3.Up * 3f), yard.Crate(Vector3.Up * 2f));
        balloon.UsesGravity = false;
        // With a scale of zero the joint treats the balloon as immovable, so the weight hangs
        // still. Otherwise it would drag the balloon down, as nothing else holds that up.
        balloon.SceneObject.Add(new FixedJoint { ConnectedBody = weight, MassScale = 0f });
        yard.RunSeconds(1f);

        Near.Equal(Vector3.Up * 2f, weight.Position, 1e-3f);
    }

    [Theory]
    [InlineData(0f, 0f, false)]
    [InlineData(0f, 0f, true)]
    [InlineData(40f, 100_000f, false)]
    [InlineData(40f, 100_000f, true)]
    public void A_long_strand_stays_in_one_piece_and_calms_down(float swing, float spring, bool hangs)
    {
        using var yard = new Yard();
        var links = new List<Rigidbody>();
        for (var i = 0; i < 20; i++)
        {
            var link = yard.Place(new(0f, 1f + i * 0.02f, i * 0.035f));
            link.Add(
                new CapsuleCollider
                {
                    Direction = Axis.Z,
                    Radius = 0.015f,
                    Height = 0.04f,
                }
            );
            // A hanging strand is held by its first link, which is kinematic; a loose one drops to
            // the floor as a whole.
            links.Add(
                link.Add(
                    new Rigidbody
                    {
                        Mass = 0.1f,
                        LinearDrag = 1f,
                        AngularDrag = 1f,
                        IsKinematic = hangs && i == 0,
                    }
                )
            );
            if (i > 0)
                link.Add(
                    new SixAxisJoint
                    {
                        ConnectedBody = links[i - 1],
                        LinearMotion = AxisMotion.Locked,
                        AngularMotion = AxisMotion.Limited,
                        AngularXLimits = new(-30f, 30f),
                        AngularYLimit = swing,
                        UsesSlerpDrive = true,
                        SlerpDrive = new(spring, spring / 1000f),
                    }
                );
        }

        yard.RunSeconds(10f);

        // The hanging strand need only be slow, but the loose one has to fall asleep.
        Assert.All(links, link => Assert.True(hangs ? link.Velocity.Length() < 0.1f : link.IsSleeping));
        // Compares each link with the next. They start sqrt(0.02² + 0.035²) = 0.0403 apart, and
        // the locked joints have to keep that distance; the hanging strand is allowed more
        // stretch.
        Assert.All(
            links.Zip(links.Skip(1)),
            pair =>
                Assert.Equal(
                    0.0403f,
                    Vector3.Distance(pair.First.Position, pair.Second.Position),
                    hangs ? 0.012f : 0.004f
                )
        );
    }
}
