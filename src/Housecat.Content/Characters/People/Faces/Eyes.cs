using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Faces;

/// <summary>Balls that turn in the head, under lids that turn round them.</summary>
internal sealed class Eyes(HumanFace face, Expression look)
{
    private const float Radius = 0.128f;

    // Degrees from the middle of the pupil.
    private const float PupilEdge = 17;
    private const float IrisEdge = 33;

    public void AddTo(SkinnedModel model)
    {
        var (pupil, iris) = (PupilEdge * look.Pupil, IrisEdge * float.Lerp(1, look.Pupil, 0.15f));
        var middle = model.Skeleton[RightEye];
        var size = face.Proportions.HeadSize;
        model
            .AddBoth(OnEye(Ball(0, pupil, rows: 1)), Palette.Ink, RightEye)
            .AddBoth(OnEye(Ball(pupil, iris - 4, rows: 1)), face.Eyes, RightEye)
            .AddBoth(OnEye(Ball(iris - 4, iris, rows: 1)), face.Eyes.Darker(0.5f), RightEye)
            .AddBoth(OnEye(Ball(iris, 105, face.Segments(3))), Palette.China, RightEye)
            .AddBoth(OnEye(Lid(1.08f, isUpper: true)), face.Skin.Darker(0.07f), RightUpperLid)
            .AddBoth(OnEye(Lid(1.06f, isUpper: false)), face.Skin.Darker(0.05f), RightLowerLid)
            .AddBoth(OnEye(Rim(0.011f)), Palette.Soil, RightUpperLid);
        if (face.IsFar)
            return;
        if (face.Lashes > 0)
            AddLashes(model, OnEye);
        AddGlint(model, middle);
        AddGlint(model, middle.WithX(-middle.X));

        Shape OnEye(Shape shape) => shape.Scaled(size).At(middle);
    }

    /// <summary>A part of the ball between two circles round the pupil.</summary>
    private Shape Ball(float from, float to, int rows) =>
        Sheet(
            face.Segments(22),
            rows,
            (u, v) =>
            {
                var (across, ahead) = MathF.SinCos(float.Lerp(to, from, v) * Scalar.DegToRad);
                var (sin, cos) = float.SinCosPi(2 * u);
                return new Vector3(sin * across, cos * across, ahead) * Radius;
            }
        );

    /// <summary>
    /// Half a shell, whose edge stands level with the pupil until the lid is turned. A smile pushes a plump lower one
    /// up.
    /// </summary>
    private Shape Lid(float size, bool isUpper) =>
        Sheet(
            face.Segments(12),
            face.Segments(5),
            (u, v) =>
            {
                // Far enough back to hide the top of the ball when it is shut.
                const float Back = 0.85f;
                const float Plump = 0.09f;
                const float Corner = 0.3f;
                var round = float.SinCosPi(0.5f - u);
                // It rises towards the corners of the eye, or it would cut the white off in a straight line.
                var edge = Plump * round.CosPi + Corner * MathF.Pow(round.SinPi, 6);
                var over = float.SinCosPi(isUpper ? v * Back : (v - 1) * Back + v * edge);
                return new Vector3(round.SinPi, over.SinPi * round.CosPi, over.CosPi * round.CosPi) * (Radius * size);
            }
        );

    /// <summary>The lashes, as a line along the upper lid's edge.</summary>
    private Shape Rim(float thickness) =>
        Tube(
            [
                .. Enumerable
                    .Range(-5, 11)
                    .Select(step => float.SinCosPi(step * 0.09f))
                    .Select(way => new Vector3(way.SinPi, 0, way.CosPi) * (Radius * 1.08f)),
            ],
            along => thickness * (0.25f + 0.85f * float.SinPi(along)),
            steps: 1,
            sides: face.Segments(6)
        );

    private void AddLashes(SkinnedModel model, Func<Shape, Shape> onEye)
    {
        for (var lash = 0; lash < 3; lash++)
        {
            var (sin, cos) = MathF.SinCos(0.6f + 0.3f * lash);
            var root = new Vector3(sin, 0, cos) * (Radius * 1.07f);
            var tip = root + new Vector3(0.6f + 0.15f * lash, 0.85f - 0.15f * lash, 0.5f) * face.Lashes;
            model.AddBoth(onEye(Rod(root, tip, 0.011f, 0.002f, sides: 5)), Palette.Soil, RightUpperLid);
        }
    }

    /// <summary>Both eyes catch the same light, which half stays where it is as they turn.</summary>
    private void AddGlint(SkinnedModel model, Vector3 eye)
    {
        var bone = eye.X > 0 ? RightEye : LeftEye;
        var weight = BoneWeight.Between(model.Skeleton.IndexOf(Head), model.Skeleton.IndexOf(bone), 0.6f);
        var way = Quaternion.Euler(-15, -12, 0);
        model.Add(
            Disc(0.021f, sides: 14)
                .Turned(x: 90)
                .At(z: Radius * 1.01f)
                .Turned(way)
                .Scaled(face.Proportions.HeadSize)
                .At(eye),
            Colour.White,
            _ => weight
        );
    }
}
