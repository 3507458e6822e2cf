/*
 * Builds two hand-held lighters that make their flames in different ways. The flip lighter has a
 * modelled flame, and an animator with two looks, shut and lit, swings the cap and scales that
 * flame, while SimpleLighter holds the animator and the point that fire is measured from. The gas
 * lighter has no animator: its flame is a plume of particles handed to Lighter. In both, body and
 * grip come before the logic, which is added last with references to the finished parts.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Props.Fires;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Outlines;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>They burn rubbish and cobwebs, and melt ice.</summary>
public static class Lighters
{
    /// <summary>Each squeeze opens or shuts it. It lights the heap and melts ice.</summary>
    public static Prop FlipLighter()
    {
        // The height of the brass case, from which cap, hinge, chimney and flame are placed.
        const float Top = 0.06f;
        // The solid is 0.092 high, the case's 0.06 and the cap's 0.032 together, so it covers the
        // shut lighter and doesn't change when the cap swings.
        var lighter = Prop.Named("Flip lighter")
            .Looks(
                new Model()
                    .Add(Box(0.056f, Top, 0.026f, 0.006f), Palette.Brass)
                    .Add(Extrusion(Contours.Star(0.016f, 0.008f), 0.004f).At(0, 0.03f, -0.013f), Palette.Tomato)
                    .Add(Box(0.024f, 0.02f, 0.016f, 0.004f).At(-0.006f, Top), Palette.Steel)
                    .Add(Rod(new(0.027f, Top, -0.01f), new(0.027f, Top, 0.01f), 0.0065f, sides: 8), Palette.Steel)
                    .Solid(Block(0.056f, 0.092f, 0.03f))
                    .Glossy()
            );
        // The shape is moved 0.028 left and the part 0.028 right, so the cap still sits squarely
        // on the case but its pivot is at the edge, by the hinge rod at 0.027. Without that it
        // would spin about its middle.
        var cap = lighter.Part(
            "Cap",
            new Model()
                .Add(Box(0.056f, 0.032f, 0.026f, 0.006f).At(x: -0.028f), Palette.Brass.Darker(0.1f).Glossy())
                .Floating(),
            new(0.028f, Top, 0)
        );
        // The chimney ends at 0.08 and the flame starts at 0.078, so its foot is hidden inside.
        var flame = lighter.Part("Flame", new Model().Add(Flames.Tongue(0.014f, 0.06f)), new(-0.006f, Top + 0.018f, 0));
        // The tongue's colours hold height and pace, not a tint, so it needs this material to look
        // like fire.
        flame.Renderer.SharedMaterial = FireMaterials.Flames(0.06f);
        // The flame shrinks to a thousandth, 0.06 mm, and is lost in the chimney. The cap isn't
        // posed, so it rests shut.
        var shut = ClipBuilder.Still("Shut", Pose.Rest.Scale("Flame", 0.001f));
        // Three whole sways fit the 0.7 seconds, or the flame would jump where the loop starts
        // again.
        var lit = new ClipBuilder("Lit")
            .Over(Pose.Rest.Turn("Cap", z: -130))
            .Sway(Pose.Rest.Turn("Flame", z: 6).Scale("Flame", 0.9f, 1.15f, 0.9f), cycles: 3)
            .Loop(0.7f);
        lighter
            .Body(mass: 0.5f, InteractionObject.FlipLighter, SurfaceMaterial.Metal)
            .Grabbable()
            .Tagged<FlipLighterTag>();
        // The flame is left out, so that no outline is drawn round it.
        lighter.Get<OutlineRenderer>().RenderersToOutline = [lighter.Renderer, cap.Renderer];
        return lighter.With(
            new SimpleLighter
            {
                Animator = lighter.Animated(layer =>
                {
                    var (closed, open) = (layer.State(shut), layer.State(lit));
                    // Both ways read one flag in opposite senses, so the lighter stays as it is
                    // until the flag changes.
                    closed.To(open, 0.12f).When("Opened");
                    open.To(closed, 0.08f).When("Opened", false);
                }),
                fireCheckAgent = lighter.Get<DistanceCheckAgent>(),
                firePointCalculations = true,
                _firePoint = lighter.Point("Fire point", flame.Transform.LocalPosition),
                _fireDistance = 0.15f,
            }
        );
    }

    /// <summary>A long kitchen lighter that burns webs while it is squeezed.</summary>
    public static Prop GasLighter()
    {
        var tip = new Vector3(0, 0.025f, 0.16f);
        // Window and gas are rings slightly wider than the 0.021 handle, 0.0215 and 0.0217, so
        // each shows over the one beneath. The pipe starts at 0.05, inside the handle's end at
        // 0.064, which leaves no gap.
        var lighter = Prop.Named("Gas lighter")
            .Looks(
                new Model()
                    .Solid(
                        Cylinder(0.021f, 0.13f, round: 0.012f, sides: 20).Turned(x: 90).At(0, 0.022f, -0.066f),
                        Palette.Tomato
                    )
                    .Add(
                        Cylinder(0.0145f, 0.018f, round: 0.004f, sides: 16).Turned(x: 90).At(0, tip.Y, 0.058f),
                        Palette.Charcoal
                    )
                    .Solid(Rod(new(0, tip.Y, 0.05f), tip, 0.006f), Palette.Silver)
                    .Add(
                        Cylinder(0.0085f, 0.016f, round: 0.002f, sides: 14).Turned(x: 90).At(0, tip.Y, tip.Z - 0.016f),
                        Palette.Steel
                    )
                    // A window shows how much gas is left, and the thumb finds a ribbed slide.
                    .Add(Cylinder(0.0215f, 0.03f, sides: 20).Turned(x: 90).At(0, 0.022f, -0.05f), Palette.Cream)
                    .Add(Cylinder(0.0217f, 0.012f, sides: 20).Turned(x: 90).At(0, 0.022f, -0.041f), Palette.SkyBlue)
                    .Add(Box(0.016f, 0.009f, 0.034f, 0.004f).At(0, 0.04f, 0.024f), Palette.Charcoal)
                    .Add(Box(0.016f, 0.003f, 0.003f, 0.001f).Row(4, z: 0.006f).At(0, 0.048f, 0.024f), Palette.Slate)
                    .Glossy()
            )
            .Body(mass: 0.5f, InteractionObject.FlipLighter, SurfaceMaterial.Metal)
            .Grabbable();
        // White, so that the gradient set below shows in its own colours. At 0.5 a second for 0.22
        // seconds, the flame is about 0.11 long.
        var flame = lighter.Plume(
            "Flame",
            ParticleLook.Glow,
            Colour.White,
            tip,
            rate: 90,
            speed: 0.5f,
            size: 0.04f,
            life: 0.22f,
            rotation: Quaternion.Euler(-25, 0, 0)
        );
        flame.ColourOverLife = new Gradient((0, Palette.SkyBlue), (0.15f, Palette.Lemon), (1, Palette.Orange));
        flame.Require<ParticleRenderer>().Streak = 0.08f;
        return lighter.With(new Lighter { dynamicFxes = [flame.Throttled()], burnCenter = flame.Transform });
    }
}
