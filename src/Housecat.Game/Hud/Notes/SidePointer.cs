using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Notes;

/// <summary>
/// Tells on which side of the cat somebody is: by an arrow on a round dial, and in words, as an arrow alone is taken
/// for an ornament.
/// </summary>
public sealed class SidePointer : Component
{
    /// <summary>Degrees from the middle of a side. More than half a side, or the words would flicker.</summary>
    private const float WidestSide = 55f;

    /// <summary>Points up for somebody straight ahead.</summary>
    internal Transform _arrow;
    internal Label _words;

    /// <summary>What it says of the four, clockwise from straight ahead.</summary>
    internal string[] _sides = [];

    private int _side = -1;

    /// <param name="news">What matters more than the side. Null tells the side in words, too.</param>
    public void PointTo(Vector3 somebody, Transform cat, string? news = null)
    {
        var way = cat.InverseTransformPoint(somebody);
        var angle = MathF.Atan2(way.X, way.Z) * Scalar.RadToDeg;
        _arrow.LocalEulerAngles = new(0f, 0f, -angle);
        if (news is not null)
        {
            if (_side != -1 || _words.Text != news)
                (_side, _words.Text) = (-1, news);
            return;
        }
        if (_side >= 0 && MathF.Abs(Scalar.DeltaAngle(_side * 90f, angle)) < WidestSide)
            return;

        _side = (int)MathF.Round(Scalar.Repeat(angle, 360f) / 90f) % _sides.Length;
        _words.Text = _sides[_side];
    }
}
