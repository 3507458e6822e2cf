/*
 * Defines the short cues of the watch, the menus and the player's progress. Cues holds the
 * entries, and All passes each through Everywhere before handing it out, so a new cue belongs in
 * Cues and gets that treatment by itself.
 */
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Instruments;
using static Housecat.Content.Sounds.Recipes.Nature;
using static Housecat.Content.Sounds.Recipes.Substance;
using static Housecat.Content.Sounds.Synthesis.Score;
using static Housecat.Content.Sounds.Tables.Entries;

namespace Housecat.Content.Sounds.Tables;

/// <summary>The watch and the menus, all in C major so that they sit well together.</summary>
internal static class InterfaceSounds
{
    /// <summary>
    /// Reading this builds Cues at once, but Everywhere runs only during enumeration, and again on
    /// each new enumeration.
    /// </summary>
    public static IEnumerable<SoundDefinition> All => Cues.Select(cue => cue.Everywhere());

    /// <summary>
    /// Layers stay aligned by sharing a step length: in LevelUp six "." steps of 0.11 bring the
    /// bell in at 0.66, together with the brass chord. WatchOpen and WatchClose mirror each other
    /// in notes and sweep, so change them together.
    /// </summary>
    private static SoundDefinition[] Cues =>
        [
            Tuned("WatchOpen", Soft, Play(Marimba, 0.06, "G5 C6") + Swish(0.15, [1500, 4000]) * 0.2),
            Tuned("WatchClose", Soft, Play(Marimba, 0.06, "C6 G5") + Swish(0.15, [4000, 1500]) * 0.2),
            Tuned("NotifyBell", Faint, Play(Bell, 0.11, "E5 G5")),
            Tuned("XpUp", Plain, Play(MusicBox, 0.05, "C6 D6 E6 G6 A6 C7")),
            Tuned(
                "LevelUp",
                Plain,
                (
                    Play(Brass, 0.11, "G4 C5 E5 G5 - E5 G5+C5+E5 - - -")
                    + Play(Bell, 0.11, ". . . . . . C6 E6 G6 C7") * 0.6
                ).InRoom()
            ),
            Tuned(
                "MissionComplete",
                Loud,
                (Play(Marimba, 0.1, "C5 E5 G5 C6+E5") + Play(Bell, 0.1, ". . . C6+G6 - -") * 0.5).InRoom()
            ),
            Tuned("UITV", Soft, Hiss(0.14, 3200).Held() * 0.4 + Play(Chip, 0.07, ". . E5 G5").Tinny()),
            Once("MenuButton", Soft, Pop(620) + Wood(1100).Knock(0.4) * 0.5),
            Tuned("MenuSelectObject", Soft, Play(Marimba, 0.07, "E5 A5")),
            Once("MenuSelecting", Faint, Wood(1500).Knock(0.4)),
            Tuned("MenuBuy", Plain, Jingle(0.2, 6, 3900) * 0.5 + Play(Bell, 0.09, ". G6 C7 -")),
        ];
}
