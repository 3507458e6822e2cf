/*
 * Checks the whole sound bank: its names against the game's catalogue, its loops, its memory, the
 * variety of its takes, and the loudness and ends of each clip. ClipsOf gathers a sound's clips,
 * and FaultsOf measures each one, with HasSeam for loops. Faults are gathered as text so that one
 * run reports them all.
 */
using Housecat.Content.Sounds;
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using Housecat.Game.Sound;

namespace Housecat.Content.Tests.Sounds;

public sealed class SoundBankTests
{
    /// <summary>
    /// A loop must either end its name with "Loop" or be listed here exactly as the bank spells it.
    /// </summary>
    private static readonly string[] LoopsNotNamedSo =
    [
        "RadioFirstProgram",
        "RadioSecondProgram",
        "RadioThirdProgram",
        "RadioSwitchNoise",
        "RadioWhiteNoice",
        "CatPurr",
        "ClawsScratch",
        "DuckSwim",
        "DucksIdle",
        "DucksHungry",
    ];

    private static IEnumerable<SoundDefinition> Sounds => GameSounds.Bank.Definitions;

    [Fact]
    public void The_bank_has_exactly_the_catalogues_events()
    {
        // The catalogue is read by reflection from the public fields, so a sound added on one side
        // alone fails the test.
        var catalogue = typeof(AudioEventSystem).GetFields().Where(field => field.FieldType == typeof(SoundEvent));

        Assert.Equal(catalogue.Select(field => field.Name).Order(), Sounds.Select(sound => sound.Name).Order());
    }

    [Fact]
    public void Loops_loop_and_can_be_paused_and_everything_else_ends_soon() =>
        Assert.All(
            Sounds,
            sound =>
            {
                // This holds both ways: a listed sound that doesn't loop fails as well.
                Assert.Equal(sound.Name.EndsWith("Loop") || LoopsNotNamedSo.Contains(sound.Name), sound.IsLoop);
                if (!sound.IsLoop)
                    Assert.All(ClipsOf(sound), clip => Assert.InRange(clip.Seconds, 0.02f, 5f));
                else if (sound.IsPositional)
                    Assert.NotEqual(SoundBuses.Master, sound.Bus);
            }
        );

    /// <summary>
    /// A sample takes two bytes, so the limit is 20 million samples.
    /// </summary>
    [Fact]
    public void What_is_made_ahead_of_play_is_small() =>
        Assert.InRange(GameSounds.Bank.MadeAhead.Sum(clip => clip.Length * sizeof(short)), 0, 40_000_000);

    [Fact]
    public void Whatever_need_not_stay_in_tune_has_takes_that_differ() =>
        Assert.All(
            Sounds.Where(sound => !sound.IsLoop && sound.PitchSpread > 0).SelectMany(sound => sound.Variants),
            variant =>
            {
                Assert.InRange(variant.Takes.Length, 3, 12);
                // The arrays are compared sample by sample, so two takes with the same sound fail
                // even if they are separate objects.
                Assert.NotEqual(variant.Takes[0].Prepare(), variant.Takes[1].Prepare());
            }
        );

    [Fact]
    public void Every_clip_is_about_equally_loud_and_neither_clips_nor_clicks()
    {
        var faults = Sounds
            .AsParallel()
            .SelectMany(sound => ClipsOf(sound).SelectMany(clip => FaultsOf(sound, clip)))
            .ToList();

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Variants may share a clip, which then needs measuring only once.
    /// </summary>
    private static IEnumerable<SoundClip> ClipsOf(SoundDefinition sound) =>
        sound.Variants.SelectMany(variant => variant.Takes).Distinct();

    private static IEnumerable<string> FaultsOf(SoundDefinition sound, SoundClip clip)
    {
        var wave = Listening.Samples(clip);
        // Loops and single sounds are measured in different ways, each against its own target. At
        // -6 dB a sound has half its target, and at 0.5 dB about 1.06 times it.
        var decibels =
            20
            * Math.Log10(
                sound.IsLoop
                    ? Mastering.Presence(wave, sound.Variants[0].Pitch) / Mastering.LoopTarget
                    : Mastering.Loudness(wave) / Mastering.Target
            );
        // Put as a negation so that NaN, which fails every comparison, counts as a fault too.
        if (!(decibels is > -6 and < 0.5))
            yield return $"{sound.Name} is {decibels:F1} dB off.";
        if (wave.Max(MathF.Abs) > 0.96f)
            yield return $"{sound.Name} clips.";
        // An average away from 0 means that the wave is shifted as a whole.
        if (Math.Abs(wave.Average()) > 0.005f)
            yield return $"{sound.Name} is off centre.";
        // A single sound must start and end near silence, while a loop need only join up with
        // itself.
        if (sound.IsLoop ? HasSeam(wave) : MathF.Abs(wave[0]) + MathF.Abs(wave[^1]) > 0.002f)
            yield return $"{sound.Name} clicks at its ends.";
    }

    /// <summary>Whether the wave bends more sharply across the join than it does just before and after.</summary>
    private static bool HasSeam(float[] wave)
    {
        // Samples looked at on each side of the join, so the wave must have at least this many.
        const int reach = 1600;
        // The end is put before the start, as a listener hears them, so the join falls between
        // samples 1599 and 1600.
        float[] joined = [.. wave[^reach..], .. wave[..reach]];
        // The bend is how far a sample lies from its neighbours' straight line, doubled: 0.1, 0.2,
        // 0.3 gives 0, and 0.1, 0.2, 0.1 gives 0.2. The two samples beside the join are grouped
        // under true.
        var bends = Enumerable
            .Range(1, joined.Length - 2)
            .ToLookup(i => i is reach - 1 or reach, i => MathF.Abs(joined[i - 1] - 2 * joined[i] + joined[i + 1]));
        // The small constant keeps tiny bends in a smooth or quiet wave from counting as a seam.
        return bends[true].Max() > 1.2f * bends[false].Max() + 0.001f;
    }
}
