using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>The folds of a shirt that is gathered in at the belt, and bags over it.</summary>
/// <param name="trunk">That the shirt is on.</param>
/// <param name="belt">Metres up.</param>
/// <param name="yoke">The height of the seam across the shoulder blades.</param>
/// <param name="depth">Metres that a fold stands out or falls in.</param>
/// <param name="covered">Degrees to either side of the front that an apron or a bib keeps flat.</param>
internal sealed class Creases(Trunk trunk, float belt, float yoke, float depth, float covered)
{
    private const int Gathers = 9;

    /// <summary>Metres above and below the belt that the folds reach.</summary>
    private const float Reach = 0.2f;

    /// <summary>Degrees to either side of the box pleat that the yoke holds in the middle of the back.</summary>
    private const float Pleat = 9;

    /// <param name="degrees">From the front round to the right.</param>
    /// <returns>Metres off the trunk.</returns>
    public float LiftAt(float degrees, float y) =>
        depth
        * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(covered, covered + 25, MathF.Abs(degrees)))
        * (FoldAt(degrees, y) + 0.9f * BagAt(y));

    /// <summary>Cloth that is darker where it falls in, under the arms and beneath the yoke.</summary>
    public Func<Vector3, Colour> Shaded(Colour cloth, Colour shade) =>
        point =>
        {
            var degrees = MathF.Atan2(point.X, point.Z / trunk.Depth) / Scalar.DegToRad;
            var fold = FoldAt(degrees, point.Y);
            var underArm =
                Scalar.SmoothStep(0, 1, 1 - MathF.Abs(MathF.Abs(degrees) - 90) / 40)
                * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(yoke + 0.08f, yoke - 0.02f, point.Y))
                * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(belt, yoke, point.Y));
            var atBelt = MathF.Max(1 - MathF.Abs(point.Y - belt) / 0.05f, 0);
            return Colour.Lerp(cloth, shade, Scalar.Clamp01(0.12f - 0.75f * fold + 0.6f * underArm + 0.5f * atBelt));
        };

    /// <summary>From -1 to 1.</summary>
    private float FoldAt(float degrees, float y)
    {
        var away = (y - belt) / Reach;
        var gathered = MathF.Exp(-away * away) * MathF.Cos((degrees * Gathers + 70 * away) * Scalar.DegToRad);

        // From under the arm towards the small of the back.
        var round = MathF.Abs(degrees);
        var slant = (y - yoke) / 0.085f + (round - 90) / 46;
        var dragged =
            MathF.Cos(slant * MathF.Tau)
            * Scalar.SmoothStep(0, 1, 1 - MathF.Abs(round - 122) / 36)
            * Scalar.SmoothStep(0, 1, 1 - MathF.Abs(y - yoke + 0.07f) / 0.12f);

        var fromPleat = MathF.Abs(round - 180 + Pleat) / Pleat;
        var pleat = Scalar.SmoothStep(0, 1, 1 - fromPleat) * Scalar.InverseLerp(belt, yoke, y) * (y < yoke ? 1 : 0);
        return Scalar.Clamp(0.8f * gathered + 0.7f * dragged - 0.8f * pleat, -1, 1);
    }

    private float BagAt(float y)
    {
        var above = (y - belt) / 0.07f;
        return above > 0 ? above * MathF.Exp(1 - above) : MathF.Exp(-above * above * 4) - 1;
    }
}
