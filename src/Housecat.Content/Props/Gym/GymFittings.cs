/*
 * Builds the fixed furniture of a boxing club, one prop to a method. Each method gathers shapes
 * and finishes in a Model, hands it to a named Prop through Looks, and pins it with Fixed. Shapes
 * given to Solid are the ones the cat bumps into, while those given to Add are only seen, so a
 * change to one often needs a matching change to the other. Where there is a ledge, WithLedge
 * repeats the height of the solid top. Boxes and cylinders stand on their base, Row spreads copies
 * evenly about the middle, and Paired mirrors a shape across X.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Cat.Movement;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What is bolted down in a boxing club.</summary>
public static class GymFittings
{
    /// <summary>Metres.</summary>
    public const float CanvasHeight = 0.3f;

    /// <summary>What a boxer in the corner leans on.</summary>
    private static readonly (float, float)[] Pad =
    [
        (0, 0),
        .. Contours.Arc(0.04f, -90, 0, steps: 3, x: 0.06f, y: 0.04f),
        .. Contours.Arc(0.04f, 0, 90, steps: 3, x: 0.06f, y: 0.74f),
        (0, 0.78f),
    ];

    /// <summary>A cat walks under its ropes. The red corner is at +X, -Z, and its ledge is the canvas.</summary>
    public static Prop Ring(float size = 3.4f)
    {
        // At the default size the posts stand 1.58 from the middle and the step lies at -1.85. The
        // step is 0.3 deep, so it spans -2.0 to -1.7 and just touches the side of the ring.
        var (post, step) = (size / 2 - 0.12f, -size / 2 - 0.15f);
        // Trim is a few millimetres larger than the box it wraps, and the canvas picture floats 2
        // mm above the top, since faces in the same plane would flicker. The step is half as high
        // as the canvas, so it splits the climb in two.
        var model = new Model()
            .Solid(Box(size, CanvasHeight, size, 0.03f), Patterns.Weave(Palette.Navy, 0.14f))
            .Add(Box(size + 0.008f, 0.014f, size + 0.008f, 0.005f).Row(2, y: 0.2f).At(y: 0.145f), Palette.Lemon)
            .Add(Patch(size - 0.08f, size - 0.08f).At(y: CanvasHeight + 0.002f), GymPictures.Canvas)
            .Add(
                Extrusion(Contours.Star(0.08f, 0.036f), 0.008f)
                    .Row(7, x: size / 7.5f)
                    .At(0, 0.15f, -size / 2)
                    .Around(4),
                Palette.Lemon
            )
            .Solid(Box(0.8f, CanvasHeight / 2, 0.3f, 0.02f).At(z: step), Patterns.Brushed(Palette.Steel))
            .Add(
                Box(0.72f, 0.008f, 0.018f, 0.003f).Row(7, z: 0.036f).At(0, CanvasHeight / 2 - 0.002f, step),
                Palette.Slate
            )
            .Add(Box(0.806f, 0.022f, 0.306f, 0.006f).At(0, CanvasHeight / 2 - 0.045f, step), Palette.SafetyYellow)
            .Add(Box(0.806f, 0.02f, 0.306f, 0.006f).At(z: step), Palette.Charcoal);
        // Ropes hang at 0.86, 1.11 and 1.36. Each is laid along the -Z side from post to post, and
        // Around copies it to the other three. They go in through Add, so nothing stops a cat that
        // passes between or beneath them.
        foreach (var (i, colour) in ((Colour[])[Palette.Tomato, Palette.China, Palette.Cobalt]).Index())
            model.Add(
                Rod(new(-post, 0, -post), new(post, 0, -post), 0.018f, sides: 12).At(y: 0.86f + i * 0.25f).Around(4),
                colour
            );
        // Each corner is built at +X, -Z and then turned by i * 90, so the order of the colours is
        // their order round the ring: red first, blue opposite it at 180 degrees, white on the two
        // between. The pad is shifted 0.03 towards the middle on both axes and reaches from 0.7 to
        // 1.48, which covers all three ropes.
        foreach (var (i, pad) in ((Colour[])[Palette.Tomato, Palette.China, Palette.Cobalt, Palette.China]).Index())
            model.Add(
                new Model()
                    .Solid(Cylinder(0.045f, 1.25f, 0.02f).At(post, CanvasHeight, -post), Palette.Steel)
                    .Add(Lathe(Pad, sides: 22).At(post - 0.03f, 0.7f, 0.03f - post), pad)
                    .Add(
                        Torus(0.1f, 0.007f, sides: 22).Row(3, y: 0.25f).At(post - 0.03f, 1.09f, 0.03f - post),
                        pad.Darker(0.25f)
                    ),
                turn: i * 90
            );
        // The ledge has to equal the top of the solid box, so both use CanvasHeight.
        return Prop.Named("Boxing ring").Looks(model).Fixed(SurfaceMaterial.Fabric).WithLedge(CanvasHeight);
    }

    /// <summary>Its ledge is its top.</summary>
    public static Prop ClimbingWall(float width = 2.4f, float height = 2.3f)
    {
        const float Depth = 0.55f,
            Spacing = 0.36f;
        var sky = Palette.SkyBlue;
        // The mountain is layered by thickness: the sky blue shape is 0.006, its shaded slopes
        // 0.008 and the snow 0.01. Each layer therefore stands out in front of the one it covers,
        // and equal thicknesses would fight for the same plane.
        var model = new Model()
            .Solid(Box(width, height, Depth, 0.02f), Panels(Palette.Pine))
            .Add(Box(width + 0.01f, 0.1f, Depth + 0.01f).At(y: height - 0.11f), Palette.Tomato)
            .Add(Painted(0.006f, (-0.48f, 0), (0.48f, 0), (0.2f, 0.55f), (0.08f, 0.42f), (-0.14f, 0.85f)), Panels(sky))
            // The slopes in the shade.
            .Add(
                Painted(0.008f, (-0.04f, 0), (0.2f, 0), (0.08f, 0.42f), (-0.14f, 0.85f), (-0.06f, 0.4f)),
                Panels(sky.Darker(0.14f))
            )
            .Add(Painted(0.008f, (0.3f, 0), (0.48f, 0), (0.2f, 0.55f), (0.24f, 0.26f)), Panels(sky.Darker(0.14f)))
            .Add(
                Painted(
                    0.01f,
                    (-0.208f, 0.68f),
                    (-0.17f, 0.63f),
                    (-0.14f, 0.71f),
                    (-0.11f, 0.66f),
                    (-0.074f, 0.721f),
                    (-0.14f, 0.85f)
                ),
                Panels(Palette.China)
            )
            .Add(
                Painted(
                    0.01f,
                    (0.128f, 0.472f),
                    (0.17f, 0.43f),
                    (0.2f, 0.48f),
                    (0.235f, 0.4f),
                    (0.27f, 0.4125f),
                    (0.2f, 0.55f)
                ),
                Panels(Palette.China)
            );
        // Only whole columns count: 2.4 / 0.36 is 6.67, which gives 6.
        var columns = (int)(width / Spacing);
        // The rows are cut to a whole number too, after half a row is taken off for the top: 2.3 /
        // 0.36 - 0.5 is 5.89, so 5 rows and 30 holds. A wall narrower than one spacing has no
        // columns, and the loop ends before i % columns could divide by zero.
        for (var i = 0; i < columns * (int)(height / Spacing - 0.5f); i++)
        {
            // A grid with a repeatable nudge, so the wall looks the same each time. With 6
            // columns, hold 8 is in column 2 of row 1: x is -0.5 * 0.36 - 0.04 = -0.22, and y is
            // 0.3 + 0.36 + 0.06 = 0.72. The row relies on i / columns being whole-number division.
            // Nudges stay within 0.08 either way across and 0 to 0.12 upwards.
            var (x, y) = (
                (i % columns - (columns - 1) / 2f) * Spacing + (i * 7 % 5 - 2) * 0.04f,
                0.3f + i / columns * Spacing + i * 5 % 3 * 0.06f
            );
            // Widths cycle through 0.12, 0.14 and 0.16. The hold is centred first so that the turn
            // below spins it about its own middle and does not swing it off its place.
            var hold = Blob(0.12f + i % 3 * 0.02f, 0.08f, 0.08f, squareness: 0.25f, sides: 12).Centred();
            // Each hold sits half sunk in the front face, with its bolt head 0.032 further out.
            // Both are for looks alone. The remainder keeps the colour index inside Brights,
            // however many holds there are.
            model
                .Add(
                    hold.Lumpy(0.1f, i % 4).Turned(z: i * 47).At(x, y, -Depth / 2),
                    Palette.Brights[i * 3 % Palette.Brights.Count]
                )
                .Add(Cylinder(0.011f, 0.012f, sides: 8).Facing().At(x, y, -Depth / 2 - 0.032f), Palette.Slate);
        }
        // Climbable is set on the prop as a whole, so moving or removing holds does not change
        // where it applies.
        return Prop.Named("Climbing wall").Looks(model).Fixed().Climbable().WithLedge(height);

        // Outlines are given as fractions of the wall, with x from the middle and y from the
        // floor, so the mountain stretches with it: a peak at 0.85 is 1.955 up a wall of 2.3. Z is
        // scaled by 1, which leaves the thickness in metres.
        Shape Painted(float thickness, params ReadOnlySpan<(float X, float Y)> outline) =>
            Extrusion(outline, thickness).Scaled(width, height, 1).At(z: -Depth / 2);
    }

    /// <summary>Painted plywood with holes to bolt the holds into.</summary>
    private static Finish Panels(Colour paint) =>
        Patterns.Repeating(
            nameof(Panels),
            metres: 0.72f,
            page =>
            {
                // The page is drawn in white, shades of it and faint grain, and the paint comes in
                // only through Colour at the end. Keep paint out of the drawing, as the name is
                // the same for each colour. Seams run along two edges only, because the next tile
                // brings the other two.
                page.Fill(Colour.White)
                    .Scatter(
                        80,
                        14,
                        grain => grain.Path("M0 -13 Q0.8 -6 0 0 T0 13", Palette.Walnut.WithAlpha(0.13f), 0.3f),
                        maxTurn: 2
                    )
                    .Box(0, 0, Sketch.Width, 0.6f, Colour.White.Darker(0.3f))
                    .Box(0, 0, 0.6f, page.Height, Colour.White.Darker(0.3f));
                for (var hole = 0; hole < 16; hole++)
                {
                    // Four holes to a row: hole 6 is in column 2 of row 1, at 62.5, 37.5. The
                    // margin of 12.5 is half a step, so the spacing of 25 carries on across the
                    // seam between tiles.
                    var (x, y) = (12.5f + hole % 4 * 25, 12.5f + hole / 4 * 25);
                    page.Circle(x, y + 0.3f, 1.5f, Colour.White.Darker(0.12f))
                        .Circle(x, y, 1.1f, Colour.White.Darker(0.6f));
                }
            },
            pixels: 512
        ) with
        {
            Colour = paint,
        };

    /// <summary>
    /// A pole up to a shelf on the wall. The cat walks into it or jumps at it, and W and S take it up and down. It has
    /// to stand against a wall to the north.
    /// </summary>
    public static Prop ClimbingPole(float height = 2)
    {
        const float Width = 0.7f,
            Depth = 0.5f,
            Front = -Depth / 2,
            LowestHold = 0.55f;
        // The braces run from the front of the shelf down and back towards +Z, the side that
        // belongs against the wall. The pole stops at the underside of the shelf, and its five
        // bands are spread about half its height.
        var model = new Model()
            .Solid(Box(Width, 0.05f, Depth, 0.015f).At(y: height - 0.05f), Patterns.Wood(Palette.Pine))
            .Add(
                Rod(new(0.25f, height - 0.04f, Front + 0.06f), new(0.25f, height - 0.45f, -Front - 0.02f), 0.014f)
                    .Paired(),
                Palette.Steel
            )
            .Add(Cylinder(0.035f, height - 0.05f).At(z: Front + 0.036f), Palette.Honey)
            .Add(Torus(0.037f, 0.008f).Row(5, y: 0.36f).At(0, height / 2, Front + 0.036f), Palette.Tomato)
            .Add(Cylinder(0.13f, 0.03f, 0.01f).At(z: Front + 0.036f), Palette.Steel)
            // Wider than it looks, or the cat would slip past it.
            .Solid(Block(0.3f, height - 0.05f, 0.07f).At(z: Front + 0.036f));
        var pole = Prop.Named("Climbing pole").Looks(model).Fixed().Climbable().WithLedge(height);

        // It lets go below the top, as the cat keeps going for a moment.
        var hold = pole.Point("Hold", new(0, (LowestHold + height - 0.2f) / 2, Front - 0.12f));
        // At a height of 2 the zone is 1.25 tall about 1.175, so it reaches from 0.55 to 1.8. In
        // depth it runs from -0.49 to -0.25, ending where the solid pole begins, so a cat pressed
        // against the pole is inside it. A height of 0.75 or less would leave it no size at all.
        // It is a trigger, so it blocks nothing.
        hold.SceneObject.Add(new BoxCollider { IsTrigger = true, Size = new(0.3f, height - 0.2f - LowestHold, 0.24f) });
        // The zone takes its direction from the point it sits on, which was made without a
        // rotation and so faces as the pole does.
        hold.SceneObject.Add(new MoveDirectionZone { directionPoint = hold });
        return pole;
    }

    /// <summary>
    /// A row of lockers that grows by 0.42 for each door, with 0.04 over for the sides: four doors
    /// make 1.72.
    /// </summary>
    public static Prop Lockers(int doors = 4)
    {
        const float Door = 0.42f,
            Height = 1.7f,
            Front = -0.21f;
        // The rows multiply: three slits, in two groups 1.15 apart, for each door. The groups lie
        // about 0.87, at 0.295 and 1.445.
        var model = new Model()
            .Solid(Box(doors * Door + 0.04f, Height, 0.42f), Palette.Slate)
            .Add(
                Block(0.2f, 0.018f, 0.03f).Row(3, y: 0.05f).Row(2, y: 1.15f).Row(doors, x: Door).At(0, 0.87f, Front),
                Palette.Charcoal
            )
            .Add(Box(0.025f, 0.14f, 0.06f, 0.008f).Row(doors, x: Door).At(0.14f, 0.8f, Front), Palette.Silver)
            .Add(Card(0.12f, 0.07f).Row(doors, x: Door).At(0, 1.25f, Front - 0.013f), Palette.China);
        // Doors are placed one by one because their colours alternate. The sum repeats the
        // centring that Row does, so slits, handles and cards land on their doors: of four, the
        // first is at -1.5 * 0.42 = -0.63. Dividing by 2f keeps the half.
        for (var i = 0; i < doors; i++)
            model.Add(
                Box(Door - 0.03f, Height - 0.16f, 0.024f).At((i - (doors - 1) / 2f) * Door, 0.1f, Front),
                i % 2 == 0 ? Palette.Teal : Palette.Mustard
            );
        return Prop.Named("Lockers").Looks(model.Glossy()).Fixed(SurfaceMaterial.Metal).WithLedge(Height);
    }

    /// <summary>One jump high.</summary>
    public static Prop Bench(float length = 1.8f)
    {
        const float Height = 0.4f;
        // Legs stand 0.2 in from each end, at 0.7 for the default length. At 0.4 or less the two
        // pairs would meet or cross.
        var end = length / 2 - 0.2f;
        // The three slats and their gaps add up to 0.35, and one unseen solid block of that width
        // covers them, so no paw meets a gap. Another stands in for the leaning legs at each end.
        var model = new Model()
            .Add(Box(length, 0.04f, 0.11f).Row(3, z: 0.12f).At(y: Height - 0.04f), Patterns.Wood(Palette.Honey))
            .Solid(Block(length, 0.04f, 0.35f).At(y: Height - 0.04f))
            .Add(Leg(7).At(end, 0.02f, -0.13f).Paired(), Palette.Slate)
            .Add(Leg(-7).At(end, 0.02f, 0.13f).Paired(), Palette.Slate)
            .Add(Box(0.035f, 0.035f, 0.26f).At(end, 0.16f).Paired(), Palette.Slate)
            .Add(
                Box(0.07f, 0.03f, 0.36f).Row(2, y: Height - 0.07f).At(end, (Height - 0.07f) / 2).Paired(),
                Palette.Slate.Darker()
            )
            .Solid(Block(0.05f, Height - 0.04f, 0.3f).At(x: end).Paired());
        return Prop.Named("Bench").Looks(model).Fixed().WithLedge(Height);

        // The front and back legs get opposite leans, so each pair forms an A.
        static Shape Leg(float lean) => Box(0.05f, Height - 0.07f, 0.045f).Turned(x: lean);
    }

    /// <summary>A padded bench along Z, under a barbell at its far end.</summary>
    public static Prop BenchPress()
    {
        const float Height = 0.44f,
            Bar = 1f,
            Head = 0.45f;
        // A cylinder turned by 90 about Z grows towards -X, so the plates are placed on that side
        // and then mirrored. The large one fills -0.56 to -0.62 and the small one -0.63 to -0.68,
        // on a bar that ends at -0.8. Bar and plates are not solid, but the uprights are.
        var model = new Model()
            .Solid(Box(0.34f, 0.08f, 1.2f, 0.035f).At(y: Height - 0.08f), Palette.Tomato)
            .Solid(Box(0.06f, Height - 0.08f, 0.06f).Row(2, z: 0.9f), Palette.Silver)
            .Add(Box(0.44f, 0.04f, 0.07f).At(z: -0.45f), Palette.Charcoal)
            .Add(Box(0.9f, 0.04f, 0.07f).At(z: Head), Palette.Charcoal)
            .Solid(Box(0.05f, Bar - 0.01f, 0.05f).At(0.4f, 0, Head).Paired(), Palette.Silver)
            .Add(Rod(new(-0.8f, Bar, Head), new(0.8f, Bar, Head), 0.016f), Palette.Steel)
            .Add(Cylinder(0.22f, 0.06f, 0.015f).Turned(z: 90).At(-0.56f, Bar, Head).Paired(), Palette.Cobalt)
            .Add(Cylinder(0.15f, 0.05f, 0.015f).Turned(z: 90).At(-0.63f, Bar, Head).Paired(), Palette.Lemon);
        // The ledge is the padded seat, not the bar above it.
        return Prop.Named("Bench press").Looks(model.Glossy()).Fixed(SurfaceMaterial.Metal).WithLedge(Height);
    }

    /// <summary>Padded, and two jumps high unless it is lowered.</summary>
    public static Prop VaultingBox(float height = 0.85f)
    {
        var model = new Model()
            .Solid(Box(0.9f, height - 0.1f, 0.5f), Patterns.Wood(Palette.Pine))
            .Solid(Box(0.94f, 0.12f, 0.54f, 0.04f).At(y: height - 0.12f), Palette.Oak);
        // Draws a joint every 0.2 with a pair of handholds 0.09 below it, and stops short of the
        // padding. A height of 0.85 gives joints at 0.2, 0.4 and 0.6, while one of 0.3 gives none.
        for (var y = 0.2f; y < height - 0.15f; y += 0.2f)
            model
                .Add(Block(0.904f, 0.008f, 0.504f).At(y: y), Palette.Walnut)
                .Add(Box(0.14f, 0.045f, 0.506f, 0.02f).At(0.25f, y - 0.09f).Paired(), Palette.Walnut);
        return Prop.Named("Vaulting box").Looks(model).Fixed().WithLedge(height);
    }

    /// <summary>So thin that it needs no collider.</summary>
    public static Prop Mat(float width = 1.8f, float depth = 1.1f, Colour? colour = null) =>
        Prop.Named("Mat")
            .Looks(
                new Model()
                    .Add(Block(width, 0.004f, depth), (colour ?? Palette.Cobalt).Darker())
                    .Add(
                        Patch(width / 3 - 0.03f, depth - 0.05f).Row(3, x: width / 3 - 0.01f).At(y: 0.006f),
                        Patterns.Weave(colour ?? Palette.Cobalt, 0.14f)
                    )
                    .Floating()
            )
            .Fixed();

    /// <summary>Its ledges are third place, second and first.</summary>
    public static Prop Podium()
    {
        var (podium, model) = (Prop.Named("Podium"), new Model());
        (float X, float Height, Colour Medal)[] places =
        [
            (0.5f, 0.18f, Palette.Copper),
            (-0.5f, 0.3f, Palette.Steel),
            (0, 0.46f, Palette.Brass),
        ];
        // Ledges are added in the order of this list, so reordering it changes which ledge is
        // which place.
        foreach (var (x, height, medal) in places)
        {
            // The star grows with its step: on the highest it has a radius of 0.152 about 0.216.
            // Around comes before the move to x, so the four copies circle their own block. The
            // other way round they would circle the middle of the podium.
            model
                .Solid(Box(0.5f, height, 0.5f, 0.02f).At(x), Palette.China)
                .Add(Patch(0.44f, 0.44f).At(x, height + 0.002f), Patterns.Weave(Palette.Tomato, 0.14f))
                .Add(Box(0.506f, 0.03f, 0.506f, 0.005f).At(x), Palette.Navy)
                .Add(Box(0.5045f, 0.02f, 0.5045f, 0.005f).At(x, height - 0.05f), Palette.Tomato)
                .Add(
                    Extrusion(Contours.Star(height * 0.33f, height * 0.155f), 0.012f)
                        .At(0, height * 0.47f, -0.25f)
                        .Around(4)
                        .At(x),
                    medal
                );
            podium.WithLedge(height, x);
        }
        return podium.Looks(model).Fixed();
    }

    /// <summary>A pair that hangs from its origin.</summary>
    public static Prop Rings(float drop = 1.6f) =>
        Prop.Named("Rings")
            .Looks(
                new Model()
                    .Add(Block(0.035f, drop, 0.008f).At(0.28f, -drop).Paired(), Palette.Navy)
                    .Add(Torus(0.11f, 0.016f).Facing().At(0.28f, -drop - 0.1f).Paired(), Palette.Honey)
                    .Floating()
            )
            .Fixed();
}
