using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Characters.Granny.Lifting;

/// <summary>Carries the cat's body between the actor's hands, as far as it is told that the lift has come.</summary>
public sealed class ActorCatLifting : ActorModule
{
    internal Transform _armatureLeftHand;
    internal Transform _armatureRightHand;
    internal Transform _armatureHead;

    /// <summary>Metres from between her hands towards her head, along the ground.</summary>
    internal float _distanceOffset;

    private PlayerTransformManipulator _playerTransformManipulator;
    private LocomotionControllersTracker _locomotionControllersTracker;
    private Locomotion _catLocomotion;
    private ActorAnimator _actorAnimator;
    private float _lerp;
    private float _animatorLerp;
    private Vector3 _startPosition;
    private Vector3 _cameraCorrect;

    [Uncalled]
    public Quaternion StartRotation { get; private set; } = Quaternion.Identity;

    public void Construct(Locomotion catLocomotion, ActorAnimator actorAnimator) =>
        (_catLocomotion, _actorAnimator) = (catLocomotion, actorAnimator);

    /// <summary>
    /// A blend of 0 leaves the cat free and 1 holds it; in between it is on its way up from the start.
    /// </summary>
    public void UpdateLift(float lerp, float animatorLerp, Vector3 startPosition, Quaternion startRotation) =>
        (_lerp, _animatorLerp, _startPosition, StartRotation) = (lerp, animatorLerp, startPosition, startRotation);

    public void ResetMotionTime() => _actorAnimator.Animator.SetFloat(GrannyAnimations.LiftMotionTime, 0f);

    protected override void OnStart()
    {
        _playerTransformManipulator = Scene.Require<PlayerTransformManipulator>();
        _locomotionControllersTracker = Scene.Require<LocomotionControllersTracker>();
    }

    protected override void OnFrame()
    {
        if (_animatorLerp > 0f)
            _actorAnimator.Animator.SetFloat(GrannyAnimations.LiftMotionTime, _animatorLerp);
    }

    protected override void OnLateFrame()
    {
        if (_lerp <= 0f)
            return;

        if (_lerp < 1f)
            _cameraCorrect =
                _playerTransformManipulator.TrackingSpaces[0].Position
                - _playerTransformManipulator.PlayerCenter.Position
                + _locomotionControllersTracker.PositionOffset / 2f;

        var hands = (_armatureLeftHand.Position + _armatureRightHand.Position) / 2f;
        var holdPoint = hands + (_armatureHead.Position - hands).WithY(0f).Normalized * _distanceOffset;
        _catLocomotion.Rigidbody.Position = Vector3.LerpClamped(_startPosition, holdPoint + _cameraCorrect, _lerp);
    }
}
