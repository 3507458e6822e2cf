/*
 * Runs a looped tween through the path points until the surface marker reports a grab, which kills
 * the tween and sets _wasCaught. From then on OnFrame eases _pressValue towards the marker's
 * squeeze, and that one value drives the squash, the volume of the squeeze loop and the burst.
 * Once let go and at rest, a bug that is still upright gets tipped over. Smash ends it all by
 * deactivating the object.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Insects;

/// <summary>Walks its round until it is picked up. After that it plays dead, and bursts if it is squeezed.</summary>
public sealed class BugLogic : Behaviour
{
    private const int PathResolution = 5;
    private const float SqueezeSpeed = 2f;
    private const float BurstsAt = 0.9f;
    private const float UprightEnough = 0.25f;
    private const float FlipTorque = 10f;
    private const float FlipTime = 1f;

    /// <summary>Blend shape 0 is the squash.</summary>
    internal SkinnedMeshRenderer _renderer;
    internal SurfaceMarker _surfaceMarker;
    internal ObjectActivityController _activityController;
    internal ParticleSystem _smashFX;
    internal Speedometer _speedometer;

    /// <summary>Seconds a lap.</summary>
    [SetByContent]
    internal float _duration = 3f;
    internal Transform[] _pathPoints;

    private readonly LoopingSound _audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Tween? _anim;
    private bool _wasCaught;
    private bool _isSmashed;
    private float _pressValue;
    private float _flipEndsAt;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void Smash()
    {
        // The flag is never cleared, so a second call does nothing.
        if (_isSmashed)
            return;
        _isSmashed = true;
        _anim?.Kill();
        _surfaceMarker.ReleaseFromPaws();
        _audioLoop.FadeOut();
        _audioEventSystem.PlayOnObject(_audioEventSystem.BugExplode, SceneObject);
        // Detached before the object is deactivated below, or the burst would be switched off
        // along with the bug.
        _smashFX.Transform.SetParent(null);
        _smashFX.Play();
        SceneObject.SetActive(false);
    }

    protected override void OnWake() => _surfaceMarker.OnSurfaceGrab += StopWalking;

    protected override void OnStart()
    {
        // Needs at least one point, since the bug starts on the first. The path is closed, so the
        // last point leads back to it.
        var corners = Array.ConvertAll(_pathPoints, point => point.Position);
        Transform.Position = corners[0];
        _anim = Transform
            .TweenPath(BezierPath.Through(corners, closed: true, PathResolution), _duration, facesAlong: true)
            .Eased(Ease.Linear)
            .Looped();
    }

    protected override void OnFrame()
    {
        if (!_wasCaught)
            return;
        Squeeze(_surfaceMarker.Squeeze);
        // Squeeze may have smashed the bug just above, so the flag is checked again before the
        // body is pushed.
        if (!_isSmashed && !_surfaceMarker.IsGrabbed && _speedometer is { WorldLinearSpeed: 0f, WorldAngularSpeed: 0f })
            RollOntoBack();
    }

    private void StopWalking(SurfaceDetector paw, SurfaceMarker marker)
    {
        _anim?.Kill();
        _activityController.IsCatPresensDependent = _wasCaught = true;
    }

    private void Squeeze(float trigger)
    {
        // Limits the change to 2 a second, so a trigger pulled fully at once takes 0.45 seconds to
        // reach the bursting value of 0.9.
        _pressValue = Scalar.MoveTowards(_pressValue, trigger, SqueezeSpeed * Time.DeltaTime);
        _renderer.SetBlendShapeWeight(0, _pressValue * BlendShape.FullWeight);
        if (_pressValue == 0f)
            _audioLoop.FadeOut();
        else if (_pressValue < BurstsAt)
            _audioLoop.Play(_audioEventSystem.BugSqueezeLoop, Transform, _pressValue);
        else
            Smash();
    }

    private void RollOntoBack()
    {
        // Up.Y is the cosine of the tilt, so 0.25 means about 75 degrees: a bug that leans further
        // is left alone. The time check leaves a second between pushes for the last one to take
        // effect.
        if (Transform.Up.Y <= UprightEnough || Time.RealTime < _flipEndsAt)
            return;
        _flipEndsAt = Time.RealTime + FlipTime;
        var body = _surfaceMarker.Bodies[0];
        body.AddForce(Vector3.Up, ForceMode.Impulse);
        body.AddRelativeTorque(Vector3.Forward * FlipTorque, ForceMode.Impulse);
    }
}
