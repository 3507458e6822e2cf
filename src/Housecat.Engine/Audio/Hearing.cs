using Housecat.Engine.Scenes;

namespace Housecat.Engine.Audio;

/// <summary>What reaches the listener's ears from a sound at a point.</summary>
/// <param name="Gain">
/// Left in X and right in Y, each 1 for a near sound straight ahead; what the room answers to in Z.
/// </param>
/// <param name="MuffledAbove">Hertz.</param>
internal readonly record struct Hearing(Vector3 Gain, float MuffledAbove)
{
    /// <summary>Below 1, so that the far ear still hears something.</summary>
    private const float StereoWidth = 0.75f;

    /// <summary>Metres within which a sound moves to the centre instead of jumping from ear to ear.</summary>
    private const float HeadRadius = 0.4f;

    /// <summary>
    /// Hertz, from close by. Each further <see cref="HazyDistance"/> takes as much of the brightness again.
    /// </summary>
    private const float Clear = 20_000;
    private const float HazyDistance = 2.5f;

    /// <summary>The share of its brightness that a sound straight behind keeps, as ears open forwards.</summary>
    private const float ClearBehind = 0.3f;

    /// <summary>Hertz that pass a wall, and how much of them.</summary>
    private const float ClearThroughWall = 700;
    private const float WallLoss = 0.5f;

    /// <summary>For sounds that have no place.</summary>
    public static Hearing Plain => new(new Vector3(1, 1, 0), float.PositiveInfinity);

    /// <param name="openness">1 with nothing in between, 0 behind a wall.</param>
    public static Hearing Of(SoundDefinition sound, Vector3 position, Transform listener, float openness)
    {
        var offset = position - listener.Position;
        var distance = offset.Length();
        if (!(distance < sound.FarDistance))
            return default;

        var reach = distance / sound.FarDistance;
        var nearness = sound.NearDistance / MathF.Max(distance, sound.NearDistance);
        var loudness = (1f - reach * reach) * float.Lerp(WallLoss, 1f, openness);
        var direction = offset / MathF.Max(distance, HeadRadius);
        var pan = StereoWidth * Vector3.Dot(direction, Vector3.Transform(Vector3.UnitX, listener.Rotation));
        var ahead = Vector3.Dot(direction, Vector3.Transform(Vector3.UnitZ, listener.Rotation));

        var clarity = Clear / (1f + MathF.Max(distance - 1f, 0f) / HazyDistance);
        clarity *= float.Lerp(1f, ClearBehind, MathF.Max(-ahead, 0f));
        clarity = MathF.Min(clarity, ClearThroughWall * MathF.Pow(Clear / ClearThroughWall, openness));

        // A room answers a far sound nearly as loudly as a near one, which is how ears tell them apart.
        return new(
            loudness
                * new Vector3(nearness * MathF.Sqrt(1f - pan), nearness * MathF.Sqrt(1f + pan), MathF.Sqrt(nearness)),
            clarity
        );
    }
}
