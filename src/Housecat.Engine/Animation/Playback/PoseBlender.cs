/*
 * Turns the clips that a PoseSource plays into one pose for its figure. Begin sets the bound
 * channels to rest, Add feeds a clip's tracks into the open layer, EndLayer lays that layer over
 * the earlier ones, and Write sends the result to the figure. Channels are bound on first use and
 * shared between clips, so two clips that key the same bone meet in one BoundChannel. Root motion
 * is blended alongside, but only read through RootMotion.
 */
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Playback;

/// <summary>Mixes clips layer by layer into one pose. Whatever any of its clips keys is written every time.</summary>
internal sealed class PoseBlender(SceneObject figure, Dictionary<int, float> parameters)
{
    /// <summary>
    /// Holds null for a target that wasn't found, so the search isn't repeated.
    /// </summary>
    private readonly Dictionary<Channel, BoundChannel?> _known = [];
    private readonly List<BoundChannel> _channels = [];
    private readonly Dictionary<Clip, BoundChannel?[]> _clips = [];
    private readonly Dictionary<BoneMask, bool[]> _masks = [];
    private readonly BoundChannel _root = new(ChannelKind.Root, static _ => { });

    public HashSet<string> MissingTargets { get; } = [];
    public RootStep RootMotion => new(_root.Value);

    public BoundChannel?[] Bind(Clip clip)
    {
        if (!_clips.TryGetValue(clip, out var bound))
        {
            _clips[clip] = bound = new BoundChannel?[clip.Tracks.Length];
            for (var i = 0; i < bound.Length; i++)
                bound[i] = Bind(clip.Tracks[i].Channel);
        }
        return bound;
    }

    public BoundChannel? Bind(Channel channel)
    {
        if (_known.TryGetValue(channel, out var bound))
            return bound;
        _known[channel] = bound = BoundChannel.Find(channel, figure, parameters);
        if (bound is null)
        {
            MissingTargets.Add(channel.Target);
            return null;
        }
        // Add can bind in the middle of a frame, after Begin has run, so the new channel is set to
        // rest here.
        bound.Begin();
        _channels.Add(bound);
        // The cached flags are indexed like _channels and are now one too short.
        _masks.Clear();
        return bound;
    }

    public void Begin()
    {
        _root.Begin();
        foreach (var channel in _channels)
            channel.Begin();
    }

    /// <summary>Adds a clip to the open layer, posed at one phase and travelling there from another.</summary>
    public void Add(Clip clip, double from, double to, float weight)
    {
        if (weight <= 0)
            return;
        var bound = Bind(clip);
        var phase = clip.Wrap(to);
        for (var i = 0; i < bound.Length; i++)
            bound[i]?.Add(clip.Tracks[i].At(phase), weight);
        if (clip.HasRootMotion)
            _root.Add(clip.RootMotion(from, to).Packed, weight);
    }

    /// <summary>A masked layer never moves the root.</summary>
    public void EndLayer(float weight, BoneMask? mask)
    {
        var passes = mask is null ? null : Passes(mask);
        _root.EndLayer(mask is null ? weight : 0);
        // A masked channel still ends its layer, at weight 0: that keeps the value from below and
        // empties the sum, which would otherwise leak into the next layer.
        for (var i = 0; i < _channels.Count; i++)
            _channels[i].EndLayer(passes is null || passes[i] ? weight : 0);
    }

    public void Write()
    {
        // Channels that no clip keyed this frame are written too, which takes them back to rest.
        foreach (var channel in _channels)
            channel.Write();
    }

    public void RestoreRestOn(Cloner cloner)
    {
        foreach (var channel in _channels)
            channel.RestoreRestOn(cloner);
    }

    private bool[] Passes(BoneMask mask)
    {
        if (!_masks.TryGetValue(mask, out var passes))
        {
            _masks[mask] = passes = new bool[_channels.Count];
            for (var i = 0; i < passes.Length; i++)
                passes[i] = _channels[i].Bone is not { } bone || mask.Includes(bone);
        }
        return passes;
    }
}
