namespace Housecat.Engine.Audio;

/// <summary>A fixed set of events. It never changes, so runtimes may share one.</summary>
public sealed class SoundBank(IEnumerable<SoundDefinition> definitions)
{
    /// <summary>Seconds. Longer clips are the music of one place, which takes a while to make and much memory.</summary>
    private const float LongestMadeAhead = 10f;

    private readonly Dictionary<string, SoundDefinition> _definitions = definitions.ToDictionary(sound => sound.Name);

    public IReadOnlyCollection<SoundDefinition> Definitions => _definitions.Values;

    public SoundDefinition? Find(SoundEvent sound) => _definitions.GetValueOrDefault(sound.Name ?? "");

    /// <summary>
    /// Synthesises the first take of each sound on a thread of its own, short ones first, so that few are ever waited for.
    /// Each further take is made while the one before it plays.
    /// </summary>
    internal void PrepareInBackground() =>
        new Thread(PrepareAll)
        {
            Name = "Sound synthesis",
            IsBackground = true,
            Priority = ThreadPriority.BelowNormal,
        }.Start();

    private void PrepareAll()
    {
        var clips = Definitions.SelectMany(sound => sound.Variants).Select(variant => variant.Takes[0]);
        foreach (var clip in clips.Where(clip => clip.Seconds < LongestMadeAhead).OrderBy(clip => clip.Length))
            clip.Prepare();
    }
}
