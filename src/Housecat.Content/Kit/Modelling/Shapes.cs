using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>
/// What models are made of, in metres. A thing is modelled as seen from the front, looking along +Z: x to the right,
/// y up, its face towards -Z. Boxes and turned shapes stand on the origin; balls, blobs and rings are centred on it.
/// </summary>
public static partial class Shapes
{
    /// <summary>Up to this radius one bevel with smooth normals passes for a curve, at 44 triangles.</summary>
    private const float LargestBevel = 0.025f;

    /// <summary>Metres of radius. What is larger than any prop is a mould, still to be scaled, or the ground.</summary>
    private const float SmallestMould = 0.5f;

    /// <summary>Of the sides that look round from near, those that a thing can do with.</summary>
    private const float LeastShare = 0.65f;

    /// <summary>A turned shape of so few sides is meant to have them: nuts, tiles, roofs.</summary>
    private const int MostCorners = 8;

    /// <summary>A box with soft edges. Each face shows the whole texture.</summary>
    public static Shape Box(float width, float height, float depth, float round = 0.012f)
    {
        var half = new Vector3(width, height, depth) / 2;
        round = MathF.Min(round, half.MinComponent);
        var box = round <= LargestBevel ? Bevelled(half, round) : Rounded(half, round);
        return box.At(y: half.Y);
    }

    /// <summary>A sharp box of 12 triangles, for colliders and for trim too small to show a bevel.</summary>
    public static Shape Block(float width, float height, float depth) => Box(width, height, depth, round: 0);

    private static Shape Bevelled(Vector3 half, float round)
    {
        var builder = new ShapeBuilder();
        var inner = half - new Vector3(round);
        for (var corner = 0; corner < 8; corner++)
        {
            var signs = new Bounds(default, new Vector3(2)).Corner(corner);
            for (var axis = 0; axis < 3; axis++)
            {
                var normal = Vector3.Zero.WithAxis(axis, signs[axis]);
                var position = inner * signs + normal * round;
                builder.Add(position, normal, Projection.Onto(normal, position / half) / 2 + new Vector2(0.5f));
            }
            builder.Triangle(corner * 3, corner * 3 + 1, corner * 3 + 2);
        }

        for (var axis = 0; axis < 3; axis++)
        {
            var (second, third) = ((axis + 1) % 3, (axis + 2) % 3);
            var (along, u, v) = (1 << axis, 1 << second, 1 << third);
            foreach (var side in (ReadOnlySpan<int>)[0, along])
                builder.Quad(At(side, axis), At(side + u, axis), At(side + u + v, axis), At(side + v, axis));
            foreach (var edge in (ReadOnlySpan<int>)[0, u, v, u + v])
                builder.Quad(At(edge, second), At(edge + along, second), At(edge + along, third), At(edge, third));
        }
        return builder.ToShape();

        static int At(int corner, int face) => corner * 3 + face;
    }

    private static Shape Rounded(Vector3 half, float round)
    {
        const float LargestSingleStep = 0.07f;
        var builder = new ShapeBuilder();
        var inner = half - new Vector3(round);
        var steps = round > LargestSingleStep ? 2 : 1;
        for (var face = 0; face < 6; face++)
        {
            var (axis, second, third) = (face % 3, (face + 1) % 3, (face + 2) % 3);
            var outwards = Vector3.Zero.WithAxis(axis, face < 3 ? 1 : -1);
            builder.Grid(
                steps * 2 + 1,
                steps * 2 + 1,
                (column, row) =>
                {
                    var signs = outwards.WithAxis(second, Side(column)).WithAxis(third, Side(row));
                    var normal = outwards.WithAxis(second, Lean(column)).WithAxis(third, Lean(row)).Normalized;
                    var position = inner * signs + normal * round;
                    var uv = Projection.Onto(outwards, position / half) / 2 + new Vector2(0.5f);
                    return builder.Add(position, normal, uv);
                }
            );
        }
        return builder.ToShape();

        float Side(int line) => line <= steps ? -1 : 1;

        float Lean(int line) => MathF.Tan(MathF.PI / 4 * (line <= steps ? line - steps : line - steps - 1) / steps);
    }

    /// <summary>
    /// What was asked for, unless that would show corners from near. It is even, so that a corner is at the front, where
    /// prints expect one.
    /// </summary>
    private static int SidesFor(float radius, int? asked)
    {
        var enough = SidesFor(radius);
        var wanted = (asked + asked % 2) ?? enough;
        return radius < SmallestMould ? Math.Max(wanted, (int)(enough * LeastShare / 2) * 2) : wanted;
    }

    /// <summary>
    /// Enough for a circle to look round to a cat that sniffs at it: its sides stay within a millimetre of it. Small ones
    /// get more than that takes, as their corners are sharper.
    /// </summary>
    private static int SidesFor(float radius) => Math.Clamp(2 * (int)(0.5f + 31 * MathF.Pow(radius, 0.4f)), 6, 56);
}
