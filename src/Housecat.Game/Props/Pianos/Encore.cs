using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Pianos;

/// <summary>Whoever plays what the score says hears that it was right, whether or not anybody has asked for it.</summary>
public sealed class Encore : Behaviour
{
    /// <summary>Seconds, so that the last note is heard out.</summary>
    private const float Pause = 0.5f;

    private const float Volume = 0.6f;

    internal KeyTone[] _melody = [];

    private AudioEventSystem _audioEventSystem;
    private PianoKey[] _keys = [];
    private int _played;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake()
    {
        _keys = GetAllInChildren<PianoKey>();
        foreach (var key in _keys)
            key.OnKeyPressed += Follow;
    }

    protected override void OnDestroy()
    {
        foreach (var key in _keys)
            key.OnKeyPressed -= Follow;
    }

    private void Follow(PianoKey key)
    {
        _played =
            key.KeyTone == _melody[_played] ? _played + 1
            : key.KeyTone == _melody[0] ? 1
            : 0;
        if (_played < _melody.Length)
            return;

        _played = 0;
        After(Pause, Praise);
    }

    /// <summary>Not twice, if a task has just ended with it.</summary>
    private void Praise()
    {
        if (!Audio.IsPlaying(_audioEventSystem.MissionComplete))
            _audioEventSystem.PlayOnObject(_audioEventSystem.MissionComplete, SceneObject, Volume);
    }
}
