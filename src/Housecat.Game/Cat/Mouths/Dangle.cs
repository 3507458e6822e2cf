using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Mouths;

/// <summary>
/// What hangs from the mouth: it trails behind the head's turns, rocks with the steps, and swings out.
/// </summary>
internal sealed class Dangle
{
    /// <summary>Degrees by which one end hangs lower than the other.</summary>
    private const float Slant = 5f;

    /// <summary>Seconds of a turn that it is behind.</summary>
    private const float Lag = 0.06f;

    /// <summary>Degrees for each metre a second up or down.</summary>
    private const float Rocking = 45f;

    /// <summary>Degrees.</summary>
    private const float Widest = 22f;

    // Of the swing: twice a second, with half of it gone each time.
    private const float Pull = 160f;
    private const float Drag = 8f;

    private Vector3 _angles;
    private Vector3 _speed;
    private Vector3 _place;
    private Quaternion _facing;

    public void Start(Transform mouth) =>
        (_angles, _speed, _place, _facing) = (default, default, mouth.Position, mouth.Rotation);

    /// <summary>In the mouth's own space.</summary>
    public Quaternion Follow(Transform mouth, float seconds)
    {
        if (seconds <= 0f)
            return Quaternion.Euler(_angles);

        var back = Quaternion.Inverse(mouth.Rotation) * _facing;
        var (ahead, rise) = (back * Vector3.Forward, (mouth.Position.Y - _place.Y) / seconds);
        var rest = new Vector3(
            MathF.Asin(Math.Clamp(-ahead.Y, -1f, 1f)) * Scalar.RadToDeg * Lag / seconds,
            MathF.Atan2(ahead.X, ahead.Z) * Scalar.RadToDeg * Lag / seconds,
            rise * Rocking
        );
        rest = Vector3.Clamp(rest, new(-Widest), new(Widest)) + new Vector3(0f, 0f, Slant);
        _speed += ((rest - _angles) * Pull - _speed * Drag) * seconds;
        _angles += _speed * seconds;
        (_place, _facing) = (mouth.Position, mouth.Rotation);
        return Quaternion.Euler(_angles);
    }
}
