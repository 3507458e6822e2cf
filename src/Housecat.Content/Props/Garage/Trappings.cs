/*
 * Makes a garage's wall and floor dressing, along with a creeper that has a body of its own. The
 * floor marks go through Marking and are layered in multiples of Film, while the poster is painted
 * as a picture and framed by WallArt. Pipes derives its number of brackets from its length: 4
 * gives (int)(4 / 1.2) + 1 = 4, set 1.1 apart, so the outer ones at 1.65 either side stay within
 * the pipes' ends. Any shorter than 1.2 has a single bracket in the middle.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What marks a garage's walls and floor.</summary>
public static class Trappings
{
    /// <summary>Metres above the floor, so that paint doesn't flicker against it.</summary>
    private const float Film = 0.003f;

    /// <summary>A dream car against a sunset.</summary>
    public static Prop Poster(string slogan = "VROOM!", Colour? paint = null, float width = 0.6f)
    {
        var colour = paint ?? Palette.Tomato;
        // The key names all that changes the picture, slogan and colour; width is left out because
        // it only sizes the finished painting. The page is 100 units wide and so about 133 tall,
        // which is why the road, from 88 down and 46 high, reaches the bottom. Later shapes cover
        // earlier ones, so the sun has to come before the road and the car.
        var picture = Sketch.Paint(
            (nameof(Poster), slogan, colour),
            192,
            256,
            page =>
                page.Fill(Palette.SkyBlue, Palette.Butter)
                    .Circle(50, 62, 30, Palette.Orange)
                    .Box(0, 88, 100, 46, Palette.Navy)
                    .Path("M26 72 L36 56 H62 L74 72 Z", Palette.Frost)
                    .Box(10, 70, 80, 19, colour, round: 7)
                    .Circle(86, 77, 3, Palette.Lemon)
                    .Circle(29, 89, 9, Palette.Ink)
                    .Circle(71, 89, 9, Palette.Ink)
                    .Circle(29, 89, 4, Palette.Silver)
                    .Circle(71, 89, 4, Palette.Silver)
                    .Text(slogan, 50, 115, 17, Palette.Cream)
        );
        return WallArt.Painting(picture, width, Palette.Charcoal).Renamed("Poster");
    }

    /// <summary>
    /// A four-pointed star, smoothed into a blob and flattened along Z. At the default size its
    /// radii are 0.3 and 0.1875. The two drops lie at 0.55 of the size along X, beyond the blob's
    /// tips at 0.5, so they stay apart from it.
    /// </summary>
    public static Prop OilStain(float size = 0.6f, Colour? colour = null) =>
        Marking(
            "Stain",
            new Model()
                .Add(
                    Slab(Contours.Smooth(Contours.Star(size / 2, size / 3.2f, points: 4), isClosed: true), Film)
                        .Scaled(1, 1, 0.7f),
                    colour ?? Palette.Slate
                )
                .Add(Disc(size / 12, sides: 8).At(size * 0.55f, Film, size * 0.2f).Around(2), colour ?? Palette.Slate)
        );

    /// <summary>Painted round a parking place, which is open towards +X.</summary>
    public static Prop ParkingLines(float length = 4.4f, float width = 2.1f) =>
        Marking(
            "Parking lines",
            new Model()
                .Add(Patch(length, 0.08f).At(y: Film).Row(2, z: width), Palette.SafetyYellow)
                .Add(Patch(0.08f, width + 0.08f).At(-length / 2, Film), Palette.SafetyYellow)
        );

    /// <summary>Keep-clear stripes, for the floor before a gate.</summary>
    public static Prop Hatching(float width = 2) =>
        Marking(
            "Hatching",
            new Model().Add(
                Slab([(-0.17f, -0.15f), (-0.05f, -0.15f), (0.17f, 0.15f), (0.05f, 0.15f)], Film)
                    .Row((int)(width / 0.26f), x: 0.26f),
                Palette.SafetyYellow
            )
        );

    /// <summary>
    /// The lid is Film * 2 high, so the slots are laid at Film * 3 to clear its top. The outer
    /// slots' corners are about 0.17 from the centre, within the lid's radius of 0.2.
    /// </summary>
    public static Prop Drain() =>
        Marking(
            "Drain",
            new Model()
                .Add(Cylinder(0.2f, Film * 2, sides: 16), Palette.Steel)
                .Add(Patch(0.025f, 0.24f).At(y: Film * 3).Row(5, x: 0.055f), Palette.Ink)
        );

    /// <summary>The board on which he slides under the car.</summary>
    public static Prop Creeper() =>
        Prop.Named("Creeper")
            .Looks(
                new Model()
                    .Add(Box(0.36f, 0.03f, 0.8f).At(y: 0.05f), Palette.Tomato)
                    .Add(Blob(0.28f, 0.06f, 0.16f, squareness: 0.6f).At(0, 0.09f, 0.28f), Palette.Charcoal)
                    .Add(Sphere(0.028f, sides: 8).At(y: 0.028f).AtCorners(0.14f, 0.33f), Palette.Ink)
                    .Solid(Block(0.36f, 0.08f, 0.8f))
            )
            .Body(3);

    /// <summary>Runs along a wall by its middle.</summary>
    public static Prop Pipes(float length = 4) =>
        Prop.Named("Pipes")
            .Looks(
                new Model()
                    .Add(Rod(new(-length / 2, 0, 0), new(length / 2, 0, 0), 0.04f, sides: 8), Palette.Copper)
                    .Add(Rod(new(-length / 2, -0.12f, 0), new(length / 2, -0.12f, 0), 0.025f, sides: 8), Palette.Teal)
                    .Add(Block(0.04f, 0.24f, 0.1f).At(y: -0.17f).Row((int)(length / 1.2f) + 1, x: 1.1f), Palette.Slate)
                    .Glossy()
                    .Floating()
            )
            .Fixed();

    /// <summary>
    /// Mounts each floor mark the same way, so a change here reaches the stain, the lines, the
    /// stripes and the drain together.
    /// </summary>
    private static Prop Marking(string name, Model model) =>
        Prop.Named(name).Looks(model.Floating()).Fixed().Shadowless();
}
