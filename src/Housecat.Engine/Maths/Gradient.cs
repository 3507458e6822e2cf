namespace Housecat.Engine.Maths;

/// <summary>A colour over time, blended between stops and level beyond the outer ones.</summary>
public sealed class Gradient(params (float Time, Colour Colour)[] stops)
{
    private readonly (float Time, Colour Colour)[] _stops = [.. stops.OrderBy(stop => stop.Time)];

    /// <summary>From one colour at 0 to another at 1.</summary>
    public Gradient(Colour from, Colour to)
        : this((0f, from), (1f, to)) { }

    /// <summary>A gradient with no stops is white.</summary>
    public Colour Evaluate(float time)
    {
        for (var i = 1; i < _stops.Length; i++)
        {
            var (from, to) = (_stops[i - 1], _stops[i]);
            if (time < to.Time)
                return Colour.Lerp(from.Colour, to.Colour, Scalar.InverseLerp(from.Time, to.Time, time));
        }
        return _stops.Length == 0 ? Colour.White : _stops[^1].Colour;
    }
}
