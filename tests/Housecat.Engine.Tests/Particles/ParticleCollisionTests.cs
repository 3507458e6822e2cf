/*
 * Shoots particles straight down from a height of 0.95 m at a thin slab whose top is at Y = 0, and
 * checks what the collision does to them and whom it tells. The slab's object carries a Soil,
 * which records the hits reported to it, so they can be compared with the system's own event.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Particles;

public sealed class ParticleCollisionTests : IDisposable
{
    private readonly TestRuntime _test = new();
    private readonly Soil _soil;

    public ParticleCollisionTests() =>
        _soil = _test
            .Spawn(new BoxCollider { Size = new Vector3(4, 0.02f, 4) }, at: new Vector3(0, -0.01f, 0))
            .SceneObject.Add<Soil>();

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(ParticleSpace.World)]
    [InlineData(ParticleSpace.Local)]
    public void A_fast_drop_tells_the_thin_thing_it_hits_who_sent_it_and_where(ParticleSpace space)
    {
        // At 10 m/s a drop covers 0.17 m in a sixtieth of a second, eight times the slab's 0.02 m,
        // so looking at its end positions alone could miss the hit.
        var spray = Spray(new ParticleCollision(LayerMask.All), space);
        var reported = new List<ParticleHit>();
        spray.Collided += reported.Add;

        spray.Emit(1);
        _test.RunSeconds(0.5f);

        var hit = Assert.Single(reported);
        Assert.Equal((1, hit), (_soil.HitCount, _soil.LastHit));
        Assert.Same(spray, hit.Source);
        Assert.InRange(Vector3.Distance(Vector3.UnitX, hit.Point), 0f, 0.002f);
        Assert.InRange(Vector3.Angle(Vector3.Up, hit.Normal), 0f, 1f);
        Assert.Equal(0, spray.Count);
    }

    [Theory]
    [InlineData(0, 5f)]
    [InlineData(3, -10f)]
    public void Particles_bounce_off_their_layers_only(int layer, float upwardSpeed)
    {
        // The slab is on layer 0, so the first case returns at 10 * 0.5 = 5 m/s and the second
        // falls on at -10. With no loss of lifetime the particle is still there to be read.
        var spray = Spray(new ParticleCollision(LayerMask.Of(layer), Bounce: 0.5f, LifetimeLoss: 0f));

        spray.Emit(1);
        _test.RunSeconds(0.5f);

        Assert.Equal(upwardSpeed, spray.Particles[0].Velocity.Y, tolerance: 0.01f);
    }

    [Fact]
    public void A_steady_colliding_spray_allocates_nothing()
    {
        Spray(new ParticleCollision(LayerMask.All)).RateOverTime = 200;

        Assert.Equal(0, _test.AllocatedIn(60));
        // Proves that the spray was really colliding while allocations were counted.
        Assert.True(_soil.HitCount > 300);
    }

    private ParticleSystem Spray(ParticleCollision collision, ParticleSpace space = ParticleSpace.World)
    {
        var spray = _test.Spawn(
            new ParticleSystem
            {
                StartSpeed = 10,
                Collision = collision,
                Space = space,
            },
            at: new Vector3(1, 0.95f, 0)
        );
        // Particles leave along local +Z, which this turn points downwards.
        spray.Transform.Rotation = Quaternion.Euler(90, 0, 0);
        return spray;
    }

    private sealed class Soil : Component, IParticleTarget
    {
        public int HitCount { get; private set; }

        public ParticleHit LastHit { get; private set; }

        public void OnParticleHit(ParticleHit hit) => (HitCount, LastHit) = (HitCount + 1, hit);
    }
}
