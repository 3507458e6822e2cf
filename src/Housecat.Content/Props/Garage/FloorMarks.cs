/*
 * Builds flat, fixed props for a garage floor out of thin shapes laid over one another, with small
 * differences in height to keep the layers apart. Its public methods fill a Model and hand it to
 * Marking, which mounts them all alike. OilStain and Puddle share Spill for the pool and colour it
 * by height, so a change to Spill's profile has to be matched in their thresholds. Hatching rounds
 * down to whole stripes: a width of 2 gives 2 / 0.26, so 7.
 */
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

    /// <summary>Soaked into the floor round its edge. Oil shines in colours, paint doesn't.</summary>
    public static Prop OilStain(float size = 0.6f, Colour? paint = null)
    {
        var wet = paint ?? Palette.Slate.Darker(0.45f);
        // Spill rises from 0.0002 at its rim to 0.0026 in the middle, so height tells how far in a
        // point is: the rim blends into concrete, the ring at 0.0014 is fully wet, and from 0.002
        // inwards it is slightly lighter.
        var model = new Model()
            .Add(
                Spill(size),
                at =>
                    at.Y < 0.001f ? Colour.Lerp(Palette.Concrete, wet, 0.45f)
                    : at.Y < 0.0018f ? wet
                    : wet.Lighter(0.12f)
            )
            .Add(Disc(size / 14, sides: 16).Scaled(1.2f, 1, 1).At(size * 0.55f, Film, size * 0.2f).Around(2), wet)
            .Add(Disc(size / 26, sides: 12).At(size * 0.4f, Film, -size * 0.36f), wet);
        // Each film is smaller and 0.001 higher than the last, so all three show as bands, and the
        // lowest clears the pool's top. Their radius of 0.53 before warping is Spill's own, so
        // their edges run parallel to the pool's.
        if (paint is null)
            foreach (var (i, sheen) in ((Colour[])[Palette.Plum, Palette.Cobalt, Palette.Teal]).Index())
                model.Add(
                    Wavy(Disc(0.53f, sides: 26), size * (0.5f - i * 0.13f))
                        .At(size * 0.07f, 0.0054f + i * 0.001f, size * 0.03f),
                    Colour.Lerp(wet, sheen, 0.4f)
                );
        return Marking("Stain", model.Glossy());
    }

    /// <summary>A flat pool with a wavy edge.</summary>
    private static Shape Spill(float size) =>
        Wavy(
            Lathe([(0.53f, 0.0002f), (0.5f, 0.0014f), (0.46f, 0.002f), (0.3f, 0.0024f), (0, 0.0026f)], sides: 32),
            size
        );

    private static Shape Wavy(Shape round, float size) =>
        round.Warped(at =>
        {
            var angle = MathF.Atan2(at.Z, at.X);
            // Whole multiples of the angle let the edge meet itself where Atan2 jumps from pi to
            // -pi. The factor on size stays within 0.62 and 1.02, so the edge can't cross the
            // middle; at angle 0 it is about 0.93.
            var reach = size * (0.82f + 0.13f * MathF.Sin(angle * 2 + 1) + 0.07f * MathF.Sin(angle * 5));
            // Y has to pass through unchanged, because the pools' colours are chosen by it.
            return new(at.X * reach, at.Y, at.Z * reach * 0.75f);
        });

    /// <summary>Rain that has stayed, with the sky in it.</summary>
    public static Prop Puddle(float size = 1)
    {
        return Marking(
            "Puddle",
            new Model()
                .Add(
                    Spill(size),
                    Materials.Glass,
                    at =>
                        at.Y < 0.001f ? Palette.Ink.WithAlpha(0.1f)
                        : at.Y < 0.0018f ? Palette.Ink.WithAlpha(0.4f)
                        : Colour.Lerp(
                            Palette.SkyBlue.Darker(0.25f).WithAlpha(0.45f),
                            Palette.SkyBlue.Lighter(0.2f).WithAlpha(0.6f),
                            (at.Y - 0.002f) / 0.0006f
                        )
                )
                .Add(
                    Disc(0.11f, sides: 20).Scaled(1.5f, 1, 0.6f).Row(2, x: 0.19f, z: 0.04f).At(size * 0.06f, 0.0036f),
                    Palette.Frost.Glass(0.5f)
                )
                .Add(Disc(0.1f, sides: 20).At(size * 0.07f, 0.0038f, 0.05f), Palette.Frost.Glass(0.5f))
        );
    }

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

    public static Prop Drain()
    {
        const float Radius = 0.17f;
        const int Bars = 7;
        var model = new Model()
            .Add(Disc(Radius, sides: 32).At(y: Film), Palette.Ink)
            .Add(
                Lathe([(0.205f, 0), (0.2f, 0.008f), (Radius, 0.008f), (Radius - 0.008f, Film)], sides: 32),
                Palette.Slate
            );
        for (var bar = 0; bar < Bars; bar++)
        {
            // Dividing by Bars + 1 keeps the outer bars off the circle's edge, where their length
            // would be 0. Seven bars run from -0.1275 to 0.1275 in steps of 0.0425.
            var x = Radius * ((bar + 1) * 2f / (Bars + 1) - 1);
            // The length is the circle's chord at x: 0.34 for the middle bar, about 0.225 for the
            // outer ones.
            model.Add(Box(0.022f, 0.006f, MathF.Sqrt(Radius * Radius - x * x) * 2, 0.002f).At(x), Palette.Slate);
        }
        return Marking("Drain", model.Glossy());
    }

    private static Prop Marking(string name, Model model) =>
        Prop.Named(name).Looks(model.Floating()).Fixed().Shadowless();
}
