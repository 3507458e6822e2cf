using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>
/// A piece of a finger, from a joint to the next or to its tip. It begins with a ball that turns in the end of the
/// piece before it, so a finger that closes bends there and isn't squashed.
/// </summary>
/// <param name="Back">Which way the nail faces.</param>
internal sealed record Phalanx(Vector3 From, Vector3 To, Vector3 Back, float Radius, float EndRadius)
{
    private const int BallRows = 2;

    /// <summary>A tip is seen from a paw's length, and its ball from the side.</summary>
    private const int TipRows = 3;

    private readonly Vector3 _along = (To - From).Normalized;

    /// <summary>It has a nail, and is closed.</summary>
    public bool IsLast { get; init; }

    /// <summary>Metres by which its end leans towards the palm.</summary>
    public float Hook { get; init; }

    private int Rows => IsLast ? 3 : 2;

    /// <summary>
    /// Its texture runs round from the pad and along, as the shader draws the lines of joints and the nail. Only that
    /// of a last piece lies below 1.
    /// </summary>
    public Shape Skin(int sides)
    {
        var rows = BallRows + Rows + (IsLast ? TipRows : 0);
        return Shapes
            .Sheet(sides, rows, (u, v) => Surface(u * 360 - 180, ShareAt(v * rows)))
            .Mapped(uv => IsLast ? uv : uv + Vector2.UnitY);
    }

    /// <summary>How red a point is, 0 to 1: on the backs of joints, and towards the tip.</summary>
    public float BlushAt(Vector3 point)
    {
        var along = Vector3.Dot(point - From, _along) / Vector3.Distance(From, To);
        var outwards = Scalar.Clamp01(Vector3.Dot(point - From, Back) / Radius + 0.3f);
        var fromJoint = IsLast ? along : MathF.Min(MathF.Abs(along), MathF.Abs(1 - along));
        return MathF.Max(
            outwards * Scalar.SmoothStep(1, 0, MathF.Abs(fromJoint) / 0.5f),
            IsLast ? Scalar.SmoothStep(0, 1, along - 0.4f) : 0
        );
    }

    /// <param name="turn">Degrees round from the back.</param>
    /// <param name="share">0 to 1 along the piece. The balls at its ends take another 1 each.</param>
    private Vector3 Surface(float turn, float share)
    {
        var body = Scalar.Clamp01(share);
        var radius = float.Lerp(Radius, EndRadius, body);
        var (beyond, aside) = float.SinCosPi((share - body) / 2);
        var (side, back) = float.SinCosPi(turn / 180);
        var plump = 1 + 0.1f * MathF.Max(-back, 0) * float.SinPi(body);
        return Vector3.Lerp(From, To, body)
            + _along * (beyond * radius)
            - Back * (Hook * body * body)
            + (Back * back + Vector3.Cross(Back, _along) * side) * (aside * radius * plump);
    }

    private float ShareAt(float row) =>
        row < BallRows ? row / BallRows - 1
        : row < BallRows + Rows ? (row - BallRows) / Rows
        : 1 + (row - BallRows - Rows) / TipRows;
}
