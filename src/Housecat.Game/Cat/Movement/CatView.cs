using Housecat.Engine.Maths;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Cat.Movement;

/// <summary>The mouse turns the whole cat, and bends its head. Others may draw its gaze.</summary>
public sealed class CatView(PlayerMovement cat, float aspectRatio)
{
    private float horizontalRotation;
    private float verticalRotation;

    /// <summary>Degrees by which the head is bent down.</summary>
    public float HeadTilt
    {
        get => verticalRotation;
        set => verticalRotation = value;
    }

    private Vector2 DegreesPerLookInput =>
        new Vector2(aspectRatio, 1f) * (cat.mouseSensitivity * cat.Runtime.Time.DeltaTime);

    /// <summary>The drag of the look pad that turns the view so far in this frame, at the default setting.</summary>
    public Vector2 DragToTurn(Vector2 degrees) =>
        cat.Runtime.Time.DeltaTime > 0f
            ? degrees / (DegreesPerLookInput * PCInputListener.LookPerScreen)
            : Vector2.Zero;

    /// <summary>Draws the view that share of the way into a direction. The player's own turns still count.</summary>
    public void LookAlong(Vector3 direction, float share)
    {
        var way = cat.StartRotationOffset.Inverted * direction;
        var yaw = MathF.Atan2(way.X, way.Z) * Scalar.RadToDeg;
        var pitch = -MathF.Atan2(way.Y, way.XZ.Length()) * Scalar.RadToDeg;
        horizontalRotation += Scalar.DeltaAngle(horizontalRotation, yaw) * share;
        verticalRotation += (pitch - verticalRotation) * share;
        Aim();
    }

    internal void Turn(Vector2 lookInput)
    {
        var turn = lookInput * DegreesPerLookInput * cat.MouthSensityFromSettings;
        horizontalRotation += turn.X;
        verticalRotation -= turn.Y;
        Aim();
    }

    private void Aim()
    {
        verticalRotation = Scalar.Clamp(verticalRotation, -cat.updownRange, cat.updownRange);
        cat.Transform.Rotation = cat.StartRotationOffset * Quaternion.Euler(0f, horizontalRotation, 0f);
        cat.camera.LocalRotation = Quaternion.Euler(verticalRotation, 0f, 0f);
    }
}
