using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What goes with the ways in and out of a workshop.</summary>
public static class Hatchways
{
    /// <summary>A warning border on the floor, round a space of that size.</summary>
    public static Prop Chevrons(float size = 0.9f)
    {
        const float Width = 0.12f;
        var stripes = (int)(size / 0.16f);
        var model = new Model()
            .Add(Patch(size + Width, Width).At(Width / 2, 0.006f, (size + Width) / 2).Around(4), Palette.SafetyYellow)
            .Add(
                Slab([(-0.07f, -Width / 2), (0, -Width / 2), (0.07f, Width / 2), (0, Width / 2)], 0.008f)
                    .Row(stripes, x: size / stripes)
                    .At(z: (size + Width) / 2)
                    .Around(4),
                Palette.Charcoal
            );
        return Prop.Named("Chevrons").Looks(model.Floating()).Fixed();
    }

    /// <summary>Marks a way down that is no way up. The cat falls past it.</summary>
    public static Prop FirePole(float height = 3) =>
        Prop.Named("Fire pole")
            .Looks(
                new Model()
                    .Add(Cylinder(0.025f, height, sides: 20), Palette.Brass.Glossy())
                    .Add(Cylinder(0.05f, 0.04f, 0.01f, sides: 20), Palette.Slate.Glossy())
                    // A mat to land on, quilted in wedges.
                    .Add(Cylinder(0.45f, 0.022f, 0.009f, sides: 48), Patterns.Weave(Palette.Tomato, 0.16f))
                    .Add(Torus(0.447f, 0.011f, sides: 48).At(y: 0.011f), Palette.Tomato.Darker(0.25f))
                    .Add(Torus(0.28f, 0.0025f, sides: 36).At(y: 0.022f), Palette.Tomato.Darker(0.3f))
                    .Add(Block(0.004f, 0.0016f, 0.38f).At(0, 0.0215f, 0.25f).Around(8), Palette.Tomato.Darker(0.3f))
            )
            .Fixed();

    /// <summary>For people, and only for show.</summary>
    public static Prop SteelDoor()
    {
        const float Face = -0.04f;
        var paint = Palette.Tomato;
        (float, float)[] pressed = [(0.032f, 0), (0.022f, 0.009f), (0.01f, 0.009f), (0, 0.001f)];
        var model = new Model()
            .Add(Box(0.07f, 2.12f, 0.12f, 0.014f).At(0.485f).Paired(), Palette.Slate)
            .Add(Box(1.04f, 0.08f, 0.12f, 0.014f).At(y: 2.05f), Palette.Slate)
            .Add(Block(0.92f, 2.06f, 0.04f), Palette.Ink)
            .Add(Box(0.882f, 2.018f, 0.08f, 0.01f).At(y: 0.02f), paint)
            // Pressed panels, and the plate for boots.
            .Add(Moulding(0.3f, 0.48f, pressed).At(0.205f, 0.65f, Face).Paired(), paint)
            .Add(Card(0.3f, 0.48f).At(0.205f, 0.65f, Face - 0.0012f).Paired(), paint.Darker(0.1f))
            .Add(Box(0.82f, 0.27f, 0.09f, 0.004f).At(y: 0.06f), Palette.Steel)
            .Add(Fittings.Rivets(7, 0.125f, apart: 0.21f, sides: 6).At(0, 0.195f, -0.045f), Palette.Silver)
            // A round window of wired glass, in a ring that is screwed on.
            .Add(Cylinder(0.2f, 0.012f, 0.004f, sides: 28).Facing().At(0, 1.56f, Face), Palette.Steel)
            .Add(Torus(0.158f, 0.014f, sides: 28).Facing().At(0, 1.56f, Face - 0.012f), Palette.Silver)
            .Add(Dome(0.008f, sides: 6).At(z: 0.184f).Around(8).Facing().At(0, 1.56f, Face - 0.011f), Palette.Silver)
            .Add(
                Disc(0.155f, sides: 28).MappedFromAbove().Facing().At(0, 1.56f, Face - 0.0135f),
                Sketch.Paint("Wired glass", 256, 256, DrawWiredGlass)
            )
            // The bar that is pushed with full hands, the hinges and the closer.
            .Add(Rod(new(-0.34f, 1.07f, -0.105f), new(0.34f, 1.07f, -0.105f), 0.017f, sides: 12), Palette.Silver)
            .Add(Box(0.05f, 0.13f, 0.08f, 0.012f).At(0.345f, 1.005f, -0.075f).Paired(), Palette.Charcoal)
            .Add(Cylinder(0.014f, 0.12f, 0.004f, sides: 12).At(-0.448f, 1.05f, -0.055f).Row(3, y: 0.78f), Palette.Steel)
            .Add(Box(0.26f, 0.06f, 0.05f, 0.012f).At(-0.2f, 1.93f, -0.06f), Palette.Steel)
            .Add(Rod(new(-0.1f, 1.995f, -0.07f), new(0.16f, 2.07f, -0.075f), 0.009f, sides: 6), Palette.Steel)
            .Solid(Block(1.04f, 2.12f, 0.1f))
            .Glossy();
        return Prop.Named("Steel door").Looks(model).Fixed();
    }

    private static void DrawWiredGlass(Sketch page)
    {
        page.Fill(Palette.SkyBlue.Lighter(0.45f), Palette.PowderBlue.Darker(0.15f));
        // The lamps of the room behind it.
        page.Soft(5, blur => blur.Box(14, 24, 34, 7, Palette.Cream).Box(58, 33, 26, 5, Palette.Cream));
        for (var at = 6f; at < 100; at += 11)
            page.Line(at, 0, at, 100, Palette.Slate.WithAlpha(0.55f), 0.9f)
                .Line(0, at, 100, at, Palette.Slate.WithAlpha(0.55f), 0.9f);
        page.Path("M8 62 L52 6 L66 6 L14 74 Z M22 84 L84 10 L90 14 L30 90 Z", Palette.China.WithAlpha(0.35f));
    }
}
