/*
 * Mixes five loops that OnStart begins at volume 0. Each frame TuneAudioSourcesVolume reads the
 * pointer's position, the knob's IsRotate and the antenna's lean, and shares _currentVolume among
 * the stations and the two noises. Buttons slide the pointer and AddVolume changes the level; both
 * are heard through a later frame's mix. Construct must come before OnStart, which takes its
 * sounds from the audio system.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Radios;

/// <summary>
/// Three stations with hiss between them. It has no switch: everything always plays, and only the volumes change.
/// </summary>
public sealed class Radio : Behaviour
{
    /// <summary>Where a button sends the pointer, and the open range in which the station is heard.</summary>
    private static readonly (float Position, float From, float To)[] Stations =
    [
        (-0.04f, -0.05f, -0.03f),
        (0.01f, 0f, 0.02f),
        (0.09f, 0.08f, 0.1f),
    ];

    internal ButtonLinear first;
    internal ButtonLinear second;
    internal ButtonLinear third;
    internal RadioPointer _radioPointer;
    internal RadioAntenna _radioAntenna;
    internal RadioTune radioTune;

    /// <summary>0 to 1.</summary>
    internal float _currentVolume = 0.02f;

    private readonly LoopingSound[] _programs = [new(), new(), new()];
    private readonly LoopingSound _whiteNoise = new();
    private readonly LoopingSound _switchNoise = new();
    private AudioEventSystem _audioEventSystem;

    public event Action<float>? OnVolumeChanged;

    /// <summary>
    /// The order ties each button to the same index in Stations, and so to the program played
    /// there; EnableProgram relies on it.
    /// </summary>
    private ButtonLinear[] Buttons => [first, second, third];

    /// <summary>The share of a station that is lost in noise as the antenna leans.</summary>
    private float Interference =>
        _radioAntenna.AngleAntenna switch
        {
            > 10f and < 45f => 0.1f,
            > 45f and < 75f => 0.3f,
            > 75f => 0.5f,
            _ => 0f,
        };

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void AddVolume(float value)
    {
        // Only stores the level; the event is raised even when the clamp leaves it unchanged.
        _currentVolume = Scalar.Clamp01(_currentVolume + value);
        OnVolumeChanged?.Invoke(_currentVolume);
    }

    public void TuneAudioSourcesVolume()
    {
        var position = _radioPointer.PointerPosition;
        var isTuned = false;
        for (var i = 0; i < Stations.Length; i++)
        {
            var isHeard = position > Stations[i].From && position < Stations[i].To;
            // At level 0.5, with the pointer at 0.01 and the antenna leaning 30 degrees, the
            // second program gets 0.45 and the hiss below gets 0.05.
            _programs[i].SetVolume(isHeard ? _currentVolume * (1f - Interference) : 0f);
            isTuned |= isHeard;
        }
        // Turning the knob between stations swaps the steady hiss for the tuning noise, so that at
        // most one of the two is heard.
        var isSearching = !isTuned && radioTune.IsRotate;
        _switchNoise.SetVolume(isSearching ? _currentVolume : 0f);
        _whiteNoise.SetVolume(isSearching ? 0f : _currentVolume * (isTuned ? Interference : 1f));
    }

    protected override void OnEnable() => Array.ForEach(Buttons, button => button.OnStateChanged += EnableProgram);

    protected override void OnDisable() => Array.ForEach(Buttons, button => button.OnStateChanged -= EnableProgram);

    protected override void OnStart()
    {
        _programs[0].Play(_audioEventSystem.RadioFirstProgram, first.Transform, 0f);
        _programs[1].Play(_audioEventSystem.RadioSecondProgram, second.Transform, 0f);
        _programs[2].Play(_audioEventSystem.RadioThirdProgram, third.Transform, 0f);
        _switchNoise.Play(_audioEventSystem.RadioSwitchNoise, _radioPointer.Transform, 0f);
        _whiteNoise.Play(_audioEventSystem.RadioWhiteNoice, _radioPointer.Transform, 0f);
        _radioPointer.SetPointerToPosition(Stations[0].Position);
    }

    protected override void OnFrame() => TuneAudioSourcesVolume();

    private void EnableProgram(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state != 1)
            return;
        // The slide from the first station at -0.04 to the third at 0.09 crosses the second's
        // range, which can be heard in passing.
        _radioPointer.SetPointerToPosition(Stations[Array.IndexOf(Buttons, button)].Position);
        _audioEventSystem.PlayOnObject(_audioEventSystem.RadioButtonPush, button.SceneObject);
    }
}
