using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics.Constraints;

/// <summary>
/// A joint's coordinates: where its moving frame is in its base frame. The rotation is a twist about one axis followed
/// by a swing, whose rotation vector gives the other two angles. Only the twist can go round and round.
/// </summary>
internal readonly record struct JointPose(Vector3 Offset, Vector3 Angles, int TwistAxis)
{
    /// <summary>A swing of half a turn has no direction; this bounds its rates on the way there.</summary>
    private const float SteepestRate = 5f;

    public float this[int axis] => axis < 3 ? Offset[axis] : Angles[axis - 3];

    private Vector3 TwistDirection => Vector3.Zero.WithAxis(TwistAxis, 1f);

    private Vector3 Swing => Angles.WithAxis(TwistAxis, 0f);

    /// <summary>The twist is given in the turn that lies nearest to <paramref name="lastTwist"/>.</summary>
    public static JointPose Of(Frame relative, int twistAxis, float lastTwist)
    {
        var rotation = relative.Rotation;
        var twist = 2f * MathF.Atan2(rotation[twistAxis], rotation.W);
        var swing = RotationVector.Of(rotation * RotationVector.ToRotation(Vector3.Zero.WithAxis(twistAxis, -twist)));
        twist += MathF.Tau * MathF.Round((lastTwist - twist) / MathF.Tau);
        return new(relative.Position, swing.WithAxis(twistAxis, twist), twistAxis);
    }

    public Frame ToFrame() =>
        new(Offset, RotationVector.ToRotation(Swing) * RotationVector.ToRotation(TwistDirection * Angles[TwistAxis]));

    /// <summary>
    /// For each angle, the vector in the base frame whose dot product with the spin is that angle's rate.
    /// </summary>
    public void GetRateAxes(Span<Vector3> axes)
    {
        (axes[0], axes[1], axes[2]) = (Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        var angle = Swing.Length();
        if (angle < 1e-4f)
            return;

        var (sine, cosine) = MathF.SinCos(angle);
        var (about, twistInBase) = (Swing / angle, TwistDirection);
        var sideways = Vector3.Cross(twistInBase, about);
        var twistInMoving = twistInBase * cosine - sideways * sine;
        var round = Vector3.Cross(twistInMoving, about) * (angle / MathF.Max(sine, angle / SteepestRate));
        for (var i = 0; i < 3; i++)
            axes[i] = about * about[i] + round * sideways[i];
        axes[TwistAxis] = (twistInBase + twistInMoving) / MathF.Max(1f + cosine, 1f / SteepestRate);
    }
}
