/*
 * Assembles house fronts from thin layers, for a street seen from the other side. TownHouse is the
 * whole chain: Gabled puts walls under a Roof, then a door, a chimney stack and four windows are
 * added at offsets from the foot of the front wall. The front looks towards -Z, so whatever should
 * lie on top has a smaller z, and faces turned to the wall are left out. Door, Panel and WindowBox
 * are models for callers to place. The door's textures are painted in code, mostly in greys that
 * the finish tints, and their layout has to agree with the modelled parts laid over them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// Houses seen from outside. Each has its origin at the middle of its front wall's foot, and reaches back along +Z.
/// </summary>
public static class Facades
{
    /// <summary>
    /// How far the roof reaches past the walls, in metres along the ground: at both gable ends, and
    /// in front and behind, where it also lengthens the slopes.
    /// </summary>
    private const float Overhang = 0.3f;

    /// <summary>How far panes stand out: what is nearer together flickers from across the street.</summary>
    private const float Proud = 0.018f;

    /// <summary>Where the house is.</summary>
    private static Vector3 Wall => Vector3.Forward;

    /// <summary>A house with a door in the middle and two floors of windows.</summary>
    public static Prop TownHouse(
        float width = 6,
        Finish? walls = null,
        Colour? roof = null,
        Colour? paint = null,
        float eaves = 5
    )
    {
        // One colour serves the door and the shutters, so that a house matches itself.
        var colour = paint ?? Palette.Teal;
        // The ridge is 1.8 above the eaves and 2.5 back, half the fixed depth of 5. The stack
        // starts 1.2 above the eaves, so 0.6 m of it is sunk in the roof and 0.48 m shows above
        // the ridge. A change of depth or rise has to be carried over to these numbers.
        var look = Gabled(width, 5, eaves, 1.8f, walls ?? Patterns.Plaster(Palette.Butter), roof ?? Palette.Brick)
            .Add(Door(colour))
            .Add(Stack(), at: new(width * 0.3f, eaves + 1.2f, 2.5f));
        // Neighbours don't furnish alike.
        var home = (int)(width * 2);
        // At a width of 6 the homes are 12 and 13 on the left, lower window first, then 14 and 15
        // on the right. Shutters reach 0.93 m to either side of a window's middle, which leaves
        // 0.87 m beside the middle of the door, whose frame takes 0.58. The upper windows end near
        // 4.5 m, so the eaves should be higher than that.
        foreach (var x in (float[])[-width * 0.3f, width * 0.3f])
            look.Add(Window(colour, home: home++), at: new(x, 0.9f, 0))
                .Add(Window(colour, home: home++), at: new(x, 3.2f, 0));
        return Prop.Named("Town house").Looks(look).Fixed(SurfaceMaterial.Stone);
    }

    /// <summary>Bare walls under a roof that can be walked on, whose ridge runs along X.</summary>
    public static Model Gabled(float width, float depth, float eaves, float rise, Finish walls, Colour roof) =>
        Roof(width, depth, eaves, rise, walls, roof)
            .Solid(Block(width, eaves, depth).Without(Vector3.Up, Vector3.Down).At(z: depth / 2), walls)
            .Add(Block(width + 0.04f, 0.3f, depth + 0.04f).At(z: depth / 2), Patterns.Bricks(Palette.Concrete));

    /// <summary>What is above the eaves, for walls that are more than a box.</summary>
    public static Model Roof(float width, float depth, float eaves, float rise, Finish walls, Colour roof)
    {
        // The angle of a slope that climbs the rise over half the depth: 1.8 over 2.5 is about
        // 35.8 degrees. It is in radians here and turned into degrees where a shape is turned.
        var pitch = MathF.Atan2(rise, depth / 2);
        // From the ridge down to the edge, measured along the slope: 2.8 m on the ground, overhang
        // included, divided by a cosine of 0.81 is about 3.45 m. The edge therefore hangs lower
        // than the eaves, here by some 0.22 m.
        var length = (depth / 2 + Overhang) / MathF.Cos(pitch);
        // Makes both slopes from one flat piece centred on the origin. The piece is first moved so
        // that its edge lies on the axis, then tilted about that edge, copied by half a turn, and
        // lifted to the ridge. Tilted before it was moved, it would turn about its middle and the
        // two halves would not meet.
        Shape Slopes(Shape flat) =>
            flat.At(z: length / 2).Turned(x: pitch * Scalar.RadToDeg).Around(2).At(0, eaves + rise, depth / 2);
        // The gable's peak stops 5 cm short of the ridge so that it stays beneath the roof. An
        // unseen slab 0.1 thick is what a cat walks on, with its top level with the shingles. The
        // white boards share that level too, so they go without a top face, which would flicker
        // against the shingles. The ridge piece covers the seam and stands 2 cm above it.
        return new Model()
            .Add(
                Extrusion([(-depth / 2, 0), (depth / 2, 0), (0, rise - 0.05f)], width)
                    .Without(Vector3.Up, Vector3.Down)
                    .Turned(y: 90)
                    .At(0, eaves, depth / 2),
                walls
            )
            .Solid(Slopes(Block(width + Overhang * 2, 0.1f, length).At(y: -0.1f)))
            // The boards end at the shingles' edge: what showed of either beside the other would glitter far away.
            .Add(Slopes(Patch(width + Overhang * 2, length)), Patterns.Shingles(roof))
            .Add(Slopes(Block(width + Overhang * 2, 0.14f, length).Without(Vector3.Up).At(y: -0.14f)), Palette.China)
            .Add(
                Block(width + Overhang * 2, 0.06f, 0.2f).At(0, eaves + rise - 0.04f, depth / 2),
                Patterns.Shingles(roof).Darker().Lengthwise()
            );
    }

    /// <summary>Its origin is the middle of its sill.</summary>
    public static Model Window(Colour shutters, float width = 1, float height = 1.2f, int home = 0) =>
        new Model()
            .Add(Block(width + 0.16f, height + 0.08f, 0.06f).Without(Wall), Palette.China)
            .Add(
                WindowViews.Pane(width, height - 0.06f, home).At(0, height / 2 + 0.03f, -0.03f - Proud),
                WindowViews.Picture
            )
            .Add(Block(0.04f, height - 0.06f, 0.036f).Without(Wall).At(0, 0.06f, -0.045f), Palette.China)
            .Add(Block(width, 0.036f, 0.03f).Without(Wall).At(0, height * 0.62f, -0.045f), Palette.China)
            .Add(Block(width + 0.3f, 0.06f, 0.26f).Without(Wall).At(y: -0.06f), Palette.China)
            .Add(
                Block(0.34f, height + 0.06f, 0.08f).Without(Wall).At(width / 2 + 0.26f).Paired(),
                Patterns.Boards(shutters)
            );

    /// <summary>It goes at a window's origin.</summary>
    public static Model WindowBox(Colour blossom, float width = 1.3f)
    {
        var timber = Patterns.Wood(Palette.Oak);
        // Clumps stand about 0.3 m apart, stretched so that a whole number fills the box: 1.3
        // gives 4 of them at 0.325. The width has to be at least 0.3, since a count of 0 makes the
        // pitch infinite.
        var (clumps, pitch) = ((int)(width / 0.3f), width / (int)(width / 0.3f));
        // The box spans z -0.35 to -0.13, so its back meets the front edge of a window's sill. It
        // hangs below the origin for the same reason, its timber ending at -0.06 where the sill's
        // underside is. The second row of roses is shifted sideways, lower and further out, so
        // that it shows between those of the first.
        return new Model()
            .Add(Block(width, 0.2f, 0.22f).At(0, -0.26f, -0.24f), timber)
            .Add(Block(width + 0.03f, 0.03f, 0.25f).At(0, -0.085f, -0.24f), timber)
            .Add(Blob(width * 0.98f, 0.14f, 0.2f, squareness: 0.5f, sides: 8).At(0, -0.05f, -0.24f), Palette.Forest)
            .Add(
                Sprays
                    .Crown(0.1f, 7, 0.24f, from: -0.2f)
                    .Scaled(1.25f, 0.9f, 1)
                    .Row(clumps, x: pitch)
                    .At(0, -0.03f, -0.24f),
                Sprays.In(Palette.Leaf)
            )
            .Add(Sprays.Rose(0.05f).Turned(x: -38).Row(clumps, x: pitch).At(0.03f, 0.09f, -0.31f), Sprays.In(blossom))
            .Add(
                Sprays.Rose(0.042f).Turned(x: -75, y: 12).Row(clumps, x: pitch).At(-0.09f, 0.01f, -0.385f),
                Sprays.In(blossom.Lighter(0.18f))
            );
    }

    /// <summary>With its mat, and a canopy that a cat sees from below.</summary>
    public static Model Door(Colour paint)
    {
        // The painted slab is 0.14 deep about the wall's plane, so its front is at -0.07 and the
        // textured card lies Proud beyond that, at -0.088. Fittings are placed from here and move
        // along with it.
        const float Face = -0.07f - Proud;
        var brass = Palette.Brass;
        // The card shows the Panelling page at about 9.2 mm to a unit, counted from the top of the
        // door, and the parts are placed to suit. The upper panel's middle, 50 units down, is at
        // 1.59 m, where the pane hangs. The plate and the mat share the Welcome texture: the plate
        // takes its top 28 percent, the mat the lower 70. Brass is painted down to unit 23 of 80
        // and both cuts fall near 22.4 and 24, so neither shows the other's picture.
        return new Model()
            .Add(Block(1.16f, 2.2f, 0.1f).Without(Wall), Palette.China)
            .Add(Block(0.92f, 2.05f, 0.14f).Without(Wall), paint)
            .Add(Card(0.92f, 2.05f).At(0, 1.025f, Face), new Finish(Materials.Textured(Panelling), paint))
            .Add(WindowViews.Pane(0.6f, 0.55f, home: 3).At(0, 1.58f, -0.07f - Proud * 2), WindowViews.Picture)
            // Its posts, on plinths, with a bell.
            .Add(Block(0.1f, 2.16f, 0.09f).Without(Wall).At(0.52f, z: -0.06f).Paired(), Palette.China)
            .Add(Block(0.13f, 0.2f, 0.13f).Without(Wall).At(0.52f, z: -0.06f).Paired(), Palette.Linen)
            .Add(Disc(0.024f, sides: 12).Facing().At(0.52f, 1.02f, -0.1065f), brass)
            .Add(Disc(0.012f, sides: 10).Facing().At(0.52f, 1.02f, -0.108f), Palette.China)
            // A letter box, a knob, hinges, and a plate that has been scratched at.
            .Add(Block(0.28f, 0.08f, 0.02f).Without(Wall).At(0, 1.01f, Face - 0.004f), brass.Darker(0.12f))
            .Add(Box(0.23f, 0.045f, 0.016f, 0.006f).Turned(x: -8).At(0, 1.028f, Face - 0.014f), brass.Lighter(0.12f))
            .Add(
                Lathe(
                        [
                            (0.046f, 0),
                            (0.044f, 0.01f),
                            (0.014f, 0.012f),
                            (0.037f, 0.045f),
                            (0.03f, 0.066f),
                            (0, 0.072f),
                        ],
                        sides: 12
                    )
                    .Facing()
                    .At(0.36f, 1, Face),
                brass
            )
            .Add(
                Block(0.02f, 0.1f, 0.03f).Without(Wall).Row(3, y: 0.78f).At(-0.462f, 0.97f, -0.082f),
                brass.Darker(0.12f)
            )
            .Add(Card(0.8f, 0.17f).Mapped(at => new(at.X, 0.72f + at.Y * 0.28f)).At(0, 0.125f, Face - 0.006f), Welcome)
            .Add(Block(1, 0.035f, 0.16f).Without(Wall).At(z: -0.05f), Palette.Concrete)
            // The canopy.
            .Add(Block(1.44f, 0.05f, 0.72f).At(0, 2.24f, -0.02f), paint.Darker())
            .Add(Block(1.36f, 0.05f, 0.66f).At(0, 2.195f, -0.02f), Patterns.Boards(Palette.China))
            .Add(
                // Few corners, far apart: from across the street a finer one would shrink to a splinter.
                Extrusion([(0, 0.3f), (0, 0), (0.3f, 0.3f)], 0.05f).Turned(y: 90).At(0.52f, 1.9f, -0.05f).Paired(),
                Palette.China
            )
            .Add(Block(0.9f, 0.012f, 0.5f).At(z: -0.39f), Palette.Cardboard.Darker(0.3f))
            .Add(Patch(0.9f, 0.5f).Mapped(at => new(at.X, at.Y * 0.7f)).At(y: 0.014f, z: -0.39f), Welcome);
    }

    /// <summary>A tall panel of a painted door: a card that faces the viewer, centred.</summary>
    public static Model Panel(float width, float height, Colour paint) =>
        new Model().Add(Card(width, height), new Finish(Materials.Textured(Moulding), paint));

    /// <summary>
    /// A single raised panel that fills its page, 100 units wide and 275 high. It is drawn at scale
    /// 2.5 because the page holds just the panel, not a whole door; its border is then 6 units wide
    /// and its field starts at 15.
    /// </summary>
    private static Texture Moulding =>
        Sketch.Paint(
            nameof(Moulding),
            128,
            352,
            page => DrawPanel(page.Fill(Colour.White), 0, 0, 100, page.Height, 2.5f, isRaised: true)
        );

    /// <summary>A door's rails and panels under many coats of paint, in greys that the paint tints.</summary>
    private static Texture Panelling =>
        Sketch.Paint(
            nameof(Panelling),
            512,
            1140,
            page =>
            {
                // These are kept near white because the finish multiplies the paint in: what is
                // dark here stays dark in whatever colour the door has.
                var (wood, shade, light) = (Colour.White.Darker(0.08f), Palette.Ink, Colour.White);
                page.Fill(wood);
                // Brush strokes running down the door. One in three is light and plain to see, the
                // others dark and faint, in five widths from 0.16 to 0.52, so that no pattern
                // stands out.
                for (var i = 0; i < 900; i++)
                    page.At(
                        page.Random.Value * Sketch.Width,
                        page.Random.Value * page.Height,
                        stroke =>
                            stroke.Path(
                                "M0 -13 Q0.5 -5 0 0 T0 13",
                                (i % 3 == 0 ? light : shade).WithAlpha(i % 3 == 0 ? 0.16f : 0.05f),
                                0.16f + i % 5 * 0.09f
                            )
                    );
                // Joints between the rails and the stiles.
                page.Path("M9.5 0 V223 M90.5 0 V223 M9.5 98 H90.5 M9.5 121 H90.5", shade.WithAlpha(0.16f), 0.5f);
                // The upper panel is sunk, and the modelled pane covers most of it: 0.6 by 0.55 m
                // of glass over a field of about 0.62 by 0.6.
                DrawPanel(page, 14, 15, 72, 70, 1, isRaised: false);
                // The lower pair leaves 11 units free at the outer edges and 8 in the middle.
                DrawPanel(page, 11, 123, 35, 80, 1, isRaised: true);
                DrawPanel(page, 54, 123, 35, 80, 1, isRaised: true);
                // Shade for the fittings that are modelled: a patch behind the letter box, and a
                // dark spot with a flare below it that falls at x 0.36, straight under the knob.
                page.Box(25, 106, 50, 13, shade.WithAlpha(0.1f), round: 2)
                    .Circle(89, 124, 1.6f, shade.WithAlpha(0.5f))
                    .Path("M88.5 124 L87.9 128 H90.1 L89.5 124 Z", shade.WithAlpha(0.5f));
                // Dirt that thickens towards the foot. The boxes start 2.2 units higher each time
                // and run off the page, so one faint layer near 208 grows to seven at the bottom
                // edge. The first lies wholly below the page.
                for (var i = 0; i < 8; i++)
                    page.Box(0, 223 - i * 2.2f, 100, 30, shade.WithAlpha(0.03f));
                // Where paint has flaked off, and where somebody small wanted to come in.
                for (var i = 0; i < 26; i++)
                    page.At(
                        i % 2 == 0 ? 9 + i * 3.2f : page.Random.Value * Sketch.Width,
                        i % 2 == 0 ? 203.5f - i % 4 : 125 + page.Random.Value * 90,
                        flake =>
                            flake
                                .Path("M-1.2 0.3 L-0.5 -0.5 L0.6 -0.4 L1.2 0.2 L0.3 0.8 Z", light)
                                .Path(
                                    "M-1.2 0.1 L-0.5 -0.7 L0.6 -0.6 L1.1 0 L0.3 0.6 Z",
                                    Palette.Walnut.Lighter(0.25f)
                                ),
                        i * 50,
                        0.5f + i % 3 * 0.25f
                    );
                // Three sets of four claw marks. Claws are 2 units apart and every other one
                // starts 2 lower, so the second of the first set is M26 174 q2 8 1 17. Formatting
                // is invariant because some cultures would write -1.25 with a comma, which
                // separates coordinates in a path.
                foreach (var (x, y, lean) in ((float, float, float)[])[(24, 172, 2), (67, 160, -2.5f), (73, 181, 1)])
                    for (var claw = 0; claw < 4; claw++)
                        page.Path(
                            FormattableString.Invariant(
                                $"M{x + claw * 2} {y + claw % 2 * 2} q{lean} 8 {lean * 0.5f} 17"
                            ),
                            light.WithAlpha(0.75f),
                            0.45f
                        );
            }
        );

    /// <summary>A moulding that the light from above catches below, and a field that it catches above.</summary>
    private static void DrawPanel(Sketch page, float x, float y, float width, float height, float scale, bool isRaised)
    {
        var (wood, shade) = (Colour.White.Darker(0.08f), Palette.Ink);
        // Painted from the outside inwards, each step covering the middle of the last, so the
        // order matters. First comes a dark rectangle, with light along its bottom and right
        // edges.
        page.Box(x, y, width, height, shade.WithAlpha(0.34f), round: scale)
            .Path(Corner(scale), Colour.White.WithAlpha(0.7f), 1.1f * scale);
        // Leaves 2.4 units of the dark rectangle showing as a border, times the scale.
        Inset(2.4f * scale, wood.Darker(0.13f));
        // A sunk panel is finished with its flat, darker middle.
        if (!isRaised)
            return;
        // The field starts 6 units in from each side, times the scale, so a raised panel must be
        // more than 12 such units wide and high to have one. Its lower right edges are dark where
        // the outer ones were light, which makes it seem to stand out.
        Inset(6 * scale, Colour.White.Darker(0.02f));
        page.Path(Corner(6 * scale), shade.WithAlpha(0.3f), 0.9f * scale);

        void Inset(float by, Colour colour) => page.Box(x + by, y + by, width - by * 2, height - by * 2, colour);

        // An open line along the bottom and up the right side, set in by the given amount. For the
        // left lower panel and 1 it is M12 202 H45 V124. Invariant, as a decimal comma would spoil
        // the path.
        string Corner(float by) =>
            FormattableString.Invariant($"M{x + by} {y + height - by} H{x + width - by} V{y + by}");
    }

    /// <summary>
    /// Above, a brass plate that a cat has asked to be let in at; below, a doormat's bristles in their border.
    /// </summary>
    private static Texture Welcome =>
        Sketch.Paint(
            nameof(Welcome),
            512,
            410,
            page =>
            {
                // Units from the top of a page that is 80 high: the mat's part starts at 24 and
                // the plate's detail ends at 21.5. The door's mapping by 0.28 and 0.7 depends on
                // these, so they change together.
                const float Mat = 24,
                    Plate = 21.5f;
                var (brass, coir) = (Palette.Brass.Darker(0.05f), Palette.Cardboard.Darker(0.1f));
                // Bristles are scattered over the whole page and the brass is laid on afterwards,
                // hiding those that fell in its part. The other way round, the plate would be
                // hairy.
                page.Fill(coir)
                    .Box(5, Mat + 4, 90, 48, Palette.Forest.Darker(0.2f), outline: 3)
                    .Scatter(4000, 2, hair => hair.Line(-0.5f, 0, 0.5f, 0.3f, Palette.Walnut.WithAlpha(0.4f), 0.3f))
                    .Scatter(3400, 2, hair => hair.Line(-0.5f, 0, 0.5f, 0.3f, Palette.Butter.WithAlpha(0.5f), 0.3f))
                    .Box(0, 0, 100, Mat - 1, brass)
                    .Box(0, 0, 100, 6, brass.Lighter(0.2f))
                    .Box(0, Plate - 5, 100, 6, brass.Darker(0.12f))
                    .Path("M8 22 L30 0 H42 L20 22 Z M48 22 L70 0 H73 L51 22 Z", Palette.China.WithAlpha(0.28f));
                // Fine scratches across the plate. Steps of 37 round 90 give the starts 0, 37, 74,
                // 21 and so on without a repeat in these 60, so they look strewn although nothing
                // is random. The last ends at 21.44, just within the plate.
                for (var i = 0; i < 60; i++)
                    page.Line(
                        i * 37 % 90,
                        i * 0.36f,
                        i * 37 % 90 + 14,
                        i * 0.36f + 0.2f,
                        brass.Darker(0.4f).WithAlpha(0.14f),
                        0.25f
                    );
                // Claw marks as on the door but shorter and closer. They start at 2 or 4 and run
                // down 15, which keeps them on the plate.
                foreach (var (x, lean) in ((float, float)[])[(24, 2), (62, -3), (70, 1)])
                    for (var claw = 0; claw < 4; claw++)
                        page.Path(
                            FormattableString.Invariant(
                                $"M{x + claw * 1.7f} {2 + claw % 2 * 2} q{lean} 7 {lean * 0.6f} 15"
                            ),
                            Palette.Walnut.WithAlpha(0.5f),
                            0.35f
                        );
                // A screw in each corner: a dark rim, a paler head shifted a little up and left so
                // that more shadow shows below it, and a slot across.
                foreach (var x in (float[])[3, 97])
                foreach (var y in (float[])[3.5f, 18.5f])
                    page.Circle(x, y, 1.3f, brass.Darker(0.45f))
                        .Circle(x - 0.15f, y - 0.15f, 1, brass.Lighter(0.2f))
                        .Line(x - 0.8f, y + 0.4f, x + 0.6f, y - 0.6f, brass.Darker(0.5f), 0.3f);
            }
        );

    /// <summary>One that nobody sees from above.</summary>
    private static Model Stack() =>
        new Model()
            .Solid(Block(0.7f, 1, 0.7f), Patterns.Bricks(Palette.Brick))
            .Solid(Block(0.8f, 0.08f, 0.8f).At(y: 1), Patterns.Plaster(Palette.Concrete));

    /// <summary>
    /// The stack with a flue for when it is seen from above. The flue is a pile of discs rather
    /// than a pipe: terracotta up to 1.09, a smaller dark one 1.5 mm higher that leaves a ring
    /// showing, and bars that end at 1.093. They start 2 mm inside the cap, whose top is at 1.08.
    /// </summary>
    public static Model Chimney() =>
        Stack()
            // A flue that nobody has used since the boiler came.
            .Add(Cylinder(0.17f, 0.012f, sides: 20).At(-0.18f, 1.078f), Palette.Terracotta)
            .Add(Cylinder(0.14f, 0.0135f, sides: 20).At(-0.18f, 1.078f), Palette.Ink)
            .Add(Block(0.29f, 0.014f, 0.016f).Row(3, z: 0.07f).At(-0.18f, 1.079f), Palette.Steel);

    /// <summary>
    /// The three brackets fall at a sixth, a half and five sixths of the height: 0.83, 2.5 and 4.17
    /// for a pipe of 5. The pipe stands 1.5 cm off the wall and the brackets reach back to it. It
    /// starts 8 cm above the ground, so its top is that much above the given height.
    /// </summary>
    public static Model Drainpipe(float height) =>
        new Model()
            .Add(Cylinder(0.045f, height, sides: 12).At(0, 0.08f, -0.06f), Palette.Slate)
            .Add(Block(0.13f, 0.04f, 0.12f).Row(3, y: height / 3).At(0, height / 2, -0.06f), Palette.Slate.Darker());
}
