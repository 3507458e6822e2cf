/*
 * Builds a hand-held shocker whose single tip, between the two electrodes, serves as trigger,
 * trigger point and source of the small sparks. A second, larger set of sparks sits on the prop
 * itself. Both sets come from one helper that leaves them switched off, and the component added
 * last is handed them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Pranks.Shocks;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things that give people a jolt.</summary>
public static class Shockers
{
    /// <summary>Squeeze it, or swipe with it, right beside someone.</summary>
    public static Prop Shocker()
    {
        // The points go once round the outline of the lightning sign, so their order matters:
        // swapping two would make the edges cross.
        var bolt = Slab(
            [
                (-0.004f, 0.034f),
                (-0.018f, -0.004f),
                (-0.003f, -0.004f),
                (-0.008f, -0.034f),
                (0.018f, 0.008f),
                (0.003f, 0.008f),
                (0.012f, 0.034f),
            ],
            0.003f
        );
        var prop = Prop.Named("Shocker")
            .Looks(
                new Model()
                    .Solid(Case(0.06f, 0.04f, 0.15f, bevel: 0.008f), Palette.SafetyYellow)
                    .Solid(Case(0.078f, 0.046f, 0.045f, bevel: 0.006f).At(z: 0.085f), Palette.Charcoal)
                    .Add(Case(0.063f, 0.043f, 0.009f, bevel: 0.002f).At(z: -0.045f).Row(3, z: 0.015f), Palette.Charcoal)
                    .Add(bolt.At(0, 0.039f, 0.015f), Palette.Ink)
                    .Add(Rod(new(0.026f, 0.026f, 0.1f), new(0.02f, 0.034f, 0.145f), 0.006f).Paired(), Palette.Steel)
                    .Add(Sphere(0.009f).At(0.02f, 0.034f, 0.145f).Paired(), Palette.Copper)
                    .Add(Dome(0.009f).At(0, 0.045f, 0.083f), Palette.Tomato)
                    .Glossy()
            )
            .Body(0.6f, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0, -0.05f));
        // This lies midway between the copper balls, which sit 0.02 m to either side at the same
        // height and depth. If the rods are moved, move this too, or the sparks and the trigger
        // will leave the electrodes.
        var tip = prop.AddTip(new(0, 0.034f, 0.145f), radius: 0.16f);
        // The sparks at the tip are small and slow, 0.0125 to 0.025 in size, while those on the
        // prop are over three times as big and five times as fast.
        return prop.With(
                new Shocker
                {
                    _surfaceMarker = prop.Marker,
                    _layerMask = LayerMask.Of(GameLayers.Character),
                    _triggerPoint = tip.Transform,
                    _triggerListener = tip,
                    _particles = Sparks(tip.SceneObject, Palette.SkyBlue.Lighter(), size: 0.025f, speed: 0.4f),
                    _clientParticles = [Sparks(prop, Palette.Lemon, size: 0.09f, speed: 2)],
                }
            )
            .Tagged<ShockerHitHandler>();
    }

    /// <summary>A length of a bar with round corners, lying on the ground along Z.</summary>
    private static Shape Case(float width, float height, float length, float bevel) =>
        Extrusion(Contours.RoundedRectangle(width, height, height * 0.38f, steps: 4), length, bevel).At(y: height / 2);

    /// <summary>
    /// Size and speed are upper bounds, and half of each is the lower one. A spark lives 0.2
    /// seconds at most, so at speed 2 it gets about 0.4 m away, and no more than about 18 are alive
    /// at once.
    /// </summary>
    private static ParticleSystem Sparks(Prop parent, Colour colour, float size, float speed)
    {
        var sparks = parent.Point("Sparks").SceneObject;
        // Switched off before the system is added, so no spark shows while the prop is being
        // built. Whoever uses the sparks has to activate this object.
        sparks.SetActive(false);
        sparks.Add(new ParticleRenderer(ParticleLook.Star));
        return sparks.Add(
            new ParticleSystem
            {
                RateOverTime = 90,
                Shape = EmitterShape.Sphere(0.02f),
                Space = ParticleSpace.World,
                StartColour = colour,
                StartSize = (size / 2, size),
                StartSpeed = (speed / 2, speed),
                StartLifetime = (0.08f, 0.2f),
            }
        );
    }
}
