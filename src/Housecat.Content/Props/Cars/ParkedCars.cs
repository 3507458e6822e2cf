/*
 * Models a car as a single Model and makes it a fixed prop with a ledge on its roof. Small works
 * in metres, with y = 0 on the ground, the nose at -X and the flanks at Side to either hand. Solid
 * shapes are there to collide, while those given to Add are for show, often a few millimetres
 * proud of what they decorate so that the surfaces don't flicker. The local functions below the
 * return shape or turn the repeated parts, and CarWindow paints the texture for the windows.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A small car at the kerb, to climb on and to lie under.</summary>
public static class ParkedCars
{
    /// <summary>It is 3 m long, with its nose to the left. A cat gets on the bonnet from anything knee-high.</summary>
    public static Prop Small(Colour? paint = null)
    {
        // Side is half the width, Floor the height of the body's underside, and Nose the front end
        // of a 3 m body centred on x = 0.
        const float Side = 0.675f,
            Floor = 0.22f,
            Nose = -1.5f;
        // The lips, seams and boot line take darker shades of this colour, so another paint
        // changes them as well.
        var colour = paint ?? Palette.Teal;
        var coat = Patterns.Enamel(colour);
        // The tyre and the rim share this count so that their facets line up. The rim starts at
        // radius 0.172, just over the tyre's inner edge at 0.17.
        const int Round = 32;
        // A half circle round a centre 0.25 m up, so its top is at 0.58. The tyre, of radius 0.27
        // and centred at 0.27, touches the ground and leaves 4 cm under the arch.
        var arch = Contours.Arc(0.33f, 0, 180, 18, y: 0.25f);
        // Shapes stand on their base unless Centred, so the body spans y = 0.22 to 0.77. A Solid
        // without a finish collides unseen: the block under the floor reaches 0.25 m from the
        // middle, which leaves 0.425 m on each side to lie in. A Row is centred on its place, so
        // one of two bumpers 3.02 m apart lands at each end. The window blocks run right through
        // the cabin and stick out 1 cm beyond it, so that one block makes a pane on both sides.
        var look = new Model()
            .Solid(Box(3, 0.55f, Side * 2, 0.18f).Without(Vector3.Down).At(y: Floor), coat)
            // Its flanks are upright down to the sills, or the arches would stand out from them.
            .Add(Box(2.66f, 0.24f, Side * 2, 0.02f).At(y: Floor), coat)
            .Solid(Box(1.7f, 0.55f, 1.2f, 0.14f).Without(Vector3.Down).At(0.25f, 0.65f), Palette.Cream)
            .Add(Block(0.62f, 0.26f, 1.22f).Row(2, x: 0.7f).At(0.25f, 0.8f), CarWindow)
            .Add(Block(1.72f, 0.26f, 0.88f).At(0.25f, 0.8f), CarWindow)
            // Ribs that a cat can lie between, and a gutter round them.
            .Add(Block(1.3f, 0.008f, 0.035f).Row(5, z: 0.2f).At(0.25f, 1.198f), Palette.Cream.Darker(0.12f))
            // Arches over the wheels, with a lip.
            .Add(Extrusion(arch, Side * 2 + 0.01f).At(0.92f).Paired(), Palette.Ink.Lighter(0.08f))
            .Add(Lip().Row(2, x: 1.84f).Around(2), colour.Darker(0.16f))
            // Seams, sills and handles.
            .Add(Block(0.009f, 0.35f, Side * 2 + 0.004f).Row(3, x: 0.56f).At(0.02f, 0.32f), colour.Darker(0.22f))
            .Add(Block(1.16f, 0.045f, Side * 2 + 0.03f).At(y: 0.235f), Patterns.Chrome)
            .Add(Box(0.13f, 0.028f, Side * 2 + 0.05f, 0.01f).Row(2, x: 0.56f).At(0.16f, 0.59f), Patterns.Chrome)
            .Add(Block(2.6f, 0.02f, Side * 2 + 0.012f).At(y: 0.66f), Palette.Cream)
            // What rolls under it stays within reach.
            .Solid(Block(2.6f, Floor, 0.5f))
            // Wheels.
            .Solid(Block(0.48f, 0.48f, 0.2f).Centred().AtCorners(0.92f, 0.6f).At(y: 0.27f))
            .Add(
                OnWheels(
                    Lathe([(0.1f, -0.09f), (0.262f, -0.085f), (0.27f, 0.06f), (0.243f, 0.096f), (0.17f, 0.1f)], Round)
                ),
                Palette.Charcoal
            )
            // A dished rim, and a cap like a saucer.
            .Add(OnWheels(Lathe([(0.172f, 0.102f), (0.13f, 0.08f)], Round)), Palette.Cream)
            .Add(OnWheels(Lathe([(0.134f, 0.076f), (0.105f, 0.1f), (0.05f, 0.112f)], sides: 22)), Patterns.Chrome)
            .Add(OnWheels(Lathe([(0.055f, 0.108f), (0.035f, 0.124f), (0, 0.128f)], sides: 14)), Palette.Tomato.Glossy())
            // What a cat under it sees.
            .Add(Block(2.5f, 0.03f, 1.02f).At(y: Floor - 0.022f), Palette.Charcoal)
            .Add(
                Rod(new(0.92f, 0.27f, -0.55f), new(0.92f, 0.27f, 0.55f), 0.032f, sides: 7).Paired(),
                Palette.Steel.Darker(0.25f)
            )
            .Add(Block(0.13f, 0.13f, 0.13f).At(0.92f, 0.19f), Palette.Steel.Darker(0.3f))
            .Add(
                Tube(
                    [(-0.7f, 0.16f, 0.2f), (0.2f, 0.16f, 0.2f), (0.9f, 0.13f, 0.36f), (1.47f, 0.16f, 0.36f)],
                    0.022f,
                    steps: 2,
                    sides: 5
                ),
                Palette.Terracotta.Darker(0.3f)
            )
            .Add(Rod(new(0.05f, 0.15f, 0.2f), new(0.45f, 0.15f, 0.2f), 0.06f, sides: 8), Palette.Steel.Darker(0.15f))
            // Both ends.
            .Add(
                Rod(new(0, 0, -0.63f), new(0, 0, 0.63f), 0.054f, sides: 8).Row(2, x: 3.02f).At(y: 0.33f),
                Patterns.Chrome
            )
            .Add(Box(0.14f, 0.17f, 0.05f, 0.02f).Row(2, x: 3.03f).Row(2, z: 0.8f).At(y: 0.25f), Patterns.Chrome)
            .Add(Box(0.05f, 0.15f, 0.62f, 0.02f).At(Nose, 0.47f), Patterns.Chrome)
            .Add(Block(0.02f, 0.012f, 0.56f).Row(4, y: 0.03f).At(Nose - 0.02f, 0.535f), Palette.Charcoal)
            .Add(Lamp(0.115f).Row(2, z: 0.86f).At(Nose + 0.035f, 0.55f), Patterns.Chrome)
            .Add(Glass(0.098f).Row(2, z: 0.86f).At(Nose + 0.005f, 0.55f), Palette.Lemon.Lighter(0.2f))
            .Add(Lamp(0.075f).Turned(y: 180).Row(2, z: 0.96f).At(1.445f, 0.55f), Patterns.Chrome)
            .Add(Glass(0.062f).Turned(y: 180).Row(2, z: 0.96f).At(1.49f, 0.55f), Palette.Tomato)
            // Ridges in the glass, and the bulb behind it.
            .Add(OnTail(Lathe([(0.053f, 0.0165f), (0.047f, 0.0215f)], sides: 14)), Palette.Tomato.Darker(0.25f))
            .Add(OnTail(Disc(0.02f, sides: 12).At(y: 0.0325f)), Palette.Coral.Lighter(0.35f))
            // A boot with a handle and a badge.
            .Add(Block(0.01f, 0.007f, 0.98f).At(1.497f, 0.415f), colour.Darker(0.3f))
            .Add(Box(0.035f, 0.024f, 0.2f, 0.01f).At(1.508f, 0.595f), Patterns.Chrome)
            .Add(
                Extrusion(Contours.Heart(0.085f, points: 12), 0.014f).Turned(y: 90).At(1.502f, 0.505f),
                Patterns.Chrome
            )
            .Add(
                Lathe([(0.03f, 0), (0.032f, 0.1f), (0.026f, 0.102f), (0.024f, 0.03f)], sides: 10)
                    .Turned(z: -90)
                    .At(1.47f, 0.16f, 0.36f),
                Palette.Steel
            )
            .Add(Disc(0.025f, sides: 12).Turned(z: -90).At(1.505f, 0.16f, 0.36f), Palette.Ink)
            .Add(
                Card(0.4f, 0.1f).Turned(y: 90).At(Nose - 0.072f, 0.33f).Around(2),
                Pictures.Sign("MOUSE 1", Palette.Ink, Palette.Lemon, aspect: 4)
            );
        // The ledge follows from the cabin: its base at 0.65 plus its height of 0.55 gives 1.2,
        // and it is centred on x = 0.25. Change them together.
        return Prop.Named("Parked car").Looks(look).Fixed(SurfaceMaterial.Metal).WithLedge(1.2f, x: 0.25f);

        static Shape Lip() =>
            Sheet(
                18,
                1,
                (u, v) =>
                {
                    // As u goes from 0 to 1 the angle falls from 180 degrees to 0, so the strip
                    // runs from -X over the top to +X.
                    var (sin, cos) = MathF.SinCos((1 - u) * MathF.PI);
                    // The lip spans radius 0.324 to 0.35, which covers the arch's edge at 0.33.
                    var radius = 0.324f + v * 0.026f;
                    // The inner edge stands 14 mm off the flank and the outer edge 2 mm, so the
                    // lip slopes back to the body yet clears the arch, which stands out 5 mm.
                    return new(cos * radius, 0.25f + sin * radius, v * 0.012f - Side - 0.014f);
                }
            );

        // Once turned, a profile's y is the distance outwards from z = 0.6. The tyre's 0.1 thus
        // ends at 0.7, which is 2.5 cm beyond the flank.
        static Shape OnWheels(Shape cap) => cap.Facing().AtCorners(0.92f, -0.6f).At(y: 0.27f);

        // Turning by -90 about Z points the part's y backwards, along +X, so its y counts from
        // 1.49, where the tail glass starts.
        static Shape OnTail(Shape part) => part.Turned(z: -90).Row(2, z: 0.96f).At(1.49f, 0.55f);

        // Turning by 90 about Z points the lamp forwards, along -X; the tail lamps add a half turn
        // about Y.
        static Shape Lamp(float radius) =>
            Lathe([(radius, 0), (radius, 0.045f), (radius - 0.015f, 0.06f), (0, 0.06f)], sides: 14).Turned(z: 90);

        // The dome is flattened before it is turned, while its depth still lies along y. A radius
        // of 0.062 gives a depth of 0.031.
        static Shape Glass(float radius) => Dome(radius, sides: 12).Scaled(1, 0.5f, 1).Turned(z: 90);
    }

    /// <summary>The sky and the roofs opposite, mirrored over a dim inside.</summary>
    private static Texture CarWindow =>
        Sketch.Paint(
            nameof(CarWindow),
            512,
            216,
            page =>
            {
                // The page is 100 units across, so 512 by 216 makes it about 42 high. The roofs
                // close at 43 and the seats reach 49, so their lower edges fall outside.
                var dim = Palette.Navy.Darker(0.25f);
                page.Fill(Palette.SkyBlue.Darker(0.12f), Palette.Navy.Lighter(0.1f))
                    .Path(
                        "M0 43 V26 L9 20 L18 26 H27 V22 H31 V26 L42 18 L54 27 H66 L77 20 L88 27 H100 V43 Z",
                        dim.WithAlpha(0.6f)
                    );
                // Two seats, hardly to be seen.
                foreach (var x in (ReadOnlySpan<float>)[24, 70])
                    page.Box(x + 3, 21, 11, 7, dim.WithAlpha(0.5f), round: 3)
                        .Box(x, 29, 17, 20, dim.WithAlpha(0.5f), round: 4);
                // The glare comes after the seats so that it lies over them, and the borders come
                // last to cover the ends of both.
                page.Path("M12 43 L40 0 H62 L34 43 Z M40 43 L68 0 H74 L46 43 Z", Palette.Frost.WithAlpha(0.28f))
                    .Border(0, 2.6f, Palette.Charcoal, round: 4)
                    .Border(2.4f, 0.6f, Palette.Frost.WithAlpha(0.7f), round: 3);
            }
        );
}
