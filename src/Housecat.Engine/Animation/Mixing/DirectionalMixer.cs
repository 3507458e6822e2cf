using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.Mixing;

/// <summary>
/// Blends its children, which lie on a plane, by how near each is to a parameter. Usually there is one for each
/// direction of travel. Only the heaviest raises events.
/// </summary>
public sealed class DirectionalMixer(params (float X, float Y, Playable Child)[] children) : Playable
{
    private readonly Playable[] _children = [.. children.Select(each => each.Child)];
    private readonly Vector2[] _points = [.. children.Select(each => new Vector2(each.X, each.Y))];
    private readonly float[] _weights = new float[children.Length];

    public Vector2 Parameter { get; set; }

    public IReadOnlyList<Playable> Children => _children;

    public override float Length
    {
        get
        {
            BlendWeights.Share(_points, Parameter, _weights);
            var length = 0f;
            for (var i = 0; i < _children.Length; i++)
                length += _children[i].Length * _weights[i];
            return length;
        }
    }

    internal override void Restart()
    {
        foreach (var child in _children)
            child.Restart();
    }

    /// <summary>Children are stretched to the mean length, so those of equal speed stay in step.</summary>
    internal override void Advance(float seconds, List<string>? events)
    {
        var cycles = seconds * Speed / Length;
        var heaviest = 0;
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
