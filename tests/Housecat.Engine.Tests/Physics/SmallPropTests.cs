/*
 * Puts small, light or fast bodies through the physics engine and checks that they rest, bounce,
 * stop and push as they should. Each test builds its own Yard, whose floor top is at height 0,
 * places bodies in it, steps frames and compares poses or velocities within a tolerance. The
 * action given to Run comes before each frame, so a check inside it sees what the frame before
 * left behind. Random poses come from SeededRandom with fixed seeds, so that a failure can be
 * repeated.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Physics;

public class SmallPropTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Six_stacked_plates_come_to_rest_and_sleep_without_jitter(int seed)
    {
        const float Height = 0.015f;
        using var yard = new Yard();
        var (random, mesh) = (new SeededRandom(seed), Yard.Plate(Height));
        var plates = new Rigidbody[6];
        for (var i = 0; i < plates.Length; i++)
        {
            // Plates start 1 mm apart: plate i hangs at 0.001 + i * 0.016, so the top one begins
            // at 0.081 and has 6 mm to sink until the stack is closed.
            var plate = yard.Place(
                new(random.Range(-0.005f, 0.005f), 0.001f + i * (Height + 0.001f), random.Range(-0.005f, 0.005f))
            );
            plate.Transform.Rotation = Quaternion.Euler(0f, random.Range(0f, 360f), 0f);
            plate.Add(new MeshCollider { Mesh = mesh });
            plates[i] = plate.Add(new Rigidbody { Mass = 0.4f });
        }

        var start = plates[^1].Position;
        // The gaps close in these 0.3 s. The pose reached then is the yardstick for jitter: a
        // drift of over 0.5 mm in the next 1.2 s fails.
        yard.RunSeconds(0.3f);
        var settled = plates[^1].Position;
        yard.Run(1.2f, () => Near.Equal(settled, plates[^1].Position, 0.0005f));

        Assert.All(plates, plate => Assert.True(plate.IsSleeping));
        // Five plates of 0.015 lie below the top one, so it rests at 0.075. X and Z must still be
        // near where it was dropped, so the stack may not have slid apart.
        Near.Equal(start.WithY(5 * Height), plates[^1].Position, 0.006f);
    }

    [Fact]
    public void A_ball_whose_spin_is_too_small_to_measure_stays_where_it_lies()
    {
        using var yard = new Yard();
        var ball = yard.Ball(new(0f, 0.075f, 0f), radius: 0.075f, mass: 0.6f);
        ball.FrozenAxes = FrozenAxes.RotationX | FrozenAxes.RotationZ;

        // The spin is not zero, but its square, 1e-50, is below the smallest float and becomes
        // zero. Code that divides by a length found that way would spoil the pose. Setting it
        // before each frame keeps damping or sleep from removing it.
        yard.Run(0.5f, () => ball.AngularVelocity = Vector3.Up * 1e-25f);

        Near.Equal(new(0f, 0.075f, 0f), ball.Position, 0.002f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_small_fast_ball_never_passes_a_thin_wall(bool isMesh)
    {
        using var yard = new Yard();
        var random = new SeededRandom(1);
        // Both walls turn a face towards the ball at Z = 2: the sheet is tipped to look back along
        // Z, and the block's near side is at 2.025 - 0.025.
        if (isMesh)
            yard.Place(new(0f, 5f, 2f)).Add(new MeshCollider { Mesh = Yard.Sheet(10f) }).Transform.Up = Vector3.Back;
        else
            yard.Block(new(0f, 5f, 2.025f), new(10f, 10f, 0.05f));

        var ball = yard.Ball(Vector3.Up, 0.015f, 0.02f);
        for (var i = 0; i < 200; i++)
        {
            // The furthest start leaves 5 mm between the ball's surface and the wall. At 15 m/s
            // the ball covers 0.25 m in a sixtieth of a second, far more than the block's 0.05 m,
            // so checking only where it ends up would miss the wall.
            ball.Position = new(0f, 5f, random.Range(1f, 1.98f));
            // Each shot starts from a sleeping body, so both ways of launching it must also wake
            // it.
            ball.Sleep();
            var aim = new Vector3(random.Range(-0.5f, 0.5f), random.Range(-0.5f, 0.5f), 1f).Normalized;
            // Even shots set the velocity and odd ones push. VelocityChange leaves mass out, so
            // both give 15 m/s.
            if (i % 2 == 0)
                ball.Velocity = aim * 15f;
            else
                ball.AddForce(aim * 15f, ForceMode.VelocityChange);
            yard.Run(0.2f, () => Assert.InRange(ball.Position.Z, 0f, 2f));
        }
    }

    [Theory]
    [InlineData(15f, 0.6f)]
    [InlineData(3f, 0.9f)]
    [InlineData(0.8f, 0.5f)]
    [InlineData(15f, 0f)]
    public void A_ball_comes_back_from_a_wall_by_its_bounciness(float speed, float bounciness)
    {
        using var yard = new Yard();
        yard.Block(new(0f, 1f, 0.5f), new(1f, 1f, 0.05f));
        var ball = yard.Ball(
            Vector3.Up,
            0.015f,
            0.02f,
            new() { Bounciness = bounciness, BounceCombine = MaterialCombine.Maximum }
        );
        // Without gravity nothing but the wall changes the velocity. The gap is 0.475 - 0.015 =
        // 0.46 m, which even the slowest ball, at 0.8 m/s, crosses in under 0.6 of the 1 s run.
        ball.UsesGravity = false;
        ball.Velocity = Vector3.Forward * speed;
        yard.RunSeconds(1f);

        // A ball at 15 m/s with bounciness 0.6 must return at 9 m/s, give or take 0.3. Maximum
        // lets the ball's own value count even if the wall's is lower.
        Near.Equal(Vector3.Back * speed * bounciness, ball.Velocity, speed * 0.02f);
    }

    [Fact]
    public void A_cat_that_lands_on_a_light_prop_neither_crushes_it_nor_shoots_it_away()
    {
        var random = new SeededRandom(1);
        for (var i = 0; i < 20; i++)
        {
            using var yard = new Yard();
            var prop = yard.Block(new(0f, 0.015f, 0f), new(0.06f, 0.03f, 0.06f))
                .SceneObject.Add(new Rigidbody { Mass = 0.02f });
            // Even rounds drop the cat at once, odd rounds after the prop has lain for a second.
            yard.RunSeconds(i % 2);
            var cat = yard.Cat(new(random.Range(-0.02f, 0.02f), random.Range(0.3f, 1.2f), random.Range(-0.02f, 0.02f)));

            yard.Run(
                2f,
                () =>
                {
                    // Sideways speed is removed and only the fall kept, so that the cat stays on
                    // the prop instead of sliding off.
                    cat.Velocity = Vector3.Up * cat.Velocity.Y;
                    Near.Equal(new(0f, 0.015f, 0f), prop.Position, 0.012f);
                }
            );
            // The cat's origin is at its feet, so standing on the prop puts it at the prop's
            // height of 0.03.
            Assert.Equal(0.03f, cat.Position.Y, 0.004f);

            // Taking the weight away must not make the prop jump either.
            cat.SceneObject.DestroyNow();
            yard.Run(1f, () => Near.Equal(new(0f, 0.015f, 0f), prop.Position, 0.012f));
        }
    }

    [Fact]
    public void A_light_prop_thrown_at_a_heavy_one_hits_with_its_true_mass()
    {
        using var yard = new Yard();
        yard.Physics.Gravity = Vector3.Zero;
        var heavy = yard.Crate(new(0f, 1f, 1f), mass: 10f);
        yard.Ball(Vector3.Up, 0.02f, 0.02f).Velocity = Vector3.Forward * 10f;
        yard.RunSeconds(0.3f);

        // The ball carries 0.02 kg * 10 m/s = 0.2 of momentum. Passed on to 10 kg, that gives 0.02
        // m/s; a solver that altered the masses to stay stable would miss this.
        Near.Equal(Vector3.Forward * 0.02f, heavy.Velocity, 0.002f);
    }

    [Fact]
    public void Props_dropped_on_a_thin_shelf_stay_above_it_and_go_to_sleep()
    {
        using var yard = new Yard();
        var random = new SeededRandom(1);
        yard.Block(new(0f, 1f, 0f), new(30f, 0.02f, 30f));
        var props = new Rigidbody[60];
        for (var i = 0; i < props.Length; i++)
        {
            // Props stand on a grid with 1 m between neighbours, eight to a row, so they do not
            // land on each other. The division i / 8 is a whole-number one and picks the row.
            var prop = yard.Place(new(i % 8 - 4f, random.Range(1.8f, 3f), i / 8 - 4f));
            prop.Transform.EulerAngles = new(random.Range(0f, 360f), random.Range(0f, 360f), 0f);
            prop.Add<Collider>(
                (i % 3) switch
                {
                    0 => new BoxCollider { Size = new(0.02f, 0.006f, 0.15f) },
                    1 => new CapsuleCollider { Radius = 0.006f, Height = 0.15f },
                    _ => new MeshCollider { Mesh = Yard.Plate(0.015f) },
                }
            );
            props[i] = prop.Add(new Rigidbody { Mass = 0.05f });
        }

        yard.RunSeconds(10f);

        // The shelf's top is at 1 + 0.01. A centre of mass below 1.01 means that a prop has sunk
        // in or fallen through.
        Assert.All(props, prop => Assert.InRange(prop.WorldCentreOfMass.Y, 1.01f, 1.09f));
        Assert.All(
            props,
            prop => Assert.True(prop.IsSleeping, $"{prop.Get<Collider>()} {prop.Velocity} {prop.AngularVelocity}")
        );
    }

    [Fact]
    public void A_cat_turned_by_script_runs_along_the_floor_and_stops_at_a_wall()
    {
        using var yard = new Yard();
        yard.Block(new(0f, 1f, 5.025f), new(4f, 2f, 0.05f));
        var cat = yard.Cat(default);
        var feet = cat.SceneObject.Add<Witness>();
        yard.Run(
            2f,
            () =>
            {
                // The body's rotation is frozen for the solver, yet a script may turn it. Turning
                // in each frame must not disturb the contacts with floor and wall.
                cat.Transform.Rotate(Vector3.Up * 3f);
                cat.Velocity = new(0f, cat.Velocity.Y, 6f);
                Assert.Equal(0f, cat.Position.Y, 0.002f);
            }
        );

        // The wall's near face is at 5 and the capsule's radius is 0.12, which leaves the centre
        // at 4.88.
        Near.Equal(new(0f, 0f, 4.88f), cat.Position, 0.004f);
        // One hit is the floor and one the wall. A "parted" or a further hit would mean that a
        // contact was lost on the way.
        Assert.Equal(["hit", "hit"], feet.Heard);
    }
}
