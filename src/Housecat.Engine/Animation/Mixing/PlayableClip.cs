/*
 * Keeps one clip's phase, counted in clip lengths, which Advance moves while collecting the events
 * it passes and AddTo hands to the blender.
 */
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Playback;

namespace Housecat.Engine.Animation.Mixing;

/// <summary>One clip in a <see cref="ClipPlayer"/>.</summary>
public sealed class PlayableClip(Clip clip) : Playable
{
    private double _phase;
    private bool _isFresh = true;

    public override float Length => clip.Length;

    internal override void Restart() => (_phase, _isFresh) = (0, true);

    internal override void Advance(float seconds, List<string>? events)
    {
        var step = (double)seconds * Speed / clip.Length;
        // A fresh clip that doesn't loop starts at its end when played backwards: a step of -0.1
        // goes from 1 to 0.9, where from 0 the clamp would hold it still.
        var from = _isFresh && step < 0 && !clip.Loops ? 1 : _phase;
        _phase = clip.Loops ? from + step : Math.Clamp(from + step, 0, 1);
        if (events is not null)
            clip.CollectEvents(from, _phase, _isFresh, events);
        _isFresh = false;
    }

    internal override void AddTo(PoseBlender blender, float weight) => blender.Add(clip, _phase, _phase, weight);
}
