namespace Housecat.Engine.Audio;

/// <summary>A fixed set of events. It never changes, so runtimes may share one.</summary>
public sealed class SoundBank(IEnumerable<SoundDefinition> definitions)
{
    private readonly Dictionary<string, SoundDefinition> _definitions = definitions.ToDictionary(sound => sound.Name);

    public IReadOnlyCollection<SoundDefinition> Definitions => _definitions.Values;

    public SoundDefinition? Find(SoundEvent sound) => _definitions.GetValueOrDefault(sound.Name ?? "");

    /// <summary>Synthesises every clip on a thread of its own, short ones first, so that few are ever waited for.</summary>
    internal void PrepareInBackground() =>
        new Thread(PrepareAll)
        {
            Name = "Sound synthesis",
            IsBackground = true,
            Priority = ThreadPriority.BelowNormal,
        }.Start();

    private void PrepareAll()
    {
        var clips = Definitions.SelectMany(sound => sound.Variants).SelectMany(variant => variant.Takes);
        foreach (var clip in clips.OrderBy(clip => clip.Length))
            clip.Prepare();
    }
}
