/*
 * Hangs a one-shot particle system and its renderer on a new point of a prop, and hands the system
 * back. With PlaysOnEnable and IsLooping both off, it stays quiet until something plays it.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;

namespace Housecat.Content.Props.Mechanisms;

/// <summary>The particle effects of blows and blasts.</summary>
internal static class Bursts
{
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
        // World space leaves flying pieces behind when the prop moves on. The speed and size given
        // are upper bounds: speed 1.6 starts pieces between about 0.53 and 1.6, and size 0.03
        // between 0.015 and 0.03.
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
        return system;
    }
}
