/*
 * Draws the finishes for ground, burnt wood and litter, each as a stack of layers on one page: a
 * fill first, then scattered marks, with later layers covering earlier ones, so their order is
 * part of the look. Finishes made with Tinted draw mostly in shades of Plain and hand their colour
 * over beside the page. Those made with Repeating draw in the final colours, which is why Earth
 * and Grass put their colour into the key next to the name. Charcoal takes no colour, so its name
 * is key enough.
 */
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

// What one walks on outside.
public static partial class Patterns
{
    /// <summary>Grit in tar, with a crack here and there.</summary>
    public static Finish Asphalt(Colour tar) =>
        Tinted(
            nameof(Asphalt),
            tar,
            metres: 2,
            page =>
                page.Fill(Plain.Darker(0.06f))
                    .Scatter(30, 12, patch => patch.Oval(0, 0, 11, 6, Palette.Ink.WithAlpha(0.035f)))
                    .Scatter(2600, 1, grit => grit.Oval(0, 0, 0.24f, 0.16f, Plain.Darker(0.24f)))
                    .Scatter(1800, 1, grit => grit.Oval(0, 0, 0.22f, 0.15f, Plain))
                    .Scatter(
                        5,
                        13,
                        crack =>
                            crack.Path(
                                "M-12 0 L-8 1.6 L-5 0.6 L-1 2.4 L3 1.5 L6 3 L11 2.2 M-1 2.4 L0.5 5",
                                Plain.Darker(0.4f),
                                0.22f
                            )
                    ),
            Finest
        );

    /// <summary>Rippled, with a shell here and there.</summary>
    public static Finish Sand(Colour sand) =>
        Tinted(
            nameof(Sand),
            sand,
            metres: 1.2f,
            page =>
                Mottle(page.Fill(Plain.Darker(0.03f)), 0.03f)
                    // Where water has combed it, each ripple is lit on one side.
                    .Scatter(60, 22, Ripple, maxTurn: 7)
                    .Scatter(5200, 1, grain => grain.Oval(0, 0, 0.17f, 0.13f, Palette.Walnut.WithAlpha(0.2f)))
                    .Scatter(3600, 1, grain => grain.Oval(0, 0, 0.16f, 0.13f, Plain.WithAlpha(0.75f)))
                    .Scatter(
                        34,
                        1,
                        pebble =>
                            pebble
                                .Oval(0.12f, 0.14f, 0.62f, 0.44f, Palette.Walnut.WithAlpha(0.3f))
                                .Oval(0, 0, 0.58f, 0.4f, Palette.Linen.Darker(0.1f))
                                .Oval(-0.14f, -0.12f, 0.28f, 0.14f, Plain.WithAlpha(0.7f))
                    )
                    .Scatter(
                        9,
                        3,
                        shell =>
                            shell
                                .Path("M0 1.6 L-1.7 -0.3 Q0 -2.6 1.7 -0.3 Z", Palette.Coral.Lighter(0.5f))
                                .Path("M0 1.5 V-1.4 M0 1.5 L-1 -0.9 M0 1.5 L1 -0.9", Palette.Coral, 0.16f)
                    ),
            Finest
        );

    /// <summary>
    /// Draws one ripple as a dark wave and a pale one 2 units above it, for Sand to scatter with
    /// little turn so that the ripples run roughly alike. Breadth goes 3.4, 2.6, 1.8 and about 1.0;
    /// the last pass happens only because float rounding leaves it a hair above 1. As the strokes
    /// share a centre line, the faint alphas add up in the middle and fade towards the rim.
    /// Changing the start or the step changes the number of passes, and so the strength of the
    /// ripple.
    /// </summary>
    private static void Ripple(Sketch page)
    {
        // Broad and faint first, so that its edges are soft.
        for (var breadth = 3.4f; breadth > 1; breadth -= 0.8f)
            page.Path("M-20 0 Q-10 -3 0 0 T20 0", Palette.Walnut.WithAlpha(0.028f), breadth)
                .Path("M-20 -2 Q-10 -5 0 -2 T20 -2", Plain.WithAlpha(0.13f), breadth * 0.8f);
    }

    /// <summary>Crumbs with a light side, and here and there a pebble.</summary>
    public static Finish Earth(Colour soil) =>
        Repeating(
            (nameof(Earth), soil),
            metres: 1.2f,
            page =>
                Mottle(page.Fill(soil), 0.1f)
                    .Scatter(60, 9, patch => patch.Oval(0, 0, 8, 5, soil.Darker(0.3f).WithAlpha(0.2f)))
                    .Scatter(1500, 1, grit => grit.Oval(0, 0, 0.32f, 0.22f, soil.Darker(0.3f)))
                    .Scatter(
                        420,
                        2,
                        crumb =>
                            crumb
                                .Oval(0.12f, 0.2f, 0.95f, 0.7f, soil.Darker(0.4f))
                                .Oval(0, 0, 0.9f, 0.62f, soil.Lighter(0.1f)),
                        maxTurn: 30
                    )
                    .Scatter(
                        26,
                        2,
                        pebble =>
                            pebble
                                .Oval(0.15f, 0.3f, 1.3f, 0.95f, soil.Darker(0.45f))
                                .Oval(0, 0, 1.25f, 0.85f, soil.Lighter(0.4f)),
                        maxTurn: 30
                    ),
            Fine
        );

    /// <summary>
    /// Works from the ground up: blurred patches, single blades, dark tufts, pale tufts and then
    /// clover. The pale tufts come after the dark ones so that they seem to stand in front. Every
    /// shade is mixed from the green passed in, so a new green needs a page of its own, which the
    /// key provides for.
    /// </summary>
    public static Finish Grass(Colour green) =>
        Repeating(
            (nameof(Grass), green),
            metres: 1.7f,
            page =>
            {
                // Mixed well towards the leaf colour for shadows and blades, while the ground
                // below takes only 0.16 of it. The gap between the two is what makes the blades
                // show.
                var dark = Colour.Lerp(green, Palette.Leaf, 0.65f);
                Mottle(page.Fill(Colour.Lerp(green, Palette.Leaf, 0.16f)), 0.05f)
                    .Soft(
                        1.6f,
                        patches =>
                            patches
                                .Scatter(60, 14, patch => patch.Oval(0, 0, 11, 5, dark.WithAlpha(0.2f)))
                                .Scatter(34, 12, patch => patch.Oval(0, 0, 9, 4, green.Lighter(0.12f).WithAlpha(0.35f)))
                    )
                    .Scatter(1500, 2, blade => blade.Path("M0 0 Q0.2 -0.7 0.5 -1.2", dark.WithAlpha(0.6f), 0.13f))
                    .Scatter(
                        260,
                        3,
                        // Blades that met at a point would all look like arrows.
                        tuft =>
                            tuft.Path(
                                "M-0.8 0 Q-0.9 -1 -1.4 -1.6 M0 0.2 L0.1 -2.1 M0.7 0 Q0.9 -0.8 1.5 -1.3",
                                dark,
                                0.18f
                            )
                    )
                    .Scatter(
                        260,
                        3,
                        tuft => tuft.Path("M-0.4 0 Q-0.4 -1 -0.9 -1.7 M0.5 0.3 L0.7 -1.6", green.Lighter(0.2f), 0.17f)
                    )
                    .Scatter(
                        60,
                        2,
                        clover => clover.Around(0, 0, 3, leaf => leaf.Circle(0, -0.38f, 0.34f, dark.WithAlpha(0.8f)))
                    );
            },
            Finest
        );

    /// <summary>Burnt wood: split into blocks across its grain, with ash on them.</summary>
    public static Finish Charcoal() =>
        Repeating(
            nameof(Charcoal),
            metres: 0.3f,
            page =>
            {
                // The base for every block. The page itself is filled with a much darker version,
                // which shows as the cracks wherever no block lands.
                var coal = Palette.Ink.Lighter(0.02f);
                page.Fill(coal.Darker(0.55f))
                    .Scatter(
                        420,
                        9,
                        block =>
                        {
                            // Drawn once per block, so that all three outlines below agree. The
                            // value tall is half the height: at 3.0 the left side of the outer
                            // outline runs from -3.0 to 3.0, and the right side from -2.4 to 2.7,
                            // which keeps the block from being a neat rectangle.
                            var (ash, tall) = (block.Random.Value, block.Random.Range(2.4f, 4.6f));
                            // Three shapes, each within the last: a dark edge, the face, and ash
                            // on its upper part. Ash is squared for the alpha, so that a value of
                            // 0.5 gives 0.15 and only values near 1 come close to 0.6; most blocks
                            // stay black. The numbers are formatted invariantly because a decimal
                            // comma, as some cultures write it, would garble the path.
                            block
                                .Path(
                                    FormattableString.Invariant(
                                        $"M-5 {-tall:0.0} L4.4 {-tall * 0.8f:0.0} L5 {tall * 0.9f:0.0} L-4.4 {tall:0.0} Z"
                                    ),
                                    coal.Darker(0.6f)
                                )
                                .Path(
                                    FormattableString.Invariant(
                                        $"M-4.2 {-tall * 0.8f:0.0} L3.8 {-tall * 0.66f:0.0} L4.2 {tall * 0.66f:0.0} L-3.8 {tall * 0.76f:0.0} Z"
                                    ),
                                    coal.Lighter(0.05f * ash)
                                )
                                .Path(
                                    FormattableString.Invariant(
                                        $"M-3.6 {-tall * 0.7f:0.0} L3.2 {-tall * 0.6f:0.0} L2.6 0 L-3 {tall * 0.1f:0.0} Z"
                                    ),
                                    Palette.Concrete.WithAlpha(ash * ash * 0.6f)
                                );
                        },
                        maxTurn: 12
                    );
                // Added after the blocks, so that loose ash lies across faces and cracks alike.
                page.Scatter(400, 1, fleck => fleck.Oval(0, 0, 0.35f, 0.2f, Palette.Concrete.WithAlpha(0.4f)));
            }
        );

    /// <summary>Pebbles of clay, which lie over each other.</summary>
    public static Finish Litter(Colour clay) =>
        Tinted(
            nameof(Litter),
            clay,
            metres: 0.11f,
            page =>
                page.Fill(Plain.Darker(0.2f))
                    .Scatter(
                        620,
                        5,
                        pebble =>
                        {
                            // One random shade for each pebble, at most 0.08 darker than Plain, so
                            // that neighbours can be told apart where they overlap.
                            var shade = Plain.Darker(pebble.Random.Value * 0.08f);
                            // The dark oval is larger and pushed down and to the right, so it
                            // shows beyond the pebble only on that side and reads as a shadow. The
                            // highlight sits on the opposite side. Each pebble paints its own
                            // shadow before its face, so a later one shades those it lies on.
                            pebble
                                .Oval(0.35f, 0.6f, 3.1f, 2.3f, Plain.Darker(0.2f))
                                .Oval(0, 0, 2.9f, 2.1f, shade)
                                .Oval(-0.7f, -0.6f, 1.3f, 0.7f, Plain.WithAlpha(0.7f));
                        },
                        maxTurn: 35
                    )
        );
}
