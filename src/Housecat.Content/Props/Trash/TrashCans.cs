using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Trash;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Props;

/// <summary>Bins that report the trash dropped into them.</summary>
public static class TrashCans
{
    private const float Radius = 0.19f;
    private const float Wall = 0.02f;

    /// <summary>The same for all its rings, or they would sink into each other.</summary>
    private const int Sides = 32;

    /// <summary>An open bin. At the default height a cat can toss things in from the floor.</summary>
    public static Prop TrashCan(Colour? colour = null, float height = 0.4f)
    {
        var paint = colour ?? Palette.Teal;
        var can = Prop.Named("Trash can")
            .Looks(
                new Model()
                    .Add(
                        Shapes.Vessel(
                            [(Radius * 0.84f, 0), (Radius * 0.88f, height * 0.26f), (Radius, height)],
                            Wall / 2,
                            Sides
                        ),
                        // What splashes up from the ground.
                        at => Colour.Lerp(paint, Palette.Soil, at.Y < height * 0.1f ? 0.4f : 0)
                    )
                    .Add(
                        Hoop(height * 0.26f)
                            .Copied(
                                Matrix4x4.Identity,
                                Matrix4x4.CreateScale(1.085f, 1, 1.085f)
                                    * Matrix4x4.CreateTranslation(0, height * 0.56f, 0)
                            ),
                        paint.Lighter(0.12f)
                    )
                    .Add(Mark(height), Palette.Cream)
                    .Add(Rolled(Radius).At(y: height), Palette.Steel)
                    .Add(Rolled(Radius * 0.85f).At(y: 0.012f), Palette.Steel)
                    .Add(
                        Shapes
                            .Rod(
                                new(Radius * 0.89f, height * 0.31f, 0),
                                new(Radius * 0.965f, height * 0.78f, 0),
                                0.008f,
                                sides: 8
                            )
                            .Without(Vector3.Left)
                            .Around(14),
                        paint.Darker(0.12f)
                    )
                    .Add(
                        Shapes
                            .Tube(
                                [
                                    (Radius, height * 0.88f, -0.05f),
                                    (Radius + 0.04f, height * 0.82f, -0.035f),
                                    (Radius + 0.04f, height * 0.82f, 0.035f),
                                    (Radius, height * 0.88f, 0.05f),
                                ],
                                0.007f
                            )
                            .Paired(),
                        Palette.Steel
                    )
                    // The plates that its handles are riveted to.
                    .Add(
                        Shapes
                            .Box(0.006f, 0.03f, 0.034f, 0.002f)
                            .At(Radius * 0.985f, height * 0.88f - 0.016f)
                            .Row(2, z: 0.1f)
                            .Paired(),
                        Palette.Silver
                    )
                    .Solid(Shapes.Block(Radius * 0.8f, height, Wall).At(z: Radius - Wall).Around(8))
                    .Solid(Shapes.Block(Radius * 1.3f, Wall, Radius * 1.3f))
                    .Glossy()
            )
            .Body(mass: 3, material: SurfaceMaterial.Metal);

        // Short of the walls, so that nothing leaning on the outside counts, above its own foot, and so far above its rim
        // that what lies on a full can counts, and what was thrown in and bounces out again.
        var (bottom, top) = (0.01f, height + 0.2f);
        var inside = can.Point("Inside", Vector3.Up * (bottom + top) / 2);
        inside.LocalScale = new Vector3(Radius * 1.4f, top - bottom, Radius * 1.4f);
        inside.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Box });
        inside.SceneObject.Add(new TrashCanArea { _isActiveOnStart = true });
        can.TakesIn("Mouth", Vector3.Up * height, radius: Radius + 0.05f, height: 0.06f, spread: 0.05f);
        return can.Tagged<TrashCanLogic>();
    }

    /// <summary>An edge of the sheet, which is hollow below.</summary>
    private static Shape Rolled(float radius) =>
        Shapes.Lathe(
            [
                (radius + 0.006f, -0.011f),
                (radius + 0.013f, 0),
                (radius + 0.008f, 0.01f),
                (radius - 0.008f, 0.01f),
                (radius - 0.013f, -0.004f),
            ],
            Sides
        );

    /// <summary>A bead pressed into the sheet, at that height.</summary>
    private static Shape Hoop(float y) =>
        Shapes.Lathe([(Radius * 0.87f, y - 0.008f), (Radius * 0.91f, y), (Radius * 0.885f, y + 0.008f)], Sides);

    /// <summary>A paw on its front, between two ribs.</summary>
    private static Shape Mark(float height)
    {
        var size = MathF.Min(0.066f, height * 0.3f);
        return Shapes
            .Pawprint(size, 0.003f)
            .Turned(x: -MathF.Atan(Radius * 0.162f / height) / Scalar.DegToRad)
            .At(0, height * 0.54f, -Radius * 0.934f);
    }
}
