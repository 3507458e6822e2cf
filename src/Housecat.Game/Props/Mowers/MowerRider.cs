using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Mowers;

/// <summary>
/// The seated cat's side of driving, enabled together with the mover: the walk input puts a paw to the stick and tilts
/// it, and the view turns with the mower. Afterwards the cat has its own legs back.
/// </summary>
public sealed class MowerRider : Behaviour
{
    /// <summary>Degrees at full input.</summary>
    private const float Tilt = 30f;

    /// <summary>Full inputs a second.</summary>
    private const float TiltSpeed = 4f;

    /// <summary>Degrees that the engine shakes the stick by. It feels no such small tilt.</summary>
    private const float EngineShake = 0.9f;

    internal JoystickMover _mover;

    /// <summary>Where a paw lies on the stick.</summary>
    internal Transform _knob;

    private PCInputListener _inputListener;
    private PlayerMovement _movement;
    private SurfaceDetector _paw;
    private PawReach _reach;
    private SurfaceMarker _stick;
    private Vector2 _lean;

    /// <summary>Undoes the yaw that the player had turned before sitting down; none until then.</summary>
    private Quaternion? _toFront;

    public void Construct(PCInputListener inputListener, PlayerMovement movement) =>
        (_inputListener, _movement) = (inputListener, movement);

    protected override void OnWake()
    {
        _paw = Scene.FindAll<SurfaceDetector>().First(paw => paw.IsRightPaw);
        _reach = Scene.Require<PawReach>();
        _stick = _mover.Joystick.SceneObject.Require<SurfaceMarker>();
    }

    // A frozen cat would shove the mower along under it.
    protected override void OnEnable() =>
        _mover.Rigidbody.ExcludedLayers = _mover.Rigidbody.ExcludedLayers.With(
            _movement.SceneObject.Layer,
            _paw.SceneObject.Layer
        );

    protected override void OnDisable()
    {
        (_toFront, _reach.Rest) = (null, null);
        Lean(Vector2.Zero);
        Hold(false);

        // Not at once, for this may be the end of the scene.
        Tweens.After(0f, Dismount).For(_movement);
    }

    protected override void OnFrame()
    {
        if (!_movement.Rigidbody.IsKinematic)
            return;

        _reach.Rest = _knob;
        _toFront ??= Quaternion.Inverse(_movement.Transform.Rotation) * _movement.StartRotationOffset;
        _movement.StartRotationOffset =
            Quaternion.Euler(0f, _mover.Rigidbody.Transform.EulerAngles.Y, 0f) * _toFront.Value;

        var (input, step) = (_inputListener.MoveInput, TiltSpeed * Time.DeltaTime);
        Lean(new(Scalar.MoveTowards(_lean.X, input.X, step), Scalar.MoveTowards(_lean.Y, input.Y, step)));
        Hold(_lean != Vector2.Zero);
    }

    private void Lean(Vector2 lean)
    {
        _lean = lean;
        var shake = _mover.Tank.Fuel > 0f ? Random.OnUnitSphere * EngineShake : Vector3.Zero;
        _mover.Joystick.LocalRotation = Quaternion.Euler(-lean.Y * Tilt + shake.X, -lean.X * Tilt + shake.Y, 0f);
    }

    private void Hold(bool isHeld)
    {
        if (isHeld && !_stick.IsGrabbed)
            _stick.RaiseGrab(_paw);
        else if (!isHeld && _stick.IsGrabbed)
            _stick.RaiseRelease(_paw);
    }

    private void Dismount()
    {
        _mover.Rigidbody.ExcludedLayers = _mover.Rigidbody.ExcludedLayers.Without(
            _movement.SceneObject.Layer,
            _paw.SceneObject.Layer
        );
        _movement.Rigidbody.IsKinematic = false;
        _movement.Transform.SetParent(Scene.Find<PlayerMarker>()?.Transform);
    }
}
