using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Parties;

/// <summary>Plays the party's music for as long as its object is shown.</summary>
public sealed class AudioPlayerPartyTune : Behaviour
{
    private readonly LoopingSound _tune = new();
    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable() => _tune.Play(_audioEventSystem.PartyTuneLoop, Transform);

    protected override void OnDisable() => _tune.Stop();
}
