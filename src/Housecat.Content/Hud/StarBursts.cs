using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Content.Hud;

/// <summary>Stars that fly just in front of the eye.</summary>
internal static class StarBursts
{
    /// <summary>Beside the stats, which would hide them.</summary>
    public static ParticleSystem LevelUp(Transform eye) =>
        Burst("Level-up stars", eye, new(-0.08f, 0.15f, 0.3f), speed: 0.25f, EmitterShape.Cone(85));

    /// <summary>What the cat sees when it is hit. They leave the middle free, for the face of whoever did it.</summary>
    public static ParticleSystem Bang(Transform eye) =>
        Burst("Bang", eye, new(0, 0, 0.3f), speed: 0.6f, EmitterShape.Ring(0.075f));

    private static ParticleSystem Burst(string name, Transform eye, Vector3 at, float speed, EmitterShape shape)
    {
        var burst = new SceneObject(name, eye.SceneObject) { Layer = GameLayers.Overlay };
        burst.Transform.LocalPosition = at;
        var stars = burst.Add(
            new ParticleSystem
            {
                PlaysOnEnable = false,
                IsLooping = false,
                Bursts = [new(24)],
                Shape = shape,
                StartSpeed = (speed / 2, speed),
                StartSize = (speed * 0.04f, speed * 0.13f),
                StartSpin = (-120, 120),
                StartLifetime = (0.6f, 1f),
                StartColour = Palette.Lemon,

                // They grow on their way, or they would begin as one yellow blot.
                SizeOverLife = Curve.Smooth((0, 0.1f), (0.3f, 1), (0.6f, 0.9f), (1, 0)),
                Drag = 2,
            }
        );
        burst.Add(new ParticleRenderer(ParticleLook.Star));
        return stars;
    }
}
