using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Holiday things, as they are kept in an attic.</summary>
public static class Camping
{
    /// <summary>Open at the front. Its ledge is its groundsheet.</summary>
    public static Prop Tent()
    {
        const float Half = 0.7f,
            Ridge = 1.05f,
            Depth = 1.6f;
        var slope = MathF.Sqrt(Half * Half + Ridge * Ridge);
        var canvas = Patterns.Weave(Palette.Orange, 0.14f);
        var model = new Model()
            .Solid(Pitched(Block(0.02f, slope, Depth)), canvas)
            .Add(Pitched(Block(0.026f, slope, 0.035f).Row(3, z: Depth / 2 - 0.02f)), canvas.Darker(0.16f))
            .Add(Pitched(Block(0.026f, 0.05f, Depth)), canvas.Darker(0.16f))
            .Add(Extrusion([(-Half, 0), (Half, 0), (0, Ridge)], 0.02f).At(z: Depth / 2 - 0.02f), canvas.Darker())
            .Solid(Block(Half, Ridge / 2, 0.02f).At(z: Depth / 2 - 0.02f))
            .Add(
                Extrusion([(0.42f, 0), (Half, 0), (0, Ridge), (0.38f, 0.32f)], 0.02f).At(z: -Depth / 2).Paired(),
                Patterns.Weave(Palette.Butter, 0.14f)
            )
            .Add(Rod(new(0, Ridge, -Depth / 2 - 0.08f), new(0, Ridge, Depth / 2), 0.02f), Palette.Walnut)
            .Add(Patch(Half * 2, Depth).At(y: 0.004f), Patterns.Weave(Palette.Forest, 0.14f))
            .Solid(Block(Half * 2, 0.004f, Depth))
            .Add(Blob(0.4f, 0.14f, 0.26f, 0.4f).At(0, 0.06f, Depth / 2 - 0.2f), Palette.China);
        return Prop.Named("Tent").Looks(model).Fixed(SurfaceMaterial.Fabric).WithLedge(0.004f);

        static Shape Pitched(Shape upright) =>
            upright.Turned(z: MathF.Atan2(Half, Ridge) * Scalar.RadToDeg).At(x: Half).Around(2);
    }

    /// <summary>Hangs along X, keel up, from its origin.</summary>
    public static Prop Canoe(float length = 3) =>
        Prop.Named("Canoe")
            .Looks(
                new Model()
                    .Add(Blob(length, 0.3f, 0.6f, sides: 16).At(y: -0.32f), Palette.Tomato)
                    .Add(Blob(length * 1.01f, 0.04f, 0.62f, sides: 16).At(y: -0.32f), Palette.China)
                    .Add(
                        Torus(0.26f, 0.012f).Turned(z: 90).Scaled(1, 0.95f, 1.05f).At(length / 4, -0.24f).Paired(),
                        Palette.Linen
                    )
                    .Floating()
            )
            .Fixed();

    public static Prop Bedroll(Colour? cloth = null) =>
        Prop.Named("Bedroll")
            .Looks(
                new Model()
                    .Solid(
                        Cylinder(0.11f, 0.44f, 0.03f, sides: 12).Centred().Turned(z: 90).At(y: 0.11f),
                        cloth ?? Palette.Teal
                    )
                    .Add(Cylinder(0.113f, 0.025f, sides: 12).Turned(z: 90).At(0.13f, 0.11f).Paired(), Palette.Walnut)
                    .Add(Cylinder(0.06f, 0.45f, sides: 8).Centred().Turned(z: 90).At(y: 0.11f), Palette.Cream)
            )
            .Body(0.8f, material: SurfaceMaterial.Fabric)
            .Grabbable();
}
