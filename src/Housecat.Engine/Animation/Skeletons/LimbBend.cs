using Housecat.Engine.Maths;

namespace Housecat.Engine.Animation.Skeletons;

/// <summary>
/// The turns that bring the end of a two-bone limb to a target. Both go before the bones' own rotations.
/// </summary>
/// <param name="Hinge">Of the lower bone, applied first.</param>
/// <param name="Swing">Of the whole limb.</param>
internal readonly record struct LimbBend(Quaternion Hinge, Quaternion Swing)
{
    /// <summary>The sine of the bend below which the joints no longer tell which way the limb folds.</summary>
    private const float Straight = 0.02f;

    /// <param name="bend">Where the middle joint goes if the limb is straight.</param>
    public static LimbBend Solve(Vector3 root, Vector3 middle, Vector3 end, Vector3 target, Vector3 bend)
    {
        var (upper, lower) = (middle - root, end - middle);
        var (upperLength, lowerLength) = (upper.Length(), lower.Length());
        if (upperLength * lowerLength < 1e-10f)
            return new LimbBend(Quaternion.Identity, Quaternion.Identity);

        var axis = Vector3.Cross(upper / upperLength, lower / lowerLength);
        if (axis.Length() < Straight)
            axis = Vector3.Cross(bend, upper);
        axis = axis.Normalized == Vector3.Zero ? upper.Perpendicular : axis.Normalized;

        var cosine =
            (Vector3.DistanceSquared(root, target) - upper.LengthSquared() - lower.LengthSquared())
            / (2 * upperLength * lowerLength);
        var folded = Quaternion.CreateFromAxisAngle(axis, MathF.Acos(Scalar.Clamp(cosine, -1f, 1f))) * upper;
        var hinge = Quaternion.FromTo(lower, folded);
        return new LimbBend(hinge, Quaternion.FromTo(upper + hinge * lower, target - root));
    }
}
