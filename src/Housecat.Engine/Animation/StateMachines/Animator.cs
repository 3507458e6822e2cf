using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.StateMachines;

/// <summary>
/// Plays a graph of states, steered by parameters and cross-fades. Disabling pauses it; deactivating its object
/// restarts it.
/// </summary>
public sealed partial class Animator : PoseSource
{
    private readonly List<NameHash> _usedTriggers = new(4);
    private PlayingLayer[] _layers = [];
    private bool _isBound;

    public AnimatorGraph? Graph
    {
        get;
        set
        {
            field = value;
            _isBound = false;
            _layers =
            [
                .. value?.Layers.Select((layer, index) => new PlayingLayer(this, layer, index, Parameters)) ?? [],
            ];
        }
    }

    public int LayerCount => _layers.Length;

    /// <summary>The number that stands for a parameter, state or tag.</summary>
    public static int Hash(string name) => ((NameHash)name).Value;

    public string GetLayerName(int layer) => _layers[layer].Layer.Name;

    /// <summary>-1 if there is none.</summary>
    public int GetLayerIndex(string name)
    {
        var index = _layers.Length - 1;
        while (index >= 0 && GetLayerName(index) != name)
            index--;
        return index;
    }

    public float GetLayerWeight(int layer) => _layers[layer].Weight;

    public void SetLayerWeight(int layer, float weight) => _layers[layer].Weight = Math.Clamp(weight, 0, 1);

    public bool HasState(NameHash state, int layer = 0) => _layers[layer].Layer.Find(state) is not null;

    /// <summary>During a cross-fade, the state being left.</summary>
    public StateInfo CurrentState(int layer = 0) => Entered(layer).Current;

    /// <summary>The state being faded to, if any.</summary>
    public StateInfo NextState(int layer = 0) => Entered(layer).Next;

    public bool IsInTransition(int layer = 0) => Entered(layer).IsInTransition;

    public void Play(NameHash state, int layer = 0, float normalisedTime = 0) =>
        CrossFade(state, 0, layer, normalisedTime);

    /// <summary>
    /// Fades to a state over some seconds. A state that the layer lacks is logged and changes nothing.
    /// </summary>
    public void CrossFade(NameHash state, float seconds, int layer = 0, float normalisedTime = 0)
    {
        if (_layers[layer].Layer.Find(state) is { } found)
            Entered(layer).CrossFade(found, seconds, normalisedTime);
        else
            Log.Warning($"{this} has no state {state.Value} in the layer \"{GetLayerName(layer)}\".");
    }

    public T[] GetBehaviours<T>()
        where T : StateBehaviour => [.. _layers.SelectMany(layer => layer.Behaviours).OfType<T>()];

    protected override void OnWake() => BindGraph();

    internal override void OnDeactivated()
    {
        foreach (var layer in _layers)
            layer.Stop();
    }

    private protected override void Advance(float seconds, List<string> events)
    {
        BindGraph();

        // A trigger is cleared only after every layer has seen it.
        for (var i = 0; i < _layers.Length; i++)
        {
            if (Entered(i).TakeTransition() is { } trigger)
                _usedTriggers.Add(trigger);
        }
        foreach (var trigger in _usedTriggers)
            ResetTrigger(trigger);
        _usedTriggers.Clear();

        foreach (var layer in _layers)
            layer.Advance(seconds, events);
    }

    private protected override void Blend(PoseBlender blender)
    {
        foreach (var layer in _layers)
            layer.AddTo(blender);
    }

    private PlayingLayer Entered(int layer)
    {
        _layers[layer].EnterFirstState();
        return _layers[layer];
    }

    private void BindGraph()
    {
        if (_isBound || Graph is null)
            return;
        _isBound = true;
        foreach (
            var clip in Graph.Layers.SelectMany(layer => layer.States).SelectMany(state => state.Motion?.Clips ?? [])
        )
            Blender.Bind(clip);
        if (Graph.Layers.Any(layer => layer.HasIkPass))
            BindGoals();
    }
}
