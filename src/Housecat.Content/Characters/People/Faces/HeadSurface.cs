using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.People.Faces;

/// <summary>
/// One surface for skull, cheeks and chin: a ball in relief. It is measured in head sizes from the head's joint.
/// </summary>
internal static class HeadSurface
{
    private static readonly Vector3 Centre = new(0, 0.47f, 0);
    private static readonly Vector3 Radii = new(0.48f, 0.5f, 0.46f);

    /// <summary>From the middle of the ball, at its own scale, to the middle of the mouth.</summary>
    private static readonly Vector3 ToMouth = Outwards(0, HumanFace.MouthY);
    private static readonly Vector3 Up = Vector3.Cross(ToMouth, Vector3.Right);

    /// <summary>The point of the front at those coordinates.</summary>
    public static Vector3 Front(float x, float y, Expression look) => Raised(Centre + Outwards(x, y) * Radii, look);

    /// <summary>
    /// How far round from the mouth a point of the front is, and in which direction: radians, round from above.
    /// </summary>
    public static (float Turn, float Reach) FromMouth(float x, float y)
    {
        var way = Outwards(x, y);
        return (
            MathF.Atan2(MathF.Abs(way.X), Vector3.Dot(way, Up)),
            MathF.Acos(Scalar.Clamp(Vector3.Dot(way, ToMouth), -1, 1))
        );
    }

    public static Vector3 At(float turn, float reach, Expression look)
    {
        var ((across, up), (aside, ahead)) = (MathF.SinCos(turn), MathF.SinCos(reach));
        var way = ToMouth * ahead + (Vector3.Right * across + Up * up) * aside;
        return Raised(Centre + way * Radii, look);
    }

    /// <summary>A point on the ball itself, so many radians to the right of the front and up from its middle.</summary>
    public static Vector3 Round(float turn, float elevation, float lift)
    {
        var ((across, ahead), (up, level)) = (MathF.SinCos(turn), MathF.SinCos(elevation));
        return Centre + new Vector3(across * level, up, ahead * level) * (Radii + new Vector3(lift));
    }

    public static float Elevation(float y) => MathF.Asin(Scalar.Clamp((y - Centre.Y) / Radii.Y, -1, 1));

    /// <summary>0 to 1: how far a point is on the cheek, where people blush.</summary>
    public static float Cheek(Vector3 point) =>
        point.Z > 0 ? Hill(MathF.Abs(point.X) - 0.27f, point.Y - 0.32f, 0.115f) : 0;

    private static Vector3 Raised(Vector3 point, Expression look)
    {
        var front = Scalar.SmoothStep(0, 1, Scalar.InverseLerp(0, 0.2f, point.Z));
        var side = MathF.Abs(point.X);
        var chin = Hill(point.X * 0.8f, point.Y - 0.045f, 0.1f);
        var socket = Hill(side - HumanFace.EyeX, point.Y - HumanFace.EyeY, 0.1f);

        // Broader than the blush on it: a steeper one would be a corner in profile, with a crease behind it.
        var cheek = 0.85f * look.Cheeks * Hill(side - 0.25f, point.Y - 0.32f - 0.012f * look.Smile, 0.165f);
        return point
            + new Vector3(MathF.Sign(point.X) * cheek * 0.25f, -0.012f * chin, 0.05f * chin - 0.02f * socket + cheek)
                * front;
    }

    private static float Hill(float x, float y, float width) => MathF.Exp(-(x * x + y * y) / (width * width));

    private static Vector3 Outwards(float x, float y)
    {
        var (across, up) = (x / Radii.X, (y - Centre.Y) / Radii.Y);
        return new Vector3(across, up, MathF.Sqrt(MathF.Max(1 - across * across - up * up, 0)));
    }
}
