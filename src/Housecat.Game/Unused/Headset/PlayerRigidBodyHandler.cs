/*
 * Sets the drag and gravity of the Rigidbody on the same object, which is looked up at first use.
 * Callers pick a drag by movement phase, while PlayerBody starts the air brake as a routine.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>The drag of the cat's body, and the air brake that softens a landing on something new.</summary>
public sealed class PlayerRigidBodyHandler : Behaviour
{
    private const float BrakeDrag = 15f;
    private const float BrakeSeconds = 0.5f;

    public float IdleDrag = 0.2f;
    public float MoveDrag = 1f;
    public float JumpDrag = 2f;
    public float FallDrag = 2f;

    /// <summary>Seconds.</summary>
    public float MoveActionDuration = 0.01f;

    internal PlayerBody _playerBody;

    private Routine? _moveDrag;

    public Rigidbody PlayerRigidbody => field ??= Require<Rigidbody>();

    public void EnableMoveActionDrag()
    {
        // Drops the pending return to idle, so repeated calls prolong the move drag instead of
        // having an older timer cut it short.
        _moveDrag?.Stop();
        SetMoveDrag();
        _moveDrag = After(MoveActionDuration, SetIdleDrag);
    }

    public void SetJumpDrag() => PlayerRigidbody.LinearDrag = JumpDrag;

    public void SetMoveDrag() => PlayerRigidbody.LinearDrag = MoveDrag;

    public void SetIdleDrag() => PlayerRigidbody.LinearDrag = IdleDrag;

    public void SetFallDrag() => PlayerRigidbody.LinearDrag = FallDrag;

    public void DisableGravity() => PlayerRigidbody.UsesGravity = false;

    public void EnableGravity() => PlayerRigidbody.UsesGravity = true;

    public IEnumerator<Wait> RunAirBrakeRoutine()
    {
        // Runs must not overlap: a second one would save 15 for both values and leave them at 15
        // when it ended.
        var before = (IdleDrag, PlayerRigidbody.LinearDrag);
        _playerBody.IsAirBrakeEnabled = true;
        // IdleDrag is raised too, so a SetIdleDrag call during the brake still sets 15.
        PlayerRigidbody.LinearDrag = IdleDrag = BrakeDrag;
        yield return Wait.Seconds(BrakeSeconds);

        (IdleDrag, PlayerRigidbody.LinearDrag) = before;
        _playerBody.IsAirBrakeEnabled = false;
    }
}
