/*
 * Builds a countertop deep fryer as one Prop: casing, wire basket, oil and button. The oil, the
 * ledge, the bubbles and the basket's two stops all take their heights from the constants at the
 * top of Fryer. The parts are made first, because the FryerLogic added at the end takes references
 * to the heat area, the button, the basket, its stops and the bubbles.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Cookers;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Deep fryers.</summary>
public static class Fryers
{
    /// <summary>
    /// Drop food in the basket and press the button: it comes up by itself when it is done. The basket is its ledge.
    /// </summary>
    public static Prop Fryer()
    {
        // Metres. The oil is drawn at Up - 0.015 = 0.13, so the raised basket, at 0.145, hangs
        // clear of it and the lowered one, at 0.045, lies 0.085 under. Keep Down below that
        // surface and above the 0.03 thick base.
        const float Side = 0.42f,
            Rim = 0.17f,
            Up = 0.145f,
            Down = 0.045f,
            Basket = 0.33f;
        var fryer = Prop.Named("Fryer")
            .Looks(
                new Model()
                    .Solid(Box(Side, 0.03f, Side), Palette.Charcoal)
                    .Solid(Box(Side, Rim - 0.01f, 0.03f).At(0, 0.01f, Side / 2 - 0.015f).Around(4), Palette.Steel)
                    .Solid(Box(Side, 0.36f, 0.05f).At(z: Side / 2 + 0.025f), Palette.OxBlood)
                    .Add(Patch(Side - 0.04f, Side - 0.04f).At(y: Up - 0.015f), Palette.Mustard)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(Up + 0.012f);
        // Nine bars have eight gaps, hence Basket / 8. The bars are only for the eye: the blocks
        // given without a colour are what food rests on and leans against, so nothing drops
        // through the mesh. It is kinematic so that neither gravity nor its load can move it off a
        // stop.
        var basket = fryer
            .Part(
                "Basket",
                new Model()
                    .Add(Block(0.005f, 0.012f, Basket).Row(9, x: Basket / 8), Palette.Silver)
                    .Add(Block(Basket, 0.012f, 0.005f).Row(9, z: Basket / 8), Palette.Silver)
                    .Add(Block(0.005f, 0.06f, 0.005f).Row(9, x: Basket / 8).At(z: Basket / 2).Around(4), Palette.Silver)
                    .Add(Block(Basket + 0.008f, 0.008f, 0.008f).At(0, 0.06f, Basket / 2).Around(4), Palette.Silver)
                    .Solid(Block(Basket, 0.012f, Basket))
                    .Solid(Block(Basket, 0.065f, 0.012f).At(z: Basket / 2).Around(4))
                    .Glossy()
                    .Floating(),
                Vector3.Up * Up
            )
            .With(new Rigidbody { IsKinematic = true });

        fryer.TakesIn("Mouth", Vector3.Up * Rim, radius: 0.25f, height: 0.08f, spread: 0.08f);
        // This is 0.003 above the oil, so the bubbles are not hidden beneath its surface.
        var bubbles = fryer.Point("Bubbles", Vector3.Up * (Up - 0.012f), Links.OnFront).SceneObject;
        bubbles.Add(new ParticleRenderer(ParticleLook.Bubble));
        var oil = fryer.AddHotArea(Vector3.Up * 0.02f, Side - 0.04f, 0.28f);
        // The button's z, Side / 2, is the front face of the back panel. The particles don't play
        // on enable, so a fryer at rest shows none.
        return fryer.With(
            new FryerLogic
            {
                hotArea = oil,
                stoveButton = fryer
                    .PushButton(
                        "Fryer button",
                        ControlLooks.Button(Palette.SafetyYellow, 0.032f),
                        new(0.13f, 0.3f, Side / 2),
                        Links.OnFront
                    )
                    .Get<ButtonLinear>(),
                friesLift = basket.Transform,
                friesLiftUpPoint = fryer.Point("Up", Vector3.Up * Up),
                friesLiftDownPoint = fryer.Point("Down", Vector3.Up * Down),
                boilFx = bubbles.Add(
                    new ParticleSystem
                    {
                        PlaysOnEnable = false,
                        RateOverTime = 90,
                        Shape = EmitterShape.Box(new(Basket, Basket, 0)),
                        StartColour = Palette.Butter,
                        StartSize = (0.012f, 0.035f),
                        StartSpeed = (0.02f, 0.12f),
                        StartLifetime = (0.2f, 0.45f),
                    }
                ),
            }
        );
    }
}
