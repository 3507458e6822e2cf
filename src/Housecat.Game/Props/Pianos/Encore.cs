using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Pianos;

/// <summary>
/// Whoever plays what the score says sees how far he has got, and sees and hears that it was right, whether or not
/// anybody has asked for it.
/// </summary>
public sealed class Encore : Behaviour
{
    /// <summary>Seconds, so that the last note is heard out.</summary>
    private const float Pause = 0.5f;

    /// <summary>Seconds for which the score stays full of stars.</summary>
    private const float Applause = 4f;

    private const float Volume = 0.6f;
    private const float Pop = 0.5f;
    private const float PopTime = 0.4f;

    internal KeyTone[] _melody = [];

    /// <summary>One for each note, and what is written beside a whole melody.</summary>
    internal Transform[] _stars = [];
    internal Transform _bravo;

    private AudioEventSystem _audioEventSystem;
    private PianoKey[] _keys = [];
    private int _played;
    private float _clapsUntil;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake()
    {
        _keys = GetAllInChildren<PianoKey>();
        foreach (var key in _keys)
            key.OnKeyPressed += Follow;
        Show(0);
    }

    protected override void OnDestroy()
    {
        foreach (var key in _keys)
            key.OnKeyPressed -= Follow;
    }

    /// <summary>As a concert counts it: after a wrong key, the first note is still to come.</summary>
    private void Follow(PianoKey key)
    {
        _played = key.KeyTone == _melody[_played] ? _played + 1 : 0;
        Show(_played);
        if (_played < _melody.Length)
            return;

        _played = 0;
        _clapsUntil = Time.Now + Applause;
        After(Pause, Praise);
        After(Applause, EndApplause);
    }

    /// <summary>Not twice, if a task has just ended with it.</summary>
    private void Praise()
    {
        if (!Audio.IsPlaying(_audioEventSystem.MissionComplete))
            _audioEventSystem.PlayOnObject(_audioEventSystem.MissionComplete, SceneObject, Volume);
    }

    private void EndApplause()
    {
        if (Time.Now >= _clapsUntil)
            Show(_played);
    }

    private void Show(int notes)
    {
        for (var i = 0; i < _stars.Length; i++)
            Show(_stars[i], i < notes);
        Show(_bravo, notes == _melody.Length);
    }

    private static void Show(Transform sign, bool isThere)
    {
        if (sign.SceneObject.IsActiveSelf == isThere)
            return;

        sign.SceneObject.SetActive(isThere);
        if (isThere)
            sign.PunchScale(new Vector3(Pop), PopTime);
    }
}
