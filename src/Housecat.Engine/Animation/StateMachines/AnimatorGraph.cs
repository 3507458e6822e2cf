using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.StateMachines;

/// <summary>
/// The layers, states and transitions of an animator. It holds no play state, so animators can share it.
/// </summary>
public sealed class AnimatorGraph
{
    private readonly List<AnimatorLayer> _layers = [];

    public IReadOnlyList<AnimatorLayer> Layers => _layers;

    /// <summary>Adds a layer over the others. It takes over only what its clips key; the rest shows through.</summary>
    /// <param name="hasIkPass">Whether the animator raises its IK pass for this layer.</param>
    public AnimatorLayer Layer(string name, float weight = 1, BoneMask? mask = null, bool hasIkPass = false)
    {
        _layers.Add(new AnimatorLayer(name, weight, mask, hasIkPass));
        return _layers[^1];
    }
}
