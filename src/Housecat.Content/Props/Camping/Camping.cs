/*
 * Builds a tent, a canoe and a bedroll out of simple shapes. The tent and the canoe are fixed in
 * place, while the bedroll has a body and can be grabbed. The tent works out the length of its
 * slopes from its width and height, and the bedroll computes its outline and the spiral on its
 * ends point by point before the model is put together.
 */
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
        // The length of a side from ground to ridge, by Pythagoras: about 1.262 for 0.7 and 1.05.
        var slope = MathF.Sqrt(Half * Half + Ridge * Ridge);
        var canvas = Patterns.Weave(Palette.Orange, 0.14f);
        // The solid part of the back is half as wide and half as high as the triangle, so its
        // upper corners just touch the slopes and don't stick out. The front flaps are not solid,
        // so a cat can walk in between and through them.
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
            .Add(
                Pillow(0.44f, 0.15f, 0.29f, cells: 8).At(0, 0.07f, Depth / 2 - 0.2f),
                Patterns.Gingham(Palette.PowderBlue)
            );
        // The ledge has to be at the height of the groundsheet, which is 0.004 too.
        return Prop.Named("Tent").Looks(model).Fixed(SurfaceMaterial.Fabric).WithLedge(0.004f);

        // Leans a side by about 33.7 degrees, so that its foot is at x = 0.7 and its top at x = 0
        // and y = 1.05, on the ridge. The second side is the same turned half round, so what is
        // passed in should be alike at front and back.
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

    public static Prop Bedroll(Colour? cloth = null)
    {
        const float Middle = 0.115f;
        const float Half = 0.22f;
        // Five bulges put grooves at about 0.125 either side of the middle, which is where the
        // straps go. Another number would move the grooves away from them.
        const int Quilting = 5;
        const int Turns = 3;
        var paint = cloth ?? Palette.Teal;
        List<(float, float)> quilted = [(0, -Half), (0.088f, -Half)];
        // Four steps make one bulge: the radius goes 0.105, 0.113, 0.121, 0.113 and back to 0.105.
        // Both ends of the row are therefore narrow. The divisors are floats, or whole-number
        // division would flatten the curve.
        for (var i = 0; i <= Quilting * 4; i++)
            quilted.Add((0.113f - 0.008f * float.CosPi(i / 2f), (i / (Quilting * 4f) * 2 - 1) * (Half - 0.012f)));
        // The outline ends on the axis, as it began, which closes both ends of the roll.
        quilted.AddRange([(0.088f, Half), (0, Half)]);

        // Its ends show how it was rolled up.
        var roll = new Vector3[Turns * 8 + 1];
        // Eight points make a turn, 45 degrees apart, and the one extra completes the third turn.
        // The radius grows evenly from 0.012 to 0.092, so the windings are about 0.027 apart.
        for (var i = 0; i < roll.Length; i++)
        {
            var (sin, cos) = float.SinCosPi(i / 4f);
            roll[i] = new Vector3(0, sin, cos) * float.Lerp(0.012f, 0.092f, (float)i / (roll.Length - 1));
        }
        return Prop.Named("Bedroll")
            .Looks(
                new Model()
                    .Solid(Lathe([.. quilted], sides: 22).Turned(z: 90).At(y: Middle), paint)
                    .Add(Tube(roll, 0.0065f, steps: 1, sides: 5).At(Half, Middle).Paired(), Palette.Cream)
                    .Add(
                        Cylinder(0.1205f, 0.022f, 0.004f, sides: 22)
                            .Centred()
                            .Turned(z: 90)
                            .At(0.125f, Middle)
                            .Paired(),
                        Palette.Walnut
                    )
                    .Add(
                        Box(0.03f, 0.026f, 0.006f, 0.002f).At(0.125f, Middle - 0.013f, -0.121f).Paired(),
                        Palette.Brass
                    )
            )
            .Body(0.8f, material: SurfaceMaterial.Fabric)
            .Grabbable();
    }
}
