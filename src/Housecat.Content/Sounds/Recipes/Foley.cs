using Housecat.Content.Sounds.Synthesis;
using static Housecat.Content.Sounds.Synthesis.Sources;

namespace Housecat.Content.Sounds.Recipes;

/// <summary>Small everyday noises that many recipes are built from.</summary>
internal static class Foley
{
    public static Recipe Tick(double hertz, double seconds = 0.02) =>
        Noise(seconds, hertz, sharpness: 3).Decaying(0.0005).Levelled();

    /// <summary>A low blow, with enough above the bass for small speakers to carry it.</summary>
    public static Recipe Thump(double hertz, double seconds = 0.15) =>
        (
            Sine(seconds, [hertz * 1.5, hertz, hertz * 0.8, hertz * 0.7])
            + Noise(seconds, [hertz * 4.5, hertz * 2]) * 0.65
        )
            .Decaying()
            .Levelled();

    /// <summary>A switch going down: the finger's touch, then the snap.</summary>
    public static Recipe Press(double hertz) => Tick(hertz * 2) * 0.35 + Substance.Plastic(hertz).Knock(0.9).At(0.018);

    /// <summary>The same switch springing back, higher and lighter.</summary>
    public static Recipe Unpress(double hertz) =>
        Substance.Plastic(hertz * 1.3).Knock(0.5) + Tick(hertz * 3).At(0.025) * 0.25;

    public static Recipe Swish(double seconds, Contour hertz) => Noise(seconds, hertz, sharpness: 1.6).Swelling();

    /// <summary>Something swung through the air.</summary>
    public static Recipe Whoosh(double hertz) =>
        Swish(0.35, [hertz * 0.4, hertz, hertz * 1.5, hertz * 0.7, hertz * 0.4]);

    /// <summary>One surface dragged over another.</summary>
    public static Recipe Scrape(double seconds, Contour hertz, double grit = 70) =>
        Noise(seconds, hertz, sharpness: 1.8).Flickering(grit, depth: 0.85);

    public static Recipe Rattle(double seconds, int count, double hertz) =>
        Scatter(seconds, count, size => Tick(hertz * (1.4 - 0.8 * size)), isDwindling: true);

    /// <summary>An even run of tiny snaps: frying, snow, twigs.</summary>
    public static Recipe Crackle(double seconds, double perSecond, double hertz) =>
        Scatter(
            seconds,
            (int)(seconds * perSecond),
            size => Tick(hertz * (1.6 - 1.1 * size), 0.012) * (0.15 + size * size * size)
        );

    public static Recipe Crunch(double seconds, double hertz) =>
        (Crackle(seconds, 220, hertz) + Noise(seconds, hertz / 2) * 0.4).Shaped([0.6, 1, 0.5, 0.2, 0]);

    public static Recipe Rustle(double seconds, double hertz = 3500) =>
        Noise(seconds, hertz, sharpness: 0.7).Flickering(45, depth: 0.95) + Crackle(seconds, 50, hertz) * 0.5;

    public static Recipe Jingle(double seconds, int links, double hertz) =>
        Scatter(seconds, links, size => (Substance.Steel(hertz * (1.5 - 0.8 * size)) with { Ring = 0.12 }).Knock());

    public static Recipe Squelch(double seconds, double hertz) =>
        Noise(seconds, [hertz * 1.6, hertz * 0.7, hertz * 1.2], sharpness: 4)
            .Flickering(90, depth: 0.95)
            .Shaped([0.3, 1, 0.5, 0.25, 0])
        + Scatter(seconds * 0.7, 4, size => Nature.Bubble(hertz * (1.5 - size), 0.03)) * 0.4;

    /// <summary>Sticking and slipping, so many times a second, in a body that rings at a pitch.</summary>
    public static Recipe Creak(double seconds, Contour slips, double hertz)
    {
        var friction = Buzz(seconds, Seamless(seconds, slips)).HighPass(hertz);
        return (friction.BandPass(hertz, sharpness: 7) + friction.BandPass(hertz * 2.3, sharpness: 9))
            .Flickering(25, depth: 0.5)
            .Levelled();
    }

    /// <summary>A cork, or a lid coming off.</summary>
    public static Recipe Pop(double hertz) =>
        Sine(0.09, [hertz * 0.7, hertz * 1.2, hertz * 1.4]).Decaying().Levelled() + Tick(hertz * 4) * 0.5;

    public static Recipe Boing(double hertz) =>
        Buzz(0.45, [hertz * 0.7, hertz * 1.3, hertz, hertz * 1.2, hertz, hertz * 1.1, hertz])
            .LowPass([hertz * 9, hertz * 2], sharpness: 3)
            .Decaying();

    /// <summary>Sliding home, then the knock of being seated.</summary>
    public static Recipe Seat(Substance substance) =>
        Scrape(0.09, substance.ContactHertz).Swelling() * 0.3 + substance.Knock(0.7).At(0.07);

    /// <summary>Coming loose, then sliding out.</summary>
    public static Recipe Unseat(Substance substance) =>
        substance.Knock(0.3)
        + Scrape(0.16, [substance.ContactHertz * 0.7, substance.ContactHertz * 1.3]).Swelling() * 0.5;
}
