using Housecat.Engine.Maths;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Cat.Movement;

/// <summary>The mouse turns the whole cat, and bends its head. Others may draw its gaze.</summary>
public sealed class CatView(PlayerMovement cat, float aspectRatio)
{
    private float _horizontalRotation;
    private float _verticalRotation;

    /// <summary>Degrees by which the head is bent down.</summary>
    public float HeadTilt
    {
        get => _verticalRotation;
        set => _verticalRotation = value;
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
        _horizontalRotation += Scalar.DeltaAngle(_horizontalRotation, yaw) * share;
        _verticalRotation += (pitch - _verticalRotation) * share;
        Aim();
    }

    internal void Turn(Vector2 lookInput)
    {
        var turn = lookInput * DegreesPerLookInput * cat.MouthSensityFromSettings;
        _horizontalRotation += turn.X;
        _verticalRotation -= turn.Y;
        Aim();
    }

    private void Aim()
    {
        _verticalRotation = Scalar.Clamp(_verticalRotation, -cat.updownRange, cat.updownRange);
        cat.Transform.Rotation = cat.StartRotationOffset * Quaternion.Euler(0f, _horizontalRotation, 0f);
        cat.camera.LocalRotation = Quaternion.Euler(_verticalRotation, 0f, 0f);
    }
}
