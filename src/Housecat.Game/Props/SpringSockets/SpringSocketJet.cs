/*
 * Runs a water jet and its looping sound from the state of the socket on the same object. It asks
 * IsPlugged every frame instead of listening for OnPlug, so a socket that starts empty needs no
 * event to begin spraying.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.SpringSockets;

/// <summary>Beside a socket: water shoots out for as long as no plug holds it back.</summary>
public sealed class SpringSocketJet : Behaviour
{
    internal WaterFlow _jet;
    internal LayerMask _hitLayer;

    private readonly LoopingSound _audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private SpringSocket _socket;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _socket = Require<SpringSocket>();

    protected override void OnDisable() => _audioLoop.FadeOut();

    protected override void OnFrame()
    {
        // A release clears this at once, though AttachedPlug may stay set while the plug is still
        // near.
        if (_socket.IsPlugged)
        {
            _jet.Shut(immediate: false);
            _audioLoop.FadeOut();
            return;
        }
        _jet.UpdateValve(1f, immediate: false);
        _jet.Raycast(out _, _hitLayer, out _);
        _audioLoop.Play(_audioEventSystem.WaterHoseLoop, Transform);
    }
}
