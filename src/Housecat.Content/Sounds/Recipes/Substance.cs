using Housecat.Content.Sounds.Synthesis;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Synthesis.Sources;

namespace Housecat.Content.Sounds.Recipes;

/// <summary>What a thing is made of, and so how it sounds when it is knocked, dropped or broken.</summary>
/// <param name="Hertz">Its lowest mode.</param>
/// <param name="Ring">Seconds that it rings for.</param>
/// <param name="Ratios">Its modes over the lowest.</param>
/// <param name="Brightness">Each mode is this much as loud as the one below.</param>
/// <param name="ContactHertz">The middle of the noise of the contact itself.</param>
/// <param name="Contact">How loud that noise is beside the ringing.</param>
internal sealed record Substance(
    double Hertz,
    double Ring,
    double[] Ratios,
    double Brightness,
    double ContactHertz,
    double Contact
)
{
    /// <summary>Seconds that the contact noise lasts: longer for soft things.</summary>
    public double Squash { get; init; } = 0.02;

    /// <summary>How often it hops after a hard fall.</summary>
    public int Bounces { get; init; } = 2;

    /// <summary>What else is heard when it moves: loose parts, contents, juice.</summary>
    public Recipe? Innards { get; init; }

    public static Substance China(double hertz) => new(hertz, 0.28, [1, 1.72, 2.33, 3.41, 4.17, 5.6], 0.8, 4500, 0.45);

    public static Substance Glass(double hertz) => new(hertz, 0.55, [1, 2.32, 2.35, 4.25, 6.63], 0.7, 7000, 0.25);

    public static Substance Wood(double hertz) => new(hertz, 0.1, [1, 1.58, 2.57, 3.9, 5.2], 0.68, hertz * 3, 0.5);

    /// <summary>A solid bar or blade.</summary>
    public static Substance Steel(double hertz) =>
        new(hertz, 0.6, [1, 1.012, 2.76, 2.79, 5.4, 8.93], 0.88, 6000, 0.3) { Bounces = 3 };

    /// <summary>A bowl of metal, which sings.</summary>
    public static Substance Cookware(double hertz) =>
        new(hertz, 0.95, [1, 1.02, 1.83, 2.71, 2.75, 3.94, 5.3, 6.9, 8.8, 11.2, 14.1, 17.6], 0.88, 3000, 0.4);

    /// <summary>Thin sheet, which clanks.</summary>
    public static Substance Tin(double hertz) =>
        new(hertz, 0.3, [1, 1.31, 1.67, 2.14, 2.63, 3.38, 4.2, 5.47, 7.1, 9.3], 0.92, 2800, 0.7) { Squash = 0.05 };

    public static Substance Plastic(double hertz) => new(hertz, 0.055, [1, 1.47, 2.09, 2.95, 4.3], 0.85, 3200, 0.8);

    public static Substance Gadget(double hertz) => Plastic(hertz) with { Innards = Rattle(0.1, 5, hertz * 4) * 0.35 };

    public static Substance Cardboard(double hertz) =>
        new(hertz, 0.09, [1, 1.4, 2.2, 3.1], 0.65, 1100, 0.9) { Squash = 0.07, Bounces = 1 };

    public static Substance Stone(double hertz) =>
        new(hertz, 0.06, [1, 1.9, 2.6, 3.7], 0.8, 1800, 1.2) { Squash = 0.05, Bounces = 1 };

    public static Substance Rubber(double hertz) =>
        new(hertz, 0.24, [1, 2.1, 6.3, 9.4, 12.2], 0.55, 700, 0.4) { Bounces = 0 };

    /// <summary>Firm and damp, like a vegetable.</summary>
    public static Substance Pulp(double hertz) =>
        new(hertz, 0.08, [1, 1.6, 2.3], 0.5, hertz * 5, 0.55) { Squash = 0.05, Bounces = 1 };

    public static Substance Flesh(double hertz) =>
        Pulp(hertz) with
        {
            Innards = Squelch(0.16, hertz * 7) * 0.7,
            Bounces = 0,
        };

    public static Substance Fabric(double hertz) =>
        new(hertz, 0.1, [1, 1.5], 0.4, hertz * 5, 1.3) { Squash = 0.2, Bounces = 0 };

    /// <summary>The same thing struck elsewhere, which wakes other modes and damps some.</summary>
    /// <param name="side">From 0, dull, to 1, clear.</param>
    public Substance On(double side) =>
        this with
        {
            Hertz = Hertz * double.Lerp(0.94, 1.07, side),
            Ring = Ring * double.Lerp(0.7, 1.25, side),
            Ratios = [.. Ratios.Select((ratio, mode) => ratio * (1 + 0.05 * Math.Sin(mode * (1 + 5 * side))))],
            ContactHertz = ContactHertz * double.Lerp(0.75, 1.3, side),
            Contact = Contact * double.Lerp(1.35, 0.75, side),
        };

    /// <summary>One blow, from 0 for a brush to 1 for a bang.</summary>
    public Recipe Knock(double force = 0.6)
    {
        var ringing = Modes.Ring(
            Hertz,
            Ring * (0.5 + 0.5 * force),
            Ratios,
            Brightness * (0.7 + 0.3 * force),
            unevenness: 0.75
        );
        return ringing + Noise(Squash, ContactHertz * (0.6 + 0.4 * force)).Decaying(Squash / 30).Levelled() * Contact;
    }

    /// <summary>A paw's brush and the small knock of lifting it.</summary>
    public Recipe Take() => Swish(0.13, [900, 2000]) * 0.3 + WithInnards(Knock(0.15)).At(0.03);

    public Recipe FallLight() =>
        WithInnards(Hopping(force: 0.5, Math.Min(Bounces, 1), firstHop: 0.07)) + Thump(Weight, 0.07) * 0.35;

    public Recipe FallStrong() =>
        WithInnards(Hopping(force: 1, Bounces, firstHop: 0.13)) + Thump(Weight * 0.8, 0.14) * 0.8;

    /// <summary>A crack, then pieces of the same stuff skittering away.</summary>
    public Recipe Shatter(double seconds = 0.6, int pieces = 22) =>
        Knock(1)
        + Thump(Weight, 0.12) * 0.7
        + Noise(0.25, ContactHertz, sharpness: 0.6).Decaying() * 1.5
        + Scatter(seconds, pieces, size => Piece(size).Knock(0.8), isDwindling: true).At(0.015);

    /// <summary>Hertz of the thump it gives the floor.</summary>
    private double Weight => Math.Clamp(Hertz / 4, 90, 260);

    private Substance Piece(double size) =>
        this with
        {
            Hertz = Hertz * double.Lerp(3.6, 1.2, size),
            Ring = Ring * double.Lerp(0.2, 0.55, size),
        };

    private Recipe WithInnards(Recipe sound) => Innards is null ? sound : sound + Innards;

    private Recipe Hopping(double force, int hops, double firstHop)
    {
        var sound = Knock(force);
        var time = 0.0;
        for (var hop = 1; hop <= hops; hop++)
        {
            time += firstHop * Math.Pow(0.65, hop - 1);
            sound += Knock(force / (hop + 1)).At(time) * Math.Pow(0.42, hop);
        }
        return sound;
    }
}
