/*
 * Makes the sounds of water, fire and air from two kinds of material: single rising bubbles
 * scattered over time, and noise whose level flickers. Pour, Splash and Glug mix Bubble or Bubbles
 * with other layers, while Sizzle and Flame lay Hiss beside crackling or a rumble.
 */
using Housecat.Content.Sounds.Synthesis;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Synthesis.Sources;

namespace Housecat.Content.Sounds.Recipes;

/// <summary>Water, fire and air.</summary>
internal static class Nature
{
    /// <summary>A bubble rises in pitch as it nears the surface.</summary>
    public static Recipe Bubble(double hertz, double seconds = 0.07) =>
        Sine(seconds, [hertz, hertz * 1.25, hertz * 1.9]).Decaying(0.001);

    /// <summary>
    /// Larger bubbles are lower and longer: size 0 gives about 2.3 times the pitch for 0.025 s,
    /// size 1 half the pitch for 0.085 s. The count is cut to a whole number, so under one bubble's
    /// worth gives none.
    /// </summary>
    public static Recipe Bubbles(double seconds, double perSecond, double hertz, bool isDwindling = false) =>
        Scatter(
            seconds,
            (int)(seconds * perSecond),
            size => Bubble(hertz * Math.Pow(2, 1.2 - 2.2 * size), 0.025 + 0.06 * size),
            isDwindling
        );

    /// <summary>Running water: bubbles around a pitch, and so much spray.</summary>
    public static Recipe Pour(double seconds, double hertz, double spray) =>
        Bubbles(seconds, 110, hertz) + Noise(seconds, hertz * 3, sharpness: 0.6).Flickering(30, depth: 0.4) * spray;

    /// <summary>
    /// At 800 Hz the plunge is a bubble rising from 200 to 380 Hz under a burst of spray. The small
    /// bubbles wait 0.04 s so that they follow the impact.
    /// </summary>
    public static Recipe Splash(double seconds, double hertz) =>
        Noise(seconds, [hertz * 2, hertz * 4, hertz * 3], sharpness: 0.7).Flickering(50, depth: 0.6).Decaying(0.015)
            * 1.5
        + Bubble(hertz / 4, 0.14)
        + Bubbles(seconds, 50, hertz, isDwindling: true).At(0.04) * 0.6;

    /// <summary>Thick liquid gulping out of a spout.</summary>
    public static Recipe Glug(int gulps, double every, double hertz) =>
        (Bubble(hertz, 0.16) + Bubbles(0.1, 40, hertz * 3) * 0.25).Repeated(gulps, every, looseness: 0.25);

    /// <summary>
    /// A depth of 0.2 keeps the gain between 0.8 and 1, steady enough to lie under other sounds.
    /// </summary>
    public static Recipe Hiss(double seconds, double hertz) =>
        Noise(seconds, hertz, sharpness: 0.9).Flickering(12, depth: 0.2);

    public static Recipe Sizzle(double seconds) => Hiss(seconds, 5500) * 0.55 + Crackle(seconds, 130, 4200);

    /// <summary>
    /// Only the rumble follows the given pitch; the hiss stays at 2800 Hz.
    /// </summary>
    public static Recipe Flame(double seconds, double hertz) =>
        Rumble(seconds, hertz).Flickering(11, depth: 0.55) + Hiss(seconds, 2800) * 0.12;

    /// <summary>Gas catching light.</summary>
    public static Recipe Ignite(double seconds) =>
        Rumble(seconds, [200, 1100, 600, 350, 250]).Shaped([0, 1, 0.6, 0.35, 0.15, 0]);
}
