using Housecat.Content.Characters.Cat.Paws;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Cat.Figures;

// What has no fur.
internal static partial class CatFigure
{
    private static readonly Colour Lips = Colour.Hex(0x5C3B3F);

    private static SkinnedModel BuildFeatures(CatLook look, float mouth)
    {
        var cat = new SkinnedModel(Bones);
        var skull = Skull(look, mouth);
        AddEyes(cat, look);
        AddMuzzle(cat, look, Skull(look, 0), mouth);
        cat.AddBoth(
            Sheet(6, 6, (u, v) => Middle + EarRoot + EarPoint(look, 0.74f * (1 - 2 * u), 0.03f + 0.85f * v, 0.42f)),
            Palette.Pink,
            RightEar
        );
        AddPads(cat);
        look.Wears?.Invoke(new(cat, Middle, skull));
        return cat;
    }

    /// <summary>Only a front paw is ever shown from below.</summary>
    private static void AddPads(SkinnedModel cat)
    {
        cat.AddBoth(OnFoot(PawShapes.Pad(), Bones[RightHand]), PawShapes.PadPink, RightHand);
        for (var i = 0; i < Foreleg.ToeCount; i++)
            cat.AddBoth(OnFoot(PawShapes.ToePad(i), Bones[RightHand]), PawShapes.PadPink, RightHand);
    }

    private static void AddEyes(SkinnedModel cat, CatLook look)
    {
        // Degrees from the middle of the pupil, which is upright.
        const float Iris = 57;
        var eye = Middle + Eye;
        cat.AddBoth(Ball(_ => 0, Pupil, rows: 1), Palette.Ink, RightEye)
            .AddBoth(Ball(Pupil, _ => Iris, rows: 2), Shine, cat.Rigid(RightEye))
            .AddBoth(Ball(_ => Iris, _ => Iris + 7, rows: 1), look.Iris.Darker(0.62f), RightEye)
            .AddBoth(Ball(_ => Iris + 7, _ => 95, rows: 1), Palette.China, RightEye)
            .AddBoth(Rim(), Lips, RightUpperLid);
        foreach (var (bone, x) in ((string, float)[])[(RightEye, eye.X), (LeftEye, -eye.X)])
        {
            Glint(bone, x, 0.0062f, Quaternion.Euler(-20, -17, 0));
            Glint(bone, x, 0.003f, Quaternion.Euler(17, 16, 0));
        }

        static float Pupil(float turn) =>
            1 / MathF.Sqrt(MathF.Pow(MathF.Sin(turn) / 20, 2) + MathF.Pow(MathF.Cos(turn) / 31, 2));

        // Light gathers at the bottom of an iris, and the lid shades its top.
        Colour Shine(Vector3 point) =>
            Colour.Lerp(
                look.Iris.Lighter(0.35f),
                look.Iris.Darker(0.3f),
                Scalar.InverseLerp(-0.8f, 0.9f, (point.Y - eye.Y) / EyeRadius)
            );

        Shape Ball(Func<float, float> from, Func<float, float> to, int rows) =>
            Sheet(
                    22,
                    rows,
                    (u, v) =>
                    {
                        var turn = MathF.Tau * u;
                        var (across, ahead) = MathF.SinCos(Scalar.Lerp(to(turn), from(turn), v) * Scalar.DegToRad);
                        var (sin, cos) = MathF.SinCos(turn);
                        return new Vector3(sin * across, cos * across, ahead) * EyeRadius;
                    }
                )
                .At(eye);

        Shape Rim() =>
            Tube(
                    [
                        .. Enumerable
                            .Range(-4, 9)
                            .Select(step => float.SinCosPi(step * 0.115f))
                            .Select(way => new Vector3(way.SinPi, 0, way.CosPi) * (EyeRadius * 1.09f)),
                    ],
                    _ => 0.0016f,
                    steps: 1,
                    sides: 5
                )
                .At(eye);

        void Glint(string bone, float x, float size, Quaternion way)
        {
            var weight = BoneWeight.Between(Bones.IndexOf(Head), Bones.IndexOf(bone), 0.6f);
            cat.Add(
                Disc(size, sides: 12).Turned(x: 90).At(z: EyeRadius * 1.008f).Turned(way).At(eye.WithX(x)),
                Colour.White,
                _ => weight
            );
        }
    }

    private static void AddMuzzle(SkinnedModel cat, CatLook look, Flesh skull, float mouth)
    {
        var nose = skull.Front(0, -0.0165f);
        cat.Add(
                Blob(0.025f, 0.017f, 0.015f, sides: 12)
                    .Warped(point => point.WithX(point.X * Scalar.Lerp(0.45f, 1.05f, (point.Y + 0.0085f) / 0.017f)))
                    .Turned(x: -14)
                    .At(Middle + nose),
                look.Nose,
                Head
            )
            .AddBoth(
                Blob(0.0045f, 0.003f, 0.003f, sides: 6)
                    .Turned(z: 25)
                    .At(Middle + nose + new Vector3(0.0055f, -0.0035f, 0.0065f)),
                look.Nose.Darker(0.55f),
                Head
            )
            .Add(Line((0, -0.024f), (0, -0.0305f), (0, -0.036f)), Lips, Head)
            .AddBoth(
                Line((0, -0.036f), (0.0065f, -0.0425f), (0.0145f, -0.0435f), (0.022f, -0.0385f), (0.0255f, -0.032f)),
                Lips,
                Head
            );
        foreach (var (x, y) in ((float, float)[])[(0.017f, -0.025f), (0.023f, -0.0295f), (0.0165f, -0.0325f)])
            cat.AddBoth(
                Disc(0.0012f, sides: 10).Turned(x: 90).Turned(y: 25).At(Middle + skull.Front(x, y, lift: 0.0004f)),
                look.Stripes.Darker(0.1f),
                Head
            );

        AddMouth(cat, Skull(look, mouth), mouth);

        Shape Line(params (float X, float Y)[] path) =>
            // Half sunk in, or it would hang before the muzzle in profile.
            Tube(
                [.. path.Select(at => Middle + skull.Front(at.X, at.Y, lift: -0.0005f))],
                _ => 0.001f,
                steps: 3,
                sides: 5
            );
    }

    /// <summary>Hangs from the lips, and is folded behind them while it is shut.</summary>
    private static void AddMouth(SkinnedModel cat, Flesh skull, float mouth)
    {
        const float Width = 0.0145f;
        const float Depth = 0.027f;
        // Not quite shut, or it would be left out of the mesh at rest, and be missing when it opens.
        mouth = MathF.Max(mouth, 0.03f);
        var lip = Enumerable.Range(-4, 9).Select(step => Inside(step / 4f, 0, 0.0004f)).ToArray();
        cat.Add(
                Sheet(12, 5, (u, v) => Inside(1 - 2 * u, v, 0.0004f)),
                point =>
                    Colour.Lerp(Palette.OxBlood, Palette.OxBlood.Darker(0.5f), (point.Y - lip[4].Y) / (Depth * 0.8f)),
                cat.Rigid(Head)
            )
            .Add(
                Sheet(
                    10,
                    4,
                    (u, v) => Inside(0.74f * (1 - 2 * u), 0.07f + 0.46f * v, 0.0006f + 0.0034f * mouth * float.SinPi(v))
                ),
                Palette.Coral,
                Head
            )
            .Add(Tube(lip, _ => 0.0009f, steps: 1, sides: 5), Lips, Head)
            .AddBoth(
                Cone(0.0019f, 0.0075f * mouth, sides: 7).Turned(x: 180).At(Inside(0.62f, 1, 0.001f)),
                Palette.China,
                Head
            );

        // Across from -1 to 1, and up from the lower lip to the upper.
        Vector3 Inside(float across, float up, float lift)
        {
            var top = -0.036f - 0.0075f * MathF.Pow(MathF.Abs(across), 0.3f);
            var bottom =
                float.Lerp(top, -0.0435f, mouth) - Depth * mouth * MathF.Pow(MathF.Max(1 - across * across, 0), 0.6f);
            return Middle + skull.Front(across * Width, float.Lerp(bottom, top, up), lift);
        }
    }
}
