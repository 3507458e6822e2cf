/*
 * Builds the fixed tables of the house, each as one model whose top surface lies at a known height
 * that is also handed to WithLedge. Dining, Plain and Desk start from FourLegged, which works out
 * the leg positions and puts an Apron under the top; Coffee calls Apron itself, and Pedestal does
 * without one. Models are centred on x and z and stand on y = 0, with their front towards negative
 * z. Heights are counted down from the top surface, so a new height or thickness moves the parts
 * below it too.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things to jump on and push things off.</summary>
public static class Tables
{
    /// <summary>
    /// Also the default argument of Plain, so it has to stay a compile-time constant.
    /// </summary>
    public const float Height = 0.75f;

    private const float TopThickness = 0.05f;

    /// <summary>
    /// A runner of cloth crosses the middle from front to back, with a pointed flap hanging at
    /// either end. The same colour gives the check and, lightened, the hem.
    /// </summary>
    public static Prop Dining(float width = 1.5f, float depth = 0.9f, Colour? cloth = null)
    {
        const float Drop = 0.14f,
            Half = 0.2f,
            Hem = 0.014f;
        var check = Patterns.Gingham(cloth ?? Palette.Tomato);
        var hem = (cloth ?? Palette.Tomato).Lighter(0.15f);
        // Drawn with its upper edge at y = 0, so that lifting it by Height hangs it from the
        // table's edge: its sides end 0.14 below the top and its point 0.24, which is 0.51 above
        // the floor. The hem's rods repeat the point and the corner, so they must change along
        // with this outline.
        var flap = Extrusion([(-Half, 0), (-Half, -Drop), (0, -Drop - 0.1f), (Half, -Drop), (Half, 0)], 0.004f);
        // A cat walks round the legs, also where chairs stand at the table.
        var model = FourLegged(width, depth, Height, Palette.Honey, Palette.Cream, overhang: (0.3f, 0.25f))
            .Add(Block(Half * 2, 0.004f, depth + 0.008f).At(y: Height - 0.003f), check)
            .Add(Box(Hem, 0.006f, depth + 0.01f, 0.0025f).At(Half - Hem / 2, Height - 0.003f).Paired(), hem)
            .Add(
                Rod(new(0, -Drop - 0.1f, 0), new(Half, -Drop, 0), 0.005f, sides: 6)
                    .At(y: Height)
                    .Paired()
                    .Row(2, z: depth + 0.004f),
                hem
            )
            .Add(flap.At(y: Height).Row(2, z: depth + 0.004f), check);
        return Prop.Named("Dining table").Looks(model).Fixed().WithLedge(Height);
    }

    /// <summary>
    /// The ledge follows the height given here, not the constant. The top always shows grain, while
    /// a cream frame would be plain, as Sawn decides.
    /// </summary>
    public static Prop Plain(float width = 1.2f, float depth = 0.7f, float height = Height, Colour? wood = null) =>
        Prop.Named("Table")
            .Looks(FourLegged(width, depth, height, wood ?? Palette.Honey, wood ?? Palette.Honey))
            .Fixed()
            .WithLedge(height);

    public static Prop Coffee()
    {
        // The slab fills the last 0.045 below this, from 0.405 up. The apron spans 0.36 to 0.41
        // and so sinks 5 mm into the slab, which leaves no seam.
        const float Low = 0.45f;
        var model = new Model()
            .Solid(
                Slab(Contours.RoundedRectangle(1.1f, 0.6f, 0.2f, steps: 7), 0.045f, bevel: 0.012f).At(y: Low - 0.045f),
                Patterns.Wood(Palette.Oak)
            )
            .Add(Apron(0.78f, 0.05f, 0.36f), new Vector3(0, Low - 0.09f, 0))
            .Solid(Fittings.TurnedLeg(Low - 0.05f).AtCorners(0.38f, 0.17f), Patterns.Wood(Palette.Walnut))
            .Add(Fittings.Doily(0.2f), new Vector3(0, Low, 0));
        return Prop.Named("Coffee table").Looks(model).Fixed().WithLedge(Low);
    }

    /// <summary>Round, on a single pillar.</summary>
    public static Prop Pedestal(float height = 0.5f, float radius = 0.27f)
    {
        // The three blocks under the round top have no finish. Their sides of 1.9 and 1.1 radii
        // are nearly in the ratio of the square root of three to one, so turned about the middle
        // they make up an almost regular hexagon, with flats at 0.95 and corners at 1.1 of the
        // radius. The feet have fixed sizes, and only the pillar, 0.16 shorter than the table,
        // takes up a change of height.
        var model = new Model()
            .Add(Cylinder(radius, 0.035f, round: 0.012f).At(y: height - 0.035f), Patterns.Wood(Palette.Oak))
            .Solid(Block(radius * 1.9f, 0.035f, radius * 1.1f).At(y: height - 0.035f).Around(3))
            .Solid(Fittings.TurnedLeg(height - 0.16f, 0.045f).At(y: 0.13f), Patterns.Wood(Palette.Walnut))
            .Add(
                Tube(
                        [
                            new(0, 0.2f, 0.01f),
                            new(0, 0.195f, 0.07f),
                            new(0, 0.14f, 0.125f),
                            new(0, 0.07f, 0.15f),
                            new(0, 0.026f, 0.185f),
                            new(0, 0.018f, 0.235f),
                        ],
                        along => 0.025f - 0.008f * along,
                        steps: 2,
                        sides: 12
                    )
                    .Around(3),
                Patterns.Wood(Palette.Walnut)
            )
            .Add(Fittings.Doily(radius * 0.75f), new Vector3(0, height, 0));
        return Prop.Named("Side table").Looks(model).Fixed().WithLedge(height);
    }

    public static Prop Desk(float width = 1.3f)
    {
        const float Depth = 0.62f;
        // The drawers sit on the front of the apron, whose face FourLegged puts at 0.09 - 0.02 =
        // 0.07 behind the edge of the top. Another overhang or Proud there needs another 0.07
        // below. Add changes the model in place, so the loop can drop its result.
        var model = FourLegged(width, Depth, Height, Palette.Oak, Palette.Walnut);
        foreach (var x in new[] { -width * 0.2f, width * 0.2f })
            model.Add(
                Fittings.DrawerFront(width * 0.36f, 0.08f, Palette.Oak),
                new Vector3(x, Height - 0.135f, 0.07f - Depth / 2)
            );
        return Prop.Named("Desk").Looks(model).Fixed().WithLedge(Height);
    }

    /// <param name="overhang">Metres from each leg's middle to the edges of the top, along x and z.</param>
    private static Model FourLegged(
        float width,
        float depth,
        float height,
        Colour top,
        Colour frame,
        (float X, float Z)? overhang = null
    )
    {
        // How far the apron reaches beyond the middle of the legs.
        const float Proud = 0.02f;
        // From here on x and z are the legs' distances from the centre. Dining's 1.5 by 0.9 with
        // an overhang of 0.3 and 0.25 puts them at 0.45 and 0.2, and makes its apron 0.94 by 0.44.
        // The top must be wider than twice the overhang, or these turn negative.
        var (x, z) = overhang ?? (0.09f, 0.09f);
        (x, z) = (width / 2 - x, depth / 2 - z);
        return new Model()
            .Solid(Box(width, TopThickness, depth, round: 0.02f).At(y: height - TopThickness), Patterns.Wood(top))
            .Add(
                Apron((x + Proud) * 2, 0.09f, (z + Proud) * 2, frame),
                new Vector3(0, height - TopThickness - 0.09f, 0)
            )
            .Solid(Fittings.TurnedLeg(height - TopThickness, 0.045f).AtCorners(x, z), Sawn(frame));
    }

    /// <summary>
    /// The frame under a top. A cat sees the boards of the top through it, and the battens that hold them.
    /// </summary>
    private static Model Apron(float width, float height, float depth, Colour? wood = null)
    {
        const float Thick = 0.025f;
        const float Batten = 0.02f;
        var colour = Sawn(wood ?? Palette.Walnut);
        // The front and back boards run the full width and the side boards fit between them, so no
        // faces overlap at the corners. The battens end flush with the upper edge, right under the
        // top.
        return new Model()
            .Add(Block(width, height, Thick).Row(2, z: depth - Thick), colour)
            .Add(Block(Thick, height, depth - Thick * 2).Row(2, x: width - Thick), colour)
            .Add(Block(0.05f, Batten, depth - Thick * 2).At(y: height - Batten).Row(2, x: width * 0.4f), colour);
    }

    /// <summary>Its grain shows, unless it is painted.</summary>
    private static Finish Sawn(Colour frame) => frame == Palette.Cream ? frame : Patterns.Wood(frame);
}
