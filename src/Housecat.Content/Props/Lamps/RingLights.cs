/*
 * Builds a ring light and wires it to RingLightLogic, which gets the switch's button, the beam
 * part and the bulb's material. The ring, bulb and beam share one radius and height, so they stay
 * lined up. The switch and beam are created inside the initialiser, before the logic is added.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Lamps;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Lamps for taking pictures by.</summary>
public static class RingLights
{
    /// <summary>A ring on a stand that shines along -Z, with a switch on its foot.</summary>
    public static Prop Standing(float height = 0.75f)
    {
        const float Radius = 0.17f;
        var stand = Prop.Named("Ring light")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.15f, 0.035f, 0.012f), Palette.Charcoal)
                    .Solid(Cylinder(0.012f, height - Radius), Palette.Steel)
                    .Add(Torus(Radius, 0.032f).Facing().At(0, height, 0.012f), Palette.Charcoal)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .Tagged<RingLightTag>();
        // A clone of its own, so a change made through the logic doesn't reach other things that
        // use the matte material.
        var bulb = Materials.Matte.Clone();
        stand.Part(
            "Bulb",
            new Model().Add(Torus(Radius, 0.026f).Facing(), new Finish(bulb, Palette.Silver)).Floating(),
            new(0, height, -0.006f)
        );
        // The cone has points only at 0 and 0.7 out, so the -0.3 test gives the near rim 0.35 and
        // the far rim 0, and the beam fades between them.
        var beam = new Model()
            .Add(
                Lathe([(Radius, 0), (Radius * 2.2f, 0.7f)]).TwoSided().Facing(),
                Materials.Get(nameof(RingLights), Haze),
                at => Palette.Butter.WithAlpha(at.Z < -0.3f ? 0 : 0.35f)
            )
            .Floating();
        return stand.With(
            new RingLightLogic
            {
                _controller = stand
                    .PushButton("Switch", ControlLooks.Button(Palette.Tomato, 0.035f), new(0, 0.035f, -0.08f))
                    .Get<ButtonLinear>(),
                _lightFX = stand.Part("Beam", beam, Vector3.Up * height),
                _lightBulbMat = bulb,
            }
        );
    }

    private static Material Haze() => Materials.Glowing.Clone().WithBlending(BlendMode.Alpha);
}
