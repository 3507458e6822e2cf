/*
 * Builds a stack of tyres topped by a board, and a single tyre on a rope, from one shared
 * cross-section. Stack cuts Section into lower side, tread and upper side, so that the tread can
 * have its own finish, and repeats them for each tyre. Swing instead closes Section into a ring by
 * adding its first point again, and hangs it with its centre at drop below the origin.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Old tyres, to climb and to swing on.</summary>
public static class Tyres
{
    /// <summary>
    /// Also the step from one tyre to the next in a stack.
    /// </summary>
    private const float Thick = 0.15f;
    /// <summary>
    /// The sides and the tread are turned with the same count, so their edges meet without gaps.
    /// </summary>
    private const int Sides = 24;

    /// <summary>How far up its side the tread begins.</summary>
    private const float Shoulder = 0.032f;

    /// <summary>From the rim round the outside, and back to the rim.</summary>
    private static readonly (float Radius, float Y)[] Section =
    [
        (0.17f, 0.02f),
        (0.25f, 0),
        (0.278f, 0.012f),
        (0.29f, Shoulder),
        (0.29f, Thick - Shoulder),
        (0.278f, Thick - 0.012f),
        (0.25f, Thick),
        (0.17f, Thick - 0.02f),
    ];

    /// <summary>Under a board, which makes it a step.</summary>
    public static Prop Stack(int tyres = 3)
    {
        const int Lugs = 24;
        // Points 0 to 3 make the lower side and 4 to 7 the upper. The tread joins points 3 and 4,
        // so a point added to Section shifts these cuts.
        var (lower, upper) = (Lathe(Section[..4], Sides), Lathe(Section[4..], Sides));
        // Multiplying by Lugs repeats the picture 24 times round the tyre, which relies on Tread's
        // repeating wrap.
        var tread = Lathe(Section[3..5], Sides).Mapped(at => new Vector2(at.X * Lugs, at.Y));
        // Three tyres give 0.45 + 0.015, so the top is at 0.465. The board is 0.02 thick and so
        // sinks 5 mm into the uppermost tyre.
        var (model, top) = (new Model(), tyres * Thick + 0.015f);
        for (var i = 0; i < tyres; i++)
        {
            // Even tyres shift by -0.015 and odd ones by 0.015, and the odd ones are a little
            // lighter, so neighbours can be told apart.
            var (x, y, rubber) = (i % 2 * 0.03f - 0.015f, i * Thick, Palette.Charcoal.Lighter(i % 2 * 0.08f));
            model
                .Add(lower.At(x, y), rubber)
                .Add(upper.At(x, y), rubber)
                .Add(tread.At(x, y), Tread with { Colour = rubber.Lighter(0.1f) });
        }
        model.Add(Cylinder(0.29f, 0.02f, sides: 20).At(y: top - 0.02f), Palette.Pine).Solid(Block(0.58f, top, 0.58f));
        return Prop.Named("Tyres").Looks(model).Fixed(SurfaceMaterial.Fabric).WithLedge(top);
    }

    /// <summary>One pair of lugs, with the grooves between them.</summary>
    internal static Finish Tread =>
        Sketch.Paint(
            nameof(Tread),
            128,
            256,
            page =>
            {
                // White and greys leave the hue to the Colour that Stack sets on the finish.
                var groove = Colour.White.Darker(0.45f);
                page.Fill(Colour.White);
                // The lugs are drawn three times, a page width apart, so that the picture joins up
                // with itself. The stroke from 70 to 125 leaves at the right edge, and its copy
                // from -30 to 25 carries on at the left.
                for (var x = -100; x <= 100; x += 100)
                    page.Line(x + 20, 0, x + 75, 92, groove, 17)
                        .Line(x + 70, 200, x + 125, 108, groove, 17)
                        .Line(x + 29, 0, x + 84, 92, Colour.White.Darker(0.2f), 4)
                        .Line(x + 79, 200, x + 134, 108, Colour.White.Darker(0.2f), 4);
                // The middle groove comes last, to cover the stroke ends that meet it from 92 and
                // 108.
                page.Box(0, 93, 100, 14, groove);
            },
            TextureWrap.Repeat
        );

    /// <summary>Hangs from its origin.</summary>
    public static Prop Swing(float drop = 2.1f) =>
        Prop.Named("Tyre swing")
            .Looks(
                new Model()
                    .Add(Cylinder(0.012f, drop - 0.24f, sides: 4).At(y: 0.24f - drop), Palette.Linen)
                    .Solid(Lathe([.. Section, Section[0]], 28).Centred().Facing().At(y: -drop), Palette.Charcoal)
                    .Add(
                        Block(0.045f, 0.012f, 0.05f)
                            .At(0, -0.006f, 0.29f)
                            .Row(2, y: 0.07f)
                            .Around(22)
                            .Facing()
                            .At(y: -drop),
                        Palette.Charcoal.Lighter(0.07f)
                    )
                    .Floating()
            )
            .Fixed();
}
