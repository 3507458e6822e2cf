/*
 * Lights gas hobs by chance while the igniter is pressed. Ignite starts the Spark routine on state
 * 1, and Spark plays the flashes and then has TryEnableHob roll for each hob, again and again at a
 * fixed interval. Any further change of the button, or disabling the cooker, stops the routine.
 */
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Cookers;

/// <summary>A gas cooker: while its igniter is held, each spark may light the hobs whose knobs are open.</summary>
public sealed class TopOven : CookerTop
{
    private const float SparkInterval = 0.5f;

    internal Hob[] _hobs;
    internal ButtonLinear flasher;
    internal ParticleSystem[] _flashes = [];

    /// <summary>A spark lights a hob when a roll of 0 to 99 is above this.</summary>
    internal float randomThreshold = 50f;

    private AudioEventSystem _audioEventSystem;
    private Routine? _sparking;

    [Uncalled]
    public event Action? OnFlashed;

    protected override HobBase[] Hobs => _hobs;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void TryEnableHob()
    {
        Log.Info("try enable");
        foreach (var hob in _hobs)
        {
            // The roll comes last, so it is made only for a hob that has gas and is neither lit
            // nor catching. At a threshold of 50 the rolls 51 to 99 light it, which is 49 chances
            // in 100 for each spark.
            if (hob.Gas <= LeastGas || hob.IsLit || hob.IsCatching || Random.Range(0, 100) <= randomThreshold)
                continue;
            Log.Info($"{hob.SceneObject.Name} enable");
            hob.Light();
        }
    }

    protected override void OnEnable() => flasher.OnStateChanged += Ignite;

    protected override void OnDisable()
    {
        flasher.OnStateChanged -= Ignite;
        _sparking?.Stop();
    }

    private void Ignite(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // Stopped on every change: a release ends the sparks, and a repeated press cannot leave
        // two loops running.
        _sparking?.Stop();
        if (state == 1)
            _sparking = StartRoutine(Spark());
        _audioEventSystem.PlayOnObject(
            state == 1 ? _audioEventSystem.GasButtonPush : _audioEventSystem.GasButtonRelease,
            button.SceneObject
        );
    }

    private IEnumerator<Wait> Spark()
    {
        // Has no end of its own and runs until it is stopped. The wait comes last, so even a short
        // press gives one spark.
        while (true)
        {
            foreach (var flash in _flashes)
            {
                flash.Play();
                _audioEventSystem.PlayOnObject(_audioEventSystem.GasSpark, flash.SceneObject);
            }
            TryEnableHob();
            OnFlashed?.Invoke();
            yield return Wait.Seconds(SparkInterval);
        }
    }
}
