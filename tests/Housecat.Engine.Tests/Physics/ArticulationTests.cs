/*
 * Tests articulated bodies, such as buttons, doors and reels, whose links hang from a root through
 * joints and are moved by drives, limits and pushes. Each test makes its own Yard, which builds
 * the props and advances the physics; Yard.Run also calls an action over and over, mostly to check
 * a condition throughout a motion instead of at its end. Joint positions are read in radians or
 * metres, while the targets of angular drives are in degrees, hence the conversions.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Physics.Joints;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Physics;

public class ArticulationTests
{
    [Theory]
    [InlineData(200f)]
    [InlineData(20_000f)]
    public void A_button_passes_half_travel_exactly_once_for_each_of_a_thousand_presses(float stiffness)
    {
        using var yard = new Yard();
        var button = yard.Button(stiffness);
        var (isDown, crossings) = (false, 0);
        for (var press = 1; press <= 1000; press++)
        {
            // Lowers the upper limit to -5 mm in six equal parts, so the limit pushes the button
            // down against its spring.
            for (var frame = 1; frame <= 6; frame++)
                RunWithUpperLimit(-0.005f * frame / 6f);
            // Four frames are a hurried release. Every fiftieth press gets 60, and as the
            // thousandth is among them, the button has time to come to rest for the checks after
            // the loop.
            for (var frame = 0; frame < (press % 50 == 0 ? 60 : 4); frame++)
                RunWithUpperLimit(0f);
            // One crossing on the way down and one on the way up; a bounce over the halfway mark
            // would add more.
            Assert.Equal(press * 2, crossings);
        }

        Near.Equal(new(0f, 0.09f, 0f), button.Transform.Position, 1e-5f);
        Assert.True(button.IsSleeping);

        void RunWithUpperLimit(float limit)
        {
            button.YDrive = button.YDrive with { UpperLimit = limit };
            yard.RunFrames();
            // The left operand is read before the assignment on the right, so the old state is
            // compared with the new one and a change adds 1.
            crossings += isDown == (isDown = button.JointPosition[0] < -0.0025f) ? 0 : 1;
        }
    }

    [Fact]
    public void Equal_limits_and_a_negative_stiffness_hold_a_button_still()
    {
        using var yard = new Yard();
        var button = yard.Button(-2000f);
        // A negative stiffness drives the button away from its target, so just the limits, with no
        // room between them, can hold it.
        button.SetDriveLimits(Axis.Y, -0.005f, -0.005f);
        yard.RunFrames(4);

        yard.Run(1f, () => Assert.Equal(-0.005f, button.JointPosition[0], 1e-5f));
    }

    [Fact]
    public void A_cat_holds_a_button_down_by_standing_on_it()
    {
        using var yard = new Yard();
        var (button, cat) = (yard.Button(500f), yard.Cat(new(0.01f, 0.5f, 0f)));
        // The cat drops 0.4 m, which takes about 0.29 s, so it is standing before the checks
        // begin.
        yard.RunSeconds(0.5f);
        yard.Run(
            3f,
            () =>
            {
                // Removes sideways drift, which could carry the cat off the button, and leaves the
                // vertical speed to the physics. Waking it keeps the contact being solved instead
                // of resting in sleep.
                cat.Velocity = Vector3.Up * cat.Velocity.Y;
                cat.WakeUp();
                Assert.Equal(-0.005f, button.JointPosition[0], 2e-4f);
                Assert.Equal(0.095f, cat.Position.Y, 0.003f);
            }
        );

        // At 3 m/s the cat stays in the air for about 0.6 s, longer than the 0.1 s for the button
        // to rise and the 0.3 s of checks.
        cat.Velocity = Vector3.Up * 3f;
        yard.RunFrames(6);
        yard.Run(0.3f, () => Assert.Equal(0f, button.JointPosition[0], 1e-4f));
    }

    [Theory]
    [InlineData(ArticulationDriveType.Force)]
    [InlineData(ArticulationDriveType.Acceleration)]
    [InlineData(ArticulationDriveType.Target)]
    [InlineData(ArticulationDriveType.Velocity)]
    public void A_reel_reads_720_degrees_after_two_turns(ArticulationDriveType type)
    {
        using var yard = new Yard();
        var reel = yard.Block(Vector3.Up, new(0.05f), yard.Base(default).SceneObject)
            .SceneObject.Add<ArticulationBody>();
        (reel.Mass, reel.JointType) = (0.05f, ArticulationJointType.Revolute);
        // The velocity drive gets there by speed, 360 degrees/s for 2 s; the others are drawn to
        // the target from a target speed of zero.
        var speed = type == ArticulationDriveType.Velocity ? 360f : 0f;
        reel.XDrive = new()
        {
            DriveType = type,
            Target = 720f,
            TargetVelocity = speed,
            Stiffness = 4000f,
            Damping = 200f,
        };
        yard.RunSeconds(2f);

        // The joint counts whole turns, while the transform, checked next, is back where it began.
        Assert.Equal(720f, reel.JointPosition[0] * Scalar.RadToDeg, 0.5f);
        Near.Equal(Quaternion.Identity, reel.Transform.Rotation, 0.5f);
    }

    [Fact]
    public void A_slammed_door_stays_on_its_hinge_and_keeps_its_handle()
    {
        using var yard = new Yard();
        var door = yard.Door();
        var handle = yard.Block(new(0.7f, 1f, 0.05f), new(0.1f, 0.02f, 0.02f), door.SceneObject)
            .SceneObject.Add<ArticulationBody>();
        (handle.Mass, handle.JointType, handle.XDrive) = (
            0.1f,
            ArticulationJointType.Revolute,
            new() { Stiffness = 2f, Damping = 0.1f }
        );
        // Speeds in rad/s with the angle where the door must end, in degrees. The order matters,
        // as each slam starts from where the last one left the door.
        foreach (var (speed, end) in new[] { (12f, 100f), (-12f, 0f), (4f, 100f) })
        {
            door.JointVelocity = new(speed);
            yard.Run(
                1.5f,
                () =>
                {
                    // The door's origin lies on its hinge, so it must not move however hard the
                    // door hits a stop.
                    Near.Equal(Vector3.Up, door.Transform.Position, 1e-5f);
                    Assert.InRange(door.JointPosition[0] * Scalar.RadToDeg, -0.2f, 100.2f);
                    // The point is 2 mm inside a corner of the handle, whose half size is 0.05 by
                    // 0.01 by 0.01. Finding it shows that the collision shape is where the
                    // transform says.
                    Assert.True(
                        yard.Physics.CheckSphere(handle.Transform.TransformPoint(new(0.048f, 0.008f, 0.008f)), 0.001f)
                    );
                }
            );
            Assert.Equal(end, door.JointPosition[0] * Scalar.RadToDeg, 1.5f);
        }

        yard.RunUntil(() => door.IsSleeping, withinSeconds: 2f);
    }

    [Fact]
    public void A_light_fixed_link_between_a_door_and_its_root_does_not_give()
    {
        using var yard = new Yard();
        var door = yard.Door();
        // Placed exactly on the hinge, so that putting the door under it does not move the door.
        var frame = yard.Place(Vector3.Up, door.Root.SceneObject).Add(new ArticulationBody { Mass = 0.01f });
        door.Transform.SetParent(frame.Transform);
        door.JointVelocity = new(3f);
        yard.RunUntil(() => door.IsSleeping, withinSeconds: 3f);

        // Looks just inside the door's far upper corner, where a small error in the angle of the
        // link would show most.
        Assert.True(yard.Physics.CheckSphere(door.Transform.TransformPoint(new(0.798f, 0.998f, 0.018f)), 0.001f));
    }

    [Fact]
    public void A_cat_pushes_a_door_open_but_not_through_its_stop()
    {
        using var yard = new Yard();
        var (door, cat) = (yard.Door(), yard.Cat(new(0.6f, 0f, -0.5f)));
        // Pushes towards +Z, against the closed stop, since the door opens towards -Z. The cat
        // must be held up in front of it.
        yard.Run(1f, () => cat.Velocity = new(0f, cat.Velocity.Y, 4f));
        Assert.InRange(cat.Position.Z, -0.145f, -0.135f);

        cat.Position = new(0.6f, 0f, 0.5f);
        yard.Run(1.5f, () => cat.Velocity = new(0f, cat.Velocity.Y, -1.5f));
        Assert.True(cat.Position.Z < -1f);
        // 0.8 rad is about 46 degrees, enough to have let the cat pass.
        Assert.True(door.JointPosition[0] > 0.8f);
    }

    [Fact]
    public void A_key_put_in_a_lock_moves_with_the_door_and_comes_out_as_a_free_body()
    {
        using var yard = new Yard();
        var door = yard.Door();
        var key = yard.Block(new(2f, 0.01f, 0f), new(0.02f, 0.005f, 0.06f))
            .SceneObject.Add(new ArticulationBody { Mass = 0.02f });
        yard.RunSeconds(1f);

        // Switched off while it is moved and given its parent, so that it joins the door's tree in
        // its final pose when enabled again.
        key.Enabled = false;
        key.Transform.Position = new(0.7f, 1f, 0.03f);
        key.Transform.SetParent(door.Transform);
        key.Enabled = true;
        door.XDrive = door.XDrive with { Target = 90f, Stiffness = 500f, Damping = 100f };
        yard.RunSeconds(3f);
        // A quarter turn takes an offset of (0.7, 0, 0.03) from the hinge to (0.03, 0, -0.7).
        Near.Equal(new(0.03f, 1f, -0.7f), key.Transform.Position, 0.01f);
        Near.Equal(new(0.7f, 0f, 0.03f), key.Transform.LocalPosition, 1e-5f);
        Assert.Same(door.Root, key.Root);

        // Here the key leaves the tree without being switched off first.
        key.Transform.SetParent(null);
        key.Velocity = Vector3.Right;
        yard.RunSeconds(2f);
        Assert.True(key.IsRoot);
        // Falling 1 m takes about 0.45 s, in which a free key at 1 m/s goes well past X = 0.2
        // before it lies on the floor.
        Assert.True(key.Transform.Position is { Y: > 0f and < 0.02f, X: > 0.2f });
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tree_that_is_switched_off_while_open_keeps_its_zero_and_takes_back_its_state(bool matchesAnchors)
    {
        using var yard = new Yard();
        var door = yard.Door();
        var root = door.Root;
        door.JointVelocity = new(1f);
        yard.RunSeconds(0.5f);
        var (angle, speed) = (door.JointPosition[0], door.JointVelocity[0]);
        List<float> positions = [],
            velocities = [];
        // Set with the door already open, where working out the anchors afresh could wrongly make
        // the present angle the new zero.
        door.MatchesAnchors = matchesAnchors;
        door.GetJointPositions(positions);
        door.GetJointVelocities(velocities);
        (door.Enabled, root.Enabled) = (false, false);
        yard.RunSeconds(1f);

        (root.Enabled, door.Enabled) = (true, true);
        // The angle must survive a second without simulation and must not restart from zero.
        Assert.Equal(angle, door.JointPosition[0], 1e-4f);
        // Moves the door at once, with no frame run, and shows that zero still means the closed
        // pose.
        door.JointPosition = new(0f);
        Near.Equal(Vector3.Right, door.Transform.Right, 1e-4f);

        // The lists were filled through the door and are given back through the root, so they
        // describe the whole tree.
        root.SetJointPositions(positions);
        root.SetJointVelocities(velocities);
        yard.RunFrames(6);
        // Six frames are 0.1 s, in which the restored speed carries the door on from the restored
        // angle.
        Assert.Equal(angle + speed * 0.1f, door.JointPosition[0], 0.005f);
    }

    [Fact]
    public void A_root_that_is_carried_or_teleported_takes_its_links_along()
    {
        using var yard = new Yard();
        var button = yard.Button(500f);
        var root = button.Root;
        // Reaches from the root's origin up to 0.08 m, so that the root can land on the floor once
        // it is free to move.
        root.SceneObject.Add(new BoxCollider { Size = new(0.2f, 0.08f, 0.2f), Centre = new(0f, 0.04f, 0f) });
        yard.Run(
            2f,
            () =>
            {
                // Amounts to 3 m/s along each axis, plus a turn; none of it may shake the button
                // in its joint.
                root.Transform.SetPose(
                    root.Transform.Position + Vector3.One * 0.05f,
                    root.Transform.Rotation * Quaternion.Euler(5f, 3f, 0f)
                );
                Assert.Equal(0f, button.JointPosition[0], 1e-4f);
            }
        );

        root.IsImmovable = false;
        root.TeleportRoot(new(3f, 0.2f, 0f), Quaternion.Identity);
        // Cast before another frame runs, so the colliders must already be at the new place.
        Assert.True(yard.Physics.Raycast(new(3f, 1f, 0f), Vector3.Down, out var hit));
        Assert.Equal(button, hit.Body);
        yard.RunUntil(() => root.IsSleeping, withinSeconds: 3f);
        Near.Equal(new(3f, 0.09f, 0f), button.Transform.Position, 0.01f);
    }

    [Fact]
    public void A_link_is_retyped_while_it_runs()
    {
        using var yard = new Yard();
        var link = yard.Block(Vector3.Up, new(0.1f), yard.Base(default).SceneObject)
            .SceneObject.Add<ArticulationBody>();
        // The same targets serve several joint types: 0.5 is read as degrees by the spherical
        // joint and as metres by the prismatic one.
        var drive = new ArticulationDrive { DriveType = ArticulationDriveType.Target };
        (link.XDrive, link.YDrive, link.ZDrive) = (
            drive with
            {
                Target = 0.5f,
            },
            drive with
            {
                Target = 40f,
            },
            drive with
            {
                Target = -60f,
            }
        );

        link.JointType = ArticulationJointType.Spherical;
        yard.RunSeconds(0.5f);
        var angles = link.JointPosition;
        Near.Equal(new(0.5f, 40f, -60f), new Vector3(angles[0], angles[1], angles[2]) * Scalar.RadToDeg, 0.05f);

        link.JointType = ArticulationJointType.Prismatic;
        yard.RunSeconds(0.5f);
        // Just X follows its drive; Y and Z stay put in spite of targets of 40 and -60.
        Near.Equal(new(0.5f, 1f, 0f), link.Transform.Position, 1e-4f);

        link.JointType = ArticulationJointType.Fixed;
        yard.RunSeconds(0.5f);
        // A fixed link goes back to its starting pose and has no joint positions left.
        Near.Equal(Vector3.Up, link.Transform.Position, 1e-5f);
        Assert.Equal(0, link.JointPosition.Count);
    }

    [Fact]
    public void A_joint_holds_on_to_a_link_also_while_that_is_disabled()
    {
        using var yard = new Yard();
        var (door, bell) = (yard.Door(), yard.Crate(new(0.5f, 1.5f, 0.2f), 0.1f, 0.2f));
        bell.SceneObject.Add(new FixedJoint { ConnectedBody = door });
        door.XDrive = door.XDrive with { Target = 90f, Stiffness = 500f, Damping = 100f };
        yard.RunSeconds(2f);
        door.Enabled = false;
        yard.RunSeconds(1f);

        // The quarter turn brings the bell from (0.5, 0.2) to (0.2, -0.5) in X and Z. Had the
        // joint let go when the door was disabled, the bell would have fallen by now.
        Near.Equal(new(0.2f, 1.5f, -0.5f), bell.Position, 0.01f);
    }
}
