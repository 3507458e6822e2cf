using Housecat.Engine.Scenes;

namespace Housecat.Engine.Audio;

/// <summary>How loud a sound at a point is in each of the listener's ears.</summary>
internal static class Hearing
{
    /// <summary>Below 1, so that the far ear still hears something.</summary>
    private const float StereoWidth = 0.75f;

    /// <summary>Metres within which a sound moves to the centre instead of jumping from ear to ear.</summary>
    private const float HeadRadius = 0.4f;

    /// <summary>Left in X, right in Y; both are 1 for a near sound straight ahead.</summary>
    public static Vector2 Gains(Transform listener, Vector3 position, SoundDefinition sound)
    {
        var offset = position - listener.Position;
        var distance = offset.Length();
        if (!(distance < sound.FarDistance))
            return Vector2.Zero;

        var reach = distance / sound.FarDistance;
        var loudness = sound.NearDistance / MathF.Max(distance, sound.NearDistance) * (1f - reach * reach);
        var right = Vector3.Transform(Vector3.UnitX, listener.Rotation);
        var pan = StereoWidth * Vector3.Dot(offset, right) / MathF.Max(distance, HeadRadius);
        return loudness * new Vector2(MathF.Sqrt(1f - pan), MathF.Sqrt(1f + pan));
    }
}
