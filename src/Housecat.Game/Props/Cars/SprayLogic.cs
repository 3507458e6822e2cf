/*
 * Paints whatever a sphere cast from the nozzle meets, once in each physics step while IsActivated
 * is set. HandleSpraying sets it together with the particles and the sound, and StopSpraying ends
 * all three, also when the component is disabled. OnPhysicsStep looks at IsActivated alone, so
 * setting that field from outside paints without particles or sound.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Paints;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Cars;

/// <summary>Sprays paint ahead of its nozzle while its button is down.</summary>
public sealed class SprayLogic : Behaviour
{
    public bool IsActivated;

    internal ButtonLinear? _launchButton;
    internal SimpleWorldspacePainter _painter;
    internal ParticleSystem _sprayFX;

    /// <summary>The nozzle, which sprays along its Z axis.</summary>
    internal Transform _tip01;

    /// <summary>Metres.</summary>
    internal float _radius;
    internal float _maxDist;
    internal LayerMask _layerMask;

    /// <summary>
    /// Used again for each cast, so that a physics step makes no new array. It holds four hits.
    /// </summary>
    private readonly RaycastHit[] _hits = new RaycastHit[4];
    private readonly LoopingSound _audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private PawTrigger _trigger;

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _trigger = new(SurfaceMarker, _launchButton);

    protected override void OnEnable()
    {
        _trigger.Listen();
        _launchButton?.OnStateChanged += HandleSpraying;
    }

    protected override void OnDisable()
    {
        _trigger.StopListening();
        _launchButton?.OnStateChanged -= HandleSpraying;
        StopSpraying();
    }

    protected override void OnPhysicsStep()
    {
        if (!IsActivated)
            return;
        // One thing may have several colliders in the cast. Remembering the last container keeps
        // hits that follow each other on the same one from painting it twice in a step.
        PaintableContainer? last = null;
        var count = Physics.SphereCastAll(_tip01.Position, _radius, _tip01.Forward, _hits, _maxDist, _layerMask);
        if (count > 0)
            SplashedBody.Of(_hits[0].Collider)?.Dab(_hits[0].Point, _tip01.Forward, _painter.color, _radius);
        // Entries past the count are left over from earlier casts, so the span stops there.
        foreach (var hit in _hits.AsSpan(0, count))
            if (hit.Collider.TryGet<PaintableContainer>(out var container) && container != last)
                _painter.Draw(last = container, hit.Point);
    }

    /// <summary>
    /// State 1 starts the spray. Another state stops it only if the trigger is not pressed either,
    /// so letting go of the button does not cut off a spray that the trigger still holds.
    /// </summary>
    private void HandleSpraying(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1)
        {
            IsActivated = true;
            _sprayFX.Play();
            _audioLoop.Play(_audioEventSystem.SprayLoop, Transform);
        }
        else if (!_trigger.IsPressed)
            StopSpraying();
    }

    private void StopSpraying()
    {
        IsActivated = false;
        _sprayFX.Stop();
        _audioLoop.FadeOut();
    }
}
