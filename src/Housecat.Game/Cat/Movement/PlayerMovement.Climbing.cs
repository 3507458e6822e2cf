using Housecat.Engine.Maths;

namespace Housecat.Game.Cat.Movement;

// From the first push against a wall until the cat is over the top of it.
public sealed partial class PlayerMovement
{
    private float _pushedFor;
    private bool _hasReached;

    /// <summary>There is something before the cat that it can use, so a step forward is no wish to climb.</summary>
    public bool IsReaching { get; set; }

    /// <summary>Whether the cat may be passing, or stepping up to something that it can use, rather than climbing.</summary>
    private bool IsOnlyStepping => _pushedFor < climbDelay + (_hasReached ? reachDelay : 0f);

    private void FeelPush(float forward)
    {
        // What was in reach leaves the view at the last step, so it is remembered until the key comes up.
        _hasReached = forward > 0f && (_hasReached || IsReaching);
        if (forward <= 0f || !forwardCollideChecker.IsColliding)
            _pushedFor = 0f;
        else
            // A climb that touches a ledge on its way goes on at once.
            _pushedFor = IsGrounded ? _pushedFor + Time.DeltaTime : float.PositiveInfinity;
    }

    /// <summary>Straight up to the wall, if the cat more or less faces it: sliding along would take it past what it reaches for, or would climb.</summary>
    private Vector3 StepUp(Vector3 walk)
    {
        var wall = Transform.InverseTransformDirection(-_rayGroundCheckersContainer.CalculateAvarageNormal()).WithY(0f);
        return walk.X == 0f && wall.Z > FacingWall
            ? (wall * (Vector3.Dot(walk, wall) / wall.LengthSquared())).WithY(walk.Y)
            : walk;
    }

    /// <summary>Without the last step's sideways steering, which would else pile up and fling the cat off.</summary>
    private Vector3 CarriedAlongWall() =>
        Transform.InverseTransformDirection(rigidbody.Velocity) - Vector3.Right * currentFreeStateInfluenceMovement.X;

    private void PullOverTop()
    {
        Push((Vector3.Up + Transform.Forward) * changeClimbToWalkStateForce);
        if (currentClimbToFreeDuration <= 0f)
            CurrentMovement = CurrentMovement with { X = CurrentMovement.X * SidewaysOffWall };
    }
}
