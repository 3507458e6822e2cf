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
                    .Add(Shapes.Vessel([(Radius * 0.84f, 0), (Radius, height)], Wall / 2, Sides), paint)
                    .Add(Shapes.Torus(Radius, 0.013f, Sides).At(y: height), Palette.Steel)
                    .Add(Shapes.Torus(Radius * 0.85f, 0.012f, Sides).At(y: 0.012f), Palette.Steel)
                    .Add(
                        Shapes
                            .Rod(new(Radius * 0.88f, height * 0.27f, 0), new(Radius * 0.965f, height * 0.8f, 0), 0.008f)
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
                    .Solid(Shapes.Block(Radius * 0.8f, height, Wall).At(z: Radius - Wall).Around(8))
                    .Solid(Shapes.Block(Radius * 1.3f, Wall, Radius * 1.3f))
                    .Glossy()
            )
            .Body(mass: 3, material: SurfaceMaterial.Metal);

        // Short of the walls, so that nothing leaning on the outside counts, and above its own foot.
        var (bottom, top) = (0.01f, height * 0.85f);
        var inside = can.Point("Inside", Vector3.Up * (bottom + top) / 2);
        inside.LocalScale = new Vector3(Radius * 1.4f, top - bottom, Radius * 1.4f);
        inside.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Box });
        inside.SceneObject.Add(new TrashCanArea { _isActiveOnStart = true });
        can.Catches("Mouth", Vector3.Up * height, radius: Radius + 0.05f, height: 0.06f, spread: 0.05f, throws: true);
        return can.Tagged<TrashCanLogic>();
    }
}
