/*
 * Builds the things found on a street, a new prop for each call, out of simple shapes with
 * colours, painted textures or signs. Shapes given as Solid without a finish are felt but not
 * seen, and stand in for detail that would be awkward to bump into. Things to be knocked about get
 * a body with a mass; the others are fixed. What lies on the road is drawn as thin layers a few
 * millimetres apart: asphalt at 4, its line at 7, the crossing at 9, the kerb above 10. That order
 * decides what shows, and layers at one height would flicker.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What stands on a pavement, or is dug into the road.</summary>
public static class StreetFurniture
{
    /// <summary>
    /// The foot of the cone darkens as if dirty: no darker at a height of 0.06, by a quarter at
    /// 0.04, by half at 0.02. The bands aren't cut into the cone but are rings 1 to 3 mm outside
    /// it, with the same 16 sides so that their flats line up. If the cone's profile changes, their
    /// radii have to follow.
    /// </summary>
    public static Prop TrafficCone() =>
        Prop.Named("Traffic cone")
            .Looks(
                new Model()
                    .Add(Block(0.24f, 0.025f, 0.24f), Palette.Charcoal)
                    .Add(
                        Lathe(
                            [(0.105f, 0.024f), (0.105f, 0.034f), (0.088f, 0.042f), (0.018f, 0.38f), (0, 0.376f)],
                            sides: 16
                        ),
                        at => Palette.Orange.Darker(Scalar.InverseLerp(0.06f, 0.02f, at.Y) * 0.5f)
                    )
                    // Reflecting bands.
                    .Add(Lathe([(0.0705f, 0.13f), (0.0555f, 0.205f)], sides: 16), Palette.China)
                    .Add(Lathe([(0.0475f, 0.25f), (0.037f, 0.3f)], sides: 16), Palette.China)
            )
            .Body(0.8f)
            .Grabbable()
            .Tagged<TrafficConeTag>();

    public static Prop PillarBox()
    {
        // The barrel's radius between its base and its cap. The door's two plates curve at 0.226
        // and 0.229, so they stand 6 and 9 mm off it, and have to be changed with it.
        const float Radius = 0.22f;
        // What is felt is a plain box 0.4 square and 1.2 high, so the rim of the cap sticks out
        // beyond it. The flap's dark slot stands 3 mm in front of the piece it seems to be cut
        // into.
        return Prop.Named("Pillar box")
            .Looks(
                new Model()
                    .Add(Lathe([(0.255f, 0), (0.255f, 0.1f), (0.235f, 0.13f), (0.235f, 0.17f)], sides: 24), Palette.Ink)
                    .Add(
                        Lathe(
                            [
                                (0.232f, 0.16f),
                                (0.232f, 0.19f),
                                (Radius, 0.21f),
                                (Radius, 1.02f),
                                (0.235f, 1.04f),
                                (0.27f, 1.07f),
                                (0.27f, 1.12f),
                                (0.24f, 1.14f),
                                (0.15f, 1.22f),
                                (0, 1.25f),
                            ],
                            sides: 24
                        ),
                        Palette.Tomato
                    )
                    .Solid(Block(0.4f, 1.2f, 0.4f))
                    // Its door, with a lock that the postman has lost the key to.
                    .Add(Curved(0.3f, 0.56f, wall: 0.226f).At(y: 0.52f), Palette.Tomato.Darker(0.1f))
                    .Add(Curved(0.27f, 0.53f, wall: 0.229f).At(y: 0.52f), Palette.Tomato.Lighter(0.05f))
                    .Add(Cylinder(0.014f, 0.01f, sides: 12).Facing().At(0.1f, 0.46f, -0.206f), Palette.Brass)
                    .Add(Box(0.25f, 0.075f, 0.04f, 0.012f).At(0, 0.885f, -0.205f), Palette.Tomato.Darker(0.14f))
                    .Add(Block(0.2f, 0.028f, 0.01f).At(0, 0.908f, -0.223f), Palette.Ink)
                    .Add(Box(0.15f, 0.12f, 0.02f, 0.004f).At(0, 0.6f, -0.226f), Palette.Brass)
                    .Add(
                        Card(0.135f, 0.105f).At(0, 0.66f, -0.238f),
                        Pictures.Sign("NEXT POST\nperhaps", Palette.Charcoal, Palette.China, aspect: 1.28f)
                    )
                    .Add(
                        Extrusion(Contours.Star(0.045f, 0.021f), 0.012f, bevel: 0.004f).At(0, 0.38f, -0.23f),
                        Palette.Brass
                    )
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);

        // A plate on the round wall.
        static Shape Curved(float width, float height, float wall) =>
            Sheet(
                8,
                1,
                (u, v) =>
                {
                    // The width is measured along the curve, so dividing by the radius gives the
                    // angle. The door's 0.3 on a radius of 0.226 runs 0.66 radians, or 38 degrees,
                    // to each side, and its edges come out at x 0.139.
                    var (sin, cos) = MathF.SinCos((u - 0.5f) * width / wall);
                    // The cosine is negated so that the middle of the plate faces -Z, the front of
                    // the box.
                    return new(sin * wall, (v - 0.5f) * height, -cos * wall);
                }
            );
    }

    public static Prop Bench(Colour? paint = null)
    {
        // Seat is the height of the top of the seat. Boards, legs and the ledge for a cat are all
        // measured from it, so the bench can be raised by this number, apart from the slats of the
        // back, which have a height of their own.
        const float Length = 1.5f,
            Seat = 0.43f;
        var boards = Patterns.Wood(paint ?? Palette.Honey);
        // The seat's slats are 0.13 deep and 0.15 apart, so there are gaps of 2 cm between them,
        // and the back has wider ones. Two unseen boxes close these to paws and to things that are
        // dropped.
        return Prop.Named("Bench")
            .Looks(
                new Model()
                    .Add(Box(Length, 0.035f, 0.13f).Row(3, z: 0.15f).At(y: Seat - 0.035f), boards)
                    .Add(Box(Length, 0.13f, 0.035f).Row(2, y: 0.17f).At(0, 0.63f, 0.24f), boards)
                    .Solid(Block(Length, 0.06f, 0.45f).At(y: Seat - 0.06f))
                    .Solid(Block(Length, 0.42f, 0.05f).At(0, Seat, 0.25f))
                    .Solid(Block(0.05f, Seat - 0.035f, 0.05f).AtCorners(0.62f, 0.18f), Palette.Charcoal)
                    .Add(Block(0.05f, 0.46f, 0.04f).At(0.62f, Seat - 0.06f, 0.275f).Paired(), Palette.Charcoal)
                    .Add(Block(0.05f, 0.04f, 0.48f).At(0.62f, Seat - 0.075f, 0.03f).Paired(), Palette.Charcoal)
            )
            .Fixed()
            .WithLedge(Seat);
    }

    /// <summary>A fence of boards that shuts a road, also to whatever is thrown over it.</summary>
    public static Prop Hoarding(float length = 7)
    {
        // The height in metres of an unseen wall. The fence that shows ends at about 1.5.
        const float OverAnyThrow = 16;
        // Stripes are about half a metre wide, in a whole number: 14 for a length of 7, and still
        // 14, slightly wider, for 7.3. Under 0.5 there are none, and the loop below doesn't run.
        var (look, stripes) = (new Model().Solid(Block(length, OverAnyThrow, 0.12f)), (int)(length / 0.5f));
        // Five posts have four gaps between them, hence the division by 4. The row is centred, so
        // the outer two end up at the ends of the fence.
        look.Add(Block(length, 0.85f, 0.04f), Patterns.Boards(Palette.Cobalt.Lighter(0.25f)))
            .Add(Block(0.1f, 1.4f, 0.14f).Row(5, x: (length - 0.08f) / 4), Palette.Steel)
            .Add(Dome(0.08f, sides: 7).Row(5, x: (length - 0.1f) / 4).At(y: 1.4f), Palette.SafetyYellow)
            .Add(
                Card(1.2f, 0.4f).At(0.85f, 0.5f, -0.03f),
                Pictures.Sign("ROAD CLOSED", Palette.China, Palette.Tomato, 3)
            );
        // Places the middle of each stripe along a length centred on 0: for 14 stripes over 7 m,
        // from -3.25 to 3.25 in steps of 0.5. They start with red and alternate.
        for (var i = 0; i < stripes; i++)
            look.Add(
                Block(length / stripes, 0.24f, 0.05f).At(length * ((i + 0.5f) / stripes - 0.5f), 1.02f),
                i % 2 == 0 ? Palette.Tomato : Palette.China
            );
        return Prop.Named("Hoarding").Looks(look).Fixed();
    }

    /// <summary>
    /// One half is put together upright, then copied by half a turn. The sign is set 2.5 mm in
    /// front of its board before both are tilted by the same 14 degrees, so it stays flat against
    /// it. Moving the foot out by 0.16 comes after the tilt and brings the tops to within about 1
    /// cm of each other. The sign's aspect of 0.75 is that of its card, 0.36 by 0.48, so the
    /// letters aren't stretched.
    /// </summary>
    public static Prop SandwichBoard(string text = "FRESH\nFISH") =>
        Prop.Named("Sandwich board")
            .Looks(
                new Model()
                    .Add(Block(0.42f, 0.62f, 0.025f).Turned(x: 14).At(z: -0.16f).Around(2), Patterns.Wood(Palette.Oak))
                    .Add(
                        Card(0.36f, 0.48f).At(0, 0.34f, -0.015f).Turned(x: 14).At(z: -0.16f).Around(2),
                        Pictures.Sign(text, Palette.China, Palette.Charcoal, 0.75f)
                    )
            )
            .Body(mass: 2);

    public static Prop WheelieBin(Colour? plastic = null)
    {
        // Its sides lean outwards by so many degrees.
        const float Tall = 0.78f;
        // It follows from the warp below, which leaves the rim at 0.53 and narrows the foot to 0.8
        // of that. Each side moves out by 0.053 over a height of 0.78, which is 3.9 degrees. The
        // ribs and the fish are turned by it to lie along the sides, so a change to the warp, the
        // width or the height needs a new value.
        const float Lean = 3.9f;
        // Only the body takes the caller's colour; the lid is mustard on any bin.
        var (body, lid) = (plastic ?? Palette.Forest, Palette.Mustard);
        var shell = new Finish(Materials.Textured(BinShell), body.Lighter(0.08f));
        // One upright box stands for the whole bin when things touch it, lean and wheels ignored.
        // The lid is two domes, the smaller 2.2 cm above the larger, which makes a step. The
        // wheels' steel hubs are 1 cm thicker than the tyres and set further out, so that they
        // show.
        return Prop.Named("Wheelie bin")
            .Looks(
                new Model()
                    .Add(
                        Box(0.53f, Tall, 0.53f, round: 0.025f)
                            .Warped(fromMiddle =>
                                fromMiddle * (Vector3.One + new Vector3(0.2f, 0, 0.2f) * (fromMiddle.Y / Tall - 0.5f))
                            ),
                        shell
                    )
                    .Add(
                        Box(0.03f, 0.56f, 0.02f, 0.006f).Row(3, z: 0.12f).Turned(z: -Lean).At(0.219f, 0.12f).Paired(),
                        body
                    )
                    .Add(Box(0.56f, 0.05f, 0.56f).At(y: 0.7f), body.Lighter(0.08f))
                    .Add(Extrusion(Fish(0.0102f), 0.004f).Turned(x: -Lean).At(0, 0.441f, -0.2425f), Palette.Cream)
                    .Add(Disc(0.0075f, sides: 10).Facing().At(-0.062f, 0.45f, -0.2465f), body.Darker(0.5f))
                    .Add(BinLid(0.29f, 0.305f).At(y: 0.8f), lid)
                    .Add(BinLid(0.2f, 0.2f).At(y: 0.822f), lid.Lighter(0.08f))
                    .Add(
                        Tube(
                            [
                                (-0.1f, 0.77f, -0.295f),
                                (-0.075f, 0.765f, -0.335f),
                                (0.075f, 0.765f, -0.335f),
                                (0.1f, 0.77f, -0.295f),
                            ],
                            0.013f,
                            sides: 6
                        ),
                        lid
                    )
                    .Add(Rod(new(-0.22f, 0.74f, 0.33f), new(0.22f, 0.74f, 0.33f), 0.014f), body)
                    .Add(
                        Cylinder(0.1f, 0.05f, 0.012f, sides: 24).Turned(z: 90).At(0.28f, 0.1f, 0.2f).Paired(),
                        Palette.Charcoal
                    )
                    .Add(
                        Cylinder(0.045f, 0.06f, 0.008f, sides: 16).Turned(z: 90).At(0.288f, 0.1f, 0.2f).Paired(),
                        Palette.Steel
                    )
                    .Solid(Block(0.55f, 0.84f, 0.55f))
            )
            .Fixed();
    }

    /// <summary>The outline of a fish that faces left, 20 units long.</summary>
    private static (float X, float Y)[] Fish(float unit)
    {
        const int Steps = 14;
        // The back is a quadratic curve from the nose at (-10, 0) to (5, 1), pulled up towards
        // (-3, 9), made by blending between two blends. Halfway it is at (-2.75, 4.75). Fourteen
        // steps give 15 points, and the tip of the tail is added after them.
        var back = Enumerable
            .Range(0, Steps + 1)
            .Select(step => (float)step / Steps)
            .Select(t =>
                Vector2.Lerp(Vector2.Lerp(new(-10, 0), new(-3, 9), t), Vector2.Lerp(new(-3, 9), new(5, 1), t), t)
            )
            .Append(new(10, 5))
            .ToArray();
        // Goes round the fish once: along the back to the tail, in to the notch at 8.6, and home
        // along the mirrored belly. The belly skips the nose, which lies on the axis and would
        // otherwise be there twice. That makes 16, 1 and 15 points.
        return
        [
            .. back.Select(at => (at.X * unit, at.Y * unit)),
            (8.6f * unit, 0),
            .. back.Skip(1).Reverse().Select(at => (at.X * unit, -at.Y * unit)),
        ];
    }

    /// <summary>Domed, with a rim that hangs down all round, from its middle to each side.</summary>
    private static Shape BinLid(float halfWidth, float halfDepth)
    {
        // How far from the middle the dome reaches, as a share of the sheet. The rest of the sheet
        // is the rim.
        const float Hanging = 0.78f;
        return Sheet(
            8,
            8,
            (u, v) =>
            {
                // From 0 to 1 across the sheet, to -1 to 1 about its middle.
                var (across, along) = (u * 2 - 1, v * 2 - 1);
                // Beyond the dome these stay at 1 or -1, so the outer part of the sheet goes no
                // further out and can only drop. That is what makes the rim hang.
                var (x, z) = (Math.Clamp(across / Hanging, -1, 1), Math.Clamp(along / Hanging, -1, 1));
                // Runs from 0 where the dome ends to 1 at the sheet's edge. The larger of the two
                // distances is taken, so that the rim is square like the bin and the corners drop
                // no further than the sides.
                var below = Scalar.InverseLerp(Hanging, 1, MathF.Max(MathF.Abs(across), MathF.Abs(along)));
                // Fourth powers keep the top nearly flat and bend it down close to the edges. In
                // the middle it is 0.04 high; at the edge the dome's part is 0 and the rim has
                // dropped 0.075.
                return new Vector3(
                    x * halfWidth,
                    0.04f * (1 - x * x * x * x) * (1 - z * z * z * z) - 0.075f * below,
                    z * halfDepth
                );
            }
        );
    }

    /// <summary>
    /// One side of a wheelie bin, in greys that its plastic tints: grooves, scuffs and splashes.
    /// </summary>
    private static Texture BinShell =>
        Sketch.Paint(
            nameof(BinShell),
            512,
            754,
            page =>
            {
                var (plastic, shade, light) = (Colour.White.Darker(0.07f), Palette.Ink, Colour.White);
                // Two scatters of specks, dark and light, give the plastic its grain. They come
                // first so that the shapes below are drawn over them.
                page.Fill(plastic)
                    .Scatter(2600, 1, grain => grain.Oval(0, 0, 0.3f, 0.22f, shade.WithAlpha(0.08f)))
                    .Scatter(1600, 1, grain => grain.Oval(0, 0, 0.28f, 0.2f, light.WithAlpha(0.3f)));
                // Grooves across the side: a dark bar 2.2 high, then a light one of 1 over its
                // upper part, which leaves 1.2 of shade below.
                foreach (var y in (float[])[14, 19, 128])
                    page.Box(5, y, 90, 2.2f, shade.WithAlpha(0.2f), round: 1)
                        .Box(5, y, 90, 1, light.WithAlpha(0.6f), round: 0.5f);
                // A square hollow made of three boxes, each covering most of the one before. The
                // offsets leave 1.2 units of shade along the top and 1 of light along the bottom,
                // so it looks pressed in and lit from above.
                page.Box(19, 33, 62, 62, shade.WithAlpha(0.2f), round: 9)
                    .Box(19.8f, 34.2f, 60.8f, 60.8f, light.WithAlpha(0.7f), round: 8.5f)
                    .Box(20.4f, 34.4f, 59.6f, 59.6f, plastic.Darker(0.03f), round: 8);
                page.Scatter(
                        46,
                        12,
                        scuff => scuff.Path("M-10 0 Q-2 -1.5 10 0.6", light.WithAlpha(0.45f), 0.35f),
                        maxTurn: 25
                    )
                    .Scatter(18, 8, scrape => scrape.Path("M-5 0 L4 0.8", shade.WithAlpha(0.2f), 0.6f), maxTurn: 40);
                // What the rain has splashed up.
                for (var i = 0; i < 120; i++)
                {
                    // Multiplying two random numbers crowds the splashes near the ground: they
                    // reach up to 40 units but average 10.
                    var height = page.Random.Value * page.Random.Value * 40;
                    var size = 0.4f + page.Random.Value * 1.5f;
                    page.Oval(
                        page.Random.Value * 100,
                        page.Height - height,
                        size,
                        size * 1.3f,
                        Palette.Walnut.WithAlpha(0.12f)
                    );
                }
            }
        );

    /// <summary>Asphalt with kerbs and a broken line, lying along X. It is only paint: nothing trips on it.</summary>
    public static Prop Road(float length = 6, float width = 3)
    {
        // Layers from 4 to 12 mm high, the later ones on top. Kerb stones are 0.986 long at one to
        // a metre, so 14 mm of the darker strip beneath shows as a joint. Counts come from whole
        // metres: a length of 6 has 6 stones a side and 3 dashes, and 6.5 has no more. The kerbs
        // are centred on the road's edges, so half of each lies outside the given width.
        var road = Prop.Named("Road")
            .Looks(
                new Model()
                    .Add(Patch(length, width).At(y: 0.004f), Patterns.Asphalt(Palette.Slate.Lighter(0.16f)))
                    // Joints between the kerb's stones, and the stones.
                    .Add(Patch(length, 0.156f).Row(2, z: width).At(y: 0.0105f), Palette.Concrete.Darker(0.2f))
                    .Add(
                        Patch(0.986f, 0.16f).Row((int)length, x: 1).Row(2, z: width).At(y: 0.012f),
                        Patterns.Plaster(Palette.Concrete.Lighter())
                    )
                    .Add(Patch(0.9f, 0.09f).Row((int)length / 2, x: 2).At(y: 0.007f), Paint(Palette.Cream))
                    .Floating()
            )
            .Fixed();
        road.Shadowless();
        return road;
    }

    /// <summary>
    /// Five stripes 0.56 apart take up 2.54 m, which fits between the kerbs of a road of the usual
    /// width of 3. At 9 mm they lie over its asphalt and its broken line but under the kerb.
    /// </summary>
    public static Prop ZebraCrossing() =>
        Prop.Named("Zebra crossing")
            .Looks(new Model().Add(Patch(1.8f, 0.3f).Row(5, z: 0.56f).At(y: 0.009f), Paint(Palette.China)).Floating())
            .Fixed();

    /// <summary>On a road, with the grit showing through.</summary>
    private static Finish Paint(Colour colour) => Patterns.Asphalt(colour.Lighter(0.3f));

    /// <summary>
    /// Cylinders that share one foot, the narrower ones taller, so that each shows as a disc inside
    /// the last: 8 mm at the rim up to 13 at the middle. The twelve ribs, one every 30 degrees, end
    /// at 12 mm. Even the rim is higher than the road's line at 7, so the cover hides what it lies
    /// on.
    /// </summary>
    public static Prop Manhole() =>
        Prop.Named("Manhole")
            .Looks(
                new Model()
                    .Add(Cylinder(0.36f, 0.008f, sides: 32), Palette.Steel.Darker(0.1f))
                    .Add(Cylinder(0.33f, 0.0095f, sides: 32), Palette.Charcoal)
                    .Add(
                        Slab([(-0.02f, 0.1f), (0.02f, 0.1f), (0.035f, 0.29f), (-0.035f, 0.29f)], 0.012f).Around(12),
                        Palette.Steel
                    )
                    .Add(Cylinder(0.075f, 0.012f, sides: 20), Palette.Steel)
                    .Add(Cylinder(0.045f, 0.013f, sides: 16), Palette.Charcoal)
            )
            .Fixed();
}
