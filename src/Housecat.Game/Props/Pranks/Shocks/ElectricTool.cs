/*
 * Gives electric tools a contact zone, a squeeze test and two looping sounds. The hum is muted,
 * not stopped, while the work sound plays, so the two volumes must be changed together through the
 * methods here. Construct must supply Sounds before a subclass plays any, and Zone exists only
 * from OnWake on.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Pranks.Shocks;

/// <summary>A held tool that feels what is at its tip, and hums until the sound of its work takes over.</summary>
public abstract class ElectricTool : Behaviour
{
    internal SurfaceMarker _surfaceMarker;
    internal TriggerEnterListener _triggerListener;

    /// <summary>What it works on.</summary>
    internal LayerMask _layerMask;
    internal float _idleSoundVolume = 0.5f;

    private readonly LoopingSound _idleLoop = new();
    private readonly LoopingSound _workLoop = new();
    private ContactZone _zone;

    protected AudioEventSystem Sounds { get; private set; }

    protected bool IsSqueezed => _surfaceMarker.Squeeze > 0;

    private protected ContactZone Zone => _zone;

    public void Construct(AudioEventSystem audioEventSystem) => Sounds = audioEventSystem;

    protected override void OnWake() => _zone = new ContactZone(_triggerListener, _layerMask);

    protected override void OnDisable()
    {
        // The work sound goes first, because stopping it turns the hum back up; the fade then has
        // the last word.
        StopWorkSound();
        StopHum();
    }

    /// <summary>
    /// May be called in every frame: the volume is chosen anew, so a repeat does not raise the hum
    /// over the work sound.
    /// </summary>
    protected void Hum(SoundEvent sound, Transform source) =>
        _idleLoop.Play(sound, source, _workLoop.IsPlaying ? 0 : _idleSoundVolume);

    protected void StopHum() => _idleLoop.FadeOut();

    protected void PlayWorkSound(SoundEvent sound, Transform source, float volume)
    {
        _workLoop.Play(sound, source, volume);
        _idleLoop.SetVolume(0);
    }

    protected void StopWorkSound()
    {
        _workLoop.Stop();
        _idleLoop.SetVolume(_idleSoundVolume);
    }
}
