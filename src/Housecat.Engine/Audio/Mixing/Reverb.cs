using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Housecat.Engine.Audio.Mixing;

/// <summary>The room's answer: eight delays that feed each other, so that an echo thickens as it fades.</summary>
internal sealed class Reverb
{
    private const int Lines = 8;

    /// <summary>Samples that a delay can hold; a power of two.</summary>
    private const int Capacity = 2048;

    /// <summary>
    /// The share of the way to another room's echo that one sample covers: a time constant of 0.15 s.
    /// </summary>
    private const float Glide = 1f / (0.15f * AudioSystem.OutputRate);

    /// <summary>Samples: 12 to 38 ms. They share no factor, so that no two echoes fall together.</summary>
    private static readonly int[] Delays = [593, 743, 929, 1091, 1259, 1447, 1621, 1801];

    private static readonly Vector256<float> Left = Vector256.Create(1f, -1, 1, -1, 1, -1, 1, -1);
    private static readonly Vector256<float> Right = Vector256.Create(1f, 1, -1, -1, 1, 1, -1, -1);

    private readonly float[] _delays = new float[Lines * Capacity];
    private Vector256<float> _muffled;
    private Vector256<float> _decay;
    private float _brightness;
    private float _loudness;
    private float _level;
    private int _now;

    /// <summary>Samples for which there may still be something to hear.</summary>
    private int _ringing;

    public Echo Echo
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value.Loudness <= 0f)
                return;

            Span<float> decay = stackalloc float[Lines];
            var energy = 0f;
            for (var line = 0; line < Lines; line++)
            {
                decay[line] = MathF.Pow(10f, -3f * Delays[line] / (value.Seconds * AudioSystem.OutputRate));
                energy += decay[line] * decay[line] / Lines;
            }
            _decay = Vector256.Create<float>(decay);
            _brightness = 1f - MathF.Exp(-MathF.Tau * value.MuffledAbove / AudioSystem.OutputRate);

            // A long echo gathers more of each sound than a short one, and should not be louder for it.
            _level = value.Loudness * MathF.Sqrt((1f - energy) / Lines);
        }
    }

    /// <param name="mix">What the room hears is in Z.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // Or it would run five times slower for the first minute.
    public void AddTo(Span<Vector2> frames, ReadOnlySpan<Vector4> mix)
    {
        var wanted = Echo.Loudness > 0f ? _level : 0f;
        if (wanted > 0f && IsHeard(mix))
            _ringing = (int)(Echo.Seconds * AudioSystem.OutputRate) + Capacity;
        if (_ringing <= 0)
        {
            _loudness = wanted;
            return;
        }
        _ringing -= frames.Length;

        Span<float> taps = stackalloc float[Lines];
        for (var i = 0; i < frames.Length; i++)
        {
            for (var line = 0; line < Lines; line++)
                taps[line] = _delays[line * Capacity + ((_now - Delays[line]) & (Capacity - 1))];

            _muffled += (Vector256.Create<float>(taps) * _decay - _muffled) * _brightness;
            var mixed =
                _muffled
                - Vector256.Create(Vector256.Sum(_muffled) * 2f / Lines)
                + Vector256.Create(mix[i].Z + Mixer.Hush);
            mixed.CopyTo(taps);
            for (var line = 0; line < Lines; line++)
                _delays[line * Capacity + _now] = taps[line];
            _now = (_now + 1) & (Capacity - 1);

            _loudness += (wanted - _loudness) * Glide;
            frames[i] += new Vector2(Vector256.Dot(_muffled, Left), Vector256.Dot(_muffled, Right)) * _loudness;
        }
    }

    private static bool IsHeard(ReadOnlySpan<Vector4> mix)
    {
        foreach (ref readonly var frame in mix)
            if (frame.Z != 0f)
                return true;
        return false;
    }
}
