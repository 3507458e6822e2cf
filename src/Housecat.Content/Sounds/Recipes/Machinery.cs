using Housecat.Content.Sounds.Synthesis;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Synthesis.Sources;

namespace Housecat.Content.Sounds.Recipes;

/// <summary>Motors, engines and gears. The steady ones all last <see cref="Turn"/>, so any mix of them loops.</summary>
internal static class Machinery
{
    /// <summary>Seconds.</summary>
    public const double Turn = 2;

    /// <summary>A steady buzz, dull above a frequency.</summary>
    public static Recipe Hum(Contour hertz, double dullAbove) =>
        Buzz(Turn, Seamless(Turn, hertz)).LowPass(dullAbove).Levelled();

    /// <summary>An electric motor: the shaft, the whine of its gears and the air it moves.</summary>
    public static Recipe Motor(double hertz, double whine = 0.3, double air = 0.3)
    {
        Contour drift = [1, 1.012, 0.995, 1.008, 0.99, 1];
        return Hum(drift * hertz, hertz * 9)
            + Sine(Turn, Seamless(Turn, drift * (hertz * 7.3))) * whine
            + Noise(Turn, Math.Min(hertz * 12, 4500), sharpness: 0.8) * air;
    }

    /// <summary>A petrol engine, firing so many times a second into an exhaust of a pitch.</summary>
    public static Recipe PetrolEngine(int firings, double exhaustHertz, double clatter) =>
        (Thump(exhaustHertz, 0.07) + Tick(exhaustHertz * 14) * clatter)
            .Repeated((int)(firings * Turn), 1.0 / firings, looseness: 0.1)
            .Levelled()
            .Pulsing(firings / 4.0, depth: 0.3)
        + Hum(firings * 2, exhaustHertz * 6) * 0.4;

    /// <summary>A pawl or a knob clicking round.</summary>
    public static Recipe Ratchet(Substance pawl, int perSecond) =>
        (pawl with { Ring = Math.Min(pawl.Ring, 0.08) })
            .Knock()
            .Repeated((int)(perSecond * Turn), 1.0 / perSecond, looseness: 0.15)
            .Flickering(7, depth: 0.4)
            .Levelled();

    /// <summary>Tick, tock.</summary>
    public static Recipe Clockwork(double hertz, double beat, double seconds = Turn) =>
        (Substance.Wood(hertz).Knock() + Substance.Wood(hertz * 0.8).Knock().At(beat) * 0.8).Repeated(
            (int)Math.Round(seconds / (2 * beat)),
            2 * beat
        );

    /// <summary>Something heavy on wheels or runners.</summary>
    public static Recipe Rolling(double hertz) =>
        Rumble(Turn, hertz).Flickering(18, depth: 0.5) + Scrape(Turn, hertz * 4) * 0.3;

    public static Recipe Sparks(double seconds, double hertz) =>
        Buzz(seconds, Seamless(seconds, hertz)).HighPass(900).Flickering(40, depth: 0.95).Levelled()
        + Crackle(seconds, 90, 4500) * 0.8;
}
