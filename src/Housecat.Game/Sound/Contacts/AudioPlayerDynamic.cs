/*
 * Turns what happens to a prop into one-shot sounds. OnWake finds the marker and the speedometer
 * and subscribes to the break and the attachers; OnStart picks the sounds, and until then PlayOnce
 * and PlayBreakSound drop everything. Collisions of the prop's own body and of its child agents
 * meet in PlayCollisionSound, which chooses by speed and hands over to PlayOnce, the keeper of the
 * shared cool-down. Construct has to run before the component is enabled, because RefreshUpdate
 * uses the handle it creates.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Updates;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Sound.Contacts;

/// <summary>
/// A prop's knocks, its break, its clicks into and out of a lock, a sponge's squeak and a picture's swing.
/// </summary>
public sealed partial class AudioPlayerDynamic : Behaviour, IActivationHandler
{
    private const float CoolDown = 0.2f;
    private const float WakeDelay = 0.5f;

    /// <summary>Metres a second.</summary>
    private const float SilentSpeed = 0.1f;

    private const float VeryLightSpeed = 0.6f;
    private const float LightSpeed = 2f;
    private const float VeryLightVolume = 0.2f;

    /// <summary>Where the break is heard; without one, where the prop was.</summary>
    internal SceneObject? _externalPlayer;

    /// <summary>Kept for taps, carpets and sofas; every other kind's are looked up at its first frame.</summary>
    internal PropSounds _sounds;

    private AudioEventSystem _audioEventSystem;
    private SurfaceMarker _surfaceMarker;
    private Speedometer? _speedometer;
    private AudioAgentCollider[] _agentsCollider = [];
    private SoundInstance _collisionSoundEvent;
    private Tween? _activationDelay;
    private double _blockedUntil;

    public bool IsSleeping { get; private set; }

    public bool IsObjectTouchSomething { get; private set; }

    public bool IsBreakSoundPlayed { get; private set; }

    public bool IsSoundsInitialized { get; private set; }

    /// <summary>All its one-shots share a cool-down, and one that comes within it is dropped.</summary>
    public bool IsPlaybackBlocked => Time.Now < _blockedUntil;

    private InteractionObject Kind => _surfaceMarker.InteractionObject;

    /// <summary>
    /// Zero without a speedometer, which is below SilentSpeed, so such a prop makes no knocks.
    /// </summary>
    private float Speed => _speedometer?.WorldLinearSpeed ?? 0f;

    public void Construct(AudioEventSystem audioEventSystem, PersistentUpdateService persistentUpdateService)
    {
        _audioEventSystem = audioEventSystem;
        _updateHandle = persistentUpdateService.CreateUpdateHandle(this);
    }

    /// <summary>It stays quiet a little longer, while the woken prop settles.</summary>
    public void OnActivateObject()
    {
        // A second activation starts the wait again, and a deactivation within the half second
        // cancels it, so a late timer can't wake a prop that has gone back to sleep.
        _activationDelay?.Kill();
        _activationDelay = Tweens.After(WakeDelay, () => SetSleeping(false)).Unscaled().For(this);
    }

    public void OnDeactivateObject()
    {
        _activationDelay?.Kill();
        SetSleeping(true);
    }

    public void SetSleeping(bool isSleeping)
    {
        IsSleeping = isSleeping;
        // RefreshUpdate reads Kind, and with it the marker that OnWake looks up. Before that just
        // the flag is stored, and OnEnable refreshes the update itself.
        if (IsAwake)
            RefreshUpdate(IsActiveAndEnabled);
    }

    [Uncalled]
    public void PlayTest() => PlayOnce(_sounds.Strong);

    protected override void OnWake()
    {
        _surfaceMarker = Require<SurfaceMarker>();
        _speedometer = Get<Speedometer>();
        _agentsCollider = GetAllInChildren<AudioAgentCollider>();
        Get<Breakable>()?.OnBreak += PlayBreakSound;
        // These subscriptions, like the break's, are kept while the component is disabled, so
        // their handlers check for that themselves.
        foreach (var attacher in GetAll<Attacher>())
        {
            attacher.OnKeyAttached += PlayAttachSound;
            attacher.OnKeyAttachedRb += PlayAttachSound;
            attacher.OnKeyDetached += PlayDetachSound;
            attacher.OnKeyDetachedRb += PlayDetachSound;
        }
    }

    protected override void OnStart()
    {
        if (Kind is not (InteractionObject.Faucet or InteractionObject.Carpet or InteractionObject.Sofa))
            _sounds = PropSounds.Of(Kind, _audioEventSystem);
        // Set last, because it opens the way for PlayOnce and PlayBreakSound. If Of throws for a
        // kind it doesn't list, it stays false.
        IsSoundsInitialized = true;
    }

    protected override void OnEnable()
    {
        foreach (var agent in _agentsCollider)
        {
            agent.OnAgentTouch += PlayCollisionSound;
            agent.OnAgentDeTouch += PlayPartingSound;
        }

        RefreshUpdate(isEnabled: true);
    }

    protected override void OnDisable()
    {
        foreach (var agent in _agentsCollider)
        {
            agent.OnAgentTouch -= PlayCollisionSound;
            agent.OnAgentDeTouch -= PlayPartingSound;
        }

        RefreshUpdate(isEnabled: false);
        // With the update stopped, PlayDragSound no longer runs to end the loop, so it is ended
        // here.
        _dragSoundEvent.Stop();
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        IsObjectTouchSomething = true;
        if (!IsSleeping)
            PlayCollisionSound(collision);
    }

    protected override void OnCollisionExit(Collision collision) => IsObjectTouchSomething = false;

    private void PlayCollisionSound(Collision collision)
    {
        // What was hit must carry a SurfaceMarker too, or the knock is silent.
        if (Speed <= SilentSpeed || collision.SceneObject.Get<SurfaceMarker>() is not { } other)
            return;

        // At 0.5 m/s it is VeryLight at a fifth of the volume, at 1.2 Light in full, at 2.5
        // Strong. The limits are inclusive and tried in order, so the smaller must stay first.
        // Many kinds have the same sound for VeryLight and Light, and there the volume alone tells
        // them apart.
        var (sound, volume) = Speed switch
        {
            <= VeryLightSpeed => (_sounds.VeryLight, VeryLightVolume),
            <= LightSpeed => (_sounds.Light, 1f),
            _ => (_sounds.Strong, 1f),
        };
        PlayOnce(
            sound,
            volume,
            CoolDown,
            SoundParameters.SurfaceType,
            SurfaceSounds.UnderProp(other.MaterialAt(Transform.Position))
        );
    }

    /// <summary>
    /// Goes around PlayOnce, so a knock just before can't swallow the break, and the break starts
    /// no cool-down of its own. The flag lets it sound once, however often the event comes.
    /// </summary>
    private void PlayBreakSound(Breakable breakable, Rigidbody[] parts)
    {
        if (!Enabled || !IsSoundsInitialized || IsBreakSoundPlayed)
            return;

        IsBreakSoundPlayed = true;
        _audioEventSystem.PlayOnObject(_sounds.Break, _externalPlayer ?? SceneObject);
    }

    private void PlayPartingSound(Collision collision) => PlayOnce(_sounds.Parting);

    /// <summary>
    /// A disabled component passes an empty sound, which PlayOnce drops.
    /// </summary>
    private void PlayAttachSound(Attacher holder) => PlayOnce(IsActiveAndEnabled ? _sounds.Attach : default);

    private void PlayDetachSound(Attacher holder) => PlayOnce(IsActiveAndEnabled ? _sounds.Detach : default);

    private void PlayOnce(
        SoundEvent sound,
        float volume = 1f,
        float coolDown = CoolDown,
        string parameter = "",
        float value = 0f
    )
    {
        // A dropped sound returns before anything is changed, so it doesn't lengthen the
        // cool-down: after a knock at 10.0 s, one at 10.1 is dropped and one at 10.3 is heard.
        if (!IsSoundsInitialized || sound.IsEmpty || IsPlaybackBlocked)
            return;

        _blockedUntil = Time.Now + coolDown;
        _collisionSoundEvent = _audioEventSystem.CreateSoundInstance(sound);
        // Callers that name no parameter come with the default 0, so zero must not be set. An
        // ordinary surface is 0 as well, and leaves the sound at its own starting value.
        if (value != 0f)
            _collisionSoundEvent.SetParameter(parameter, value);
        _collisionSoundEvent.SetVolume(volume);
        _collisionSoundEvent.PlaceAt(Transform.Position);
        _collisionSoundEvent.Start();
        // Released at once, but the field keeps the instance, because PlayDragSound and
        // PlayAngularMoveSound still move or fade it afterwards.
        _collisionSoundEvent.Release();
    }
}
