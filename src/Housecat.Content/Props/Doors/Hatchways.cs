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
    public static Prop SteelDoor() =>
        Prop.Named("Steel door")
            .Looks(
                new Model()
                    .Add(Box(1.04f, 2.12f, 0.05f), Palette.Slate)
                    .Add(Box(0.9f, 2.03f, 0.08f).At(y: 0.02f), Palette.Tomato)
                    .Add(Box(0.84f, 0.26f, 0.09f).At(y: 0.05f), Palette.Steel)
                    .Add(
                        Dome(0.009f, sides: 8)
                            .Scaled(1, 0.5f, 1)
                            .Facing()
                            .Row(7, x: 0.128f)
                            .Row(2, y: 0.2f)
                            .At(0, 0.18f, -0.045f),
                        Palette.Silver
                    )
                    // Pressed panels.
                    .Add(Box(0.36f, 0.56f, 0.09f, 0.005f).Row(2, x: 0.42f).At(y: 0.38f), Palette.Tomato.Lighter(0.1f))
                    .Add(Torus(0.16f, 0.025f).Facing().At(0, 1.55f, -0.04f), Palette.Steel)
                    .Add(Disc(0.16f).Facing().At(0, 1.55f, -0.043f), Palette.Frost)
                    .Add(Box(0.16f, 0.03f, 0.14f).At(0.3f, 1.02f), Palette.Silver)
                    .Solid(Block(1.04f, 2.12f, 0.1f))
                    .Glossy()
            )
            .Fixed();
}
