using Housecat.Content.Sounds.Recipes;
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using Housecat.Game.Sound;

namespace Housecat.Content.Sounds.Tables;

/// <summary>The kinds of line that a table of sounds is written in.</summary>
internal static class Entries
{
    /// <summary>Levels, each about 5 dB above the last.</summary>
    public const float Faint = 0.18f,
        Soft = 0.32f,
        Plain = 0.56f,
        Loud = 1f,
        Huge = 1.7f;

    /// <summary>A light fall: as far below a hard one as the gentlest touch is, in turn, below this.</summary>
    private const float Bump = 0.4f;

    /// <summary>
    /// The gentlest touches are played at a fifth of the volume, which would drown in the sound of the place.
    /// </summary>
    private const float TouchResponse = 0.55f;

    /// <summary>Semitones by which repeats differ.</summary>
    private const float Variation = 1f;

    /// <summary>How many takes a sound has: of a single recipe, of a thing's landing, and of a spoken line.</summary>
    private const int PlainTakes = 4,
        LandingTakes = 5,
        LineTakes = 6;

    private const double GoldenRatio = 0.618;

    /// <summary>A sound with an end, never twice the same.</summary>
    public static SoundDefinition Once(string name, float level, params Recipe[] takes) =>
        Carrying(new(name, Variant(name, takes)) { PitchSpread = Variation }, level);

    /// <summary>Something said, in other syllables each time.</summary>
    public static SoundDefinition Line(string name, float level, Func<Random, Recipe> line) =>
        Once(name, level, [.. Enumerable.Range(0, LineTakes).Select(i => line(new Random(SeedOf(name) + i)))]);

    /// <summary>
    /// As many takes as asked for, each made from a number between 0 and 1 that is far from its neighbours'.
    /// </summary>
    public static Recipe[] Takes(int count, Func<double, Recipe> take) =>
        [.. Enumerable.Range(0, count).Select(i => take((0.5 + i * GoldenRatio) % 1))];

    /// <summary>A sound with an end that must stay in tune.</summary>
    public static SoundDefinition Tuned(string name, float level, Recipe recipe) =>
        Carrying(new(name, new SoundVariant(Mastering.OneShot(recipe, SeedOf(name)))), level);

    /// <summary>A sound that goes round until it is stopped, and that the pause screen mutes.</summary>
    public static SoundDefinition Loop(string name, float level, Recipe recipe) =>
        Carrying(new(name, LoopVariant(name, recipe)) { IsLoop = true, Bus = SoundBuses.Looped }, level);

    /// <summary>A loop of a minute or more.</summary>
    public static SoundDefinition Music(string name, float level, Recipe recipe) =>
        Loop(name, level, recipe) with
        {
            Variants = [new(Mastering.LongLoop(recipe, SeedOf(name))) { Pitch = Mastering.HalfSpeed }],
        };

    /// <summary>A loop without a tune, detuned a little so that two of them side by side don't comb.</summary>
    public static SoundDefinition Drone(string name, float level, Recipe recipe) =>
        Loop(name, level, recipe) with
        {
            PitchSpread = Variation / 2,
        };

    /// <summary>A thing landing, which fabric deadens and a hard surface sharpens.</summary>
    public static SoundDefinition Impact(string name, float level, params Recipe[] takes)
    {
        var sound = Once(name, level, takes) with { Response = TouchResponse };
        var bare = sound.Variants[0];
        return sound.By(
            SoundParameters.SurfaceType,
            bare with
            {
                MuffledAbove = 7000,
            },
            bare with
            {
                MuffledAbove = 900,
                Volume = 0.6f,
                Pitch = 0.94f,
            },
            bare with
            {
                Volume = 1.15f,
                Pitch = 1.03f,
            }
        );
    }

    /// <summary>
    /// The sounds NameTake, NameFallLight and NameFallStrong. What falls in heaps should not be loud alone.
    /// </summary>
    public static SoundDefinition[] Sturdy(string name, Substance substance, float hardFall = Loud) =>
        [
            .. Handled(name, substance),
            Impact(name + "FallStrong", hardFall, Landings(substance, thing => thing.FallStrong())),
        ];

    /// <summary>The sounds NameTake, NameFallLight and NameBreak.</summary>
    public static SoundDefinition[] Fragile(string name, Substance substance) =>
        [
            .. Handled(name, substance),
            Once(
                name + "Break",
                Loud,
                Takes(4, size => substance.On(size).Shatter(0.55 + 0.3 * size, 20 + (int)(12 * size)))
            ),
        ];

    /// <summary>The sounds NamePush and NameRelease.</summary>
    public static SoundDefinition[] Button(string name, double hertz) =>
        [Once(name + "Push", Plain, Foley.Press(hertz)), Once(name + "Release", Soft, Foley.Unpress(hertz))];

    /// <summary>The sounds NameAttach and NameDettach.</summary>
    public static SoundDefinition[] Fitting(string name, Substance substance) =>
        [Once(name + "Attach", Plain, Foley.Seat(substance)), Once(name + "Dettach", Plain, Foley.Unseat(substance))];

    /// <summary>One or two recipes are each rendered again, as another blow or breath of the same thing.</summary>
    public static SoundVariant Variant(string name, params Recipe[] takes) =>
        new([
            .. Enumerable
                .Range(0, takes.Length < 3 ? PlainTakes : takes.Length)
                .Select(i => Mastering.OneShot(takes[i % takes.Length], SeedOf(name) + i)),
        ]);

    public static SoundVariant LoopVariant(string name, Recipe recipe) => new(Mastering.Loop(recipe, SeedOf(name)));

    /// <summary>Lets a parameter choose among variants.</summary>
    public static SoundDefinition By(this SoundDefinition sound, string parameter, params SoundVariant[] variants) =>
        sound with
        {
            Parameter = parameter,
            Variants = variants,
        };

    /// <summary>Heard the same from anywhere.</summary>
    public static SoundDefinition Everywhere(this SoundDefinition sound) => sound with { IsPositional = false };

    /// <summary>Voices carry further than things, and fall silent while the game is paused.</summary>
    public static SoundDefinition[] OfCharacters(params SoundDefinition[] sounds) =>
        [
            .. sounds.Select(sound =>
                sound with
                {
                    Bus = SoundBuses.Characters,
                    NearDistance = 2.5f,
                    FarDistance = sound.FarDistance * 1.3f,
                }
            ),
        ];

    private static SoundDefinition[] Handled(string name, Substance substance) =>
        [
            Once(name + "Take", Soft, Takes(PlainTakes, side => substance.On(side).Take())),
            Impact(name + "FallLight", Bump, Landings(substance, thing => thing.FallLight())),
        ];

    private static Recipe[] Landings(Substance substance, Func<Substance, Recipe> fall) =>
        Takes(LandingTakes, side => fall(substance.On(side)));

    /// <summary>Walls only dull a sound, so quiet ones must not reach the next room.</summary>
    private static SoundDefinition Carrying(SoundDefinition sound, float level) =>
        sound with
        {
            Volume = level,
            NearDistance = 1f + level,
            FarDistance = 3f + 17f * level,
        };

    /// <summary>The same in every process, which a string's own hash code is not.</summary>
    private static int SeedOf(string name) => name.Aggregate(0, (seed, letter) => (seed * 31 + letter) % 1_000_003);
}
