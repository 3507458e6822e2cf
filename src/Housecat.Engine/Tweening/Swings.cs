using Housecat.Engine.Maths;

namespace Housecat.Engine.Tweening;

/// <summary>The offsets that a shake or a punch swings through. The last is zero, so it ends where it began.</summary>
internal sealed record Swings(Vector3[] Offsets, bool SlowsDown)
{
    public static int CountFor(int vibrato, float duration) => Math.Max(2, (int)(vibrato * duration));

    public static Swings OfPunch(Vector3 punch, float duration, int vibrato, float elasticity)
    {
        var offsets = new Vector3[CountFor(vibrato, duration)];
        for (var i = 0; i < offsets.Length - 1; i++)
            offsets[i] = punch * (1f - (float)i / offsets.Length) * (i % 2 == 0 ? 1f : -Scalar.Clamp01(elasticity));
        return new Swings(offsets, SlowsDown: true);
    }

    public Vector3 Around(Vector3 rest, float position)
    {
        position = Scalar.Clamp01(position);
        var swings = SlowsDown ? SlowingSwingsAt(position) : position * Offsets.Length;
        var index = Math.Min((int)swings, Offsets.Length - 1);
        var from = index == 0 ? Vector3.Zero : Offsets[index - 1];
        return rest + Vector3.Lerp(from, Offsets[index], Ease.OutQuad.Evaluate(swings - index));
    }

    /// <summary>Swing n lasts n times as long as the first, so this inverts a triangular number.</summary>
    private float SlowingSwingsAt(float position) =>
        (MathF.Sqrt(1f + 4f * position * Offsets.Length * (Offsets.Length + 1)) - 1f) / 2f;
}
