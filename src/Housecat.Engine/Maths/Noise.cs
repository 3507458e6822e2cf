/*
 * Blends four corner slopes of the unit cell round a point, each picked by hashing the corner's
 * whole coordinates, so no table or state is kept.
 */
namespace Housecat.Engine.Maths;

/// <summary>Smooth noise that is the same on every run.</summary>
public static class Noise
{
    private const float Diagonal = 0.70710678f;

    /// <summary>Gradient noise in 0..1, with features about one unit across; 0.5 at whole coordinates.</summary>
    public static float Perlin(float x, float y)
    {
        // Flooring keeps u and v in the cell below zero too: -0.25 gives column -1 and u 0.75.
        var (column, row) = (Scalar.FloorToInt(x), Scalar.FloorToInt(y));
        var (u, v) = (x - column, y - row);
        var low = float.Lerp(Slope(column, row, u, v), Slope(column + 1, row, u - 1f, v), Fade(u));
        var high = float.Lerp(Slope(column, row + 1, u, v - 1f), Slope(column + 1, row + 1, u - 1f, v - 1f), Fade(u));
        return Scalar.Clamp01(0.5f + float.Lerp(low, high, Fade(v)) * Diagonal);
    }

    /// <summary>
    /// Runs from 0 to 1 and is flat at both ends, so neighbouring cells join without a crease.
    /// </summary>
    private static float Fade(float t) => t * t * t * (t * (t * 6f - 15f) + 10f);

    private static float Slope(int column, int row, float x, float y)
    {
        var hash = (uint)column * 0x9E3779B1 ^ (uint)row * 0x85EBCA77;
        hash = (hash ^ (hash >> 15)) * 0x2C1B3C6D;
        hash = (hash ^ (hash >> 12)) * 0x297A2D39;
        var slope = ((hash >> 29) & 3) switch
        {
            0 => x,
            1 => y,
            2 => (x + y) * Diagonal,
            _ => (x - y) * Diagonal,
        };
        // The top bit picks the sign, doubling four directions to eight.
        return hash >> 31 == 0 ? slope : -slope;
    }
}
