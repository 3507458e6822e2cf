using Housecat.Engine.Graphics;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Swiping;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Cat.CloseUps;

/// <summary>A prop that takes the camera to a viewpoint of its own, and keeps the cat still until it is left.</summary>
public abstract class CloseUpInteractable : InteractableObject, IUniqueInteractable
{
    /// <summary>A disabled camera: only its pose and field of view are read.</summary>
    internal Camera _focusCamera;

    /// <summary>Seconds for the way in, and for the way back.</summary>
    internal float focusDuration;

    private PlayerMovement _playerMovement;
    private PawHitInteractor _pawHitInteractor;
    private Routine? _journey;
    private Tween? _glide;
    private Camera _mainCamera;
    private Vector3 _defaultPos;
    private Quaternion _defaultRot;
    private float _defaultFov;

    public bool IsInInteraction { get; private set; }

    /// <summary>Offered during its own close-up, its prompt would cover the view and the close button.</summary>
    public override bool IsCanInteract => !IsInInteraction;

    public void Construct(PlayerMovement playerMovement, PawHitInteractor pawHitInteractor) =>
        (_playerMovement, _pawHitInteractor) = (playerMovement, pawHitInteractor);

    /// <summary>Refuses while the camera is on its way in or back.</summary>
    public sealed override bool Interact()
    {
        if (IsInInteraction || _journey is { IsDone: false } || Graphics.MainCamera is not { } camera)
            return false;

        _mainCamera = camera;
        IsInInteraction = true;
        _playerMovement.Enabled = _pawHitInteractor.Enabled = false;
        LetCatStandOnButtons(true);
        _journey = StartRoutine(CameraFocus());
        OnEntering();
        return true;
    }

    public void ExitInteract()
    {
        if (!IsInInteraction)
            return;

        // Left on the way in: the two glides must not fight over the camera.
        _journey?.Stop();
        _glide?.Kill();
        OnLeaving();
        IsInInteraction = false;
        _journey = StartRoutine(ExitInteraction());
    }

    /// <summary>Puts the view back into the cat's eyes at once, if it is still on its way there.</summary>
    internal void FinishReturn()
    {
        if (IsInInteraction || _journey is not { IsDone: false })
            return;

        _journey.Stop();
        _glide?.Kill();
        _mainCamera.Transform.SetLocalPose(_defaultPos, _defaultRot);
        _mainCamera.FieldOfView = _defaultFov;
        GiveControlBack();
    }

    /// <summary>The camera sets out for the viewpoint.</summary>
    protected virtual void OnEntering() { }

    /// <summary>The camera is there. The way in lasts until this wait is over.</summary>
    protected virtual Wait? OnArrived() => null;

    /// <summary>The camera sets out for the cat.</summary>
    protected virtual void OnLeaving() { }

    /// <summary>The cat has its controls again. The way back lasts until this wait is over.</summary>
    protected virtual Wait? OnReturned() => null;

    private IEnumerator<Wait> CameraFocus()
    {
        var (eye, viewpoint) = (_mainCamera.Transform, _focusCamera.Transform);
        (_defaultPos, _defaultRot, _defaultFov) = (eye.LocalPosition, eye.LocalRotation, _mainCamera.FieldOfView);
        yield return Glide(
            eye.TweenPosition(viewpoint.Position, focusDuration),
            eye.TweenRotation(viewpoint.Rotation, focusDuration),
            _focusCamera.FieldOfView
        );

        if (OnArrived() is { } more)
            yield return more;
    }

    private IEnumerator<Wait> ExitInteraction()
    {
        var eye = _mainCamera.Transform;
        yield return Glide(
            eye.TweenLocalPosition(_defaultPos, focusDuration),
            eye.TweenLocalRotation(_defaultRot, focusDuration),
            _defaultFov
        );

        GiveControlBack();
        if (OnReturned() is { } more)
            yield return more;
    }

    private void GiveControlBack()
    {
        _playerMovement.Enabled = _pawHitInteractor.Enabled = true;
        LetCatStandOnButtons(false);
    }

    /// <summary>Those that its body weighs down couldn't be pressed.</summary>
    private void LetCatStandOnButtons(bool isWeightless) =>
        Physics.IgnoreCollisions(
            _playerMovement.GetAllInChildren<Collider>(),
            [
                .. GetAllInChildren<ArticulationBody>()
                    .Where(part => !part.IsRoot)
                    .SelectMany(button => button.GetAllInChildren<Collider>()),
            ],
            isWeightless
        );

    private Wait Glide(Tween move, Tween turn, float fieldOfView)
    {
        var zoom = Tweens.Value(
            _mainCamera.FieldOfView,
            fieldOfView,
            focusDuration,
            degrees => _mainCamera.FieldOfView = degrees
        );
        _glide = Tweens.Sequence().Append(move).Join(turn).Join(zoom).For(this);
        return Wait.For(_glide);
    }
}
