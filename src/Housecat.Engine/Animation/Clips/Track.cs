namespace Housecat.Engine.Animation.Clips;

/// <summary>The values of one channel at even intervals over a clip, both ends included.</summary>
internal sealed class Track(Channel channel, Vector4[] samples)
{
    private readonly Vector4[] _samples = Array.TrueForAll(samples, each => each == samples[0])
        ? [samples[0]]
        : samples;

    public Channel Channel { get; } = channel;

    /// <summary>Rotations come back as quaternions that are not quite of unit length.</summary>
    public Vector4 At(float phase)
    {
        var place = phase * (_samples.Length - 1);
        var index = (int)place;
        return index >= _samples.Length - 1
            ? _samples[^1]
            : Vector4.Lerp(_samples[index], _samples[index + 1], place - index);
    }

    public Track Reversed() => new(Channel, [.. Enumerable.Reverse(_samples)]);
}
