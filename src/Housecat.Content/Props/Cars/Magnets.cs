using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A magnet, and something to feed it with.</summary>
public static class Magnets
{
    /// <summary>Hangs on a wall, poles down. Loose metal that comes near sticks to it.</summary>
    public static Prop Horseshoe()
    {
        const float Depth = 0.11f,
            Leg = 0.12f,
            Reach = 0.5f;
        var model = new Model()
            .Add(
                Tube(
                    [
                        (-Leg, -0.04f, 0),
                        (-Leg, 0.14f, 0),
                        (-Leg * 0.7f, 0.25f, 0),
                        (0, 0.29f, 0),
                        (Leg * 0.7f, 0.25f, 0),
                        (Leg, 0.14f, 0),
                        (Leg, -0.04f, 0),
                    ],
                    Depth / 2 - 0.004f
                ),
                Palette.Tomato
            )
            .Add(Box(Depth, 0.12f, Depth).At(Leg, -0.14f).Paired(), Palette.Silver)
            .Solid(Block(Depth, 0.48f, Depth).At(Leg, -0.14f).Paired())
            // What it catches comes to rest between its legs, and can be aimed at there.
            .Solid(Block(Leg * 2, 0.48f, Depth / 2).At(0, -0.14f, Depth / 4));
        var magnet = Prop.Named("Magnet").Looks(model.Glossy().Floating()).Fixed(SurfaceMaterial.Metal);

        // Its centre is inside its collider, so that what it catches is pressed against that and comes to rest.
        var field = magnet.Point("Field", new(0, 0, Depth / 4));
        field.LocalScale = new(Reach * 2);
        field.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
        field.SceneObject.Add(new MagnetArea { _isActiveOnStart = true, _magnetForce = 0.9f });
        return magnet;
    }

    public static Prop Nut(Colour? metal = null) =>
        Prop.Named("Nut")
            .Looks(
                Lathe([(0.022f, 0), (0.045f, 0), (0.045f, 0.035f), (0.022f, 0.035f), (0.022f, 0)], sides: 6),
                (metal ?? Palette.Steel).Glossy()
            )
            .Body(0.5f, material: SurfaceMaterial.Metal)
            .Grabbable();
}
