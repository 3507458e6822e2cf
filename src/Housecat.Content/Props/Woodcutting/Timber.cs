using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Beams, planks and what is left of them.</summary>
public static class Timber
{
    /// <summary>The nail that the mechanic never gets in.</summary>
    public static Prop NailInPlank() =>
        Prop.Named("Nail in a plank")
            .Looks(
                new Model()
                    .Add(Box(0.12f, 0.02f, 0.5f, 0.004f), Palette.Pine)
                    .Add(Cylinder(0.004f, 0.07f, sides: 6), Palette.Silver)
                    .Add(Cylinder(0.011f, 0.004f, sides: 8).At(y: 0.07f), Palette.Silver)
            )
            .Fixed();

    /// <summary>A tie beam with a brace at each end, along X, that hangs from its origin.</summary>
    public static Prop RoofBeam(float length = 4) =>
        Prop.Named("Beam")
            .Looks(
                new Model()
                    .Add(Box(length, 0.16f, 0.14f).At(y: -0.16f), Patterns.Wood(Palette.Oak))
                    .Add(
                        Box(0.9f, 0.11f, 0.11f).Centred().Turned(z: -45).At(length / 2 - 0.27f, -0.4f).Paired(),
                        Patterns.Wood(Palette.Oak)
                    )
                    .Floating()
            )
            .Fixed()
            .Shadowless();

    /// <summary>Planks that lean on a wall.</summary>
    public static Prop Planks(int planks = 6)
    {
        Colour[] woods = [Palette.Pine, Palette.Oak, Palette.Honey];
        var model = new Model();
        for (var i = 0; i < planks; i++)
            model.Solid(
                Box(0.15f, 2.2f - i * 5 % 4 * 0.17f, 0.035f, 0.005f)
                    .Turned(x: 9 + i % 2)
                    .At((i - planks / 2f) * 0.17f, z: -i % 2 * 0.04f),
                Patterns.Wood(woods[i % woods.Length])
            );
        return Prop.Named("Timber").Looks(model).Fixed();
    }

    public static Prop Offcut(float length = 0.26f) =>
        Prop.Named("Offcut")
            .Looks(
                new Model()
                    .Solid(Box(length, 0.05f, 0.08f, 0.005f), Palette.Honey)
                    .Add(Block(length + 0.002f, 0.036f, 0.066f).At(y: 0.007f), Palette.Pine)
            )
            .Body(0.5f, InteractionObject.WoodSmall)
            .Grabbable();

    /// <summary>A drift of it, with shavings, that nothing collides with.</summary>
    public static Prop Sawdust(float width = 1.2f) =>
        Prop.Named("Sawdust")
            .Looks(
                new Model()
                    .Add(Blob(width, 0.04f, width * 0.7f, sides: 12).Lumpy(), Palette.Pine)
                    .Add(
                        Torus(0.02f, 0.006f, sides: 6)
                            .Facing()
                            .At(width * 0.4f, 0.022f, width * 0.2f)
                            .Around(7)
                            .Scaled(1, 1, 0.8f),
                        Palette.Butter
                    )
                    .Floating()
            )
            .Fixed();

    /// <summary>Logs stacked under a lid, low enough to jump on.</summary>
    public static Prop Woodpile()
    {
        const float Radius = 0.085f,
            Length = 0.5f,
            Height = 0.48f;
        var look = new Model()
            .Solid(Block(1.3f, Height, Length))
            .Add(Block(0.05f, Height, Length).At(x: 0.64f).Paired(), Palette.Oak);
        for (var row = 0; row < 3; row++)
        {
            var (count, y) = (7 - row % 2, Radius + row * 0.147f);
            look.Add(
                    Cylinder(Radius, Length, sides: 6).Facing().Row(count, x: 0.175f).At(0, y, Length / 2),
                    Palette.Walnut
                )
                .Add(
                    Disc(Radius * 0.8f, sides: 6).Facing().Row(count, x: 0.175f).At(0, y, -Length / 2 - 0.003f),
                    Palette.Pine
                );
        }
        look.Add(Block(1.4f, 0.025f, Length + 0.06f).At(y: Height - 0.022f), Palette.Forest);
        return Prop.Named("Woodpile").Looks(look).Fixed().WithLedge(Height);
    }
}
