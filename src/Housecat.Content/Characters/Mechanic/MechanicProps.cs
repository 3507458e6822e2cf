using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Characters.Mechanic;

/// <summary>
/// What the mechanic holds. What goes in the fist has its origin there, with the arm coming from above.
/// </summary>
internal static class MechanicProps
{
    /// <summary>Degrees.</summary>
    private const float HammerLean = 70;

    private static Colour Metal => Palette.Silver.Lighter(0.3f);

    public static Vector3 WrenchSize => new(0.38f, 0.1f, 0.026f);

    /// <summary>The middle of the wrench, from the fist.</summary>
    public static Vector3 WrenchMiddle => new(0, 0, 0.09f);

    /// <summary>Points the wrench's jaws out of the top of the fist.</summary>
    public static Quaternion WrenchTurn => Quaternion.Euler(0, -90, 0);

    /// <summary>Centred, and flat across Z, so that a spin about that axis is end over end.</summary>
    public static Model Wrench() =>
        new Model()
            .Floating()
            .Add(Box(0.25f, 0.034f, 0.016f, 0.006f).Centred(), Metal)
            .Add(Box(0.14f, 0.042f, 0.026f, 0.01f).Centred().At(-0.04f), Palette.Tomato)
            .Add(Torus(0.028f, 0.012f, sides: 12).Facing().At(-0.15f), Metal)
            .Add(
                Extrusion(
                    [
                        (0.09f, -0.018f),
                        (0.115f, -0.048f),
                        (0.155f, -0.052f),
                        (0.19f, -0.024f),
                        (0.145f, -0.022f),
                        (0.135f, 0),
                        (0.145f, 0.022f),
                        (0.19f, 0.024f),
                        (0.155f, 0.052f),
                        (0.115f, 0.048f),
                        (0.09f, 0.018f),
                    ],
                    0.022f
                ),
                Metal
            )
            .Glossy();

    public static Model HeldWrench() =>
        new Model()
            .Floating()
            .Add(Wrench(), Matrix4x4.CreateFromQuaternion(WrenchTurn) * Matrix4x4.CreateTranslation(WrenchMiddle))
            .Glossy();

    /// <summary>It leans out of the fist, so that it is level at the end of a blow.</summary>
    public static Model Hammer() =>
        new Model()
            .Floating()
            .Add(Rod(new(0, 0, -0.07f), new(0, 0, 0.25f), 0.018f, 0.014f).Turned(x: HammerLean), Palette.Honey)
            .Add(Cylinder(0.03f, 0.09f, round: 0.008f).At(0, -0.07f, 0.23f).Turned(x: HammerLean), Palette.Steel)
            .Add(
                Tube(
                        [new Vector3(0, 0.01f, 0.23f), new Vector3(0, 0.05f, 0.225f), new Vector3(0, 0.09f, 0.195f)],
                        0.026f,
                        0.008f
                    )
                    .Turned(x: HammerLean),
                Palette.Steel
            )
            .Glossy();

    /// <summary>Orange pop.</summary>
    public static Model Bottle() =>
        new Model()
            .Floating()
            .Add(
                Lathe(
                        [
                            (0, -0.1f),
                            (0.036f, -0.1f),
                            (0.04f, -0.09f),
                            (0.04f, 0.06f),
                            (0.016f, 0.12f),
                            (0.015f, 0.17f),
                            (0, 0.17f),
                        ],
                        sides: 12
                    )
                    .Turned(x: 90)
                    .At(-0.029f),
                Palette.Orange
            )
            .Add(Cylinder(0.042f, 0.08f, sides: 12).At(-0.029f, -0.04f).Turned(x: 90), Palette.Cream)
            .Add(Torus(0.015f, 0.005f, sides: 8).At(-0.029f, 0.165f).Turned(x: 90), Palette.Cream)
            .Glossy();

    /// <summary>The car's manual, open and upright about its middle. The cover faces +Z, and shows a wheel.</summary>
    public static Model Book() =>
        new Model()
            .Floating()
            .Add(Leaf(Box(0.18f, 0.26f, 0.012f, 0.004f).Centred()), Palette.Cobalt)
            .Add(Leaf(Box(0.165f, 0.24f, 0.02f, 0.004f).Centred().At(z: -0.014f)), Palette.China)
            .Add(Leaf(Block(0.12f, 0.008f, 0.002f).Row(6, y: 0.032f).At(z: -0.025f)), Palette.Slate)
            .Add(Leaf(Block(0.12f, 0.03f, 0.002f).At(0, 0.07f, 0.007f)), Palette.Cream)
            .Add(
                Leaf(Torus(0.036f, 0.014f, sides: 12).Facing().Scaled(1, 1, 0.3f).At(0, -0.03f, 0.007f)),
                Palette.Charcoal
            )
            .Add(Rod(new(0, -0.125f, 0), new(0, 0.125f, 0), 0.011f, sides: 6), Palette.Navy);

    private static Shape Leaf(Shape half) => half.At(0.09f).Turned(y: 18).Paired();
}
