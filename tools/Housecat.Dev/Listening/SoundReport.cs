/*
 * Prints what a Recorder has gathered: a loudness table of the buses, a table of the sounds heard,
 * loudest first, and two lists of sounds that weren't. It reads the meters as they stand, so it
 * belongs after the last recorded step.
 */
using Housecat.Content.Sounds;
using Housecat.Engine.Audio;

namespace Housecat.Dev.Listening;

/// <summary>What an ear would have noticed.</summary>
internal static class SoundReport
{
    public static void Print(Recorder recorder)
    {
        Console.WriteLine(
            $"{TimeSpan.FromSeconds(recorder.Seconds):h\\:mm\\:ss} of play. Loudness in LUFS, at the cat."
        );
        Console.WriteLine();
        Console.WriteLine($"{"Bus", -28}{"average", 8}{"loudest", 8}");
        Print("everything", recorder.Total);
        foreach (var (name, meter) in recorder.Buses)
            Print(name, meter);

        Console.WriteLine();
        Console.WriteLine(
            $"{"Sound", -28}{"average", 8}{"loudest", 8}{"played", 8}{"takes", 8}{"repeats", 8}  (of one take within a minute)"
        );
        // Silence is the lowest value a meter gives, so a track that peaks there was started but
        // not heard. A lookup returns an empty sequence for a missing key, so neither half needs a
        // check.
        var heard = recorder.Tracks.ToLookup(track => track.Mix.Meter.Peak > LoudnessMeter.Silence);
        foreach (var track in heard[true].OrderByDescending(track => track.Mix.Meter.Peak))
        {
            var meter = track.Mix.Meter;
            // A negative width aligns to the left, and a name longer than 28 characters pushes its
            // row's numbers to the right.
            Console.WriteLine(
                $"{track.Sound.Name, -28}{meter.Average, 8:0.0}{meter.Peak, 8:0.0}{track.Starts.Count, 8}{track.Takes, 8}{track.MostRepeats, 8}"
            );
        }

        Print("Out of earshot", heard[false].Select(track => track.Sound));
        Print("Never played", GameSounds.Bank.Definitions.Except(recorder.Tracks.Select(track => track.Sound)));
    }

    private static void Print(string title, IEnumerable<SoundDefinition> sounds)
    {
        Console.WriteLine();
        Console.WriteLine($"{title}: {string.Join(", ", sounds.Select(sound => sound.Name).Order())}");
    }

    private static void Print(string name, LoudnessMeter meter) =>
        Console.WriteLine($"{name, -28}{meter.Average, 8:0.0}{meter.Peak, 8:0.0}");
}
