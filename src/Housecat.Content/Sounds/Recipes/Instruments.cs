/*
 * Turns a pitch and a note length into the sound of one note, in the form that Play expects of an
 * instrument. Struck and plucked ones ring a set of modes, given as multiples of the pitch, while
 * sustained ones filter a square or buzzing wave and hold it. An instrument that names its length
 * _ sounds equally long whatever the score says.
 */
using Housecat.Content.Sounds.Synthesis;
using static Housecat.Content.Sounds.Synthesis.Sources;

namespace Housecat.Content.Sounds.Recipes;

/// <summary>
/// The band. Each of these is an <see cref="Instrument"/>; struck ones ring for as long as they like.
/// </summary>
internal static class Instruments
{
    /// <summary>
    /// Exact whole multiples, shared by Pluck and Bass, which differ in brightness and in whether
    /// the note's length counts.
    /// </summary>
    private static readonly double[] Harmonics = [1, 2, 3, 4, 5, 6];

    /// <summary>Pairs of strings a hair apart, whose harmonics run slightly sharp.</summary>
    private static readonly double[] PianoStrings =
    [
        1,
        1.0012,
        2.002,
        2.004,
        3.008,
        4.018,
        5.035,
        6.06,
        7.1,
        8.14,
        9.2,
    ];

    /// <summary>
    /// The 0.6 s beyond the written length lets a note ring over the next. The thump is the hammer,
    /// and stays at 180 Hz for every key.
    /// </summary>
    public static Recipe Piano(double hertz, double seconds) =>
        Modes.Ring(hertz, seconds + 0.6, PianoStrings, brightness: 0.74) + Foley.Thump(180, 0.04) * 0.15;

    public static Recipe Marimba(double hertz, double _) => Modes.Ring(hertz, 0.7, [1, 3.98, 9.9], brightness: 0.25);

    public static Recipe MusicBox(double hertz, double _) => Modes.Ring(hertz, 1.8, [1, 2, 6.27], brightness: 0.25);

    public static Recipe Bell(double hertz, double seconds) =>
        Modes.Ring(hertz, seconds + 0.7, [1, 1.003, 2.01, 2.76, 4.07, 5.4], brightness: 0.55);

    public static Recipe Pluck(double hertz, double _) => Modes.Ring(hertz, 0.55, Harmonics, brightness: 0.55);

    public static Recipe Bass(double hertz, double seconds) =>
        Modes.Ring(hertz, seconds + 0.5, Harmonics, brightness: 0.45);

    /// <summary>
    /// Sounding for 85% of the step leaves a gap that separates repeated notes.
    /// </summary>
    public static Recipe Chip(double hertz, double seconds) =>
        Square(seconds * 0.85, hertz).LowPass(5000).Shaped([1, 0.7, 0.6]).Held(0.003, 0.02);

    /// <summary>
    /// The buzz is 0.4% sharp, so the two waves drift against each other, by 1.76 Hz at 440 Hz.
    /// </summary>
    public static Recipe Reed(double hertz, double seconds) =>
        (Square(seconds, hertz) * 0.6 + Buzz(seconds, hertz * 1.004) * 0.4).LowPass(hertz * 4).Held(0.03, 0.06) * 0.7;

    public static Recipe Brass(double hertz, double seconds) =>
        Buzz(seconds, hertz).LowPass([hertz * 2, hertz * 6, hertz * 4, hertz * 3]).Held(0.02, 0.05) * 0.7;

    /// <summary>
    /// A 2.2 s chord is made 3 s long: it rises for 0.8 s, holds until 1.8 s and then fades, so it
    /// still sounds while the next chord swells.
    /// </summary>
    public static Recipe Pad(double hertz, double seconds) =>
        (Buzz(seconds + 0.8, hertz * 0.998) + Buzz(seconds + 0.8, hertz * 1.002)).LowPass(hertz * 2.2).Held(0.8, 1.2)
        * 0.35;

    /// <summary>A kick in octave 2, a snare in octave 3 and a hi-hat above.</summary>
    public static Recipe Drums(double hertz, double _) =>
        hertz switch
        {
            < 130 => Foley.Thump(75, 0.18),
            < 260 => Noise(0.16, 2200, sharpness: 0.6).Decaying() + Foley.Thump(190, 0.07) * 0.4,
            _ => Noise(0.05, 8000).Decaying() * 0.5,
        };
}
