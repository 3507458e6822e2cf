using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Cat.Figures;

// The furry part of the head. Places are from its middle.
internal static partial class CatFigure
{
    private const float EyeRadius = 0.0275f;

    private static Vector3 Eye => new(0.039f, 0.011f, 0.047f);
    private static Vector3 EarRoot => new(0.055f, 0.052f, -0.006f);

    private static Flesh Skull(CatLook look, float mouth)
    {
        var cheeks = look.Cheeks;
        return new Flesh()
            .Add(new(0, 0.008f, -0.004f), new(0.086f, 0.074f, 0.074f))
            .AddBoth(new(0.046f * cheeks, -0.024f, 0.014f), new(0.042f * cheeks, 0.036f, 0.042f))
            .Add(new(0, -0.004f, 0.058f), new(0.017f, 0.018f, 0.028f))
            .AddBoth(new(0.0145f, -0.031f, 0.069f), new(0.021f, 0.016f, 0.02f))
            .Add(
                new(0, -0.046f - 0.021f * mouth, 0.06f - 0.004f * mouth),
                new(0.019f + 0.002f * mouth, 0.013f, 0.019f)
            );
    }

    /// <summary>The hair lies back from the nose.</summary>
    private static Pelt HeadPelt(Flesh skull)
    {
        return new Pelt(
            (round, along) =>
            {
                var (across, up) = MathF.SinCos(MathF.Tau * round);
                var (aside, ahead) = MathF.SinCos(MathF.PI * along * (0.5f + 0.5f * along));
                return Middle + skull.Towards(new(across * aside, -up * aside - 0.25f * ahead, ahead));
            },
            girth: 0.5f,
            length: 0.26f
        );
    }

    private static void AddHead(SkinnedModel cat, CatLook look, float mouth)
    {
        var pelt = HeadPelt(Skull(look, mouth));
        var skinning = cat.Rigid(Head);
        var length = 0.03f * look.Fluff;
        cat.Add(pelt.Skin(36, 24), Coat, skinning);
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
            cat.Add(
                pelt.Locks(
                    Pelt.Strewn((int)(42 * look.Fluff), (side * 0.08f, side * 0.27f), (0.5f, 0.74f)),
                    length,
                    0.0125f,
                    rise: 58,
                    curl: 30
                ),
                Coat,
                skinning
            );
        cat.Add(
            pelt.Locks(Pelt.Strewn(12, (0.46f, 0.54f), (0.58f, 0.7f)), length * 0.8f, 0.011f, rise: 60, curl: 40),
            Coat,
            skinning
        );

        cat.Add(
            pelt.Locks(Pelt.Strewn(22, (0.25f, 0.75f), (0.74f, 0.95f)), length * 0.7f, 0.013f, rise: 25, curl: 15),
            Coat,
            skinning
        );

        Colour Coat(Vector3 point)
        {
            var at = point - Middle;
            var muzzle = Inside(at, new(0, -0.042f, 0.066f), new(0.038f, 0.027f, 0.05f));
            var brow = Scalar.InverseLerp(0.03f, 0.045f, at.Y) * Scalar.InverseLerp(0.045f, 0.03f, MathF.Abs(at.X));
            var cheek = Scalar.InverseLerp(0.05f, 0.065f, MathF.Abs(at.X)) * Scalar.InverseLerp(0.02f, 0, at.Y);
            return Grown(
                muzzle,
                -MathF.Max(look.BrowStripes * brow, look.BodyStripes * cheek * 0.8f),
                FacePatchAt(look, at)
            );
        }
    }

    /// <summary>A calico's face: a cap of one colour over the right eye, and of another over the left.</summary>
    private static float FacePatchAt(CatLook look, Vector3 at)
    {
        if (look.Patches is null)
            return 0;
        var cap = Inside(at.WithX(MathF.Abs(at.X)), new(0.078f, 0.062f, 0.01f), new(0.066f, 0.07f, 0.11f));
        return Scalar.Clamp01(0.5f + cap / EdgeWidth) * MathF.Sign(at.X);
    }

    /// <summary>From its root, which is at the bone: half round, and hollow in front.</summary>
    private static Vector3 EarPoint(CatLook look, float across, float up, float hollow)
    {
        var half = 0.034f * MathF.Pow(1 - up, 0.72f) * (0.78f + 0.95f * up);
        var bend = half * (1 - across * across) * (0.75f - hollow);
        return Quaternion.Euler(-6, 18, -14 * look.Ears)
            * (new Vector3(half * across * (0.7f + 0.3f * look.Ears), 0.085f * up - 0.012f, -bend) * look.Ears);
    }

    private static void AddEars(SkinnedModel cat, CatLook look)
    {
        var root = Middle + EarRoot;
        var skinning = cat.Rigid(RightEar);
        cat.AddBoth(Side(0, 1), _ => Ear(1), skinning).AddBoth(Side(0.35f, -1), _ => Ear(0.85f), skinning);

        // Down grows from the inner edge across the hollow.
        var down = new Pelt((round, along) => root + EarPoint(look, 0.95f - 1.9f * round, along, 0.5f), 0.05f, 0.08f);
        cat.AddBoth(
            down.Locks(
                Pelt.Strewn(9, (0.06f, 0.56f), (0.07f, 0.34f)),
                0.036f * look.Ears,
                0.0062f * look.Ears,
                rise: 20,
                curl: 30
            ),
            _ => Grown(1),
            skinning
        );

        Colour Ear(float light) => Grown(-1, patch: look.Patches is null ? 0 : -1, light: light);

        Shape Side(float hollow, int facing) =>
            Sheet(8, 7, (u, v) => root + EarPoint(look, facing * (1 - 2 * u), v, hollow))
                .Mapped(uv => uv * new Vector2(0.075f, 0.08f));
    }

    private static void AddLids(SkinnedModel cat, CatLook look)
    {
        AddSides(cat, Lid(isUpper: true), Coat, RightUpperLid);
        AddSides(cat, Lid(isUpper: false), Coat, RightLowerLid);

        // It is lower when the eye is shut.
        Colour Coat(Vector3 point) => Grown(-1, patch: FacePatchAt(look, point - Middle + Vector3.Down * 0.008f));
    }

    /// <summary>Half a shell, whose edge stands level with the pupil until the lid is turned.</summary>
    private static Shape Lid(bool isUpper) =>
        Sheet(
                12,
                4,
                (u, v) =>
                {
                    const float Back = 0.6f;
                    var round = float.SinCosPi(0.5f - u);
                    var over = float.SinCosPi(isUpper ? v * Back : (v - 1) * Back);
                    return new Vector3(round.SinPi, over.SinPi * round.CosPi, over.CosPi * round.CosPi)
                        * (EyeRadius * (isUpper ? 1.09f : 1.07f));
                }
            )
            .Mapped(uv => uv * new Vector2(0.075f, 0.04f))
            .At(Middle + Eye);
}
