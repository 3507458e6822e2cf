/*
 * Builds two saws, each in a single chain from painted model to behaviour. The hand saw is one
 * rigid model, set up as a key and a mouthful and marked with SawTag. The circular saw has its
 * blade as a separate part, which CircularSawLogic receives as a transform, so that it can move
 * apart from the body.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Saws;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Saws, which work away from the cat, along +Z.</summary>
public static class Saws
{
    /// <summary>Its origin is in its handle.</summary>
    public static Prop HandSaw() =>
        Prop.Named("Hand saw")
            .Looks(
                new Model()
                    .Add(Torus(0.045f, 0.015f).Turned(z: 90), Palette.Tomato)
                    .Add(
                        Extrusion([(0.04f, -0.05f), (0.42f, -0.03f), (0.42f, 0.015f), (0.04f, 0.05f)], 0.005f)
                            .Turned(y: -90),
                        Palette.Silver
                    )
                    .Add(
                        Block(0.004f, 0.016f, 0.016f)
                            .Centred()
                            .Turned(x: 45)
                            .Row(16, y: 0.0012f, z: 0.023f)
                            .At(0, -0.04f, 0.235f),
                        Palette.Steel
                    )
                    .Glossy()
                    .Floating()
            )
            .AsKey()
            .Mouthful(bite: new(0, 0.03f, 0))
            .Tagged<SawTag>();

    /// <summary>
    /// Runs while a paw holds it. A carried thing touches nothing, so it cuts what the claws drag it into.
    /// </summary>
    public static Prop CircularSaw()
    {
        // The last solid has no colour. It fills nearly the same space as the blade, from 0.015 to
        // 0.185 in height and -0.06 to 0.12 along Z, because the blade itself is a floating part.
        // Move the two together.
        var saw = Prop.Named("Circular saw")
            .Looks(
                new Model()
                    .Solid(Box(0.15f, 0.012f, 0.24f, 0.004f), Palette.Steel)
                    .Solid(Cylinder(0.05f, 0.1f, 0.015f).Turned(z: -90).At(-0.03f, 0.07f), Palette.Leaf)
                    .Add(
                        Extrusion(Contours.Arc(0.1f, 0, 130, steps: 8), 0.03f, 0.004f).Turned(y: 90).At(-0.05f, 0.1f),
                        Palette.SafetyYellow
                    )
                    .Add(
                        Tube(
                            [
                                (0.02f, 0.08f, -0.09f),
                                (0.02f, 0.17f, -0.07f),
                                (0.02f, 0.17f, 0.02f),
                                (0.02f, 0.1f, 0.04f),
                            ],
                            0.013f
                        ),
                        Palette.Charcoal
                    )
                    .Solid(Block(0.02f, 0.17f, 0.18f).At(-0.05f, 0.015f, 0.03f))
                    .Glossy()
            )
            .Body(1.5f, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0.02f, 0.15f, -0.05f));
        // Sixteen teeth, each 0.014 deep. The quarter turn stands the disc upright along Z, the
        // way the saw works.
        var blade = new Model().Add(
            Extrusion(Contours.Star(0.09f, 0.076f, points: 16), 0.004f).Turned(y: 90),
            Palette.Silver.Glossy()
        );
        // The blade is modelled round its own origin and then placed at its hub, so turning the
        // part's transform spins it on the spot. Its place matches the yellow guard's centre in X
        // and height.
        return saw.With(
            new CircularSawLogic
            {
                _saw = saw.Part("Blade", blade.Floating(), new(-0.05f, 0.1f, 0.03f)).Transform,
                _surfaceMarker = saw.Marker,
                _targetSpeed = 20,
            }
        );
    }
}
