using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Cat.Figures;

/// <summary>Clothes and trinkets, and where they sit on a cat.</summary>
/// <param name="Model">What they are added to, in the figure's space.</param>
/// <param name="Face">The middle of the head.</param>
/// <param name="Skull">The head's skin, from there.</param>
internal sealed record Finery(SkinnedModel Model, Vector3 Face, Flesh Skull)
{
    /// <summary>The middle of the neck. Up is towards the head, and +Z is the throat.</summary>
    private static readonly Matrix4x4 Neckline = Matrix4x4.TRS(
        new Vector3(0, 0.236f, 0.168f),
        Quaternion.Euler(40, 0, 0),
        Vector3.One
    );

    /// <param name="shape">As seen from the middle of the head.</param>
    public Finery OnHead(Shape shape, Colour colour, string bone = Head, Fabric fabric = default)
    {
        Model.Add(shape.At(Face), colour, bone, fabric);
        return this;
    }

    /// <param name="shape">As it lies round an upright neck.</param>
    public Finery OnNeck(Shape shape, Colour colour, Fabric fabric = default)
    {
        Model.Add(shape.Transformed(Neckline), colour, Neck, fabric);
        return this;
    }

    /// <summary>Striped paper with a tuft on top, a little askew.</summary>
    public Finery PartyHat(Colour colour, float lean)
    {
        const float Height = 0.115f;
        var foot = Skull.Towards(new(MathF.Sin(lean * Scalar.DegToRad) * 0.8f, 1, 0.12f)) * 0.92f;
        var tilt = Quaternion.Euler(6, 0, -lean);
        Add(Lathe([(0.041f, 0), (0.0375f, 0.006f), (0.0025f, Height), (0, Height)], sides: 24), colour);
        Add(Ribbon(Height), Palette.China);
        // Their inner halves would be in the hat.
        Add(Dome(0.0122f, sides: 12).Turned(x: 90).At(z: 0.038f).Around(8), Palette.Lemon, Fabric.Fur(16, 4));
        Add(Sphere(0.016f, sides: 12).At(y: Height + 0.004f), Palette.Lemon, Fabric.Fur(20, 8));
        return this;

        void Add(Shape part, Colour paint, Fabric fabric = default) =>
            OnHead(part.Turned(tilt).At(foot), paint, CatFigure.Hat, fabric);
    }

    /// <summary>A stripe that winds up the hat.</summary>
    private static Shape Ribbon(float height) =>
        Sheet(
            40,
            1,
            (u, v) =>
            {
                var (sin, cos) = MathF.SinCos(-u * 15);
                var up = 0.1f + 0.8f * u + 0.1f * (1 - u) * (v - 0.5f) * MathF.Sqrt(float.SinPi(u));
                var reach = 0.0375f * (1 - up) + 0.0029f;
                return new Vector3(sin * reach, up * height, cos * reach);
            }
        );
}
