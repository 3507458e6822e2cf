/*
 * Turns a paw's squeeze into a nail by way of a button. A paw that touches the marker has its
 * trigger events tied to Press and Release, which push and free the launch button. The button
 * reports its new state to OnTrigger, which plays the sound and fires a nail from the pool.
 * Construct has to supply the audio system before the first shot.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.Surfaces;
using Housecat.Game.Core.Audio;
using Housecat.Game.Mechanisms.Controls;

namespace Housecat.Game.Mechanisms.Tools;

/// <summary>Shoots a nail each time its trigger goes down. The paw that touches it works the trigger.</summary>
public sealed class NailGun : Component
{
    /// <summary>
    /// Optional, but shots come only from its state changes, so without it a squeeze does nothing.
    /// </summary>
    internal ButtonAngular? _launchButton;
    internal Transform _shootingPoint;
    internal SurfaceMarker _surfaceMarker;
    internal NailObjectPool _objectPool;

    /// <summary>Newtons, for one step.</summary>
    internal float _shootForce = 10f;

    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable()
    {
        _surfaceMarker.OnSurfaceTouch += ListenTo;
        _surfaceMarker.OnSurfaceDeTouch += StopListeningTo;
        _launchButton?.OnStateChanged += OnTrigger;
    }

    protected override void OnDisable()
    {
        _surfaceMarker.OnSurfaceTouch -= ListenTo;
        _surfaceMarker.OnSurfaceDeTouch -= StopListeningTo;
        _launchButton?.OnStateChanged -= OnTrigger;
    }

    /// <summary>
    /// Subscribes to the touching paw only, so a squeeze by a paw elsewhere does not reach this
    /// gun.
    /// </summary>
    private void ListenTo(SurfaceDetector paw, SurfaceMarker marker)
    {
        paw.PawStatePoser.OnTriggerPressed += Press;
        paw.PawStatePoser.OnTriggerUnpressed += Release;
    }

    private void StopListeningTo(SurfaceDetector paw, SurfaceMarker marker)
    {
        paw.PawStatePoser.OnTriggerPressed -= Press;
        paw.PawStatePoser.OnTriggerUnpressed -= Release;

        // Dropped while squeezed, it would never hear the release.
        if (!marker.IsPawTuched)
            Release();
    }

    private void Press() => _launchButton?.SetButtonPress();

    private void Release() => _launchButton?.SetButtonRelease();

    private void OnTrigger(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // The button reports every state change. Only the change to state 1 shoots, so letting go
        // fires no second nail.
        if (state != 1)
            return;

        _audioEventSystem.PlayOnObject(_audioEventSystem.NailGunShoot, SceneObject);
        _objectPool.GetNail().SetupNail(_shootingPoint, _shootForce);
    }
}
