/*
 * Builds the models for Granny's hands from simple shapes. The origin is the grip, so shapes are
 * placed by their distance from the fist, mostly downwards along negative y; moving a whole model
 * would shift it in her hand. The watering can is the exception: it is modelled standing upright
 * and then turned into that frame.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Characters.Granny;

/// <summary>What Granny holds. Each has its origin in the fist, with the arm coming from above.</summary>
internal static class GrannyProps
{
    /// <summary>Just beyond the can's belly, which must stop before the cat's eyes.</summary>
    public static Vector3 CanBelly => new(0, -0.3f, -0.01f);

    /// <summary>A watering can, held by its back handle.</summary>
    public static Model Can()
    {
        var tin = Palette.Teal;
        // The spout ends here and the sprinkler head starts here, so both follow when it moves.
        var rose = new Vector3(0, 0.12f, 0.39f);
        // The handle's curve passes through the origin, where the fist closes. The dark disc lies
        // 0.002 above the tin's top at 0.095 and reads as an opening without a real hole.
        var upright = new Model()
            .Add(
                Lathe([(0, 0), (0.1f, 0), (0.1f, 0.01f), (0.085f, 0.2f), (0.06f, 0.215f), (0, 0.215f)], sides: 22)
                    .At(0, -0.12f, 0.17f),
                tin
            )
            .Add(Torus(0.1f, 0.009f, sides: 22).At(0, -0.115f, 0.17f), Palette.Cream)
            .Add(Torus(0.087f, 0.009f, sides: 22).At(0, 0.075f, 0.17f), Palette.Cream)
            .Add(Disc(0.052f).At(0, 0.097f, 0.17f), tin.Darker(0.6f))
            .Add(
                Tube(
                    [
                        new Vector3(0, 0.06f, 0.09f),
                        new Vector3(0, 0.06f, 0.02f),
                        new Vector3(0, 0, 0),
                        new Vector3(0, -0.07f, 0.02f),
                        new Vector3(0, -0.08f, 0.08f),
                    ],
                    0.013f
                ),
                tin.Darker(0.2f)
            )
            .Add(Rod(new(0, -0.08f, 0.25f), rose, 0.024f, 0.014f), tin)
            .Add(Cone(0.015f, 0.04f, topRadius: 0.045f).Turned(x: 38).At(rose), Palette.Brass)
            .Add(Blob(0.012f, 0.035f, 0.035f, sides: 8).At(0.092f, -0.02f, 0.17f).Paired(), Palette.Lemon);
        // The quarter turn sends forward to down and up to forward. The belly's far side, 0.17 +
        // 0.1 = 0.27 ahead of the grip, ends at a height of -0.27, which is why CanBelly lies at
        // -0.3. Change the body's radius or place and that point has to follow.
        return new Model().Floating().Add(upright, Matrix4x4.CreateRotationX(MathF.PI / 2)).Glossy();
    }

    /// <summary>It hangs from the upper hand, and reaches the floor at a slant.</summary>
    public static Model Broom() =>
        new Model()
            .Floating()
            .Add(Rod(new(0, 0.1f, 0), new(0, -0.63f, 0), 0.016f), Palette.Honey)
            .Add(
                Lathe([(0, 0), (0.15f, 0), (0.125f, 0.12f), (0.07f, 0.25f), (0.02f, 0.31f)], sides: 14)
                    .Scaled(1, 1, 0.4f)
                    .At(y: -0.9f),
                Palette.Mustard
            )
            .Add(Torus(0.085f, 0.012f, sides: 12).Scaled(1, 1, 0.45f).At(y: -0.68f), Palette.Tomato);

    /// <summary>A receiver, with its earpiece beyond the fingers.</summary>
    public static Model Phone() =>
        new Model()
            .Floating()
            .Add(
                Tube(
                    [new Vector3(-0.035f, -0.1f, 0), new Vector3(-0.005f, -0.01f, 0), new Vector3(-0.035f, 0.08f, 0)],
                    0.02f
                ),
                Palette.Tomato
            )
            .Add(Dome(0.042f).Turned(z: -90).At(-0.06f, -0.01f).Row(2, y: 0.19f), Palette.Tomato)
            .Add(Disc(0.042f).Turned(z: 90).At(-0.06f, -0.01f).Row(2, y: 0.19f), Palette.Cream)
            .Add(Rod(new(-0.025f, -0.11f, 0), new(-0.01f, -0.22f, 0), 0.005f), Palette.Steel)
            .Glossy();

    /// <summary>
    /// The case is 0.03 thick around -0.007, so its face lies at -0.022. The buttons are centred on
    /// that plane and stand out by half; the two rows multiply one small button into six.
    /// </summary>
    public static Model Remote() =>
        new Model()
            .Floating()
            .Add(Box(0.03f, 0.2f, 0.06f).At(-0.007f, -0.16f), Palette.Charcoal)
            .Add(Sphere(0.013f, sides: 8).At(-0.022f, -0.135f), Palette.Tomato)
            .Add(Sphere(0.008f, sides: 6).At(-0.022f, -0.08f).Row(2, z: 0.026f).Row(3, y: 0.024f), Palette.Cream);
}
