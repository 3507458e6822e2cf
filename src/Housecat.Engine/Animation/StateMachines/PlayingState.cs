/*
 * Keeps the clock of one animator state and the clips it blends. Start sets time and phase, then
 * each Advance gathers the weighted clips again from the shared parameters and moves both on.
 * AddTo and CollectEvents read the stretch that the latest Advance covered, so they come after it.
 */
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.StateMachines;

/// <summary>One run through a state, from fading in to fading out. Runs are reused.</summary>
internal sealed class PlayingState(Dictionary<int, float> parameters)
{
    private const int UsualMostClips = 16;

    private readonly List<WeightedClip> _clips = new(UsualMostClips);
    private Clip? _heaviest;
    private float _length;
    private double _previousTime;
    private double _previousPhase;
    private double _phase;
    private int _steps;

    public AnimatorState State { get; private set; } = new("", null);
    public float Weight { get; set; }
    public double Time { get; private set; }

    public StateInfo Info => new(State.Hash.Value, State.Tag.Value, (float)Time, _length, _heaviest?.Loops ?? false);

    private double Offset => State.CycleOffset + Read(State.CycleOffsetParameter, 0);

    public void Start(AnimatorState state, float time)
    {
        (State, Weight, _steps) = (state, 0, 0);
        Gather();
        _previousTime = Time = Read(state.TimeParameter, time);
        _previousPhase = _phase = Time + Offset;
    }

    public void Advance(float seconds)
    {
        // Must come first, as the step below divides by the length found here.
        Gather();
        _previousTime = Time;
        // Time counts lengths, not seconds: clips of 1 s and 2 s at weight 0.5 each give 1.5 s, so
        // 0.75 s at speed 1 adds 0.5.
        Time = State.TimeParameter is { } scrub
            ? Read(scrub, 0)
            : Time + (double)seconds * State.Speed * Read(State.SpeedParameter, 1) / _length;
        (_previousPhase, _phase) = (_phase, Time + Offset);
        _steps++;
    }

    public void AddTo(PoseBlender blender)
    {
        // A changing offset shifts the legs but must not push the figure along.
        var from = _phase - (Time - _previousTime);
        foreach (var (clip, weight) in _clips)
            blender.Add(clip, from, _phase, weight * Weight);
    }

    /// <summary>Only the heaviest clip speaks, or a blend of two walks would sound every step twice.</summary>
    public void CollectEvents(List<string> into) => _heaviest?.CollectEvents(_previousPhase, _phase, _steps == 1, into);

    /// <summary>
    /// With no clips the length is 1, which keeps the division in Advance finite.
    /// </summary>
    private void Gather()
    {
        _clips.Clear();
        State.Motion?.Gather(parameters, 1, _clips);
        (_heaviest, _length) = (null, _clips.Count == 0 ? 1 : 0);
        var most = 0f;
        foreach (var (clip, weight) in _clips)
        {
            _length += clip.Length * weight;
            // On a tie the earlier clip stays, and a clip of zero weight is never chosen.
            if (weight > most)
                (_heaviest, most) = (clip, weight);
        }
    }

    /// <summary>
    /// The fallback serves only a null name; a named parameter without a value reads as 0.
    /// </summary>
    private float Read(NameHash? parameter, float otherwise) =>
        parameter is { } name ? parameters.GetValueOrDefault(name.Value) : otherwise;
}
