/*
 * Stands in for a sound device: each call to Record pulls one step of sound from the feed, writes
 * it to the file and measures it. Begin and Hear report the single sounds, which are summed per
 * event and per bus. Those sums last for one step: Record clears them before it invokes the feed
 * and measures them after, so what Hear adds has to arrive in between. Dispose completes the file.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Audio;

namespace Housecat.Dev.Listening;

/// <summary>A sound device that writes to a file, as fast as the game steps, and measures what it hears.</summary>
internal sealed class Recorder(string path) : ISoundOutput, ISoundMonitor, IDisposable
{
    private readonly WaveFile _file = new(path, AudioSystem.OutputRate);
    private readonly Dictionary<SoundDefinition, Track> _tracks = [];
    private readonly Dictionary<string, Group> _groups = [];
    private SoundFeed? _feed;
    private float[] _buffer = [];
    /// <summary>
    /// Counts what was written, not the seconds asked for, so that Seconds agrees with the file
    /// even though Record drops fractions of a frame.
    /// </summary>
    private long _frames;

    public double Seconds => (double)_frames / AudioSystem.OutputRate;

    public LoudnessMeter Total { get; } = new();

    /// <summary>By the path of their bus.</summary>
    public IEnumerable<(string Name, LoudnessMeter Meter)> Buses =>
        _groups.OrderBy(group => group.Key).Select(group => (group.Key, group.Value.Meter));

    public IReadOnlyCollection<Track> Tracks => _tracks.Values;

    public void Start(SoundFeed feed) => _feed = feed;

    public void Stop() => _feed = null;

    public void Record(float seconds)
    {
        var frames = (int)(seconds * AudioSystem.OutputRate);
        // The feed is handed the whole array, and all of it is written, so its length must match
        // the step exactly: two floats to a frame, left and right.
        if (_buffer.Length != 2 * frames)
            _buffer = new float[2 * frames];

        foreach (var track in _tracks.Values)
            track.Mix.Clear(frames);
        foreach (var group in _groups.Values)
            group.Clear(frames);

        _feed?.Invoke(_buffer);
        var mix = MemoryMarshal.Cast<float, Vector2>(_buffer.AsSpan());
        _file.Write(mix);
        Total.Measure(mix);
        _frames += frames;

        foreach (var track in _tracks.Values)
            track.Mix.Measure();
        foreach (var group in _groups.Values)
            group.Measure();
    }

    public void Begin(SoundDefinition sound, SoundClip take)
    {
        // A track is made only here and gets its first start at once, so MostRepeats has something
        // to take the maximum of.
        if (!_tracks.TryGetValue(sound, out var track))
            _tracks[sound] = track = new Track(sound);
        // Seconds moves on at the end of a step, so sounds that start within the same step get the
        // same time.
        track.Starts.Add((take, Seconds));
    }

    public void Hear(SoundDefinition sound, ReadOnlySpan<Vector4> frames)
    {
        if (!_groups.TryGetValue(sound.Bus, out var bus))
            _groups[sound.Bus] = bus = new Group();
        bus.Add(frames);
        // Throws if the sound was never begun, so Begin has to come before Hear.
        _tracks[sound].Mix.Add(frames);
    }

    public void Dispose() => _file.Dispose();

    /// <summary>All that one event has played.</summary>
    internal sealed class Track(SoundDefinition sound)
    {
        /// <summary>Seconds within which a repeat is noticed.</summary>
        private const double Memory = 60;

        public SoundDefinition Sound => sound;

        public Group Mix { get; } = new();

        public List<(SoundClip Take, double At)> Starts { get; } = [];

        /// <summary>
        /// A take that several variants share counts once.
        /// </summary>
        public int Takes => sound.Variants.SelectMany(variant => variant.Takes).Distinct().Count();

        /// <summary>How often one and the same take was started within a minute, at worst.</summary>
        public int MostRepeats =>
            Starts.Max(start =>
                Starts.Count(other => other.Take == start.Take && other.At >= start.At && other.At < start.At + Memory)
            );
    }

    /// <summary>Several sounds together.</summary>
    internal sealed class Group
    {
        private Vector2[] _sum = [];
        private int _frames;
        private bool _isSilent = true;
        /// <summary>
        /// Starts at the limit, so a group that has heard nothing isn't measured and its meter
        /// stays at Silence.
        /// </summary>
        private int _silentFrames = LoudnessMeter.FramesInMoment;

        public LoudnessMeter Meter { get; } = new();

        public void Clear(int frames)
        {
            _frames = frames;
            // An array that nothing was added to since the last clearing is still zero.
            if (!_isSilent)
                Array.Clear(_sum);
            _isSilent = true;
        }

        public void Add(ReadOnlySpan<Vector4> frames)
        {
            // A new array starts from zero, so the sounds of one step must bring equally many
            // frames, or the sum so far would be lost.
            if (_sum.Length < frames.Length)
                _sum = new Vector2[frames.Length];
            _frames = frames.Length;
            _isSilent = false;
            _silentFrames = 0;
            for (var i = 0; i < frames.Length; i++)
                _sum[i] += new Vector2(frames[i].X, frames[i].Y);
        }

        /// <summary>Goes on for a moment after the last sound, which may have been shorter than that.</summary>
        public void Measure()
        {
            // The meter needs 0.4 s, or 19,200 frames, to form a single moment. In steps of 800
            // frames, a sound heard in one step is measured for 24 steps, 23 of them silent;
            // without these it would have no peak at all.
            if (_silentFrames >= LoudnessMeter.FramesInMoment)
                return;

            Meter.Measure(_sum.AsSpan(0, _frames));
            _silentFrames += _frames;
        }
    }
}
