/*
 * Holds the named colours that pictures are painted with, and two extension methods that derive a
 * darker or lighter tone from whatever colour they are given. Both methods blend towards a warm or
 * plum tone and keep the alpha they were given. Oil strokes in Sketch vary their paint with them,
 * so changing a blend target also alters those pictures. Static initialisers run from top to
 * bottom, so a colour has to stand above anything built from it, as the entries of Brights do;
 * placed below, it would be read before it is set.
 */
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit;

/// <summary>The game's colours. Rooms take the quiet ones, props the bright ones, and nothing is black.</summary>
public static class Palette
{
    // The house
    public static readonly Colour Cream = Colour.Hex(0xFBEED3);
    public static readonly Colour Linen = Colour.Hex(0xE9D8B8);
    public static readonly Colour Sage = Colour.Hex(0xA9C29A);
    public static readonly Colour DustyRose = Colour.Hex(0xDDA19B);
    public static readonly Colour Butter = Colour.Hex(0xF7DE9B);
    public static readonly Colour PowderBlue = Colour.Hex(0xAECDDD);
    public static readonly Colour Lavender = Colour.Hex(0xBFAEDB);

    // Wood
    public static readonly Colour Pine = Colour.Hex(0xEBC58C);
    public static readonly Colour Honey = Colour.Hex(0xDDA15A);
    public static readonly Colour Oak = Colour.Hex(0xB97A45);
    public static readonly Colour Walnut = Colour.Hex(0x855236);
    public static readonly Colour Cardboard = Colour.Hex(0xD2A56F);

    // The garage
    public static readonly Colour Slate = Colour.Hex(0x66748A);
    public static readonly Colour Concrete = Colour.Hex(0xB5B3B0);
    public static readonly Colour Brick = Colour.Hex(0xBC654D);
    public static readonly Colour SafetyYellow = Colour.Hex(0xFFC629);

    // The yard
    public static readonly Colour SpringGreen = Colour.Hex(0x8FCB5A);
    public static readonly Colour Leaf = Colour.Hex(0x54A552);
    public static readonly Colour Forest = Colour.Hex(0x357A4F);
    public static readonly Colour SkyBlue = Colour.Hex(0x7FC3F0);
    public static readonly Colour Terracotta = Colour.Hex(0xDB7A4E);
    public static readonly Colour Soil = Colour.Hex(0x664634);

    // The shop
    public static readonly Colour WhiteTile = Colour.Hex(0xF1F4F2);
    public static readonly Colour OxBlood = Colour.Hex(0x922F38);
    public static readonly Colour Steel = Colour.Hex(0xB4C0CB);
    public static readonly Colour Frost = Colour.Hex(0xD6EEF7);

    // Props
    public static readonly Colour China = Colour.Hex(0xFFFBF2);
    public static readonly Colour Tomato = Colour.Hex(0xE9503F);
    public static readonly Colour Coral = Colour.Hex(0xF78670);
    public static readonly Colour Orange = Colour.Hex(0xF7963A);
    public static readonly Colour Mustard = Colour.Hex(0xEDB738);
    public static readonly Colour Lemon = Colour.Hex(0xFCE35C);
    public static readonly Colour Mint = Colour.Hex(0x8ADBB8);
    public static readonly Colour Teal = Colour.Hex(0x33A6A2);
    public static readonly Colour Cobalt = Colour.Hex(0x3F73CF);
    public static readonly Colour Navy = Colour.Hex(0x384A7A);
    public static readonly Colour Plum = Colour.Hex(0x94549C);
    public static readonly Colour Berry = Colour.Hex(0xCF4672);
    public static readonly Colour Pink = Colour.Hex(0xF9A8BC);
    public static readonly Colour Brass = Colour.Hex(0xE5B64E);
    public static readonly Colour Copper = Colour.Hex(0xD58453);
    public static readonly Colour Charcoal = Colour.Hex(0x4B4A58);
    /// <summary>
    /// Does the work of black, though no channel falls below 0x2F, 47 of 255. InOils lays it on
    /// thinly for dark bristles and for the level threads of the canvas, so a change here tints
    /// those too.
    /// </summary>
    public static readonly Colour Ink = Colour.Hex(0x352F42);

    // Fur and skin
    public static readonly Colour Ginger = Colour.Hex(0xF0A050);
    public static readonly Colour Skin = Colour.Hex(0xF7C9A8);
    public static readonly Colour Silver = Colour.Hex(0xDEDCE6);

    /// <summary>Shade leans to plum and light to cream, which keeps both from going grey.</summary>
    private static readonly Colour Shadow = Colour.Hex(0x4A2638);

    /// <summary>For rows of books, toys and the like.</summary>
    public static IReadOnlyList<Colour> Brights { get; } = [Tomato, Teal, Mustard, Cobalt, Berry, Leaf, Orange, Plum];

    /// <summary>
    /// Multiplying by Shadow keeps about 29% of red, 15% of green and 22% of blue, so green fades
    /// most and the tone turns to plum. The product's alpha is replaced by the colour's own, or
    /// see-through paint would change in opacity as it darkened.
    /// </summary>
    public static Colour Darker(this Colour colour, float amount = 0.2f) =>
        Colour.Lerp(colour, (colour * Shadow).WithAlpha(colour.A), amount);

    /// <summary>
    /// Unlike Darker, this heads for one fixed colour, so dark colours move furthest and China
    /// itself stays put. At 0.3, Navy's red goes from 56 to about 116.
    /// </summary>
    public static Colour Lighter(this Colour colour, float amount = 0.3f) =>
        Colour.Lerp(colour, China.WithAlpha(colour.A), amount);
}
