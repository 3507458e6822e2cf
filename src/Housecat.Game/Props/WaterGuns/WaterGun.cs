/*
 * Turns the squeeze of the holding paws into a jet, its sound, recoil and pushes on what it hits.
 * OnFrame reads the trigger, then either squirts and drains the mug or shuts the flow;
 * OnPhysicsStep uses that same trigger value to cast the jet and apply forces. The paw fields and
 * WaterMag are filled by the grab and plug handlers that OnWake subscribes. Construct must supply
 * the sounds before the first squirt.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.WaterGuns;

/// <summary>Squirts what is in its mug while the paw that holds it squeezes.</summary>
public sealed partial class WaterGun : Behaviour
{
    private static readonly ShaderProperty Shade = "_Color";
    private static readonly ShaderProperty Body = "_Color2";
    private static readonly ShaderProperty Foam = "_Color3";

    internal LayerMask _hitLayer;

    /// <summary>Newtons at full trigger.</summary>
    [SetByContent]
    internal float _maxRecoilForce = 400f;

    [SetByContent]
    internal float _maxHitForce = 100f;

    /// <summary>Seconds that a full mug lasts at full trigger.</summary>
    internal float WaterMagDrainTime = 100f;
    internal SurfaceMarker _surfaceMarker;
    internal Transform _shotPoint;
    internal LerpableTransform? _trigger;
    internal WaterFlow _liquidFlow;
    internal SpringSocket? _magSocket;

    /// <summary>Hidden while a mug is plugged in.</summary>
    internal SceneObject? _deactivateOnMagAttach;
    internal ParticleSystem[] _hitFxes = [];

    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private PhysicsBody _body;
    /// <summary>
    /// Set while that paw holds the gun and null otherwise; a null paw counts as a trigger of 0.
    /// </summary>
    private SurfaceDetector? _surfaceDetectorLeft;
    private SurfaceDetector? _surfaceDetectorRight;
    /// <summary>
    /// From 0 to 1, written each frame and read by the physics step.
    /// </summary>
    private float _triggerValue;
    private Colour? _sprayColour;

    public event Action<RaycastHit>? OnHit;
    public event Action<WaterGun, RaycastHit>? OnWaterHit;

    [Uncalled]
    public SpringSocket? MagSocket => _magSocket;
    /// <summary>
    /// Null while no mug is plugged in; OnPlug sets it.
    /// </summary>
    public WaterMag? WaterMag { get; private set; }
    public bool isGrabbed => _surfaceDetectorLeft is not null || _surfaceDetectorRight is not null;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    // Not at the start: a socket plugs its first mug in then, perhaps earlier.
    protected override void OnWake()
    {
        _body = Require<PhysicsBody>();
        _surfaceMarker.OnSurfaceGrab += OnGrab;
        _surfaceMarker.OnSurfaceRelease += OnRelease;
        _magSocket?.OnPlug += OnPlug;
    }

    protected override void OnDisable() => audioLoop.FadeOut();

    /// <summary>
    /// Undoes the subscriptions of OnWake, so neither marker nor socket calls a destroyed gun.
    /// </summary>
    protected override void OnDestroy()
    {
        _surfaceMarker.OnSurfaceGrab -= OnGrab;
        _surfaceMarker.OnSurfaceRelease -= OnRelease;
        _magSocket?.OnPlug -= OnPlug;
    }

    protected override void OnFrame()
    {
        // The harder squeeze counts, not the sum: paws at 0.6 and 0.8 give 0.8.
        _triggerValue = Scalar.Clamp01(MathF.Max(TriggerOf(_surfaceDetectorLeft), TriggerOf(_surfaceDetectorRight)));
        _trigger?.UpdateLerp(_triggerValue);
        if (WaterMag is not { Volume: > 0f } mug)
            Shut(immediate: true);
        else if (_triggerValue > 0f)
            Squirt(mug);
        else
            Shut(immediate: false);
    }

    protected override void OnPhysicsStep()
    {
        if (_triggerValue <= 0f)
            return;
        if (_liquidFlow.Raycast(out var hit, _hitLayer, out var ray))
            Hit(hit, ray.Direction);
        // A gun without a socket recoils as well; only an empty socket stops it. At half trigger
        // the default 400 N becomes 200 N, applied at the muzzle so that it also turns the gun.
        if (_magSocket is not { IsPlugged: false })
            _body.AddForceAtPosition(-_shotPoint.Forward * (_maxRecoilForce * _triggerValue), _shotPoint.Position);
    }

    private static float TriggerOf(SurfaceDetector? paw) => paw?.PawStatePoser.TriggerValue ?? 0f;

    private void Shut(bool immediate)
    {
        _liquidFlow.Shut(immediate);
        audioLoop.FadeOut();
    }

    private void Squirt(WaterMag mug)
    {
        _liquidFlow.UpdateValve(_triggerValue, immediate: false);
        Dye(mug.Color);
        // Null stands for plain water, and is written each frame because the next mug may hold
        // something else.
        _liquidFlow.Juice = mug.IsJuice ? mug.Color : null;
        audioLoop.Play(
            mug.IsJuice ? _audioEventSystem.WatergunJamLoop : _audioEventSystem.WatergunWaterLoop,
            Transform
        );
        audioLoop.SetVolume(_triggerValue);
        // At half trigger and a drain time of 100, a full mug loses 0.005 a second and lasts 200
        // s. The clamp stops at 0, which makes OnFrame shut the jet.
        mug.Volume = Scalar.Clamp01(mug.Volume - Time.DeltaTime * _triggerValue / WaterMagDrainTime);
    }

    private void Dye(Colour colour)
    {
        // Runs every squirting frame, but writes only when the colour changes; the null start
        // makes the first squirt write. A channel of 0.5 gives 0.4, 0.5 and 0.6 on the material,
        // and 0.45 to 0.55 on the hit effects.
        if (_sprayColour == colour)
            return;
        _sprayColour = colour;
        _liquidFlow.material.SetColour(Shade, colour * 0.8f);
        _liquidFlow.material.SetColour(Body, colour);
        _liquidFlow.material.SetColour(Foam, colour * 1.2f);
        foreach (var effect in _hitFxes)
            effect.StartColour = new Gradient(colour * 0.9f, colour * 1.1f);
    }

    /// <summary>
    /// OnHit is raised before the push and OnWaterHit after it. Both are raised even if the jet
    /// meets the gun's own body, which is not pushed.
    /// </summary>
    private void Hit(in RaycastHit hit, Vector3 direction)
    {
        OnHit?.Invoke(hit);
        if (hit.Rigidbody != _body)
            _liquidFlow.Push(hit, direction, _maxHitForce * _triggerValue);
        OnWaterHit?.Invoke(this, hit);
    }
}
