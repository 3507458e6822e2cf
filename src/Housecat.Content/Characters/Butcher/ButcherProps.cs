using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Characters.Butcher;

/// <summary>What the butcher holds, each with its origin in the fist and the arm coming from above.</summary>
internal static class ButcherProps
{
    /// <summary>Degrees out of the fist, so that it lengthens the arm.</summary>
    private const float SalamiLean = 50;

    /// <summary>Of a salami that lies along X.</summary>
    public static Vector3 SalamiSize => new(0.58f, 0.12f, 0.12f);

    public static Vector3 SalamiMiddle => Quaternion.Euler(SalamiLean, 0, 0) * new Vector3(0, 0, 0.2f);

    /// <summary>Points a salami that lies along X out of the top of the fist.</summary>
    public static Quaternion SalamiTurn => Quaternion.Euler(SalamiLean, 0, 0) * Quaternion.Euler(0, -90, 0);

    public static Vector3 SalamiEnd => Quaternion.Euler(SalamiLean, 0, 0) * new Vector3(0, 0, 0.36f);

    private static Colour Blade => Palette.Silver.Lighter(0.4f);

    public static Model Knife() =>
        new Model()
            .Floating()
            .Add(Rod(new(0, 0, -0.07f), new(0, 0, 0.08f), 0.02f), Palette.Walnut)
            .Add(
                Extrusion([(0.07f, 0.02f), (0.07f, -0.07f), (0.26f, -0.075f), (0.36f, -0.04f), (0.42f, 0.03f)], 0.008f)
                    .Turned(y: -90),
                Blade
            )
            .Add(Sphere(0.026f, sides: 8).At(z: -0.075f), Palette.Brass)
            .Glossy();

    public static Model Sharpener() =>
        new Model()
            .Floating()
            .Add(Rod(new(0, 0, -0.07f), new(0, 0, 0.07f), 0.021f), Palette.Tomato)
            .Add(Cylinder(0.04f, 0.012f, sides: 10).Turned(x: 90).At(z: 0.07f), Palette.Brass)
            .Add(Rod(new(0, 0, 0.07f), new(0, 0, 0.4f), 0.013f, 0.008f), Palette.Steel)
            .Glossy();

    /// <summary>Bunched up under the palm, with its edges trailing.</summary>
    public static Model Cloth()
    {
        const int Cells = 10;
        return new Model()
            .Floating()
            .Add(Sheet(Cells, Cells, Crumpled).TwoSided(), Patterns.Gingham(Palette.Cobalt, 0.03f))
            .Add(Blob(0.07f, 0.11f, 0.13f, sides: 12).Lumpy(0.2f).At(-0.02f), Palette.PowderBlue.Lighter(0.3f));

        // Folds run out from the middle, and are highest half-way.
        static Vector3 Crumpled(float u, float v)
        {
            var (y, z) = (u * 2 - 1, v * 2 - 1);
            var reach = MathF.Max(MathF.Abs(y), MathF.Abs(z));
            var fold = MathF.Cos(MathF.Atan2(z, y) * 7 + reach * 2);
            var width = 0.13f * (0.94f + 0.06f * fold);
            return new(-0.05f + 0.02f * reach * (1.2f - reach) * (1 + fold) * 2, y * width, z * width);
        }
    }

    /// <summary>By its bone, with the cut end away from him.</summary>
    public static Model Ham()
    {
        const float Shank = 0.13f,
            Knuckle = 0.295f + Shank;
        return new Model()
            .Floating()
            .Add(
                ButchersMeats.LegOfHam(Shank),
                Matrix4x4.CreateTranslation(0, 0.075f - Knuckle, 0) * Matrix4x4.CreateRotationX(-MathF.PI / 2)
            );
    }

    /// <summary>What he goes after cats with.</summary>
    public static Model Salami() =>
        new Model()
            .Floating()
            .Add(
                Leaning(
                    Lathe(
                        [
                            (0, -0.09f),
                            (0.03f, -0.07f),
                            (0.03f, 0.04f),
                            (0.058f, 0.12f),
                            (0.066f, 0.4f),
                            (0.045f, 0.47f),
                            (0, 0.49f),
                        ],
                        sides: 12
                    )
                ),
                Palette.OxBlood.Lighter(0.1f)
            )
            .Add(Leaning(Torus(0.063f, 0.006f, sides: 12).Row(4, y: 0.08f).At(y: 0.27f)), Palette.Cream)
            .Add(Leaning(Cone(0.008f, 0.045f, 0.028f, sides: 6).At(y: 0.485f)), Palette.Cream)
            .Glossy();

    /// <summary>The same, centred and along X: what flies.</summary>
    public static Model ThrownSalami() =>
        new Model()
            .Floating()
            .Add(
                Salami(),
                Matrix4x4.CreateTranslation(-SalamiMiddle)
                    * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(SalamiTurn))
            )
            .Glossy();

    private static Shape Leaning(Shape shape) => shape.Turned(x: 90 + SalamiLean);
}
