/*
 * Decides in each late frame whether the tool is live, and keeps at most one actor under shock.
 * While live, Shock finds the nearest collider and passes the shock to an actor's
 * ShockerController or, where there is no actor, to an IShockerReceiver. Once the tool is no
 * longer live, a countdown runs out before TryEndShock releases the actor.
 */
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Props.Pranks.Shocks;

/// <summary>Live while it is squeezed or swung, and shocks whatever is nearest to its tip.</summary>
public sealed class Shocker : ElectricTool
{
    /// <summary>The electrodes. It faces the way that a character is knocked.</summary>
    internal Transform _triggerPoint;
    internal ParticleSystem _particles;

    /// <summary>Sparks that fly from the bones of whoever is shocked.</summary>
    internal ParticleSystem[] _clientParticles = [];
    internal float _shockSoundVolume = 0.5f;

    /// <summary>Seconds by which a shock outlasts the squeeze.</summary>
    internal float _minShockDuration = 0.5f;

    /// <summary>
    /// The actor now under shock, or null. It stays set when the tip moves off them, until another
    /// actor is touched, the countdown ends or the tool is disabled.
    /// </summary>
    private ShockerController? _lastShockerController;
    private float currentShockDuration;

    public bool IsHitProcess { get; set; }

    public void Shock()
    {
        if (Zone.NearestTo(_triggerPoint.Position) is not var (collider, _))
            return;

        // An actor without a ShockerController gets nothing; the receiver is sought only where no
        // actor is found.
        if (collider.GetInParent<ActorAI>() is not { } actor)
            SendShockTo(collider);
        else if (actor.GetModule<ShockerController>() is { } controller)
            Shock(controller);
    }

    public void TryEndShock()
    {
        if (_lastShockerController is { } shocked)
            ShockEnded(shocked);
        _lastShockerController = null;
    }

    protected override void OnLateFrame()
    {
        var isLive = IsSqueezed || IsHitProcess;
        // Refilled in each live frame, then run down to 0. With 0.5 seconds and frames of 0.125,
        // the shock ends in the fourth frame after release.
        currentShockDuration = isLive ? _minShockDuration : MathF.Max(currentShockDuration - Time.DeltaTime, 0);
        _particles.SceneObject.SetActive(isLive);
        if (isLive)
        {
            _particles.Play();
            Hum(Sounds.ShockerIdleLoop, _triggerPoint);
            Shock();
        }
        else if (currentShockDuration <= 0)
        {
            if (_particles.IsEmitting)
                _particles.Pause();
            StopHum();
            TryEndShock();
        }

        if (_lastShockerController is null)
            return;
        foreach (var sparks in _clientParticles)
            sparks.Simulate(Time.DeltaTime);
    }

    protected override void OnDisable()
    {
        // Must come before the base call: ending a shock turns the hum back up, and the base then
        // fades it out.
        TryEndShock();
        base.OnDisable();
    }

    private static void SendShockTo(Collider collider) => collider.GetInParent<IShockerReceiver>()?.Receive();

    private void Shock(ShockerController controller)
    {
        // The set-up and the knockout happen once for each new target, though this runs in every
        // live frame. The previous actor is released first, since both share the same sparks and
        // sound.
        if (controller != _lastShockerController)
        {
            TryEndShock();
            _lastShockerController = controller;
            controller.SetShockOn();
            foreach (var sparks in _clientParticles)
            {
                sparks.Shape = EmitterShape.OnMesh(controller.SkeletonRenderer);
                sparks.SceneObject.SetActive(true);
            }
            controller.TryKnockout(_triggerPoint.Position, _triggerPoint.Forward);
        }
        PlayWorkSound(Sounds.ShockerAttackLoop, _triggerPoint, _shockSoundVolume);
    }

    private void ShockEnded(ShockerController controller)
    {
        // The actor can be destroyed in mid-shock; the sound and sparks belong to the tool and
        // must be stopped even then.
        if (!controller.IsDestroyed)
            controller.SetShockOff();
        StopWorkSound();
        foreach (var sparks in _clientParticles)
            sparks.SceneObject.SetActive(false);
    }
}
