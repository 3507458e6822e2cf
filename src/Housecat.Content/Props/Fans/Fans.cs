/*
 * Builds a desk fan whose switch, propeller and wind are all handed to one FanLogic. The foot,
 * post and cage are a fixed model, while the blades are a separate part so that they can turn. The
 * cage, blades and wind are all placed from the same hub.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Fans;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Electric fans.</summary>
public static class Fans
{
    /// <summary>A desk fan with a rocker on its foot.</summary>
    public static Prop DeskFan()
    {
        // Move the head by this alone. The motor's blob takes only its height from here, and keeps
        // its own z.
        var hub = new Vector3(0, 0.3f, -0.04f);
        var fan = Prop.Named("Fan")
            .Looks(
                new Model()
                    .Solid(Box(0.2f, 0.035f, 0.22f, 0.016f), Palette.Mint)
                    .Add(Box(0.09f, 0.03f, 0.11f).At(y: -0.03f).Turned(x: -60).At(0, 0.062f, -0.105f), Palette.Mint)
                    .Solid(Cylinder(0.018f, 0.26f).At(z: 0.04f), Palette.China)
                    .Add(Blob(0.1f, 0.1f, 0.14f).At(0, hub.Y, 0.04f), Palette.Mint)
                    .Solid(Torus(0.15f, 0.006f, sides: 24).Facing().At(hub), Palette.Steel)
                    .Add(
                        Tube(
                                [
                                    (0.02f, 0.045f, 0),
                                    (0.11f, 0.035f, 0),
                                    (0.15f, 0, 0),
                                    (0.1f, -0.04f, 0),
                                    (0.04f, -0.04f, 0),
                                ],
                                0.002f,
                                steps: 2,
                                sides: 4
                            )
                            .Around(10)
                            .Facing()
                            .At(hub),
                        Palette.Steel
                    )
                    .Add(Cylinder(0.028f, 0.008f, 0.003f).At(y: 0.042f).Facing().At(hub), Palette.Coral)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
        // Modelled around its own origin and only then placed at the hub, so it spins about its
        // middle.
        var blades = new Model()
            .Add(Blob(0.085f, 0.008f, 0.125f).Turned(z: 20).At(z: 0.072f).Around(3).Facing(), Palette.Teal.Glossy())
            .Floating();
        // Turned half round to blow towards negative z, the side where the cage stands before the
        // post. At speed 2 for 0.5 each fleck drifts about 1 unit, and some 12 are in the air at
        // once.
        var wind = fan.Plume(
            "Wind",
            ParticleLook.Glow,
            Palette.China.WithAlpha(0.5f),
            hub,
            rate: 25,
            speed: 2,
            size: 0.014f,
            life: 0.5f,
            width: 0.25f,
            Quaternion.Euler(0, 180, 0)
        );
        wind.Require<ParticleRenderer>().Streak = 0.08f;
        // The rocker's place and its tilt of -60 repeat those of the sloping block in the model
        // above, so the two must be changed together. The logic reads the switch through its
        // Tumbler.
        return fan.With(
            new FanLogic
            {
                _controller = fan.RockerSwitch(
                        "Fan switch",
                        ControlLooks.Rocker(Palette.Cream, length: 0.12f),
                        new(0, 0.062f, -0.105f),
                        Quaternion.Euler(-60, 0, 0)
                    )
                    .Tagged<FanTag>()
                    .Get<Tumbler>(),
                _propeller = fan.Part("Propeller", blades, hub).Transform,
                _windFX = wind,
                _propellerMaxSpeed = 1300,
            }
        );
    }
}
