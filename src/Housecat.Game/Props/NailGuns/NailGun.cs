/*
 * Turns the trigger button's changes of state into shots: each change to 1 plays the sound, takes
 * the next nail from the pool and launches it from the shooting point. The paw trigger is made on
 * waking, and it and the button are listened to only while the gun is enabled.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.NailGuns;

/// <summary>Shoots a nail each time its trigger goes down. The paw that touches it works the trigger.</summary>
public sealed class NailGun : Component
{
    /// <summary>
    /// Without one nothing calls OnTrigger, so the gun doesn't shoot.
    /// </summary>
    internal ButtonAngular? _launchButton;
    internal Transform _shootingPoint;
    internal SurfaceMarker _surfaceMarker;
    internal NailObjectPool _objectPool;

    /// <summary>Newtons, for one step.</summary>
    [SetByContent]
    internal float _shootForce = 10f;

    private AudioEventSystem _audioEventSystem;
    private PawTrigger _trigger;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _trigger = new(_surfaceMarker, _launchButton);

    protected override void OnEnable()
    {
        _trigger.Listen();
        _launchButton?.OnStateChanged += OnTrigger;
    }

    protected override void OnDisable()
    {
        _trigger.StopListening();
        _launchButton?.OnStateChanged -= OnTrigger;
    }

    private void OnTrigger(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state != 1)
            return;

        _audioEventSystem.PlayOnObject(_audioEventSystem.NailGunShoot, SceneObject);
        // The pool goes round in turn, so this may be a nail still stuck somewhere; SetupNail
        // pulls it loose.
        _objectPool.GetNail().SetupNail(_shootingPoint, _shootForce);
    }
}
