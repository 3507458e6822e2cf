/*
 * Runs one layer's states and the fades between them. Each step the animator calls EnterFirstState
 * and TakeTransition, then Advance, and AddTo when it blends. CrossFade appends a state to
 * _playing, and Fade shifts weight to it from the older ones until Drop can retire them. Playing
 * states are pooled: each of the eight is either in _playing or in _spare.
 */
using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.StateMachines;

/// <summary>
/// A layer as one animator plays it: the newest state fades in while the older ones share what is left.
/// </summary>
internal sealed class PlayingLayer
{
    private const int MostStatesAtOnce = 8;

    private readonly Animator _animator;
    private readonly int _index;
    private readonly Dictionary<int, float> _parameters;
    /// <summary>
    /// Oldest first; the last one is fading in or playing alone.
    /// </summary>
    private readonly List<PlayingState> _playing = new(MostStatesAtOnce);
    private readonly Stack<PlayingState> _spare = new(MostStatesAtOnce);
    private readonly Dictionary<AnimatorState, StateBehaviour[]> _behaviours;
    /// <summary>
    /// Belongs to the newest state; a new cross-fade replaces it.
    /// </summary>
    private float _fadeSeconds;

    public PlayingLayer(Animator animator, AnimatorLayer layer, int index, Dictionary<int, float> parameters)
    {
        (_animator, Layer, _index, _parameters, Weight) = (animator, layer, index, parameters, layer.Weight);
        // Behaviours are made once for this animator and reused on every entry. Only states the
        // layer has by now get an entry, and CrossFade looks its state up here, so add states
        // before giving the graph to an animator.
        _behaviours = layer.States.ToDictionary(
            state => state,
            state => state.Behaviours.Select(make => make()).ToArray()
        );
        for (var i = 0; i < MostStatesAtOnce; i++)
            _spare.Push(new PlayingState(parameters));
    }

    public AnimatorLayer Layer { get; }
    public float Weight { get; set; }
    public bool IsInTransition => _playing.Count > 1;
    /// <summary>
    /// With A, B and C playing, Current is B and Next is C, while A still fades out.
    /// </summary>
    public StateInfo Current => _playing.Count == 0 ? default : _playing[IsInTransition ? ^2 : ^1].Info;
    public StateInfo Next => IsInTransition ? _playing[^1].Info : default;
    public IEnumerable<StateBehaviour> Behaviours => _behaviours.Values.SelectMany(each => each);

    public void EnterFirstState()
    {
        if (_playing.Count == 0 && Layer.States.Count > 0)
            CrossFade(Layer.States[0], 0, 0);
    }

    public void CrossFade(AnimatorState state, float seconds, float startTime)
    {
        // Frees a slot, so the pool is never empty when the next line takes from it.
        if (_playing.Count == MostStatesAtOnce)
            Drop(Faintest());
        var started = _spare.Pop();
        started.Start(state, startTime);
        _playing.Add(started);
        // The first state has nothing to fade from, so it shows in full at once.
        _fadeSeconds = _playing.Count == 1 ? 0 : seconds;
        // For a fade of zero seconds this drops the older states now, so their OnStateExit runs
        // before the new OnStateEnter.
        Fade(0);
        foreach (var behaviour in _behaviours[state])
            behaviour.OnStateEnter(_animator, started.Info, _index);
    }

    /// <summary>Takes the first transition that is due, and returns the trigger that it used.</summary>
    public NameHash? TakeTransition()
    {
        if (_playing.Count == 0)
            return null;
        var newest = _playing[^1];
        // Only the newest state's ways out count, even during a fade, and those from any state go
        // first.
        var due =
            FirstDue(Layer.FromAnyState, newest, newest.State) ?? FirstDue(newest.State.Transitions, newest, null);
        if (due is not null)
            CrossFade(due.Target, due.Fade, 0);
        return due?.Trigger;
    }

    public void Advance(float seconds, List<string> events)
    {
        foreach (var playing in _playing)
        {
            playing.Advance(seconds);
            // A hidden layer still keeps time, but its events stay silent.
            if (Weight > 0)
                playing.CollectEvents(events);
        }
        if (IsInTransition)
            Fade(seconds);
    }

    public void AddTo(PoseBlender blender)
    {
        if (Weight <= 0)
            return;
        foreach (var playing in _playing)
            playing.AddTo(blender);
        blender.EndLayer(Weight, Layer.Mask);
    }

    public void Stop()
    {
        while (_playing.Count > 0)
            Drop(0);
    }

    /// <summary>
    /// The first match in list order wins. A target equal to avoid needs a trigger; otherwise a
    /// lasting condition would restart the state at every step.
    /// </summary>
    private AnimatorTransition? FirstDue(List<AnimatorTransition> transitions, PlayingState from, AnimatorState? avoid)
    {
        foreach (var transition in transitions)
        {
            if (
                (transition.Target != avoid || transition.Trigger is not null)
                && transition.IsDue(_parameters, from.Time)
            )
                return transition;
        }
        return null;
    }

    private void Fade(float seconds)
    {
        var newest = _playing[^1];
        newest.Weight = _fadeSeconds <= 0 ? 1 : MathF.Min(newest.Weight + seconds / _fadeSeconds, 1);
        var older = 0f;
        for (var i = 0; i < _playing.Count - 1; i++)
            older += _playing[i].Weight;
        // Keeps the older states' proportions while all weights add up to one: with the newest at
        // 0.5, older weights of 0.6 and 0.2 become 0.375 and 0.125.
        for (var i = 0; i < _playing.Count - 1; i++)
            _playing[i].Weight *= older > 0 ? (1 - newest.Weight) / older : 0;
        // OnStateExit may start another state, so this stops once the newest is no longer last.
        while (newest.Weight >= 1 && IsInTransition && _playing[^1] == newest)
            Drop(0);
    }

    /// <summary>
    /// On a tie the older state is chosen.
    /// </summary>
    private int Faintest()
    {
        var faintest = 0;
        for (var i = 1; i < _playing.Count; i++)
            faintest = _playing[i].Weight < _playing[faintest].Weight ? i : faintest;
        return faintest;
    }

    private void Drop(int index)
    {
        var dropped = _playing[index];
        _playing.RemoveAt(index);
        _spare.Push(dropped);

        // A state that faded into itself has not been left.
        foreach (var playing in _playing)
        {
            if (playing.State == dropped.State)
                return;
        }
        foreach (var behaviour in _behaviours[dropped.State])
            behaviour.OnStateExit(_animator, dropped.Info, _index);
    }
}
