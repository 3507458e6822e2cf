/*
 * Flattens a tree of motions into weighted clips. Gather works out a share for each child,
 * multiplies it by the weight passed in and recurses, so a child with share 0.5 in a tree weighted
 * 0.4 adds 0.2. Shares come from the children's points for Along and Across, and from one
 * parameter per child for Weighted.
 */
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.StateMachines;

/// <summary>Blends motions by float parameters. Its clips play in step, each stretched to their mean length.</summary>
public sealed class BlendTree : Motion
{
    private readonly Motion[] _children;
    private readonly NameHash[] _parameters;

    /// <summary>Null when each child has a parameter of its own.</summary>
    private readonly Vector2[]? _points;

    private BlendTree(IEnumerable<Motion> children, NameHash[] parameters, Vector2[]? points) =>
        (_children, _parameters, _points) = ([.. children], parameters, points);

    /// <summary>
    /// Includes clips whose weight may be zero, because the animator binds them all before it knows
    /// the parameters.
    /// </summary>
    internal override IEnumerable<Clip> Clips => _children.SelectMany(child => child.Clips);

    /// <summary>
    /// Puts the children on the X axis; Read gives zero for the missing second parameter, so the
    /// sample stays on that axis too.
    /// </summary>
    public static BlendTree Along(NameHash parameter, params (float At, Motion Motion)[] children) =>
        new(children.Select(each => each.Motion), [parameter], [.. children.Select(each => new Vector2(each.At, 0))]);

    public static BlendTree Across(NameHash x, NameHash y, params (float X, float Y, Motion Motion)[] children) =>
        new(children.Select(each => each.Motion), [x, y], [.. children.Select(each => new Vector2(each.X, each.Y))]);

    /// <summary>Each motion shows in proportion to its own parameter; the first shows while all are zero.</summary>
    public static BlendTree Weighted(params (string Parameter, Motion Motion)[] children) =>
        new(children.Select(each => each.Motion), [.. children.Select(each => (NameHash)each.Parameter)], null);

    internal override void Gather(Dictionary<int, float> parameters, float weight, List<WeightedClip> into)
    {
        Span<float> weights = stackalloc float[_children.Length];
        if (_points is null)
            ShareByOwnParameters(parameters, weights);
        else
            BlendWeights.Share(_points, new Vector2(Read(parameters, 0), Read(parameters, 1)), weights);

        for (var i = 0; i < _children.Length; i++)
        {
            if (weights[i] > 0)
                _children[i].Gather(parameters, weight * weights[i], into);
        }
    }

    /// <summary>
    /// Negative values count as zero, and the rest are scaled to add up to one: parameters of 1, 3
    /// and -2 give 0.25, 0.75 and 0.
    /// </summary>
    private void ShareByOwnParameters(Dictionary<int, float> parameters, Span<float> weights)
    {
        var total = 0f;
        for (var i = 0; i < weights.Length; i++)
            total += weights[i] = MathF.Max(Read(parameters, i), 0);
        // Avoids dividing by zero, and gives the first child the full share.
        if (total == 0)
            total = weights[0] = 1;
        foreach (ref var weight in weights)
            weight /= total;
    }

    private float Read(Dictionary<int, float> parameters, int index) =>
        index < _parameters.Length ? parameters.GetValueOrDefault(_parameters[index].Value) : 0;
}
