using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What stands on a pavement, or is dug into the road.</summary>
public static class StreetFurniture
{
    public static Prop TrafficCone() =>
        Prop.Named("Traffic cone")
            .Looks(
                new Model()
                    .Add(Box(0.24f, 0.025f, 0.24f), Palette.Orange.Darker())
                    .Add(Cone(0.09f, 0.36f, 0.02f, sides: 12).At(y: 0.02f), Palette.Orange)
                    .Add(Cone(0.063f, 0.08f, 0.047f, sides: 12).At(y: 0.17f), Palette.China)
            )
            .Body(0.8f)
            .Grabbable()
            .Tagged<TrafficConeTag>();

    public static Prop PillarBox() =>
        Prop.Named("Pillar box")
            .Looks(
                new Model()
                    .Add(Cylinder(0.25f, 0.16f, sides: 14), Palette.Charcoal)
                    .Add(
                        Lathe(
                            [
                                (0.22f, 0.16f),
                                (0.22f, 1.05f),
                                (0.27f, 1.07f),
                                (0.27f, 1.12f),
                                (0.16f, 1.22f),
                                (0, 1.25f),
                            ],
                            sides: 14
                        ),
                        Palette.Tomato
                    )
                    .Solid(Block(0.4f, 1.2f, 0.4f))
                    .Add(Block(0.26f, 0.04f, 0.08f).At(0, 0.92f, -0.19f), Palette.Ink)
                    .Add(Block(0.16f, 0.2f, 0.04f).At(0, 0.6f, -0.21f), Palette.China)
                    .Add(Extrusion(Contours.Star(0.06f, 0.03f), 0.04f).At(0, 0.42f, -0.21f), Palette.Brass)
            )
            .Fixed(SurfaceMaterial.Metal);

    public static Prop Bench(Colour? paint = null)
    {
        const float Length = 1.5f,
            Seat = 0.43f;
        return Prop.Named("Bench")
            .Looks(
                new Model()
                    .Add(Box(Length, 0.035f, 0.13f).Row(3, z: 0.15f).At(y: Seat - 0.035f), paint ?? Palette.Honey)
                    .Add(Box(Length, 0.13f, 0.035f).Row(2, y: 0.17f).At(0, 0.63f, 0.24f), paint ?? Palette.Honey)
                    .Solid(Block(Length, 0.06f, 0.45f).At(y: Seat - 0.06f))
                    .Solid(Block(Length, 0.42f, 0.05f).At(0, Seat, 0.25f))
                    .Solid(Block(0.05f, Seat - 0.035f, 0.05f).AtCorners(0.62f, 0.18f), Palette.Charcoal)
                    .Add(Block(0.05f, 0.46f, 0.04f).At(0.62f, Seat - 0.06f, 0.275f).Paired(), Palette.Charcoal)
                    .Add(Block(0.05f, 0.04f, 0.48f).At(0.62f, Seat - 0.075f, 0.03f).Paired(), Palette.Charcoal)
            )
            .Fixed()
            .WithLedge(Seat);
    }

    /// <summary>A fence of boards that shuts a road.</summary>
    public static Prop Hoarding(float length = 7)
    {
        var (look, stripes) = (new Model().Solid(Block(length, 1.3f, 0.12f)), (int)(length / 0.5f));
        look.Add(Block(length, 0.85f, 0.04f), Patterns.Boards(Palette.Cobalt.Lighter(0.25f)))
            .Add(Block(0.1f, 1.4f, 0.14f).Row(5, x: (length - 0.08f) / 4), Palette.Steel)
            .Add(Sphere(0.08f, sides: 6).Row(5, x: (length - 0.1f) / 4).At(y: 1.46f), Palette.SafetyYellow)
            .Add(
                Card(1.2f, 0.4f).At(0.85f, 0.5f, -0.03f),
                Pictures.Sign("ROAD CLOSED", Palette.China, Palette.Tomato, 3)
            );
        for (var i = 0; i < stripes; i++)
            look.Add(
                Block(length / stripes, 0.24f, 0.05f).At(length * ((i + 0.5f) / stripes - 0.5f), 1.02f),
                i % 2 == 0 ? Palette.Tomato : Palette.China
            );
        return Prop.Named("Hoarding").Looks(look).Fixed();
    }

    /// <summary>It is 3 m long, with its nose to the left. A cat gets on the bonnet from anything knee-high.</summary>
    public static Prop ParkedCar(Colour? paint = null)
    {
        var colour = paint ?? Palette.Teal;
        return Prop.Named("Parked car")
            .Looks(
                new Model()
                    .Solid(Box(3, 0.55f, 1.35f, 0.18f).At(y: 0.22f), colour)
                    .Solid(Box(1.7f, 0.55f, 1.2f, 0.14f).At(0.25f, 0.65f), Palette.Cream)
                    .Add(Box(0.62f, 0.26f, 1.22f, 0.012f).Row(2, x: 0.7f).At(0.25f, 0.8f), Palette.SkyBlue.Darker(0.1f))
                    .Add(Box(1.72f, 0.26f, 0.88f, 0.012f).At(0.25f, 0.8f), Palette.SkyBlue.Darker(0.1f))
                    .Solid(
                        Cylinder(0.27f, 0.2f, sides: 14).Centred().Facing().AtCorners(0.92f, 0.6f).At(y: 0.27f),
                        Palette.Charcoal
                    )
                    .Add(
                        Cylinder(0.14f, 0.23f, sides: 10).Centred().Facing().AtCorners(0.92f, 0.6f).At(y: 0.27f),
                        Palette.Silver
                    )
                    .Add(Box(0.12f, 0.1f, 1.3f).Row(2, x: 3).At(y: 0.26f), Palette.Silver)
                    .Add(Sphere(0.11f, sides: 8).Row(2, z: 0.84f).At(-1.44f, 0.55f), Palette.Lemon)
                    .Add(Sphere(0.07f, sides: 6).Row(2, z: 0.9f).At(1.46f, 0.55f), Palette.Tomato)
                    .Add(Block(0.14f, 0.03f, 1.39f).At(0.1f, 0.56f), Palette.Silver)
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(1.2f, x: 0.25f);
    }

    public static Prop SandwichBoard(string text = "FRESH\nFISH") =>
        Prop.Named("Sandwich board")
            .Looks(
                new Model()
                    .Add(Block(0.42f, 0.62f, 0.025f).Turned(x: 14).At(z: -0.16f).Around(2), Palette.Oak)
                    .Add(
                        Card(0.36f, 0.48f).At(0, 0.34f, -0.015f).Turned(x: 14).At(z: -0.16f).Around(2),
                        Pictures.Sign(text, Palette.China, Palette.Charcoal, 0.75f)
                    )
            )
            .Body(mass: 2);

    public static Prop WheelieBin(Colour? plastic = null) =>
        Prop.Named("Wheelie bin")
            .Looks(
                new Model()
                    .Add(Cone(0.3f, 0.78f, 0.37f, sides: 4).Turned(y: 45), plastic ?? Palette.Forest)
                    .Add(Box(0.58f, 0.07f, 0.6f).At(y: 0.77f), (plastic ?? Palette.Forest).Lighter(0.2f))
                    .Add(
                        Cylinder(0.1f, 0.05f, sides: 10).Turned(z: 90).At(0.28f, 0.1f, 0.2f).Paired(),
                        Palette.Charcoal
                    )
                    .Solid(Block(0.55f, 0.84f, 0.55f))
            )
            .Fixed();

    /// <summary>Asphalt with kerbs and a broken line, lying along X. It is only paint: nothing trips on it.</summary>
    public static Prop Road(float length = 6, float width = 3)
    {
        var road = Prop.Named("Road")
            .Looks(
                new Model()
                    .Add(Patch(length, width).At(y: 0.004f), Patterns.Plaster(Palette.Slate.Lighter(0.12f)))
                    .Add(
                        Block(0.97f, 0.012f, 0.16f).Row((int)length, x: 1).Row(2, z: width),
                        Palette.Concrete.Lighter()
                    )
                    .Add(Patch(0.9f, 0.09f).Row((int)length / 2, x: 2).At(y: 0.007f), Palette.Cream)
                    .Floating()
            )
            .Fixed();
        road.Shadowless();
        return road;
    }

    public static Prop ZebraCrossing() =>
        Prop.Named("Zebra crossing")
            .Looks(new Model().Add(Patch(1.8f, 0.3f).Row(5, z: 0.56f).At(y: 0.009f), Palette.China).Floating())
            .Fixed();

    public static Prop Manhole() =>
        Prop.Named("Manhole")
            .Looks(
                new Model()
                    .Add(Cylinder(0.34f, 0.009f, sides: 14), Palette.Charcoal)
                    .Add(Patch(0.05f, 0.2f).At(0, 0.012f, 0.18f).Around(10), Palette.Steel)
            )
            .Fixed();
}
