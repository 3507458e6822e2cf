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

    /// <summary>Rain that has stayed, with the sky in it.</summary>
    public static Prop Puddle(float size = 1)
    {
        var water = Lathe(
                [(0.53f, 0.0002f), (0.5f, 0.0014f), (0.46f, 0.002f), (0.3f, 0.0024f), (0, 0.0026f)],
                sides: 32
            )
            .Warped(at =>
            {
                var angle = MathF.Atan2(at.Z, at.X);
                var reach = size * (0.82f + 0.13f * MathF.Sin(angle * 2 + 1) + 0.07f * MathF.Sin(angle * 5));
                return new(at.X * reach, at.Y, at.Z * reach * 0.75f);
            });
        return Marking(
            "Puddle",
            new Model()
                .Add(
                    water,
                    at =>
                        at.Y < 0.001f ? Palette.Slate.Darker(0.28f)
                        : at.Y < 0.0018f ? Palette.PowderBlue.Darker(0.18f)
                        : Colour.Lerp(Palette.SkyBlue.Lighter(0.32f), Palette.SkyBlue, (at.Y - 0.002f) / 0.0006f)
                )
                .Add(
                    Disc(0.11f, sides: 20).Scaled(1.5f, 1, 0.6f).Row(2, x: 0.19f, z: 0.04f).At(size * 0.06f, 0.0036f),
                    Palette.Frost
                )
                .Add(Disc(0.1f, sides: 20).At(size * 0.07f, 0.0038f, 0.05f), Palette.Frost)
        );
    }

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
