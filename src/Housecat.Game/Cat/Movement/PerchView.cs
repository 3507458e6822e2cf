using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// Turns a cat that has climbed up right before a wall round to the room: it would see nothing but wallpaper. As soon
/// as the player looks or walks, it is over.
/// </summary>
public sealed class PerchView : Behaviour
{
    /// <summary>
    /// Seconds for which the cat first sits still: most players look round by themselves, and don't like to be turned.
    /// </summary>
    private const float Pause = 1.2f;

    /// <summary>Metres from where the climb began.</summary>
    private const float LeastClimb = 0.6f;

    /// <summary>Degrees to either side of the middle of the view in which there are only walls, too.</summary>
    private const float Aside = 30f;

    // Metres from the eyes: walls that fill the view, perhaps with the corner between them, and how far the cat must
    // see the other way.
    private const float Wall = 1.2f;
    private const float Room = 1.5f;

    /// <summary>Of the new view, for each metre ahead.</summary>
    private const float LookDown = 0.35f;

    // The share of the way that the view turns in a second, but no more than these degrees, and those at which it has
    // arrived.
    private const float TurnRate = 3f;
    private const float FastestTurn = 110f;
    private const float Arrived = 2f;

    private static readonly LayerMask Things = GameLayers.SceneryAndProps;

    private PlayerMovement _movement;
    private PCInputListener _input;
    private float? _climbedFrom;
    private float _stillFor;
    private Vector3? _view;

    private Transform Eyes => _movement.camera;

    public void Construct(PlayerMovement movement, PCInputListener input) => (_movement, _input) = (movement, input);

    protected override void OnEnable() => _movement.OnChangeMoveState += NoteClimb;

    protected override void OnDisable() => _movement.OnChangeMoveState -= NoteClimb;

    protected override void OnFrame()
    {
        if (_climbedFrom is not { } start || !_movement.IsGrounded || _movement.CurrentMoveState == MoveState.Climb)
            return;

        if (_view is { } view)
            TurnTo(view);
        else if (_input.MoveInput != Vector2.Zero)
            _stillFor = 0f;
        else if (_input.LookInput != Vector2.Zero || _movement.Transform.Position.Y < start + LeastClimb)
            _climbedFrom = null;
        else
            SitStill();
    }

    private void SitStill()
    {
        _stillFor += Time.DeltaTime;
        if (_stillFor <= Pause)
            return;

        _view = FindView();
        if (_view is null)
            _climbedFrom = null;
    }

    private void NoteClimb(MoveState from, MoveState to)
    {
        if (to == MoveState.Climb)
            (_climbedFrom, _stillFor, _view) = (_climbedFrom ?? _movement.Transform.Position.Y, 0f, null);
    }

    private void TurnTo(Vector3 view)
    {
        var isTaken = _input.MoveInput != Vector2.Zero || _input.LookInput != Vector2.Zero;
        var left = Vector3.Angle(Eyes.Forward, view);
        if (isTaken || !_movement.Enabled || left < Arrived)
            (_climbedFrom, _view) = (null, null);
        else
            _movement.View.LookAlong(view, MathF.Min(TurnRate, FastestTurn / left) * Time.DeltaTime);
    }

    /// <summary>Null if there is something else to see, or no more to see the other way.</summary>
    private Vector3? FindView()
    {
        var (ahead, away) = (Eyes.Forward.WithY(0f).Normalized, Vector3.Zero);
        foreach (var side in new ReadOnlySpan<float>([-Aside, 0f, Aside]))
        {
            var way = Quaternion.Euler(0f, side, 0f) * ahead;
            if (IsFree(way, Wall, out var wall) || wall.Body is not null)
                return null;
            away += wall.Normal.WithY(0f);
        }
        away = away.Normalized;
        return away != Vector3.Zero && IsFree(away, Room, out _) ? away + Vector3.Down * LookDown : null;
    }

    private bool IsFree(Vector3 way, float distance, out RaycastHit wall) =>
        !Physics.Raycast(Eyes.Position, way, out wall, distance, Things, QueryTriggers.Ignore);
}
