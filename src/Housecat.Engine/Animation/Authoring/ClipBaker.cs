/*
 * Turns a motion given as a function of phase into evenly spaced samples per channel. Each sampled
 * pose is resolved by a PosedFrame first, so goals are already bent limbs here. The channels found
 * in any frame then become tracks, with root motion handed to the clip apart from the others.
 */
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;

namespace Housecat.Engine.Animation.Authoring;

/// <summary>Samples a motion into tracks, so that playing it costs the same however it was written.</summary>
internal static class ClipBaker
{
    private const float SamplesPerSecond = 60;

    public static Clip Bake(
        string name,
        float length,
        bool loops,
        Skeleton? skeleton,
        Func<float, Pose> poseAt,
        ClipEvent[] events
    )
    {
        // Rounds up: 0.51 seconds gives 31 intervals and 32 samples, with the ends exactly at
        // phase 0 and 1. ClipBuilder refuses lengths of zero or less, which would divide by zero
        // below.
        var intervals = (int)MathF.Ceiling(length * SamplesPerSecond);
        var frames = new Dictionary<Channel, Vector4>[intervals + 1];
        for (var i = 0; i <= intervals; i++)
            frames[i] = new PosedFrame(poseAt((float)i / intervals)).Resolve(skeleton, name);

        var tracks = frames
            .SelectMany(frame => frame.Keys)
            .Distinct()
            .Select(channel => TrackOf(channel, frames))
            .ToList();
        var root = tracks.Find(track => track.Channel == Channel.Root);
        return new Clip(name, length, loops, [.. tracks.Where(track => track != root)], root, events);
    }

    private static Track TrackOf(Channel channel, Dictionary<Channel, Vector4>[] frames)
    {
        var isRotation = channel.Kind == ChannelKind.Rotation;
        var samples = Array.ConvertAll(
            frames,
            frame => frame.GetValueOrDefault(channel, isRotation ? Vector4.UnitW : Vector4.Zero)
        );
        // A quaternion and its negative are the same rotation, but blending between opposite signs
        // takes the long way round. Each sample is matched to the one before, itself already
        // matched.
        for (var i = 1; isRotation && i < samples.Length; i++)
        {
            if (Vector4.Dot(samples[i - 1], samples[i]) < 0)
                samples[i] = -samples[i];
        }
        return new Track(channel, samples);
    }
}
