using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Cat.Caught;

/// <summary>
/// The cat is hit: a bang, a look at who it was, a shaken view, darkness, and the scene starts again.
/// </summary>
public sealed partial class CatDeathAnimator : Behaviour
{
    /// <summary>Seconds for which the culprit's face stands still in the view before the blow shakes it.</summary>
    private const float Recognition = 0.4f;

    internal SceneController sceneController;
    internal PlayerMovement _playerMovement;
    internal Locomotion locomotion;
    internal LocomotionControllersTracker inputTracker;
    internal Grabber[] pawGrabbers = [];
    internal Fader fader;
    internal Camera _camera;

    /// <summary>The darkness over the fade's progress.</summary>
    internal Curve fadeOutCurve;

    // Seconds.
    [SetByContent]
    internal float fadeOutDuration = 0.25f;
    internal float positionShakeDuration = 2f;
    internal float rotationShakeDuration = 2f;

    // Strength (metres, degrees), vibrato and randomness.
    internal Shake _positionShake = new(3f);
    internal Shake _rotationShake = new(3f);

    public event Action? OnCatHitted;

    /// <summary>From the hit until the scene has been loaded again.</summary>
    public bool IsDead { get; private set; }

    /// <summary>Does nothing to a cat that is dead already.</summary>
    /// <param name="head">What the cat then sees of the culprit, wherever it was looking.</param>
    public void AnimateDeath(string? culprit = null, Transform? head = null)
    {
        if (IsDead)
            return;
        (IsDead, Culprit, _culpritsHead) = (true, culprit, head);
        Scene.Find<UniqueObjectsInteractor>()?.BreakOff();
        _fieldOfView = _camera.FieldOfView;
        _isFromAfar = head is not null && DistanceTo(head) > Afar;

        fader.PlayBangEffect();
        foreach (var grabber in pawGrabbers)
            grabber.Release();
        OnCatHitted?.Invoke();
        After(head is null ? 0f : Recognition, ShakeView);
        Tweens
            .Progress(fadeOutDuration, progress => fader.SetBlackScreenIntensity(fadeOutCurve.Evaluate(progress)))
            .OnComplete(Restart)
            .For(this);
    }

    private void ShakeView()
    {
        if (positionShakeDuration > 0f)
            DipView();
        RockView();
    }

    /// <summary>Late, since the tracker rewrites the height in every frame.</summary>
    private void DipView()
    {
        var rest = inputTracker.PositionOffset;
        Tweens
            .Shake(
                () => inputTracker.PositionOffset,
                shaken => inputTracker.PositionOffset = rest - Vector3.Abs(shaken),
                _positionShake with
                {
                    IgnoresZ = true,
                },
                positionShakeDuration
            )
            .During(TweenPhase.Late)
            .For(this);
    }

    private void RockView() =>
        Tweens
            .Shake(
                () => inputTracker.RotationOffset,
                shaken => inputTracker.RotationOffset = shaken,
                _rotationShake with
                {
                    // A close-up shows every degree larger.
                    Strength = _rotationShake.Strength * (_camera.FieldOfView / _fieldOfView),
                    IgnoresZ = true,
                },
                rotationShakeDuration
            )
            .For(this);

    private void Restart()
    {
        locomotion.SetLocomotionActivity(false);
        sceneController.RestartScene();
    }
}
