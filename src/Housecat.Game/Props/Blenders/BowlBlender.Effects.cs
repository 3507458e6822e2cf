/*
 * Turns each frame's press and cutting into a shaking blender, one of two looping sounds and a
 * spray in the colours of the food. OnFrame calls Show once it has gathered _colours, and
 * OnDeactivateObject calls it with zeros, which ends the shake and fades both loops. What must
 * outlast a frame is kept in shakeTweener and _sprayedColours, so that the shake starts once and
 * the gradient is built anew only when the colours change.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Audio;
using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Blenders;

// The shake, the spray and the noise.
public abstract partial class BowlBlender
{
    private const float ShakeTime = 0.1f;
    private const float ShakeDegrees = 0.5f;

    /// <summary>The first also changes its speed and reach with the press.</summary>
    internal DynamicFx[] blendFxes = [];
    internal Curve rateCurve = Curve.Linear(0f, 0f, 1f, 1f);

    /// <summary>What shakes.</summary>
    internal Transform blenderCenter;

    /// <summary>Of the food being blended this frame, in the order it came.</summary>
    protected readonly List<Colour> _colours = [];

    [Inject]
    protected AudioEventSystem _audioEventSystem;

    private readonly List<Colour> _sprayedColours = [];
    private readonly LoopingSound audioLoopSurface = new();
    private readonly LoopingSound audioLoopNothing = new();
    private Tween? shakeTweener;
    private Quaternion _restingRotation;

    private void Show(float press, float cutting)
    {
        var isRunning = press > LeastPress;
        // Cutting is 1 with food in the blades and otherwise pressDebug, so with that at 0 an
        // empty bowl gets the second loop and no shake.
        SetShaking(isRunning && cutting > 0f);
        Sound(audioLoopSurface, _audioEventSystem.BlenderCutSurfaceLoop, isRunning && cutting >= 1f, press);
        Sound(audioLoopNothing, _audioEventSystem.BlenderCutEmptyLoop, isRunning && cutting < 1f, press);
        // An empty list leaves the last tint on the spray, and keeps TintSpray from dividing by
        // zero.
        if (
            _colours.Count > 0
            && !CollectionsMarshal.AsSpan(_colours).SequenceEqual(CollectionsMarshal.AsSpan(_sprayedColours))
        )
            TintSpray();
        foreach (var effect in blendFxes)
            effect.UpdateRate(rateCurve.Evaluate(press * cutting));
        if (blendFxes is not [var first, ..])
            return;
        first.UpdateSpeed(press * cutting);
        first.UpdateLifeTime(press * cutting);
    }

    private void Sound(LoopingSound loop, SoundEvent sound, bool isOn, float volume)
    {
        if (isOn)
            loop.Play(sound, Transform, volume);
        else
            loop.FadeOut();
    }

    private void SetShaking(bool isShaking)
    {
        if (isShaking && shakeTweener is null)
        {
            // The shake can be killed at any angle, so the pose to return to is taken before it
            // starts.
            _restingRotation = blenderCenter.LocalRotation;
            shakeTweener = blenderCenter.ShakeRotation(new Shake(ShakeDegrees, vibrato: 1), ShakeTime).Looped();
        }
        else if (!isShaking && shakeTweener is not null)
        {
            shakeTweener.Kill();
            (shakeTweener, blenderCenter.LocalRotation) = (null, _restingRotation);
        }
    }

    /// <summary>Each colour gets an equal band with hard edges, so that every drop is of one food.</summary>
    private void TintSpray()
    {
        // Keeps neighbouring keys apart. Two colours give keys at 0.0001 and 0.5 for the first,
        // then 0.5001 and 1 for the second.
        const float Edge = 0.0001f;
        _sprayedColours.Clear();
        _sprayedColours.AddRange(_colours);
        var band = 1f / _colours.Count;
        var gradient = new Gradient([
            .. _colours.SelectMany((colour, i) => new[] { (i * band + Edge, colour), ((i + 1) * band, colour) }),
        ]);
        foreach (var effect in blendFxes)
            effect.UpdateStartColor(gradient);
    }
}
