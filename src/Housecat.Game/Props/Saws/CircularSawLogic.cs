/*
 * Turns a blade whose speed climbs while the saw is held and falls after it is let go. OnFrame
 * moves the speed and derives the loop's volume and the blade's turn from it, while
 * OnCollisionEnter deals with what is hit. Both ask the surface marker whether the saw is grabbed.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Insects;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Saws;

/// <summary>Spins while a paw holds it, and then breaks or squashes whatever it runs into.</summary>
public sealed class CircularSawLogic : Behaviour
{
    /// <summary>Degrees a frame, gained or lost in a second.</summary>
    private const float SpinUp = 10f;
    private const float SpinDown = 20f;

    /// <summary>The blade, which turns about its X axis.</summary>
    internal Transform _saw;
    internal SurfaceMarker _surfaceMarker;

    /// <summary>Degrees a frame.</summary>
    internal float _targetSpeed;

    private readonly LoopingSound _audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private float _currentSpeed;
    private bool _wasActive;

    private bool IsActive => _surfaceMarker.IsGrabbed;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnDisable() => _audioLoop.FadeOut();

    protected override void OnFrame()
    {
        // Compared before _wasActive is updated, so that the stop sound plays once for each
        // release.
        if (_wasActive && !IsActive)
            _audioEventSystem.PlayOnObject(_audioEventSystem.CircularSawStop, _saw.SceneObject);
        _wasActive = IsActive;
        // A released blade runs on until its speed is exactly 0, which MoveTowards reaches without
        // overshooting.
        if (!IsActive && _currentSpeed == 0f)
        {
            _audioLoop.FadeOut();
            return;
        }

        // A target of 20 is reached from rest in 2 seconds and lost again in 1.
        var (goal, rate) = IsActive ? (_targetSpeed, SpinUp) : (0f, SpinDown);
        _currentSpeed = Scalar.MoveTowards(_currentSpeed, goal, rate * Time.DeltaTime);
        _audioLoop.Play(_audioEventSystem.CircularSawLoop, _saw, _currentSpeed / _targetSpeed);
        _saw.LocalRotation *= Quaternion.Euler(_currentSpeed, 0f, 0f);
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        // A blade that is only running down breaks nothing, even though it still turns.
        if (!IsActive || collision.Rigidbody is not { } body)
            return;
        body.Get<Breakable>()?.Break();
        body.Get<BugLogic>()?.Smash();
    }
}
