/*
 * Builds a grabbable egg that breaks into four above a set speed, and adds a burst of yolk to its
 * breaking effect. Breaks must come before the yolk, because the yolk hangs from the particle
 * object found in the finished Breakable.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Surfaces;
using Housecat.Game.Core;
using Housecat.Game.Mechanisms.Breaking;
using Housecat.Game.Mechanisms.Eggs;

namespace Housecat.Content.Props.Mechanisms;

/// <summary>Eggs that splash what they break on.</summary>
public static class Eggs
{
    /// <summary>Its foot is a little flat, so that it stays where it is stood.</summary>
    public static Prop Egg(Colour? shell = null)
    {
        // The profile pairs are radius and height: flat out to 0.017, widest at 0.03 when 0.032
        // up, and closed at 0.08.
        var egg = Prop.Named("Egg")
            .Looks(
                Shapes.Lathe([
                    (0, 0),
                    (0.017f, 0),
                    (0.027f, 0.014f),
                    (0.03f, 0.032f),
                    (0.026f, 0.054f),
                    (0.016f, 0.071f),
                    (0.007f, 0.078f),
                    (0, 0.08f),
                ]),
                shell ?? Palette.Cream
            )
            .Body(mass: 0.5f, InteractionObject.Egg, SurfaceMaterial.Stone)
            .Grabbable()
            .Breaks(into: 4, atSpeed: 2.2f, inside: Palette.Mustard)
            .With(
                new ButcherEgg
                {
                    detectCollidersRadius = 0.15f,
                    detectCollidersMask = LayerMask.Of(GameLayers.Character, GameLayers.CharacterSurface),
                }
            );
        // The ! relies on Breaks having filled in the particles. The yolk's system is not kept, so
        // being a child is its one tie to the break effect.
        Prop dust = egg.Get<Breakable>()._breakParticles!.SceneObject;
        dust.Burst(
            "Yolk",
            ParticleLook.Drop,
            new Gradient(Palette.Lemon, Palette.Orange),
            count: 18,
            speed: 1.6f,
            size: 0.03f,
            gravity: 0.7f
        );
        return egg;
    }
}
