/*
 * Runs particle systems in a test runtime and compares the number, place and state of their
 * particles with values worked out by hand. Systems are set up through initialisers, spawned, and
 * then driven by running frames or seconds, or directly with Emit and Simulate. Several tests rely
 * on default values, such as a loop of one second, so changing a default can break them.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Particles;

public sealed class ParticleSystemTests : IDisposable
{
    private readonly TestRuntime _test = new();

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(true, 1f, 1000, 50 + 3 * 5)]
    [InlineData(false, 1f, 1000, 20 + 5)]
    [InlineData(true, 2f, 1000, 100 + 5 * 5)]
    [InlineData(true, 1f, 12, 12)]
    public void Rate_and_bursts_follow_looping_speed_and_the_maximum(
        bool isLooping,
        float speed,
        int most,
        int expected
    )
    {
        // In 2.5 s a rate of 20 gives 50 particles, and the burst at 0.25 s comes three times, at
        // 0.25, 1.25 and 2.25 s. Without looping one second counts: 20 + 5. At double speed 5 s
        // pass, for 100 + 25. The lifetime of 10 s keeps any from dying before the count.
        var system = _test.Spawn(
            new ParticleSystem
            {
                RateOverTime = 20,
                Bursts = [new(5, Time: 0.25f)],
                IsLooping = isLooping,
                SimulationSpeed = speed,
                MaxParticles = most,
                StartLifetime = 10,
            }
        );

        _test.RunSeconds(2.5f);

        // One particle may be missing, as the last one is due right at the end of the run.
        Assert.InRange(system.Count, expected - 1, expected);
        Assert.Equal(isLooping, system.IsEmitting);
    }

    [Fact]
    public void A_trail_is_laid_evenly_along_the_way_and_stays_behind()
    {
        var system = _test.Spawn(
            new ParticleSystem
            {
                RateOverDistance = 4,
                StartSpeed = 0,
                Space = ParticleSpace.World,
            }
        );
        // Lets the system run at its starting place first, so that the jump to X = 1 counts as a
        // way travelled.
        _test.RunFrames();

        system.Transform.Position = Vector3.UnitX;
        _test.RunFrames(5);

        // Four per metre over 1 m puts one at each quarter. They are sorted because their order in
        // the system is not what is tested.
        Assert.Equal(
            [0.25f, 0.5f, 0.75f, 1f],
            system.Particles.ToArray().Select(particle => particle.Position.X).Order()
        );
    }

    [Fact]
    public void Gravity_pulls_down_in_a_turned_local_space_and_changing_space_moves_nothing()
    {
        var system = _test.Spawn(
            new ParticleSystem
            {
                StartSpeed = 0,
                StartLifetime = 5,
                GravityScale = 1,
            },
            at: new Vector3(2, 0, 0)
        );
        system.Transform.Rotation = Quaternion.Euler(90, 30, 0);
        system.Emit(1);
        _test.RunSeconds(1);

        // Converts the living particle too: its position is read in world space below, though it
        // fell in the local space of a turned object.
        system.Space = ParticleSpace.World;

        // After 1 s the fall is 9.81 / 2 = 4.9 m along the world's Y. The tolerance leaves room
        // for the error of moving in steps.
        Assert.InRange(Vector3.Distance(new Vector3(2, -4.9f, 0), system.Particles[0].Position), 0f, 0.15f);
    }

    [Fact]
    public void Pausing_freezes_the_children_too_and_stopping_lets_their_particles_live_out()
    {
        var root = new SceneObject("Fire");
        var flame = root.Add(new ParticleSystem { PlaysOnEnable = false });
        var smoke = new SceneObject("Smoke", root).Add(new ParticleSystem { PlaysOnEnable = false, RateOverTime = 30 });
        _test.Spawn(root);
        // Also starts the smoke below it, which does not play by itself.
        flame.Play();
        _test.RunSeconds(0.5f);

        flame.Pause();
        // A copy, so that later changes in the system cannot alter what is compared.
        var frozen = smoke.Particles.ToArray();
        _test.RunSeconds(2);
        Assert.NotEmpty(frozen);
        Assert.Equal(frozen, smoke.Particles.ToArray());

        flame.Stop();
        _test.RunSeconds(0.25f);
        // Nothing new is emitted and nothing has died yet; the next second outlasts the youngest
        // particle.
        Assert.Equal(frozen.Length, smoke.Count);
        _test.RunSeconds(1);
        Assert.False(smoke.IsAlive);
    }

    [Fact]
    public void Stepping_by_hand_is_not_doubled_by_the_frames_and_particles_can_be_rewritten()
    {
        var system = _test.Spawn(new ParticleSystem { StartSpeed = 2 });
        system.Emit(2, colour: Colour.Red);
        // Written straight into the system's own storage, so this particle is gone after the next
        // step.
        system.Particles[0].RemainingLifetime = 0;

        system.Simulate(0.5f);
        // If frames still moved the system, the survivor would go beyond 2 m/s * 0.5 s = 1 m.
        _test.RunFrames(10);

        var survivor = Assert.Single(system.Particles.ToArray());
        Assert.Equal(1f, survivor.Position.Z, tolerance: 1e-4f);
        Assert.Equal(Colour.Red, survivor.Colour);
    }

    [Fact]
    public void A_cloned_splash_plays_on_its_own_and_then_removes_itself()
    {
        var template = new SceneObject("Splash");
        template.Add(
            new ParticleSystem
            {
                IsLooping = false,
                Duration = 0.1f,
                Bursts = [new(8)],
                DestroysObjectWhenDone = true,
            }
        );
        // The template itself is not spawned, so the eight particles must come from the clone.
        var splash = _test.Spawn(template.Clone());

        _test.RunSeconds(0.5f);
        Assert.Equal(8, splash.Require<ParticleSystem>().Count);
        _test.RunSeconds(1);
        Assert.True(splash.IsDestroyed);
    }

    [Fact]
    public void A_mesh_emits_from_its_surface_outwards_and_most_from_its_largest_faces()
    {
        var centre = new Vector3(5, 0, 0);
        var slab = _test.Spawn(new MeshRenderer(Primitives.Box(new Vector3(2, 0.1f, 2))), at: centre);
        var system = _test.Spawn(new ParticleSystem { Shape = EmitterShape.OnMesh(slab), Space = ParticleSpace.World });

        system.Emit(200);

        // Read before a frame runs, while the particles are still where they were born.
        var particles = system.Particles.ToArray();
        Assert.All(particles, particle => Assert.InRange(slab.Bounds.DistanceSquared(particle.Position), 0f, 1e-6f));
        Assert.All(particles, particle => Assert.True(Vector3.Dot(particle.Velocity, particle.Position - centre) > 0f));
        // Top and bottom have 8 of the 8.8 m² of surface, so about 182 of 200 particles should
        // leave up or down. The range allows for chance.
        Assert.InRange(particles.Count(particle => MathF.Abs(particle.Velocity.Y) > 0.9f), 165, 195);
    }
}
