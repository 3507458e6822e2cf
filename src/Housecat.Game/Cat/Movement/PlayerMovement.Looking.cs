using Housecat.Engine.Maths;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Cat.Movement;

// The mouse turns the whole cat, and bends its head. Others may draw its gaze.
public sealed partial class PlayerMovement
{
    private float horizontalRotation;
    private float verticalRotation;
    private float aspectRatio;

    /// <summary>The player's own factor on the look sensitivity.</summary>
    public float MouthSensityFromSettings { get; set; } = 1f;

    /// <summary>What the player's yaw is added to: the only way for other code to turn the cat.</summary>
    public Quaternion StartRotationOffset { get; set; } = Quaternion.Identity;

    /// <summary>Degrees by which the head is bent down.</summary>
    public float HeadTilt
    {
        get => verticalRotation;
        set => verticalRotation = value;
    }

    /// <summary>Degrees by which the head leans to its left.</summary>
    public float HeadRoll { get; set; }

    private Vector2 DegreesPerLookInput => new Vector2(aspectRatio, 1f) * (mouseSensitivity * Time.DeltaTime);

    /// <summary>The drag of the look pad that turns the view so far in this frame, at the default setting.</summary>
    public Vector2 DragToTurn(Vector2 degrees) =>
        Time.DeltaTime > 0f ? degrees / (DegreesPerLookInput * PCInputListener.LookPerScreen) : Vector2.Zero;

    /// <summary>Forgets how far the player has turned, so that the cat looks level along its start rotation.</summary>
    public void LookAhead() => horizontalRotation = verticalRotation = 0f;

    /// <summary>Draws the view that share of the way to a point. The player's own turns still count.</summary>
    public void LookTowards(Vector3 point, float share) => LookAlong(point - camera.Position, share);

    /// <summary>Draws the view that share of the way into a direction.</summary>
    public void LookAlong(Vector3 direction, float share)
    {
        var way = StartRotationOffset.Inverted * direction;
        var yaw = MathF.Atan2(way.X, way.Z) * Scalar.RadToDeg;
        var pitch = -MathF.Atan2(way.Y, way.XZ.Length()) * Scalar.RadToDeg;
        horizontalRotation += Scalar.DeltaAngle(horizontalRotation, yaw) * share;
        verticalRotation += (pitch - verticalRotation) * share;
        Aim();
    }

    private void Turn()
    {
        var turn = _inputListener.LookInput * DegreesPerLookInput * MouthSensityFromSettings;
        horizontalRotation += turn.X;
        verticalRotation -= turn.Y;
        Aim();
    }

    private void Aim()
    {
        verticalRotation = Scalar.Clamp(verticalRotation, -updownRange, updownRange);
        Transform.Rotation = StartRotationOffset * Quaternion.Euler(0f, horizontalRotation, 0f);
        camera.LocalRotation = Quaternion.Euler(verticalRotation, 0f, HeadRoll);
    }
}
