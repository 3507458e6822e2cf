using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What is painted on a garage's floor, spilt on it and let into it.</summary>
public static class FloorMarks
{
    /// <summary>Metres above the floor, so that paint doesn't flicker against it.</summary>
    private const float Film = 0.003f;

    public static Prop OilStain(float size = 0.6f, Colour? colour = null) =>
        Marking(
            "Stain",
            new Model()
                .Add(
                    Slab(Rounded(Contours.Star(size / 2, size / 3.2f, points: 4)), Film).Scaled(1, 1, 0.7f),
                    colour ?? Palette.Slate
                )
                .Add(Disc(size / 12, sides: 14).At(size * 0.55f, Film, size * 0.2f).Around(2), colour ?? Palette.Slate)
        );

    private static (float X, float Y)[] Rounded((float X, float Y)[] outline) =>
        Contours.Smooth(Contours.Smooth(Contours.Smooth(outline, isClosed: true), isClosed: true), isClosed: true);

    /// <summary>Painted round a parking place, which is open towards +X.</summary>
    public static Prop ParkingLines(float length = 4.4f, float width = 2.1f) =>
        Marking(
            "Parking lines",
            new Model()
                .Add(Patch(length, 0.08f).At(y: Film).Row(2, z: width), Palette.SafetyYellow)
                .Add(Patch(0.08f, width + 0.08f).At(-length / 2, Film), Palette.SafetyYellow)
        );

    /// <summary>Keep-clear stripes, for the floor before a gate.</summary>
    public static Prop Hatching(float width = 2) =>
        Marking(
            "Hatching",
            new Model().Add(
                Slab([(-0.17f, -0.15f), (-0.05f, -0.15f), (0.17f, 0.15f), (0.05f, 0.15f)], Film)
                    .Row((int)(width / 0.26f), x: 0.26f),
                Palette.SafetyYellow
            )
        );

    public static Prop Drain() =>
        Marking(
            "Drain",
            new Model()
                .Add(Cylinder(0.2f, Film * 2, sides: 16), Palette.Steel)
                .Add(Patch(0.025f, 0.24f).At(y: Film * 3).Row(5, x: 0.055f), Palette.Ink)
        );

    private static Prop Marking(string name, Model model) =>
        Prop.Named(name).Looks(model.Floating()).Fixed().Shadowless();
}
