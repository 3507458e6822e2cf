using Housecat.Engine.Physics;

namespace Housecat.Game.Cat.Movement;

/// <summary>How slippery the cat's body is, and how round its head.</summary>
internal sealed class BodyShape(PlayerMovement cat)
{
    /// <summary>Metres a second: what counts as climbing rather than walking.</summary>
    private const float SlowestClimb = 0.5f;

    public void Adapt(Vector3 velocity, bool isOnStairs)
    {
        var (state, body) = (cat.CurrentMoveState, cat._bodyCollider);

        // It must slide along walls and over edges while it moves, but not off them while it rests.
        var isAtRest = cat.Stick == Vector2.Zero && state != MoveState.Free;
        body.Material = isAtRest && cat.GroundVelocity == Vector3.Zero ? cat._grippy : cat._slick;
        if (isAtRest && state == MoveState.Climb)
            cat.Rigidbody.AddForce(-cat.Runtime.Physics.Gravity, ForceMode.Acceleration);

        // A round head slips under the rim of a stool, and then no jump gets past it; a flat one catches on shelves in
        // a climb, and on stairs on the seams of the wall beside them.
        var isClimbing = state == MoveState.Climb || (state == MoveState.WalkOrClimb && velocity.Y > SlowestClimb);
        body.HasFlatTop = !isOnStairs && (state == MoveState.Walk || (!isClimbing && body.HasFlatTop));
    }
}
