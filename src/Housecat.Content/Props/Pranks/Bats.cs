/*
 * Builds a bat as a finished prop: a lathed model, a body, a slanted grip and a burst of stars
 * near the thick end. The particle system is made before the hit handler, because the handler is
 * given it as its effect. Nothing here plays the stars.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Pranks.Traps;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things to hit people with.</summary>
public static class Bats
{
    /// <summary>A swipe while holding it fells whoever the cat stands right in front of.</summary>
    public static Prop Bat()
    {
        // Each pair is a radius and a height, and the run begins and ends on the axis, which
        // closes both ends. The red rings' radius of 0.0365 beats the barrel's widest 0.036, so
        // they stay visible wherever they sit on it.
        var model = new Model()
            .Add(
                Lathe([
                    (0, 0),
                    (0.024f, 0),
                    (0.024f, 0.012f),
                    (0.013f, 0.025f),
                    (0.014f, 0.14f),
                    (0.033f, 0.3f),
                    (0.036f, 0.42f),
                    (0.026f, 0.445f),
                    (0, 0.45f),
                ]),
                Palette.Honey
            )
            .Add(Cylinder(0.016f, 0.11f).At(y: 0.025f), Palette.Navy)
            .Add(Cylinder(0.0365f, 0.014f).At(y: 0.345f).Row(2, y: 0.028f), Palette.Tomato);
        var bat = Prop.Named("Bat")
            .Looks(model)
            .Body(0.8f)
            .Grabbable(grip: Vector3.Up * 0.08f, lean: 50)
            .Tagged<BaseballBatLogic>();
        var tip = bat.Point("Stars", Vector3.Up * 0.4f).SceneObject;
        tip.Add(new ParticleRenderer(ParticleLook.Star));
        // It neither loops nor plays when enabled, so a new bat shows nothing until something
        // plays the burst of ten. World space leaves the stars where the blow landed while the bat
        // swings on.
        var stars = tip.Add(
            new ParticleSystem
            {
                IsLooping = false,
                PlaysOnEnable = false,
                Bursts = [new(10)],
                Shape = EmitterShape.Cone(80),
                Space = ParticleSpace.World,
                StartSpeed = (0.5f, 1.2f),
                StartSize = (0.03f, 0.06f),
                StartLifetime = 0.5f,
                StartColour = Palette.Lemon,
            }
        );
        return bat.With(
            new BatHitHandler
            {
                hitForce = 1200,
                hitLayer = LayerMask.Of(GameLayers.Character),
                hitFx = stars,
            }
        );
    }
}
