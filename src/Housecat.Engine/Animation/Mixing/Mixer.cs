/*
 * Blends child playables by weights that BlendWeights.Share works out from their points and the
 * current Point. Reading Length refreshes those weights as a side effect. Advance reads it before
 * stepping the children, and AddTo reuses the weights it left, so Advance has to run before AddTo.
 */
using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.Mixing;

/// <summary>Blends its children by how near each is to a parameter. Only the heaviest raises events.</summary>
public abstract class Mixer : Playable
{
    private readonly Playable[] _children;
    private readonly Vector2[] _points;
    private readonly float[] _weights;

    private protected Mixer(IEnumerable<Playable> children, IEnumerable<Vector2> points)
    {
        (_children, _points) = ([.. children], [.. points]);
        _weights = new float[_children.Length];
    }

    public IReadOnlyList<Playable> Children => _children;

    public override float Length
    {
        get
        {
            BlendWeights.Share(_points, Point, _weights);
            var length = 0f;
            for (var i = 0; i < _children.Length; i++)
                length += _children[i].Length * _weights[i];
            return length;
        }
    }

    private protected abstract Vector2 Point { get; }

    internal override void Restart()
    {
        foreach (var child in _children)
            child.Restart();
    }

    /// <summary>Children are stretched to the mean length, so those of equal speed stay in step.</summary>
    internal override void Advance(float seconds, List<string>? events)
    {
        // Reading Length also refreshes _weights for the loops below. With child lengths 1 and 2
        // at equal weights the mean is 1.5, so 0.3 seconds at speed one make 0.2 cycles and the
        // children advance 0.2 and 0.4 seconds.
        var cycles = seconds * Speed / Length;
        var heaviest = 0;
        // The comparison is strict, so the earlier child wins a tie.
        for (var i = 1; i < _weights.Length; i++)
            heaviest = _weights[i] > _weights[heaviest] ? i : heaviest;
        for (var i = 0; i < _children.Length; i++)
            _children[i].Advance(cycles * _children[i].Length, i == heaviest ? events : null);
    }

    internal override void AddTo(PoseBlender blender, float weight)
    {
        for (var i = 0; i < _children.Length; i++)
            _children[i].AddTo(blender, weight * _weights[i]);
    }
}
