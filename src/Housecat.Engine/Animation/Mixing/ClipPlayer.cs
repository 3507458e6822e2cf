using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.Mixing;

/// <summary>Plays clips and mixers straight from code, in layers, with no graph of states.</summary>
public sealed class ClipPlayer : PoseSource
{
    private readonly List<PlayerLayer> _layers = [];

    /// <summary>Layers are made as they are asked for; higher ones go over lower ones.</summary>
    public PlayerLayer Layer(int index)
    {
        while (_layers.Count <= index)
            _layers.Add(new PlayerLayer());
        return _layers[index];
    }

    private protected override void Advance(float seconds, List<string> events)
    {
        foreach (var layer in _layers)
            layer.Advance(seconds, events);
    }

    private protected override void Blend(PoseBlender blender)
    {
        foreach (var layer in _layers)
            layer.AddTo(blender);
    }
}
