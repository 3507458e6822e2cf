/*
 * Builds crockery and glassware as breakable props. The factories assemble a Model from turned
 * profiles, handles and thin decorations and pass it to China, which adds the gloss, the body, the
 * grip and the breaking; jars get there through Jar, and vases through the private Vase with a
 * body from Urn. Props with a liquid in them chain Spills onto the result. Bands, spots and prints
 * are separate surfaces close to the wall they decorate, so a change to a wall's radius or side
 * count has to be carried over to them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>China and glass. All of it breaks.</summary>
public static class Crockery
{
    internal static readonly Colour Tea = Colour.Hex(0xB5652E);

    /// <summary>
    /// Body, paper, lid and the jam prints share this count, so their flat faces line up. A
    /// 20-sided ring of radius 0.0468 comes in to 0.0468 * cos 9° = 0.0462 at the middle of a face,
    /// less than the paper's 0.0465 at its corners, so with another count the paper could show
    /// through.
    /// </summary>
    private const int JarSides = 20;

    /// <summary>Metres from a jar's middle to what is printed on its label.</summary>
    private const float JarLabel = 0.0468f;

    /// <summary>
    /// The profile runs out along the underside, over the rim and back to the axis, which closes
    /// the solid. Colour goes by position: (0.104, 0.022) passes both tests and takes the rim
    /// colour, (0.1, 0.021) is too far in and (0.118, 0.017) too low, so those two stay china.
    /// </summary>
    public static Prop Plate(Colour? rim = null) =>
        China(
            "Plate",
            InteractionObject.Plate,
            new Model().Add(
                Lathe(
                    [
                        (0, 0),
                        (0.07f, 0),
                        (0.118f, 0.017f),
                        (0.12f, 0.024f),
                        (0.104f, 0.022f),
                        (0.1f, 0.021f),
                        (0.07f, 0.009f),
                        (0, 0.009f),
                    ],
                    sides: 32
                ),
                at => at.XZ.Length() > 0.102f && at.Y > 0.02f ? rim ?? Palette.Cobalt : Palette.China
            )
        );

    /// <summary>
    /// The band's flare is the slope of the wall behind it: from (0.086, 0.041) to (0.1, 0.08) the
    /// radius grows by 0.014 over 0.039, about 0.36. At the band's height of 0.062 the wall is near
    /// 0.0935, so 0.0945 clears it by a millimetre.
    /// </summary>
    public static Prop Bowl(Colour? glaze = null) =>
        China(
            "Bowl",
            InteractionObject.Plate,
            new Model()
                .Add(
                    Vessel(
                        [(0.045f, 0), (0.048f, 0.009f), (0.067f, 0.02f), (0.086f, 0.041f), (0.1f, 0.08f)],
                        0.008f,
                        sides: 24
                    ),
                    glaze ?? Palette.Mustard
                )
                .Add(Band(0.0945f, 0.062f, flare: 0.36f, sides: 24), Palette.China)
        );

    public static Prop Teacup(Colour? glaze = null) =>
        China(
            "Cup",
            InteractionObject.Cup,
            new Model()
                .Add(
                    Vessel(
                        [(0.028f, 0), (0.031f, 0.008f), (0.048f, 0.033f), (0.054f, 0.072f)],
                        wall: 0.004f,
                        sides: 24
                    ),
                    glaze ?? Palette.Pink
                )
                .Add(Ear(0.046f, 0.042f, 0.019f), Palette.Brass)
                .Add(Spots(0.0505f, 0.05f, 0.008f, flare: 0.17f), Palette.China),
            pieces: 4
        );

    /// <summary>
    /// The heart is bent round 0.0474, just outside the wall's 0.047, and with the wall's 20 sides.
    /// It needs no flare, as the wall is straight from 0.01 upwards.
    /// </summary>
    public static Prop Mug(Colour? glaze = null) =>
        China(
            "Mug",
            InteractionObject.Cup,
            new Model()
                .Add(Vessel([(0.042f, 0), (0.047f, 0.01f), (0.047f, 0.105f)], sides: 20), glaze ?? Palette.Tomato)
                .Add(Ear(0.045f, 0.055f, 0.029f), glaze ?? Palette.Tomato)
                .Add(Print(Contours.Heart(0.04f, points: 28), 0.0474f, sides: 20).At(y: 0.058f), Palette.China),
            pieces: 4
        );

    public static Prop Teapot(Colour? glaze = null)
    {
        var colour = glaze ?? Palette.Teal;
        // The body ends open at (0.049, 0.135); the lid starts wider and lower, at (0.053, 0.133),
        // and so covers the opening. The spout begins 0.075 from the axis, inside a wall that is
        // about 0.09 out at that height, which hides the joint.
        var model = new Model()
            .Add(
                Lathe(
                    [
                        (0, 0),
                        (0.055f, 0),
                        (0.071f, 0.011f),
                        (0.083f, 0.029f),
                        (0.0905f, 0.052f),
                        (0.091f, 0.076f),
                        (0.085f, 0.099f),
                        (0.071f, 0.12f),
                        (0.049f, 0.135f),
                    ],
                    sides: 28
                ),
                colour
            )
            .Add(
                Lathe(
                    [(0.053f, 0.133f), (0.052f, 0.138f), (0.043f, 0.147f), (0.025f, 0.155f), (0.009f, 0.158f)],
                    sides: 24
                ),
                Palette.China
            )
            .Add(Sphere(0.0145f, sides: 12).At(y: 0.171f), Palette.China)
            .Add(
                Tube(
                    [(-0.075f, 0.05f, 0), (-0.12f, 0.075f, 0), (-0.132f, 0.115f, 0), (-0.155f, 0.135f, 0)],
                    0.021f,
                    0.01f,
                    steps: 2
                ),
                colour
            )
            .Add(Ear(0.08f, 0.078f, 0.04f), colour)
            .Add(Spots(0.091f, 0.068f, 0.013f), Palette.China);
        return China("Teapot", InteractionObject.Vase, model, mass: 1).Spills(Tea);
    }

    public static Prop Vase(Colour? glaze = null) => Vase(Urn(glaze ?? Palette.Cobalt));

    public static Prop VaseOfFlowers(Colour? glaze = null)
    {
        var model = Urn(glaze ?? Palette.Mint)
            .Solid(Block(0.12f, 0.28f, 0.12f))
            .Solid(Block(0.15f, 0.12f, 0.15f).At(y: 0.37f));
        Colour[] petals = [Palette.Tomato, Palette.China, Palette.Pink, Palette.Orange, Palette.Lavender];
        // Steps of 72 degrees suit exactly five flowers: a sixth would land on the first one's
        // bearing. The first argument runs 0.17, 0.2, 0.23, 0.17, 0.2, so neighbours differ. The
        // flowers start at 0.19, just under the urn's inner floor at 0.2, which hides their lower
        // ends.
        for (var i = 0; i < petals.Length; i++)
            model.Add(
                Plants.Flower(0.17f + i % 3 * 0.03f, petals[i]),
                new Vector3(0, 0.19f, 0),
                turn: i * 72,
                scale: 1.25f
            );
        return Vase(model).Spills(Palette.SkyBlue.Lighter(0.3f));
    }

    /// <summary>Kilograms: so light that whatever hits it sends it flying.</summary>
    public const float EmptyBottle = 0.12f;

    /// <summary>Cherry pop, by its label. The neck is empty, and so paler.</summary>
    public static Prop Bottle(Colour? glass = null, float mass = 0.8f)
    {
        const int Sides = 18;
        // The pictures are turned by 13 or 5 degrees, so their faces do not line up with the
        // paper's. Even at the middle of a face they are 0.0416 * cos 10° = 0.041 out, still
        // beyond the paper's 0.0405.
        const float Full = 0.21f,
            // Clear of the corners that the label turns.
            Picture = 0.0416f;
        (float Radius, float Height)[] wall =
        [
            (0.04f, 0.008f),
            (0.04f, 0.145f),
            (0.038f, 0.163f),
            (0.032f, 0.181f),
            (0.0225f, 0.199f),
            (0.0165f, 0.216f),
            (0.0145f, 0.235f),
            (0.014f, 0.252f),
        ];
        var colour = glass ?? Palette.Forest;
        var picture = new Model()
            .Add(Print(0.015f, 0.015f, Picture, Sides).At(y: 0.078f).Turned(y: 13), Palette.Berry)
            .Add(Print(0.015f, 0.015f, Picture, Sides).At(y: 0.074f).Turned(y: -13), Palette.Berry)
            .Add(Print(0.026f, 0.009f, Picture, Sides).At(y: 0.099f).Turned(y: 5), Palette.Leaf)
            .Add(Print(0.044f, 0.0035f, Picture, Sides).At(y: 0.057f), colour);
        // The glass darkens towards its foot: by 0.12 at height 0, by 0.06 at 0.105 and by nothing
        // at 0.21. Its wall ends open at 0.252, inside the cap, which starts at 0.25 and is closed
        // on top. The same picture goes on twice, half a turn apart.
        var model = new Model()
            .Add(
                Lathe([(0, 0), (0.036f, 0), .. wall], Sides),
                at => at.Y > Full ? colour.Lighter(0.3f) : colour.Darker(0.12f * (1 - at.Y / Full))
            )
            .Add(Sheet(1, wall.Length - 2, Glint), colour.Lighter(0.55f))
            .Add(Lathe([(0.0405f, 0), (0.0405f, 0.08f)], Sides).At(y: 0.045f), Palette.Cream)
            .Add(picture)
            .Add(picture, turn: 180)
            .Add(
                Lathe([(0.0185f, 0), (0.0185f, 0.007f), (0.0165f, 0.009f), (0.0165f, 0.034f), (0, 0.036f)], 12)
                    .At(y: 0.25f),
                Palette.Tomato
            );
        // With no glass given, the bottle is Forest and its drink Berry; a given glass colours
        // both.
        return China("Bottle", InteractionObject.Bottle, model, mass).Spills((glass ?? Palette.Berry).Darker(0.1f));

        // From its shoulder up, as a window is mirrored there.
        Vector3 Glint(float across, float up)
        {
            // Turns up, from 0 to 1, into a place in the wall array: with 8 points it runs from 1
            // to 7, so the sheet's 6 steps fall on the wall's own points and the glint bends where
            // the glass does.
            var at = 1 + up * (wall.Length - 2);
            // At up = 1 the place is 7, the last index, and Min keeps the upper neighbour from
            // running past the end. The fraction is 0 there, so using one point twice changes
            // nothing.
            var (below, above) = (wall[(int)at], wall[Math.Min((int)at + 1, wall.Length - 1)]);
            var radius = Scalar.Lerp(below.Radius, above.Radius, at % 1) + 0.0006f;
            var (sin, cos) = MathF.SinCos(0.7f - 0.3f * across);
            return new(-sin * radius, Scalar.Lerp(below.Height, above.Height, at % 1), -cos * radius);
        }
    }

    public static Prop JamJar(Colour? jam = null)
    {
        var fruit = jam ?? Palette.Berry;
        var label = new Model()
            .Add(Print(0.024f, 0.024f, JarLabel, JarSides).At(y: 0.045f), fruit)
            .Add(Print(0.014f, 0.006f, JarLabel + 0.0002f, JarSides).At(y: 0.059f).Turned(y: -5), Palette.Leaf);
        return Jar("Jam jar", fruit, label).Spills(fruit);
    }

    /// <summary>No mechanic is without one.</summary>
    public static Prop NutJar(Colour? metal = null)
    {
        var steel = metal ?? Palette.Steel;
        // The smaller spot lies 0.2 mm in front of the six-sided one, so that it shows as the hole
        // of a nut. Unlike JamJar, this one chains no Spills.
        var label = new Model()
            .Add(Spot(0.014f, JarLabel, sides: 6).At(y: 0.048f), steel.Darker())
            .Add(Spot(0.0065f, JarLabel + 0.0002f).At(y: 0.048f), Palette.Cream);
        return Jar("Jar of nuts", steel, label);
    }

    /// <summary>The steps that all glazed things share.</summary>
    public static Prop China(
        string name,
        InteractionObject kind,
        Model model,
        float mass = 0.5f,
        int pieces = 6,
        Colour? inside = null
    ) =>
        Prop.Named(name)
            .Looks(model.Glossy())
            .Body(mass, kind, SurfaceMaterial.Glass)
            .Grabbable()
            .Breaks(into: pieces, inside: inside, wall: 0.004f);

    /// <summary>What was in it still sticks to the inside of its shards.</summary>
    private static Prop Jar(string name, Colour contents, Model label) =>
        China(
            name,
            InteractionObject.Glass,
            new Model()
                .Add(Cylinder(0.046f, 0.105f, round: 0.012f, sides: JarSides), contents)
                .Add(Lathe([(0.0465f, 0.028f), (0.0465f, 0.068f)], JarSides), Palette.Cream)
                .Add(label)
                .Add(label, turn: 180)
                .Add(Cylinder(0.044f, 0.022f, round: 0.004f, sides: JarSides).At(y: 0.102f), Palette.Brass),
            pieces: 6,
            inside: contents.Darker(0.2f)
        );

    private static Prop Vase(Model look) => China("Vase", InteractionObject.Vase, look, mass: 1, pieces: 7);

    /// <summary>
    /// One profile climbs the outside, turns over the lip at 0.285 and comes down to the axis at
    /// 0.2, so there is no hollow below that. VaseOfFlowers counts on this floor to hide its
    /// stalks.
    /// </summary>
    private static Model Urn(Colour glaze) =>
        new Model()
            .Add(
                Lathe(
                    [
                        (0, 0),
                        (0.052f, 0),
                        (0.054f, 0.018f),
                        (0.067f, 0.038f),
                        (0.081f, 0.064f),
                        (0.09f, 0.095f),
                        (0.092f, 0.125f),
                        (0.088f, 0.153f),
                        (0.076f, 0.181f),
                        (0.057f, 0.205f),
                        (0.041f, 0.22f),
                        (0.037f, 0.236f),
                        (0.04f, 0.258f),
                        (0.058f, 0.285f),
                        // Inside, as deep as anybody sees.
                        (0.052f, 0.285f),
                        (0.032f, 0.25f),
                        (0.032f, 0.21f),
                        (0, 0.2f),
                    ],
                    sides: 20
                ),
                glaze
            )
            .Add(Band(0.039f, 0.232f), Palette.Brass)
            .Add(Spots(0.0925f, 0.122f, 0.018f), Palette.China);

    /// <param name="sides">As many as the wall has, or its corners come through.</param>
    private static Shape Band(float radius, float y, float flare = 0, int? sides = null) =>
        Lathe([(radius - flare * 0.006f, y - 0.006f), (radius + flare * 0.006f, y + 0.006f)], sides);

    /// <summary>A handle on the right of a wall at that radius.</summary>
    private static Shape Ear(float wall, float y, float size) =>
        Tube(
            [
                .. Contours
                    .Arc(size, -110, 110, steps: 9, wall + size * 0.25f, y)
                    .Select(point => (point.X, point.Y, 0f)),
            ],
            size * 0.25f,
            steps: 1,
            sides: 7
        );

    /// <summary>
    /// The spot is raised first and then repeated round the axis; flare leans it to match a sloping
    /// wall.
    /// </summary>
    private static Shape Spots(float wall, float y, float size, int count = 7, float flare = 0) =>
        Spot(size, wall, flare).At(y: y).Around(count);
}
