using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Cat.Movement;

// Up onto what is too low for a jump: a doorstep, the deck of a lift.
public sealed partial class PlayerMovement
{
    // Metres above the feet: what a walking cat goes up by itself, and what it doesn't notice.
    private const float HighestStep = 0.16f;
    private const float LeastStep = 0.03f;

    /// <summary>Metres from the body to where the top is looked for.</summary>
    private const float Tread = 0.05f;

    /// <summary>Metres a second.</summary>
    private const float StepSpeed = 1.3f;

    private Vector3 StepOnto(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        return
            way != Vector3.Zero
            && !IsPushingOff
            && !IsInDirectZone
            && !_isFollowing
            && IsStepAhead(way.Normalized * (bodyCollider.Radius + Tread))
            && !IsOverSlope()
            ? velocity.WithY(StepSpeed)
            : velocity;
    }

    private bool IsStepAhead(Vector3 ahead) =>
        Physics.Raycast(
            Transform.Position + ahead + Vector3.Up * HighestStep,
            Vector3.Down,
            out var top,
            HighestStep - LeastStep,
            Furniture,
            QueryTriggers.Ignore,
            bodyCollider
        )
        && top is { Distance: > 0f, Normal.Y: > Flattest }
        && HasRoomOn(top.Point.Y - Transform.Position.Y, ahead);

    private bool HasRoomOn(float rise, Vector3 ahead) =>
        IsFree(rise + Knees, Vector3.Zero, ahead) && IsFree(rise + Ears, Vector3.Zero, ahead);
}
