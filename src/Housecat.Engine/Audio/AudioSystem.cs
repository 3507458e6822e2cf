using System.Runtime.InteropServices;
using Housecat.Engine.Audio.Mixing;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Audio;

/// <summary>
/// The banks, buses and playing sounds of one runtime. Sounds run in real time, whatever the time scale.
/// </summary>
public sealed class AudioSystem : IDisposable
{
    /// <summary>Stereo frames a second.</summary>
    public const int OutputRate = 48_000;

    /// <summary>Seconds for which music that plays unheard isn't made yet.</summary>
    private const float UnheardDelay = 4f;

    /// <summary>Metres. A machine must not stand in its own way.</summary>
    private const float SourceSize = 0.6f;

    /// <summary>Higher than tables and chairs, lower than the head of a door.</summary>
    private static readonly Vector3 OverFurniture = new(0, 1.2f, 0);

    private readonly Runtime _runtime;
    private readonly ISoundOutput? _output;
    private readonly List<SoundBank> _banks = [];
    private readonly Dictionary<string, SoundBus> _buses = [];
    private readonly HashSet<SoundEvent> _reportedMissing = [];
    private readonly Dictionary<string, int> _starts = [];
    private readonly List<Voice> _voices = [];
    private readonly Stack<Voice> _spareVoices = [];

    internal AudioSystem(Runtime runtime, ISoundOutput? output)
    {
        _runtime = runtime;
        _output = output;
        _output?.Start(Mixer.Render);
        runtime.Loop.On(FramePhase.Audio, Update);
    }

    /// <summary>Raised whenever a sound is started.</summary>
    public event Action<SoundInstance>? Started;

    /// <summary>
    /// Where the ears are: at the main camera unless set. With neither, every sound is heard plainly.
    /// </summary>
    public Transform? Listener
    {
        get => field is { SceneObject.IsDestroyed: false } ? field : _runtime.Graphics.MainCamera?.Transform;
        set;
    }

    /// <summary>The layers of whatever muffles the sounds behind it.</summary>
    public LayerMask Walls { get; set; }

    internal RoomEchoes? Echoes { get; set; }

    /// <summary>Measures the mix, which costs time: for tools only.</summary>
    public ISoundMonitor? Monitor
    {
        get => Mixer.Monitor;
        set => Mixer.Monitor = value;
    }

    internal Mixer Mixer { get; } = new();

    /// <summary>
    /// Picks the detuning. It is not the game's generator, so that editing a sound never changes play.
    /// </summary>
    internal Random Variety { get; } = new(Seed: 1);

    /// <summary>
    /// Makes a bank's events playable at once. With a device, their samples are synthesised in the background.
    /// </summary>
    public void Load(SoundBank bank)
    {
        if (_banks.Contains(bank))
            return;

        _banks.Add(bank);
        if (_output is not null)
            bank.PrepareInBackground();
    }

    /// <summary>The bus with a path such as "bus:/Looped", made when first asked for.</summary>
    public SoundBus GetBus(string path)
    {
        if (_buses.TryGetValue(path, out var bus))
            return bus;
        if (!path.StartsWith(SoundBus.MasterPath, StringComparison.Ordinal))
            throw new ArgumentException($"A bus path starts with \"{SoundBus.MasterPath}\".", nameof(path));

        var parentPath = path[..Math.Max(path.LastIndexOf('/'), SoundBus.MasterPath.Length)];
        return _buses[path] = new SoundBus(this, path == SoundBus.MasterPath ? null : GetBus(parentPath));
    }

    /// <summary>
    /// Makes a sound without starting it; the caller releases it. An empty or unknown event gives a dead handle.
    /// </summary>
    public SoundInstance CreateInstance(SoundEvent sound)
    {
        if (Find(sound) is not { } definition)
            return default;

        var bus = GetBus(definition.Bus);
        if (_spareVoices.TryPop(out var voice))
            voice.Reuse(definition, bus);
        else
            voice = new Voice(this, definition, bus);

        _voices.Add(voice);
        return new SoundInstance(voice);
    }

    /// <summary>Plays a sound at a point and lets go of it. A loop goes on until its bus is stopped.</summary>
    public void Play(SoundEvent sound, Vector3 position, float volume = 1f)
    {
        var instance = CreateInstance(sound);
        instance.PlaceAt(position);
        StartAndForget(instance, volume);
    }

    /// <summary>Plays a sound once, following an object. Of a loop it plays one round.</summary>
    public void Play(SoundEvent sound, Transform source, float volume = 1f)
    {
        var instance = CreateInstance(sound);
        instance.Follow(source);
        instance.StopLooping();
        StartAndForget(instance, volume);
    }

    public bool IsPlaying(SoundEvent sound) => CountPlaying(sound) > 0;

    public int CountPlaying(SoundEvent sound)
    {
        var count = 0;
        foreach (var voice in _voices)
        {
            if (voice.IsPlaying && voice.Definition.Name == sound.Name)
                count++;
        }
        return count;
    }

    /// <summary>
    /// Mixes the next stretch of interleaved stereo in place of a device, synthesising whatever it needs first.
    /// </summary>
    public void Render(Span<float> stereo)
    {
        foreach (var voice in _voices)
        {
            SendToMixer(voice);
            voice.Channel?.Clip.Prepare();
        }
        Mixer.Render(stereo);
    }

    public void Dispose() => _output?.Stop();

    /// <summary>
    /// Goes up with each start of a sound, so that its takes come in turn and none is heard twice in a row.
    /// </summary>
    internal int NextTake(SoundDefinition sound) =>
        CollectionsMarshal.GetValueRefOrAddDefault(_starts, sound.Name, out _)++;

    /// <summary>Furniture doesn't count: a sound also comes over the top of it.</summary>
    internal bool IsWallBetween(Vector3 ears, Vector3 source) =>
        Walls != LayerMask.None && IsBlocked(ears, source) && IsBlocked(ears + OverFurniture, source + OverFurniture);

    internal void AnnounceStart(Voice voice) => Started?.Invoke(new SoundInstance(voice));

    internal void StopAll(SoundBus bus)
    {
        foreach (var voice in _voices)
        {
            if (voice.Bus.Feeds(bus))
                voice.Stop();
        }
    }

    private static void StartAndForget(SoundInstance instance, float volume)
    {
        instance.SetVolume(volume);
        instance.Start();
        instance.Release();
    }

    private bool IsBlocked(Vector3 ears, Vector3 source)
    {
        var distance = Vector3.Distance(ears, source) - SourceSize;
        return distance > 0f
            && _runtime.Physics.Raycast(ears, source - ears, out _, distance, Walls, QueryTriggers.Ignore);
    }

    private SoundDefinition? Find(SoundEvent sound)
    {
        // A runtime that has no bank at all is silent on purpose.
        if (sound.IsEmpty || _banks.Count == 0)
            return null;

        foreach (var bank in _banks)
        {
            if (bank.Find(sound) is { } definition)
                return definition;
        }

        if (_reportedMissing.Add(sound))
            _runtime.Log.Warning($"[Audio] No bank has the sound \"{sound}\".");
        return null;
    }

    private void Update()
    {
        if (_output is not null)
            Mixer.SetEcho(Listener is { } listener && Echoes is { } echoes ? echoes.At(listener.Position) : default);
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            var voice = _voices[i];
            voice.FollowTarget();
            if (_output is not null)
                SendToMixer(voice);

            voice.Advance(_runtime.Time.UnscaledDeltaTime);
            if (!voice.IsReleased || voice.IsPlaying)
                continue;

            voice.Free();
            _voices.RemoveAt(i);
            _spareVoices.Push(voice);
        }
    }

    private void SendToMixer(Voice voice)
    {
        if (!voice.IsPlaying)
            return;

        var settings = voice.AsHeardBy(Listener);
        if (_output is not null && !MayWait(voice, settings))
        {
            settings.Clip.PrepareInBackground();
            voice.NextClip.PrepareInBackground();
        }

        if (voice.Channel is null)
            voice.Channel = Mixer.Open(settings, voice.Elapsed);
        else
            Mixer.Set(voice.Channel, settings);
    }

    /// <summary>
    /// Televisions that are off and stations that nobody has tuned to play unheard. The place's own music comes first.
    /// </summary>
    private static bool MayWait(Voice voice, in ChannelSettings settings) =>
        settings.Clip.IsLong
        && voice.Definition.IsPositional
        && settings.Gain == Vector4.Zero
        && voice.Elapsed < UnheardDelay;
}
