namespace Housecat.Engine.Audio;

/// <summary>A fixed set of events. It never changes, so runtimes may share one.</summary>
public sealed class SoundBank(IEnumerable<SoundDefinition> definitions)
{
    private readonly Dictionary<string, SoundDefinition> _definitions = definitions.ToDictionary(sound => sound.Name);

    public IReadOnlyCollection<SoundDefinition> Definitions => _definitions.Values;

    public SoundDefinition? Find(SoundEvent sound) => _definitions.GetValueOrDefault(sound.Name ?? "");

    /// <summary>
    /// The first take of each sound, short ones first. Each further take is made while the one before it plays, and
    /// music when it starts.
    /// </summary>
    public IEnumerable<SoundClip> MadeAhead =>
        Definitions
            .SelectMany(sound => sound.Variants)
            .Select(variant => variant.Takes[0])
            .Distinct()
            .Where(clip => !clip.IsLong)
            .OrderBy(clip => clip.Length);

    /// <summary>Synthesises on a thread of its own what would otherwise be waited for.</summary>
    internal void PrepareInBackground() =>
        new Thread(PrepareAll)
        {
            Name = "Sound synthesis",
            IsBackground = true,
            Priority = ThreadPriority.BelowNormal,
        }.Start();

    private void PrepareAll()
    {
        foreach (var clip in MadeAhead)
            clip.Prepare();
    }
}
