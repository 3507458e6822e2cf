using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// A box that a cat just fits into, with a trigger inside. A cat that looks at it jumps right in, lies down, and purrs
/// for as long as it keeps still.
/// </summary>
public sealed class SnugBox : Behaviour
{
    /// <summary>Seconds until it has made itself comfortable.</summary>
    private const float SettleTime = 0.7f;

    private Locomotion _locomotion;
    private PlayerAnimator _animator;
    private AudioEventSystem _audioEventSystem;
    private bool _isCatIn;
    private float _satFor;

    public void Construct(Locomotion locomotion, PlayerAnimator animator, AudioEventSystem audioEventSystem) =>
        (_locomotion, _animator, _audioEventSystem) = (locomotion, animator, audioEventSystem);

    protected override void OnTriggerStay(Collider other) =>
        _isCatIn |= other.SceneObject.Layer == GameLayers.LocomotionBody;

    protected override void OnAfterPhysicsStep()
    {
        var isSitting = _isCatIn && !_locomotion.IsMoving;
        _isCatIn = false;
        if (isSitting)
        {
            _satFor += Time.FixedDeltaTime;
            if (_satFor >= SettleTime)
            {
                _audioEventSystem.PlayPurring();
                _animator.SettleDown(true);
            }
            return;
        }

        if (_satFor >= SettleTime)
        {
            _animator.SettleDown(false);
            if (_audioEventSystem.IsPurring)
                _audioEventSystem.StopPurring();
        }
        _satFor = 0f;
    }
}
