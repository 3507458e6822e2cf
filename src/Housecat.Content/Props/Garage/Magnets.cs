using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Cat.Surfaces;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props.Garage;

/// <summary>A magnet, and something to feed it with.</summary>
public static class Magnets
{
    /// <summary>Stands out from a wall by its middle. Loose metal that comes near its plate sticks to it.</summary>
    public static Prop Horseshoe()
    {
        const float Face = -0.2f,
            Reach = 0.5f;
        var model = new Model()
            .Add(Box(0.2f, 0.2f, 0.02f).Centred().At(z: 0.05f), Palette.Slate)
            .Add(
                Tube(
                    [
                        (0, 0.11f, Face + 0.07f),
                        (0, 0.11f, -0.04f),
                        (0, 0, 0.02f),
                        (0, -0.11f, -0.04f),
                        (0, -0.11f, Face + 0.07f),
                    ],
                    0.045f,
                    steps: 4
                ),
                Palette.Tomato
            )
            .Add(Box(0.1f, 0.1f, 0.08f).Centred().Row(2, y: 0.22f).At(z: Face + 0.04f), Palette.Silver)
            .Solid(Block(0.3f, 0.34f, 0.25f).Centred().At(z: Face + 0.125f));
        var magnet = Prop.Named("Magnet").Looks(model.Glossy().Floating()).Fixed(SurfaceMaterial.Metal);

        // Its centre is behind the poles, so that what it catches is pressed against them and comes to rest.
        var field = magnet.Point("Field", new(0, 0, Face + 0.1f));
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
