using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.World.Animations;

namespace Housecat.Content.Kit;

/// <summary>The particle effects of props.</summary>
internal static class Emitters
{
    /// <summary>Points an effect or a pouring axis at the prop's top.</summary>
    public static Quaternion Upwards => Quaternion.Euler(-90, 0, 0);

    /// <summary>A child that throws out one burst each time it is played.</summary>
    public static ParticleSystem Burst(
        this Prop prop,
        string name,
        ParticleLook look,
        ParticleColour colour,
        int count,
        float speed,
        float size,
        float gravity = 0
    )
    {
        var effect = prop.Point(name).SceneObject;
        var system = effect.Add(
            new ParticleSystem
            {
                PlaysOnEnable = false,
                IsLooping = false,
                Duration = 0.05f,
                Space = ParticleSpace.World,
                Bursts = [new Burst(count)],
                Shape = EmitterShape.Sphere(size / 4),
                StartColour = colour,
                StartSpeed = (speed / 3, speed),
                StartSize = (size / 2, size),
                StartLifetime = (0.4f, 0.9f),
                StartRotation = (0, 360),
                GravityScale = gravity,
                Drag = 3,
                SizeOverLife = Curve.Straight((0, 0.6f), (0.2f, 1), (1, 0)),
            }
        );
        effect.Add(new ParticleRenderer(look));
        return look == ParticleLook.Puff ? system.Dispersing() : system;
    }

    /// <summary>A child that sends out particles along its +Z for as long as it plays. It starts stopped.</summary>
    public static ParticleSystem Plume(
        this Prop prop,
        string name,
        ParticleLook look,
        ParticleColour colour,
        Vector3 at,
        float rate,
        float speed,
        float size,
        float life,
        float width = 0,
        Quaternion? rotation = null
    )
    {
        var effect = prop.Point(name, at, rotation ?? Upwards).SceneObject;
        effect.Add(new ParticleRenderer(look));
        var system = effect.Add(
            new ParticleSystem
            {
                PlaysOnEnable = false,
                Space = ParticleSpace.World,
                RateOverTime = rate,
                Shape = EmitterShape.Cone(12, width / 2),
                StartColour = colour,
                StartSpeed = (speed * 0.6f, speed),
                StartSize = (size * 0.6f, size),
                StartLifetime = (life * 0.7f, life),
                StartRotation = (0, 360),
                SizeOverLife = Curve.Straight((0, 0.5f), (0.3f, 1), (1, 0)),
            }
        );
        return look == ParticleLook.Puff ? system.Dispersing() : system;
    }

    /// <summary>Smoke, steam and dust spread until nothing is left to see, where a drop or a spark shrinks.</summary>
    public static ParticleSystem Dispersing(this ParticleSystem cloud)
    {
        cloud.SizeOverLife = Curve.Linear(0, 0.4f, 1, 1.3f);
        cloud.ColourOverLife = new Gradient((0, Colour.White), (0.4f, Colour.White), (1, Colour.White.WithAlpha(0)));
        return cloud;
    }

    /// <summary>An effect that is always playing, for code to turn up from nothing to its present rate.</summary>
    public static DynamicFx Throttled(this ParticleSystem system)
    {
        var effect = new DynamicFx { fx = system, maxRate = system.RateOverTime };
        (system.PlaysOnEnable, system.RateOverTime) = (true, 0);
        return effect;
    }

    public static ParticleSystem At(this ParticleSystem system, Vector3 place)
    {
        system.Transform.LocalPosition = place;
        return system;
    }
}
