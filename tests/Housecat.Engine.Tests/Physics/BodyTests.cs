/*
 * Tests rigid bodies: forces, mass properties, limits on motion, sleep, and what happens when
 * colliders, parents or materials change. Each test builds its scene in its own Yard, often waits
 * until a body sleeps, makes one change, runs on, and compares the outcome with a value from
 * simple mechanics. Steps last a sixtieth of a second, and Yard.Crate by default gives a cube of
 * 0.2 m and mass 1, which therefore rests with its centre 0.1 m above the floor.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Physics;

public class BodyTests
{
    /// <summary>
    /// A push of 6 on a mass of 2 gives 6 / 2 / 60 as a force and 6 / 2 as an impulse. The other
    /// two modes leave out the mass.
    /// </summary>
    [Theory]
    [InlineData(ForceMode.Force, 3f / 60f)]
    [InlineData(ForceMode.Acceleration, 6f / 60f)]
    [InlineData(ForceMode.Impulse, 3f)]
    [InlineData(ForceMode.VelocityChange, 6f)]
    public void A_push_waits_for_the_step_wakes_the_body_and_acts_once(ForceMode mode, float speed)
    {
        using var yard = new Yard();
        var crate = yard.Crate(Vector3.Up * 5f, mass: 2f);
        crate.UsesGravity = false;
        yard.RunUntil(() => crate.IsSleeping, withinSeconds: 1f);

        crate.AddForce(Vector3.Right * 6f, mode);
        // Set after the push, yet the push must survive: it is still waiting for the step, which
        // adds it to this velocity.
        crate.Velocity = Vector3.Forward;
        // Three frames, so that a push applied more than once would show as a multiple of the
        // speed.
        yard.RunFrames(3);

        Near.Equal(new(speed, 0f, 1f), crate.Velocity, 1e-4f);
    }

    [Fact]
    public void Frozen_physics_moves_nothing_and_keeps_impulses_but_not_forces()
    {
        using var yard = new Yard();
        var crate = yard.Crate(Vector3.Up * 5f);
        yard.Physics.SimulatesAutomatically = false;
        crate.AddForce(Vector3.Right, ForceMode.Impulse);
        // These forces are meant for steps that do not take place, so they must be dropped and not
        // saved up.
        yard.Run(1f, () => crate.AddForce(Vector3.Forward * 100f));
        Assert.Equal(Vector3.Up * 5f, crate.Position);

        yard.Physics.Simulate(0.1f);
        // The impulse of 1 arrives in full, gravity acts for 0.1 s, and nothing is left of the
        // forces along Z.
        Near.Equal(new(1f, -0.981f, 0f), crate.Velocity, 1e-3f);
    }

    [Fact]
    public void Forces_do_not_add_up_while_time_stands_still()
    {
        using var yard = new Yard();
        var crate = yard.Crate(Vector3.Up * 5f);
        yard.Runtime.Time.TimeScale = 0f;
        // If they were kept, 600 pushes of 10 N would give 6000 / 60 = 100 m/s in the first step
        // after time resumes.
        for (var frame = 0; frame < 600; frame++)
        {
            crate.AddForce(Vector3.Forward * 10f);
            yard.RunFrames(1);
        }

        yard.Runtime.Time.TimeScale = 1f;
        yard.RunFrames(2);

        Assert.Equal(0f, crate.Velocity.Z);
    }

    [Fact]
    public void A_compound_finds_its_centre_and_inertia_and_turns_by_them()
    {
        using var yard = new Yard();
        var body = yard.Place(Vector3.Up * 5f)
            .Add(
                new Rigidbody
                {
                    Mass = 12f,
                    UsesGravity = false,
                    AngularDrag = 0f,
                }
            );
        // A slanted compound has no principal axis along the world's, so a mistake in the
        // inertia's rotation cannot go unnoticed.
        var slant = Quaternion.Euler(20f, 50f, 30f);
        // The two halves form one box of 1 by 0.2 by 0.4 m, centred 1 m to the right of the body's
        // origin.
        foreach (var side in new[] { -0.25f, 0.25f })
        {
            var half = yard.Block(
                body.Position + Vector3.Right + slant * Vector3.Right * side,
                new(0.5f, 0.2f, 0.4f),
                body.SceneObject
            );
            half.Transform.Rotation = slant;
        }

        Near.Equal(Vector3.Right, body.CentreOfMass, 1e-4f);
        // For a box the inertia is m / 12 times the sum of two squared sides: 0.04 + 0.16, 1 +
        // 0.04 and 1 + 0.16, with m / 12 = 1. The values are sorted because the order of the axes
        // is left open.
        Near.Equal(
            new Vector3(0.2f, 1.04f, 1.16f),
            new([.. new[] { 0, 1, 2 }.Select(i => body.InertiaTensor[i]).Order()]),
            1e-3f
        );

        // An upward impulse of 1 at 0.2 m in front of the centre gives a turning impulse of 0.2
        // about the long axis. Divided by the inertia of 0.2 that is 1 rad/s to the left.
        body.AddForceAtPosition(
            slant * Vector3.Up,
            body.WorldCentreOfMass + slant * Vector3.Forward * 0.2f,
            ForceMode.Impulse
        );
        yard.RunFrames();
        Near.Equal(slant * Vector3.Left, body.AngularVelocity, 0.01f);
        Near.Equal(slant * Vector3.Up / 12f, body.GetPointVelocity(body.WorldCentreOfMass), 1e-3f);
    }

    [Fact]
    public void Mass_properties_that_were_set_outlast_the_colliders_and_are_cloned()
    {
        using var yard = new Yard();
        var crate = yard.Crate(Vector3.Up);
        crate.Require<BoxCollider>().Centre = Vector3.Right;
        // Read while the collider still counts. Turning the automatic off next keeps these values,
        // and the trigger after that would otherwise take them away.
        var inertia = crate.InertiaTensor;
        (crate.HasAutomaticCentreOfMass, crate.HasAutomaticInertia) = (false, false);
        crate.Require<Collider>().IsTrigger = true;

        var copy = yard.Spawn(crate.SceneObject.Clone()).Require<Rigidbody>();
        Near.Equal(Vector3.Right, copy.CentreOfMass, 1e-5f);
        Assert.Equal(inertia, copy.InertiaTensor);

        crate.ResetCentreOfMass();
        // Computed afresh, the centre falls back to the origin, as the trigger adds no mass.
        Assert.Equal(Vector3.Zero, crate.CentreOfMass);
    }

    [Fact]
    public void Drag_caps_and_frozen_axes_bound_the_motion()
    {
        using var yard = new Yard();
        // Four crates 2 m apart, so that they do not touch.
        var (slowed, stuck, capped, frozen) = (Aloft(0f), Aloft(2f), Aloft(4f), Aloft(6f));
        (slowed.LinearDrag, stuck.LinearDrag) = (2f, 1000f);
        (capped.MaxVelocity, capped.MaxAngularVelocity) = (1f, 2f);
        frozen.FrozenAxes = FrozenAxes.PositionY | FrozenAxes.RotationX;
        frozen.AddForce(Vector3.One, ForceMode.Impulse);
        foreach (var body in new[] { capped, frozen })
            body.AddTorque(new(9f, 9f, 0f), ForceMode.VelocityChange);
        // Long enough for the slowed crate to come within 1 % of its final speed, as exp(-2 * 3)
        // is 0.0025.
        yard.RunSeconds(3f);

        // Drag balances gravity at g / drag, about 4.9 m/s.
        Assert.Equal(-9.81f / 2f, slowed.Velocity.Y, 0.15f);
        // A drag of 1000 is far more than one step can apply (1000 / 60 > 1). It must stop the
        // crate dead and not throw it back.
        Assert.Equal(50f, stuck.Position.Y);
        Assert.Equal(1f, capped.Velocity.Length(), 1e-3f);
        // The twist asks for 12.7 rad/s and is cut to 2; the lower bound leaves room for angular
        // drag.
        Assert.InRange(capped.AngularVelocity.Length(), 1.5f, 2f);
        Near.Equal(new(1f, 0f, 1f), frozen.Velocity, 1e-4f);
        Assert.Equal(0f, frozen.AngularVelocity.X);

        Rigidbody Aloft(float x) => yard.Crate(new(x, 50f, 0f));
    }

    [Theory]
    [InlineData(2.6f)]
    [InlineData(2.9f)]
    public void No_blow_makes_a_body_faster_than_it_may_be_for_even_a_step(float distance)
    {
        using var yard = new Yard();
        var (cat, car) = (yard.Crate(new(0f, 50f, 0f)), yard.Crate(new(-distance, 50f, 0f)));
        (cat.MaxVelocity, car.Mass, car.Velocity) = (6f, 1000f, Vector3.UnitX * 60f);
        var witness = cat.SceneObject.Add<Witness>();

        var (last, longest, fastest) = (cat.Position, 0f, 0f);
        for (var frame = 0; frame < 10; frame++)
        {
            yard.RunFrames(1);
            // Measures the way really covered in one frame, since a velocity cut back after the
            // move would hide a jump.
            longest = MathF.Max(longest, Vector3.Distance(last, cat.Position));
            fastest = MathF.Max(fastest, cat.Velocity.Length());
            last = cat.Position;
        }

        Assert.InRange(longest, 0.05f, 0.105f);
        Assert.InRange(fastest, 5f, 6.1f);
        // The contact points must lie near the bodies, which fall just 0.14 m in ten frames.
        Assert.All(witness.Impacts, impact => Assert.InRange(impact.Point.Y, 49f, 51f));
        Assert.NotEmpty(witness.Impacts);
    }

    [Fact]
    public void An_explosion_fades_with_distance()
    {
        using var yard = new Yard();
        yard.Physics.Gravity = Vector3.Zero;
        var (near, far) = (yard.Crate(new(1.1f, 1f, 0f)), yard.Crate(new(-5f, 1f, 0f)));
        foreach (var crate in new[] { near, far })
            crate.AddExplosionForce(8f, Vector3.Up, radius: 4f, mode: ForceMode.Impulse);
        yard.RunFrames();

        // The distance counts to the crate's surface, 1.1 - 0.1 = 1 m, so 8 * (1 - 1 / 4) = 6. The
        // far crate is beyond the radius of 4 m.
        Near.Equal(Vector3.Right * 6f, near.Velocity, 1e-3f);
        Assert.Equal(Vector3.Zero, far.Velocity);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_kinematic_tray_carries_what_sleeps_on_it(bool byTransform)
    {
        using var yard = new Yard();
        var tray = yard.Block(Vector3.Up, new(1f, 0.02f, 1f)).SceneObject.Add(new Rigidbody { IsKinematic = true });
        var crate = yard.Crate(new(0f, 1.11f, 0f));
        // The crate has to be asleep first, because a tray that starts to move must wake it.
        yard.RunUntil(() => crate.IsSleeping, withinSeconds: 2f);
        var step = new Vector3(0.25f, 0.25f, 0f) / 60f;
        yard.Run(
            2f,
            byTransform ? () => tray.Transform.Position += step : () => tray.MovePosition(tray.Position + step)
        );

        Near.Equal(new(0.5f, 1.5f, 0f), tray.Position, 1e-3f);
        Near.Equal(new(0.5f, 1.61f, 0f), crate.Position, 0.015f);
        // Even when just its transform is set, the tray must report the speed at which it moves.
        Near.Equal(step * 60f, tray.Velocity, 1e-2f);
    }

    [Theory]
    [InlineData("moved")]
    [InlineData("disabled")]
    [InlineData("shrunk")]
    [InlineData("made a trigger")]
    [InlineData("ignored")]
    [InlineData("excluded")]
    [InlineData("cut from the matrix")]
    [InlineData("put on a cut layer")]
    public void A_sleeper_falls_when_its_shelf_is(string change)
    {
        using var yard = new Yard();
        // It gets a parent so that "moved" can shift it from above without touching its own local
        // position.
        var shelf = yard.Block(new(0f, 1f, 0f), new(1f, 0.05f, 1f), parent: yard.Place(default));
        (shelf.Centre, shelf.SceneObject.Layer) = (Vector3.Right * 0.3f, 5);
        // Cut before the crate goes to sleep, so that putting the shelf on layer 6 later is the
        // sole change in that case.
        yard.Physics.IgnoreLayerCollision(0, 6);
        var crate = yard.Crate(new(0f, 1.125f, 0f));
        yard.RunUntil(() => crate.IsSleeping, withinSeconds: 1f);

        // All the actions are built, but the one looked up by name is the one that runs.
        new Dictionary<string, Action>
        {
            ["moved"] = () => shelf.Transform.Parent!.Position = Vector3.Right * 3f,
            ["disabled"] = () => shelf.Enabled = false,
            ["shrunk"] = () => shelf.Size = Vector3.Zero,
            ["made a trigger"] = () => shelf.IsTrigger = true,
            ["ignored"] = () => yard.Physics.IgnoreCollision(shelf, crate.Require<Collider>()),
            ["excluded"] = () => crate.ExcludedLayers = LayerMask.Of(5),
            ["cut from the matrix"] = () => yard.Physics.IgnoreLayerCollision(0, 5),
            ["put on a cut layer"] = () => shelf.SceneObject.Layer = 6,
        }[change]
            ();
        yard.RunSeconds(1f);

        // The fall of about 1 m takes 0.46 s; a crate that slept on would still be at 1.125.
        Assert.Equal(0.1f, crate.Position.Y, 0.003f);
    }

    [Fact]
    public void Scenery_that_moves_into_a_sleeper_pushes_it()
    {
        using var yard = new Yard();
        var (crate, wall) = (yard.Crate(new(0f, 0.1f, 0f)), yard.Block(new(-0.5f, 0.5f, 0f), new(0.2f, 1f, 1f)));
        yard.RunUntil(() => crate.IsSleeping, withinSeconds: 1f);
        yard.Run(2f, () => wall.Transform.Position += Vector3.Right * 0.005f);

        // The wall moves 0.6 m, which brings its right face to X = 0.2 and the crate's centre to
        // 0.3.
        Assert.InRange(crate.Position.X, 0.28f, 0.35f);
    }

    [Fact]
    public void Colliders_go_to_the_nearest_body_and_turn_to_scenery_without_one()
    {
        using var yard = new Yard();
        var (outer, inner) = (yard.Crate(Vector3.Up * 2f), yard.Crate(new(1f, 2f, 0f)));
        var collider = inner.Require<Collider>();
        inner.Transform.SetParent(outer.Transform);
        (inner.UsesGravity, inner.Velocity) = (false, Vector3.Forward);
        yard.RunSeconds(0.25f);
        // The inner crate keeps its height while its parent falls, so it still moves as a body of
        // its own.
        Near.Equal(new(1f, 2f, 0.25f), inner.Position, 1e-3f);

        inner.DestroyNow();
        yard.RunFrames();
        Assert.Same(outer, collider.Body);
        // With both equal boxes on one body, the centre lies halfway between them.
        Assert.Equal(0.5f, outer.CentreOfMass.X, 1e-3f);

        outer.DestroyNow();
        var left = collider.Transform.Position;
        yard.RunSeconds(0.5f);
        Assert.True(yard.Physics.Raycast(left + Vector3.Up, Vector3.Down, out var hit));
        // Without a body the collider can still be hit, but it no longer falls.
        Assert.Equal((collider, null, left), (hit.Collider, hit.Body, collider.Transform.Position));
    }

    [Fact]
    public void A_body_put_to_sleep_hangs_from_its_moving_parent_until_woken()
    {
        using var yard = new Yard();
        var (mouth, crate) = (yard.Place(Vector3.Up * 2f), yard.Crate(Vector3.Up));
        crate.Transform.SetParent(mouth.Transform);
        crate.Sleep();
        // The crate must follow its parent sideways and not fall while it sleeps.
        yard.Run(1f, () => mouth.Transform.Position += Vector3.Right / 60f);
        Near.Equal(new(1f, 1f, 0f), crate.Position, 1e-3f);

        crate.WakeUp();
        yard.RunSeconds(1f);
        Near.Equal(new(1f, 0.1f, 0f), crate.Position, 0.01f);
    }

    [Fact]
    public void A_material_edited_in_mid_slide_takes_hold()
    {
        using var yard = new Yard();
        var ice = new PhysicsMaterial
        {
            DynamicFriction = 0f,
            StaticFriction = 0f,
            FrictionCombine = MaterialCombine.Minimum,
        };
        // Starts half a millimetre inside the floor, so that it slides from the first step and
        // does not drop first.
        var crate = yard.Crate(new(0f, 0.0995f, 0f));
        (crate.Require<Collider>().Material, crate.Velocity) = (ice, Vector3.Right * 2f);
        yard.RunSeconds(0.5f);
        Assert.Equal(1f, crate.Position.X, 0.01f);

        // Changes the material in use, not the collider, so the running contact has to pick up the
        // new value.
        ice.DynamicFriction = 0.2f;
        yard.RunSeconds(2f);
        // From 2 m/s the crate needs v² / (2 * 0.2 * g) = 1.02 m to stop, which takes about 1 s of
        // the two.
        Assert.Equal(1f + 4f / (2f * 0.2f * 9.81f), crate.Position.X, 0.03f);
    }
}
