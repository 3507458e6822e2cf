/*
 * Keeps one looping sound per rigidbody in the trigger, keyed by the body's transform, so that
 * several colliders of one body share an entry. Entering starts the entry and a splash, the stay
 * callback turns the distance moved into a loudness, and the late frame applies it to the loops.
 * Leaving or disabling fades the loops out and forgets the entries.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Ponds;

/// <summary>On a pond's trigger: a splash for each body that enters, and a lapping while it moves.</summary>
public sealed class WaterSoundDetector : Behaviour
{
    /// <summary>Volume for each metre moved in a physics step.</summary>
    internal float moveSoundMul = 25f;

    /// <summary>Volume for each metre a second.</summary>
    internal float touchSoundMul = 30f;

    private readonly Dictionary<Transform, TriggeredWaterData> touchedTransforms = [];
    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnTriggerEnter(Collider other)
    {
        if (Wader(other) is not { } body)
            return;
        Track(body.Transform);
        var splash = _audioEventSystem.CreateSoundInstance(_audioEventSystem.WaterSplash);
        splash.PlaceAt(body.Transform.Position);
        // At the default of 30 the splash reaches full volume from about 0.033 metres a second.
        splash.SetVolume(Scalar.Clamp01(body.Velocity.Length() * touchSoundMul));
        splash.Start();
        splash.Release();
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (Wader(other) is not { } body)
            return;
        // Usually finds the entry made on entering, but makes one if an earlier exit of the body's
        // other collider removed it.
        var data = Track(body.Transform);

        // A body's second collider would find that it has not moved.
        if (data.Step != Time.StepCount)
            data.Delta = Vector3.Distance(body.Transform.Position, data.Position) * moveSoundMul;
        (data.Position, data.Step) = (body.Transform.Position, Time.StepCount);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // The ignore mark is not consulted, so a body marked while in the water still has its loop
        // ended.
        if (other.Rigidbody is { } body && touchedTransforms.Remove(body.Transform, out var data))
            data.Loop.FadeOut();
    }

    protected override void OnLateFrame()
    {
        // One that is switched off in the water never leaves it.
        foreach (var data in touchedTransforms.Values)
            data.Loop.SetVolume(Time.StepCount - data.Step > 1 ? 0f : Scalar.Clamp01(data.Delta));
    }

    protected override void OnDisable()
    {
        foreach (var data in touchedTransforms.Values)
            data.Loop.FadeOut();
        touchedTransforms.Clear();
    }

    private static Rigidbody? Wader(Collider collider) =>
        collider.Rigidbody is { } body && body.Get<WaterPondIgnore>() is null ? body : null;

    private TriggeredWaterData Track(Transform body)
    {
        if (touchedTransforms.TryGetValue(body, out var data))
            return data;
        // Starting from the present position keeps the first distance from being a leap from the
        // origin.
        data = touchedTransforms[body] = new() { Position = body.Position };
        data.Loop.Play(_audioEventSystem.DuckSwim, body, volume: 0f);
        return data;
    }

    private sealed class TriggeredWaterData
    {
        public readonly LoopingSound Loop = new();
        public Vector3 Position;
        /// <summary>
        /// The volume before clamping: at the default of 25, 0.02 metres in a step gives 0.5, and
        /// 0.04 or more is full volume.
        /// </summary>
        public float Delta;
        public int Step;
    }
}
