/*
 * Builds the mouth in head sizes from one outline and adds it to a skinned model. At turns a side
 * from -1 to 1 into a point on the lips, using the gape, width and smile of the expression; lips,
 * lining, tongue and teeth all start from it. OnFace then lays the point on the head's surface,
 * and Place moves the shape to the figure. AddTo ties the upper parts to the head and the lower
 * ones to the weights of JawSkinning. Edge gives the same outline to whatever has to meet the
 * lips.
 */
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Faces;

/// <summary>Lips, teeth and tongue. All of them follow one line, and what is below it goes with the jaw.</summary>
internal sealed class Mouth(HumanFace face, Expression look)
{
    private const float HalfWidth = 0.16f;

    /// <summary>How far behind the face the teeth stand.</summary>
    private const float TeethDepth = 0.04f;

    private float Reach => HalfWidth * look.MouthWidth;

    public void AddTo(SkinnedModel model)
    {
        var lining = Palette.OxBlood.Darker(0.55f);
        var (above, below) = (model.Rigid(Head), JawSkinning(model, isBelow: true));
        // Lower sheets take 1 - v, so v runs upwards in both halves and the mirrored lower ones
        // keep facing the same way.
        model
            .Add(
                Place(Sheet(face.Segments(16), face.Segments(5), (u, v) => Lip(Side(u), v, isUpper: true))),
                face.Lips,
                above
            )
            .Add(
                Place(Sheet(face.Segments(16), face.Segments(5), (u, v) => Lip(Side(u), 1 - v, isUpper: false))),
                face.Lips,
                below
            )
            .Add(
                Place(
                    Sheet(face.Segments(16), face.Segments(3), (u, v) => Lining(Side(u), v, isUpper: true)).TwoSided()
                ),
                lining,
                above
            )
            .Add(
                Place(
                    Sheet(face.Segments(16), face.Segments(3), (u, v) => Lining(Side(u), 1 - v, isUpper: false))
                        .TwoSided()
                ),
                lining,
                below
            )
            .Add(Place(Tongue()), Colour.Lerp(Palette.Coral, Palette.Berry, 0.3f), below);
        // Widths go from the middle outwards in half mouth widths: the upper row ends at 0.7 of
        // the way to the corner, the lower at 0.44.
        AddTeeth(model, isUpper: true, [0.2f, 0.19f, 0.17f, 0.14f], above);
        AddTeeth(model, isUpper: false, [0.15f, 0.15f, 0.14f], below);
    }

    /// <summary>The outer edge of the lips, where the skin begins.</summary>
    /// <param name="turn">Radians clockwise from above, 0 to a half turn.</param>
    public Vector2 Edge(float turn)
    {
        // Only the sign of the cosine counts. At a quarter turn either sign gives the corner, as
        // both lips have no height there.
        var (side, up) = MathF.SinCos(turn);
        return At(side, isUpper: up > 0, thickness: 1);
    }

    /// <summary>What is below the mouth goes with the jaw, and the corners stay.</summary>
    /// <param name="isBelow">For the parts that begin at the line itself.</param>
    public Skinning JawSkinning(SkinnedModel model, bool isBelow = false)
    {
        // Looked up once here, not for each point.
        var (head, jaw, joint) = (model.Skeleton.IndexOf(Head), model.Skeleton.IndexOf(Jaw), model.Skeleton[Head]);
        return point =>
        {
            var local = (point - joint) / face.Proportions.HeadSize;
            // Measured from the line at rest with the unscaled width, so the weights don't change
            // with the expression.
            var drop = MathF.Max(Line(local.X / HalfWidth, FaceShapes.AtRest.Smile) - local.Y, 0);
            // The moving part widens downwards. At X = 0.16 the weight is 0 on the line, but 0.1
            // below it side is 0.16 / 0.27 = 0.59, and the jaw gets about 0.79.
            var side = MathF.Min(MathF.Abs(local.X) / (HalfWidth + 1.1f * drop), 1);
            var front = Scalar.SmoothStep(0, 1, Scalar.InverseLerp(-0.1f, 0.2f, local.Z));
            // The short ramp over 0.004 would leave points on the line itself with the head, so
            // isBelow skips it for the lower lip.
            return BoneWeight.Between(
                head,
                jaw,
                (isBelow ? 1 : Scalar.InverseLerp(0, 0.004f, drop)) * (1 - side * side * side) * front
            );
        };
    }

    /// <summary>
    /// From 1 at u = 0 to -1 at u = 1, with columns closer together at the corners, where the
    /// outline is steepest.
    /// </summary>
    private static float Side(float u) => float.SinPi(0.5f - u);

    private Shape Place(Shape shape) => face.Place(shape);

    /// <summary>Where the lips meet.</summary>
    private static float Line(float side, float smile) => HumanFace.MouthY + 0.05f * smile * MathF.Min(side * side, 1);

    /// <param name="thickness">0 for the inner edge of the lip, 1 for its outer one.</param>
    private Vector2 At(float side, bool isUpper, float thickness)
    {
        // Zero at the corners, so the lips meet there however wide the gape. Max keeps the root
        // from a negative number.
        var arch = MathF.Sqrt(MathF.Max(1 - side * side, 0));
        // The dip in the middle of the upper lip: 0.65 of its height at the centre, about 0.99 by
        // side 0.3.
        var bow = 1 - 0.35f * MathF.Exp(-side * side * 40);
        // A quarter of the gape lifts the upper lip and three quarters drop the lower.
        var y = isUpper
            ? 0.25f * look.Gape * arch + thickness * face.LipSize * 0.85f * arch * bow
            : -0.75f * look.Gape * arch - thickness * face.LipSize * arch;
        return new Vector2(side * Reach, Line(side, look.Smile) + y);
    }

    private Vector3 OnFace(Vector2 at, float lift) => HeadSurface.Front(at.X, at.Y, look) + Vector3.Forward * lift;

    /// <param name="outwards">1 at the skin, 0 inside the mouth.</param>
    private Vector3 Lip(float side, float outwards, bool isUpper)
    {
        var inwards = 1 - outwards;
        // Swells to 0.75 at inwards 0.375, then falls straight from 0.44 to -1.16, where Lining
        // takes over. Change either end and a gap opens.
        var lift = inwards < 0.6f ? 0.75f * float.SinPi(inwards / 0.75f) : 0.44f - 4 * (inwards - 0.6f);
        return OnFace(At(side, isUpper, 1 - MathF.Min(inwards / 0.8f, 1)), lift * Fullness(side));
    }

    /// <summary>
    /// From the lip's back edge to the throat. The upper half reaches down behind the lower one, which the jaw carries
    /// off.
    /// </summary>
    private Vector3 Lining(float side, float outwards, bool isUpper)
    {
        var (inwards, edge, middle) = (1 - outwards, At(side, isUpper, 0), 1 - side * side);
        // At the middle the upper half ends 0.15 below the mouth line and the lower one on it, so
        // they overlap.
        var throat = isUpper
            ? float.Lerp(edge.Y, HumanFace.MouthY - 0.1f - 0.05f * middle, inwards * inwards)
            : float.Lerp(edge.Y, HumanFace.MouthY, inwards * inwards * middle);
        // Zero at both ends, so the bulge leaves the join with the lip alone.
        var vault = 0.05f * float.SinPi(inwards) * middle * (isUpper ? 1 : -1);
        return OnFace(edge, -1.16f * Fullness(side) - 0.2f * inwards).WithY(throat + vault)
            * new Vector3(isUpper ? 1 - 0.12f * inwards : 1, 1, 1);
    }

    /// <summary>
    /// A quarter of the lip size at the corners, all of it in the middle. Lip and Lining must share
    /// it to meet.
    /// </summary>
    private float Fullness(float side) => face.LipSize * (0.25f + 0.75f * MathF.Sqrt(MathF.Max(1 - side * side, 0)));

    private Shape Tongue()
    {
        // Starts from the lower lip's inner edge, so the tongue sinks as the mouth gapes.
        var floor = At(0, isUpper: false, 0);
        return Blob(0.19f * look.MouthWidth, 0.07f, 0.2f, sides: face.Segments(12))
            .Turned(x: -14)
            .At(OnFace(floor, -0.15f) + Vector3.Up * 0.004f);
    }

    private void AddTeeth(SkinnedModel model, bool isUpper, float[] widths, Skinning skinning)
    {
        // Wider ones would be black specks from two steps away.
        const float Gap = 0.0015f;
        var (height, from) = (isUpper ? 0.06f : 0.045f, 0f);
        foreach (var width in widths)
        {
            // The first upper tooth spans 0.0015 to 0.1985. As middle exceeds half, no tooth
            // crosses the centre and the sign in Tooth stays put.
            var (middle, half) = (from + width / 2, width / 2 - Gap);
            from += width;
            foreach (var side in (ReadOnlySpan<float>)[1, -1])
                model.Add(
                    Place(
                        Sheet(
                            face.Segments(3),
                            face.Segments(3),
                            (u, v) => Tooth(side * middle + (1 - 2 * u) * half, v)
                        )
                    ),
                    Palette.China,
                    skinning
                );

            Vector3 Tooth(float at, float v)
            {
                // 0 at the root and 1 at the biting edge, in either row.
                var tip = isUpper ? 1 - v : v;
                var across = (MathF.Abs(at) - middle) / half;
                at = MathF.Sign(at) * (middle + across * half * (1 - 0.1f * tip * tip * tip));
                var root = At(at, isUpper, 0);
                var length = height * (1 - 0.3f * at * at) * (1 - 0.12f * across * across * tip);
                // Lower teeth show only as far as both factors allow: 1 and 0.5 leave them half
                // hidden.
                var hidden = isUpper ? 1 - look.Teeth : 1 - look.Teeth * look.LowerTeeth;
                // An upper front tooth reaches about 0.048 below the lip's edge when shown. Fully
                // hidden, it moves up 0.07 and its tip is 0.022 above.
                root.Y += (isUpper ? 1 : -1) * (0.012f - length * tip + hidden * 0.07f);
                return OnFace(root, -TeethDepth + 0.012f * (1 - across * across));
            }
        }
    }
}
