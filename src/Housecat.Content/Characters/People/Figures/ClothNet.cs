using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>The knots that a hanging garment is tied to, spread over its surface from the waist down.</summary>
/// <param name="spread">Degrees to either side of the front. A garment of 180 is closed.</param>
public sealed class ClothNet(Trunk cloth, float spread, int columns, int rows)
{
    public int Columns => columns;

    public bool IsClosed => spread == 180;

    /// <summary>Metres.</summary>
    public (float Thigh, float Knee, float Ankle) Legs { get; init; }

    /// <summary>What the cloth lies on above the legs: an ellipsoid, in the figure's space at rest.</summary>
    public (Vector3 Centre, Vector3 Radii) Belly { get; init; }

    /// <summary>For a skirt: where a point of it is worn by somebody who sits, before the bones bend it.</summary>
    public Func<Vector3, Vector3>? Lap { get; init; }

    /// <summary>In the figure's space at rest.</summary>
    public IReadOnlyList<Vector3> Knots { get; } =
    [
        .. from row in Enumerable.Range(0, rows)
        from column in Enumerable.Range(0, columns)
        select cloth.At(
            spread * (2f * column / (spread == 180 ? columns : columns - 1) - 1),
            float.Lerp(cloth.Top, cloth.Bottom, (float)row / (rows - 1))
        ),
    ];

    /// <summary>The knots as they hang at rest.</summary>
    public Mesh ToMesh()
    {
        var builder = new MeshBuilder();
        foreach (var knot in Knots)
            builder.AddVertex(knot, Vector3.Up);
        for (var knot = columns; knot < Knots.Count; knot++)
            if (knot % columns > 0)
                builder.AddQuad(knot - columns - 1, knot - columns, knot, knot - 1);
        return builder.ToMesh("Cloth");
    }

    /// <summary>Shares a point out among the four knots round it.</summary>
    /// <param name="firstBone">The first knot's, in the mesh.</param>
    public Skinning Skinning(int firstBone) =>
        point =>
        {
            var degrees = MathF.Atan2(point.X, point.Z / cloth.Depth) / Scalar.DegToRad;
            var (column, right) = Between((degrees + spread) / (2 * spread) * (IsClosed ? columns : columns - 1));
            var (row, below) = Between(Scalar.InverseLerp(cloth.Top, cloth.Bottom, point.Y) * (rows - 1));
            var (nextColumn, nextRow) = (
                IsClosed ? (column + 1) % columns : Math.Min(column + 1, columns - 1),
                Math.Min(row + 1, rows - 1)
            );
            if (IsClosed && row >= rows - 1)
                return Rounded(column, right);
            column = IsClosed ? column % columns : Math.Min(column, columns - 1);
            return new BoneWeight(
                new Vector4((1 - right) * (1 - below), right * (1 - below), (1 - right) * below, right * below),
                Bone(row, column),
                Bone(row, nextColumn),
                Bone(nextRow, column),
                Bone(nextRow, nextColumn)
            );

            int Bone(int inRow, int inColumn) => firstBone + inRow * columns + inColumn;

            // There is no row below a hem, so it can bend round four knots instead of having a corner at each.
            BoneWeight Rounded(int first, float part)
            {
                var rest = 1 - part;
                return new BoneWeight(
                    new Vector4(
                        rest * rest * rest,
                        4 - 3 * part * part * (1 + rest),
                        4 - 3 * rest * rest * (1 + part),
                        part * part * part
                    ) / 6,
                    Bone(rows - 1, (first + columns - 1) % columns),
                    Bone(rows - 1, first % columns),
                    Bone(rows - 1, (first + 1) % columns),
                    Bone(rows - 1, (first + 2) % columns)
                );
            }
        };

    private static (int Whole, float Part) Between(float value)
    {
        var whole = Math.Max((int)value, 0);
        return (whole, MathF.Max(value, 0) - whole);
    }
}
