namespace Housecat.Engine.Input;

/// <summary>Four keys that stand for a stick.</summary>
public readonly record struct DirectionKeys(Key Up, Key Down, Key Left, Key Right)
{
    /// <summary>A unit vector, or zero when no key is held or opposite keys cancel out.</summary>
    public Vector2 Read(InputSystem input)
    {
        var direction = new Vector2(Axis(input, Left, Right), Axis(input, Down, Up));
        return direction == Vector2.Zero ? direction : Vector2.Normalize(direction);
    }

    private static int Axis(InputSystem input, Key negative, Key positive) =>
        (input.IsHeld(positive) ? 1 : 0) - (input.IsHeld(negative) ? 1 : 0);
}
